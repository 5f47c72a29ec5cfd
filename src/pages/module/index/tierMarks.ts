import { is } from '@/api/codes'
import type { ActivityProcess } from '@/api/records/promotion'

interface TierMarks {
  /** The buyer has got it. */
  isCompleted: boolean
  /** He has bought for as much. Only then are there lines beside it. */
  isReached: boolean
  /** The line to the next one is coloured, too. */
  isFull: boolean
}

/** What the home page tells of each tier. It shows steps, while the activity centre shows how far the buyer is exactly. */
export function tierMarks({ broughtAmount, rewardSettingList }: ActivityProcess): TierMarks[] {
  const tiers = rewardSettingList ?? []
  const isBought = (index: number) => Number(broughtAmount) >= Number(tiers[index]?.fullAmount ?? Infinity)
  return tiers.map((tier, index) => {
    const isCompleted = !is(tier.isCompleted, 0)
    return { isCompleted, isReached: isCompleted && isBought(index), isFull: isBought(index + 1) }
  })
}
