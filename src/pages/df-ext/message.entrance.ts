import type { AiChatRecord, ChatRecord } from '@/api/records/chat'
import { AIN } from '@/env'
import { ReadyData } from '@/norvane-df/start/ReadyData'
import { useUserStore } from '@/norvane-df/store'
import { getToken } from '@/norvane-df/token'
import { brokerUrl } from '@/norvane-df/utils/im/brokerUrl'
import { messageCore, statusChanged } from '@/norvane-df/utils/im/message.core'
import { events } from '@/shell'
// Counts what sellers write, wherever the buyer is.
import '@/util/conversations'

/** The buyer's topics, each followed by the buyer's id, and what the app hears of their messages. */
const topics = [
  {
    topic: 'chat/',
    refusal: '订阅主题失败',
    tell(record: unknown) {
      events.emit('new_message_received', record as ChatRecord)
      events.emit('unread_count_changed')
    },
  },
  {
    topic: 'aichat/',
    refusal: '订阅AI主题失败',
    tell: (record: unknown) => events.emit('new_AI_message_received', record as AiChatRecord),
  },
  {
    topic: 'buyer_seller_chat/toBuyer/',
    refusal: '订阅商家主题失败',
    tell: (record: unknown) => events.emit('new_seller_message_received', record as ChatRecord),
  },
]

/** Whose channel is open: the token, the buyer, the user name and the service centre. */
let lastLogin = ''
let stopWaiting = () => {}

/**
 * Keeps the message channel of the signed-in buyer. Pages don't use the channel; they listen to the
 * events that its messages become.
 */
export const MessageEntrance = new ReadyData(openChannel)

const followLogin = () => void MessageEntrance.reload()
events.on('userLogOut', followLogin)
events.on('tokenRefresh', followLogin)

/** Settles with the first answer to a subscription. A channel that fits the login is left as it is. */
async function openChannel(): Promise<void> {
  const token = getToken()
  const { user, buyer } = useUserStore()
  if (!token || !user.userName) {
    await closeChannel()
    throw { success: false, message: '无用户信息' }
  }
  if (!buyer.id) return closeChannel()

  const login = [token, buyer.id, user.userName, buyer.serviceProviderId].join('\n')
  if (login === lastLogin) return
  void closeChannel()
  const subscribed = subscribeWhenConnected(login, buyer.id)
  const account = { clientId: `${AIN}:${buyer.id}`, username: user.userName, password: token }
  messageCore.connect(brokerUrl(), account).catch(failure => console.warn('Message channel:', failure))
  return subscribed
}

function closeChannel() {
  stopWaiting()
  lastLogin = ''
  return messageCore.close().then(() => {})
}

/** The connection may come late, and may break before the broker has confirmed every topic. */
function subscribeWhenConnected(login: string, buyerId: number) {
  const missing = new Set(topics)
  return new Promise<void>((resolve, reject) => {
    stopWaiting = events.on(statusChanged, (connected: boolean) => {
      if (!connected) return
      lastLogin = login
      for (const row of missing) {
        messageCore
          .subscribe(row.topic + buyerId, { qos: 2 }, record => record && row.tell(record))
          .then(
            () => {
              missing.delete(row)
              resolve()
            },
            () => reject({ success: false, message: row.refusal }),
          )
      }
    })
  })
}
