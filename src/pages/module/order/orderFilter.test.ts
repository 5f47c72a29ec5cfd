/*
 * Pins the ids and names of the order list's time choices, so that renumbering or reordering them
 * fails here.
 */
import { expect, test } from 'vitest'
import { orderFilter } from './orderFilter'

test('the times to choose from have the numbers that the back end knows', () => {
  const times = orderFilter.groups[0].choices!.options!.map(({ id, name }) => `${id} ${name}`)
  expect(times).toEqual(['3 近3天', '4 近7天', '5 近30天', '6 近三个月', '7 近半年', '8 近一年'])
})
