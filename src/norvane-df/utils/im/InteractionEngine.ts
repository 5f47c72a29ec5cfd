import type { LiveRoomMessage } from '@/api/records/live'
import { brokerUrl } from './brokerUrl'
import { WorkerClient } from './WorkerClient'

/** What an engine can tell. */
export enum InteractionEventNames {
  Message = 'message',
  /** Messages come again after a lost connection. Those sent meanwhile don't. */
  Rejoin = 'rejoin',
}

interface Group {
  groupId: string
  broadCastType: number
}

/** What a viewer hands over. This service needs no more than the group. */
interface Viewer extends Group {
  userNick: string
  userAvatar: string
  broadCastStatistics: boolean
}

interface Handlers {
  [InteractionEventNames.Message]: (message: LiveRoomMessage) => unknown
  [InteractionEventNames.Rejoin]: () => unknown
}

/**
 * The service of live messages: it brings those of a show's group, to which only the back end can send. This one speaks to
 * the app's own message broker, which knows a viewer by his token. Whoever has another service puts its client in place
 * of this file; `useLiveMessages` is all that uses it. Each page or window has an engine of its own with a connection of
 * its own, of which `messageCore` knows nothing.
 */
export class InteractionEngine {
  private client?: WorkerClient
  private group?: Group
  private handlers: Partial<Handlers> = {}

  /** Connects with the token that the back end has given for the show. */
  async auth(accessToken: string): Promise<void> {
    void this.logout()
    const client = new WorkerClient(
      connected => {
        if (connected && this.client === client && this.group)
          this.enter().then(
            () => this.client === client && this.handlers.rejoin?.(),
            error => console.warn('The show was not joined again:', error),
          )
      },
      (_topic, payload) => this.client === client && this.handlers.message?.(JSON.parse(payload)),
    )
    this.client = client
    try {
      await client.connect(brokerUrl(), {
        clientId: `live:${crypto.getRandomValues(new Uint32Array(2)).join('-')}`,
        username: 'live',
        password: accessToken,
        protocolVersion: 4,
        keepalive: 20,
        // Who joins again asks how the show stands. What has been said meanwhile is of no use.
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

  /** From then on messages come, also after a lost connection. */
  joinGroup(viewer: Viewer): Promise<void> {
    this.group = viewer
    return this.enter()
  }

  private async enter() {
    if (this.group) await this.client?.call('subscribe', topicOf(this.group), { qos: 1 })
  }

  /** There is one handler of each event at the most. */
  on<Name extends InteractionEventNames>(name: Name, handler: Handlers[Name]) {
    this.handlers[name] = handler
  }

  async leaveGroup(group: Group): Promise<void> {
    this.group = undefined
    await this.client?.call('unsubscribe', topicOf(group))
  }

  /** Ends the connection, or the attempts to get one. */
  async logout(): Promise<void> {
    const { client } = this
    this.client = this.group = undefined
    await client?.end()
  }
}

const topicOf = ({ groupId }: Group) => `live/${groupId}`
