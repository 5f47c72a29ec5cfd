/*
 * Answers for a single shop's page and for lists of recommended shops. Requests about one shop
 * mostly look it up through known, which refuses an unknown id, and take their goods from
 * searchGoods or the promotions before goodsCards turns them into cards. Recommendations are cut
 * from one shuffled list that is made when the module loads, so successive pages neither repeat
 * nor skip a shop. Banners are composed from the shop's data and pictures of its departments.
 */
import { FullReduction } from '../../src/api/records/goods'
import { followedShops } from '../account/favourites'
import { paged, refuse, type Answers } from '../answer'
import { advertPicture } from '../pictures'
import { goodsCards } from '../records/goodsCard'
import { rankList, treeNodes } from '../records/shopTree'
import { searchGoods } from '../search/goods'
import { categories, goods } from '../seed/catalogue'
import { newArrivals, reductionOf } from '../seed/promotions'
import { findShop, shopImage, shops, smallShops, type Shop } from '../seed/shops'
import { treeOf } from '../seed/shopTrees'
import { draw, shuffled } from '../seed/shuffle'

/**
 * The id may come as text or as a number, from a path, a query or a body.
 */
const known = (id: unknown) => findShop(id) ?? refuse('店铺不存在')

/** Shops, and what buyers do with them. */
export const answers = {
  'index.getActSellerInfo': ({ path: [id] }) => {
    const shop = known(id)
    return {
      data: {
        sellerNo: shop.name,
        sellerType: shop.sellerType,
        mainBusiness: shop.mainBusiness,
        serviceTagDtoList: shop.services.map(serviceTagName => ({ serviceTagName })),
        sellerBannerList: bannersOf(shop).map(bannerUrl => ({ bannerUrl })),
      },
    }
  },

  'index.ifCollectShop': ({ buyer, query }) => ({
    data: followedShops(buyer).has(known(query.sellerId).id) ? 1 : 0,
  }),

  'index.getNewGoodsList': ({ buyer, query }) => ({
    data: goodsCards(
      newArrivals.filter(({ shop }) => shop === known(query.sellerId)).slice(0, Number(query.limit)),
      buyer,
    ),
  }),
  'index.getSalesGoodsList': ({ buyer, query }) => ({
    data: goodsCards(searchGoods({ ...query, salesAsc: 'desc' }).slice(0, Number(query.limit)), buyer),
  }),
  'index.getActivityList': ({ buyer, query }) => {
    const { fullReduction } = known(query.sellerId)
    if (!fullReduction) return { data: [], fullReduceFlag: FullReduction.none }
    // A reduction without a department holds for the whole shop and is told by its tiers. One with
    // a department is told by the goods that count for it, and only these are cut to the limit.
    if (!fullReduction.department) return { data: fullReduction.tiers, fullReduceFlag: FullReduction.shop }
    const reduced = searchGoods(query).filter(reductionOf)
    return {
      data: goodsCards(reduced.slice(0, Number(query.limit)), buyer),
      fullReduceFlag: FullReduction.goods,
    }
  },
  'index.getAllGoods': ({ buyer, body, query }) => {
    // The search is in the body, but the page number and size are in the query.
    const page = paged(searchGoods(body), query)
    return { ...page, rows: goodsCards(page.rows, buyer) }
  },

  'index.getClassify': ({ path: [id] }) => paged(treeNodes(treeOf(known(id))), {}),
  'classify.shopBrandcategory': ({ body: { sellerId, words } }) => ({
    data: rankList(treeOf(known(sellerId), searchGoods({ sellerId, words }))),
  }),

  'index.getShops': ({ query }) => {
    const page = paged(recommendedShops, query)
    return { ...page, rows: page.rows.map(shop => ({ ...recommended(shop), image: shopImage(shop) })) }
  },
  'page_cfg.shopRank1List': () => ({
    data: categories.map(({ goodsCategoryId, goodsCategoryName }) => ({
      rankId: goodsCategoryId,
      rankName: goodsCategoryName,
    })),
  }),
  'page_cfg.shops': ({ buyer, query }) => {
    // An id that fits no category, such as 0, leaves this undefined, and then each shop with at
    // least one department passes.
    const department = categories.find(({ goodsCategoryId }) => goodsCategoryId === Number(query.rankId))
    const page = paged(
      recommendedShops.filter(({ departments }) =>
        departments.some(name => !department || name === department.goodsCategoryName),
      ),
      query,
    )
    return {
      ...page,
      rows: page.rows.map(shop => {
        const { id: sellerId } = shop
        // This runs after paging, so goods are searched only for the shops on the page. Up to 8 of
        // the best sellers are shown, from the chosen category if there is one.
        const sold = searchGoods({ sellerId, goodsCategoryId: department?.goodsCategoryId, salesAsc: 'desc' })
        return { ...recommended(shop), goods: goodsCards(sold.slice(0, 8), buyer) }
      }),
    }
  },
} satisfies Answers

const recommendedShops = shuffled(shops, ({ id }) => id, 1)
const recommended = ({ id, name, mainBusiness, reasons }: Shop) => ({
  id,
  sellerNo: name,
  mainBusiness,
  reasons,
})

/** Small shops have none. */
function bannersOf(shop: Shop) {
  if (smallShops.includes(shop)) return []
  const { id, brand, name, departments, reasons, mainBusiness, services } = shop
  // Each department of a shop needs at least one goods in the catalogue, as find would otherwise
  // give undefined and reading its article would throw.
  const pictures = departments.map(
    department => goods.find(({ article }) => article.department === department)!.article.picture,
  )
  const look = { width: 568, height: 192, goods: pictures.slice(0, 2) }
  // The 4 below is the number of tones and has to change with this list. A draw of 6 gives index
  // 2, green.
  const tones = ['blue', 'orange', 'green', 'navy'] as const
  return [
    advertPicture({ ...look, tone: tones[draw(id) % 4], title: brand ?? reasons[0], subtitle: mainBusiness }),
    advertPicture({ ...look, tone: 'red', title: services[0], subtitle: name }),
  ]
}
