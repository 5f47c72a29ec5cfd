import { is, type CodeOf } from '@/api/codes'
import { ChatKind, type ChatRecord } from '@/api/records/chat'

/** What messages that aren't texts are called. */
export const kindNames: Partial<Record<ChatKind, string>> = {
  [ChatKind.picture]: '[图片]',
  [ChatKind.video]: '[视频]',
  [ChatKind.goods]: '[商品]',
  [ChatKind.shop]: '[店铺]',
  [ChatKind.order]: '[订单]',
  [ChatKind.afterSales]: '[售后单]',
}

export const kindName = (type: CodeOf<ChatKind>) => kindNames[Number(type) as ChatKind]

/** The start of a long text. An emoji isn't cut in two. */
export const startOf = (text: string) =>
  text.length > 18 ? `${text.slice(0, 17).replace(/[\ud800-\udbff]$/, '')}...` : text

/** The last message of a conversation, in one line. */
export const chatPreview = ({
  recordType,
  recordContent,
}: Pick<ChatRecord, 'recordType' | 'recordContent'>) =>
  is(recordType, ChatKind.text) ? startOf(recordContent) : (kindName(recordType) ?? '')
