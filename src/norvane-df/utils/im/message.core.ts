import type { IClientOptions, IClientPublishOptions, IClientSubscribeOptions, MqttClient } from 'mqtt'
import { events } from '@/shell'
import { Subscriptions, type MessageHandler, type SubscriptionHandle } from './subscriptions'

/** How an operation ended, whether its promise resolved or rejected. */
export interface ChannelResult<Data = unknown> {
  success: boolean
  message: string
  data?: Data
  error?: unknown
}

/** Tells on the event bus whether the broker can be reached: true or false. */
export const statusChanged = 'message_channel_connect_status_changed'

const done = { success: true, message: '执行成功' }
const notConnected = { success: false, message: '客户端未连接' }
const failed = (message: string, error: unknown) => ({ success: false, message, error })

const defaults = (): IClientOptions => ({
  keepalive: 20,
  resubscribe: true,
  clientId: `rida_${Math.random().toString(16).slice(2, 10).padEnd(8, '0')}`,
  protocolVersion: 4,
  clean: false,
  reconnectPeriod: 5000,
  // A broker that is just starting may refuse a login that it accepts a little later.
  reconnectOnConnackError: true,
  connectTimeout: 8000,
  // The default starts a worker to keep a hidden app connected. What it misses, the broker keeps for it.
  timerVariant: 'native',
})

/** The app's connection to the message broker. There is one at the most. */
export class MessageCore {
  private client?: MqttClient
  private readonly subscribes = new Subscriptions()
  /** Settles when the last client that had to go has gone. */
  private ended = Promise.resolve()
  /** Number of the latest wish to connect or to close; an earlier one that is still under way gives up. */
  private wish = 0

  /** A client that can't connect, or loses its connection, keeps trying until `close` or the next `connect`. */
  async connect(url: string, options: IClientOptions = {}): Promise<ChannelResult> {
    if (this.isConnected()) throw { success: false, message: '已建立连接，请勿重复执行' }
    const mine = ++this.wish
    try {
      const [mqtt] = await Promise.all([import('mqtt'), this.endClient()])
      if (mine !== this.wish) throw new Error('Another call has taken the place of this one.')
      const client = (this.client = mqtt.connect(url, { ...defaults(), ...options }))
      client.on('message', (topic, payload) => this.subscribes.dispatch(topic, payload.toString()))
      return { success: true, message: '连接成功', data: await firstAnswer(client) }
    } catch (error) {
      throw failed('连接失败', error)
    }
  }

  /** Doesn't wait for the next attempt. */
  reconnect() {
    this.client?.reconnect()
  }

  isConnected() {
    return Boolean(this.client?.connected)
  }

  /** The handler gets each message of the topic, decoded. A filter that ends in "#" stands for all that begins so. */
  subscribe(
    topic: string,
    options: IClientSubscribeOptions,
    callback: MessageHandler,
  ): Promise<ChannelResult<SubscriptionHandle>> {
    const { client, subscribes } = this
    if (!client?.connected) return Promise.reject(notConnected)
    const handle = { topic, handlerId: subscribes.nextHandlerId() }
    return new Promise((resolve, reject) => {
      // Without `resubscribe` the client wouldn't ask the broker again for a topic that it knows.
      client.subscribe(Object.assign({ [topic]: options }, { resubscribe: true }), error => {
        if (error) return reject(failed('订阅失败', error))
        subscribes.add(handle, callback)
        resolve({ ...done, data: handle })
      })
    })
  }

  async unsubscribe(handle: SubscriptionHandle): Promise<ChannelResult> {
    if (!handle?.topic || !handle.handlerId) throw { success: false, message: '参数错误' }
    if (!this.client?.connected) throw notConnected
    if (this.subscribes.remove(handle)) {
      this.client.unsubscribe(handle.topic, error => {
        if (error) console.warn(`Topic ${handle.topic} not unsubscribed:`, error)
      })
    }
    return done
  }

  async publish(
    topic: string,
    payload: unknown,
    options: IClientPublishOptions = {},
  ): Promise<ChannelResult> {
    if (!this.client?.connected) throw notConnected
    try {
      await this.client.publishAsync(topic, JSON.stringify(payload), options)
    } catch (error) {
      throw failed('发布失败', error)
    }
    return done
  }

  /** Ends the connection, or the attempts to get one, with all its subscriptions. */
  async close(): Promise<ChannelResult> {
    this.wish++
    await this.endClient()
    return { success: true, message: '关闭成功' }
  }

  private endClient() {
    const { client, subscribes } = this
    if (client) {
      this.client = undefined
      this.ended = end(client).then(() => subscribes.clear())
    }
    return this.ended
  }
}

/** Announces the client's state from now on. Gives its first acknowledgement, unless it fails before that. */
function firstAnswer(client: MqttClient) {
  return new Promise((resolve, reject) => {
    client.on('connect', acknowledgement => {
      resolve(acknowledgement)
      events.emit(statusChanged, true)
    })
    client.on('close', () => {
      // In a browser an unreachable broker shows in nothing else.
      reject(new Error('The connection was closed.'))
      events.emit(statusChanged, false)
    })
    client.on('error', reject)
  })
}

/** Pending work is completed first, as long as the broker answers. */
function end(client: MqttClient) {
  return new Promise<void>(resolve => {
    const silence = setTimeout(() => client.stream.destroy(), 2000)
    const gone = () => {
      clearTimeout(silence)
      resolve()
    }
    if (client.connected) client.once('close', gone)
    client.end(!client.connected, gone)
  })
}

export const messageCore = new MessageCore()
