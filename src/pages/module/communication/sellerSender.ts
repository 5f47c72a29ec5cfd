import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { ChatRecord, ChatSendBody } from '@/api/records/chat'
import { readable } from '@/components/chat/history'
import { messageSender } from '@/components/chat/messageSender'
import type { Chat } from '@/components/chat/useChat'
import { $http } from '@/norvane-df/request'
import { events } from '@/shell'
import { noteSent } from '@/util/conversations'
import { askedAhead } from '@/util/inTime'

type History = Pick<Chat<ChatRecord>, 'latest' | 'newestId'>

/**
 * Sends messages to a seller. An open chat with him hears of them by the event "recordContent". Without the `history` of
 * an open chat it's made when a sheet opens that sends him something, so that it knows his last message by then.
 */
export function sellerSender(sellerId: Id, { latest, newestId }: History = askAhead(sellerId)) {
  const { name, send, settle } = messageSender({
    name: `seller ${sellerId}`,
    post: (body: ChatSendBody) => $http('csSeller.getChatSend', body),
    latest,
    newestId,
    isOwn: (message: ChatRecord) => !isSameId(message.senderId, message.sellerId),
  })

  async function sendToSeller(content: Omit<ChatSendBody, 'sellerId'>, isTyped = false) {
    const body = { sellerId, ...content }
    const record = { ...body, ...(await send(body, isTyped)) }
    noteSent(sellerId, record)
    events.emit('recordContent', record)
  }

  return { name, send: sendToSeller, settle }
}

function askAhead(sellerId: Id): History {
  const latest = async (tells?: false | 'never') => {
    const query = { sellerId, limitNum: 30 }
    return readable((await $http('csSeller.getChatAhead', query, {}, [], false, tells)).data)
  }
  return {
    latest,
    newestId: askedAhead(async (tells): Promise<Id> => (await latest(tells ?? false)).at(-1)?.recordId ?? 0),
  }
}
