/*
 * Drives MessageCore end to end against real brokers that `startBroker` opens on local ports. Each
 * test gets its brokers from `brokerOf` and its clients from `newChannel`; both put their own
 * undoing into `cleanUps`, which is worked off after each test. The import of `testWorker` comes
 * first, so that its `Worker` is in place before the code under test loads. What reaches the
 * broker or a handler arrives later, hence the many `vi.waitFor`.
 */
import './testWorker'
import { afterEach, expect, test, vi } from 'vitest'
import { events } from '@/shell'
import { MessageCore, statusChanged } from './message.core'
import { startBroker } from '@/testing/broker'

const cleanUps: (() => unknown)[] = []
afterEach(async () => {
  // `splice(0)` empties the list, so nothing is undone again after the next test. The last entry
  // goes first: channels close while their broker still runs.
  for (const cleanUp of cleanUps.splice(0).toReversed()) await cleanUp()
})

async function brokerOf(...settings: Parameters<typeof startBroker>) {
  const broker = await startBroker(...settings)
  // A test may stop its broker itself, as the restart does, so `stop` is then called a second time
  // here.
  cleanUps.push(broker.stop)
  return { ...broker, url: `ws://${broker.host}` }
}

function newChannel() {
  const channel = new MessageCore()
  cleanUps.push(() => channel.close())
  return channel
}

/**
 * The default of 5000 ms would outlast `vi.waitFor`, which gives up after one second unless told
 * otherwise.
 */
const fast = { reconnectPeriod: 30 }

test('a message published by one client reaches the handlers of another', async () => {
  const { url, aedes } = await brokerOf()
  const requested = vi.fn<() => void>()
  aedes.on('subscribe', requested)
  const [shop, buyer] = [newChannel(), newChannel()]
  await shop.connect(url)
  expect(await buyer.connect(url)).toMatchObject({
    success: true,
    message: '连接成功',
    data: { returnCode: 0 },
  })
  expect(buyer.isConnected()).toBe(true)

  const told: unknown[] = []
  const first = await buyer.subscribe('chat/7', { qos: 2 }, message => told.push(['first', message]))
  const second = await buyer.subscribe('chat/7', { qos: 2 }, message => told.push(['second', message]))
  // Holds even within one millisecond, since an id is at least the last one plus 1.
  expect(second.data!.handlerId).toBeGreaterThan(first.data!.handlerId)
  // The broker is asked for each handler, even for a topic that it already delivers.
  expect(requested).toHaveBeenCalledTimes(2)

  const message = { content: '螺丝刀 ¥3' }
  await shop.publish('chat/7', message, { qos: 1 })
  await vi.waitFor(() => expect(told).toHaveLength(2))
  expect(told).toEqual([
    ['first', message],
    ['second', message],
  ])

  const released = vi.fn<() => void>()
  aedes.on('unsubscribe', released)
  // One handler is left, so the broker must not hear of this. Only the removal of the second one
  // empties the topic and sends the request, for whose answer `unsubscribe` doesn't wait.
  await buyer.unsubscribe(first.data!)
  await shop.publish('chat/7', 3, { qos: 1 })
  await vi.waitFor(() => expect(told.at(-1)).toEqual(['second', 3]))
  expect(told).toHaveLength(3)
  expect(released).not.toHaveBeenCalled()
  await buyer.unsubscribe(second.data!)
  await vi.waitFor(() => expect(released).toHaveBeenCalledOnce())
})

