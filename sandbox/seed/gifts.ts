/*
 * Ties a present to an order amount for three shops, either for the whole shop or for the first
 * dozen of its goods. The present is worked out from the catalogue while the module loads; giftsOn
 * then finds the gifts of a goods, and giftName words them.
 */
import { SellerType } from '../../src/api/records/seller'
import { goods, type Goods } from './catalogue'
import { largeShops, wholesaler, type Shop } from './shops'

/** What a shop adds to orders that reach an amount. */
export interface Gift {
  id: number
  shop: Shop
  /** Yuan. */
  requirement: number
  /** Only these goods count, if any are named. */
  goodsIds?: number[]
  present: Goods
}

/**
 * Filters by the first specification's price but compares the goods' own price; the earlier goods
 * wins a tie. A shop with nothing at 2 or more makes reduce throw.
 */
const cheapestOf = (shop: Shop) =>
  goods
    .filter(item => item.shop === shop && item.skus[0].shopPrice >= 2)
    .reduce((one, other) => (other.price < one.price ? other : one))

const gift = (id: number, shop: Shop, requirement: number, goodsIds?: number[]): Gift => ({
  id,
  shop,
  requirement,
  goodsIds,
  present: cheapestOf(shop),
})

const [toolFactory] = largeShops
const localWarehouse = largeShops.find(({ sellerType }) => sellerType === SellerType.local)!
const firstOf = (shop: Shop) =>
  goods
    .filter(item => item.shop === shop)
    .slice(0, 12)
    .map(({ goodsId }) => goodsId)

export const gifts = [
  gift(801, wholesaler, 500),
  gift(802, wholesaler, 200, firstOf(wholesaler)),
  gift(803, localWarehouse, 300),
  gift(804, toolFactory, 400, firstOf(toolFactory)),
]

/**
 * One of the wholesaler's first twelve goods gets both 801 and 802, its others only 801.
 */
export const giftsOn = (item: Goods) =>
  gifts.filter(({ shop, goodsIds }) => shop === item.shop && (!goodsIds || goodsIds.includes(item.goodsId)))

export const giftName = ({ requirement, goodsIds, present }: Gift) =>
  `${goodsIds ? '指定商品' : '全店'}满${requirement}元送${present.article.name}`
