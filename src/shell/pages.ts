import { computed, markRaw, nextTick, shallowReactive, type Component } from 'vue'
import { callSafely } from './callSafely'
import { dismissDialog, feedback, hideLoading, releaseToast, showLoading, showToast } from './feedback'
import { absolutePath, buildRoute, parseRoute, type PageRoute, type Query, type Target } from './route'
import { findPage, getManifest, tabPath, type PagePath, type PageRow } from './table'

export interface PageHooks {
  show: () => void
  hide: () => void
  pullDown: () => unknown
  reachBottom: () => void
  scroll: (scrollTop: number) => void
  tabTap: () => void
  retry: () => void
  /** False keeps the page; a target is opened instead of the one asked for. */
  beforeLeave: (to: PageRow, closes: boolean) => LeaveAnswer | Promise<LeaveAnswer>
}

export type LeaveAnswer = void | boolean | (Target & { NAVTYPE: 'replace' | 'replaceAll' })

/** An open page. */
export interface Page<Path extends PagePath = never> {
  id: number
  row: PageRow
  query: Query<Path>
  component: Component
  shown: boolean
  refreshing: boolean
  hooks: { [Name in keyof PageHooks]: Set<PageHooks[Name]> }
  /** What the page exposes to others. */
  exposed: Record<string, unknown>
  scroller?: HTMLElement
}

type Move = 'push' | 'replace' | 'relaunch' | 'switchTab' | 'back'

/**
 * How a navigation ended. `stopped`: a guard has refused it. `failed`: the page's code couldn't be loaded. `there`: the
 * wanted page was on top already, as the last one is for whoever goes back. `busy`: another one was under way.
 */
export type Outcome = 'done' | 'stopped' | 'failed' | 'busy' | 'there'

/** Every living page in the order of creation: the stack, and the tab pages that wait beside it. */
export const livingPages = shallowReactive<Page[]>([])

/** The open pages, the current one last. */
export const pageStack = shallowReactive<Page[]>([])

export const topPage = computed(() => pageStack.at(-1))

export const currentPage = () => pageStack.at(-1)

const afterEach = new Set<(to: PageRow) => void>()

/** Calls `hook` after every completed navigation with the page that is current now. Gives the way to end it. */
export function onNavigated(hook: (to: PageRow) => void) {
  afterEach.add(hook)
  return () => void afterEach.delete(hook)
}

interface MoveOptions {
  /** Goes ahead whatever the current page says and whatever else is under way. */
  force?: boolean
  /** Asked after the current page has agreed. */
  guard?: PageHooks['beforeLeave']
}

const opening = (move: Move) => (target: PageRoute, options?: MoveOptions) => navigate(move, target, options)

/** Opens a page above the current one. A tab page that lives already comes back as it was, without new values. */
export const pushPage = opening('push')
/** Opens a page in place of the current one. */
export const replacePage = opening('replace')
/** Closes every page and opens the target. */
export const relaunch = opening('relaunch')
/** Closes the pages above the tab pages and goes to another one of these, which has kept its state and its values. */
export const switchTab = opening('switchTab')

/** A page that was opened alone, by an outside link for example, is left for the first tab. */
export async function back(steps = 1): Promise<Outcome> {
  if (steps < 1) return 'done'
  const isAlone = pageStack.length === 1 && !pageStack[0].row.tab
  return isAlone ? relaunch(tabPath(0)) : goDown(steps)
}

const goDown = (steps: number) => navigate('back', pageStack[Math.max(0, pageStack.length - 1 - steps)])

let count = 0

/** The navigation that hasn't ended yet. */
let underWay: { force: boolean } | undefined

export const isNavigating = () => underWay !== undefined

async function navigate(
  move: Move,
  target: PageRoute | Page,
  { force = false, guard }: MoveOptions = {},
): Promise<Outcome> {
  if (underWay && !force) return 'busy'
  if (underWay) endOpening()
  const mine = (underWay = { force })
  const isWanted = () => underWay === mine
  try {
    const { row, query, living } = resolve(move, target)

    const answer = force || (await ask(row, move !== 'push' || Boolean(row.tab), guard))
    if (!isWanted()) return 'busy'
    if (answer === false) return 'stopped'
    if (typeof answer === 'object') {
      return await navigate(answer.NAVTYPE === 'replace' ? 'replace' : 'relaunch', answer, { force: true })
    }
    if (living && living === currentPage()) return 'there'

    const component = living?.component ?? (await loadComponent(row, isWanted))
    if (!isWanted()) return 'busy'
    if (!component) return 'failed'

    const page = living ?? createPage(row, query, component)
    rearrange(row.tab && move === 'push' ? 'switchTab' : move, page)
    // From here on the page itself may go elsewhere.
    endOpening()
    await nextTick()
    updateShown()
    if (currentPage() === page) afterEach.forEach(hook => callSafely(hook, row))
    return 'done'
  } finally {
    if (isWanted()) underWay = undefined
  }
}

