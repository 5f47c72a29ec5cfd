import {
  PriceFlag,
  type GoodsDetail,
  type GoodsSku,
  type GoodsStockAndPrice,
} from '@/api/records/goodsDetail'
import type { CartReselection } from '@/api/records/purchaseList'
import { total } from '@/util/money'
import { amountOf, skuPrice, type UnitPrice } from '@/util/prices'

/** The goods that a sheet is open for. */
export type SheetGoods = GoodsStockAndPrice & Pick<GoodsDetail, 'sellerId'>

/** The line of the purchase list that gives way to what is chosen. */
export type Replaced = Omit<CartReselection, 'addGoodsList'>

/** What differs between the places that ask for quantities of a goods' specifications. */
export interface SheetKind {
  /** Whole batches stand apart from the loose ones. */
  hasBatches?: boolean
  /** Says what it all comes to. */
  hasTotal?: boolean
  most: (sku: GoodsSku) => number
  stock: (sku: GoodsSku) => string
  price: (sku: GoodsSku) => UnitPrice
  /** How much of an offer each buyer gets; the last word is followed by what is left for this one. */
  limits: Partial<Record<PriceFlag, [limit: string, left?: string]>>
}

const activityStock = ({ goodsSkuFlash }: GoodsSku) => goodsSkuFlash?.flashSaleUsableStock

export const sheetKinds = {
  /** Puts goods on the purchase list, or orders them at once. */
  order: {
    hasBatches: true,
    hasTotal: true,
    most: ({ stock }) => stock,
    stock: sku =>
      activityStock(sku) ? `库存：${sku.stock}/活动库存：${activityStock(sku)}` : `库存：${sku.stock}`,
    price: skuPrice,
    limits: {
      [PriceFlag.flashSale]: ['限购数量：'],
      [PriceFlag.live]: ['直播价限购数量：', ',可购'],
      [PriceFlag.special]: ['特价限购数量：', ',可购'],
      [PriceFlag.newCustomer]: ['新客专享价限购数量：', ',可购'],
    },
  },
  /** Puts other specifications in the place of a line on the purchase list. */
  reselection: {
    most: sku => activityStock(sku) ?? sku.stock,
    stock: sku => `库存：${activityStock(sku) || sku.stock}`,
    price: skuPrice,
    limits: {
      [PriceFlag.flashSale]: ['限购数量：'],
      [PriceFlag.live]: ['直播价限购数量：', ',可购'],
      [PriceFlag.special]: ['特价限购数量：'],
    },
  },
  /** Sells in a live show, from the show's own stock and all at its price. */
  live: {
    hasTotal: true,
    most: ({ stock }) => stock,
    stock: ({ stock }) => `活动库存：${stock}`,
    price: sku => ({ price: sku.goodsSkuFlash?.discountShopPrice }),
    limits: { [PriceFlag.live]: ['直播价限购数量：'] },
  },
} satisfies Record<string, SheetKind>

/** What each buyer gets of an offer, if it has a limit. */
export function limitText({ limits }: SheetKind, { goodsSkuFlash }: GoodsSku): string {
  const words = limits[goodsSkuFlash?.priceFlag ?? PriceFlag.none]
  if (!words || !goodsSkuFlash?.limitedNum) return ''
  const [limit, left] = words
  const rest = left ? left + goodsSkuFlash.canBuyFlashGoodsNum : ''
  return `${limit}${goodsSkuFlash.limitedNum}${rest}(超出限购可原价购买）`
}

/** What is on offer comes first. */
export const inSheetOrder = (skus: GoodsSku[]) => [
  ...skus.filter(sku => sku.goodsSkuFlash),
  ...skus.filter(sku => !sku.goodsSkuFlash),
]

/** A specification with the quantity that the buyer takes of it. */
export interface Chosen {
  sku: GoodsSku
  count: number
}

export const sumsOf = (chosen: Chosen[], { price }: SheetKind) => ({
  amount: total(chosen.map(({ sku, count }) => amountOf(count, price(sku)))),
  kinds: chosen.length,
  units: chosen.reduce((sum, { count }) => sum + count, 0),
})
