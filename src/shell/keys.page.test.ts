/*
 * Drives whole pages by keys and checks where the focus lands and which keys tap something. The
 * tests open a page through `openSample`, put the focus on a control and press keys in one of two
 * ways. `userEvent` acts as a keyboard would, so Tab moves on and Enter taps a button, while
 * `press` sends a bare keydown and tells whether the app has kept it from the browser. Where the
 * focus moves only after a delay, they poll for it.
 */
import { screen } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { h, nextTick, ref } from 'vue'
import BottomSheet from '@/components/popups/BottomSheet.vue'
import { openSample, see, seeNot, tap } from '@/testing'
import { dismissDialog, hideToast, showModal, showToast } from './feedback'
import { hideKeyboard } from './keyboard'

/**
 * `dispatchEvent` gives false once a listener has called `preventDefault`. An event made by a
 * script taps no native button, so true means only that the key was left to the browser.
 */
const press = (key: string, how: KeyboardEventInit = {}, target = document.activeElement!) =>
  target.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, ...how }))
/** The name or the text of what has the focus. */
const focused = () => document.activeElement!.ariaLabel ?? document.activeElement!.textContent

test('the focus goes into what opens, Escape closes that alone, and the focus comes back', async () => {
  await openSample(() => {
    const show = ref(false)
    return () => [
      h('button', { onClick: () => (show.value = true) }, '打开'),
      h(BottomSheet, { title: '备忘', show: show.value, 'onUpdate:show': open => (show.value = open) }, () =>
        h('button', { onClick: () => void showModal({ content: '删除吗' }) }, '删除'),
      ),
    ]
  })
  const page = (await see('打开')).closest('.scroller')!
  await tap('打开')
  await expect.poll(() => document.activeElement!.matches('[role=dialog]')).toBe(true)
  expect(page.getAttribute('aria-hidden')).toBe('true')
  await tap('删除')
  await expect.poll(focused).toBe('删除吗')

  // While text is being composed, Escape belongs to the input method: `onKey` returns before it
  // gets to `closeCover`, and the dialog stays.
  press('Escape', { isComposing: true })
  await see('删除吗')
  press('Escape')
  await seeNot('删除吗')
  await expect.poll(focused).toBe('删除')
  press('Escape')
  await seeNot('备忘')
  await expect.poll(focused).toBe('打开')
  expect(page.hasAttribute('aria-hidden')).toBe(false)
  // With nothing left to close, Escape must not leave the page itself.
  press('Escape')
  await see('打开')
})

test('whoever deletes a row by keys gets to the next one', async () => {
  const rows = ref(['一', '二', '三'])
  const remove = async (row: string) => {
    if (await showModal({ content: `删除${row}吗` })) rows.value.splice(rows.value.indexOf(row), 1)
  }
  await openSample(
    () => () => rows.value.map(row => h('button', { key: row, onClick: () => void remove(row) }, row)),
  )
  ;(await see('一')).focus()
  // This goes from the first row to the second. Once that one is deleted, its button is gone with
  // the focus, which has to land on the third row, now in its place.
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  await expect.poll(focused).toBe('删除二吗')
  await tap('确定')
  await expect.poll(focused).toBe('三')
})

test('whoever chooses by keys from a list that makes way for the next gets to the first there', async () => {
  const [provinces, cities] = [
    ['安徽', '浙江', '福建'],
    ['杭州', '宁波', '温州'],
  ]
  const places = ref(provinces)
  await openSample(() => () => [
    h('button', '确定'),
    ...places.value.map(place => h('button', { key: place, onClick: () => (places.value = cities) }, place)),
  ])
  // The page takes the focus first.
  await expect.poll(() => document.activeElement).not.toBe(document.body)
  ;(await see('安徽')).focus()
  // The second of the old places gets chosen, and all three buttons go at once. The next Tab must
  // then lead to the first new one, neither to the button before the list, which has stayed, nor
  // to the second place.
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  await see('杭州')
  await userEvent.tab()
  expect(focused()).toBe('杭州')
})

test('whoever writes by keys is back in his field after a question, and after a step that ends his writing', async () => {
  await openSample(() => () => [h('input', { 'aria-label': '姓名' }), h('button', '保存')])
  // The page takes the focus first.
  await expect.poll(() => document.activeElement).not.toBe(document.body)
  // The Tab key sets `byKeys`; without it `hideKeyboard` would take the focus away and not call
  // `moveFocus`.
  await userEvent.tab()
  const field = await see('姓名')
  field.focus()
  const answer = showModal({ content: '确定离开吗' })
  await expect.poll(focused).toBe('确定离开吗')
  await userEvent.keyboard('{Escape}')
  expect(await answer).toBe(false)
  await expect.poll(() => document.activeElement).toBe(field)
  hideKeyboard()
  expect(document.activeElement).not.toBe(field)
  await expect.poll(() => document.activeElement).toBe(field)
})

