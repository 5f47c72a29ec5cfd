import { componentAt } from './componentAt'
import { pages, tabs } from './pages'
import type { Manifest } from './shell'

/** What the shell has to know of this app. */
export const manifest: Manifest = {
  appId: 'maruvexmall',
  appName: '五金Quellan',
  versionName: '1.7.6',
  windowTitle: 'Maruvex',
  pages,
  tabs,
  notFoundPath: '/norvane-df/pages/404',
  componentAt,
}
