import { useUserStore } from '@/norvane-df/store'
import { onWindowClose, usePage, useWindow } from '@/shell'
import { nextPopup, type PopupId } from './homePopupChain'
import { openPopup } from './openPopup'
import { popupContents } from './popupContents'

/**
 * Gives the function that closes a pop-up of the home page and opens the next one, by what is known at that moment. The
 * cross and the back key call it, too.
 */
export function usePopupChain(id: PopupId) {
  const page = usePage()
  const window = useWindow()
  const user = useUserStore()

  function goOn() {
    // An answer can come when the buyer has closed it already.
    if (!window.shown) return
    window.hide()
    const next = nextPopup(popupContents, user.showModel, id)
    // By now another page may be on top.
    if (next) void openPopup(next, page)
    else user.SET_MODEL(false)
  }
  onWindowClose(goOn)
  return goOn
}
