import { is } from '@/api/codes'
import { ChatKind, type ChatRecord } from '@/api/records/chat'
import { kindName, startOf } from '@/util/chatPreview'

/** Whom the buyer talks to, and in what the chats with sellers and with the customer service differ. */
export interface Partner {
  name: string
  avatar: string
  /** Whether he has written a message. What the app has just sent doesn't tell who has. */
  wrote: (message: Partial<ChatRecord>) => boolean
  /** The kinds of messages that can be seen in his chat. */
  shows: ChatKind[]
}

/** The message that another one quotes. */
export const quotedBy = ({ referId, referRecord }: ChatRecord) =>
  referRecord && (referId || Number(referRecord.referId) > 0) ? referRecord : undefined

/** A message that is being answered, in one line. */
export function quotePreview(message: ChatRecord): string {
  const { recordType, recordContent } = message
  if (is(recordType, ChatKind.text)) return startOf(recordContent)
  const names: Partial<Record<ChatKind, string>> = {
    [ChatKind.goods]: message.goodsObj?.title,
    [ChatKind.shop]: message.shopObj?.sellerNo,
    [ChatKind.order]: message.orderInfoObjSellerBuyer?.orderNo,
    [ChatKind.afterSales]: message.afterSalesOrderInfoObj?.orderAftersalesNo,
  }
  return [kindName(recordType), names[Number(recordType) as ChatKind]].filter(Boolean).join(' ')
}
