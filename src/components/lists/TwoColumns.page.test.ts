/*
 * Checks that the Tab key follows the order of the list in `TwoColumns`, forwards and backwards,
 * and leaves the columns at either end.
 */
import userEvent from '@testing-library/user-event'
import { h } from 'vue'
import { expect, test } from 'vitest'
import { openSample, see } from '@/testing'
import TwoColumns from './TwoColumns.vue'

test('the Tab key goes through cards by the order of their list, and then on', async () => {
  // The disabled button can't take focus, so Tab has to pass over it.
  const card = (text: string) => h('div', [h('button', text), h('button', { disabled: true })])
  await openSample(() => () => [
    h('button', '前面'),
    h(TwoColumns<string>, { list: ['一', '二', '三'] }, { default: ({ row }: { row: string }) => card(row) }),
    h('button', '后面'),
  ])
  const passed = async (from: string, shift = false) => {
    ;(await see(from)).focus()
    const names = []
    while (names.length < 3) {
      await userEvent.tab({ shift })
      names.push(document.activeElement!.textContent)
    }
    return names
  }
  // Waits for the last card, as Tab can't reach one that isn't drawn yet.
  await see('三')
  expect(await passed('一')).toEqual(['二', '三', '后面'])
  expect(await passed('三', true)).toEqual(['二', '一', '前面'])
})
