/*
 * Holds the wording and selection rules of the goodsTexts helpers to plain records, with no page
 * or back end involved. Codes come as numbers in some rows and as strings in others, and both must
 * lead to the same text.
 */
import { expect, test } from 'vitest'
import { chipsOf, freightText, goneTexts, isGone, shareCardOf, slidesOf } from './goodsTexts'

// Free freight wins over everything else, so the price of 5 in the first row is not shown. A price
// of 0 adds no brackets, and a price without a way of sending stands alone.
test.each([
  [{ freightPaymentWay: 2, sendGoodsWay: 1, freightPaymentPrice: 5 }, '包邮'],
  [{ freightPaymentWay: '1', sendGoodsWay: '1', freightPaymentPrice: '12.5' }, '物流(运费:12.5)'],
  [{ freightPaymentWay: 1, sendGoodsWay: 2, freightPaymentPrice: 0 }, '快递'],
  [{ freightPaymentPrice: 8 }, '(运费:8)'],
  [{}, ''],
] as const)('%o is sent as "%s"', (goods, text) => {
  expect(freightText(goods)).toBe(text)
})

// The two answers rest on different fields. Status 2 has not gone, yet its tag still reads 卖掉了,
// because goneTexts looks only at the sub-status; isGone has to be asked first.
test.each([
  [{ goodsTempStatus: 3, goodsTempSubStatus: 4 }, true, '下架了'],
  [{ goodsTempStatus: '3', goodsTempSubStatus: '4' }, true, '下架了'],
  [{ goodsTempStatus: '3' }, true, '卖掉了'],
  [{ goodsTempStatus: 2 }, false, '卖掉了'],
] as const)('of %o it is %s that it has gone, as "%s"', (goods, gone, tag) => {
  expect([isGone(goods), goneTexts(goods).tag]).toEqual([gone, tag])
})

test('what the seller has not said has no place among the facts', () => {
  const facts = { brand: '', finenessId: 5, weight: null, stock: 0, producedTime: '2年' } as const
  // Only null and undefined drop out: the empty brand and the stock of 0 stay, while the null
  // weight and fineness 5, which has no name, go.
  expect(chipsOf({ ...facts, finenessId: 5 as never })).toEqual([
    { label: '品牌', value: '' },
    { label: '已生产', value: '2年', standsOut: true },
    { label: '库存', value: 0 },
  ])
  expect(chipsOf(null)).toEqual([])
})

test('a video shows its first picture, and what is shared goes with the last picture', () => {
  const media = ['video/mp4', 'image/png', 'image/jpeg'].map((annexType, index) => ({
    annexType,
    url: `full${index}`,
    accessUrl: `seen${index}`,
  }))
  expect(slidesOf(media)).toEqual([
    { picture: 'full0', shown: expect.stringMatching(/^full0\?.*snapshot/), video: 'seen0' },
    { picture: 'full1', shown: 'seen1' },
    { picture: 'full2', shown: 'seen2' },
  ])
  expect(shareCardOf({ goodsId: 7, goodsImageList: media }, 'secondhandGoodsDetail')).toMatchObject({
    imageUrl: 'full2',
    path: '/shareSecondhand.html?id=7&pathidentification=secondhandGoodsDetail',
  })
  expect(shareCardOf({ goodsId: 7, goodsImageList: null }, 'secondhandGoodsDetail').imageUrl).toBeUndefined()
})
