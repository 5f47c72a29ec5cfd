/*
 * Turns the fields of a purchase list record into the short marks and texts shown beside shops,
 * goods and lines. The functions are pure and independent of each other. What doesn't apply gives
 * an empty list or an empty text.
 */
import { is, isSet } from '@/api/codes'
import { PriceFlag } from '@/api/records/goodsDetail'
import type { CartGoods, CartShop, CartSku } from '@/api/records/purchaseList'
import { SellerType } from '@/api/records/seller'
import type { Mark } from '@/components/goods/marks'

const sellerMarks: Partial<Record<SellerType, Mark>> = {
  [SellerType.local]: { kind: 'local', text: '本地仓' },
  [SellerType.factory]: { kind: 'factory', text: '工厂直发' },
}

export function shopMarks({ sellerType }: Pick<CartShop, 'sellerType'>): Mark[] {
  const mark = sellerMarks[sellerType]
  return mark ? [mark] : []
}

export const offerMarks = ({
  couponTags,
  isGiftGoods,
}: Pick<CartGoods, 'couponTags' | 'isGiftGoods'>): Mark[] => [
  ...(couponTags ?? []).map(text => ({ kind: 'coupon', text }) as const),
  ...(isGiftGoods ? [{ kind: 'gift', text: '满赠' } as const] : []),
]

const offers = {
  [PriceFlag.none]: '',
  [PriceFlag.flashSale]: '秒杀价可购',
  [PriceFlag.live]: '直播价可购',
  [PriceFlag.special]: '特价商品可购',
  [PriceFlag.newCustomer]: '新客价可购',
}

/** How much the buyer gets of an offer, and what becomes of the rest. */
export function offerText(
  sku: Pick<CartSku, 'ifFlash' | 'priceFlag' | 'limitedNum' | 'canBuyFlashGoodsNum'>,
) {
  const flag = sku.priceFlag ?? PriceFlag.none
  // A limit that is missing or 0 is left out. With limit 5 and 3 pieces at the flash price, the
  // text becomes 限购5，秒杀价可购3 followed by the rest.
  const limit = sku.limitedNum ? `限购${sku.limitedNum}，` : ''
  const rest = is(flag, PriceFlag.none) ? '' : '(超出限购原价购买）'
  // The flag may come as '2' or 2, since both find the same key in the table.
  return isSet(sku.ifFlash) ? `${limit}${offers[flag] ?? ''}${sku.canBuyFlashGoodsNum}${rest}` : rest
}

/** The transfer orders that a line has been taken over from. */
export function transferTexts({
  orderGoodsMiniCounts,
  orderGoodsMiniList: orders,
}: Pick<CartSku, 'orderGoodsMiniCounts' | 'orderGoodsMiniList'>): string[] {
  // Covers a missing count as well as 0, because Number(undefined) is NaN.
  if (!Number(orderGoodsMiniCounts)) return []
  const isOne = orders?.length === 1
  return [
    ...(orders ?? []).map(({ goodsCount }, index) => `转单${isOne ? '' : index + 1}数量：${goodsCount}个`),
    `合计：${orderGoodsMiniCounts} 个`,
  ]
}
