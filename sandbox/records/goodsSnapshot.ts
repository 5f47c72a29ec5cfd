/*
 * Joins two sources into one record. goodsDetail supplies the texts, pictures and warranty as this
 * buyer would see them at the time of the call, while the order line supplies the SKU, the shop
 * and the price.
 */
import type { OrderGoodsSnapshot } from '../../src/api/records/order'
import type { Buyer } from '../buyer'
import { toYuan } from '../trade/cents'
import type { OrderLine } from '../trade/order'
import { shelfOf } from '../trade/shelves'
import { goodsDetail } from './goodsDetail'

/** A goods of an order with what its seller said of it, and with the price that was paid. */
export function goodsSnapshot(buyer: Buyer, { goods, sku, price }: OrderLine): OrderGoodsSnapshot {
  const { shop } = goods
  const detail = goodsDetail(buyer, shelfOf(buyer.world, goods))
  // In goodsSku the SKU is spread first, so the paid price replaces any shopPrice that the SKU
  // brings. The detail's warranty fills both aftersale and warranty.
  return {
    title: detail.title,
    goodsMainImages: detail.goodsMainImages,
    atmosphereFlag: detail.atmosphereFlag,
    mktAtmosphereGoodsDTO: detail.atmosphereInfo,
    goodsSku: {
      ...sku,
      shopPrice: toYuan(price),
      sort: 1,
      packageCount: sku.startWholesale,
      packageUnit: sku.saleUnit,
    },
    brand: detail.brand,
    origin: detail.origin,
    material: detail.material,
    aftersale: detail.warranty,
    customParameterList: detail.customParameterList,
    warrantySevenDayFlag: detail.warrantySevenDayFlag,
    warranty: detail.warranty,
    sellerId: shop.id,
    sellerNo: shop.name,
    mainBusiness: shop.mainBusiness,
    serviceTagList: shop.services.map(serviceTagName => ({ serviceTagName })),
    description: detail.description,
    goodsDetailImages: detail.goodsDetailImages,
  }
}
