import { reactive } from 'vue'
import type { ConfirmItem, ConfirmOrderData, ConfirmShopGroup } from '@/api/records/confirmation'
import type { CouponDto } from '@/api/records/coupon'
import { $http } from '@/norvane-df/request'
import { newOutbox } from '@/util/outbox'
import { filledLists } from './amounts'
import {
  findCoupon,
  kelboAfter,
  kelboQuery,
  linesWithCoupon,
  shopAfterCoupon,
  shopCoupon,
  type KelboUse,
} from './coupons'

/**
 * The coupons and the Kelbo that a buyer chooses for an order. The back end says what each choice comes to: choice and
 * amounts change together, once all answers are there, or not at all.
 */
export function useChoices(order: ConfirmOrderData, items: ConfirmItem[]) {
  /** Each change is reckoned from what the one before has come to. */
  const outbox = newOutbox()

  const choices = reactive({
    /** Of the market. */
    coupon: undefined as CouponDto | undefined,
    /** Those that the buyer has chosen himself. */
    shopCoupons: new Map<ConfirmShopGroup, CouponDto>(),
    kelbo: 0,
    /** Waits until all choices are reckoned up. Tells whether they could be. */
    settled: outbox.empty,

    useCoupon: (coupon?: CouponDto) => outbox.send(() => change({}, kelboInUse(), coupon)),
    useShopCoupon: (group: ConfirmShopGroup, coupon?: CouponDto) =>
      outbox.send(() => changeShop(group, coupon)),
    useKelbo: (kelbo: number) => outbox.send(() => changeKelbo(kelbo)),
  })

  async function changeShop(group: ConfirmShopGroup, coupon?: CouponDto) {
    const index = order.orderDetailList.indexOf(group)
    const { data } = await $http('order.getAmountByLocalCouponChange', linesWithCoupon(order, group, coupon))
    const { orderDetailList, deductionAmount, ...sums } = data
    const amounts = { ...sums, ...filledLists(sums) }
    const use = kelboAfter(kelboInUse(), { deductionAmount, ...amounts })
    // The order may have become too small for the coupon of the market.
    await change(amounts, use, findCoupon(amounts.couponList, choices.coupon?.couponRecordId))
    Object.assign(group, shopCoupon(coupon), shopAfterCoupon(group, orderDetailList?.[index]))
    if (coupon) choices.shopCoupons.set(group, coupon)
    else choices.shopCoupons.delete(group)
  }

  async function changeKelbo(kelbo: number) {
    const body = { buyerOrderAmount: order.orderAmount ?? 0, deductionNum: kelbo }
    const { data } = await $http('order.getDeductionAmount', body)
    order.deductionAmount = data.deductionAmount
    choices.kelbo = kelbo
  }

  const kelboInUse = (): KelboUse => ({
    kelbo: choices.kelbo,
    deductionAmount: order.deductionAmount ?? 0,
  })

  /** Gives the order other amounts, and the coupon of the market that goes with them. */
  async function change(amounts: Partial<ConfirmOrderData>, use: KelboUse, coupon?: CouponDto) {
    const changed = { ...order, ...amounts, deductionAmount: use.deductionAmount }
    const { data: most } = await $http(
      'order.getDeductionAmountByChangeCoupon',
      kelboQuery(changed, items, coupon),
    )
    const { kelbo, deductionAmount } = kelboAfter(use, most)
    const { deductionNum, canDeduction } = most
    Object.assign(order, amounts, { deductionAmount, deductionNum, canDeduction })
    Object.assign(choices, { coupon, kelbo })
  }

  return choices
}

export type Choices = ReturnType<typeof useChoices>
