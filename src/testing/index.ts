import { allCallsEnded } from './window'
import {
  configure,
  queryAllByAltText,
  queryAllByLabelText,
  queryAllByPlaceholderText,
  queryAllByText,
  waitFor,
} from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import type { JSDOM } from 'jsdom'
import { createPinia } from 'pinia'
import { createApp, defineComponent, type VNode } from 'vue'
import { expect, onTestFinished, vi } from 'vitest'
import { startSandbox, type RunningSandbox } from '../../sandbox'
import type { CallKey } from '../../sandbox/answer'
import App from '../App.vue'
import { manifest } from '../manifest'
import { norvane } from '../norvane-df'
import { application } from '../norvane-df/application'
import { AppConfigData } from '../norvane-df/start/data'
import { useDictStore, useUserStore } from '../norvane-df/store'
import { removeToken, setToken } from '../norvane-df/token'
import {
  currentPage,
  events,
  pageStack,
  relaunch,
  storage,
  type PagePath,
  type PageRoute,
  type Query,
} from '../shell'
import { appState } from '../shell/app'
import { feedback } from '../shell/feedback'
import { livingPages } from '../shell/pages'
import { setManifest } from '../shell/table'

declare const jsdom: JSDOM

const user = userEvent.setup()

// Far longer than a message stays in sight, for a machine that has much else to do.
configure({ asyncUtilTimeout: 30_000, getElementError: message => new Error(message ?? '') })

/** An approved buyer of the sandbox. */
const approvedBuyer = '13800000001'

/**
 * Opens one page in the shell, with a sandbox of its own behind it. Its values may be missing, as after a link from
 * outside. `as` is the mobile number of the
 * signed-in buyer, or an empty text for nobody.
 *
 * The test fails when a call is refused that it neither lets fail by `sandbox.fail` nor names by `expectRefusal`, and when
 * one that it names isn't refused.
 */
export async function openPage(
  target: PageRoute | PagePath,
  { as = approvedBuyer } = {},
): Promise<RunningSandbox> {
  const sandbox = await startSandbox()
  moveTo(sandbox.url)
  storage.clear()
  setManifest(manifest)

  document.body.innerHTML = '<div id="app"></div>'
  const app = createApp(App)
  app.config.errorHandler = application.error
  app
    .use(createPinia())
    .use(norvane, { beforeHomePage: async () => {}, handlerSchema: () => {}, afterLogin: () => {} })
  app.mount('#app')
  onTestFinished(async ({ task }) => {
    // A page that is open when the login ends would keep what has been filled in there for the next one.
    app.unmount()
    // Ends what is still to be done for the buyer. With a token, the message channel would open again for him.
    removeToken()
    events.emit('userLogOut')
    // Else the next test's app would begin with the pages of this one, and with the question that stands open there.
    livingPages.length = pageStack.length = 0
    Object.assign(feedback, { modal: undefined, sheet: undefined, notice: undefined })
    appState.ended = false
    const refused = await sandbox.refusals()
    // What the calls that are cut off have to tell is of no use to anybody.
    const silenced = vi.spyOn(console, 'warn').mockReturnValue()
    await sandbox.close()
    await allCallsEnded()
    silenced.mockRestore()
    feedback.notice = undefined
    const unexpected = refused.filter(({ keys }) => !keys.some(key => expectedRefusals.has(key)))
    // A test that has failed before may not have got there.
    const due = task.result?.state === 'fail' ? [] : [...expectedRefusals]
    const missing = due.filter(key => !refused.some(({ keys }) => keys.includes(key)))
    expectedRefusals.clear()
    expect(missing, 'The back end has not refused what the test expects it to').toEqual([])
    expect(
      unexpected.map(({ keys, msg }) => `${keys[0]}: ${msg}`),
      'The back end has refused what the test neither expects nor lets fail',
    ).toEqual([])
  })

  if (as) {
    const { access_token } = await sandbox.signIn({ mobile: as })
    setToken(access_token)
    await AppConfigData.reload()
    useDictStore().InitDictData()
    await useUserStore().GetInfo()
  }
  await relaunch(sandbox.tell(target) as PageRoute, { force: true })
  return sandbox
}

const expectedRefusals = new Set<CallKey>()

/** The back end is to refuse this call, by its own rules, in the test that is running. */
export const expectRefusal = (key: CallKey) => void expectedRefusals.add(key)

