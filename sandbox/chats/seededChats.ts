/*
 * Builds the conversations that a buyer starts out with. Messages are first drafted as lines that
 * know only their age; `plan` decides which shops and lines a buyer gets. `written` then puts the
 * lines in order, gives them ids and times and links the quotes, and `seedSellerChats` hands the
 * records back to their shops. Lines are told apart as objects, so each must stand in one
 * conversation only. The service chat takes the same way with a single conversation.
 */
import { ChatKind } from '../../src/api/records/chat'
import type { Buyer } from '../buyer'
import { day, hour, minute, now, writtenTime } from '../clock'
import { chatCaseCard, chatOrderCard } from '../records/chatCard'
import { goods, type Goods } from '../seed/catalogue'
import { sellerExchanges, serviceExchanges, serviceNews } from '../seed/chats'
import { findShop, formerShops, largeShops, wholesaler, type Shop } from '../seed/shops'
import { casesOf } from '../trade/cases'
import { ordersOf } from '../trade/orderBook'
import type { Chat, ChatMessage, SellerChat } from './chat'

/**
 * A message without id, date and author. `quotes` must be the very object that stands among the
 * lines, as a copy wouldn't be found.
 */
interface Line {
  /** Milliseconds since it was written. */
  age: number
  isOwn?: boolean
  content: Partial<ChatMessage>
  quotes?: Line
}

/**
 * A conversation whose lines aren't records yet. List them oldest first, since they keep this
 * order in the chat.
 */
interface Planned {
  shop: Shop
  lines: Line[]
  unread?: number
  isPinned?: boolean
}

const text = (age: number, recordContent: string, isOwn = false): Line => ({
  age,
  isOwn,
  content: { recordContent },
})

/** A message that isn't a text. */
const card = (recordType: ChatKind, recordContent: unknown, rest: Partial<ChatMessage> = {}) => ({
  content: { recordType, recordContent: String(recordContent), ...rest },
})

/** Questions and answers, the last one so old. One is asked a minute before its answer, the next a while after it. */
const talk = (texts: [string, string][], count: number, age: number, pause: number, items: Goods[] = []) =>
  Array.from({ length: count }, (_, index) => {
    // Counts down to 0, so that the oldest exchange comes first and the last answer is exactly
    // `age` old. The texts go by this number too: the last exchange is `texts[0]`.
    const number = count - 1 - index
    const answered = age + number * pause
    const [question, answer] = texts[number % texts.length]
    // Without items the index is NaN, which finds nothing, and the name stays empty.
    const name = items[number % items.length]?.article.name ?? ''
    return [text(answered + minute, question.replace('{}', name), true), text(answered, answer)]
  }).flat()

const goodsOf = (shop: Shop) => goods.filter(item => item.shop === shop)

/** Each seller's ends with another question. */
const talkWith = (shop: Shop, count: number, age: number, pause = 5 * hour) => {
  // Turns the list so that another exchange comes first, which `talk` puts last. Were there ten,
  // shop 3001 would start with the one at index 1.
  const first = shop.id % sellerExchanges.length
  const texts = [...sellerExchanges.slice(first), ...sellerExchanges.slice(0, first)]
  return talk(texts, count, age, pause, goodsOf(shop))
}

/** A conversation that holds every kind of message that sellers send, with an order and a case of the buyer's. */
function mixedTalk(buyer: Buyer, shop: Shop): Line[] {
  // The shop must have goods, and the buyer at least one order and one case. Those with this shop
  // are preferred, otherwise the first of any shop is shown.
  const [first] = goodsOf(shop)
  const orders = ordersOf(buyer).flatMap(big => big.orders)
  const order = orders.find(one => one.shop === shop) ?? orders[0]
  const item = casesOf(buyer).find(one => one.order.shop === shop) ?? casesOf(buyer)[0]
  // Held in a constant because the list and the answer that quotes it need the same object.
  const photo: Line = { age: 26 * minute, isOwn: true, ...card(ChatKind.picture, first.images[0]) }
  return [
    ...talkWith(shop, 12, day),
    {
      age: 40 * minute,
      isOwn: true,
      ...card(ChatKind.order, order.no, { orderInfoObjSellerBuyer: chatOrderCard(order) }),
    },
    text(39 * minute, '老板，这单已经配好了，明天一早发车。'),
    {
      age: 30 * minute,
      isOwn: true,
      ...card(ChatKind.afterSales, item.no, { afterSalesOrderInfoObj: chatCaseCard(item) }),
    },
    text(29 * minute, '收到，售后我来跟进，您放心。'),
    photo,
    text(25 * minute, '这个坏了，有没有一样的？', true),
    { ...text(22 * minute, '有的，跟您图上的一样，给您留两个。'), quotes: photo },
    { age: 21 * minute, ...card(ChatKind.video, '/media/drill.mp4') },
    text(18 * minute, '视频里是用法，您可以放给顾客看。\n有问题随时找我👌'),
  ]
}

