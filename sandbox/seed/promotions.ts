import { goods, priceAt, type Goods } from './catalogue'
import { shuffled } from './shuffle'

const mixed = shuffled(goods, ({ goodsId }) => goodsId, 1)

const goodsPerSale = 12
const salesInTurn = 6
const saleLength = 4 * 60 * 60 * 1000

// A goods has one of these offers at most.
const flashSaleGoods = mixed.splice(0, salesInTurn * goodsPerSale)
export const dailySpecials = mixed.splice(0, 60)
export const newCustomerGoods = mixed.splice(0, 40)
export const priceDrops = mixed.splice(0, 80)
export const newArrivals = mixed.splice(0, 120)

/** The flash sale that runs at a moment. Another one follows it at once. */
export function flashSaleAt(time: number) {
  const number = Math.floor(time / saleLength)
  const first = (number % salesInTurn) * goodsPerSale
  return {
    begin: number * saleLength,
    end: (number + 1) * saleLength,
    goods: flashSaleGoods.slice(first, first + goodsPerSale),
  }
}

const among = (offer: Goods[]) => {
  const offered = new Set(offer)
  return (item: Goods) => offered.has(item)
}
export const isInFlashSale = (item: Goods, time: number) => flashSaleAt(time).goods.includes(item)
export const isSpecial = among(dailySpecials)
export const isForNewCustomers = among(newCustomerGoods)
const isCheaperNow = among(priceDrops)

/** What the goods costs while its offer lasts. */
export const offerPrice = (item: Goods) => priceAt(item.price, 0.85)

/** What the goods cost before its price dropped. */
export const oldPrice = (item: Goods) => (isCheaperNow(item) ? priceAt(item.price, 1.25) : null)
