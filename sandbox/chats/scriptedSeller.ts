/*
 * Chooses a seller's answer and has `sellerWrites` deliver it after two seconds. A text is
 * compared with patterns, some other kinds have a fixed answer, and a general sentence serves for
 * the rest.
 */
import { is } from '../../src/api/codes'
import { ChatKind, type ChatRecord } from '../../src/api/records/chat'
import type { Buyer } from '../buyer'
import { later } from '../clock'
import { sellerReplies } from '../seed/chats'
import { closedShops } from '../trade/market'
import { sellerWrites } from './arrivals'
import type { SellerChat } from './chat'

const ofKind: Partial<Record<ChatKind, string>> = {
  [ChatKind.picture]: '图片收到了，这个型号我们有，要几个？',
  [ChatKind.video]: '视频收到了，我让师傅看一下再回您。',
  [ChatKind.order]: '收到，这单我马上给您查。',
  [ChatKind.afterSales]: '收到，售后我来跟进，您放心。',
}

/** A seller answers each message after two seconds, unless the shop has closed. */
export function expectAnswer(buyer: Buyer, { shop }: SellerChat, { recordType, recordContent }: ChatRecord) {
  // Checked as the buyer's message comes in, and not again when the answer is written.
  if (closedShops(buyer.world).has(shop)) return
  // The first pattern that fits wins, so the order of `sellerReplies` matters.
  const answer = is(recordType, ChatKind.text)
    ? sellerReplies.find(([about]) => about.test(recordContent))?.[1]
    : ofKind[Number(recordType) as ChatKind]
  const write = () =>
    sellerWrites(buyer, { sellerId: shop.id, recordContent: answer ?? '好的老板，稍等，我看一下。' })
  later(buyer.world, 2000, write)
}
