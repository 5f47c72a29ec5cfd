import { componentAt } from './componentAt'
import { APP_VERSION } from './env'
import { pages, tabs } from './pages'
import type { Manifest } from './shell'
import { firstPictures } from './util/firstPictures'

/** What the shell has to know of this app. */
export const manifest: Manifest = {
  appId: 'maruvexmall',
  appName: '五金Quellan',
  versionName: APP_VERSION,
  windowTitle: 'Maruvex',
  pages,
  tabs,
  notFoundPath: '/norvane-df/pages/404',
  componentAt,
  firstPictures,
}
