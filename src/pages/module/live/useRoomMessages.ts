import type { Id } from '@/api'
import { quietly } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { getToken } from '@/norvane-df/token'
import { events, onLoad, onUnload } from '@/shell'
import { useLiveMessages } from '@/util/useLiveMessages'
import { hear, type RoomSteps } from './roomMessages'

/** Has a room hear the messages of its show, for as long as it is open. Then the back end is told that the buyer goes. */
export function useRoomMessages(
  activityId: Id,
  room: Omit<RoomSteps, 'getNewPrice' | 'emit'> & { renewExplained: () => unknown },
) {
  if (!activityId) return

  async function getNewPrice(goodsId: Id) {
    const news = await quietly('live.getNewPrice', {}, {}, [goodsId, activityId])
    if (news) events.emit('price_update', { goodsId, priceList: news.data })
  }
  function catchUp() {
    room.renewExplained()
    return room.getLiveList()
  }
  const steps: RoomSteps = { ...room, getNewPrice, emit: events.emit }
  const { mobile } = useUserStore().buyer
  const { join } = useLiveMessages(message => hear(steps, message), catchUp, mobile)

  onLoad(() => join(activityId))
  onUnload(() => getToken() && quietly('live.liveActivityLeave', { id: activityId }))
}
