import '@/norvane-df/utils/im/testWorker'
import type { AedesOptions } from 'aedes'
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import type { AccountUser, BuyerProfile } from '@/api/records/account'
import { useUserStore } from '@/norvane-df/store'
import { removeToken, setToken } from '@/norvane-df/token'
import { messageCore, statusChanged } from '@/norvane-df/utils/im/message.core'
import { startBroker } from '@/testing/broker'
import { events } from '@/shell'
import { MessageEntrance } from './message.entrance'

const env = vi.hoisted(() => ({ broker: '' }))
vi.mock('@/env', async load => ({
  ...(await load<typeof import('@/env')>()),
  get MESSAGE_SERVER_URL() {
    return `ws://${env.broker}/mqtt`
  },
}))

let broker: Awaited<ReturnType<typeof startBroker>>
/** Who has connected, as client id, user name and password. */
let entered: string[]
/** Every confirmed subscription. */
let topics: string[]

async function openBroker(port?: number) {
  entered = []
  topics = []
  const authenticate: AedesOptions['authenticate'] = ({ id }, userName, password, answer) => {
    entered.push(`${id} ${userName} ${password}`)
    answer(null, true)
  }
  broker = await startBroker({ authenticate }, port)
  broker.aedes.on('subscribe', subscriptions => topics.push(...subscriptions.map(({ topic }) => topic)))
  env.broker = broker.host
}

const topicsOf = (buyerId: number) => [
  `chat/${buyerId}`,
  `aichat/${buyerId}`,
  `buyer_seller_chat/toBuyer/${buyerId}`,
]

const signIn = (buyer: Partial<BuyerProfile>, token = 'token') => {
  setToken(token)
  useUserStore().SET_USER_OTHER_INFO({
    user: { userName: 'lin' } as AccountUser,
    buyer: buyer as BuyerProfile,
  })
}

function listen() {
  const heard: unknown[] = []
  for (const name of [
    'new_message_received',
    'unread_count_changed',
    'new_AI_message_received',
    'new_seller_message_received',
  ] as const) {
    onTestFinished(
      events.on(name, (...payload: unknown[]) => heard.push(payload.length ? [name, ...payload] : name)),
    )
  }
  return heard
}

beforeEach(async () => {
  setActivePinia(createPinia())
  await openBroker()
})

afterEach(async () => {
  removeToken()
  await MessageEntrance.reload().catch(() => {})
  await broker.stop()
})

test('messages to the buyer become events of the app', async () => {
  const heard = listen()
  signIn({ id: 123 })
  await MessageEntrance.reload()
  expect(entered).toEqual(['buyer:123 lin token'])
  await vi.waitFor(() => expect(topics.toSorted()).toEqual(topicsOf(123).toSorted()))

  for (const [place, topic] of topicsOf(123).entries()) {
    const before = heard.length
    await broker.publish(topic, `{"recordId":${place}}`)
    await vi.waitFor(() => expect(heard.length).toBeGreaterThan(before))
  }
  expect(heard).toEqual([
    ['new_message_received', { recordId: 0 }],
    'unread_count_changed',
    ['new_AI_message_received', { recordId: 1 }],
    ['new_seller_message_received', { recordId: 2 }],
  ])
})

test('the connection changes only with the login', async () => {
  await expect(MessageEntrance.reload()).rejects.toEqual({ success: false, message: '无用户信息' })
  signIn({})
  await MessageEntrance.reload()
  expect(entered).toEqual([])

  signIn({ id: 123, serviceProviderId: 1 })
  await MessageEntrance.reload()
  signIn({ id: 123, serviceProviderId: 1 })
  await MessageEntrance.reload()
  expect(entered).toHaveLength(1)

  signIn({ id: 123, serviceProviderId: 2 })
  await MessageEntrance.reload()
  signIn({ id: 456 }, 'other')
  await MessageEntrance.reload()
  expect(entered.slice(1)).toEqual(['buyer:123 lin token', 'buyer:456 lin other'])

  signIn({}, 'other')
  await MessageEntrance.reload()
  expect(messageCore.isConnected()).toBe(false)
  signIn({ id: 456 }, 'other')
  await MessageEntrance.reload()
  expect(messageCore.isConnected()).toBe(true)
  await vi.waitFor(() => expect(broker.aedes.connectedClients).toBe(1))
})

test('a broker that starts late still gets the subscriptions, once', async () => {
  const heard = listen()
  const lost = vi.fn<() => void>()
  onTestFinished(events.on(statusChanged, lost))
  await broker.stop()
  signIn({ id: 123 })
  void MessageEntrance.reload()
  void MessageEntrance.reload()
  await vi.waitFor(() => expect(lost).toHaveBeenCalledWith(false))

  await openBroker(broker.port)
  messageCore.reconnect()
  await MessageEntrance.ready()
  await vi.waitFor(() => expect(topics).toHaveLength(3))
  await broker.publish('aichat/123', '1')
  await broker.publish('aichat/123', '2')
  await vi.waitFor(() => expect(heard.at(-1)).toContain(2))
  expect(heard).toHaveLength(2)
})

test('a connection that breaks before the topics are confirmed gets them when it is back', async () => {
  const heard = listen()
  const { aedes, server } = broker
  const { authorizeSubscribe } = aedes
  aedes.authorizeSubscribe = () => server.clients.forEach(socket => socket.terminate())
  signIn({ id: 123 })
  await expect(MessageEntrance.reload()).rejects.toMatchObject({ message: '订阅主题失败' })

  aedes.authorizeSubscribe = authorizeSubscribe
  messageCore.reconnect()
  await vi.waitFor(() => expect(new Set(topics)).toEqual(new Set(topicsOf(123))))
  await broker.publish('aichat/123', '1')
  await vi.waitFor(() => expect(heard).toEqual([['new_AI_message_received', 1]]))
})

test('the channel closes with the log-out, and what came meanwhile is there after the next log-in', async () => {
  const heard = listen()
  signIn({ id: 123 })
  await MessageEntrance.reload()
  await vi.waitFor(() => expect(topics).toHaveLength(3))
  await useUserStore().FedLogOut()
  await vi.waitFor(() => expect(broker.aedes.connectedClients).toBe(0))

  await broker.publish('aichat/123', '1')
  await broker.publish('aichat/123', '2')
  expect(heard).toEqual([])
  signIn({ id: 123 })
  await MessageEntrance.reload()
  await vi.waitFor(() => expect(heard).toHaveLength(2))
  expect(heard).toEqual([
    ['new_AI_message_received', 1],
    ['new_AI_message_received', 2],
  ])
})
