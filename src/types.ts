import type { Events } from './events'
import type { pages } from './pages'
import type { windows } from './windows'

type Page = (typeof pages)[number]
type Window = (typeof windows)[keyof typeof windows][number]

/** Tells the compiler of the app's pages, overlay windows and events, so that it finds wrong ones everywhere. */
declare module './shell/table' {
  interface AppTypes {
    pagePath: Page['path']
    pageName: Page['name']
    windowId: Window['id']
    events: Events
  }
}
