import type { IClientOptions, IClientPublishOptions, IClientSubscribeOptions } from 'mqtt'
import { events } from '@/shell'
import { Subscriptions, type MessageHandler, type SubscriptionHandle } from './subscriptions'
import { WorkerClient } from './WorkerClient'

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
  // The default starts a worker to keep a hidden app connected; the client is in one already.
  timerVariant: 'native',
})

/** The app's connection to the message broker. There is one at the most. */
export class MessageCore {
  private client?: WorkerClient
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
      await this.endClient()
      if (mine !== this.wish) throw new Error('Another call has taken the place of this one.')
      this.client = new WorkerClient(
        connected => events.emit(statusChanged, connected),
        (topic, payload) => this.subscribes.dispatch(topic, payload),
      )
      const acknowledgement = await this.client.connect(url, { ...defaults(), ...options })
      return { success: true, message: '连接成功', data: acknowledgement }
    } catch (error) {
      throw failed('连接失败', error)
    }
  }

  /** Doesn't wait for the next attempt. */
  reconnect() {
    void this.client?.call('reconnect')
  }

  isConnected() {
    return Boolean(this.client?.connected)
  }

  /** The handler gets each message of the topic, decoded. A filter that ends in "#" stands for all that begins so. */
  async subscribe(
    topic: string,
    options: IClientSubscribeOptions,
    callback: MessageHandler,
  ): Promise<ChannelResult<SubscriptionHandle>> {
    if (!this.client?.connected) throw notConnected
    const handle = { topic, handlerId: this.subscribes.nextHandlerId() }
    // First, since what was published while nobody was connected comes before the answer.
    this.subscribes.add(handle, callback)
    try {
      await this.client.call('subscribe', topic, options)
    } catch (error) {
      this.subscribes.remove(handle)
      throw failed('订阅失败', error)
    }
    return { ...done, data: handle }
  }

  async unsubscribe(handle: SubscriptionHandle): Promise<ChannelResult> {
    if (!handle?.topic || !handle.handlerId) throw { success: false, message: '参数错误' }
    if (!this.client?.connected) throw notConnected
    if (this.subscribes.remove(handle)) {
      this.client
        .call('unsubscribe', handle.topic)
        .catch(error => console.warn(`Topic ${handle.topic} not unsubscribed:`, error))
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
      await this.client.call('publish', topic, JSON.stringify(payload), options)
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
      this.ended = client.end().then(() => subscribes.clear())
    }
    return this.ended
  }
}

export const messageCore = new MessageCore()
