/*
 * Drives the quantity field by typing, buttons, list, touch and keys, and compares three things:
 * the text in the field, the bound count and the calls of `onChange`. `open` mounts the box at 40
 * and hands out all three. The count follows typing at once, whereas `onChange` waits until the
 * entry is settled, for instance by a button, Enter or a choice from the list.
 */
import { screen } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { h, ref } from 'vue'
import { pressBackKey } from '@/shell/pages'
import { currentPath, openSample, see, seeNot, tap, type } from '@/testing'
import QuantityBox from './QuantityBox.vue'

/**
 * The highest quantity need not be a multiple of the pack: with 465 and packs of 20 the most that
 * can be ordered is 460.
 */
const rule = { pack: 20, least: 20, most: 465 }

async function open(given = rule) {
  const count = ref(40)
  const changed = vi.fn<(count: number) => void>()
  await openSample(() => () => [
    h(QuantityBox, {
      modelValue: count.value,
      'onUpdate:modelValue': value => void (count.value = value),
      onChange: changed,
      rule: given,
      label: '螺丝',
    }),
  ])
  const field = (await see('螺丝数量')) as HTMLInputElement
  return { count, changed, field }
}

test('what is typed stays as it is, whatever happens around it, and counts at once', async () => {
  const { count, changed, field } = await open()
  await type('螺丝数量', '5')
  // 5 is rounded up to a whole pack of 20 in the count, while the field keeps what was typed.
  expect([field.value, count.value]).toEqual(['5', 20])
  await type('螺丝数量', '5x1')
  // The letter is dropped, which leaves 51, and that rounds up to 60.
  expect([field.value, count.value]).toEqual(['51', 60])
  await see('按20的倍数订购，将订60')
  // An answer that was on its way.
  count.value = 100
  await Promise.resolve()
  // A count set from outside must not overwrite text that is still being typed.
  expect(field.value).toBe('51')
  expect(changed).not.toHaveBeenCalled()

  await tap('增加螺丝')
  expect(field.value).toBe('80')
  await see('按20的倍数订购，已改为60')
  // The button first settles 51 as 60 and then adds a pack, hence two calls. The 100 from outside
  // plays no part.
  expect(changed.mock.calls).toEqual([[60], [80]])
})

// 500 falls to 460, which is 23 packs, as a 24th would pass 465. 1 rises to the least quantity.
test.each([
  ['more than there is', '500', '460', '超出最高购买数量，已改为460'],
  ['less than a pack', '1', '20', '20起订，已改为20'],
])('whoever types %s is told what he gets', async (_, text, value, message) => {
  const { field } = await open()
  await type('螺丝数量', text)
  field.blur()
  await see(message)
  expect(field.value).toBe(value)
})

test('nobody orders a part of a piece', async () => {
  const { count, field } = await open({ pack: 1, least: 1, most: 465 })
  await type('螺丝数量', '2.5')
  // With a pack of 1 the fraction is cut off instead of rounded up to 3. The field shows the 2
  // once it loses the focus.
  expect([field.value, count.value]).toEqual(['2.5', 2])
  field.blur()
  await vi.waitFor(() => expect(field.value).toBe('2'))
})

test('an emptied field takes its quantity back, where there has to be one', async () => {
  const { count, changed, field } = await open()
  await type('螺丝数量', '')
  field.blur()
  await vi.waitFor(() => expect(field.value).toBe('40'))
  // The count stayed at 40 while the field was empty, so there is no change to report.
  expect([count.value, changed.mock.calls]).toEqual([40, []])
})

test('a quantity can be chosen from those that there are', async () => {
  const { count, changed } = await open({ ...rule, least: 0, most: 60 })
  await tap('螺丝数量')
  expect(screen.getAllByRole('listitem').map(({ textContent }) => textContent)).toEqual([
    '0',
    '20',
    '40',
    '60',
  ])
  await tap('60')
  await seeNot('20')
  expect([count.value, changed.mock.calls]).toEqual([60, [[60]]])
  await tap('螺丝数量')
  await tap('60')
  // Choosing the quantity that is already set is reported again.
  expect(changed.mock.calls).toEqual([[60], [60]])
  await tap('增加螺丝')
  await see('已是最高购买数量')
})

test('a touch selects the quantity, so that whoever types replaces it, and the next one leads to a digit', async () => {
  const { field } = await open()
  /** On iPhones it ends with the cursor where the finger is. */
  async function selectedByTouch() {
    field.focus()
    // The list that opens may have moved the field away.
    document.body.dispatchEvent(new MouseEvent('mouseup', { bubbles: true }))
    // Puts the cursor between the two digits, as the finger would. The wait below gives the box
    // time to select the text again.
    field.setSelectionRange(1, 1)
    await new Promise(resolve => setTimeout(resolve, 50))
    return field.value.slice(field.selectionStart!, field.selectionEnd!)
  }
  expect(await selectedByTouch()).toBe('40')
  // The field already has the focus here, so the second touch leaves the cursor where it was put.
  expect(await selectedByTouch()).toBe('')
})

test('the back key closes the list of quantities before what lies below it', async () => {
  const { field } = await open()
  await tap('螺丝数量')
  await see('60')
  await pressBackKey()
  await seeNot('60')
  // The key closed the list and took the focus from the field, but the page stayed.
  expect([document.activeElement === field, currentPath()]).toEqual([false, '/pages/example/index'])
})

test('whoever types by keys stays in the field, and his next Escape is for what it stands in', async () => {
  const { changed, field } = await open()
  await expect.poll(() => document.activeElement).not.toBe(document.body)
  // Ends only if the field can be reached by the Tab key.
  while (document.activeElement !== field) await userEvent.tab()
  await userEvent.keyboard('60{Enter}')
  await seeNot('80')
  expect([changed.mock.calls, document.activeElement]).toEqual([[[60]], field])
  await userEvent.keyboard('80')
  const isFree = () => field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true }))
  // `dispatchEvent` returns false when a handler has prevented the default. The first Escape is
  // used up by closing the list and settles 80, and the second passes through to the surroundings.
  expect([isFree(), isFree()]).toEqual([false, true])
  expect([changed.mock.calls, document.activeElement]).toEqual([[[60], [80]], field])
})
