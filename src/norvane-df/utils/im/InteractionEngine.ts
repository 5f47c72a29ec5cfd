import type { LiveRoomMessage } from '@/api/records/live'
import { brokerUrl } from './brokerUrl'
import { WorkerClient } from './WorkerClient'

/** What an engine can tell. */
export enum InteractionEventNames {
  Message = 'message',
}

interface Group {
  groupId: string
}

type Hear = (message: LiveRoomMessage) => unknown

/**
 * Hears the messages of a live show's group, to which only the back end can send. Each page or window has an engine of its
 * own with a connection of its own, of which `messageCore` knows nothing. Pages take `useLiveMessages`.
 */
export class InteractionEngine {
  private client?: WorkerClient
  private group?: Group
  private hear: Hear = () => {}

  /** Connects with the token that the back end has given for the show. */
  async auth(accessToken: string): Promise<void> {
    void this.logout()
    const client = new WorkerClient(
      connected => {
        if (connected && this.client === client && this.group)
          this.enter().catch(error => console.warn('The show was not joined again:', error))
      },
      (_topic, payload) => this.client === client && this.hear(JSON.parse(payload)),
    )
    this.client = client
    try {
      await client.call('connect', brokerUrl(), {
        clientId: `live:${crypto.getRandomValues(new Uint32Array(2)).join('-')}`,
        username: 'live',
        password: accessToken,
        protocolVersion: 4,
        keepalive: 20,
        // Who joins again hears how the show stands. What has been said meanwhile is of no use.
        clean: true,
        resubscribe: false,
        reconnectPeriod: 3000,
        timerVariant: 'native',
      })
    } catch (error) {
      void client.end()
      throw error
    }
  }

  /** From then on messages come, also after a lost connection. The first tells whether the show has started or ended. */
  joinGroup(group: Group): Promise<void> {
    this.group = group
    return this.enter()
  }

  private async enter() {
    if (this.group) await this.client?.call('subscribe', topicOf(this.group), { qos: 1 })
  }

  /** There is one handler at the most. */
  on(_name: InteractionEventNames, hear: Hear) {
    this.hear = hear
  }

  async leaveGroup(): Promise<void> {
    const { client, group } = this
    this.group = undefined
    if (group) await client?.call('unsubscribe', topicOf(group))
  }

  /** Ends the connection, or the attempts to get one. */
  async logout(): Promise<void> {
    const { client } = this
    this.client = this.group = undefined
    await client?.end()
  }
}

const topicOf = ({ groupId }: Group) => `live/${groupId}`
