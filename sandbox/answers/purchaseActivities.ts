/*
 * Answers what a buyer sees of the purchase activities: those running, those of a month, and the
 * rule of a single one. The activities themselves and the buyer's progress come from the trade
 * module; here they are only cut and shaped.
 */
import { refuse, type Answers } from '../answer'
import { writtenTime } from '../clock'
import { activityRule } from '../seed/purchaseActivities'
import { activitiesIn, findActivity, runningActivities } from '../trade/purchaseActivities'

/** How far a buyer has come in the activities that reward what is bought. */
export const answers = {
  'bill.getActivityProcess': ({ buyer }) => {
    const data = runningActivities(buyer)
    return { data, hasActivity: data.length > 0 }
  },
  'me.activity': ({ buyer }) => {
    const running = runningActivities(buyer)
    // With five running, three are sent and `over3Flag` is true; with exactly three it is false.
    return { data: running.slice(0, 3), hasActivity: running.length > 0, over3Flag: running.length > 3 }
  },
  'bill.getLastMouth': ({ buyer, query }) => ({
    data: activitiesIn(buyer, query.dateStr ?? ''),
  }),
  'bill.getActivityRule': ({ world, path: [id] }) => {
    // `refuse` throws, so an unknown id never reaches the destructuring.
    const { name, begin, end } = findActivity(world, id) ?? refuse('活动不存在')
    return {
      data: {
        title: name,
        content: activityRule,
        beginTime: writtenTime(begin),
        endTime: writtenTime(end),
      },
    }
  },
} satisfies Answers
