/*
 * Pins down how codes, flags and ids compare when they arrive as a number or its text, and what
 * empty or missing values give.
 */
import { expect, test } from 'vitest'
import { has, is, isNewer, isNonZero, isSameId, isSet, numericId, type CodeOf, type Flag } from './codes'

enum Fruit {
  apple = 0,
  pear = 1,
  plum = 10,
}

type Missing = null | undefined | ''

test.each<[CodeOf<Fruit> | Missing, Fruit[], boolean]>([
  [1, [Fruit.pear], true],
  ['1', [Fruit.pear], true],
  ['10', [Fruit.pear], false],
  [10, [Fruit.apple, Fruit.plum], true],
  ['10', [Fruit.apple, Fruit.pear], false],
  [0, [Fruit.apple], true],
  ['', [Fruit.apple], false],
  [null, [Fruit.apple], false],
  [undefined, [Fruit.apple], false],
])('whether %j is one of %j: %s', (code, names, expected) => {
  // The cast admits '', which no code type includes; as Number('') is 0, comparing by number would
  // take it for apple.
  expect(is(code as CodeOf<Fruit>, ...names)).toBe(expected)
})

// A text is read character by character: '0,1' gives '0', ',' and '1', so plum, 10, can't be found
// in one.
test.each<[string | CodeOf<Fruit>[] | null | undefined, Fruit, boolean]>([
  [[10, 1], Fruit.pear, true],
  [['10', '1'], Fruit.pear, true],
  [['10'], Fruit.pear, false],
  ['0,1', Fruit.pear, true],
  ['01', Fruit.pear, true],
  ['', Fruit.apple, false],
  [null, Fruit.apple, false],
  [undefined, Fruit.apple, false],
])('whether %j holds %j: %s', (codes, name, expected) => {
  expect(has(codes, name)).toBe(expected)
})

test('flags are set by 1, "1" and true alone', () => {
  const flags = [1, '1', true, 0, '0', false, '', null, undefined, 2, 'x'] as Flag[]
  expect(flags.map(isSet)).toEqual([true, true, true, ...Array.from({ length: 8 }, () => false)])
  // 2 counts here but not above; 'x' becomes NaN, which is falsy.
  expect(flags.filter(isNonZero)).toEqual([1, '1', true, 2])
})

// String(null) is 'null', so only the check for a missing id keeps the last pair apart.
test.each([
  [7, '7', true],
  ['7', 7, true],
  [7, 7, true],
  [7, '70', false],
  [0, '', false],
  [undefined, undefined, false],
  [null, 'null', false],
])('whether %j and %j name the same record: %s', (one, other, expected) => {
  expect(isSameId(one, other)).toBe(expected)
})

test('ids that are too long for a number stay apart, and in their order', () => {
  // '' stays, since Number('') gives '0' as text; the long id would be rounded.
  expect(['7', 7, '', 'new', '9007199254740993123'].map(numericId)).toEqual([
    7,
    7,
    '',
    'new',
    '9007199254740993123',
  ])
  expect(isNewer('9007199254740993124', '9007199254740993123')).toBe(true)
  // The longer id wins, as text order alone would put '9' after '10'.
  expect([isNewer(10, '9'), isNewer('9', 10), isNewer(9, '9')]).toEqual([true, false, false])
})
