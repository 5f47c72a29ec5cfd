import type { Arriving } from '@/api'
import type { GoodsSku, GoodsStockAndPrice } from '@/api/records/goodsDetail'
import { withNumbers } from './withNumbers'

type Lists = Pick<GoodsStockAndPrice, 'goodsMainImages' | 'goodsSkuList'>

/** A goods with pictures and specifications also where there are none, and numbers to count with. */
export const openedGoods = <Goods extends Arriving<Lists>>(
  goods: Goods,
): Omit<Goods, keyof Lists> & Lists => ({
  ...goods,
  goodsMainImages: goods.goodsMainImages ?? [],
  goodsSkuList: (goods.goodsSkuList ?? []).map(openedSku),
})

const openedSku = (sku: GoodsSku): GoodsSku => ({
  ...withNumbers(sku, 'stock', 'startWholesale'),
  goodsSkuFlash:
    sku.goodsSkuFlash &&
    withNumbers(
      sku.goodsSkuFlash,
      'canBuyFlashGoodsNum',
      'limitedNum',
      'flashSaleUsableStock',
      'flashEndDateLong',
    ),
})
