import dayjs from 'dayjs'
import type { FootprintGoodsRow } from '../../src/api/records/favourite'
import type { Footprint } from '../favourites'
import { findCategory, findGoods, sameFromOthers, type Goods } from '../seed/catalogue'
import { isSpecial } from '../seed/promotions'
import { shelfOf } from '../trade/shelves'
import type { World } from '../world'
import { frameOf } from './goodsCard'

/** A goods that a buyer has kept or looked at, as it is today. */
export function footprintRow(world: World, { id, goodsId, time }: Footprint): FootprintGoodsRow {
  const goods = findGoods(goodsId)!
  const [rank1Id] = goods.categoryIds
  const isOnSale = shelfOf(world, goods).status === 'on sale'
  const same = isOnSale ? undefined : sameFromOthers(goods)
  return {
    id,
    ...facts(goods),
    goodsStatus: isOnSale ? 4 : 3,
    sellerType: goods.shop.sellerType,
    isFactoryGoods: goods.shop.sellerType === 2,
    isSpecialOffer: isSpecial(goods),
    goodsCategoryId: goods.categoryIds.at(-1) ?? rank1Id,
    goodsCategoryName: findCategory(goods.categoryIds.at(-1))?.goodsCategoryName ?? '',
    recGoodsInfo: same ? facts(same) : null,
    updateDate: dayjs(time).format('YYYY-MM-DD'),
  }
}

const facts = (goods: Goods) => ({
  goodsId: goods.goodsId,
  mainUrl: goods.images[0],
  title: goods.title,
  spuCode: goods.spuCode,
  shopPrice: goods.price,
  ...frameOf(goods),
})
