/*
 * Turns goods of the catalogue into the records that the app's lists and offers show. A card joins
 * the goods and its shop with the promotions and with the buyer's own orders and favourites. The
 * sandbox's time decides about the flash sale, so moving the clock can change a card. Cards and
 * offers get their picture frame from the same helper.
 */
import type { GoodsCardItem } from '../src/api/records/goods'
import type { OfferGoods } from '../src/api/records/offer'
import type { Buyer } from './buyer'
import { now } from './clock'
import { boughtGoods, favouriteGoods } from './favourites'
import { channelPicture, framePicture } from './pictures'
import type { Goods } from './seed/catalogue'
import { isForNewCustomers, isInFlashSale, isSpecial, offerPrice, oldPrice } from './seed/promotions'

/** A goods as the app's lists show it to a buyer. */
export function goodsCard(goods: Goods, buyer: Buyer): GoodsCardItem {
  const { goodsId, images, price, sales, shop } = goods
  const reduction = shop.fullReduction
  // Sales below 10000 are written out in full. From there on they are cut, not rounded, to one
  // decimal: 12345 gives 12 and then "1.2万+", 10999 gives "1万+".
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
    salesStr: sales < 10000 ? String(sales) : `${Math.floor(sales / 1000) / 10}万+`,
    mktActivity: activitiesOf(goods, now(buyer.world)),
    activityTag: reduction ? [`满${reduction.fullAmount}减${reduction.subtractAmount}`] : [],
    couponTag: [],
    goodsTagList: shop.services.includes('送货上门') ? [{ simpleCssIcon: channelPicture('truck', 0) }] : [],
    isSpecialOffer: isSpecial(goods),
    isGoodGoods: goodsId % 11 === 0,
    isNewCustGoods: isForNewCustomers(goods) ? 1 : 0,
    fullReduceFlag: reduction ? 1 : null,
    saleRegionName: '',
    localSeller: shop.sellerType === 1,
    sellerType: shop.sellerType,
    isFactoryGoods: shop.sellerType === 2,
    isOrderGoods: boughtGoods(buyer).has(goodsId),
    collected: favouriteGoods(buyer).has(goodsId) ? 'yes' : 'no',
  }
}

export const goodsCards = (goods: Goods[], buyer: Buyer) => goods.map(item => goodsCard(item, buyer))

/**
 * Pairs each code with its condition and keeps the codes that apply, in the order of the list.
 * Goods 18 in a shop with a full reduction, without any other promotion, gives ['2', '3']. Only
 * '1' depends on the time.
 */
function activitiesOf(goods: Goods, time: number) {
  const activities: [code: string, applies: boolean][] = [
    ['1', isInFlashSale(goods, time)],
    ['2', goods.shop.fullReduction !== undefined],
    ['3', goods.goodsId % 9 === 0],
    ['6', isSpecial(goods)],
    ['7', isForNewCustomers(goods)],
  ]
  return activities.filter(([, applies]) => applies).map(([code]) => code)
}

/** A goods at the price of its offer. */
export const offerGoods = (goods: Goods): OfferGoods & { goodsName: string } => ({
  goodsId: goods.goodsId,
  goodsName: goods.title,
  goodsImageUrl: goods.images[0],
  discountShopPrice: offerPrice(goods),
  shopPrice: goods.price,
  ...frameOf(goods),
})

function frameOf(goods: Goods): Pick<GoodsCardItem, 'atmosphereFlag' | 'atmosphereInfo'> {
  // Both fields are set here too, so records with and without a frame have the same shape.
  if (!isSpecial(goods)) return { atmosphereFlag: false, atmosphereInfo: null }
  const frame = framePicture('天天特价', 'red')
  return { atmosphereFlag: true, atmosphereInfo: { searchUrl: frame, listUrl: frame, detailUrl: frame } }
}
