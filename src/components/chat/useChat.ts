import { shallowReactive } from 'vue'
import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import { onEvent, onShow, usePage } from '@/shell'
import { useJoined } from '@/util/joined'
import { hasPlace, isBelow, isPutHere, merge, readable, type History, type Written } from './history'
import { ownTimes } from './ownTimes'

interface Page<Message> {
  /** The oldest first. */
  data?: (Message | null)[] | null
  /** There are none beyond in the direction that was asked for. */
  noMoreFlag?: boolean
}

type Tells = false | 'never'

interface Source<Message> {
  /** Asks for the newest messages, or for those before one. `tells` is the last value of `$http`. */
  before: (recordId?: Id, tells?: Tells) => Promise<Page<Message>>
  /** Asks for those after one. Only a chat that opens at a found message needs it. */
  after?: (recordId: Id) => Promise<Page<Message>>
  /** The message to open at. */
  found?: Message
}

/** What the list is to bring into sight: the newest message, one that has just arrived, or a found one. */
export interface Wish {
  what: 'newest' | 'arrival' | 'found'
}

export interface Chat<Message = unknown> extends History<Message> {
  /** Which page is on its way. */
  loading?: 'first' | 'older' | 'newer'
  /** The first page has failed; `open` asks again. */
  failed: boolean
  /** Further pages have come. */
  isExtended: boolean
  /** Something new has arrived below what the buyer is reading. */
  hasNews: boolean
  found?: Message
  wish?: Wish
  open(): Promise<void>
  loadOlder(): Promise<void>
  loadNewer(): Promise<void>
  /** Asks for what has been written meanwhile. */
  catchUp(): Promise<void>
  /** Takes a message that has arrived, or one that the buyer has just sent. */
  add(message: Message, isOwn?: boolean): void
  /** Takes one that somebody else has written, and the question before it that the buyer may have put elsewhere. */
  takeAnswer(message: Message): void
  showNewest(): void
  /** Lets go of what lies far above the newest messages. It comes again with its page. */
  dropOldest(): void
  /** Asks for the newest messages. */
  latest(tells?: Tells): Promise<Message[]>
  /** The id of the last message of all, 0 without any. Where it isn't known it is asked for; a refusal isn't told. */
  newestId(): Promise<Id>
}

/**
 * The messages of a chat, which `ChatList` draws and asks for:
 *
 *     const chat = useChat({ before: messageId => $http('service.getChatEnter', { messageId }) })
 *     onEvent('new_message_received', chat.takeAnswer)
 *
 * They are loaded from the newest one backwards, and each shows once, wherever it comes from. What was written while the
 * page lay below another one, or without a connection, is asked for when it is back.
 */
