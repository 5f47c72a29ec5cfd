/** What buyers get for friends whom they recommend the market to. */
export interface ReferralRule {
  /** Kelbo for a friend's registration, and for the first order. */
  recommendNum: number
  recommendOrderNum: number
  recommendActivityName: string
  recommendActivityBeginTime: string | null
  recommendActivityEndTime: string | null
  /** HTML. */
  recommendActivityRule: string
}
