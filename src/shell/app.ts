import { shallowReactive } from 'vue'
import { callSafely } from './callSafely'
import { feedback } from './feedback'
import { isChoosing } from './files'
import { followForeground } from './foreground'
import { fetchPicturesOf, watchPictures } from './lostPictures'
import {
  currentPage,
  findTarget,
  isCovered,
  isNavigating,
  onNavigated,
  pressBackKey,
  pushPage,
  relaunch,
} from './pages'
import { ignoreSecondTaps } from './secondTap'
import { getManifest, setManifest, tabPath, type Manifest, type PageName } from './table'

/** What the shell tells the running app. */
export interface AppEvents {
  /** Once, when the entry page is open. */
  launch: () => void
  show: () => void
  hide: () => void
  error: (error: unknown) => void
}

/** How the app was started or brought back: by its icon, by a link of its own scheme, from a mini program. */
export const launch = { source: 'default' as 'default' | 'scheme' | 'miniProgram', arguments: '' }

export const appState = shallowReactive({ ended: false })

/** No question shows without this code. */
export const fetchDialogs = () => import('./view/DialogLayer.vue')

/** The splash screen is part of the start page, so that it shows before any script runs. */
export function closeSplash() {
  document.getElementById('splash')?.remove()
  // The first page has the network to itself for a while. Later, no question and no payment must wait for its code.
  async function fetchAhead() {
    await getManifest().firstPictures?.()
    await Promise.all([fetchDialogs(), import('./view/CashierView.vue')])
  }
  setTimeout(() => fetchAhead().catch(() => {}), 3000)
}

/**
 * Whether a restart, which ends on the first tab, would take something from the user: a page with what he types or has
 * ticked there, a question, a choice.
 */
export const isInUse = () =>
  currentPage()?.row.path !== tabPath(0) ||
  isNavigating() ||
  isCovered() ||
  isChoosing() ||
  Object.values(feedback).some(Boolean)

export const restartApp = () => location.reload()

/** A page can't close its own browser tab, so a page with a way back in takes the app's place. */
export const quitApp = () => void (appState.ended = true)

export async function startShell(manifest: Manifest, app: AppEvents) {
  setManifest(manifest)
  window.addEventListener('error', ({ error, message }) => app.error(error ?? message))
  window.addEventListener('unhandledrejection', event => {
    event.preventDefault()
    app.error(event.reason)
  })
  followForeground(inSight => (inSight ? app.show() : app.hide()))
  onNavigated(row => {
    document.title = row.title || manifest.windowTitle
    fetchPicturesOf(currentPage()?.scroller)
  })
  ignoreSecondTaps()
  watchPictures()
  // What has failed while the network was gone comes by itself once it is back.
  window.addEventListener('online', () => currentPage()?.hooks.retry.forEach(hook => callSafely(hook)))
  if (!navigator.maxTouchPoints) void import('./mouse')
  readLink()
  catchBackKey(() => {
    readLink()
    if (launch.arguments) app.show()
  })
  await relaunch(findTarget(manifest.pages[0].path)!, { force: true })
  app.launch()
  app.show()
}

/** What the address ends in. Entries of the history below can still end in a link that was followed. */
let address = ''

const keepAddress = () =>
  history.replaceState(history.state, '', location.pathname + location.search + address)

/** An address that ends in "#scheme://…" plays a link of the app's own scheme. */
const linkOfAddress = () => location.hash.match(/^#(\w+:\/\/.*)/)?.[1]

function readLink() {
  const link = linkOfAddress()
  if (link) Object.assign(launch, { source: 'scheme', arguments: link })
}

/** Takes a link that has been followed out of the address: after a restart it would open again, for another buyer, too. */
export function leaveLink() {
  if (!linkOfAddress()) return
  address = ''
  keepAddress()
}

/** For trying a page: an address that ends in "#/pages/…" opens that page, above the first of these that opens. */
export function openPageOfAddress(mainPages: PageName[]) {
  window.addEventListener('hashchange', openPageAlone)
  const target = findTarget(location.hash.slice(1))
  if (!target) return
  const off = onNavigated(({ name }) => {
    if (!name || !mainPages.includes(name)) return
    off()
    setTimeout(() => pushPage(target))
  })
}

/** When the address changes in the running app, its page takes the place of all others. */
function openPageAlone() {
  const target = findTarget(location.hash.slice(1))
  if (target) void relaunch(target, { force: true })
}

/**
 * The browser's back button is the phone's back key. An extra entry of the history takes the press
 * and is entered again at once. It is made at the first touch or key: browsers skip entries made without one.
 */
function catchBackKey(onNewAddress: () => void) {
  const [ownEntry, entryBelow] = ['app', 'below']
  const addEntry = () => {
    if (history.state === ownEntry) return
    history.replaceState(entryBelow, '')
    history.pushState(ownEntry, '')
  }
  address = location.hash
  for (const name of ['pointerup', 'keydown', 'click'])
    window.addEventListener(name, addEntry, { once: true })
  window.addEventListener('popstate', () => {
    if (history.state !== entryBelow) return
    keepAddress()
    history.forward()
    void pressBackKey()
  })
  window.addEventListener('hashchange', () => {
    if (location.hash === address) return
    address = location.hash
    addEntry()
    onNewAddress()
  })
}
