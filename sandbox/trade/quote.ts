import { is } from '../../src/api/codes'
import type { ConfirmGoodsLine } from '../../src/api/records/confirmation'
import type { CouponDto } from '../../src/api/records/coupon'
import { PriceFlag } from '../../src/api/records/goodsDetail'
import { SendGoodsWay } from '../../src/api/records/order'
import type { MiniAdd } from '../../src/api/records/purchaseList'
import { SellerType } from '../../src/api/records/seller'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import type { Goods } from '../seed/catalogue'
import type { Gift } from '../seed/gifts'
import { kelboToCents } from '../seed/kelboRules'
import type { FullReduction, Shop } from '../seed/shops'
import { toCents } from './cents'
import { covers, heldCoupons, isUsable, type HeldCoupon } from './coupons'
import { freightOf } from './freight'
import { mostKelboFor } from './kelbo'
import { memberPrice, offerFor } from './offers'
import type { SendMethod } from './order'
import { findItem, type ShelfItem } from './shelves'
import { giftsFor, reductionFor } from './shopOffers'
import { splitByPrice, sumUp, type Sums } from './sums'

/** One specification that a buyer wants to order. */
export interface Wanted {
  goodsSkuId: number
  count: number
  isMiniAdd: MiniAdd
  shoppingCartId?: number
}

/** What a buyer has chosen for an order. Coupons go by the ids of their holdings. */
export interface Choices {
  provinceId: number
  /** How each line of a seller is to be sent. Factories send by express unless the buyer has chosen otherwise. */
  sendMethods?: Map<number, ConfirmGoodsLine['selectSendMethod'][]>
  /** By seller. A shop that isn't named gets the best coupon; one with an empty text none. */
  shopCoupons?: Map<number, CouponDto['couponRecordId']>
  platformCoupon?: CouponDto['couponRecordId']
  kelbo?: number
}

interface QuotedLine extends Wanted {
  item: ShelfItem
  /** Only factories offer the choice. */
  sendMethod: SendMethod
  /** Of one unit, and of all, in cents. */
  price: number
  amount: number
  /** The units that the buyer gets at an activity price. */
  offer?: { quota: string; units: number; priceFlag: PriceFlag }
}

/** The coupons that an order can use, the most valuable first, those that it can't, and the chosen one. */
export interface CouponChoice {
  usable: HeldCoupon[]
  unusable: HeldCoupon[]
  chosen?: HeldCoupon
}

export interface QuotedShop {
  shop: Shop
  lines: QuotedLine[]
  gifts: Gift[]
  /** The full reduction that it reaches. */
  reduction?: FullReduction['tiers'][number]
  coupons: CouponChoice
}

/** What a selection costs a buyer now. */
export interface Quote {
  shops: QuotedShop[]
  sums: Sums
  /** Those of the market, for the whole order. */
  coupons: CouponChoice
  kelbo: number
  mostKelbo: number
  /** Local warehouses take no Kelbo, except in an order with other shops. */
  takesKelbo: boolean
}

/**
 * Adds up a selection, with activity prices, reductions, coupons, Kelbo and freight. The confirmation page, the
 * placed order and its checks all ask here. Refuses a choice that the buyer doesn't have.
 */
