import type Big from 'big.js'
import { is, isSet } from '@/api/codes'
import { GoodsStatus } from '@/api/records/goods'
import { PriceFlag, type GoodsDetail, type GoodsSku } from '@/api/records/goodsDetail'
import type { CartSku } from '@/api/records/purchaseList'
import { money, type Amount } from './money'
import { searchedSkus } from './searchedSizes'

export type PriceKind = 'regular' | 'flashSale' | 'live' | 'special' | 'newCustomer' | 'other'

const kinds: Partial<Record<PriceFlag, PriceKind>> = {
  [PriceFlag.flashSale]: 'flashSale',
  [PriceFlag.live]: 'live',
  [PriceFlag.special]: 'special',
  [PriceFlag.newCustomer]: 'newCustomer',
}

/** The prices that a specification shows. */
interface ShownPrice {
  kind: PriceKind
  price: Amount
  /** The regular price, when an offer's has taken its place. */
  oldPrice?: Amount
  /** What members pay, beside the others. */
  memberPrice?: Amount
}

type Priced = Pick<GoodsSku, 'shopPrice' | 'vipPrice' | 'goodsSkuFlash'>

export function shownPrice({ shopPrice, vipPrice, goodsSkuFlash }: Priced): ShownPrice {
  const memberPrice = Number(vipPrice) ? vipPrice! : undefined
  const flag = goodsSkuFlash?.priceFlag ?? PriceFlag.none
  if (!goodsSkuFlash || is(flag, PriceFlag.none)) return { kind: 'regular', price: shopPrice, memberPrice }
  return {
    kind: kinds[flag] ?? 'other',
    price: goodsSkuFlash.discountShopPrice,
    oldPrice: Number(shopPrice) === Number(goodsSkuFlash.discountShopPrice) ? undefined : shopPrice,
    memberPrice,
  }
}

/** What units cost: the first ones `price` each, those beyond the limit `priceBeyond`. */
export interface UnitPrice {
  price: Amount
  limit?: number
  priceBeyond?: Amount
}

/** What a buyer pays who orders from the goods: as a member the member price, whatever is on offer. */
export function skuPrice({ shopPrice, vipPrice, goodsSkuFlash }: Priced): UnitPrice {
  if (Number(vipPrice)) return { price: vipPrice! }
  if (!goodsSkuFlash) return { price: shopPrice }
  const { discountShopPrice, canBuyFlashGoodsNum } = goodsSkuFlash
  return { price: discountShopPrice, limit: canBuyFlashGoodsNum, priceBeyond: shopPrice }
}

type PricedLine = Pick<
  CartSku,
  'ifFlash' | 'shopPrice' | 'usualShopPrice' | 'canBuyFlashGoodsNum' | 'vipPrice'
>

/** What a line of the purchase list costs. There an offer comes before the member price. */
export const cartPrice = (line: PricedLine): UnitPrice =>
  isSet(line.ifFlash)
    ? { price: line.shopPrice, limit: line.canBuyFlashGoodsNum, priceBeyond: line.usualShopPrice }
    : { price: Number(line.vipPrice) ? line.vipPrice! : line.shopPrice }

export function amountOf(count: number, { price, limit = count, priceBeyond }: UnitPrice): Big {
  const cheap = Math.min(count, limit)
  return money(price)
    .times(cheap)
    .plus(money(priceBeyond).times(count - cheap))
}

/**
 * The specification whose prices stand for the goods: the cheapest on offer, or without offers the cheapest. For whoever
 * has searched for a size it is one of that, as in the list that he comes from.
 */
export function shownSku(all: GoodsSku[], searchwords?: string): GoodsSku {
  const skus = searchedSkus(all, searchwords)
  const offered = skus.filter(sku => sku.goodsSkuFlash)
  const priceOf = ({ shopPrice, goodsSkuFlash }: GoodsSku) =>
    Number(goodsSkuFlash?.discountShopPrice ?? shopPrice)
  return (offered.length ? offered : skus).reduce((best, sku) => (priceOf(sku) < priceOf(best) ? sku : best))
}

export const isOnSale = ({ goodsStatus }: Pick<GoodsDetail, 'goodsStatus'>) =>
  !Number(goodsStatus) || is(goodsStatus, GoodsStatus.onSale)

/** Milliseconds until the first of the offers ends, or 0 when none is known to. */
export function timeLeft(skus: GoodsSku[]): number {
  const ends = skus.flatMap(({ goodsSkuFlash }) => goodsSkuFlash?.flashEndDateLong || [])
  return ends.length ? Math.min(...ends) : 0
}
