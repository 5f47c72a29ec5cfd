import { is, isNonZero } from '@/api/codes'
import type { ActivityProcess, ActivityReply, FilledActivity } from '@/api/records/promotion'

/** The activities that the buyer takes part in, and whether there are more than are told. */
export const runningActivities = ({ hasActivity, over3Flag, data }: ActivityReply) => ({
  list: isNonZero(hasActivity) ? (data ?? []).map(fillTiers) : [],
  hasMore: isNonZero(over3Flag),
})

/** The last tier that has been reached tells exactly how far the buyer is: with more than 100 % on the way to the next. */
export function fillTiers(activity: ActivityProcess): FilledActivity {
  const tiers = activity.rewardSettingList ?? []
  const next = tiers.findIndex(({ isCompleted }) => is(isCompleted, 0))
  return {
    ...activity,
    end: Date.now() + Number(activity.endDays),
    rewardSettingList: tiers.map((tier, index) => {
      const ratio = (Number(activity.broughtAmount) / Number(tier.fullAmount)) * 100
      const isReached = ratio >= 100 && !is(tier.isCompleted, 0)
      const percentage = index === next - 1 ? `${ratio.toFixed(2)}%` : isReached ? '100%' : '0%'
      return { ...tier, percentage }
    }),
  }
}
