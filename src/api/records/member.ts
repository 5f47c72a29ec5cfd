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

/** The buyer's membership level, and what is missing for the next one. */
export interface MyVipLevel {
  curLevelId: number
  curLevelName: string
  levelIcon: string
  /** Yuan still to buy for. */
  differAmount?: number
  nextLevelName?: string
}
