import { LiveActivityType } from '@/api/records/live'
import { $http } from '@/norvane-df/request'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { afterShow, hideWindow, onHide, onUnload, useLater, usePage } from '@/shell'
import { firstPictures } from '@/util/firstPictures'
import { floatWinUtil } from '@/util/floatWinUtil'
import { useBusy } from '@/util/useBusy'

/**
 * Plays a running live show in a small window above the page, until the page is left. Whether one is running is
 * asked while the store's `showLive` holds: once after each log-in, and after a stay in the background.
 */
export function useLiveWindow() {
  const page = usePage()
  const user = useUserStore()
  const ext = useExtStore()
  const { run } = useBusy({ unasked: true })

  async function checkLive() {
    const { havaFlag, activityId } = await $http('live.inProgress', { activityType: LiveActivityType.show })
    // A buyer who has gone on meanwhile is asked for again on returning.
    if (!page.shown) return
    const show = havaFlag && user.showLive
    user.SET_LIVE(false)
    if (show) {
      ext.SET_FLOATWININFO({ show, activityId })
      floatWinUtil.showFloatWin(page)
      user.SET_GOODSLOG(false)
    } else {
      ext.SET_FLOATWININFO({ subId: null, show: false, activityId: null })
      hideWindow('floatwindow', { page })
    }
  }

  // A picture that moves would keep a slow phone from drawing the page's first goods. It would also cover the button by
  // which a buyer who isn't approved asks for that.
  const later = useLater()
  const checkSoon = () =>
    later(2500, async () => {
      await firstPictures()
      if (page.shown && user.showLive && user.authFlag) await run(checkLive)
    })
  afterShow(() => (user.showLive ? checkSoon() : hideWindow('floatwindow', { page })))
  const close = () => floatWinUtil.closeFloatWin(page)
  onHide(close)
  // A link from outside closes the page while it shows, perhaps before the window has been loaded.
  onUnload(close)
}
