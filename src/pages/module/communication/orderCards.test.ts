/*
 * Checks how an order or an after-sales case becomes the card that is sent to a seller, with
 * made-up goods whose numbers show which shop and which line a value came from.
 */
import { expect, test } from 'vitest'
import type { AftersalesOrder } from '@/api/records/aftersales'
import type { OrderDetail } from '@/api/records/order'
import { cardOfCase, cardOfOrder } from './orderCards'

/**
 * The amount is ten times the goodsId, so 50 can only stem from goods 5.
 */
const line = (goodsId: number, goodsCount: number) => ({
  goodsId,
  goodsCount,
  imageUrl: `${goodsId}.png`,
  goodsSpuCode: '',
  goodsTitle: '',
  sellerRealAmount: goodsId * 10,
})
const order = {
  orderNo: '2027',
  createDate: '2027-01-01 08:00:00',
  orderDetailDtoList: [
    { sellerId: 1, goodsInfoDTOList: [line(5, 2), line(6, 3)] },
    { sellerId: 2, goodsInfoDTOList: [line(7, 1)] },
  ],
} as OrderDetail

// Seller '2' matches the number 2. Seller '3' has no part, so the first shop counts: 2 + 3 = 5
// goods, but only the first line's amount, 50.
test.each([
  ['the shop that the chat is with', order, '2', { goodsCount: 1, sellerRealAmount: 70 }],
  ['the first shop when there is no other', order, '3', { goodsCount: 5, sellerRealAmount: 50 }],
  ['no goods', {}, '1', { goodsCount: 0, sellerRealAmount: undefined, orderGoodsList: [] }],
])('a card shows of an order what belongs to %s', (_, detail, sellerId, card) => {
  expect(cardOfOrder(detail, sellerId)).toMatchObject({ orderType: 'order', ...card })
})

test('the card of a case has its number and its goods', () => {
  const item = { orderAftersalesNo: 'SH1', createDate: '', aftersalesOrderGoodsInfoDtoList: [line(5, 2)] }
  expect(cardOfCase(item as unknown as AftersalesOrder)).toMatchObject({
    orderType: 'after',
    orderAftersalesNo: 'SH1',
    goodsCount: 2,
    orderGoodsList: [{ goodsId: 5, goodsImageUrl: '5.png' }],
  })
})
