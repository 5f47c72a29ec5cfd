export type MessageHandler = (message: unknown) => void

/** Names one handler of one topic. */
export interface SubscriptionHandle {
  topic: string
  handlerId: number
}

interface Subscription {
  /** One that ends in "#" stands for every topic that begins like it. */
  topic: string
  callbacks: { id: number; callback: MessageHandler }[]
}

const matches = (filter: string, topic: string) =>
  filter.endsWith('#') ? topic.startsWith(filter.slice(0, filter.indexOf('#'))) : filter === topic

/** Who is told of which topic. */
export class Subscriptions {
  private list: Subscription[] = []
  private lastId = 0

  /** The time of the call, or a little more: ids rise strictly. */
  nextHandlerId() {
    return (this.lastId = Math.max(Date.now(), this.lastId + 1))
  }

  add({ topic, handlerId: id }: SubscriptionHandle, callback: MessageHandler) {
    const known = this.list.find(entry => entry.topic === topic)
    if (known) known.callbacks.push({ id, callback })
    else this.list.push({ topic, callbacks: [{ id, callback }] })
  }

  /** Tells whether nobody is left who listens to the topic. */
  remove({ topic, handlerId }: SubscriptionHandle): boolean {
    const entry = this.list.find(other => other.topic === topic)
    if (!entry) return true
    entry.callbacks = entry.callbacks.filter(({ id }) => id !== handlerId)
    if (entry.callbacks.length) return false
    this.list = this.list.filter(other => other !== entry)
    return true
  }

  clear() {
    this.list = []
  }

  /** Only the first subscription that matches gets the message. One that isn't JSON is dropped. */
  dispatch(topic: string, payload: string) {
    const entry = this.list.find(({ topic: filter }) => matches(filter, topic))
    let message: unknown
    try {
      message = JSON.parse(payload)
    } catch {
      return
    }
    for (const { callback } of entry?.callbacks ?? []) {
      try {
        callback(message)
      } catch (error) {
        console.error(`A handler of "${topic}" failed:`, error)
      }
    }
  }
}
