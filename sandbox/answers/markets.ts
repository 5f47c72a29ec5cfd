/*
 * Answers the requests about markets and their streets: goods, shops, brands, categories and the
 * carousel. A handler finds its market or street by the objectId of the call, or refuses, and
 * gathers the goods that stand there. Shops, brands and second-level categories of a market are
 * not stored with it but derived from those goods. Both lists of goods go through goodsPage, which
 * searches, cuts to a page and then makes the cards.
 */
import type { MarketRecord } from '../../src/api/records/market'
import { paged, refuse, type Answers, type Call, type CallOf } from '../answer'
import { bannerPicture, streetPicture } from '../pictures'
import { toneOfPlace } from '../pictures/market/tones'
import { goodsCards } from '../records/goodsCard'
import { searchGoods, type GoodsQuery, type Order } from '../search/goods'
import { brandImage, brandsOf, byInitial, type Brand } from '../seed/brands'
import { findCategory, type Goods } from '../seed/catalogue'
import { findMarket, findStreet, mainMarkets, markets, type Market, type Street } from '../seed/markets'
import { shopImage } from '../seed/shops'

/**
 * Names just the part of a call that the two lookups need, so that calls of different endpoints
 * fit.
 */
type CallById = Call<unknown, { objectId: unknown }>

/**
 * Reads the id from the query; a handler that gets it in the body has to look the market up
 * itself.
 */
const marketOf = ({ query }: CallById) => findMarket(query.objectId) ?? refuse('市场不存在或已关闭')
const streetOf = ({ query }: CallById) => findStreet(query.objectId) ?? refuse('街道不存在或已关闭')

/**
 * Keeps the order of the streets and does not remove repeats: goods standing in two streets would
 * come twice.
 */
const goodsOf = ({ streets }: Market) => streets.flatMap(({ goods }) => goods)

/** The kinds of goods in some streets that lie furthest apart. */
function kindsIn(streets: Street[]) {
  // The set keeps the pictures in the order in which they first appear.
  const kinds = [...new Set(streets.flatMap(({ goods }) => goods.map(({ article }) => article.picture)))]
  // Picks the first kind and those one and two thirds along: of 7 kinds the places 0, 2 and 4.
  // With 2 kinds the places are 0, 0 and 1, so one repeats; with none all three are undefined.
  return [0, 1, 2].map(third => kinds[Math.floor((third * kinds.length) / 3)])
}

const marketRecord = ({ id, name, streets }: Market): MarketRecord => ({
  collectionId: id,
  collectionImage: streetPicture(name, id, kindsIn(streets)),
  streetList: streets.map(street => ({ id: street.id, rankName: street.name })),
})

const brandEntry = (brand: Brand) => ({ id: brand.id, brand: brand.name, brandImage: brandImage(brand) })

const ranksOf = ({ categories }: Street) =>
  categories.map(({ goodsCategoryId, goodsCategoryName }) => ({
    id: goodsCategoryId,
    rankName: goodsCategoryName,
  }))

type GoodsCall = CallOf<'compositeMarket.goodslist' | 'collectionStreet.goodsList'>

/** One page of a market's or a street's goods. */
function goodsPage({ query, buyer }: GoodsCall, goods: Goods[], goodsCategoryId?: string) {
  // The later fields win over those of the query, so the category is the one the caller passes,
  // even when that is undefined. The two orders are renamed to what the search reads, and their
  // casts check nothing.
  const wanted: GoodsQuery = {
    ...query,
    goodsCategoryId,
    salesAsc: query.saleOrder as Order | undefined,
    priceAsc: query.priceOrder as Order | undefined,
  }
  // The search runs over all the goods before paging, so the order holds across pages.
  const page = paged(searchGoods(wanted, goods), query)
  return { ...page, rows: goodsCards(page.rows, buyer) }
}