/** Opens a page that only the test knows: `setup` gives what it draws. */
export function openSample(setup: () => () => VNode[]) {
  const spy = vi.spyOn(manifest, 'componentAt')
  onTestFinished(() => void spy.mockRestore())
  spy.mockResolvedValueOnce({ default: defineComponent(setup) })
  return openPage('/pages/example/index')
}

/** Makes the sandbox the origin of the page. The window keeps a copy of its own, which requests go by. */
function moveTo(origin: string) {
  jsdom.reconfigure({ url: `${origin}/` })
  Object.assign(jsdom.window, { _origin: origin })
}

/** The path of the page that the user sees. */
export const currentPath = () => currentPage()?.row.path

/** Waits until a page has been opened, and gives the values that it was opened with. */
export async function openedWith<Path extends PagePath>(path: Path): Promise<Query<Path>> {
  await expect.poll(currentPath).toBe(path)
  return currentPage()!.query
}

type What = string | RegExp

const isHidden = (element: Element) => element.closest('[hidden], [style*="display: none"]') !== null

/** What isn't on a page that another one covers. Looking through all of those would take longer than the test's calls. */
const uncovered = (element: Element): Element[] =>
  element.querySelector('.covered')
    ? [...element.children].filter(child => !child.matches('.covered')).flatMap(uncovered)
    : [element]

/** Everything in sight that carries a text, be it as content, label, placeholder or description. */
function inSight(what: What): HTMLElement[] {
  const searches = [queryAllByText, queryAllByLabelText, queryAllByPlaceholderText, queryAllByAltText]
  const parts = uncovered(document.body) as HTMLElement[]
  return searches
    .flatMap(search => parts.flatMap(part => search(part, what)))
    .filter(element => !isHidden(element))
}

/** Waits until `look` no longer fails. What it says then is told at the line of the test, not at that of a timer. */
function until<Found>(look: () => Found): Promise<Found> {
  const { stack } = new Error()
  return waitFor(look, { onTimeout: error => Object.assign(error, { stack }) })
}

/** Waits until the user sees something, if need be of one kind. */
export const see = (what: What, kind = '*') =>
  until(() => {
    const first = inSight(what).find(element => element.matches(kind))
    if (!first) throw new Error(`Nobody can see "${what}" on ${currentPath()}.`)
    return first
  })

export const seeNot = (what: What) =>
  until(() => {
    if (inSight(what).length) throw new Error(`"${what}" is still in sight.`)
  })

export async function tap(what: What) {
  const target = await see(what)
  // Each tap hits another place, as on a screen: two in one place would count as a slip of the thumb.
  const coords = { clientX: (tapped += 100), clientY: 0 }
  await user.pointer([
    { target, coords },
    { keys: '[MouseLeft]', target, coords },
  ])
}
let tapped = 0

/** Waits until a button no longer shows that its step is under way, and takes taps again. */
export const whenFree = (button: What) =>
  expect.poll(async () => (await see(button, 'button *')).closest('.van-button--loading')).toBeNull()

/** Types into the field with this label or placeholder, in place of what stands there. */
export async function type(field: What, text: string) {
  const input = await see(field, 'input, textarea')
  await user.clear(input)
  if (text) await user.type(input, text)
}

/** Adds a photo to a list of pictures. The user has allowed the app to look at the album. */
export async function addPhoto(tile: What, way = '从相册选择') {
  storage.set('shell-permissions', { 'android.permission.READ_MEDIA_IMAGES': 'granted' })
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementationOnce(function (this: HTMLInputElement) {
    Object.defineProperty(this, 'files', { value: [new File(['1'], '照片.png', { type: 'image/png' })] })
    this.onchange?.(new Event('change'))
  })
  await tap(tile)
  await tap(way)
}

/** Scrolls to the end of the page, which has no height here that could tell. */
export const scrollToEnd = () => currentPage()!.hooks.reachBottom.forEach(hook => hook())

export const pullDown = () => currentPage()!.hooks.pullDown.forEach(hook => void hook())

/** Drags the slider of the puzzle, as a finger does. */
export async function dragSlider(x: number) {
  const slider = await see('滑块')
  slider.setPointerCapture = () => {}
  const point = (type: string, clientX: number) =>
    slider.dispatchEvent(new PointerEvent(type, { clientX, clientY: 5, bubbles: true }))
  point('pointerdown', 10)
  point('pointermove', 10 + x / 2)
  point('pointerup', 10 + x)
}

/** Has an SMS code sent by a button that asks for the slider first. */
export async function sendCode(sandbox: RunningSandbox, button: string) {
  await tap(button)
  await see('滑块')
  await dragSlider(Number(await sandbox.solution()))
  await see('验证码已发送')
}
