/*
 * Builds the record of a goods' own page, and the smaller record with just its stock and prices.
 * The large one contains the small one and adds the shop, the descriptions and the promotions. The
 * shelf supplies status and stock, the catalogue the fixed facts, and the buyer decides member
 * prices, flash offers, the favourite mark and whether offers for new customers are named.
 */
import { Activity, GoodsStatus } from '../../src/api/records/goods'
import type { GoodsDetail, GoodsMedia, GoodsSku, GoodsStockAndPrice } from '../../src/api/records/goodsDetail'
import { favouriteGoods } from '../account/favourites'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { goodsPicture, staticPicture } from '../pictures'
import type { Goods } from '../seed/catalogue'
import {
  descriptionOf,
  isReturnable,
  materialOf,
  parametersOf,
  servicePromises,
  videoOf,
} from '../seed/descriptions'
import { isForNewCustomers, isSpecial, reductionOf } from '../seed/promotions'
import { couponTags } from '../trade/coupons'
import { isNewCustomer, memberPrice, offerFor } from '../trade/offers'
import type { Shelf } from '../trade/shelves'
import { activitiesOf, frameOf, reductionFlag, reductionTags, salesText } from './goodsCard'

/** A goods with the stock and the prices that it has for a buyer now. */
export function stockAndPrice(buyer: Buyer, shelf: Shelf): GoodsStockAndPrice {
  const { goods } = shelf
  return {
    goodsId: goods.goodsId,
    spuCode: goods.spuCode,
    title: goods.title,
    brand: goods.brand,
    goodsMainImages: mediaOf(goods),
    ...frameOf(goods),
    goodsSkuList: skuList(buyer, shelf),
  }
}

/**
 * Removed SKUs are dropped before the numbering, so `sort` has no gaps: if the second of three is
 * removed, the others get 1 and 2.
 */
const skuList = (buyer: Buyer, shelf: Shelf) =>
  shelf.skus
    .filter(sku => !sku.isRemoved)
    .map((sku, index): GoodsSku => {
      // Takes out the fields that the page's record does not have. Everything else is passed on,
      // so a field newly added to an SKU shows up in the record unless it is named here too.
      const { isRemoved: _isRemoved, weight: _weight, kelboRatio: _kelboRatio, ...shown } = sku
      // `shopPrice` stays the usual price and the flash offer stands beside it, whereas in the
      // purchase list the flash price takes its place.
      return {
        ...shown,
        vipPrice: memberPrice(buyer, { shelf, sku }),
        sort: index + 1,
        goodsSkuFlash: offerFor(buyer, { shelf, sku })?.flash,
      }
    })

function mediaOf(goods: Goods): GoodsMedia[] {
  const video = videoOf(goods)
  const pictures = goods.images.map((imageUrl): GoodsMedia => ({ type: 'image', imageUrl }))
  // The video goes first, with its address in `imageUrl`, so the type has to be checked before the
  // first entry is used as a picture.
  return video ? [{ type: 'video', imageUrl: video }, ...pictures] : pictures
}

/** All of a goods, as its own page shows it. */
export function goodsDetail(buyer: Buyer, shelf: Shelf): GoodsDetail {
  const { goods, status } = shelf
  const { shop, article } = goods
  // The small record is spread first, so a field of the same name below would replace its value.
  // Any status but "on sale" is shown as sold out. The activity for new customers is left out for
  // a buyer who is not one, but `isNewCustGoods` describes the goods and stays set for everybody.
  // Without a reduction `amountList` is null, while the list of its tags is empty.
  return {
    ...stockAndPrice(buyer, shelf),
    sellerId: shop.id,
    subTitle: goods.subTitle,
    origin: shop.city,
    material: materialOf(goods),
    customParameterList: parametersOf(goods),
    useScene: `${article.department}、门店零售、工地维修`,
    description: descriptionOf(goods),
    goodsDetailImages: [24, 31].map(view => ({ imageUrl: goodsPicture(article.picture, view) })),
    goodsStatus: status === 'on sale' ? GoodsStatus.onSale : GoodsStatus.soldOut,
    isFavorite: favouriteGoods(buyer).has(goods.goodsId) ? 1 : 0,
    sellerType: shop.sellerType,
    isSpecialOffer: isSpecial(goods),
    isNewCustGoods: isForNewCustomers(goods) ? 1 : 0,
    activtiyType: activitiesOf(goods, now(buyer.world)).filter(
      activity => activity !== Activity.newCustomer || isNewCustomer(buyer),
    ),
    saleRegionName: '',
    salesStr: salesText(goods),
    activityTag: reductionTags(goods),
    couponTag: couponTags(goods),
    fullReduceFlag: reductionFlag(goods),
    amountList: reductionOf(goods)?.tiers ?? null,
    goodsTagList: shop.services.includes('送货上门') ? [{ cssIcon: staticPicture('img/delivered') }] : [],
    goodsServiceTagList: servicePromises(goods),
    warrantySevenDayFlag: isReturnable(goods) ? 1 : 0,
    warranty: isReturnable(goods) ? '签收后七天内，商品完好、包装齐全，可申请无理由退换。' : '',
  }
}
