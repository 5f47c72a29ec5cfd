/*
 * Checks what the layout tells its parent: wipes over its main area, and searches and filters from
 * its bar. Wipes are made of bare touch events, whose distance alone decides.
 */
import { fireEvent } from '@testing-library/dom'
import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { openSample, see, tap, type } from '@/testing'
import DfStandardLayout from './df-standard-layout.vue'

const touch = (...places: number[]) => places.map(clientX => ({ clientX }) as Touch)

test('it tells which way a finger has wiped, and not of a second one', async () => {
  const told = vi.fn<(way: string) => void>()
  const hooks = { onLeftSlip: () => told('left'), onRightSlip: () => told('right') }
  await openSample(() => () => [h(DfStandardLayout, { navTitle: '滑动', ...hooks }, () => '内容')])
  const area = (await see('滑动')).closest('main')!
  const wipe = (from: number, to: number) => {
    fireEvent.touchStart(area, { touches: touch(from) })
    fireEvent.touchEnd(area, { changedTouches: touch(to) })
    // Empties the record while reading it, so that each wipe is judged alone and the last check
    // starts from nothing.
    return told.mock.calls.splice(0).flat()
  }
  expect(wipe(100, 120)).toEqual([])
  // 20 pixels are still no wipe, 21 are. A finger that moves to the right reports `onLeftSlip`.
  expect(wipe(100, 121)).toEqual(['left'])
  expect(wipe(100, 79)).toEqual(['right'])
  // From either finger to 110 it is far more than 20 pixels, so only the second finger can be what
  // keeps it silent.
  fireEvent.touchStart(area, { touches: touch(300, 350) })
  fireEvent.touchEnd(area, { changedTouches: touch(110) })
  expect(told).not.toHaveBeenCalled()
})

test.each([
  ['search', [' 锤 ', ' 锤 ']],
  ['search-filter', [' 锤 ', 'filter']],
] as const)('a bar of the type "%s" tells of %j', async (navType, expected) => {
  const told: string[] = []
  const hooks = { onDoSearch: (words: string) => told.push(words), onDoFilter: () => told.push('filter') }
  await openSample(() => () => [h(DfStandardLayout, { navType, ...hooks })])
  await type('搜索', ' 锤 {Enter}')
  document.querySelector<HTMLElement>('.search-field > button')!.click()
  if (navType === 'search-filter') await tap('筛选')
  // The spaces around the word must survive. The plain bar tells it twice, by Enter and by the
  // button in the field; the one with a filter just once.
  expect(told).toEqual(expected)
})
