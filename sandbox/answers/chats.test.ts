/*
 * Checks the chats with sellers and with customer service: paging through history, a seller's
 * scripted answer, and the refusal of things that aren't the buyer's. Several tests hold on to a
 * chat's records array, which is the live one, and so see later messages in it without asking
 * again.
 */
import { expect, test } from 'vitest'
import { ChatKind } from '../../src/api/records/chat'
import { sellerWrites } from '../chats/arrivals'
import { chatWith, sellerChats } from '../chats/chats'
import { minute, moveTime } from '../clock'
import { casesOf } from '../trade/cases'
import { ask, buyerOf, newWorld } from '../testing'

const text = { recordType: ChatKind.text }

test('a long conversation is read in pages, from its end and from a message on', async () => {
  const buyer = buyerOf(newWorld())
  const { records, shop } = sellerChats(buyer).find(chat => chat.records.length === 1000)!
  // Asks for 600 messages at a time, so a chat of 1000 needs two pages.
  const read = async (key: 'csSeller.getChatAhead' | 'csSeller.getChatAfter', messageId = '') =>
    ask(buyer, key, { query: { sellerId: String(shop.id), messageId, limitNum: '600' } })

  // Without a message id the page is the end of the chat: 1000 - 600 leaves places 400 to 999,
  // with more before them.
  const newest = await read('csSeller.getChatAhead')
  expect(newest).toMatchObject({ data: records.slice(400), noMoreFlag: false })
  // The message at place 400 is itself left out, so the 400 before it fit into one page and
  // nothing remains.
  const oldest = await read('csSeller.getChatAhead', String(newest.data![0].recordId))
  expect(oldest).toMatchObject({ data: records.slice(0, 400), noMoreFlag: true })
  // Reading forward also leaves out the named message: places 401 to 999 are 599 messages, one
  // fewer than the limit.
  const rest = await read('csSeller.getChatAfter', String(records[400].recordId))
  expect(rest).toMatchObject({ data: records.slice(401), noMoreFlag: true })
  // Paging relies on ids that grow strictly; the first message has none before it to compare with.
  expect(records.every(({ recordId }, place) => !place || recordId > records[place - 1].recordId)).toBe(true)
})

test('a seller who is written to for the first time answers, and nothing of other buyers can be sent', async () => {
  const world = newWorld()
  const buyer = buyerOf(world, '13800000002')
  expect(sellerChats(buyer)).toEqual([])
  const send = (body: { recordType: ChatKind; recordContent: string; annexId?: number }) =>
    ask(buyer, 'csSeller.getChatSend', { body: { sellerId: '3001', ...body } })

  const { data: recordId } = await send({ ...text, recordContent: '有没有16的？' })
  // The seller's answer is due within a minute of the world's clock and doesn't come by itself.
  await moveTime(world, minute)
  const { records, unread } = chatWith(buyer, 3001)
  expect(records).toMatchObject([
    { recordId, senderId: buyer.id, recordContent: '有没有16的？' },
    { senderId: 3001, sellerId: 3001 },
  ])
  expect(unread).toBe(1)

  // Both belong to another buyer of the same world, so they do exist and are refused for their
  // owner.
  const [{ no, order }] = casesOf(buyerOf(world))
  await expect(send({ recordType: ChatKind.order, recordContent: order.no })).rejects.toThrow('订单不存在')
  await expect(send({ recordType: ChatKind.afterSales, recordContent: no })).rejects.toThrow('售后单不存在')
  await expect(send({ ...text, recordContent: '' })).rejects.toThrow('不能发送空消息')
  await expect(send({ ...text, recordContent: 'x', annexId: 1 })).rejects.toThrow('文件已失效')
  // Still the question and the answer: none of the refused messages was added.
  expect(records).toHaveLength(2)
})

test('the customer service takes no goods that nobody sells, nor files of others', async () => {
  const buyer = buyerOf(newWorld())
  const send = (body: { recordType: ChatKind; recordContent: string; annexId?: number }) =>
    ask(buyer, 'service.getChatSend', { body: { goodsObj: {}, ...body } })
  await expect(send({ recordType: ChatKind.goods, recordContent: '1' })).rejects.toThrow('商品不存在')
  await expect(send({ ...text, recordContent: 'x', annexId: 1 })).rejects.toThrow('文件已失效')
})

test('what comes a second time is kept once', async () => {
  const buyer = buyerOf(newWorld())
  const { records, shop } = sellerChats(buyer)[0]
  // Kept as a number, because the array itself grows.
  const before = records.length
  for (let times = 0; times < 2; times++) await sellerWrites(buyer, { recordId: 900_000, sellerId: shop.id })
  expect(records).toHaveLength(before + 1)
})
