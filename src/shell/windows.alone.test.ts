/*
 * Checks overlay windows from loading to hiding: which events, notices, back-key presses and loads
 * reach their content. The first test mounts the screen with a manifest of its own, so that it
 * decides when the window's code arrives. The others go through `openWith`, which swaps in the
 * test's content and leaves the window hidden with its setup already run, so they show it when
 * they need it.
 */
import { createApp, defineComponent, h, nextTick, ref, type VNode } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import PagedList from '@/components/lists/PagedList.vue'
import PagePopup from '@/components/popups/PagePopup.vue'
import WindowBox from '@/components/popups/WindowBox.vue'
import WindowSheet from '@/components/popups/WindowSheet.vue'
import { manifest } from '@/manifest'
import { useList } from '@/norvane-df/useList'
import { useLoad } from '@/norvane-df/useLoad'
import { currentPath, openPage, pullDown, scrollToEnd, see, seeNot, tap } from '@/testing'
import { events, onEvent } from './events'
import { onHide, onPullDownRefresh, onShow } from './lifecycle'
import { pressBackKey, pushPage, relaunch, updateShown } from './pages'
import { setManifest, type LoadedComponent, type Manifest } from './table'
import PhoneScreen from './view/PhoneScreen.vue'
import { hideWindow, onWindowClose, onWindowShow, showWindow, useWindow } from './windows'

const home = '/pages/module/index/index'

test('a window whose code is still loading keeps the events that it is sent, and leaves the page in use', async () => {
  const told: unknown[] = []
  const content = defineComponent({
    setup() {
      onShow(() => told.push('in sight'))
      onEvent('float-win-video', ({ activityId }) => told.push(activityId))
      onWindowShow(() => told.push('shown'))
      return () => h('p')
    },
  })
  // Does nothing until the component is asked for, which puts the promise's resolver here; hence
  // the wait for `slowly` before it is called.
  let arrive = () => {}
  const slowly = vi.fn<() => Promise<LoadedComponent>>(
    () => new Promise(resolve => (arrive = () => resolve({ default: content, __esModule: true } as never))),
  )
  const window = (id: string) => ({ id, content: `/${id}`, place: {}, zIndex: 1 })
  setManifest({
    pages: [{ path: home, title: '', meta: {}, windows: [window('floatwindow'), window('unbuilt')] }],
    tabs: [],
    // The home page is there at once, `floatwindow` when `arrive` is called, and `unbuilt` has no
    // component at all, which mustn't hold up the page.
    componentAt: async path =>
      path === home ? { default: () => h('p') } : path === '/floatwindow' ? slowly() : undefined,
  } as Partial<Manifest> as Manifest)

  document.body.innerHTML = '<div id="phone"></div>'
  const phone = createApp(PhoneScreen)
  phone.mount('#phone')
  onTestFinished(() => phone.unmount())
  await relaunch(home, { force: true })
  events.emit('float-win-video', { activityId: 7 })
  showWindow('floatwindow')
  await vi.waitFor(() => expect(slowly).toHaveBeenCalled())
  events.emit('float-win-video', { activityId: 8 })
  const cover = document.querySelector<HTMLElement>('.window')!
  expect(cover.style.display).toBe('none')
  arrive()
  // Both events come first, in the order sent, though 7 was sent before the window was shown. The
  // `onWindowShow` notice comes last; `notify` leaves it to a timer.
  await vi.waitFor(() => expect(told).toEqual([7, 8, 'in sight', 'shown']))
  expect(cover.style.display).toBe('')
  events.emit('float-win-video', { activityId: 9 })
  expect(told.at(-1)).toBe(9)
})

const below = '/norvane-df/pages/404'

