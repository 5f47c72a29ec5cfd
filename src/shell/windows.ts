import { inject, onScopeDispose, shallowReactive, type InjectionKey } from 'vue'
import { callSafely } from './callSafely'
import { currentPage, livingPages, type Page } from './pages'
import { getManifest, type WindowId, type WindowPlace, type WindowRow } from './table'

export type WindowAnimation = 'fade-in' | 'fade-out' | 'slide-in' | 'slide-in-bottom' | 'none'

/** An overlay window of an open page. */
export interface OverlayWindow {
  row: WindowRow
  shown: boolean
  place: WindowPlace
  mask?: string
  animation: WindowAnimation
  duration: number
  /** Its component has been loaded and listens. */
  ready: boolean
  /** Events that were sent before that. */
  missed: { name: string; payload: unknown[] }[]
  notices: { show: Set<() => void>; hide: Set<() => void> }
  /** What opens in the window is drawn into this. */
  element?: HTMLElement
  hide: () => void
  /** What its cross does. False leaves the back key to the page. */
  close: () => unknown
}

export const windowKey: InjectionKey<OverlayWindow> = Symbol('window')

const windowsByPage = new WeakMap<Page, OverlayWindow[]>()

/** The windows of a page; they are created with it. */
export function windowsOf(page: Page): OverlayWindow[] {
  let windows = windowsByPage.get(page)
  if (!windows) {
    windows = shallowReactive((page.row.windows ?? []).map(createWindow))
    windowsByPage.set(page, windows)
  }
  return windows
}

function createWindow(row: WindowRow): OverlayWindow {
  function hide() {
    if (!window.shown) return
    window.shown = false
    notify(window, 'hide')
  }
  const window: OverlayWindow = shallowReactive({
    row,
    shown: false,
    place: row.place,
    mask: row.mask,
    animation: 'none',
    duration: 0,
    ready: false,
    missed: [],
    notices: { show: new Set(), hide: new Set() },
    hide,
    close: hide,
  })
  return window
}

const findWindow = (id: WindowId, page?: Page) => page && windowsOf(page).find(window => window.row.id === id)

/**
 * Shows a window of the current page. If the page declares none of this id, the window that another
 * page declares is created above it.
 */
export function showWindow(
  id: WindowId,
  { animation = 'none' as WindowAnimation, duration = 300, page = currentPage() } = {},
) {
  if (!page) return
  let window = findWindow(id, page)
  if (!window) {
    const row = getManifest()
      .pages.flatMap(other => other.windows ?? [])
      .find(other => other.id === id)
    if (!row) throw new Error(`No page declares the window "${id}".`)
    window = createWindow(row)
    windowsOf(page).push(window)
  }
  Object.assign(window, { shown: true, animation, duration })
  notify(window, 'show')
}

export function hideWindow(id: WindowId, { page = currentPage() } = {}) {
  findWindow(id, page)?.hide()
}

/** Changes a window's place, size or mask. */
export function styleWindow(
  id: WindowId,
  { mask, ...place }: WindowPlace & { mask?: string },
  page = currentPage(),
) {
  const window = findWindow(id, page)
  if (!window) return
  window.place = { ...window.place, ...place }
  if (mask !== undefined) window.mask = mask
}

export const isWindowShown = (id: WindowId, page = currentPage()) => Boolean(findWindow(id, page)?.shown)

/** The window that covers a page, above all others that do. */
export const topWindow = (page: Page) =>
  windowsOf(page)
    .filter(({ row, shown, ready }) => shown && ready && !row.floats)
    .sort((one, other) => one.row.zIndex - other.row.zIndex)
    .at(-1)

/** The windows whose code is still on its way. */
export const loadingWindows = () => livingPages.flatMap(windowsOf).filter(({ ready }) => !ready)

/** Called when a window's component is there; it may have been shown before. */
export function windowReady(window: OverlayWindow) {
  window.ready = true
  window.missed = []
  if (window.shown) notify(window, 'show')
}

/** Notices come after the step that caused them has ended. */
function notify(window: OverlayWindow, name: 'show' | 'hide') {
  if (window.ready) setTimeout(() => window.notices[name].forEach(notice => callSafely(notice)))
}

/** The window that the calling component lies in. */
export function useWindow(): OverlayWindow {
  const window = inject(windowKey, undefined)
  if (!window) throw new Error('This component lies outside any overlay window.')
  return window
}

/**
 * What the window's cross does, when that is more than to hide it: the back key does the same. An answer of false leaves
 * the key to the page.
 */
export const onWindowClose = (step: () => unknown) => void (useWindow().close = step)

/** Each time the window is shown, also when it was showing already. */
export const onWindowShow = (notice: () => void) => register('show', notice)

export const onWindowHide = (notice: () => void) => register('hide', notice)

function register(name: 'show' | 'hide', notice: () => void) {
  const notices = useWindow().notices[name]
  notices.add(notice)
  onScopeDispose(() => notices.delete(notice))
}
