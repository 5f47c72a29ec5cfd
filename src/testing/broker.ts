/*
 * Runs an Aedes message broker behind a WebSocket server on the local machine. Each connection is
 * wrapped as a stream and handed to the broker.
 */
import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import { Aedes, type AedesOptions } from 'aedes'
import { createWebSocketStream, WebSocketServer } from 'ws'
import { keepReleasesApart } from '../../sandbox/broker'

/** A message broker for tests. It can start again on the port of an earlier one, without its memory. */
export async function startBroker(options: AedesOptions = {}, port = 0) {
  const aedes = await Aedes.createBroker(options)
  keepReleasesApart(aedes)
  const server = new WebSocketServer({ host: '127.0.0.1', port })
  server.on('connection', socket => aedes.handle(createWebSocketStream(socket)))
  await once(server, 'listening')
  // With port 0 the system picks a free one, so the real number is known only after `listening`.
  const address = server.address() as AddressInfo

  return {
    aedes,
    server,
    port: address.port,
    host: `127.0.0.1:${address.port}`,
    publish: (topic: string, payload: string) =>
      new Promise<void>((resolve, reject) => {
        const packet = { cmd: 'publish', topic, payload, qos: 2, dup: false, retain: false } as const
        aedes.publish(packet, error => (error ? reject(error) : resolve()))
      }),
    async stop() {
      // Closing the server doesn't end open connections but waits for them, so they are cut first.
      for (const socket of server.clients) socket.terminate()
      await new Promise<void>(resolve => aedes.close(resolve))
      await new Promise(resolve => server.close(resolve))
    },
  }
}
