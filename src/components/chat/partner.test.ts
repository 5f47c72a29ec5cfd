import { expect, test } from 'vitest'
import { ChatKind, type ChatRecord } from '@/api/records/chat'
import { quotePreview, quotedBy } from './partner'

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

test.each([
  ['nothing', {}, false],
  ['an empty record', { referId: '', referRecord: {} }, false],
  ['a message', { referId: 5, referRecord: { recordId: 5 } }, true],
  ['a message that quotes another one', { referRecord: { referId: 3 } }, true],
  ['a message that is missing', { referId: 5 }, false],
])('a message that quotes %s', (_, message, isQuoting) => {
  expect(Boolean(quotedBy(message as ChatRecord))).toBe(isQuoting)
})