export const answers = {
  'market.carouselChartShow': () => ({ data: carousel }),
  'index.marketIndexShow': () => paged(markets.map(marketRecord), {}),
  'market.upIndexShow': () => paged(mainMarkets.map(marketRecord), {}),

  'compositeMarket.getTitle': call => ({ data: { collectionName: marketOf(call).name } }),
  'compositeMarket.sellerlist': call => {
    const market = marketOf(call)
    const goods = goodsOf(market)
    // Many goods share a shop, and the set leaves each shop once, in the order of its first goods.
    // A market without shops answers with an empty page.
    const page = paged(market.withoutShops ? [] : [...new Set(goods.map(({ shop }) => shop))], {})
    // Each shop shows at most eight goods, picked after sorting by sales, so they are its best
    // sellers within this market.
    return {
      ...page,
      rows: page.rows.map(shop => ({
        id: shop.id,
        imageUrl: shopImage(shop),
        sellerName: shop.name,
        sellerNo: shop.name,
        mainBusiness: shop.mainBusiness,
        recommendedReason: shop.reasons.join('，'),
        goodsList: goodsCards(
          searchGoods({ salesAsc: 'desc' }, goods)
            .filter(item => item.shop === shop)
            .slice(0, 8),
          call.buyer,
        ),
      })),
    }
  },
  'compositeMarket.collectionStreet': call => ({
    data: marketOf(call).streets.map((street, place) => ({
      id: street.id,
      streetName: street.name,
      streetImage: streetPicture(street.name, place, kindsIn([street])),
      rankList: ranksOf(street).slice(0, 6),
    })),
  }),
  'compositeMarket.brandList': call => ({
    data: {
      isHaveSeller: !marketOf(call).withoutShops,
      brandList: brandsOf(goodsOf(marketOf(call)))
        .slice(0, 10)
        .map(brandEntry),
    },
  }),
  'compositeMarket.getBrandList': ({ body }) => ({
    data: brandsOf(goodsOf(findMarket(body.objectId) ?? refuse('市场不存在或已关闭'))).map(
      ({ name }) => name,
    ),
  }),
  'compositeMarket.getBrandAllLists': call => ({
    data: byInitial(brandsOf(goodsOf(marketOf(call)))).map(({ key, group }) => ({
      key,
      newBrandList: group.map(brand => ({ name: brand.name, logoUrl: brandImage(brand) })),
    })),
  }),
  'compositeMarket.ranklist': call => {
    // Takes the second of each goods' categories and drops repeats.
    const categoryIds = new Set(goodsOf(marketOf(call)).map(({ categoryIds: [, second] }) => second))
    const ranks = [...categoryIds].map(id => ({ rankId: id, rankName: findCategory(id)!.goodsCategoryName }))
    // The page is as large as the list, so all ranks come at once.
    return paged(ranks, { pageSize: ranks.length })
  },
  'compositeMarket.goodslist': call => goodsPage(call, goodsOf(marketOf(call)), call.query.categoryId),

  'collectionStreet.brandList': call =>
    paged(brandsOf(streetOf(call).goods).map(brandEntry), { pageSize: 8 }),
  'collectionStreet.rankList': call => paged(ranksOf(streetOf(call)), { pageSize: 100 }),
  'collectionStreet.goodsList': call => goodsPage(call, streetOf(call).goods, call.query.rankId),
} satisfies Answers

/**
 * Taken by place, so the order of mainMarkets decides which market gets which banner below.
 */
const [hardware, building, farming] = mainMarkets

/**
 * Carries the ids of both the market and the street, so a street has to be passed with the market
 * it lies in.
 */
const streetEntry = (market: Market, street: Street, image: string) => ({
  image,
  type: 'street',
  comprehensiveId: market.id,
  streetId: street.id,
  streetName: street.name,
})

/**
 * Built once, when the module loads. The answer above may name it before this line because it
 * reads it only when called. The sixth street of the second market must exist, or loading itself
 * fails.
 */
const carousel = [
  {
    image: bannerPicture({
      title: hardware.name,
      subtitle: '六条街 上千种现货',
      tone: toneOfPlace('comprehensive_market_page'),
      goods: ['toolbox', 'drill'],
    }),
    type: 'market',
    comprehensiveId: hardware.id,
  },
  streetEntry(
    building,
    building.streets[5],
    bannerPicture({
      title: building.streets[5].name,
      subtitle: '工程家装 灯具直批',
      tone: 'blue',
      goods: ['ceilingLamp', 'bulb'],
    }),
  ),
  streetEntry(
    farming,
    farming.streets[0],
    bannerPicture({
      title: farming.streets[0].name,
      subtitle: '春耕备货正当时',
      tone: 'green',
      goods: ['shovel', 'sprayer'],
    }),
  ),
]
