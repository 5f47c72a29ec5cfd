import { ref } from 'vue'
import { quietly } from '@/norvane-df/request'
import { getToken } from '@/norvane-df/token'
import { afterShow, events, onPullDownRefresh } from '@/shell'
import { joined } from './joined'
import { onlyLatest } from './onlyLatest'

/** The messages of the customer service that the buyer hasn't read. Only the back end counts them. */
const unreadMessages = ref(0)

/** Nobody has asked for it, so nobody hears of a failure. */
const ask = onlyLatest(() => quietly('service.getChatCount'))

/** News often come several at once, above all after a lost connection; they are asked about together. */
const countAnew = joined(async () => {
  const reply = getToken() && (await ask())
  if (reply) unreadMessages.value = Number(reply.data) || 0
}, 200)

function setToZero() {
  ask.forget()
  countAnew.cancel()
  unreadMessages.value = 0
}

events.on('unread_count_changed', countAnew)
// The channel opens with each log-in, and again after each lost connection.
events.on('message_channel_connect_status_changed', connected => connected && countAnew())
/** Goes up with each log-out, after which nothing is counted for the buyer any more. */
let login = 0
events.on('userLogOut', () => {
  login++
  setToZero()
})

/** Their number, for whatever shows it: it is counted anew when that comes into sight. */
export function useUnreadMessages() {
  afterShow(countAnew)
  onPullDownRefresh(countAnew)
  return unreadMessages
}

/** The buyer sees them now: the number goes at once, everywhere. */
export async function readMessages() {
  if (!getToken()) return
  setToZero()
  const mine = login
  await quietly('service.getChatClear')
  if (mine === login) countAnew()
}