test('operations that make no sense are refused', async () => {
  const channel = newChannel()
  const handle = { topic: 'chat/7', handlerId: 1 }
  const notConnected = { success: false, message: '客户端未连接' }
  await expect(channel.subscribe('chat/7', { qos: 0 }, () => {})).rejects.toEqual(notConnected)
  await expect(channel.unsubscribe(handle)).rejects.toEqual(notConnected)
  await expect(channel.publish('chat/7', 1)).rejects.toEqual(notConnected)
  // The handle is checked before the connection, so an id of 0 gives this message although nobody
  // is connected.
  await expect(channel.unsubscribe({ ...handle, handlerId: 0 })).rejects.toMatchObject({
    message: '参数错误',
  })
  expect(await channel.close()).toEqual({ success: true, message: '关闭成功' })

  const { url } = await brokerOf({
    // A null in place of the subscription refuses it, while the client stays connected.
    authorizeSubscribe: (_client, _subscription, answer) => answer(null, null),
  })
  await channel.connect(url)
  await expect(channel.connect(url)).rejects.toMatchObject({ message: '已建立连接，请勿重复执行' })
  await expect(channel.subscribe('chat/7', { qos: 0 }, () => {})).rejects.toMatchObject({
    message: '订阅失败',
  })
  expect(channel.isConnected()).toBe(true)
})

test('a restart of the broker costs neither connection nor handlers', async () => {
  const broker = await brokerOf()
  const channel = newChannel()
  const told = vi.fn<() => void>()
  const states: boolean[] = []
  cleanUps.push(events.on(statusChanged, (connected: boolean) => states.push(connected)))
  await channel.connect(broker.url, fast)
  await channel.subscribe('chat/7', { qos: 2 }, told)
  await broker.stop()
  // Without this wait the next one could pass on the old connection, before its loss is noticed.
  await vi.waitFor(() => expect(channel.isConnected()).toBe(false))

  const restarted = await brokerOf({}, broker.port)
  await vi.waitFor(() => expect(channel.isConnected()).toBe(true))
  // How often the attempts in between report a state is left open.
  expect([states[0], states[1], states.at(-1)]).toEqual([true, false, true])
  // The connection may be back before the subscription is, so the message is sent until one
  // arrives. The broker sends the text as it stands, so it has to be JSON: `"back"` with its
  // quotes becomes `back`.
  await vi.waitFor(async () => {
    await restarted.publish('chat/7', '"back"')
    expect(told).toHaveBeenCalledWith('back')
  })
})

test('a login that is refused at first is tried again', async () => {
  let opened = false
  const { url } = await brokerOf({
    authenticate: (_client, _name, _password, answer) => answer(null, opened),
  })
  const channel = newChannel()
  // The promise rejects at the first refusal, yet the client stays and keeps trying. No second
  // `connect` follows here.
  await expect(channel.connect(url, fast)).rejects.toMatchObject({ message: '连接失败' })
  opened = true
  await vi.waitFor(() => expect(channel.isConnected()).toBe(true))
})

test('there are never two clients', async () => {
  // Started and stopped at once to get a port on which nobody listens for now.
  const later = await startBroker()
  await later.stop()
  const { url, aedes } = await brokerOf()
  const [entered, strayed] = [vi.fn<() => void>(), vi.fn<() => void>()]
  aedes.on('clientReady', entered)

  const channel = newChannel()
  await expect(channel.connect(`ws://${later.host}`, fast)).rejects.toMatchObject({ message: '连接失败' })
  // The failed call was wish 1, these are 2, 3 and 4. All wait for the old client to end; then 2
  // and 3 find that the latest wish is 4 and give up before they make a client.
  const answers = await Promise.allSettled([channel.connect(url), channel.connect(url), channel.connect(url)])
  expect(answers.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'fulfilled'])

  const reopened = await brokerOf({}, later.port)
  reopened.server.on('connection', strayed)
  // Five periods, 150 ms, in which a client left over from the first address would have knocked at
  // the reopened port.
  await new Promise(resolve => setTimeout(resolve, 5 * fast.reconnectPeriod))
  expect(strayed).not.toHaveBeenCalled()
  expect(entered).toHaveBeenCalledOnce()
})

