/** A membership level, as the VIP centre shows it. */
export interface VipLevel {
  levelId: number
  levelName: string
  levelIcon: string
  /** Yuan that the buyer still has to buy for to reach the level that follows. */
  differAmount?: number
  nextLevelName?: string
  interestsStrList: VipRight[] | null
}

/** Something that a level brings: 1 Kelbo, 2 coupons, 3 goods, 4 discounts. */
export interface VipRight {
  type: number
  interestsStr: string
}
