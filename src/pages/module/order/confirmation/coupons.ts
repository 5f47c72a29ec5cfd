import type { Arriving, Id } from '@/api'
import { is, isSameId, isSet } from '@/api/codes'
import type {
  ConfirmItem,
  ConfirmOrderData,
  ConfirmShopGroup,
  KelboAfterCoupon,
  KelboDeduction,
  LocalCouponAmounts,
  LocalCouponLine,
} from '@/api/records/confirmation'
import type { CouponDto } from '@/api/records/coupon'
import { SellerType } from '@/api/records/seller'

/** The coupons of the market that an order can use, the most valuable first. */
export const byValue = (coupons: CouponDto[]) =>
  coupons.toSorted((one, other) => Number(other.faceValue) - Number(one.faceValue))

export const findCoupon = (coupons: CouponDto[], recordId?: Id) =>
  recordId ? coupons.find(({ couponRecordId }) => isSameId(couponRecordId, recordId)) : undefined

type ShopCoupon = Pick<ConfirmShopGroup, 'selectedCouponId' | 'localCouponAmount' | 'selectedCouponType'>

export const shopCoupon = (coupon?: CouponDto): ShopCoupon => ({
  selectedCouponId: coupon?.couponRecordId ?? '',
  localCouponAmount: Number(coupon?.faceValue ?? 0),
  selectedCouponType: coupon?.goodsRange ?? '',
})

/** The coupons that some shops are to get, or none. */
export type ShopCoupons = Map<ConfirmShopGroup, CouponDto | undefined>

/** All that is bought, to be added up with other coupons for some of the shops. Gifts don't count. */
export const linesWithCoupons = (
  { orderDetailList }: ConfirmOrderData,
  coupons: ShopCoupons,
): LocalCouponLine[] =>
  orderDetailList.flatMap(group =>
    group.goodsInfoDTOList
      .filter(({ isGift }) => is(isGift, 0))
      .map(({ goodsSkuId, goodsId, goodsCount, isMiniAdd }) => ({
        sellerId: group.sellerId,
        sellerType: group.sellerType,
        sellerName: group.sellerName,
        goodsSkuId,
        goodsId,
        selectedCouponId: (coupons.has(group) ? shopCoupon(coupons.get(group)) : group).selectedCouponId,
        goodsCount: Number(goodsCount),
        isMiniAdd,
        shoppingCartId: group.shoppingCartId,
      })),
  )

/**
 * A shop's part after another coupon has been chosen for it. How its lines are sent stays. Several can be of one
 * specification, each at a price of its own: the first of them is still the first.
 */
export function shopAfterCoupon(
  group: ConfirmShopGroup,
  changed?: Arriving<LocalCouponAmounts['orderDetailList'][number]>,
): Partial<ConfirmShopGroup> {
  if (!changed) return {}
  const { shopAmount } = changed
  const goodsInfoDTOList = changed.goodsInfoDTOList ?? []
  const isSame = (one: Line, other: Line) =>
    isSameId(one.goodsSkuId, other.goodsSkuId) &&
    isSet(one.isGift) === isSet(other.isGift) &&
    isSet(one.isMiniAdd) === isSet(other.isMiniAdd)
  const withDelivery = goodsInfoDTOList.map((line, index) => {
    const place = goodsInfoDTOList.slice(0, index).filter(other => isSame(other, line)).length
    const old = group.goodsInfoDTOList.filter(other => isSame(other, line))[place]
    return { ...line, selectSendMethod: old?.selectSendMethod, expressFee: old?.expressFee }
  })
  return { shopAmount, goodsInfoDTOList: withDelivery }
}
type Line = LocalCouponAmounts['orderDetailList'][number]['goodsInfoDTOList'][number]

/** Asks how many Kelbo an order takes with a coupon of the market. */
export const kelboQuery = (
  order: ConfirmOrderData,
  items: ConfirmItem[],
  coupon?: CouponDto,
): KelboAfterCoupon => ({
  buyerOrderAmount: order.orderAmount ?? 0,
  deductionNum: order.deductionNum,
  deductionAmount: order.deductionAmount ?? 0,
  canDeduction: order.canDeduction,
  faceValue: coupon?.faceValue ?? 0,
  hasSellerType0Goods: items.some(({ sellerType }) => !is(sellerType, SellerType.local)),
})

/** The Kelbo in use, and what they take off. */
export interface KelboUse {
  kelbo: number
  deductionAmount: number
}

/** A smaller order may take fewer Kelbo than are in use. It never takes more of them than the buyer has agreed to. */
export const kelboAfter = (
  use: KelboUse,
  most: Pick<KelboDeduction, 'deductionNum' | 'deductionAmount'>,
): KelboUse =>
  use.kelbo >= most.deductionNum ? { kelbo: most.deductionNum, deductionAmount: most.deductionAmount } : use

/** Why a number of Kelbo can't be used. */
export function kelboProblem(typed: string, most: number): string | undefined {
  if (!/^\d+$/.test(typed.trim())) return '请填写整数！'
  if (Number(typed) > most) return `该笔订单最大可用Kelbo数量为${most}`
}

export function kelboText(kelbo: number, { canDeduction, deductionNum }: ConfirmOrderData): string {
  if (kelbo > 0) return `使用 ${kelbo} Kelbo`
  if (is(canDeduction, 0)) return '当前订单不支持使用Kelbo'
  return deductionNum > 0 ? `该笔订单可用Kelbo ${deductionNum}` : '当前账号无Kelbo'
}

export function couponText(usable: CouponDto[], applied?: CouponDto): string {
  if (applied) return `${applied.faceValue}元`
  return usable.length ? `${usable.length}张可用优惠券` : '暂无可用优惠券'
}
