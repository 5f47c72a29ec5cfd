import { AftersalesStage, type AftersalesType, type ReturnParcel } from '../../src/api/records/aftersales'
import { now } from '../clock'
import type { OrderLine, ShopOrder } from './order'

/** Some units of an ordered line that a buyer complains of. The amount is in cents. */
export interface CaseLine {
  line: OrderLine
  count: number
  amount: number
  kelbo: number
}

/** What somebody did about a case. */
interface CaseEntry {
  action: string
  text: string
  remark: string
  time: number
}

export interface Case {
  id: number
  no: string
  order: ShopOrder
  type: AftersalesType
  /** The whole order's money is to come back before the goods have arrived. */
  isQuick: boolean
  /** A key of the dictionary of reasons for its type. */
  reason: string
  remark: string
  lines: CaseLine[]
  photoIds: number[]
  state: AftersalesStage
  isPlatformAsked: boolean
  /** The latest first. */
  entries: CaseEntry[]
  returned: ReturnParcel[]
  times: { created: number; returned?: number; sentAgain?: number; refunded?: number }
  cancelReason: string
  /** The Kelbo that its order has earned for what was paid back. */
  unearned: number
  /** Its goods have been put on the list of what to order again. */
  isListedAgain: boolean
}

/** Nothing comes of a case that was cancelled, or refused without a word to the platform. */
export const isInVain = ({ state, isPlatformAsked }: Case) =>
  state === AftersalesStage.cancelled || (state === AftersalesStage.refused && !isPlatformAsked)

export const isGoingOn = (item: Case) => item.state !== AftersalesStage.finished && !isInVain(item)

export const worldOf = ({ order }: Case) => order.big.buyer.world

/** The cents that are asked for. An order that hasn't arrived is paid back with its freight. */
export const amountOf = ({ lines, isQuick, order }: Case) =>
  lines.reduce((sum, { amount }) => sum + amount, isQuick ? order.sums.freight : 0)

export function note(item: Case, action: string, text: string, remark = '') {
  item.entries.unshift({ action, text, remark, time: now(worldOf(item)) })
}

/** What a buyer complains of. */
export type CaseTerms = Pick<Case, 'type' | 'reason' | 'remark' | 'lines'> &
  Partial<Pick<Case, 'isQuick' | 'photoIds'>>

export function newCase(order: ShopOrder, terms: CaseTerms): Case {
  const { world } = order.big.buyer
  const id = world.nextId()
  const item: Case = {
    isQuick: false,
    photoIds: [],
    ...terms,
    id,
    no: `SH${order.no}${id % 100}`,
    order,
    state: AftersalesStage.underReview,
    isPlatformAsked: false,
    entries: [],
    returned: [],
    times: { created: now(world) },
    cancelReason: '',
    unearned: 0,
    isListedAgain: false,
  }
  note(item, 'CREATE', '买家提交了售后申请', terms.remark)
  return item
}
