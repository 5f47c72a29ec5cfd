import { Activity, FullReduction, type AtmosphereInfo, type GoodsCardItem } from '../../src/api/records/goods'
import type { OfferGoods } from '../../src/api/records/offer'
import { SellerType } from '../../src/api/records/seller'
import { favouriteGoods } from '../account/favourites'
import { paged, type Call, type PageQuery } from '../answer'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { framePicture, staticPicture } from '../pictures'
import type { Goods } from '../seed/catalogue'
import {
  cheapestPromoted,
  isForNewCustomers,
  isInFlashSale,
  isPicked,
  isSpecial,
  oldPrice,
  promotionPrice,
  reductionOf,
} from '../seed/promotions'
import { boughtGoods } from '../trade/orderBook'

/** A goods as the app's lists show it to a buyer. */
export function goodsCard(goods: Goods, buyer: Buyer, bought = boughtGoods(buyer)): GoodsCardItem {
  const { goodsId, images, price, sales, shop } = goods
  return {
    goodsId,
    id: goodsId,
    imageUrl: images[0],
    ...frameOf(goods),
    title: goods.title,
    subTitle: goods.subTitle,
    spuCode: goods.spuCode,
    shopPrice: price,
    minSkuSalePrice: price,
    price,
    oriPrice: oldPrice(goods),
    sales,
    salesStr: salesText(goods),
    mktActivity: activitiesOf(goods, now(buyer.world)),
    activityTag: reductionTags(goods),
    couponTag: [],
    goodsTagList: shop.services.includes('送货上门')
      ? [{ simpleCssIcon: staticPicture('img/deliveredSmall') }]
      : [],
    isSpecialOffer: isSpecial(goods),
    isGoodGoods: isPicked(goods),
    isNewCustGoods: isForNewCustomers(goods) ? 1 : 0,
    fullReduceFlag: reductionFlag(goods),
    saleRegionName: '',
    localSeller: shop.sellerType === SellerType.local,
    sellerType: shop.sellerType,
    isFactoryGoods: shop.sellerType === SellerType.factory,
    isOrderGoods: bought.has(goodsId),
    collected: favouriteGoods(buyer).has(goodsId) ? 'yes' : 'no',
  }
}

export function goodsCards(goods: Goods[], buyer: Buyer) {
  const bought = boughtGoods(buyer)
  return goods.map(item => goodsCard(item, buyer, bought))
}

/** One page of goods. Only the goods on it are made into cards. */
export function cardsPage({ buyer, query }: Call<unknown, PageQuery>, list: Goods[]) {
  const page = paged(list, query)
  return { ...page, rows: goodsCards(page.rows, buyer) }
}

export const salesText = ({ sales }: Goods) =>
  sales < 10000 ? String(sales) : `${Math.floor(sales / 1000) / 10}万+`

/** "满500减30" for each amount. */
export const reductionTags = (goods: Goods) =>
  reductionOf(goods)?.tiers.map(({ fullAmount, subtractAmount }) => `满${fullAmount}减${subtractAmount}`) ??
  []

export function reductionFlag(goods: Goods) {
  const reduction = reductionOf(goods)
  return reduction ? (reduction.department ? FullReduction.goods : FullReduction.shop) : null
}

export function activitiesOf(goods: Goods, time: number) {
  const activities: [activity: Activity, applies: boolean][] = [
    [Activity.flashSale, isInFlashSale(goods, time)],
    [Activity.tagged, reductionOf(goods) !== undefined],
    [Activity.kelbo, goods.goodsId % 9 === 0],
    [Activity.special, isSpecial(goods)],
    [Activity.newCustomer, isForNewCustomers(goods)],
  ]
  return activities.filter(([, applies]) => applies).map(([activity]) => activity)
}

/** A goods at the price of its offer. */
export function offerGoods(goods: Goods): OfferGoods & { goodsName: string } {
  const { shopPrice } = cheapestPromoted(goods)
  return {
    goodsId: goods.goodsId,
    goodsName: goods.title,
    goodsImageUrl: goods.images[0],
    discountShopPrice: promotionPrice(shopPrice),
    shopPrice,
    ...frameOf(goods, 102),
  }
}

/**
 * The frame that lies over the pictures of a goods while a promotion runs. Its words are as large on each of them: a goods'
 * own page shows it four times as wide as a row does, and the home page's offers are smaller still.
 */
export function frameOf(
  goods: Goods,
  inRows = 88,
): { atmosphereFlag: boolean; atmosphereInfo: AtmosphereInfo | null } {
  if (!isSpecial(goods)) return { atmosphereFlag: false, atmosphereInfo: null }
  const strip = (height: number) => framePicture('天天特价', 'red', height)
  return {
    atmosphereFlag: true,
    atmosphereInfo: { searchUrl: strip(inRows), listUrl: strip(40), detailUrl: strip(20) },
  }
}
