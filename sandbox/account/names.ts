import dayjs from 'dayjs'
import { buyerState, type Buyer } from '../buyer'
import { now } from '../clock'

/** When a buyer last changed the real name. */
const renamings = buyerState('renamings', (): { last?: number } => ({}))

/** It can be changed once in half a year. */
export function mayRename(buyer: Buyer) {
  const { last } = renamings(buyer)
  return !last || dayjs(last).isBefore(dayjs(now(buyer.world)).subtract(6, 'month'))
}

export function rename(buyer: Buyer, name: string) {
  buyer.profile.name = name
  renamings(buyer).last = now(buyer.world)
}