/**
 * Three hours apart, the oldest first: of 100 messages the first is 300 hours old and the last 3.
 * The goods repeat when there are fewer of them than messages.
 */
function news(shop: Shop, count: number): Line[] {
  const items = goodsOf(shop)
  return Array.from({ length: count }, (_, index) => {
    const { title, price } = items[index % items.length]
    return text((count - index) * 3 * hour, `【到货】${title}，批发价¥${price}`)
  })
}

/**
 * Only two buyers have conversations with sellers at the start; for others the list is empty.
 */
function plan(buyer: Buyer): Planned[] {
  if (buyer.id === 1004) return [{ shop: wholesaler, lines: talkWith(wholesaler, 3, 2 * day) }]
  if (buyer.id !== 1001) return []
  const [tools, groceries] = [3001, 3002].map(id => findShop(id)!)
  // Leaves out the two shops that have their own entries below, since `findChat` would only find
  // the first of two conversations with a shop. Of the others, the one at index 1 gets three
  // exchanges, the last one four days old, and one unread message.
  const others = largeShops.filter(shop => shop !== tools && shop !== groceries)
  return [
    { shop: tools, lines: mixedTalk(buyer, tools), isPinned: true },
    { shop: wholesaler, lines: talkWith(wholesaler, 500, 2 * hour) },
    { shop: groceries, lines: news(groceries, 100), unread: 100 },
    { shop: formerShops[0], lines: talkWith(formerShops[0], 4, 200 * day) },
    ...others.slice(0, 9).map((shop, index) => ({
      shop,
      lines: talkWith(shop, 2 + index, (1 + 3 * index) * day),
      unread: index === 1 ? 1 : 0,
    })),
  ]
}

/** Message by message in the order of time, as their ids rise with it. */
function written(buyer: Buyer, lines: Line[], author: (line: Line) => Partial<ChatMessage>) {
  // Read once, so that all ages count from the same moment.
  const start = now(buyer.world)
  const records = new Map<Line, ChatMessage>()
  // The greatest age comes first and gets id 1. A quoted line must therefore be older than the one
  // that quotes it, or it has no record yet and the quote is dropped.
  for (const [index, line] of lines.toSorted((one, other) => other.age - one.age).entries()) {
    const quoted = line.quotes && records.get(line.quotes)
    // The later spreads win: a line's content replaces the empty text, and the author replaces any
    // sender in the content.
    records.set(line, {
      recordId: index + 1,
      recordType: ChatKind.text,
      recordContent: '',
      ts: writtenTime(start - line.age),
      ...line.content,
      ...author(line),
      ...(quoted && { referId: quoted.recordId, referRecord: quoted }),
    })
  }
  // A map keeps the order of insertion, so its values run from the oldest to the newest; the
  // service chat relies on that.
  return records
}

export function seedSellerChats(buyer: Buyer): SellerChat[] {
  const planned = plan(buyer)
  // The lines of all shops are written in one go, so that ids rise with time across conversations.
  // This map leads each line back to its shop.
  const shopOf = new Map(planned.flatMap(({ shop, lines }) => lines.map(line => [line, shop])))
  const records = written(
    buyer,
    planned.flatMap(({ lines }) => lines),
    line => {
      const sellerId = shopOf.get(line)!.id
      return { sellerId, senderId: line.isOwn ? buyer.id : sellerId }
    },
  )
  return planned.map(({ shop, lines, unread = 0, isPinned = false }) => ({
    shop,
    unread,
    isPinned,
    records: lines.map(line => records.get(line)!),
  }))
}

export function seedServiceChat(buyer: Buyer): Chat {
  // A buyer with a past gets all the news, a new one just the last.
  const latest = serviceNews.slice(buyer.hasPast ? 0 : -1)
  // The last news is an hour old and each one before it a minute older: three would be 62, 61 and
  // 60 minutes old.
  const lines = [
    ...(buyer.id === 1001 ? talk(serviceExchanges, 30, 2 * day, day) : []),
    ...latest.map((line, index) => text(hour + (latest.length - 1 - index) * minute, line)),
  ]
  const records = written(buyer, lines, ({ isOwn }) => serviceAuthor(buyer, isOwn))
  // The news are the newest lines, and just these count as unread.
  return { records: [...records.values()], unread: latest.length }
}

/** Who writes in the chat with the customer service. */
export const serviceAuthor = ({ id, profile }: Buyer, isOwn = false) => ({
  buyerId: id,
  serviceProviderId: profile.serviceProviderId ?? undefined,
  senderId: isOwn ? id : 8600 + (profile.serviceProviderId ?? 0),
})
