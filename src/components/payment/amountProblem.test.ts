/*
 * Checks which message `amountProblem` gives for a kind of payment and an amount, with a minimum
 * of 10 throughout.
 */
import { expect, test } from 'vitest'
import type { CodeOf } from '@/api/codes'
import type { PaymentBizType } from '@/api/records/payment'
import { amountProblem } from './amountProblem'

const decimals = '金额最大两位小数，且大于0'
const nothing = '请输入大于0的金额'

// The number 0 already fails as an amount, while '0.00' passes that check and is only then found
// not to exceed zero.
test.each<[CodeOf<PaymentBizType>, number | string, string | undefined]>([
  ['1', '', undefined],
  ['4', '', decimals],
  ['4', 0, decimals],
  ['4', '0.00', nothing],
  ['4', '0.01', undefined],
  ['4', '1.234', decimals],
  ['4', '-5', decimals],
  ['4', '12.5', undefined],
  ['2', '9.99', '最低充值金额不能低于10'],
  ['5', '10', undefined],
])('of a payment of kind %s the amount "%s" is met by: %s', (bizType, amount, problem) => {
  expect(amountProblem(bizType, amount, 10)).toBe(problem)
})
