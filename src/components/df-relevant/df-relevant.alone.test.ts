/*
 * Mounts two goods, one of them already a favourite, and taps their hearts while fake timers stand
 * still between the steps, so that the moment of each report can be told to the millisecond.
 */
import { createApp, h } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import * as request from '@/norvane-df/request'
import DfRelevant from './df-relevant.vue'

vi.mock(import('@/norvane-df/request'), { spy: true })

test('reports a new favourite at once, and a removed one when its message has been read', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const reported = vi.fn<() => void>()
  const list = [{ id: 1 }, { id: 2, collected: 'yes' as const }]
  const place = document.createElement('div')
  createApp({ render: () => h(DfRelevant, { getList: list, onFavorite: reported }) }).mount(place)
  const [add, remove] = place.querySelectorAll<HTMLElement>('.heart')
  const $http = vi.mocked(request.$http).mockResolvedValue({ msg: '已取消' } as never)

  add.click()
  // No time passes, but the promises of the answered request get to run.
  await vi.advanceTimersByTimeAsync(0)
  expect($http).toHaveBeenLastCalledWith('system.favorite', { goodsId: 1 })
  expect(reported).toHaveBeenCalledTimes(1)

  remove.click()
  await vi.advanceTimersByTimeAsync(500)
  remove.click()
  await vi.advanceTimersByTimeAsync(499)
  // 999 ms after the first tap on the second heart: two taps have sent one cancellation, and its
  // report is still due.
  expect($http).toHaveBeenCalledTimes(2)
  expect($http).toHaveBeenLastCalledWith('system.cancel', {}, {}, [2])
  expect(reported).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(1)
  expect(reported).toHaveBeenCalledTimes(2)
})
