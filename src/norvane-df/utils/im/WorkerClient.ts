import type { Answer, ClientCalls, ClientNews } from './client.worker'

type ValuesOf<Name extends keyof ClientCalls> =
  Parameters<ClientCalls[Name]> extends [...infer Values, unknown] ? Values : never

/**
 * An MQTT client in a worker of its own: its code is large, and would hold up a page that scrolls.
 * News and answers arrive in the order in which they happened.
 */
export class WorkerClient {
  connected = false
  private readonly worker = new Worker(new URL('./client.worker.ts', import.meta.url), { type: 'module' })
  private readonly waiting = new Map<number, (answer: Pick<Answer, 'error' | 'result'>) => void>()
  private lastId = 0

  constructor(
    private readonly onStatus: (connected: boolean) => void,
    private readonly onMessage: (topic: string, payload: string) => void,
  ) {
    this.worker.onmessage = ({ data }: MessageEvent<ClientNews>) => this.hear(data)
    this.worker.onerror = () => this.dropCalls()
  }

  call<Name extends keyof ClientCalls>(name: Name, ...values: ValuesOf<Name>) {
    return new Promise<unknown>((resolve, reject) => {
      const id = ++this.lastId
      this.waiting.set(id, ({ error, result }) => (error ? reject(error) : resolve(result)))
      this.worker.postMessage([id, name, ...values])
    })
  }

  /** Pending work is completed first, as long as the broker answers. */
  async end() {
    const silence = new Promise(resolve => setTimeout(resolve, 2000))
    await Promise.race([this.call('end').catch(() => {}), silence])
    this.worker.terminate()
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
