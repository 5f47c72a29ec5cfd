import dayjs from 'dayjs'
import { PriceFlag } from '../../src/api/records/goodsDetail'
import { hour } from '../clock'
import { goods, type Goods } from './catalogue'
import { shuffled } from './shuffle'
import { priceAt, type Sku } from './specifications'

const mixed = shuffled(goods, ({ goodsId }) => goodsId, 1)

const goodsPerSale = 30
const salesInTurn = 6
const saleLength = 4 * hour

// A goods has one of these offers at most.
const flashSaleGoods = mixed.splice(0, 72)
export const dailySpecials = mixed.splice(0, 60)
export const newCustomerGoods = mixed.splice(0, 40)
export const priceDrops = mixed.splice(0, 80)
export const newArrivals = mixed.splice(0, 120)
flashSaleGoods.push(...mixed.splice(0, salesInTurn * goodsPerSale - flashSaleGoods.length))

/** One flash sale follows the other at once. */
export function flashSale(number: number) {
  const first = (number % salesInTurn) * goodsPerSale
  return {
    number,
    begin: number * saleLength,
    end: (number + 1) * saleLength,
    goods: flashSaleGoods.slice(first, first + goodsPerSale),
  }
}

/** The one that runs at a moment. */
export const flashSaleAt = (time: number) => flashSale(Math.floor(time / saleLength))

const among = (offer: Goods[]) => {
  const offered = new Set(offer)
  return (item: Goods) => offered.has(item)
}
export const isInFlashSale = (item: Goods, time: number) => flashSaleAt(time).goods.includes(item)
export const isSpecial = among(dailySpecials)
export const isForNewCustomers = among(newCustomerGoods)
export const isNew = among(newArrivals)
/** The market itself recommends it. */
export const isPicked = ({ goodsId }: Goods) => goodsId % 11 === 0
const isCheaperNow = among(priceDrops)

/** A promotion with prices of its own. */
export interface Promotion {
  priceFlag: PriceFlag
  /** Names this run of it: the next one has a quota of its own. */
  run: string
  /** Of the smallest quantity, what each buyer gets and what there is for all. */
  packsPerBuyer: number
  packs: number
  /** The share of the shop's price that the goods costs. */
  level?: number
  end?: number
}

/** The promotion that sets the prices of a goods at a moment, of which only the world knows whether a show is live. */
export function promotionAt(item: Goods, time: number, live?: Promotion): Promotion | undefined {
  const sale = flashSaleAt(time)
  if (sale.goods.includes(item))
    return {
      priceFlag: PriceFlag.flashSale,
      run: `flash ${sale.number}`,
      packsPerBuyer: 5,
      packs: 60,
      end: sale.end,
    }
  if (live) return live
  const midnight = dayjs(time).endOf('day').valueOf()
  if (isSpecial(item))
    return {
      priceFlag: PriceFlag.special,
      run: `special ${midnight}`,
      packsPerBuyer: 10,
      packs: 200,
      end: midnight,
    }
  if (isForNewCustomers(item))
    return { priceFlag: PriceFlag.newCustomer, run: 'new customers', packsPerBuyer: 2, packs: 100 }
}

/** Every third specification has no part in the promotions of its goods. */
export const isPromoted = ({ skus }: Goods, { goodsSkuId }: Sku) =>
  skus.findIndex(sku => sku.goodsSkuId === goodsSkuId) % 3 !== 1

/** What a specification costs while its promotion runs. */
export const promotionPrice = (shopPrice: number, level = 0.85) => priceAt(shopPrice, level)

/** The cheapest specification of a goods that its promotion holds for. */
export const cheapestPromoted = (item: Goods): Sku =>
  item.skus
    .filter(sku => isPromoted(item, sku))
    .reduce((one, other) => (other.shopPrice < one.shopPrice ? other : one))

/** What the goods cost before its price dropped. */
export const oldPrice = (item: Goods) => (isCheaperNow(item) ? priceAt(item.price, 1.25) : null)

/** What orders are reduced by that hold enough of this goods and its like. */
export const reductionOf = ({ shop: { fullReduction }, article }: Goods) =>
  fullReduction?.department && fullReduction.department !== article.department ? undefined : fullReduction
