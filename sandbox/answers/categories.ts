/*
 * Supplies the category trees and the goods of a category page. The trees are built from the
 * seeded catalogue, while goods are searched anew for each request, cut to a page and turned into
 * rows.
 */
import type { CategoryGoodsRow } from '../../src/api/records/category'
import { paged, type Answers } from '../answer'
import { searchGoods } from '../search/goods'
import { categories, type Goods } from '../seed/catalogue'
import { localChannel } from '../seed/links'
import { occasions } from '../seed/occasions'
import { draw } from '../seed/shuffle'

/** The local warehouse has the departments in the place of second-rank categories, so that its tree stays short. */
const localTree = {
  goodsCategoryId: Number(localChannel.objectId),
  goodsCategoryName: '本地仓',
  children: categories.map(({ children, ...department }) => ({
    ...department,
    children: children.flatMap(({ children: thirds = [] }) => thirds),
  })),
}

/**
 * In the local tree a department's children are the third-rank categories of all its second-rank
 * ones; a second-rank category without children adds nothing.
 */
export const answers = {
  'classify.list': () => ({ data: [...categories, occasions] }),
  'classify.sellerList': () => ({ data: localTree }),
  'classify.forCategoryPage': ({ body }) => ({
    data: paged(searchGoods(body), body).rows.map(goodsRow),
  }),
} satisfies Answers

/**
 * Being a const, it exists only after the module has run to this point, which is enough as the
 * handler calls it later. A goods needs at least one sku, since the unit and the starting quantity
 * come from the first. The return rate depends on goodsId: a draw of 125 gives 20 + 125 % 60 = 25.
 */
const goodsRow = ({
  goodsId,
  images,
  title,
  spuCode,
  shop,
  price,
  sales,
  skus,
}: Goods): CategoryGoodsRow => ({
  goodsId,
  imageUrl: images[0],
  title,
  spuCode,
  sellerType: shop.sellerType,
  goodsTagList: shop.services.map(name => ({ name })),
  shopPrice: price,
  orderNum: sales,
  saleUnit: skus[0].saleUnit,
  startWholesale: skus[0].startWholesale,
  returnRate: String(20 + (draw(goodsId, 3) % 60)),
  sellerId: shop.id,
  sellerNo: shop.name,
})