/** What a target names: a page to open, or one that lives already, as all do that lie below and tab pages may. */
function resolve(move: Move, target: PageRoute | Page): { row: PageRow; query: object; living?: Page } {
  if (typeof target === 'object' && 'id' in target)
    return { row: target.row, query: target.query, living: target }
  const { path, query: given } = typeof target === 'string' ? { path: target } : target
  const row = findPage(seenFromHere(path)) ?? findPage(getManifest().notFoundPath)!
  // Values go the way of an address, so that a page gets the same from wherever it is opened.
  const { query } = parseRoute(buildRoute('', given))
  const keeps = row.tab && (move === 'push' || move === 'switchTab')
  return { row, query, living: keeps ? livingPages.find(page => page.row === row) : undefined }
}

const seenFromHere = (path: string) => absolutePath(path, currentPage()?.row.path ?? '/')

/** The page that a text from outside names, such as "/pages/a?id=1", with its values. */
export function findTarget(route: string): Target | undefined {
  const { path, query } = parseRoute(route)
  const row = findPage(seenFromHere(path))
  return row && ({ path: row.path, query } as Target)
}

/** Asks the guards of the current page, then the caller's; the first answer that isn't a plain yes counts. */
async function ask(to: PageRow, closes: boolean, guard?: MoveOptions['guard']) {
  const guards = [...(currentPage()?.hooks.beforeLeave ?? []), ...(guard ? [guard] : [])]
  for (const agree of guards) {
    const answer = await agree(to, closes)
    if (answer === false || typeof answer === 'object') return answer
  }
  return true
}

async function loadComponent(row: PageRow, isWanted: () => boolean): Promise<Component | undefined> {
  const { componentAt, notFoundPath } = getManifest()
  const indicator = setInterval(() => {
    // A toast that is being read stays.
    if (isWanted() && !feedback.notice) showLoading()
  }, 100)
  try {
    return ((await componentAt(row.path)) ?? (await componentAt(notFoundPath)))?.default
  } catch (error) {
    console.error(`The page ${row.path} could not be loaded:`, error)
    if (isWanted()) showToast('网络不佳，页面没有打开，请重试')
  } finally {
    clearInterval(indicator)
  }
}

function createPage(row: PageRow, query: object, component: Component): Page {
  const page: Page = shallowReactive({
    id: ++count,
    row,
    query,
    component: markRaw(component),
    shown: false,
    refreshing: false,
    hooks: markRaw({
      show: new Set(),
      hide: new Set(),
      pullDown: new Set(),
      reachBottom: new Set(),
      scroll: new Set(),
      tabTap: new Set(),
      retry: new Set(),
      beforeLeave: new Set(),
    }),
    exposed: {},
  } as Page)
  livingPages.push(page)
  return page
}

function rearrange(move: Move, page: Page) {
  const closed = {
    push: () => [],
    replace: () => pageStack.splice(-1),
    back: () => pageStack.splice(pageStack.indexOf(page) + 1),
    switchTab: () => pageStack.splice(0).filter(open => !open.row.tab),
    relaunch: () => [...livingPages.filter(open => open !== page), ...pageStack.splice(0)],
  }[move]()
  if (!pageStack.includes(page)) pageStack.push(page)
  for (const gone of closed) {
    gone.shown = false
    const place = livingPages.indexOf(gone)
    if (place >= 0) livingPages.splice(place, 1)
  }
}

let inForeground = true

/** Tells the pages who of them can be seen. The app's own coming and going counts too. */
export function updateShown(foreground = inForeground) {
  inForeground = foreground
  const visible = foreground ? currentPage() : undefined
  for (const page of livingPages) {
    if (page.shown && page !== visible) {
      page.shown = false
      page.hooks.hide.forEach(hook => callSafely(hook))
    }
  }
  if (visible && !visible.shown) {
    visible.shown = true
    visible.hooks.show.forEach(hook => callSafely(hook))
  }
}

/** An indicator that covers the page goes with it, whoever has shown it. */
function endOpening() {
  underWay = undefined
  hideLoading()
}

type BackKeyHandler = (byEscape: boolean) => boolean | void

const backKeyHandlers: BackKeyHandler[] = []

/** Handles the back key before the page does, and Escape; answering false passes it on. */
export function addBackKeyHandler(handler: BackKeyHandler) {
  backKeyHandlers.push(handler)
  return () => void backKeyHandlers.splice(backKeyHandlers.indexOf(handler), 1)
}

/** Whether something lies over the page that the back key would close. */
export const isCovered = () => backKeyHandlers.length > 0

let atBottom: () => void = () => {}

/** What the back key does when no page lies below the current one. */
export const setBottomBackHandler = (handler: () => void) => (atBottom = handler)

export async function pressBackKey() {
  releaseToast()
  if (dismissDialog()) return
  // On a slow network a page can take long to open; the current one is kept then.
  if (underWay) return underWay.force ? undefined : endOpening()
  if (closeTopCover()) return
  if ((await goDown(1)) === 'there') atBottom()
}

const closeTopCover = (byEscape = false) =>
  backKeyHandlers.toReversed().some(handler => handler(byEscape) !== false)

/** Closes what lies over the page, but never that. */
export function closeCover() {
  if (!dismissDialog() && !underWay) closeTopCover(true)
}
