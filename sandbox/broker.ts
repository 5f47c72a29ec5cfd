import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { Aedes, type AuthenticateError, type Client } from 'aedes'
import { createWebSocketStream, WebSocketServer } from 'ws'

/** What reaches a buyer's phone: customer service, the AI assistant, and the sellers. */
export const channels = ['chat', 'aichat', 'buyer_seller_chat/toBuyer'] as const

export type Channel = (typeof channels)[number]

export interface Credentials {
  clientId: string
  userName?: string
  password?: string
}

interface Door {
  /** What a client may listen to; none: it isn't admitted. */
  topicsOf(credentials: Credentials): string[]
  /** A client has begun to listen to a topic. */
  joined(credentials: Credentials, topic: string): void
  left(credentials: Credentials): void
}

/** A message broker over WebSocket, whose clients only listen. */
export async function createBroker({ topicsOf, joined, left }: Door) {
  const admitted = new Map<Client, Credentials>()
  const aedes = await Aedes.createBroker({
    authenticate(client, userName, password, done) {
      const credentials = { clientId: client.id, userName, password: password?.toString() }
      if (topicsOf(credentials).length) {
        admitted.set(client, credentials)
        return done(null, true)
      }
      done(
        Object.assign(new Error('Bad user name or password'), { returnCode: 4 }) as AuthenticateError,
        false,
      )
    },
    authorizeSubscribe(client, subscription, done) {
      const topics = topicsOf(admitted.get(client) ?? { clientId: '' })
      done(null, topics.includes(subscription.topic) ? subscription : null)
    },
    authorizePublish: (_client, _packet, done) => done(new Error('Only the back end publishes')),
  })
  aedes.on('subscribe', (subscriptions, client) => {
    const credentials = admitted.get(client)
    for (const { topic, qos } of subscriptions) {
      // A refused subscription has the QoS 128.
      if (credentials && qos < 3) joined(credentials, topic)
    }
  })
  const leave = (client: Client) => {
    const credentials = admitted.get(client)
    if (credentials) left(credentials)
  }
  aedes.on('unsubscribe', (_topics, client) => leave(client))
  aedes.on('clientDisconnect', client => {
    leave(client)
    admitted.delete(client)
  })
  keepReleasesApart(aedes)
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 1024 * 1024 })

  return {
    accept(request: IncomingMessage, socket: Duplex, head: Buffer) {
      sockets.handleUpgrade(request, socket, head, webSocket => {
        aedes.handle(createWebSocketStream(webSocket), request)
      })
    },
    publish: (topic: string, message: unknown) =>
      new Promise<void>((resolve, reject) => {
        aedes.publish(packetOf(topic, message), error => (error ? reject(error) : resolve()))
      }),
    /** Ends the connections of those who wouldn't be admitted any more. */
    dropStrangers() {
      for (const [client, credentials] of admitted) if (!topicsOf(credentials).length) client.close()
    },
    /** Cuts every connection, as a restart does. What clients miss meanwhile is kept for them. */
    dropConnections() {
      for (const socket of sockets.clients) socket.terminate()
    },
    async close() {
      this.dropConnections()
      await new Promise<void>(resolve => aedes.close(resolve))
    },
  }
}

const packetOf = (topic: string, message: unknown) =>
  ({ cmd: 'publish', topic, payload: JSON.stringify(message), qos: 2, dup: false, retain: false }) as const

export type Broker = Awaited<ReturnType<typeof createBroker>>

interface Packet {
  cmd: string
  messageId: number
}

/**
 * Aedes tells stored packets apart by two fields that its releases of received messages lack. With two
 * of them under way at once, one message got lost and the other one came again.
 */
export function keepReleasesApart(aedes: Aedes) {
  const { persistence } = aedes as unknown as {
    persistence: { outgoingUpdate(client: unknown, packet: Packet): Promise<void> }
  }
  const update = persistence.outgoingUpdate.bind(persistence)
  persistence.outgoingUpdate = (client, packet) => {
    if (packet.cmd === 'pubrel') {
      Object.assign(packet, { brokerId: 'release', brokerCounter: packet.messageId })
    }
    return update(client, packet)
  }
}
