import type { CodeOf } from '@/api/codes'
import { ChatKind, type ChatRecord } from '@/api/records/chat'

/** The chats that show the same messages, each in its own way. */
export type ChatSide = 'seller' | 'service'

interface KindRules {
  /** What its messages are called in a line. Without it they speak for themselves. */
  name: string
  /** What one is about, beside that name. */
  about?: (message: Partial<ChatRecord>) => string | undefined
  /** The chats that know it: in full, or only where another message quotes it. */
  seen: Partial<Record<ChatSide, 'full' | 'quoted'>>
  /** It can go on to another seller, with the card that it holds. */
  forwarded?: { card?: 'goodsObj' | 'shopObj' }
  copied?: true
}

const everywhere = { seller: 'full', service: 'full' } as const

/** What is said of each kind of message, and what can be done with it. What draws it stands in `recordCards`. */
const chatKinds = {
  [ChatKind.text]: { name: '', seen: everywhere, forwarded: {}, copied: true },
  [ChatKind.picture]: { name: '[图片]', seen: everywhere, forwarded: {} },
  [ChatKind.video]: { name: '[视频]', seen: everywhere, forwarded: {} },
  [ChatKind.goods]: {
    name: '[商品]',
    about: ({ goodsObj }) => goodsObj?.title,
    seen: { seller: 'quoted', service: 'full' },
    forwarded: { card: 'goodsObj' },
  },
  [ChatKind.shop]: {
    name: '[店铺]',
    about: ({ shopObj }) => shopObj?.sellerNo,
    seen: { seller: 'quoted', service: 'full' },
    forwarded: { card: 'shopObj' },
  },
  [ChatKind.order]: {
    name: '[订单]',
    about: ({ orderInfoObjSellerBuyer }) => orderInfoObjSellerBuyer?.orderNo,
    seen: { seller: 'full' },
  },
  [ChatKind.afterSales]: {
    name: '[售后单]',
    about: ({ afterSalesOrderInfoObj }) => afterSalesOrderInfoObj?.orderAftersalesNo,
    seen: { seller: 'full' },
  },
} satisfies Record<ChatKind, KindRules>

/** The rules of a kind. This app may not know the latest ones. */
export const kindOf = (type?: CodeOf<ChatKind>): KindRules | undefined => chatKinds[Number(type) as ChatKind]

/** The start of a long text. An emoji isn't cut in two. */
export const startOf = (text?: string | null) =>
  text && text.length > 18 ? `${text.slice(0, 17).replace(/[\ud800-\udbff]$/, '')}...` : (text ?? '')

/** The last message of a conversation, in one line. */
export function chatPreview({ recordType, recordContent }: Pick<ChatRecord, 'recordType' | 'recordContent'>) {
  const kind = kindOf(recordType)
  return kind ? kind.name || startOf(recordContent) : ''
}

/** A message that is being answered, in one line. */
export const quotePreview = (message: ChatRecord) =>
  [chatPreview(message), kindOf(message.recordType)?.about?.(message)].filter(Boolean).join(' ')
