import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { claimCoupon, findCoupon } from './coupons'
import { isNewCustomer } from './offers'

/** What anybody may claim by himself, and new customers what is meant for them. The market gives out the rest. */
export function claimOffered(buyer: Buyer, id: unknown) {
  const givenTo = findCoupon(id)?.givenTo
  if (givenTo === 'invited buyers') refuse('优惠券不存在')
  if (givenTo === 'newcomers' && !isNewCustomer(buyer)) refuse('该优惠券仅限新用户领取')
  claimCoupon(buyer, id)
}
