import type { ReturnParcel } from '../../src/api/records/aftersales'
import { now } from '../clock'
import type { OrderLine, ShopOrder } from './order'

/** 1: refund; 2: return and refund; 3: replenishment; 4: repair; 7: exchange. */
export type CaseType = 1 | 2 | 3 | 4 | 7

/**
 * 5: to be reviewed; 7: refused; 10: being handled; 12: on its way to the seller; 14: to be received; 15: finished;
 * 20: cancelled.
 */
export type CaseState = 5 | 7 | 10 | 12 | 14 | 15 | 20

/** Some units of an ordered line that a buyer complains of. The amount is in cents. */
export interface CaseLine {
  line: OrderLine
  count: number
  amount: number
  kelbo: number
}

/** What somebody did about a case. */
export interface CaseEntry {
  action: string
  text: string
  remark: string
  time: number
}

export interface Case {
  id: number
  no: string
  order: ShopOrder
  type: CaseType
  /** The whole order's money is to come back before the goods have arrived. */
  isQuick: boolean
  /** A key of the dictionary of reasons for its type. */
  reason: string
  remark: string
  lines: CaseLine[]
  photoIds: number[]
  state: CaseState
  isPlatformAsked: boolean
  /** The latest first. */
  entries: CaseEntry[]
  returned: ReturnParcel[]
  times: { created: number; returned?: number; sentAgain?: number; refunded?: number }
  cancelReason: string
  /** Its goods have been put on the list of what to order again. */
  isListedAgain: boolean
}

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
    state: 5,
    isPlatformAsked: false,
    entries: [],
    returned: [],
    times: { created: now(world) },
    cancelReason: '',
    isListedAgain: false,
  }
  note(item, 'CREATE', '买家提交了售后申请', terms.remark)
  return item
}
