import { inject, onBeforeMount, onBeforeUnmount, onMounted, onScopeDispose, type InjectionKey } from 'vue'
import { whenIdle } from './idle'
import type { Page, PageHooks } from './pages'
import { currentPage } from './pages'
import type { Query } from './route'

export const pageKey: InjectionKey<Page> = Symbol('page')

/** The page that the calling component lies in. */
export function usePage(): Page {
  const page = inject(pageKey, undefined)
  if (!page) throw new Error('This component lies outside any page.')
  return page
}

function register<Name extends keyof PageHooks>(name: Name, hook: PageHooks[Name]) {
  const hooks = usePage().hooks[name]
  hooks.add(hook)
  onScopeDispose(() => hooks.delete(hook))
}

/** Once, before the first rendering, with the values that the page was opened with. */
export function onLoad(hook: (query: Query) => unknown) {
  const { query } = usePage()
  onBeforeMount(() => hook(query) as void)
}

/** Each time the page comes into sight, also when the app returns to the foreground. */
export function onShow(hook: () => unknown) {
  const page = usePage()
  onMounted(() => {
    if (page.shown) hook()
  })
  register('show', hook)
}

/** Each time the page has come into sight, once it has been drawn: for what the user can wait for. */
export function afterShow(hook: () => unknown) {
  const page = usePage()
  onShow(() => void whenIdle(() => page.shown && hook()))
}

export const onHide = (hook: () => unknown) => register('hide', hook)

/** Once, after the first rendering. */
export const onReady = (hook: () => unknown) => void onMounted(hook as () => void)

/** Once, when the page is closed. */
export const onUnload = (hook: () => unknown) => void onBeforeUnmount(hook as () => void)

/** The indicator stays for a second, however long the calls take, or until `stopPullDownRefresh`. */
export const onPullDownRefresh = (hook: () => unknown) => register('pullDown', hook)

export const onReachBottom = (hook: () => unknown) => register('reachBottom', hook)

export const onPageScroll = (hook: (scrollTop: number) => void) => register('scroll', hook)

/** Each time the page's own tab is tapped, also while the page is open. */
export const onTabTap = (hook: () => unknown) => register('tabTap', hook)

/** Before the page is left in any way. Answer false to stay, or where to go instead. */
export const onBeforeLeave = (hook: PageHooks['beforeLeave']) => register('beforeLeave', hook)

export function stopPullDownRefresh(page = currentPage()) {
  if (page) page.refreshing = false
}

export function setPullDownRefresh(enabled: boolean, page = currentPage()) {
  if (page) page.pullDownEnabled = enabled
}

/** Brings the page to a scroll offset in pixels. */
export function scrollPageTo(top: number, { smooth = false } = {}, page = currentPage()) {
  page?.scroller?.scrollTo({ top, behavior: smooth ? 'smooth' : 'instant' })
}

/**
 * Gives a function that runs a step later, and only if the page is then still the current one:
 * "go back after the toast" must not close a page that the user has opened meanwhile.
 */
export function useLater() {
  const page = usePage()
  const timers = new Set<ReturnType<typeof setTimeout>>()
  onScopeDispose(() => timers.forEach(clearTimeout))
  return (milliseconds: number, step: () => unknown) => {
    const timer = setTimeout(() => {
      timers.delete(timer)
      if (currentPage() === page) step()
    }, milliseconds)
    timers.add(timer)
  }
}
