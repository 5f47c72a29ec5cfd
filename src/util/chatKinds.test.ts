import { expect, test } from 'vitest'
import { ChatKind, type ChatRecord } from '@/api/records/chat'
import { chatPreview, quotePreview } from './chatKinds'

const long = '字'.repeat(17)

test.each([
  [0, `${long}字`, `${long}字`],
  ['0', `${long}字字`, `${long}...`],
  [0, `${long.slice(1)}👌好的`, `${long.slice(1)}...`],
  [1, 'https://…', '[图片]'],
  ['5', '2026', '[订单]'],
  [6, 'SH2026', '[售后单]'],
  [9 as 0, '新的一种', ''],
] as const)('a last message of the kind %s, "%s", shows as "%s"', (recordType, recordContent, shown) => {
  expect(chatPreview({ recordType, recordContent })).toBe(shown)
})

test.each([
  [{ recordType: ChatKind.text, recordContent: '一'.repeat(18) }, '一'.repeat(18)],
  [{ recordType: '0', recordContent: '一'.repeat(20) }, `${'一'.repeat(17)}...`],
  [{ recordType: ChatKind.picture }, '[图片]'],
  [{ recordType: ChatKind.goods, goodsObj: { title: '羊角锤' } }, '[商品] 羊角锤'],
  [{ recordType: ChatKind.shop, shopObj: { sellerNo: '老陈杂品' } }, '[店铺] 老陈杂品'],
  [{ recordType: '5', orderInfoObjSellerBuyer: { orderNo: '2027' } }, '[订单] 2027'],
  [{ recordType: 6, afterSalesOrderInfoObj: { orderAftersalesNo: 'SH1' } }, '[售后单] SH1'],
  [{ recordType: 5 }, '[订单]'],
])('%j is answered as %s', (message, preview) => {
  expect(quotePreview(message as ChatRecord)).toBe(preview)
})
