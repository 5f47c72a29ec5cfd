import type { CodeOf } from '../codes'
import type { Id } from '../entry'
import type { Price } from './goods'

/** Who may draw in a raffle of a service centre: whoever has ordered for enough, or is on its list. */
export enum RaffleType {
  byAmount = 1,
  byList = 2,
}

/** What has come of a buyer's draw. Without one there was none. */
export type DrawStatus = 'no_draw' | 'winning' | 'no_winning'

/** What a field of the Kelbo lottery holds. */
export enum PrizeType {
  none = 0,
  item = 1,
  kelbo = 2,
}

/** How an activity stands that rewards what is bought. With any other code it has ended. */
export enum ActivityProcessStatus {
  running = 20,
}

/** An activity that rewards what is bought meanwhile, with how far the buyer has come. */
export interface ActivityProcess {
  id: Id
  title: string
  /** Yuan that the buyer has bought for. */
  broughtAmount: Price
  /** Milliseconds that are left, in spite of the name. */
  endDays: number | string
  status: number | string
  beginTime: string
  endTime: string
  rewardSettingList?: RewardSetting[] | null
}

/** What a buyer gets who has bought for an amount. */
export interface RewardSetting {
  fullAmount: Price
  /** The reward. */
  detailsBar: string
  isCompleted: CodeOf<0 | 1>
  /** Yuan that are still missing. */
  gapAmount: Price
}

/** A tier with how far the bar that leads to it is filled. */
export interface FilledTier extends RewardSetting {
  percentage: string
}

/** An activity as the pages of the activity centre hand it on. */
export interface FilledActivity extends ActivityProcess {
  rewardSettingList: FilledTier[]
  /** When it ends, by the clock of this phone. */
  end: number
}

/** The rules of such an activity. */
export interface ActivityRule {
  title: string
  /** HTML. */
  content: string
  beginTime?: string | null
  endTime?: string | null
}
