import {
  inject,
  onActivated,
  onBeforeMount,
  onBeforeUnmount,
  onDeactivated,
  onMounted,
  onScopeDispose,
  ref,
  watch,
  type InjectionKey,
} from 'vue'
import { callSafely } from './callSafely'
import { cancelIdle, whenIdle } from './idle'
import type { Page, PageHooks } from './pages'
import { currentPage, isNavigating } from './pages'
import type { PagePath } from './table'
import { windowKey } from './windows'

export const pageKey: InjectionKey<Page> = Symbol('page')

/**
 * The page that the calling component lies in. Its path, or those of all pages that the component belongs to, tell what
 * it was opened with: `const { id } = usePage('/pages/…').query`.
 */
export function usePage<Path extends PagePath = never>(...paths: Path[]): Page<Path> {
  const page = inject(pageKey, undefined)
  if (!page) throw new Error('This component lies outside any page.')
  if (paths.length && !paths.includes(page.row.path as Path))
    throw new Error(`This component lies in ${page.row.path}.`)
  return page
}

/** A hook ends with the part of the page that it belongs to. */
function register<Name extends keyof PageHooks>(name: Name, hook: PageHooks[Name]) {
  const hooks = usePage().hooks[name]
  hooks.add(hook)
  onScopeDispose(() => hooks.delete(hook))
  return hooks
}

/**
 * Tells whether the calling part can be seen when its page is: not in a tab that is kept alive without being chosen, nor
 * in a hidden window. `changed` hears of every change.
 */
function followSight(changed: (inSight: boolean) => void) {
  const window = inject(windowKey, undefined)
  let isChosen = true
  const isOpen = () => !window || (window.shown && window.ready)
  const isInSight = () => isChosen && isOpen()
  let known = isInSight()
  function look() {
    if (known !== isInSight()) changed((known = !known))
  }
  onActivated(() => {
    isChosen = true
    look()
  })
  onDeactivated(() => {
    isChosen = false
    look()
  })
  if (window) watch(isOpen, look, { flush: 'post' })
  return isInSight
}

/** It also rests while its part is out of sight. */
function registerInSight<Name extends keyof PageHooks>(
  name: Name,
  hook: PageHooks[Name],
  changed: (inSight: boolean) => void = () => {},
) {
  const hooks = register(name, hook)
  const follow = (inSight: boolean) => void (inSight ? hooks.add(hook) : hooks.delete(hook))
  const isInSight = followSight(inSight => {
    follow(inSight)
    changed(inSight)
  })
  follow(isInSight())
  return isInSight
}

/** Once, before the first rendering. */
export const onLoad = (hook: () => unknown) => void onBeforeMount(hook as () => void)

/**
 * Each time the calling part comes into sight: with the page, also when the app returns to the foreground, or within
 * the page, as with the overlay window that it lies in.
 */
export function onShow(hook: () => unknown) {
  const page = usePage()
  const begin = (inSight: boolean) => void (inSight && page.shown && hook())
  const isInSight = registerInSight('show', hook, begin)
  onMounted(() => begin(isInSight()))
}

/** As `onShow`, once everything has been drawn: for what the user can wait for. */
export function afterShow(hook: () => unknown) {
  let idle = 0
  const wait = () => void (idle = whenIdle(begin))
  // Whoever goes on to another page waits for that one.
  const begin = () => (isNavigating() ? wait() : hook())
  const rest = () => cancelIdle(idle)
  onShow(wait)
  onHide(rest)
  onScopeDispose(rest)
}

/** Turns true once what the component has drawn can be seen: what lies further down may follow then. */
export function useIdle() {
  const idle = ref(false)
  afterShow(() => (idle.value = true))
  return idle
}

/** Each time it goes out of sight again. */
export function onHide(hook: () => unknown) {
  const page = usePage()
  registerInSight('hide', hook, inSight => void (!inSight && page.shown && hook()))
}

/** Once, after the first rendering. */
export const onReady = (hook: () => unknown) => void onMounted(hook as () => void)

/** Once, when the page is closed. */
export const onUnload = (hook: () => unknown) => void onBeforeUnmount(hook as () => void)

/** The indicator stays for a second, however long the calls take, or until `stopPullDownRefresh`. */
export const onPullDownRefresh = (hook: () => unknown) => void registerInSight('pullDown', hook)

export const onReachBottom = (hook: () => unknown) => void registerInSight('reachBottom', hook)

export const onPageScroll = (hook: (scrollTop: number) => void) => void registerInSight('scroll', hook)

/** Each time the page's own tab is tapped, also while the page is open. */
export const onTabTap = (hook: () => unknown) => void registerInSight('tabTap', hook)

/**
 * Each time the user asks again for something on the page that has failed, or the network is back. What else has failed
 * can follow.
 */
export const onRetry = (hook: () => unknown) => void registerInSight('retry', hook)

/** Gives the function that tells the page's parts of it. */
export function useRetry() {
  const { hooks } = usePage()
  return () => hooks.retry.forEach(hook => callSafely(hook))
}

/**
 * Before the page is left in any way. Answer false to stay, or where to go instead. A part out of sight is asked, too:
 * what was typed there would be lost.
 */
export const onBeforeLeave = (hook: PageHooks['beforeLeave']) => void register('beforeLeave', hook)

/** Does what pulling the page down does. */
export function startPullDownRefresh(page = currentPage()) {
  if (!page) return
  page.refreshing = true
  setTimeout(() => (page.refreshing = false), 1000)
  page.hooks.pullDown.forEach(hook => callSafely(hook))
}

export function stopPullDownRefresh(page = currentPage()) {
  if (page) page.refreshing = false
}

/** Brings the page to a scroll offset in pixels. */
export function scrollPageTo(top: number, { smooth = false } = {}, page = currentPage()) {
  page?.scroller?.scrollTo({ top, behavior: smooth ? 'smooth' : 'instant' })
}

/**
 * Gives a function that runs a step later, and only if the page is then still the current one:
 * "go back after the toast" must not close a page that the user has opened meanwhile.
 */
export function useLater() {
  const page = usePage()
  const timers = new Set<ReturnType<typeof setTimeout>>()
  onScopeDispose(() => timers.forEach(clearTimeout))
  return (milliseconds: number, step: () => unknown) => {
    const timer = setTimeout(() => {
      timers.delete(timer)
      if (currentPage() === page) step()
    }, milliseconds)
    timers.add(timer)
  }
}

/**
 * Gives a function that tells whether the user is still on the page where he is now. Who has given up waiting for an
 * answer mustn't be taken away from what he is doing when it comes:
 *
 *     const isHere = notePlace()
 *     const { data } = await $http('bill.detail', { goodsId }, {}, [], '加载中')
 *     if (isHere()) await router.push(…)
 */
export function notePlace() {
  const page = currentPage()
  return () => currentPage() === page
}

/**
 * Gives a function that keeps the page open until a call has ended. Whoever left while an order is being placed wouldn't
 * know whether he has ordered.
 */
export function useStay() {
  let calls = 0
  onBeforeLeave(() => !calls)
  return async <Answer>(call: Promise<Answer>): Promise<Answer> => {
    calls += 1
    try {
      return await call
    } finally {
      calls -= 1
    }
  }
}
