import type { Goods } from '../seed/catalogue'
import type { Sku } from '../seed/specifications'
import { frameOf } from './goodsCard'

/** What lines of orders, confirmations and cases tell of their goods. */
export function goodsLine(goods: Goods, sku: Sku) {
  const { atmosphereFlag, atmosphereInfo } = frameOf(goods)
  return {
    goodsId: goods.goodsId,
    goodsSkuId: sku.goodsSkuId,
    goodsTitle: goods.title,
    goodsSpuCode: goods.spuCode,
    goodsSkuCode: sku.skuCode,
    skuName: sku.skuName,
    imageUrl: sku.imageUrl ?? goods.images[0],
    atmosphereFlag,
    // Orders show their goods small, and some of their pages ask for the frame of a large picture.
    mktAtmosphereGoodsDTO: atmosphereInfo && { ...atmosphereInfo, detailUrl: atmosphereInfo.searchUrl },
  }
}
