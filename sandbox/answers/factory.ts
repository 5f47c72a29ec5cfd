/*
 * Offers the goods of factories by category and lists the factories themselves. Shops and goods
 * are narrowed once on loading, and the answers share these lists, so a search stays within
 * factory goods.
 */
import { SellerType } from '../../src/api/records/seller'
import { paged, type Answers } from '../answer'
import { goodsCards } from '../records/goodsCard'
import { shopRow } from '../records/shopRow'
import { searchGoods } from '../search/goods'
import { categories, goods, goodsIn } from '../seed/catalogue'
import { shops } from '../seed/shops'

const factories = shops.filter(({ sellerType }) => sellerType === SellerType.factory)
/**
 * Shops are compared by identity, so goods have to refer to the very objects in the list of shops,
 * not to copies.
 */
const factoryGoods = goods.filter(({ shop }) => factories.includes(shop))
/**
 * Applied to both levels, so that no category is offered that would lead to an empty list.
 */
const isKnown = ({ goodsCategoryId }: { goodsCategoryId: number }) =>
  goodsIn(goodsCategoryId, factoryGoods).length > 0

/** What factories send to the buyer themselves. */
export const answers = {
  'factoryDelivery.getFactoryShipmentGoodsListCategory': () => ({
    data: categories.filter(isKnown).map(first => ({
      ...first,
      children: first.children.filter(isKnown).map(second => ({ ...second, children: undefined })),
    })),
  }),
  'factoryDelivery.getFactoryShipmentGoodsList': ({ buyer, query }) => {
    // The last category of the path lies inside the others.
    const goodsCategoryId = query.goodsCategoryIdList?.split(',').at(-1)
    // A path of '5,52' searches 52 alone; without a path the category stays undefined.
    const page = paged(searchGoods({ goodsCategoryId, salesAsc: 'desc' }, factoryGoods), query)
    return { ...page, rows: goodsCards(page.rows, buyer) }
  },
  'factoryDelivery.getFactoryShipmentStoreList': ({ query }) => {
    const page = paged(factories, query)
    return { ...page, rows: page.rows.map(shop => shopRow(shop, factoryGoods)) }
  },
} satisfies Answers
