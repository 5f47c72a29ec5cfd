import { useExtStore, useUserStore } from '@/norvane-df/store'
import { events, hideWindow, showWindow, type Page } from '@/shell'

const id = 'floatwindow'

/** Opens and closes the small window that keeps a live show playing above the home page. */
export const floatWinUtil = {
  /** Plays the show that the store's `floatWinInfo` names. */
  showFloatWin(page: Page) {
    const ext = useExtStore()
    const { show, activityId, subId } = ext.floatWinInfo
    if (!show || !activityId) return floatWinUtil.closeFloatWin(page)
    if (subId) {
      hideWindow(id, { page })
      return showWindow(id, { page })
    }
    showWindow(id, { page })
    ext.SET_FLOATWININFO({ subId: id })
    // The window may have to be loaded first. It may also have been closed by then, or play another show.
    setTimeout(() => {
      if (ext.floatWinInfo.activityId === activityId)
        events.emit('float-win-video', { subId: id, show: true, activityId })
    }, 500)
  },

  closeFloatWin(page: Page) {
    const ext = useExtStore()
    ext.SET_FLOATWININFO({ show: false, activityId: null })
    events.emit('float-win-video', { ...ext.floatWinInfo })
    hideWindow(id, { page })
    ext.SET_FLOATWININFO({ subId: null })
    useUserStore().SET_GOODSLOG(true)
  },
}
