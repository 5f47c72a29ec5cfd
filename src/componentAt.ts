import ExceptionPage from './norvane-df/pages/exception.vue'
import InitPage from './norvane-df/pages/init.vue'
import type { LoadedComponent } from './shell'

/** The pages that a start leads to: the first one, and that for when the network fails, can't wait to be loaded. */
const ofStart: Record<string, () => Promise<LoadedComponent>> = {
  '/norvane-df/pages/init': async () => ({ default: InitPage }),
  '/norvane-df/pages/exception': async () => ({ default: ExceptionPage }),
  '/pages/module/index/index': () => import('./pages/module/index/index.vue'),
  '/pages/module/auth/mobile': () => import('./pages/module/auth/mobile.vue'),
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
