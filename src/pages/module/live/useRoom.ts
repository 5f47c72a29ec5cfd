import { reactive, ref } from 'vue'
import { is } from '@/api/codes'
import { LiveStatus } from '@/api/records/live'
import { $http, quietly } from '@/norvane-df/request'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { back, networkType, onNetworkChange, onShow, showToastNext, usePage } from '@/shell'
import { useJoined } from '@/util/joined'
import { useFollow } from './useFollow'
import { loaded, refreshed, unknownRoom } from './roomState'
import { useGiveWay } from './useGiveWay'
import { useWatchReport } from './useWatchReport'

/** The show of a live room, kept up to date. `onRunning` hears each time it has been found running. */
export function useRoom(onRunning: () => unknown) {
  const page = usePage('/pages/module/live/live')
  const { activityId: linked } = page.query
  // The record may be another show's by the time the buyer comes back to this room.
  const query = linked ? { activityId: linked } : useExtStore().liveSellerInfo
  const { activityId } = query
  const avatar = query.sellerImageUrl || useUserStore().defaultAvatar

  const state = reactive(unknownRoom())
  const { isShop, ifCollectShop, collection } = useFollow(state)
  const reportSoon = useWatchReport(activityId)
  const giveWay = useGiveWay()
  const finish = () => giveWay({ path: '/pages/module/live/end', query: { avatar } })

  let isKnown = false
  /** There is nothing to see, as no load has succeeded yet. */
  const isMissing = ref(false)

  /**
   * Whoever enters hears why the room can't be loaded. For everything else nobody has asked, and a message would keep
   * touches away.
   */
  async function ask(enters = false) {
    const call = enters && !isKnown ? $http : quietly
    return (await call('live.getLivePullUrl', {}, {}, [activityId]))?.data
  }

  async function getLiveList(enters = false) {
    if (!activityId || !page.shown) return
    let info
    try {
      info = await ask(enters)
    } finally {
      isKnown ||= Boolean(info)
      isMissing.value = !isKnown
    }
    if (!info) return
    Object.assign(state, loaded(info))
    void ifCollectShop()
    if (is(info.activityStatus, LiveStatus.ended)) return finish()
    if (!is(info.activityStatus, LiveStatus.running)) return
    warnOfCosts()
    reportSoon()
    onRunning()
  }

  function warnOfCosts() {
    if (page.shown && !['wifi', 'none'].includes(networkType()))
      showToastNext('当前非Wi-Fi环境，请注意流量消耗', { duration: 2000 })
  }

  onShow(() => {
    warnOfCosts()
    return getLiveList(true)
  })
  onNetworkChange(type => void (type !== 'none' && getLiveList()))

  return {
    activityId,
    avatar,
    state,
    isMissing,
    getLiveList,
    getWatcherImagerl: useJoined(async () => {
      const info = isKnown && (await ask())
      if (info) Object.assign(state, refreshed(info))
    }, 500),
    isShop,
    collection,
    finish,
    /** The anchor is away, and the buyer goes, too. */
    onClose() {
      state.show = false
      return back()
    },
  }
}
