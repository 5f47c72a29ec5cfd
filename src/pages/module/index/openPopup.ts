import { useUserStore } from '@/norvane-df/store'
import { isCovered, showWindow, type Page } from '@/shell'
import type { PopupId } from './homePopupChain'
import { popupContents } from './popupContents'

/** Tells whether a picture is on the phone, when that is decided. */
const arrives = (address = '') =>
  new Promise<boolean>(resolve => {
    const picture = new Image()
    picture.onload = () => resolve(true)
    picture.onerror = () => resolve(false)
    picture.src = address
    if (picture.complete) resolve(true)
  })

/**
 * Opens a pop-up above the home page. An advert waits for its picture, which can take long. Whoever does something else
 * by then gets it when he returns.
 */
export async function openPopup(id: PopupId, page: Page) {
  const user = useUserStore()
  if (id === 'activity') {
    const isThere = await arrives(popupContents.dataSource?.image)
    if (!isThere || !user.showModel || !page.shown || isCovered()) return
  }
  if (id.startsWith('activity')) user.SET_MODEL(false)
  showWindow(id, { page })
}
