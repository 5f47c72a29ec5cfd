import type { GoodsCardItem } from '@/api/records/goods'
import type { OrderOftenGoods, OrderOftenShop } from '@/api/records/often'

type OftenRecord = Omit<NonNullable<OrderOftenShop['goodsList']>[number], 'isSpecialOffer'> &
  Partial<Pick<OrderOftenGoods, 'goodsSpuCode' | 'isSpecialOffer' | 'sellerType'>>

/** A goods of the often-bought lists, under the names that its fields have everywhere else. */
export const cardOf = (row: OftenRecord) =>
  ({
    imageUrl: row.goodsImg,
    title: row.goodsTitle,
    spuCode: row.goodsSpuCode ?? '',
    shopPrice: row.goodsPrice,
    minSkuSalePrice: row.goodsPrice,
    isSpecialOffer: row.isSpecialOffer,
    sellerType: row.sellerType,
    atmosphereFlag: row.atmosphereFlag,
    atmosphereInfo: row.mktSetMarketFiledReturnDTO?.atmosphereInfo,
  }) satisfies GoodsCardItem
