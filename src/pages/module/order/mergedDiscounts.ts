/*
 * Reckons what several orders come to when paid at once, and puts it into the forms that the page
 * and the back end need. An offer holds what was taken off each order before, Discounts what the
 * buyer adds now; total and facts join the two. The payment takes its real amount from the same
 * total that is shown, so both change together.
 */
import { is } from '@/api/codes'
import type { CouponDto } from '@/api/records/coupon'
import type { ShopOrder } from '@/api/records/order'
import type {
  MergedKelboAfterCoupon,
  MergedPayment,
  MergePaymentsPreferentialInfo as Offer,
} from '@/api/records/payment'
import { shownFacts, type Fact } from '@/components/order/facts'
import { money, parseMoney } from '@/util/money'
import type { KelboUse } from './confirmation/coupons'
import { deduction } from './orderFacts'

/** What a buyer has taken off several orders at once, beside what each had taken off before. */
export interface Discounts extends KelboUse {
  coupon?: CouponDto
}

/**
 * A new object on each call, so that changing one leaves the next untouched. The coupon is named
 * although undefined: assigned over older discounts, this clears theirs too.
 */
export const noDiscounts = (): Discounts => ({ kelbo: 0, deductionAmount: 0, coupon: undefined })

/** All that Kelbo take off, in yuan. */
const kelboWorth = (offer: Offer, { deductionAmount }: Discounts) =>
  money(offer.useKelboDeductionAmount).plus(money(deductionAmount))

/** What is to be paid. Nothing is taken off the freight. */
export function mergedTotal(offer: Offer, discounts: Discounts): string {
  // A missing amount and one of 0 both give an empty text, which tells a page without an offer
  // from goods that are fully paid for by discounts.
  if (!Number(offer.orderAmount)) return ''
  const goods = money(offer.orderAmount)
    .minus(money(offer.useCouponAmount))
    .minus(kelboWorth(offer, discounts))
    .minus(money(offer.useFullReductionAmount))
    .minus(money(discounts.coupon?.faceValue))
  // The floor of 0 has to come before the freight is added. With goods at 65, a coupon of 300 and
  // a freight of 8, this gives 8.00; the other way round the coupon would eat up the freight.
  return parseMoney((goods.gt(0) ? goods : money(0)).plus(money(offer.expressFee)))
}

/**
 * Coupon and Kelbo rows sum up old and new deductions: 10 taken off before and a new coupon of 30
 * show as 40.
 */
export const discountFacts = (offer: Offer, discounts: Discounts): Fact[] =>
  shownFacts([
    [{ label: '商品总价', text: `￥${offer.orderAmount ?? '--'}` }],
    deduction('优惠券', money(offer.useCouponAmount).plus(money(discounts.coupon?.faceValue))),
    deduction('满减活动', offer.useFullReductionAmount),
    deduction('Kelbo抵扣', kelboWorth(offer, discounts)),
    [{ label: '快递费', text: `￥${offer.expressFee}` }, offer.expressFeeShow],
  ])

/**
 * The order of the checks matters: Kelbo in use are told first, whatever the offer says.
 */
export function mergedKelboText({ canDeduction, deductionAmount, deductionNum }: Offer, kelbo: number) {
  if (kelbo) return `使用 ${kelbo} Kelbo`
  // Both numbers must be empty or 0 to count as unsupported. A deductionAmount of 1 with a
  // deductionNum of 0 gets past this and is told as an account without Kelbo.
  if (is(canDeduction, 0) || (!Number(deductionAmount) && !Number(deductionNum))) return '当前不支持使用Kelbo'
  return deductionNum > 0 ? `当前订单可用Kelbo ${deductionNum}` : '当前账号无Kelbo'
}

/** Asks how many Kelbo the orders take with another coupon. `most` is how many they took at first. */
export const mergedKelboQuery = (
  offer: Offer,
  most: number,
  kelbo: number,
  coupon?: CouponDto,
): MergedKelboAfterCoupon => ({
  buyerOrderAmount: offer.orderAmount,
  deductionNum: kelbo,
  deductionAmount: offer.deductionAmount,
  maxDeductionAmount: offer.deductionAmount,
  useCouponObj: coupon ?? null,
  maxDeductionNum: most,
  orderGoodsDtoList: offer.mktOrderAmountDtoParamList,
})

/**
 * Carries the number of Kelbo, not their worth in yuan, which is already within the real amount. A
 * coupon that wasn't chosen goes out as null. An empty total becomes 0 here, as Number('') is 0.
 */
export const mergedPaymentOf = (orders: ShopOrder[], offer: Offer, discounts: Discounts): MergedPayment => ({
  canKelboOrderDto: { deductionNum: discounts.kelbo, camKelboOrderList: offer.canUseKelboOrderList },
  canCouponOrderDto: {
    mktCouponInfo: discounts.coupon ?? null,
    canCounponOrderList: offer.canUseCouponOrderList,
    orderAmount: offer.orderAmount,
  },
  orderIdList: orders.map(({ orderId }) => orderId),
  orderRealAmount: Number(mergedTotal(offer, discounts)),
  orderAmount: offer.orderAmount,
  mktCouponGoodsList: offer.mktOrderAmountDtoParamList,
})
