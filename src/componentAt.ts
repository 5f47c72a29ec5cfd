import ExceptionPage from './norvane-df/pages/exception.vue'
import InitPage from './norvane-df/pages/init.vue'
import type { LoadedComponent } from './shell'

/** The pages that a start leads to, where most first taps lead, and that for when the network fails. */
const ofStart: Record<string, () => Promise<LoadedComponent>> = {
  '/norvane-df/pages/init': async () => ({ default: InitPage }),
  '/norvane-df/pages/exception': async () => ({ default: ExceptionPage }),
  '/pages/module/index/index': () => import('./pages/module/index/index.vue'),
  '/pages/module/auth/mobile': () => import('./pages/module/auth/mobile.vue'),
  '/pages/module/classify/classify': () => import('./pages/module/classify/classify.vue'),
  '/pages/module/market/market': () => import('./pages/module/market/market.vue'),
  '/pages/module/purchase/purchase_tabbar': () => import('./pages/module/purchase/purchase_tabbar.vue'),
  '/pages/module/me/me': () => import('./pages/module/me/me.vue'),
  '/pages/module/recommend/search-input': () => import('./pages/module/recommend/search-input.vue'),
  '/pages/module/commodity/goods-detail': () => import('./pages/module/commodity/goods-detail.vue'),
}

/**
 * Loads a page or an overlay window, which are known by their paths. The table of all files is as large as a page, so the
 * start does without it.
 */
export async function componentAt(path: string) {
  const load = ofStart[path] ?? (await import('./componentFiles')).componentFiles[`.${path}.vue`]
  if (!load) console.warn(`There is no component at ${path}.vue.`)
  return load?.()
}
