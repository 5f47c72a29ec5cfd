import { shallowRef } from 'vue'
import type { Id } from '@/api'
import { isNewer, isNonZero, isSameId } from '@/api/codes'
import type { ChatConversation, ChatRecord } from '@/api/records/chat'
import { $http, quietly } from '@/norvane-df/request'
import { getToken } from '@/norvane-df/token'
import { currentPage, events, setTabBadge, storage } from '@/shell'
import { chatPreview } from './chatKinds'
import { unreadCount } from './counts'
import { joined } from './joined'
import { onlyLatest } from './onlyLatest'

const key = 'chatSellerMessageList'
storage.spare(key)

/**
 * The buyer's conversations with sellers, as the back end last told them and as he has changed them since. The phone
 * keeps them, so that they show at once.
 */
export const conversations = shallowRef(storage.get<ChatConversation[]>(key) ?? [])

/** Whether a conversation stands above the others: by whatever isn't a plain no. */
export const isPinned = ({ topFlag }: ChatConversation) => isNonZero(topFlag)

export const findConversation = (sellerId?: Id) =>
  conversations.value.find(row => isSameId(row.sellerId, sellerId))

/**
 * As many as anybody sees before the back end has answered, beside those that are unread or pinned. Thousands would take
 * long to write with each message.
 */
const kept = 100
const isKept = (row: ChatConversation, index: number) => index < kept || row.unReadCount > 0 || isPinned(row)

function keep(rows: ChatConversation[]) {
  conversations.value = rows
  storage.set(key, rows.length ? rows.filter(isKept) : undefined)
  showCount()
}

/** Changes what is known of a conversation. One that the back end hasn't told of yet comes with its next answer. */
export const changeConversation = (sellerId: Id, change: Partial<ChatConversation>) =>
  keep(conversations.value.map(row => (isSameId(row.sellerId, sellerId) ? { ...row, ...change } : row)))

/** What the buyer has written to a seller is the last message now, and the conversation the latest one. */
export function noteSent(sellerId: Id, { recordId, recordType, recordContent }: LastMessage) {
  const message = chatPreview({ recordType, recordContent })
  changeConversation(sellerId, { recordId, recordType, recordContent, message })
  keep(conversations.value.toSorted((one, other) => (isNewer(one.recordId, other.recordId) ? -1 : 1)))
}
type LastMessage = Pick<ChatRecord, 'recordId' | 'recordType' | 'recordContent'>

/** The tabs that tell how much is unread. */
const marked = new Set<number>()

/** The list of conversations marks the second tab, everything else the first. */
function showCount() {
  marked.add(currentPage()?.row.path === '/pages/module/communication/chat-list' ? 1 : 0)
  const text = unreadCount(conversations.value.reduce((sum, { unReadCount }) => sum + unReadCount, 0))
  // What stands on the other one would be wrong from now on.
  marked.forEach(tab => setTabBadge(tab, text))
  if (!text) marked.clear()
}

/** What the back end is being told of reading. It is asked after that. */
let told: Promise<unknown> = Promise.resolve()
/** How many answers are on their way. */
let asking = 0

const ask = onlyLatest(async (call: typeof $http | typeof quietly) => {
  await told
  return call('csSeller.getChatMessageList')
})

/** Fills in what a conversation may lack. */
const readRow = (row: ChatConversation): ChatConversation => ({
  ...row,
  sellerNo: row.sellerNo ?? '',
  unReadCount: Number(row.unReadCount) || 0,
  message: chatPreview(row),
})

/** Those that haven't changed stay the same records, so that they aren't drawn again. */
function asBefore(rows: ChatConversation[]) {
  const known = new Map(conversations.value.map(row => [row.sellerId, row]))
  return rows.map(row => {
    const before = known.get(row.sellerId)
    const names = Object.keys({ ...row, ...before }) as (keyof ChatConversation)[]
    return before && names.every(name => row[name] === before[name]) ? before : row
  })
}

/** Asks the back end for them, `quietly` where nobody looks at them. */
export async function renewConversations(call: typeof $http | typeof quietly = $http) {
  renewSoon.cancel()
  if (!getToken()) return
  asking++
  try {
    const reply = await ask(call)
    if (reply) keep(asBefore((reply.data ?? []).map(readRow)))
  } finally {
    asking--
  }
}

/** News often come several at once, and the list can be long. What is known of already shows meanwhile. */
const renewSoon = joined(() => renewConversations(quietly), 200, 1000)

/** Tells the back end that the buyer has read what a seller has written, or hasn't. */
export async function markConversation(sellerId: Id, isRead: boolean, tells?: 'never') {
  const call = $http('csSeller.getChatRead', {}, {}, [Number(isRead), sellerId], '', tells)
  told = Promise.allSettled([told, call])
  // The answer that is on its way may not know of it.
  if (asking) void renewConversations(quietly)
  await call
  changeConversation(sellerId, { unReadCount: isRead ? 0 : 1 })
}

/** The buyer sees them now: the number goes at once, everywhere. */
export async function readConversation(sellerId?: Id) {
  if (!sellerId || !getToken()) return
  changeConversation(sellerId, { unReadCount: 0 })
  await markConversation(sellerId, true, 'never').catch(() => {})
}

/** What a seller writes counts wherever the buyer is. */
events.on('new_seller_message_received', ({ sellerId, recordId, recordType, recordContent }) => {
  const row = findConversation(sellerId)
  if (row && isNewer(recordId, row.recordId))
    changeConversation(row.sellerId, {
      recordContent,
      message: chatPreview({ recordType, recordContent }),
      unReadCount: row.unReadCount + 1,
    })
  renewSoon()
})
// A broker that has restarted has lost what it kept for this phone.
events.on('message_channel_connect_status_changed', connected => connected && renewSoon())

events.on('userLogOut', () => {
  ask.forget()
  renewSoon.cancel()
  keep([])
})
