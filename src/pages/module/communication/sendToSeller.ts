import { isSameId } from '@/api/codes'
import type { ChatRecord, ChatSendBody } from '@/api/records/chat'
import { newSender } from '@/components/chat/newSender'
import { $http } from '@/norvane-df/request'
import { events } from '@/shell'
import { findConversation, noteSent } from '@/util/conversations'

const send = newSender({
  post: (body: ChatSendBody) => $http('csSeller.getChatSend', body),
  latest: ({ sellerId }) => $http('csSeller.getChatAhead', { sellerId, limitNum: 30 }),
  isOwn: ({ senderId, sellerId }: ChatRecord) => !isSameId(senderId, sellerId),
})

/** Sends a message to a seller. An open chat with him hears of it by the event "recordContent". */
export async function sendToSeller(
  body: ChatSendBody,
  newest = findConversation(body.sellerId)?.recordId,
): Promise<void> {
  const record = { ...body, sellerId: Number(body.sellerId), ...(await send(body, newest)) }
  noteSent(body.sellerId, record)
  events.emit('recordContent', record)
}