/** Opens a page with an overlay window of the test's own above it, still hidden. */
async function openWith(setup: () => () => VNode[]) {
  // Taken before the spy replaces it, or the fallback would call the spy again without end.
  const { componentAt } = manifest
  const spy = vi.spyOn(manifest, 'componentAt')
  onTestFinished(() => void spy.mockRestore())
  const drawn = vi.fn(setup)
  const content = { default: defineComponent(drawn), __esModule: true }
  spy.mockImplementation(async path => (path.endsWith('/customerService') ? content : componentAt(path)))
  await openPage(below)
  await pushPage('/pages/module/me/logout/logout')
  // Makes sure that the window exists on this page, even if the page declares none of this id, yet
  // ends up hidden.
  showWindow('customerService')
  hideWindow('customerService')
  await vi.waitFor(() => expect(drawn).toHaveBeenCalled())
  await nextTick()
}

test('the back key closes the pop-up in a window, then the window as its cross does, then the page', async () => {
  const open = ref(false)
  const closed = vi.fn()
  await openWith(() => {
    const { hide } = useWindow()
    // This step replaces the plain hiding, so it has to call `hide` itself. It returns nothing,
    // and not false, so the key doesn't go on to the page.
    onWindowClose(() => {
      closed()
      hide()
    })
    return () => [
      h('button', { onClick: () => (open.value = true) }, '选择数量'),
      h(PagePopup, { show: open.value, 'onUpdate:show': show => (open.value = show!) }, () => '每箱十件'),
    ]
  })
  showWindow('customerService')
  await tap('选择数量')
  expect((await see('每箱十件')).closest('.window')).not.toBeNull()
  await pressBackKey()
  await seeNot('每箱十件')

  await tap('选择数量')
  hideWindow('customerService')
  await seeNot('每箱十件')
  showWindow('customerService')
  await see('选择数量')
  expect(open.value).toBe(false)

  await pressBackKey()
  await seeNot('选择数量')
  // Once, by the last key: the first one ended at the pop-up, and `hideWindow` hides without
  // running the close step.
  expect(closed).toHaveBeenCalledOnce()
  expect(currentPath()).not.toBe(below)
  await pressBackKey()
  expect(currentPath()).toBe(below)
})

test('the cross of a frame does what the back key does, and so does a tap above a sheet, but none beside a box', async () => {
  const closed = vi.fn()
  const isSheet = ref(false)
  await openWith(() => {
    // Only counts and never hides, so one window stays in sight for all the taps.
    onWindowClose(closed)
    return () => [isSheet.value ? h(WindowSheet, { title: '商品' }) : h(WindowBox, { label: '红包' })]
  })
  showWindow('customerService')
  await tap('红包')
  expect(closed).not.toHaveBeenCalled()
  await tap('关闭')
  expect(closed).toHaveBeenCalledTimes(1)

  isSheet.value = true
  await tap('商品')
  expect(closed).toHaveBeenCalledTimes(1)
  const sheet = await see('商品', '[role=dialog]')
  // The sheet's parent takes the tap above it; `tap` would need a text to find it by.
  sheet.parentElement!.click()
  expect(closed).toHaveBeenCalledTimes(2)
  await tap('关闭')
  expect(closed).toHaveBeenCalledTimes(3)
})

test('what a hidden window holds neither shows nor loads, whatever becomes of the page', async () => {
  const told: string[] = []
  const tell = (what: string) => () => void told.push(what)
  await openWith(() => {
    onShow(tell('show'))
    onHide(tell('hide'))
    onPullDownRefresh(tell('pull'))
    useLoad(async () => told.push('load'))
    const list = useList(async () => {
      told.push('list')
      return { rows: [], lastPage: true }
    })
    return () => [h(PagedList, { list, empty: '没有商品' } as never)]
  })
  // Leaves and re-enters the page, pulls and scrolls, then empties `told`, so that each check sees
  // only what has come since the last.
  const live = async () => {
    updateShown(false)
    updateShown(true)
    pullDown()
    scrollToEnd()
    await nextTick()
    return told.splice(0)
  }
  expect(await live()).toEqual([])
  showWindow('customerService')
  await see('没有商品')
  expect(told.splice(0).toSorted()).toEqual(['list', 'load', 'show'])
  hideWindow('customerService')
  await vi.waitFor(() => expect(told.splice(0)).toEqual(['hide']))
  expect(await live()).toEqual([])
})
