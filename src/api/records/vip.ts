import type { CodeOf } from '../codes'
import type { Id } from '../entry'

/** A membership level, as the VIP centre shows it. */
export interface VipLevel {
  levelId: Id
  levelName: string
  levelIcon: string
  /** Yuan that the buyer still has to buy for to reach the level that follows. */
  differAmount?: number
  nextLevelName?: string
  interestsStrList: VipRight[] | null
}

export enum VipRightType {
  kelbo = 1,
  coupons = 2,
  goods = 3,
  discounts = 4,
}

/** Something that a level brings. */
export interface VipRight {
  type: CodeOf<VipRightType>
  interestsStr: string
}
