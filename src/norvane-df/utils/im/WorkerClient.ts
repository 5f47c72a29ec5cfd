import type { IClientOptions } from 'mqtt'
import type { Answer, ClientCalls, ClientNews } from './client.worker'

type ValuesOf<Name extends keyof ClientCalls> =
  Parameters<ClientCalls[Name]> extends [...infer Values, unknown] ? Values : never

/**
 * An MQTT client in a worker of its own: its code is large, and would hold up a page that scrolls.
 * News and answers arrive in the order in which they happened.
 */
export class WorkerClient {
  connected = false
  private worker?: Worker
  private nextTry?: ReturnType<typeof setTimeout>
  private hasEnded = false
  private readonly waiting = new Map<number, (answer: Pick<Answer, 'error' | 'result'>) => void>()
  private lastId = 0

  constructor(
    private readonly onStatus: (connected: boolean) => void,
    private readonly onMessage: (topic: string, payload: string) => void,
  ) {}

  /** The first of all calls. While the worker's code can't be loaded, it is asked for again, as the broker is. */
  connect(url: string, options: IClientOptions) {
    const worker = new Worker(new URL('./client.worker.ts', import.meta.url), { type: 'module' })
    let hasSpoken = false
    worker.onmessage = ({ data }: MessageEvent<ClientNews>) => {
      hasSpoken = true
      this.hear(data)
    }
    worker.onerror = () => {
      this.dropCalls()
      if (hasSpoken || this.hasEnded) return
      worker.terminate()
      this.nextTry = setTimeout(() => this.connect(url, options).catch(() => {}), options.reconnectPeriod)
    }
    this.worker = worker
    return this.call('connect', url, options)
  }

  call<Name extends keyof ClientCalls>(name: Name, ...values: ValuesOf<Name>) {
    return new Promise<unknown>((resolve, reject) => {
      const id = ++this.lastId
      this.waiting.set(id, ({ error, result }) => (error ? reject(error) : resolve(result)))
      this.worker?.postMessage([id, name, ...values])
    })
  }

  /** Pending work is completed first, as long as the broker answers. */
  async end() {
    this.hasEnded = true
    clearTimeout(this.nextTry)
    const silence = new Promise(resolve => setTimeout(resolve, 2000))
    await Promise.race([this.call('end').catch(() => {}), silence])
    this.worker?.terminate()
    this.dropCalls()
    if (this.connected) this.hear({ type: 'status', connected: false })
  }

  private hear(news: ClientNews) {
    if (news.type === 'answer') {
      this.waiting.get(news.id)?.(news)
      this.waiting.delete(news.id)
    } else if (news.type === 'status') {
      this.connected = news.connected
      this.onStatus(news.connected)
    } else {
      this.onMessage(news.topic, news.payload)
    }
  }

  private dropCalls() {
    for (const settle of this.waiting.values()) settle({ error: new Error('The client has gone.') })
    this.waiting.clear()
  }
}
