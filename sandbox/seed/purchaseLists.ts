import type { MiniAdd } from '../../src/api/records/purchaseList'
import { goods, type Goods } from './catalogue'
import { examples } from './examples'
import { largeShops, shops, wholesaler, type Shop } from './shops'
import { draw, shuffled } from './shuffle'
import { formerSpecification, type Sku } from './specifications'

/** A specification that a buyer means to order. */
export interface SeededLine {
  goodsSkuId: number
  /** In packs of the smallest quantity. */
  packs: number
  isMiniAdd?: MiniAdd
  /** The seller has changed the smallest quantity since. */
  minimumChanged?: boolean
}

const line = ({ goodsSkuId }: Sku, more?: Partial<SeededLine>): SeededLine => ({
  goodsSkuId,
  packs: 1 + (draw(goodsSkuId) % 4),
  ...more,
})

/** Some goods of a shop, with one or two specifications each. */
const goodsOfShop = (shop: Shop, count: number, salt: number) =>
  shuffled(
    goods.filter(item => item.shop === shop),
    ({ goodsId }) => goodsId,
    salt,
  )
    .slice(0, count)
    .flatMap(({ goodsId, skus }) => skus.slice(0, 1 + (draw(goodsId) % 2)).map(sku => line(sku)))

const allOf = ({ skus }: Goods) => skus.map(sku => line(sku))

/** What every page of the list has to show in a way of its own. */
const { partlySoldOut, soldOut, offSale, removedSpecification, special, inLiveShow, memberPrice, ordinary } =
  examples
const peculiar = [
  ...allOf(partlySoldOut),
  line(soldOut.skus[0]),
  line(offSale.skus[0]),
  line(formerSpecification(removedSpecification.goodsId, removedSpecification.skus)!),
  line(removedSpecification.skus[0], { minimumChanged: true }),
  line(special.skus[0], { packs: 15 }),
  line(inLiveShow.skus[0]),
  line(memberPrice.skus[0]),
  line(memberPrice.skus[0], { isMiniAdd: '1' }),
  ...allOf(ordinary),
]

/** The lists of the buyers who have one from the start. Two family accounts want the same goods. */
export const seededLists: Record<number, SeededLine[]> = {
  1001: [...peculiar, ...[wholesaler, ...largeShops.slice(2, 8)].flatMap(shop => goodsOfShop(shop, 4, 1001))],
  1002: largeShops.slice(0, 3).flatMap(shop => goodsOfShop(shop, 2, 1002)),
  1004: [line(ordinary.skus[0]), line(special.skus[0])],
  1005: [line(ordinary.skus[0])],
}

/** Sixty shops with five hundred lines. */
export const fullList = () =>
  shops.slice(0, 60).flatMap(shop => {
    const skus = goods.filter(item => item.shop === shop).flatMap(item => item.skus)
    return skus.slice(0, 9).map(sku => line(sku))
  })
