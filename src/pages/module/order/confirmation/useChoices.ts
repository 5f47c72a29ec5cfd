import { reactive } from 'vue'
import { isSameId } from '@/api/codes'
import type { ConfirmItem, ConfirmOrderData, ConfirmShopGroup } from '@/api/records/confirmation'
import type { CouponDto } from '@/api/records/coupon'
import { $http, isLost } from '@/norvane-df/request'
import { newOutbox } from '@/util/outbox'
import { filledLists } from './amounts'
import {
  findCoupon,
  kelboAfter,
  kelboQuery,
  linesWithCoupons,
  shopAfterCoupon,
  shopCoupon,
  type KelboUse,
  type ShopCoupons,
} from './coupons'
import { loadConfirmation } from './loadConfirmation'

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
      outbox
        .send(() => changeShop(group, coupon))
        .catch(failure => {
          renewAfter(failure)
          throw failure
        }),
    useKelbo: (kelbo: number) => outbox.send(() => changeKelbo(kelbo)),
    renewAfter,
  })

  /** What has been refused may have been so for a coupon. The buyer has heard of the refusal, and needn't of this. */
  function renewAfter(failure: unknown) {
    const renew = () =>
      renewCoupons().catch(reason => console.warn('The coupons were not brought up to date:', reason))
    if (!isLost(failure)) void outbox.send(renew)
  }

  /** Some may have run out since, or be used. In the place of a shop's one comes the best that is left. */
  async function renewCoupons() {
    const now = await loadConfirmation({ data: items, sourceType: order.sourceType }, 'never')
    const renewed = order.orderDetailList.map(group => {
      const other = now?.order.orderDetailList.find(({ sellerId }) => isSameId(sellerId, group.sellerId))
      const { couponList, couponCannotUseList, selectedCouponId } = other ?? group
      Object.assign(group, { couponList, couponCannotUseList })
      // Whoever has left out the coupon of a shop wants none.
      const ids = group.selectedCouponId ? [group.selectedCouponId, selectedCouponId] : []
      return [group, ids.map(id => findCoupon(couponList, id)).find(Boolean)] as const
    })
    await changeShops(new Map(renewed))
    for (const [group, coupon] of renewed)
      if (!isSameId(choices.shopCoupons.get(group)?.couponRecordId, coupon?.couponRecordId))
        choices.shopCoupons.delete(group)
  }

  async function changeShop(group: ConfirmShopGroup, coupon?: CouponDto) {
    await changeShops(new Map([[group, coupon]]))
    if (coupon) choices.shopCoupons.set(group, coupon)
    else choices.shopCoupons.delete(group)
  }

  /** Gives shops other coupons or none, and them and the order the amounts that go with these. */
  async function changeShops(coupons: ShopCoupons) {
    const { data } = await $http('order.getAmountByLocalCouponChange', linesWithCoupons(order, coupons))
    const { orderDetailList, deductionAmount, ...sums } = data
    const amounts = { ...sums, ...filledLists(sums) }
    const use = kelboAfter(kelboInUse(), { deductionAmount, ...amounts })
    // The order may have become too small for the coupon of the market.
    await change(amounts, use, findCoupon(amounts.couponList, choices.coupon?.couponRecordId))
    for (const [group, coupon] of coupons) {
      const part = orderDetailList?.[order.orderDetailList.indexOf(group)]
      Object.assign(group, shopCoupon(coupon), shopAfterCoupon(group, part))
    }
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
