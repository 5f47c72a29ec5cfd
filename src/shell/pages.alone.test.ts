/*
 * Drives the navigation functions against a mounted phone screen and a small manifest of made-up
 * pages. The pages write their lifecycle into a shared log, and the tests compare that log, the
 * stack and the living pages with what is expected. The stack is module state that outlasts a
 * test, so the setup before each one forces a relaunch to a fresh home page and then empties the
 * log. Navigations are mostly awaited one by one, because a second one is refused while the first
 * is under way.
 */
import { createApp, defineComponent, h, nextTick } from 'vue'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { feedback, showLoading, showToast } from './feedback'
import { onBeforeLeave, onHide, onLoad, onReady, onShow, onUnload, useLater, usePage } from './lifecycle'
import * as shell from './pages'
import { setManifest, type PlainPath, type PageRow } from './table'
import PhoneScreen from './view/PhoneScreen.vue'

const { back, currentPage, livingPages, pageStack, pressBackKey, setBottomBackHandler, updateShown } = shell

/** The compiler knows the app's pages, and these tests have some of their own. */
type Open = (to: string | { path: string; query?: object }, options?: { force: boolean }) => Promise<string>
const { pushPage, relaunch, replacePage, switchTab } = shell as unknown as Record<string, Open>

const log: string[] = []
/**
 * Read only when the guard is asked, so a test can change it while the guarded page is open.
 * Undefined lets the user leave, as only false or an object stops a navigation.
 */
let leaveAnswer: unknown
/**
 * Belongs to the page whose setup ran last; opening a further page replaces it.
 */
let later: ReturnType<typeof useLater>

const component = (name: string) =>
  defineComponent({
    setup(_, { expose }) {
      const { query } = usePage()
      onLoad(() => log.push(`${name} load ${JSON.stringify(query)}`))
      onShow(() => {
        log.push(`${name} show`)
        // Not refused as busy, because a navigation gives up its claim before it runs the show
        // hooks.
        if (name === 'moved') void replacePage('/pages/goods/index')
        if (name === 'faulty') throw new Error('A page failed to show.')
      })
      onReady(() => log.push(`${name} ready`))
      onHide(() => log.push(`${name} hide`))
      onUnload(() => log.push(`${name} unload`))
      if (name === 'guarded') onBeforeLeave(() => leaveAnswer as shell.LeaveAnswer)
      later = useLater()
      expose({ name })
      return () => h('p', name)
    },
  })

const row = (name: string, settings: Partial<PageRow> = {}): PageRow<PlainPath> => ({
  title: name,
  meta: {},
  ...settings,
  path: `/pages/${name}/index` as PlainPath,
})

const names = () => pageStack.map(page => page.row.title)

beforeEach(async () => {
  const pages = [
    row('home', { tab: true }),
    row('me', { tab: true }),
    row('goods'),
    row('shop'),
    row('guarded'),
    row('moved'),
    row('faulty'),
    row('slow'),
  ]
  setManifest({
    appId: '',
    appName: '',
    versionName: '',
    windowTitle: '',
    pages: [...pages, row('404')],
    tabs: [{ path: row('home').path, text: '', icon: '', selectedIcon: '' }],
    notFoundPath: row('404').path,
    // Nothing for an unknown path, which makes the loader ask for the not-found page's component
    // instead.
    componentAt: async path => {
      const found = [...pages, row('404')].find(page => page.path === path)
      // Never settles, so the navigation stays under way until the back key or a forced relaunch
      // ends it.
      if (found?.title === 'slow') return new Promise(() => {})
      return found && { default: component(found.title) }
    },
  })
  leaveAnswer = undefined
  document.body.innerHTML = '<div id="phone"></div>'
  const phone = createApp(PhoneScreen)
  phone.mount('#phone')
  onTestFinished(() => phone.unmount())
  // Forced, so that neither a guard nor a navigation left over from the test before can hold it
  // up.
  await relaunch('/pages/home/index', { force: true })
  log.length = 0
})

test('a page lives through load, show, ready, hide and unload; a covered one only hides', async () => {
  await pushPage({ path: '/pages/goods/index', query: { id: 5, name: 'A&B 50% M6#8' } })
  // Load and ready come first because the new page is mounted before visibility is updated, and
  // that update hides the old page before it shows the new one. The number 5 arrives as "5" since
  // values pass through an address.
  expect(log).toEqual([
    'goods load {"id":"5","name":"A&B 50% M6#8"}',
    'goods ready',
    'home hide',
    'goods show',
  ])
  log.length = 0
  await back()
  await nextTick()
  expect(log).toEqual(['goods unload', 'home show'])
})

test('one route can lie on the stack several times, and paths take three forms', async () => {
  const paths = ['pages/goods/index', '../goods/index', '/pages/goods/index']
  for (const [id, path] of paths.entries()) await pushPage({ path, query: { id } })
  expect(pageStack.map(page => page.query)).toEqual([{}, { id: '0' }, { id: '1' }, { id: '2' }])
  // Of four pages, index 4 - 1 - 2 = 1 becomes the top, the one with id 0. Going back 99 steps is
  // held at index 0.
  await back(2)
  expect(currentPage()?.query).toEqual({ id: '0' })
  await back(99)
  expect(names()).toEqual(['home'])
})

