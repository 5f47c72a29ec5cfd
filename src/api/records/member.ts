import type { Code } from './goodsDetail'

/** How many orders wait for the buyer, by what they wait for. */
export interface OrderStatusNum {
  waitPayOrderNum: number
  waitSendOrderNum: number
  waitSignOrderNum: number
}

/** The buyer's account of Kelbo, the market's points. */
export interface KelboBalance {
  availableNum: number
  totalNum: number
  usedNum: number
  /** Yuan saved by paying with them. */
  saveMoney: string
}

/** One movement of Kelbo. */
export interface KelboLedgerEntry {
  /** A code of the dictionary "kelbo_source". */
  kelboSource: Code
  /** "1": gained; any other: used. */
  getOrUse: Code
  kelboNum: number
  orderNo?: string
  /** The shop's order that it belongs to, or the whole order. */
  orderId?: number
  orderInventedId?: number
  createDate: string
  updateDate: string
}

/** The movements of a month, and what they come to. */
export interface KelboMonth {
  kelboBuyerDetail: { rows: KelboLedgerEntry[]; lastPage: boolean }
  totalNum: number
  usedNum: number
}

/** The buyer's membership level, and what is missing for the next one. */
export interface MyVipLevel {
  curLevelId: number
  curLevelName: string
  levelIcon: string
  /** Yuan still to buy for. */
  differAmount?: number
  nextLevelName?: string
}
