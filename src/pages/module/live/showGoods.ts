import { isSameId, isSet, numericId } from '@/api/codes'
import { PriceFlag, SkuType, type GoodsSku, type GoodsStockAndPrice } from '@/api/records/goodsDetail'
import type { LiveRoomGoods, LiveSku } from '@/api/records/live'

/** What has changed of a specification. */
export type SkuNews = Pick<LiveSku, 'skuId'> & Partial<Pick<LiveSku, 'activityStock' | 'liveShopPrice'>>

/**
 * The same goods with the stock and the prices that its specifications have now. Of what is left out nothing new is
 * known. The first price told stands for the goods.
 */
export const renewed = (goods: LiveRoomGoods, news?: SkuNews[] | null): LiveRoomGoods => ({
  ...goods,
  liveShopPrice: news?.[0]?.liveShopPrice ?? goods.liveShopPrice,
  goodsSkuList: (goods.goodsSkuList ?? []).map(sku => {
    const known = news?.find(({ skuId }) => isSameId(skuId, sku.skuId))
    return {
      ...sku,
      activityStock: known?.activityStock ?? sku.activityStock,
      liveShopPrice: known?.liveShopPrice ?? sku.liveShopPrice,
    }
  }),
})

/** A goods of a show as the sheet of quantities takes it. */
export const asPicked = (goods: LiveRoomGoods): GoodsStockAndPrice => ({
  goodsId: numericId(goods.id),
  spuCode: goods.spuCode,
  title: goods.title,
  brand: goods.brand,
  goodsMainImages: [{ type: 'image', imageUrl: goods.imageUrl }],
  atmosphereFlag: isSet(goods.atmosphereFlag),
  atmosphereInfo: goods.atmosphereInfo ?? null,
  goodsSkuList: (goods.goodsSkuList ?? []).map(skuAsPicked),
})

function skuAsPicked(sku: LiveSku, sort: number): GoodsSku {
  const stock = Number(sku.activityStock) || 0
  const limitedNum = Number(sku.limitNum)
  return {
    goodsSkuId: numericId(sku.skuId),
    skuName: sku.skuName,
    skuCode: sku.skuCode,
    saleUnit: '',
    stock,
    startWholesale: Number(sku.startWholesale) || 1,
    shopPrice: Number(sku.shopPrice),
    vipPrice: Number(sku.vipPrice),
    skuType: SkuType.loose,
    sort,
    goodsSkuFlash: {
      priceFlag: PriceFlag.live,
      discountShopPrice: Number(sku.liveShopPrice),
      canBuyFlashGoodsNum: limitedNum,
      limitedNum,
      flashSaleUsableStock: stock,
    },
  }
}
