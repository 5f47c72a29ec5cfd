import type { CodeOf, Flag } from '../codes'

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

/** What has brought or cost Kelbo. The dictionary "kelbo_source" knows further sources. */
export enum KelboSource {
  friendRegistered = 7,
  friendOrdered = 10,
}

export enum KelboMove {
  gained = 1,
  used = 2,
}

/** One movement of Kelbo. */
export interface KelboLedgerEntry {
  /** A code of the dictionary "kelbo_source". */
  kelboSource: string | number
  getOrUse: CodeOf<KelboMove>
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
  kelboBuyerDetail: { rows: KelboLedgerEntry[]; lastPage: boolean } | null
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

/** What signing in for today has brought. */
export interface SignIn {
  /** This call has recorded it; otherwise an earlier one had. */
  ifSign: Flag
  /** The days in a row, within a cycle of `consecutiveDay` days. */
  accumulateDayNum: number
  consecutiveDay: number
  /** Kelbo for today. */
  dayNum: number
}

/** A friend whom the buyer has recommended the market to. */
export interface ReferralRecord {
  avatar: string
  userName: string
  phoneNumber: string
  /** Kelbo for the friend's registration, and for the first order. */
  recommendNum: number
  recommendOrderNum: number
}
