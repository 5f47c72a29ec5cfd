/*
 * Checks when the hooks of a page's parts run: as tabs change, as the page is hidden and shown,
 * and while another page is opened or takes its place. The tests call the page's hooks directly or
 * switch it with `updateShown`, then compare what the parts have noted.
 */
import { defineComponent, h, KeepAlive, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { manifest } from '@/manifest'
import { openPage, openSample, see } from '@/testing'
import { afterShow, onPullDownRefresh, onReachBottom, onShow, usePage } from './lifecycle'
import { currentPage, pressBackKey, pushPage, relaunch, updateShown } from './pages'

test('the page tells its life to the tab on show, and not to those that are kept beside it', async () => {
  const told: string[] = []
  const tab = (name: string) =>
    defineComponent(() => {
      onShow(() => told.push(`${name} show`))
      onReachBottom(() => told.push(`${name} end`))
      onPullDownRefresh(() => told.push(`${name} pull`))
      return () => name
    })
  const tabs = { first: tab('first'), second: tab('second') }
  const chosen = ref<keyof typeof tabs>('first')
  const page = defineComponent(() => () => h(KeepAlive, () => h(tabs[chosen.value])))
  vi.spyOn(manifest, 'componentAt').mockResolvedValue({ default: page })
  await openPage('/pages/example/index')

  // Taking the notes out leaves each check with only what has happened since the one before.
  const happened = () => told.splice(0)
  const live = () => {
    currentPage()!.hooks.reachBottom.forEach(hook => hook())
    currentPage()!.hooks.pullDown.forEach(hook => hook())
    updateShown(false)
    updateShown(true)
  }
  expect(happened()).toEqual(['first show'])
  chosen.value = 'second'
  await see('second')
  live()
  // The first show comes from the change of tabs, the last from `updateShown(true)`. The kept tab
  // has its hooks taken out of the page's sets and stays silent.
  expect(happened()).toEqual(['second show', 'second end', 'second pull', 'second show'])
  chosen.value = 'first'
  await see('first')
  live()
  expect(happened()).toEqual(['first show', 'first end', 'first pull', 'first show'])
})

test('what can wait gives way to a page that is being opened', async () => {
  const told = vi.fn()
  await openSample(() => {
    afterShow(told)
    return () => [h('p')]
  })
  await vi.waitFor(() => expect(told).toHaveBeenCalledTimes(1))

  // A component that never arrives keeps the navigation going, so `afterShow` puts its hook off
  // again and again until the back key ends the wait.
  vi.spyOn(manifest, 'componentAt').mockReturnValueOnce(new Promise(() => {}))
  void pushPage('/pages/module/me/message')
  updateShown(false)
  updateShown(true)
  for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame)
  expect(told).toHaveBeenCalledTimes(1)
  await pressBackKey()
  await vi.waitFor(() => expect(told).toHaveBeenCalledTimes(2))
})

test('what can wait is left undone when its page has been closed', async () => {
  const told = vi.fn()
  await openSample(() => {
    afterShow(told)
    return () => [h('p')]
  })
  // Closing the page disposes of the scope in which `afterShow` was called, and that cancels the
  // waiting step.
  await relaunch('/pages/system/system')
  for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame)
  expect(told).not.toHaveBeenCalled()
})

test('a part that reads the values of another page than its own fails at once', async () => {
  const reads = vi.fn()
  await openSample(() => {
    expect(() => usePage('/pages/system/webview')).toThrow('/pages/example/index')
    // One matching path among those named is enough.
    reads(usePage('/pages/system/webview', '/pages/example/index').query)
    return () => [h('p')]
  })
  expect(reads).toHaveBeenCalledWith({})
})
