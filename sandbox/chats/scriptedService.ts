/*
 * Answers the buyer's messages to customer service. `expectAgent` sets the delay, and only when it
 * is over does `answerTo` choose the answer, which `serviceWrites` delivers. The choice goes from
 * the particular to the general: goods, other kinds, requests for a shop, requests for goods,
 * known questions, and a sentence for the rest.
 */
import { is } from '../../src/api/codes'
import { ChatKind, type ChatRecord } from '../../src/api/records/chat'
import type { Buyer } from '../buyer'
import { later } from '../clock'
import { chatGoodsCard, chatStoreCard } from '../records/chatCard'
import { findByWords } from '../search/words'
import { findGoods, goods } from '../seed/catalogue'
import { serviceReplies } from '../seed/chats'
import { serviceWrites } from './arrivals'
import type { ChatMessage } from './chat'

/** The agent answers each message after two seconds. Whoever asks for a recommendation gets a goods, or a shop. */
export const expectAgent = (buyer: Buyer, question: ChatRecord) =>
  later(buyer.world, 2000, () => serviceWrites(buyer, answerTo(question)))

function answerTo({ recordType, recordContent }: ChatRecord): Partial<ChatMessage> {
  if (is(recordType, ChatKind.goods)) {
    // The content of such a message is the goods' id, which must be one from the catalogue.
    const shown = findGoods(recordContent)!
    return { recordContent: `您好，${shown.article.name}有现货，今天下单明天发。要多少？` }
  }
  if (!is(recordType, ChatKind.text)) return { recordContent: '收到，我看一下，马上回复您。' }
  // Must come before the test for "推荐" alone: "推荐一家店" fits both and would get goods instead of a
  // shop.
  if (/推荐.*店|哪家/.test(recordContent)) {
    const { shop } = goods[0]
    return {
      recordType: ChatKind.shop,
      recordContent: String(shop.id),
      shopObj: chatStoreCard(shop),
    }
  }
  if (/推荐/.test(recordContent)) {
    // Drops all up to the last "推荐" and a measure word after it: "请推荐几个灯泡" leaves "灯泡". If nothing
    // is found, the first goods of the catalogue is shown.
    const [item = goods[0]] = findByWords(recordContent.replace(/.*推荐(一下|几个|个)?/, ''))
    return {
      recordType: ChatKind.goods,
      recordContent: String(item.goodsId),
      goodsObj: chatGoodsCard(item),
    }
  }
  const answer = serviceReplies.find(([about]) => about.test(recordContent))?.[1]
  return { recordContent: answer ?? '您好，已经收到，我帮您查一下，请稍等。' }
}