/** Two phones of one buyer, and the ids under which they come, until one has come under an id of its own. */
async function twoPhones(admits: (id: string) => boolean) {
  const entered: string[] = []
  const { url, publish } = await brokerOf({
    authenticate({ id }, _name, _password, answer) {
      // Noted before the answer, so refused logins count, too.
      entered.push(id)
      answer(null, admits(id))
    },
  })
  const told: unknown[][] = [[], []]
  for (const messages of told) {
    const phone = newChannel()
    await phone.connect(url, { ...fast, clientId: 'buyer:7' })
    await phone.subscribe('chat/7', { qos: 2 }, message => messages.push(message))
  }
  // Both phones put each other out. The first is cut when the second enters, the second when the
  // first returns, then the first again: its second cut in a row, after which it comes as
  // `buyer:7:` and a suffix.
  await vi.waitFor(() => expect(entered).toContainEqual(expect.stringMatching(/^buyer:7:./)))
  return { entered, told, publish }
}

test('two phones of a buyer both hear everything', async () => {
  const { told, publish } = await twoPhones(() => true)
  // Numbers tell the messages apart. While the phones still change places one of them may miss
  // some, so it goes on until both have the same one.
  let count = 0
  await vi.waitFor(async () => {
    await publish('chat/7', `${++count}`)
    expect(told[0].filter(message => told[1].includes(message))).not.toEqual([])
  })
})

test('two phones of a buyer take turns where the broker knows only one id', async () => {
  const { entered } = await twoPhones(id => id === 'buyer:7')
  const before = entered.length
  // Skips three further logins: the common id has to turn up even after those, which shows that
  // the phones didn't stop at the refused one.
  await vi.waitFor(() => expect(entered.slice(before + 3)).toContain('buyer:7'))
})

test('closing completes what is under way, and cancels a connection that is being made', async () => {
  const { url, aedes, publish } = await brokerOf()
  const [sender, receiver] = [newChannel(), newChannel()]
  const told = vi.fn<() => void>()
  await sender.connect(url)
  await receiver.connect(url, { clientId: 'receiver' })
  await receiver.subscribe('chat/7', { qos: 2 }, told)
  // Not awaited, so that `close` begins while the QoS 2 exchange is still open.
  const sent = sender.publish('chat/7', 'last words', { qos: 2 })
  await sender.close()
  expect(await sent).toMatchObject({ success: true })
  await vi.waitFor(() => expect(told).toHaveBeenCalledWith('last words'))

  // The broker keeps the session, yet the handlers of the closed connection are gone.
  await receiver.close()
  await receiver.connect(url, { clientId: 'receiver' })
  await publish('chat/7', '"to nobody"')
  // `close` raises the wish while `connect` still waits in `endClient`, so no client is made for
  // it.
  const pending = sender.connect(url)
  await sender.close()
  await expect(pending).rejects.toMatchObject({ message: '连接失败' })
  expect(sender.isConnected()).toBe(false)
  expect(aedes.connectedClients).toBe(1)
  expect(told).toHaveBeenCalledOnce()
})

test('a broker that has fallen silent holds up nobody', async () => {
  const { url, server } = await brokerOf()
  const channel = newChannel()
  await channel.connect(url)
  // The broker no longer reads from these sockets but leaves them open, so neither an
  // acknowledgement nor a hang-up comes. A new connection isn't paused.
  for (const socket of server.clients) socket.pause()
  const sent = channel.publish('chat/7', 'unheard', { qos: 1 })
  expect(await channel.close()).toMatchObject({ success: true })
  await expect(sent).rejects.toMatchObject({ message: '发布失败' })
  expect(await channel.connect(url)).toMatchObject({ success: true })
})

test('a client whose code fails to load is made anew', async () => {
  class BrokenWorker {
    onerror?: () => void
    constructor() {
      // Fails in a later task, when whoever made the worker has had time to set `onerror`.
      setTimeout(() => this.onerror?.())
    }
    postMessage() {}
    terminate() {}
  }
  // Restores `Worker` for the next tests even if this one fails before it does so itself.
  cleanUps.push(vi.unstubAllGlobals)
  vi.stubGlobal('Worker', BrokenWorker)
  const { url } = await brokerOf()
  const channel = newChannel()
  await expect(channel.connect(url, fast)).rejects.toMatchObject({ message: '连接失败' })
  vi.unstubAllGlobals()
  await vi.waitFor(() => expect(channel.isConnected()).toBe(true))
})
