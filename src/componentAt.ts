import ExceptionPage from './norvane-df/pages/exception.vue'
import InitPage from './norvane-df/pages/init.vue'
import type { ComponentLoader } from './shell'

const files = import.meta.glob<Awaited<ReturnType<ComponentLoader>>>([
  './norvane-df/pages/*.vue',
  './pages/**/*.vue',
  '!./norvane-df/pages/{init,exception}.vue',
  '!./pages/**/components/**',
])

/** The first page, and the one for when the network fails, can't wait to be loaded. */
files['./norvane-df/pages/init.vue'] = async () => ({ default: InitPage })
files['./norvane-df/pages/exception.vue'] = async () => ({ default: ExceptionPage })

/** Finds a page or an overlay window by its path; its code is loaded when it is first opened. */
export const componentAt = (path: string): ComponentLoader | undefined => files[`.${path}.vue`]
