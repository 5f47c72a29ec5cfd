/*
 * Checks the state and label of the days in a sign-in cycle.
 */
import { expect, test } from 'vitest'
import { signInDays } from './signInDays'

const drawn = (count: number, signed: number) =>
  signInDays(count, signed).map(({ isSigned, isGoal }) => (isSigned ? 'signed' : isGoal ? 'goal' : 'open'))

test('the last day is the goal until it is reached', () => {
  // Of four days with two signed, the last is the goal; signed goes first, so a full cycle has
  // none.
  expect(drawn(4, 2)).toEqual(['signed', 'signed', 'open', 'goal'])
  expect(drawn(4, 4)).toEqual(['signed', 'signed', 'signed', 'signed'])
  expect(drawn(0, 0)).toEqual([])
})

test('days after the seventh have no numeral', () => {
  expect(
    signInDays(8, 0)
      .slice(5)
      .map(({ label }) => label),
  ).toEqual(['第六天', '第七天', '第天'])
})
