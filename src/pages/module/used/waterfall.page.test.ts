/*
 * Shows goods whose pictures tell their size at different times, and checks that their order
 * stays.
 */
import { h } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import { openSample, see } from '@/testing'
import Waterfall from './components/Waterfall.vue'

test('the cheapest goods comes first, also when its picture is the last to arrive', async () => {
  // The width stays 0 until a timer sets it, after 60 ms for the first goods, so the second one's
  // size is known earlier.
  vi.stubGlobal(
    'Image',
    class {
      complete = false
      naturalWidth = 0
      naturalHeight = 100
      set src(address: string) {
        setTimeout(() => (this.naturalWidth = 100), address === 'late' ? 60 : 0)
      }
    },
  )
  // Gives later tests the real `Image` back.
  onTestFinished(() => void vi.unstubAllGlobals())
  const rows = [
    { goodsId: 7, title: '螺丝刀', imageUrl: 'late' },
    { goodsId: 8, title: '扳手', imageUrl: 'early' },
    { goodsId: 9, title: '电钻' },
  ]
  await openSample(() => () => [h(Waterfall, { rows })])
  for (const { title } of rows) await see(title)
  expect(document.querySelector('.waterfall')!.textContent).toMatch(/螺丝刀.*扳手.*电钻/)
})
