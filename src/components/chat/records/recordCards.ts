import type { Component } from 'vue'
import { ChatKind, type ChatRecord } from '@/api/records/chat'
import GoodsRecord from './GoodsRecord.vue'
import MediaRecord from './MediaRecord.vue'
import OrderRecord from './OrderRecord.vue'
import ShopRecord from './ShopRecord.vue'
import TextRecord from './TextRecord.vue'

/** What draws each kind of message, also smaller, where another one quotes it. `chatKinds` says what else they have. */
const recordCards = {
  [ChatKind.text]: TextRecord,
  [ChatKind.picture]: MediaRecord,
  [ChatKind.video]: MediaRecord,
  [ChatKind.goods]: GoodsRecord,
  [ChatKind.shop]: ShopRecord,
  [ChatKind.order]: OrderRecord,
  [ChatKind.afterSales]: OrderRecord,
} satisfies Record<ChatKind, Component>

/** `<component :is="cardOf(message)" :message />`, for a message of a kind that this app knows. */
export const cardOf = ({ recordType }: Partial<ChatRecord>) => recordCards[Number(recordType) as ChatKind]
