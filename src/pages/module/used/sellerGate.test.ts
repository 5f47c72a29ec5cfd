/*
 * Checks which page each application state leads to: a missing or empty one to a new application,
 * a cancelled or edited one to the same form with `update`, the others to the result.
 */
import { expect, test } from 'vitest'
import { resolveSellerAuthRoute } from './sellerGate'

const apply = '/pages/module/usedAuth/apply'
const result = '/pages/module/usedAuth/result'

test.each([
  [undefined, apply],
  ['', apply],
  ['APPLYMENT_STATE_CANCELED', { path: apply, query: { update: 1 } }],
  ['APPLYMENT_STATE_EDITTING', { path: apply, query: { update: 1 } }],
  ['APPLYMENT_STATE_REJECTED', result],
  ['APPLYMENT_STATE_AUDITING', result],
  ['APPLYMENT_STATE_FINISHED', result],
] as const)('the application state %s leads to the right page', (state, route) => {
  expect(resolveSellerAuthRoute(state)).toEqual(route)
})
