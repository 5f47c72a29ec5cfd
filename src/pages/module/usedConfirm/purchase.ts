/*
 * Turns a goods, a count and an address into the order that is sent, with its total reckoned as
 * decimal money, and words the limits of the count.
 */
import type { SecondhandAddress } from '@/api/records/address'
import type { SecondhandOrderForm, SecondhandPurchase } from '@/api/records/secondhandOrder'
import { money, parseMoney } from '@/util/money'
import type { QuantityWords } from '@/util/quantities'

/** What so many pieces cost with their freight. */
export const totalOf = ({ salePrice, freightPaymentPrice }: SecondhandPurchase, count: number) =>
  parseMoney(money(salePrice).times(count).plus(money(freightPaymentPrice)))

/**
 * The total holds one freight whatever the count: 3 pieces at 19.9 with a freight of 8 make the
 * text 67.70, which `Number` shortens to 67.7.
 */
export const orderFormOf = (
  goods: SecondhandPurchase,
  count: number,
  address: SecondhandAddress,
): SecondhandOrderForm => ({
  goodsId: goods.goodsId,
  goodsPrice: goods.salePrice,
  goodsCount: count,
  freightPaymentPrice: goods.freightPaymentPrice ?? 0,
  orderRealAmount: Number(totalOf(goods, count)),
  receivingAddressId: address.id,
  noteMessage: '',
  orderSource: 0,
})

export const countWords: QuantityWords = {
  tooMany: '超出最大购买量',
  tooFew: '最少选择一件',
  isMost: '已是最大购买量',
  isLeast: '已是最小购买量',
}
