import type { MqttClient } from 'mqtt'

/** Whose connection lasts no longer, in milliseconds, has been put out. */
const brief = 30_000

/**
 * All phones of a buyer have the id that the back end knows him by, and the broker puts one out when another comes in.
 * Who is put out twice goes on under an id of his own, so that every phone hears everything at once. If the broker
 * doesn't take that, they go on taking turns.
 */
export function stepAside(client: MqttClient) {
  const { options } = client
  const { clientId, clean } = options
  let since = 0
  let cuts = 0
  client.on('connect', () => (since = Date.now()))
  client.on('close', () => {
    if (!since) return
    cuts = Date.now() - since < brief ? cuts + 1 : 0
    since = 0
    if (cuts !== 2) return
    const own = crypto.getRandomValues(new Uint32Array(2)).join('-')
    // Nothing is kept for an id that won't come again.
    Object.assign(options, { clientId: `${clientId}:${own}`, clean: true })
  })

  const goBack = () => Object.assign(options, { clientId, clean })
  client.on('error', error => 'code' in error && goBack())
  client.on('packetreceive', packet => {
    if (options.clientId === clientId || packet.cmd !== 'suback') return
    if (!packet.granted.some(answer => Number(answer) > 2)) return
    goBack()
    client.reconnect()
  })
}