export function useChat<Message extends Written>({ before, after, found }: Source<Message>): Chat<Message> {
  const chat: Chat<Message> = shallowReactive({
    messages: [],
    hasOlder: true,
    hasNewer: false,
    failed: false,
    isExtended: false,
    hasNews: false,
    found,
    open,
    loadOlder,
    loadNewer,
    catchUp,
    add,
    takeAnswer,
    showNewest: () => void (chat.wish = { what: 'newest' }),
    dropOldest,
    latest,
    newestId,
  })
  let isOpen = false
  const times = ownTimes()

  async function read(call: Promise<Page<Message>>) {
    const { data, noMoreFlag } = await call
    const messages = readable(data)
    chat.messages = times.correct(chat.messages, messages)
    return { messages, isLast: Boolean(noMoreFlag) || !messages.length }
  }

  /** One page at a time. */
  async function load(which: Chat['loading'], step: () => Promise<void>) {
    if (chat.loading) return
    chat.loading = which
    try {
      await step()
    } finally {
      chat.loading = undefined
    }
  }

  function open(tells?: Tells) {
    return load('first', async () => {
      chat.failed = false
      try {
        const { messages, isLast } = await read(before(undefined, tells))
        if (!found || messages.some(isFound)) {
          chat.messages = merge(chat.messages, messages)
          chat.hasOlder = !isLast
        } else await openAt(found)
        chat.wish = { what: found ? 'found' : 'arrival' }
        isOpen = true
      } catch (failure) {
        chat.failed = true
        throw failure
      }
    })
  }
  const isFound = ({ recordId }: Message) => isSameId(recordId, found?.recordId)

  async function openAt(message: Message) {
    const { messages, isLast } = await read(after!(message.recordId))
    const arrived = isLast ? chat.messages : []
    chat.messages = merge(merge([message], messages), arrived)
    Object.assign(chat, { hasNewer: !isLast, isExtended: true })
  }

  async function loadOlder() {
    const [oldest] = chat.messages
    if (!chat.hasOlder || !oldest) return
    await load('older', async () => {
      const { messages, isLast } = await read(before(oldest.recordId))
      chat.messages = merge(chat.messages, messages)
      Object.assign(chat, { hasOlder: !isLast, isExtended: true })
    })
  }

  async function loadNewer() {
    if (!chat.hasNewer) return
    await load('newer', async () => {
      const { messages, isLast } = await read(after!(chat.messages.at(-1)!.recordId))
      chat.messages = merge(chat.messages, messages)
      Object.assign(chat, { hasNewer: !isLast, isExtended: true })
    })
  }

  async function catchUp(tells?: Tells) {
    if (!isOpen) return open(tells)
    // What is missing comes with its page.
    if (chat.hasNewer) return
    const newest = chat.messages.at(-1)?.recordId ?? 0
    const missed = await writtenSince(newest, tells)
    const messages = merge(chat.messages, missed)
    if (messages === chat.messages) return
    chat.messages = messages
    chat.wish = { what: 'arrival' }
  }

  /** As many pages as it takes, so that there is no gap. */
  async function writtenSince(newest: Id, tells?: Tells, end?: Id): Promise<Message[]> {
    const { messages, isLast } = await read(before(end, tells))
    const isThere = isLast || !isBelow(messages[0].recordId, newest) || isSameId(messages[0].recordId, end)
    return [...(isThere ? [] : await writtenSince(newest, tells, messages[0].recordId)), ...messages]
  }

  function add(message: Message, isOwn = false) {
    if (!readable([message]).length || !hasPlace(chat, message)) return
    // The assistant's questions get their place here, and are let go of once the back end tells them.
    const isStamped = isOwn && !isPutHere(message)
    const messages = merge(chat.messages, [isStamped ? times.stamp(message) : message])
    const isNew = messages !== chat.messages
    if (!isNew && !isOwn) return
    chat.messages = messages
    chat.wish = { what: isOwn ? 'newest' : 'arrival' }
    if (isNew && isStamped && !times.isKnown()) lookForOthers()
  }

  /** What the buyer writes on another phone isn't pushed to this one. */
  function takeAnswer(message: Message) {
    add(message)
    if (isOpen && !chat.hasNewer) lookForOthers()
  }
  const lookForOthers = useJoined(() => latest('never').catch(() => {}), 200, 30_000)

  async function latest(tells?: Tells) {
    const { messages } = await read(before(undefined, tells))
    if (isOpen && !chat.hasNewer) chat.messages = merge(chat.messages, messages)
    return messages
  }

  async function newestId() {
    const messages = isOpen && !chat.hasNewer ? chat.messages : await latest(false)
    return messages.at(-1)?.recordId ?? 0
  }

  function dropOldest() {
    const { loading, messages } = chat
    const most = 100
    if (loading || messages.length <= most) return
    // What lies before it will be asked for by its id, so this has to come from the back end.
    const first = messages.findIndex(
      (message, place) => place >= messages.length - most / 2 && !isPutHere(message),
    )
    Object.assign(chat, { messages: messages.slice(first), hasOlder: true })
  }

  const page = usePage()
  onShow(() => catchUp())
  onEvent('message_channel_connect_status_changed', connected => {
    if (connected && page.shown) catchUp('never').catch(() => {})
  })

  return chat
}
