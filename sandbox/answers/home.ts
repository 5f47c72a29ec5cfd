/*
 * Puts together the blocks of the home page: navigation, adverts, promotion tiles, categories,
 * shops and the choice of service centre. The greater part is seed data cut to size and reshaped.
 * The world's clock picks the running flash sale, and the buyer's followed shops fill the head
 * list. Only the change of service centre writes anything, namely to the buyer's profile.
 */
import { SellerType } from '../../src/api/records/seller'
import { homePopups } from '../account/app'
import { followedShops } from '../account/favourites'
import { paged, refuse, type Answers } from '../answer'
import { now } from '../clock'
import { offerGoods } from '../records/goodsCard'
import { shopRow } from '../records/shopRow'
import { advertsOf } from '../seed/adverts'
import { categories, goods } from '../seed/catalogue'
import { iconGridOf, navigation, porcelain, searchTipOf } from '../seed/channels'
import { proposedWords } from '../seed/hotSearches'
import { dailySpecials, flashSaleAt, newCustomerGoods } from '../seed/promotions'
import { serviceCentres } from '../seed/serviceCentres'
import { findShop, shopImage, shops } from '../seed/shops'
import { shuffled } from '../seed/shuffle'
import type { World } from '../world'

const tilesInBlock = 10

function advertsAt({ ascription, objectId }: { ascription?: string; objectId?: string }, world: World) {
  const { advert, progress } = homePopups(world)
  // Only the two popups can be hidden, each when homePopups has its flag off. Any other ascription
  // finds no entry, so its adverts are shown.
  const hidden = { index_popup: !advert, mkt_popup: !progress }[ascription ?? '']
  return hidden ? [] : advertsOf(ascription, objectId)
}

/** What the home page is made of, save for its feeds of goods. */
export const answers = {
  'index.getNavigation': () => ({ data: navigation }),
  'index.searcher': ({ query }) => ({
    data: { tip: searchTipOf(query.ascription, query.objectId), recommends: proposedWords },
  }),
  'index.getAdvertisements': ({ world, query }) => ({ data: advertsAt(query, world) }),
  'page_cfg.vajra': ({ query }) => ({ data: iconGridOf(query.ascription, query.objectId) }),
  'page_cfg.porcelain': () => ({ data: porcelain }),

  'index.getHead': ({ world }) => {
    const sale = flashSaleAt(now(world))
    // The first tile alone carries the end of the sale, as the time left and not as a moment: a
    // sale that ends 90000 after now sends 90000.
    const [first, ...others] = sale.goods.slice(0, tilesInBlock).map(offerGoods)
    return { data: [{ ...first, activityEndTime: sale.end - now(world) }, ...others] }
  },
  'index.homepageBargain': () => ({ data: dailySpecials.slice(0, tilesInBlock).map(offerGoods) }),
  'index.newCustomerGoodsList': () => ({ data: newCustomerGoods.slice(0, tilesInBlock).map(offerGoods) }),

  'index.getHotGoods': () => ({ data: categories.slice(0, 8).map(feedCategory) }),
  'index.getBeanClassifies': () => ({ data: categories.map(feedCategory) }),
  'index.getLocalCategory': () => ({ data: categories.map(feedCategory) }),

  'index.localSellerStore': () => {
    // The empty query leaves the page number and size to the defaults of paged.
    const page = paged(localShops, {})
    return { ...page, rows: page.rows.map(shop => shopRow(shop, mixedGoods)) }
  },
  'index.getHeadList': ({ buyer }) => ({
    data: followed(buyer).map(shop => ({
      sellerId: shop.id,
      sellerNo: shop.name,
      shopImageUrl: shopImage(shop),
    })),
  }),
  'index.ifSellerCollectionActivity': ({ buyer }) => ({
    data: followed(buyer).some(({ fullReduction }) => fullReduction),
  }),

  'index.getServiceProviderList': () => ({
    data: serviceCentres.map(({ id, shortName }) => ({
      id,
      shortName,
      serviceProviderName: `五金Quellan${shortName}`,
    })),
  }),
  'index.updateBuyerForServiceProvider': ({ buyer: { roles, profile }, query }) => {
    // The role is checked before the centre is looked up, and both refusals come before the
    // profile is touched.
    if (!roles.includes('buyerSwitchArea')) refuse('您没有切换服务中心的权限')
    const centre =
      serviceCentres.find(({ id }) => id === Number(query.serviceProviderId)) ?? refuse('服务中心不存在')
    // Id and mobile change together, because the service contact reads the mobile from this
    // profile and would otherwise still give the former centre's number.
    Object.assign(profile, { serviceProviderId: centre.id, serviceProviderMobile: centre.mobile })
    return {}
  },
} satisfies Answers

const localShops = shops.filter(({ sellerType }) => sellerType === SellerType.local)
/**
 * Shuffled once on load, so every request gets the goods in the same mixed order.
 */
const mixedGoods = shuffled(goods, ({ goodsId }) => goodsId, 0)

/**
 * The parameter type is borrowed from followedShops, so the two can't drift apart. An id without a
 * shop is dropped.
 */
const followed = (buyer: Parameters<typeof followedShops>[0]) =>
  [...followedShops(buyer)].flatMap(id => findShop(id) ?? [])

const feedCategory = ({ goodsCategoryId, goodsCategoryName }: (typeof categories)[number]) => ({
  id: goodsCategoryId,
  name: goodsCategoryName,
})
