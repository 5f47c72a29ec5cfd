import '../../../olderBrowsers'
import {
  connect,
  type IClientOptions,
  type IClientPublishOptions,
  type IClientSubscribeOptions,
  type MqttClient,
} from 'mqtt'
import { stepAside } from './stepAside'

type Done = (error?: Error | null, result?: unknown) => void

export interface Answer {
  type: 'answer'
  id: number
  error?: Error | null
  result?: unknown
}

/** What the page is told: how a call has ended, and what happens unasked. */
export type ClientNews =
  Answer | { type: 'status'; connected: boolean } | { type: 'message'; topic: string; payload: string }

const tell = (news: ClientNews) => self.postMessage(news)

let client: MqttClient

/** What the page may ask for, "connect" first. Only the first call of `done` counts. */
const calls = {
  /** Gives the first acknowledgement, unless the client fails before that. It keeps trying in any case. */
  connect(url: string, options: IClientOptions, done: Done) {
    client = connect(url, options)
    if (!options.clean) stepAside(client)
    // The status goes first: whoever gets the answer may go on at once.
    client.on('connect', acknowledgement => {
      tell({ type: 'status', connected: true })
      done(null, acknowledgement)
    })
    client.on('close', () => {
      tell({ type: 'status', connected: false })
      // In a browser an unreachable broker shows in nothing else.
      done(new Error(`The connection to ${url} was closed.`))
    })
    client.on('error', error => done(error))
    client.on('message', (topic, payload) => tell({ type: 'message', topic, payload: payload.toString() }))
  },
  reconnect(done: Done) {
    client.reconnect()
    done()
  },
  subscribe(topic: string, options: IClientSubscribeOptions, done: Done) {
    // Without `resubscribe` the client wouldn't ask the broker again for a topic that it knows.
    client.subscribe(Object.assign({ [topic]: options }, { resubscribe: true }), error => done(error))
  },
  unsubscribe(topic: string, done: Done) {
    client.unsubscribe(topic, error => done(error))
  },
  publish(topic: string, payload: string, options: IClientPublishOptions, done: Done) {
    client.publish(topic, payload, options, error => done(error))
  },
  /** Pending work is completed first. */
  end(done: Done) {
    client.end(!client.connected, () => done())
  },
}

export type ClientCalls = typeof calls

self.onmessage = ({
  data: [id, name, ...values],
}: MessageEvent<[number, keyof ClientCalls, ...unknown[]]>) => {
  const call = calls[name] as (...values: unknown[]) => void
  const done: Done = (error, result) => tell({ type: 'answer', id, error, result })
  call(...values, done)
}

// A browser loads its dictionary with the first of these, for all threads. The page needs it for its first message to the
// user, and would stand still for a tenth of a second on a slow phone.
export const words = 'Segmenter' in Intl && new Intl.Segmenter('zh', { granularity: 'word' })
