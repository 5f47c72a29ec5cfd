/*
 * Checks which entries leftMenus puts into the menu and in what order, each shortened to its kind
 * and id, such as "local 9".
 */
import { expect, test } from 'vitest'
import { leftMenus } from './leftMenus'

const category = (goodsCategoryId: number, children?: never[] | object[]) => ({
  goodsCategoryId,
  goodsCategoryName: '',
  children: children as never[],
})

test('the local warehouse comes first when it has something to offer', () => {
  const idsOf = (...given: Parameters<typeof leftMenus>) =>
    leftMenus(...given).map(({ goodsCategoryId, $classify }) => `${$classify} ${goodsCategoryId}`)
  const goods = [category(1), category(2)]
  expect(idsOf(category(9, [category(91)]), goods)).toEqual(['local 9', 'goods 1', 'goods 2'])
  expect(idsOf(category(9, [category(91)]))).toEqual(['local 9'])
  // A local tree with an empty list of children is left out just like a missing one.
  expect(idsOf(category(9, []), goods)).toEqual(['goods 1', 'goods 2'])
  expect(idsOf(null, goods)).toEqual(['goods 1', 'goods 2'])
})
