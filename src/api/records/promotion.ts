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

/** What a buyer's draw in a raffle has brought. */
export interface PrizeDrawResult {
  /** Of the draw, not of its raffle. */
  id?: Id
  drawStatus?: DrawStatus | null
  winningPrizeId?: Id | null
  /** Name and picture of the prize. */
  prize?: string | null
  prizeUrl?: string | null
  drawTime?: string | null
}

/** A raffle of the buyer's service centre, as he sees it. */
export interface ClientRaffle extends Omit<PrizeDrawResult, 'id' | 'winningPrizeId'> {
  id: Id
  raffleName: string
  /** Its banner. */
  raffleUrl?: string | null
  raffleType: CodeOf<RaffleType>
  /** What the buyer has ordered for while it ran, and what he still lacks. */
  activityAmount?: number | string | null
  missingAmount?: number | string | null
  /** Any number but 0 says that he has ordered for enough, or that he is on the list. */
  fullAmountFlag?: number | string | null
  importFlag?: number | string | null
  /** First and last day of what he orders that counts. */
  activityBeginDate?: string | null
  activityEndDate?: string | null
  raffleBeginDate?: string | null
  /** Seconds until the buyers can draw. */
  countdownTimeDiff?: number | string | null
  /** The rules, as HTML. */
  description?: string | null
  prizeList?: ClientRafflePrize[] | null
  /** Those who have won lately. */
  winningParticipantList?: WinningParticipant[] | null
}

export interface ClientRafflePrize {
  id: Id
  prize?: string | null
  prizeUrl?: string | null
  description?: string | null
}

export interface WinningParticipant {
  /** His service centre. */
  serviceProviderName?: string | null
  mobile?: number | string | null
  prize?: string | null
  drawTime?: string | null
}

/** What a field of the Kelbo lottery holds. */
export enum PrizeType {
  none = 0,
  item = 1,
  kelbo = 2,
}

/** The board of the Kelbo lottery. */
export interface LotteryBoard {
  /** Eight of them. */
  prizeDtos: { prizeType: CodeOf<PrizeType>; prize: string }[]
  /** How often the buyer can still draw. */
  lotteryNum?: number | string | null
  raffleName: string
  raffleDate: string
  raffleRemark: string
}

/** Who has won in the Kelbo lottery lately. */
export interface LotteryWinner {
  buyerName?: string | null
  prize: string
}

/** What a buyer has drawn in the Kelbo lottery. */
export interface LotteryRecord {
  raffleDate: string
  prize: string
  /** The prize is void. */
  ifInvalid?: CodeOf<0 | 1>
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

/** The activities in which a buyer has bought something. The flags stand at the top level of the reply. */
export interface ActivityReply {
  data: ActivityProcess[] | null
  hasActivity?: YesOrNo
  /** There are more than those that are told. */
  over3Flag?: YesOrNo
}

/** Of these any value but a plain no is a yes. */
type YesOrNo = boolean | CodeOf<0 | 1> | null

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
interface FilledTier extends RewardSetting {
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
