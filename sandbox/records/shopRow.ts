import type { CategoryShopRow } from '../../src/api/records/category'
import type { LocalStoreItem } from '../../src/api/records/seller'
import type { Goods } from '../seed/catalogue'
import type { Shop } from '../seed/shops'
import { draw } from '../seed/shuffle'

/** A shop with the first of some goods, as far as they are its own. */
export const shopRow = (shop: Shop, goods: Goods[]): CategoryShopRow & LocalStoreItem => ({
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
    .map(({ goodsId, images, title, price }) => ({
      goodsId,
      imageUrl: images[0],
      title,
      minSkuSalePrice: price,
    })),
})
