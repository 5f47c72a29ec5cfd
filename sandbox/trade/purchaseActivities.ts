/*
 * Turns seeded spending promotions into records that show how far a buyer has got. Day offsets
 * become dates relative to the world's clock, and each record compares what the buyer paid between
 * those dates with the reward tiers. Progress is worked out anew from the order book for each
 * request.
 */
import dayjs from 'dayjs'
import { ActivityProcessStatus, type ActivityProcess } from '../../src/api/records/promotion'
import type { Buyer } from '../buyer'
import { now, writtenTime } from '../clock'
import { purchaseActivities, type PurchaseActivity } from '../seed/purchaseActivities'
import { worldState, type World } from '../world'
import { boughtFor } from './orderBook'

const ended = 30

interface DatedActivity extends PurchaseActivity {
  begin: number
  end: number
}

/**
 * With begins -3 and days 10, an activity starts at midnight three days ago and ends at 23:59:59
 * six days ahead. The second taken off keeps the end within the last day.
 */
const activities = worldState('purchaseActivities', (world): DatedActivity[] => {
  const firstDay = dayjs(now(world)).startOf('day')
  return purchaseActivities.map(activity => ({
    ...activity,
    begin: firstDay.add(activity.begins, 'day').valueOf(),
    end: firstDay
      .add(activity.begins + activity.days, 'day')
      .subtract(1, 'second')
      .valueOf(),
  }))
})

export const findActivity = (world: World, id: unknown) =>
  activities(world).find(activity => activity.id === Number(id))

function activityRecord(buyer: Buyer, activity: DatedActivity): ActivityProcess {
  const { id, name, begin, end, tiers } = activity
  const time = now(buyer.world)
  // This amount decides both isCompleted and gapAmount. The gap is rounded to two decimals against
  // floating-point residue and stops at zero.
  const broughtAmount = boughtFor(buyer, 'paid', begin, end)
  return {
    id,
    title: name,
    broughtAmount,
    endDays: Math.max(0, end - time),
    status: time <= end ? ActivityProcessStatus.running : ended,
    beginTime: writtenTime(begin),
    endTime: writtenTime(end),
    rewardSettingList: tiers.map(([fullAmount, detailsBar]) => ({
      fullAmount,
      detailsBar,
      isCompleted: broughtAmount >= fullAmount ? 1 : 0,
      gapAmount: Math.max(0, Number((fullAmount - broughtAmount).toFixed(2))),
    })),
  }
}

export const runningActivities = (buyer: Buyer) =>
  activities(buyer.world)
    .map(activity => activityRecord(buyer, activity))
    .filter(({ status }) => status === ActivityProcessStatus.running)

/** All that ran for at least a day of a month: "2024-3", or "2024-03". */
export function activitiesIn(buyer: Buyer, month: string) {
  const [year, number] = month.split('-').map(Number)
  // Date counts months from zero, so "2024-3" becomes month 2 here.
  const first = dayjs(new Date(year, number - 1, 1))
  // An activity from 25 February to 5 March overlaps both months and is listed in each.
  return activities(buyer.world)
    .filter(({ begin, end }) => end >= first.valueOf() && begin < first.add(1, 'month').valueOf())
    .map(activity => activityRecord(buyer, activity))
}