test('a page is called by its heading, also by one that comes later', async () => {
  const heading = ref('')
  await openSample(() => () => [heading.value ? h('h1', heading.value) : h('p', '加载中')])
  const page = (await see('加载中')).closest('.scroller')!
  await expect.poll(() => document.activeElement).toBe(page)
  heading.value = '利群五金'
  const answer = showModal({ content: '收藏吗' })
  await expect.poll(focused).toBe('收藏吗')
  await userEvent.keyboard('{Escape}')
  await answer
  await expect.poll(() => screen.queryByRole('region', { name: '利群五金' })).toBe(page)
})

test('the Tab key goes on with what has been loaded', async () => {
  const rows = ref(['一'])
  const rests = ref(false)
  const load = async () => {
    // The button that has the focus goes away here. Without the `nextTick` below, both changes of
    // `rests` would fall into one rendering and the button would never leave the page. It comes
    // back together with the second row, and Tab must reach that row first.
    rests.value = true
    await nextTick()
    rows.value.push('二')
    rests.value = false
  }
  await openSample(() => () => [
    ...rows.value.map(row => h('button', { key: row }, row)),
    ...(rests.value ? [] : [h('button', { onClick: load }, '更多')]),
  ])
  // The page takes the focus first.
  await expect.poll(() => document.activeElement).not.toBe(document.body)
  ;(await see('一')).focus()
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  await see('二')
  await userEvent.tab()
  expect(focused()).toBe('二')
})

test('a key taps what has the role of a control, and once however long it is held', async () => {
  const tapped = vi.fn()
  await openSample(() => () => [
    h('div', { role: 'checkbox', tabindex: 0, onClick: tapped }, '同意'),
    h('div', { tabindex: 0, onClick: tapped }, '说明'),
  ])
  ;(await see('同意')).focus()
  press(' ')
  press(' ', { repeat: true })
  ;(await see('说明')).focus()
  // This div has no role, so `onKey` leaves the key alone and the single call comes from the first
  // space.
  press('Enter')
  expect(tapped).toHaveBeenCalledOnce()
})

test('a key that is held, or pressed while touches are kept away, taps nothing', async () => {
  const tapped = vi.fn()
  await openSample(() => () => [
    h('button', '保存'),
    h('div', { role: 'button', tabindex: 0, onClick: tapped }, '删除'),
  ])
  const button = await see('保存')
  button.focus()
  expect(press('Enter')).toBe(true)
  expect(press('Enter', { repeat: true })).toBe(false)
  // The mask makes `onKey` cancel the key of a native button, which shows as false. For the div
  // with a role it would call `click` itself, so there `tapped` has to tell.
  showToast('保存成功', { mask: true })
  expect(press('Enter')).toBe(false)
  ;(await see('删除')).focus()
  press('Enter')
  expect(tapped).not.toHaveBeenCalled()
  hideToast()
  press('Enter')
  expect(tapped).toHaveBeenCalledOnce()
})

test('a second key taps nothing of what has been covered by the first', async () => {
  await openSample(() => () => [h('button', '删除')])
  const button = await see('删除')
  // The button is passed to `press` as the target, since the dialog may have the focus by then. It
  // lies outside the top layer, so its key is cancelled until the dialog is gone.
  const answer = showModal({ content: '删除这一行吗' })
  await see('删除这一行吗')
  // On a slow phone it still has the focus.
  expect(press('Enter', {}, button)).toBe(false)
  dismissDialog()
  await answer
  await seeNot('删除这一行吗')
  expect(press('Enter', {}, button)).toBe(true)
})

test('a failure of several calls is told once, and again after the next step', async () => {
  await openSample(() => () => [h('button', '重试')])
  const fail = () => showToast('无法连接到服务器！')
  fail()
  const told = await see('无法连接到服务器！')
  fail()
  await nextTick()
  expect(told.isConnected).toBe(true)
  // Both messages read the same, so the test holds on to the element: a repeated failure leaves it
  // in place, while one after a tap is told in a new element.
  await tap('重试')
  fail()
  await nextTick()
  expect(told.isConnected).toBe(false)
})
