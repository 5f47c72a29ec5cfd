/*
 * Sorts the daily specials into named sets and lists them as offers. The sets and the selection
 * are worked out once at load; requests then pick a set through goodsOf, narrow it by category and
 * cut it to a page.
 */
import { SellerType } from '../../src/api/records/seller'
import { paged, type Answers } from '../answer'
import { listedOffer } from '../records/listedOffer'
import { firstRankOf } from '../records/rankedCategories'
import { searchGoods } from '../search/goods'
import type { Goods } from '../seed/catalogue'
import { cheapestPromoted, dailySpecials, promotionPrice } from '../seed/promotions'

const priceNow = (item: Goods) => promotionPrice(cheapestPromoted(item).shopPrice)

/**
 * Sets may overlap, and both price limits are inclusive: goods at exactly 10 belong to set 2,
 * goods at exactly 100 to set 5. Goods at 50 are in neither, but still in set 1.
 */
const sets = [
  { id: 1, showStr: '今日特价', goods: dailySpecials },
  { id: 2, showStr: '10元封顶', goods: dailySpecials.filter(item => priceNow(item) <= 10) },
  {
    id: 3,
    showStr: '工厂直降',
    goods: dailySpecials.filter(({ shop }) => shop.sellerType === SellerType.factory),
  },
  {
    id: 4,
    showStr: '本地仓特价',
    goods: dailySpecials.filter(({ shop }) => shop.sellerType === SellerType.local),
  },
  { id: 5, showStr: '大件特价', goods: dailySpecials.filter(item => priceNow(item) >= 100) },
]

/**
 * An unknown or missing id falls back to all daily specials, so the categories and the list stay
 * in step for it.
 */
const goodsOf = (setId: unknown) => sets.find(({ id }) => id === Number(setId))?.goods ?? dailySpecials

const selection = searchGoods({ salesAsc: 'desc' }, dailySpecials).slice(0, 8)

/** Today's specials. */
export const answers = {
  'bargain.specialSelection': ({ buyer }) => ({ data: selection.map(item => listedOffer(buyer, item)) }),
  'bargain.sets': () => ({ data: sets.map(({ id, showStr }) => ({ id, showStr })) }),
  'bargain.rank1List': ({ path: [setId] }) => ({ data: firstRankOf(goodsOf(setId)) }),
  'bargain.list': ({ buyer, query }) => {
    const page = paged(
      searchGoods({ goodsCategoryId: query.rank1Id }, goodsOf(query.discountSettingId)),
      query,
    )
    return { ...page, rows: page.rows.map(item => listedOffer(buyer, item)) }
  },
} satisfies Answers
