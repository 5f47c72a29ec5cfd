/*
 * Follows a region selection through its life: finding the level to start at, filling the levels
 * from the top, and giving them up again from one level down. The names and ids in a row have to
 * match the levels after each step.
 */
import { expect, test } from 'vitest'
import { choose, clearFrom, findSelectFlag, type RegionSelection } from './selection'

const hebei = { id: 130000, name: '河北省' }
const tangshan = { id: 130200, name: '唐山市' }
const lubei = { id: 130203, name: '路北区' }
const jichang = { id: 130203001, name: '机场路街道' }

const complete: RegionSelection = {
  province: hebei,
  city: tangshan,
  district: lubei,
  street: jichang,
  unionName: '河北省唐山市路北区机场路街道',
  unionId: '130000,130200,130203,130203001,',
}

// A placeholder counts as present, since only a level without a value is missing. So the second
// record starts at 2.
test.each<[string, Partial<RegionSelection>, number]>([
  ['nothing', {}, 1],
  ['a placeholder for the province', { province: { id: '', name: '省份' } }, 2],
  ['province and city', { province: hebei, city: tangshan }, 3],
  ['all levels', complete, 4],
])('a record with %s starts at the level', (_, record, flag) => {
  expect(findSelectFlag(record)).toBe(flag)
})

// Starts from placeholders on all levels. Each choice joins the levels down to its own, so the
// last one yields all four.
test('four choices in a row make a complete record', () => {
  const chosen = [hebei, tangshan, lubei, jichang].reduce(
    (record, region, index) => choose(index + 1, region, record),
    clearFrom(1, {}),
  )
  expect(chosen).toEqual(complete)
})

test.each([
  [1, ['省份', '城市', '区县', '街道/乡镇'], ''],
  [2, ['河北省', '城市', '区县', '街道/乡镇'], '130000,'],
  [4, ['河北省', '唐山市', '路北区', '街道/乡镇'], '130000,130200,130203,'],
])('choosing again from level %i keeps what lies above', (flag, names, unionId) => {
  // From level 2 on, only level 1 is joined again, which leaves '130000,'.
  const { province, city, district, street, ...union } = clearFrom(flag, complete)
  expect([province, city, district, street].map(({ name }) => name)).toEqual(names)
  expect(union.unionId).toBe(unionId)
})
