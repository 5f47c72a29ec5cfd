/*
 * Answers with the goods that the market recommends: their categories, a paged list and the brands
 * among them. All three work on one list of picked goods, and the last two search it through
 * found, so the same filters apply to both.
 */
import { paged, type Answers } from '../answer'
import { frameOf } from '../records/goodsCard'
import { rankedCategories } from '../records/rankedCategories'
import { searchGoods, type GoodsQuery } from '../search/goods'
import { brandsOf } from '../seed/brands'
import { goods, goodsIn, type Goods } from '../seed/catalogue'
import { isPicked, isSpecial } from '../seed/promotions'
import { draw } from '../seed/shuffle'

/**
 * Filtered once when the module loads, and shared by all requests after that.
 */
const picked = goods.filter(isPicked)

/** A category with few goods isn't divided. */
const fewGoods = 10

/**
 * The number of texts is the divisor in pickedRow, so adding or removing one changes the reason
 * shown for other goods too.
 */
const recommendations = [
  '抽检合格，用着放心',
  '回头客占七成，乡镇店常备',
  '同价位里最耐用',
  '包装结实，路上少破损',
  '做工细，送人也体面',
  '配件好买，坏了能修',
]

const pickedRow = (item: Goods) => ({
  goodsId: item.goodsId,
  imageUrl: item.images[0],
  ...frameOf(item),
  title: item.title,
  isSpecialOffer: isSpecial(item),
  recommendedReason: recommendations[draw(item.goodsId, 9) % recommendations.length],
  price: item.price,
  sales: item.sales,
})

/**
 * The narrower category wins when both are given. An empty rank2Id falls back to rank1Id, which ??
 * would not do.
 */
const found = ({ rank1Id, rank2Id, ...wanted }: { rank1Id?: unknown; rank2Id?: unknown } & GoodsQuery) =>
  searchGoods({ ...wanted, goodsCategoryId: rank2Id || rank1Id }, picked)

/** Goods that the market itself recommends. */
export const answers = {
  'findGoods.getGoodGoodsRankList': () => ({
    data: rankedCategories(picked).map(({ children, ...first }) =>
      goodsIn(first.rank1Id, picked).length > fewGoods ? { ...first, children } : first,
    ),
  }),
  'findGoods.listObjects': ({ query }) => {
    const page = paged(found(query as GoodsQuery), query)
    return { ...page, rows: page.rows.map(pickedRow) }
  },
  'findGoods.getBrandList': ({ body }) => ({ data: brandsOf(found(body)).map(({ name }) => name) }),
} satisfies Answers
