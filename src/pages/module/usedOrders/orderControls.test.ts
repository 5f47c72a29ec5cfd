/*
 * Checks the bars of both sides: a canceled order offers no contact, while refunding, a state that
 * no control names, still does.
 */
import { expect, test } from 'vitest'
import { controlsOf } from '@/util/controls'
import { usedOrderControls } from './orderControls'

test.each([
  ['canceled', false],
  ['refunding', true],
])('on the page of an order in %s the other side can be written to: %s', (orderStatus, canBe) => {
  for (const { bar } of Object.values(usedOrderControls)) {
    const actions = controlsOf(bar, { orderStatus } as never).map(({ action }) => action)
    expect(actions.includes('contact')).toBe(canBe)
  }
})
