import { back, pageStack, switchTab, type PagePath } from '@/shell'

type WithoutSlash<Path> = Path extends `/${infer Route}` ? Route : never
type Route = WithoutSlash<PagePath>

/**
 * Goes back to the lowest open page of a route, or one page without a route, and calls a method that
 * the page exposes first. With one page open it goes to the home tab.
 *
 * @param route without a leading "/", such as "pages/module/usedHome/index"
 */
export function navigateBackTo(route: Route | '' = '', method = '') {
  const top = pageStack.length - 1
  if (top < 1) return switchTab('/pages/module/index/index')
  const found = route ? pageStack.findIndex(page => page.row.path === `/${route}`) : top - 1
  const call = pageStack[found]?.exposed[method]
  if (typeof call === 'function') call()
  return back(found < 0 ? 1 : top - found)
}