export function quote(buyer: Buyer, wanted: Wanted[], choices: Choices): Quote {
  const lines = priceLines(buyer, wanted)
  const shops = [...new Set(lines.map(({ item }) => item.shelf.goods.shop))].map((shop): QuotedShop => {
    const methods = choices.sendMethods?.get(shop.id) ?? []
    const ofShop = lines
      .filter(({ item }) => item.shelf.goods.shop === shop)
      .map((line, place): QuotedLine => {
        const isByCarrier = is(methods[place], SendGoodsWay.logistics)
        return { ...line, sendMethod: isByCarrier ? SendGoodsWay.logistics : SendGoodsWay.express }
      })
    const goodsBought = ofShop.map(boughtGoods)
    const coupons = couponsFor(buyer, goodsBought, shop.id, choices.shopCoupons?.get(shop.id))
    const gifts = giftsFor(shop, goodsBought)
    return { shop, lines: ofShop, gifts, reduction: reductionFor(shop, goodsBought), coupons }
  })
  const parts = shops.map(({ shop, lines: ofShop, reduction, coupons }) => ({
    goods: ofShop.reduce((sum, { amount }) => sum + amount, 0),
    reduction: toCents(reduction?.subtractAmount),
    shopCoupon: worth(coupons.chosen),
    freight: freightOf(expressWeight(shop, ofShop), choices.provinceId),
  }))
  const coupons = couponsFor(buyer, lines.map(boughtGoods), undefined, choices.platformCoupon ?? '')
  const kelbo = choices.kelbo ?? 0
  const sums = sumUp(parts, { platformCoupon: worth(coupons.chosen), kelbo: kelboToCents(kelbo) })
  const takesKelbo = shops.some(({ shop }) => shop.sellerType !== SellerType.local)
  const mostKelbo = takesKelbo ? mostKelboFor(buyer, sums.amount - sums.platformCoupon) : 0
  if (kelbo > mostKelbo || kelbo < 0 || !Number.isInteger(kelbo)) refuse('Kelbo数量超过该笔订单可用数量')
  return { shops, sums, coupons, kelbo, mostKelbo, takesKelbo }
}

/** One line for each price, those at an activity price first. */
function priceLines(buyer: Buyer, wanted: Wanted[]) {
  const taken = new Map<string, number>()
  return wanted.flatMap(line => {
    const item = findItem(buyer.world, line.goodsSkuId) ?? refuse('商品规格不存在')
    const running = offerFor(buyer, item)
    const { quota = '', flash } = running ?? {}
    const before = taken.get(quota) ?? 0
    const parts = splitByPrice({
      count: line.count,
      regularPrice: toCents(item.sku.shopPrice),
      memberPrice: toCents(memberPrice(buyer, item)) || undefined,
      offer: flash && { price: toCents(flash.discountShopPrice), units: flash.canBuyFlashGoodsNum - before },
    })
    return parts.map(({ count, price, isOffer }) => {
      const offer = isOffer ? { quota, units: count, priceFlag: Number(flash!.priceFlag) } : undefined
      if (offer) taken.set(quota, before + count)
      return { ...line, item, count, price, amount: price * count, offer }
    })
  })
}

/** Only factories send by express; the service centre brings all else. */
const expressWeight = (shop: Shop, lines: QuotedLine[]) =>
  lines
    .filter(({ sendMethod }) => shop.sellerType === SellerType.factory && sendMethod === SendGoodsWay.express)
    .reduce((sum, { item, count }) => sum + item.sku.weight * count, 0)

const boughtGoods = ({ item, amount }: Pick<QuotedLine, 'item' | 'amount'>) => ({
  goods: item.shelf.goods,
  amount,
})

export const worth = (held?: HeldCoupon) => toCents(held?.coupon.faceValue)

/** The coupons of a shop, or of the market. Without a choice the best one is taken. */
export function couponsFor(
  buyer: Buyer,
  lines: { goods: Goods; amount: number }[],
  sellerId?: number,
  choice?: CouponDto['couponRecordId'],
): CouponChoice {
  const held = heldCoupons(buyer)
    .filter(item => item.coupon.sellerId === sellerId && isUsable(item, now(buyer.world)))
    .sort((one, other) => other.coupon.faceValue - one.coupon.faceValue)
  const isReached = ({ coupon }: HeldCoupon) =>
    lines.reduce((sum, { goods, amount }) => (covers(coupon, goods) ? sum + amount : sum), 0) >=
    toCents(coupon.requirement)
  const usable = held.filter(isReached)
  const unusable = held.filter(item => !usable.includes(item))
  if (choice === '') return { usable, unusable }
  const chosen = usable.find(({ recordId }) => choice === undefined || recordId === Number(choice))
  if (choice !== undefined && !chosen) refuse('优惠券不可用，请重新选择')
  return { usable, unusable, chosen }
}
