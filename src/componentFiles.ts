/*
 * Maps page and overlay paths to loaders, leaving out `init` and `exception`, which
 * `componentAt.ts` imports outright.
 */
import type { LoadedComponent } from './shell'

export const componentFiles = import.meta.glob<LoadedComponent>([
  './norvane-df/pages/*.vue',
  './pages/**/*.vue',
  '!./norvane-df/pages/{init,exception}.vue',
  '!./pages/**/components/**',
])
