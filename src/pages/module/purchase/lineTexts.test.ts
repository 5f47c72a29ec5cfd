/*
 * Checks the texts for limited offers and for transfer orders, with flags given both as numbers
 * and as text.
 */
import { expect, test } from 'vitest'
import type { CartSku } from '@/api/records/purchaseList'
import { offerText, transferTexts } from './lineTexts'
import { sku } from './samples'

test.each<[Partial<CartSku>, string]>([
  [
    { ifFlash: 1, priceFlag: 1, limitedNum: 5, canBuyFlashGoodsNum: 3 },
    '限购5，秒杀价可购3(超出限购原价购买）',
  ],
  [{ ifFlash: '1', priceFlag: '2', canBuyFlashGoodsNum: 0 }, '直播价可购0(超出限购原价购买）'],
  [{ ifFlash: 0, priceFlag: 0, limitedNum: 5 }, ''],
])('%o is told as "%s"', (fields, text) => {
  expect(offerText(sku(1, fields))).toBe(text)
})

// Without a count there are no texts at all. A single order goes unnumbered, while 8 and 2 pieces
// are numbered 1 and 2 and followed by their sum, 10.
test.each([
  [[], undefined, []],
  [[{ goodsCount: 8 }], 8, ['转单数量：8个', '合计：8 个']],
  [[{ goodsCount: 8 }, { goodsCount: 2 }], 10, ['转单1数量：8个', '转单2数量：2个', '合计：10 个']],
])('transfer orders %j are listed', (orderGoodsMiniList, orderGoodsMiniCounts, texts) => {
  expect(transferTexts(sku(1, { orderGoodsMiniList, orderGoodsMiniCounts }))).toEqual(texts)
})
