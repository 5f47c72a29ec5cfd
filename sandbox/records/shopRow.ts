import type { CategoryShopRow, LocalStoreItem } from '../../src/api/records/category'
import { priceFor } from '../search/words'
import type { Goods } from '../seed/catalogue'
import type { Shop } from '../seed/shops'
import { draw } from '../seed/shuffle'

/** A shop with the first of some goods, as far as they are its own, at the prices for whoever searched by these words. */
export const shopRow = (shop: Shop, goods: Goods[], words?: string): CategoryShopRow & LocalStoreItem => ({
  sellerId: shop.id,
  sellerNo: shop.name,
  sellerType: `${shop.sellerType}`,
  distance: shop.distance,
  mainBusiness: shop.mainBusiness,
  responseRate: String(90 + (draw(shop.id) % 10)),
  performanceRate: String(93 + (draw(shop.id, 1) % 7)),
  serviceTagList: shop.services.map(serviceTagName => ({ serviceTagName })),
  goodsList: goods
    .filter(item => item.shop === shop)
    .slice(0, 4)
    .map(item => ({
      goodsId: item.goodsId,
      imageUrl: item.images[0],
      title: item.title,
      minSkuSalePrice: priceFor(item, words),
    })),
})
