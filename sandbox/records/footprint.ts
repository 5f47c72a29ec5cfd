/*
 * Makes the rows for the goods that a buyer has kept or looked at. Both kinds start from the same
 * row, which joins the stored entry with the catalogue and the present state of the shelf. Kept
 * goods then get a replacement where needed, and viewed ones the day of the view.
 */
import dayjs from 'dayjs'
import type { FootprintGoodsRow } from '../../src/api/records/favourite'
import { GoodsStatus } from '../../src/api/records/goods'
import { SellerType } from '../../src/api/records/seller'
import type { Footprint } from '../account/favourites'
import { findCategory, findGoods, sameFromOthers, type Goods } from '../seed/catalogue'
import { isSpecial } from '../seed/promotions'
import { shelfOf } from '../trade/shelves'
import type { World } from '../world'
import { frameOf } from './goodsCard'

/** A goods that a buyer has kept. For one that is gone it names the same from another shop. */
export function favouriteRow(world: World, footprint: Footprint): FootprintGoodsRow {
  const row = footprintRow(world, footprint)
  // The search for a replacement runs only for goods that are not on sale. If it finds none, the
  // field is null, the same as for goods on sale.
  const same = row.goodsStatus === GoodsStatus.onSale ? undefined : sameFromOthers(findGoods(row.goodsId)!)
  return { ...row, recGoodsInfo: same ? facts(same) : null }
}

/** A goods that a buyer has looked at. */
export const viewRow = (world: World, view: Footprint): FootprintGoodsRow => ({
  ...footprintRow(world, view),
  updateDate: dayjs(view.time).format('YYYY-MM-DD'),
})

function footprintRow(world: World, { id, goodsId }: Footprint): FootprintGoodsRow {
  // The stored id must still be in the catalogue, or the next line fails.
  const goods = findGoods(goodsId)!
  const [rank1Id] = goods.categoryIds
  const isOnSale = shelfOf(world, goods).status === 'on sale'
  // The category is the last id in the list: of 3, 31 and 312 it is 312. An id without a known
  // category gives an empty name.
  return {
    id,
    ...facts(goods),
    goodsStatus: isOnSale ? GoodsStatus.onSale : GoodsStatus.soldOut,
    sellerType: goods.shop.sellerType,
    isFactoryGoods: goods.shop.sellerType === SellerType.factory,
    isSpecialOffer: isSpecial(goods),
    goodsCategoryId: goods.categoryIds.at(-1) ?? rank1Id,
    goodsCategoryName: findCategory(goods.categoryIds.at(-1))?.goodsCategoryName ?? '',
  }
}

/**
 * Used for the row and for its replacement, so both have the same field names.
 */
const facts = (goods: Goods) => ({
  goodsId: goods.goodsId,
  mainUrl: goods.images[0],
  title: goods.title,
  spuCode: goods.spuCode,
  shopPrice: goods.price,
  ...frameOf(goods),
})
