import { updateShown } from './pages'

/** What hides the app from its user: another tab of the browser, or another app that the shell plays. */
type Hider = 'browser' | 'other app'

const hiders = new Set<Hider>()
let tellApp: (inSight: boolean) => void = () => {}

/** Tells the app and its pages when they go out of sight, and when they come back. */
export function hideApp(hider: Hider, hides: boolean) {
  const wasInSight = !hiders.size
  if (hides) hiders.add(hider)
  else hiders.delete(hider)
  const inSight = !hiders.size
  if (inSight === wasInSight) return
  tellApp(inSight)
  updateShown(inSight)
}

export function followForeground(tell: typeof tellApp) {
  tellApp = tell
  document.addEventListener('visibilitychange', () =>
    hideApp('browser', document.visibilityState !== 'visible'),
  )
}
