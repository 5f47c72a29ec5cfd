import type { CartGoods, CartShop, CartSku } from '@/api/records/purchaseList'
import type { Mark } from '@/components/goods/marks'

export function shopMarks({ sellerType }: Pick<CartShop, 'sellerType'>): Mark[] {
  const marks: Record<string, Mark> = {
    1: { kind: 'local', text: '本地仓' },
    2: { kind: 'factory', text: '工厂直发' },
  }
  return sellerType in marks ? [marks[sellerType]] : []
}

export const offerMarks = ({
  couponTags,
  isGiftGoods,
}: Pick<CartGoods, 'couponTags' | 'isGiftGoods'>): Mark[] => [
  ...(couponTags ?? []).map(text => ({ kind: 'coupon', text }) as const),
  ...(isGiftGoods ? [{ kind: 'gift', text: '满赠' } as const] : []),
]

const offers: Record<string, string> = {
  1: '秒杀价可购',
  2: '直播价可购',
  3: '特价商品可购',
  4: '新客价可购',
}

/** How much the buyer gets of an offer, and what becomes of the rest. */
export function offerText(
  sku: Pick<CartSku, 'ifFlash' | 'priceFlag' | 'limitedNum' | 'canBuyFlashGoodsNum'>,
) {
  const flag = Number(sku.priceFlag ?? 0)
  const limit = sku.limitedNum ? `限购${sku.limitedNum}，` : ''
  const rest = flag ? '(超出限购原价购买）' : ''
  return Number(sku.ifFlash) === 1 ? `${limit}${offers[flag] ?? ''}${sku.canBuyFlashGoodsNum}${rest}` : rest
}

/** The transfer orders that a line has been taken over from. */
export function transferTexts({
  orderGoodsMiniCounts,
  orderGoodsMiniList,
}: Pick<CartSku, 'orderGoodsMiniCounts' | 'orderGoodsMiniList'>): string[] {
  if (!orderGoodsMiniCounts) return []
  const isOne = orderGoodsMiniList.length === 1
  return [
    ...orderGoodsMiniList.map(
      ({ goodsCount }, index) => `转单${isOne ? '' : index + 1}数量：${goodsCount}个`,
    ),
    `合计：${orderGoodsMiniCounts} 个`,
  ]
}
