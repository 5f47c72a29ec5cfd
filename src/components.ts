import type { ComponentLoader } from './shell'

const files = import.meta.glob<Awaited<ReturnType<ComponentLoader>>>([
  './norvane-df/pages/*.vue',
  './pages/**/*.vue',
  '!./pages/**/components/**',
])

/** Finds a page or an overlay window by its path; its code is loaded when it is first opened. */
export const componentAt = (path: string): ComponentLoader | undefined => files[`.${path}.vue`]
