import type { ConfirmItem } from '@/api/records/confirmation'
import type { Line } from './entries'

/** One order can hold the goods of so many shops. */
export const mostShops = 50

/** Says of which line more is wanted than there is; of several, the last one. */
export function scarcityOf(lines: Line[]): string {
  const scarce = lines.findLast(({ sku }) => sku.goodsCount > sku.stock)
  return scarce ? `${scarce.sku.skuName}:该规格购买数量不能大于库存数量` : ''
}

/** Says what keeps lines from being ordered; of several, the last one. */
export function problemOf(lines: Line[]): string {
  const empty = lines.findLast(({ sku }) => !sku.goodsCount)
  if (empty) return `${empty.sku.skuName}:该规格购买数量不能为0`
  return scarcityOf(lines) || (lines.length ? '' : '请选择商品')
}

/** The lines as the confirmation page takes them. */
export const confirmItems = (lines: Line[]): ConfirmItem[] =>
  lines.map(({ shop, goods, sku }) => ({
    shoppingCartId: shop.id,
    sellerName: shop.sellerName,
    sellerType: shop.sellerType,
    sellerId: shop.sellerId,
    goodsId: goods.goodsId,
    goodsSkuId: sku.goodsSkuId,
    goodsCount: sku.goodsCount,
    isMiniAdd: sku.isMiniAdd,
  }))