test('a page that was opened alone is left for the first tab, but its back key ends the app', async () => {
  const exit = vi.fn<() => void>()
  setBottomBackHandler(exit)
  await relaunch('/pages/goods/index')
  // With one page on the stack, the step down leads to that page itself; the answer is `there`,
  // and the handler runs.
  await pressBackKey()
  expect([exit.mock.calls.length, ...names()]).toEqual([1, 'goods'])
  await back()
  expect(names()).toEqual(['home'])
})

test('tab pages keep living beside the stack, pushed pages end with a switch', async () => {
  const home = currentPage()
  await pushPage('/pages/goods/index')
  await switchTab('/pages/me/index')
  expect(names()).toEqual(['me'])
  expect(livingPages.map(page => page.row.title)).toEqual(['home', 'me'])
  await switchTab('/pages/home/index')
  expect(currentPage()).toBe(home)

  // Unlike a switch, a relaunch also closes the tab pages that wait beside the stack.
  await relaunch('/pages/goods/index')
  expect(livingPages.map(page => page.row.title)).toEqual(['goods'])
})

test('replace takes the place of the current page; a path without a row opens the not-found page', async () => {
  await pushPage('/pages/goods/index')
  await replacePage('/pages/shop/index')
  await pushPage('/pages/nowhere')
  expect(names()).toEqual(['home', 'shop', '404'])
})

test('a leave guard holds for every way out', async () => {
  await pushPage('/pages/guarded/index')
  leaveAnswer = false
  for (const leave of [() => pushPage('/pages/shop/index'), back, () => switchTab('/pages/me/index')]) {
    expect(await leave()).toBe('stopped')
  }
  await pressBackKey()
  expect(names()).toEqual(['home', 'guarded'])

  // The answer overrides the step back: goods takes the place of the guarded page, and home stays
  // below. This second navigation is forced, so the guard isn't asked again.
  leaveAnswer = { path: '/pages/goods/index', NAVTYPE: 'replace' }
  await back()
  expect(names()).toEqual(['home', 'goods'])
})

test('a second navigation is refused while one is under way, a forced relaunch is not', async () => {
  const first = pushPage('/pages/goods/index')
  expect(await pushPage('/pages/goods/index')).toBe('busy')
  const forced = relaunch('/pages/shop/index', { force: true })
  // The first push finds on resuming that the relaunch has taken over, and gives up before it
  // changes the stack.
  expect(await first).toBe('busy')
  await forced
  expect(names()).toEqual(['shop'])
})

test('an indicator that covers a page goes when the user turns back or is taken elsewhere', async () => {
  const isCovered = () => feedback.notice?.kind === 'loading'
  showToast('好', { duration: 0 })
  void pushPage('/pages/slow/index')
  // The indicator comes from a 100 ms interval and only while no other notice stands, hence the
  // polling.
  await expect.poll(isCovered).toBe(true)
  await pressBackKey()
  expect(isCovered()).toBe(false)

  void pushPage('/pages/slow/index')
  await expect.poll(isCovered).toBe(true)
  await relaunch('/pages/home/index', { force: true })
  expect(isCovered()).toBe(false)

  await pushPage('/pages/goods/index')
  // Here no navigation is under way: the back key really goes down, and the completed step takes
  // the indicator along.
  showLoading()
  await pressBackKey()
  expect(isCovered()).toBe(false)
})

test('the back key at the bottom asks the app', async () => {
  const asked = vi.fn()
  setBottomBackHandler(asked)
  await pushPage('/pages/goods/index')
  await pressBackKey()
  expect(asked).not.toHaveBeenCalled()
  await pressBackKey()
  expect(asked).toHaveBeenCalledOnce()
})

test('the current page hides and shows with the app', () => {
  updateShown(false)
  // Also restores the foreground state, which is shared by the tests that follow.
  updateShown(true)
  expect(log).toEqual(['home hide', 'home show'])
})

test('a delayed step is dropped once its page is covered', async () => {
  await pushPage('/pages/goods/index')
  const step = vi.fn()
  // Must be called before the shop opens, whose setup puts its own function into `later`.
  later(5, step)
  await pushPage('/pages/shop/index')
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(step).not.toHaveBeenCalled()
})

test('a page can send the user elsewhere as soon as it shows', async () => {
  await pushPage('/pages/moved/index')
  await expect.poll(names).toEqual(['home', 'goods'])
})

test('a tab page lives once, however it is opened', async () => {
  const home = currentPage()
  await pushPage('/pages/me/index')
  // Home lives already, so it comes back with its old, empty query and the id is dropped.
  await pushPage({ path: '/pages/home/index', query: { id: 5 } })
  expect(currentPage()).toBe(home)
  expect(home!.query).toEqual({})
  expect(await pushPage('/pages/home/index')).toBe('there')
  expect(livingPages).toHaveLength(2)
})

test('a page that fails to show fails alone, and the failure is told', async () => {
  // Must come before the push, so that the error, told by a timer, waits for the fake clock and
  // can be caught below.
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  expect(await pushPage('/pages/faulty/index')).toBe('done')
  expect(() => vi.runAllTimers()).toThrow('A page failed to show.')
  await back()
  expect(log.at(-1)).toBe('home show')
})
