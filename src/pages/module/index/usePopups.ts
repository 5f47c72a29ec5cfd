import { VersionData } from '@/norvane-df/start/version'
import { useExtStore, useNorvaneStore, useUserStore } from '@/norvane-df/store'
import {
  afterShow,
  hideWindow,
  isWindowShown,
  onHide,
  onLoad,
  onPullDownRefresh,
  showWindow,
  usePage,
} from '@/shell'
import { useBusy } from '@/util/useBusy'
import { homePopupChain, nextPopup } from './homePopupChain'
import { openPopup } from './openPopup'
import { loadAdverts, loadGifts, popupContents } from './popupContents'

/**
 * The windows that open by themselves above the home page: the first pop-up that has something to show, which opens
 * the next one itself when it closes; or only the upgrade window, when the application must be updated.
 */
export function usePopups() {
  const page = usePage()
  const user = useUserStore()
  const norvane = useNorvaneStore()
  const { run } = useBusy({ unasked: true })
  let adverts: Promise<unknown> | undefined
  const findNext = () => nextPopup(popupContents, user.showModel)

  onLoad(async () => {
    await VersionData.ready()
    if (norvane.versionInfo.needUpdate) showWindow('upgrade', { animation: 'fade-in', duration: 100, page })
  })

  async function openFirst() {
    // On returning the buyer gets what has failed.
    const rest = (adverts ??= loadAdverts().catch(() => (adverts = undefined)))
    await loadGifts()
    // Gifts come first, and wait for nothing else.
    const id = findNext() ?? (await rest.then(findNext))
    const isOneOpen = homePopupChain.some(popup => isWindowShown(popup.id, page))
    // A buyer who has gone on meanwhile gets it on returning.
    if (!id || isOneOpen || !page.shown) return
    void openPopup(id, page)
  }

  onHide(() => {
    // The page that an outside link opens isn't to be left to a pop-up.
    if (useExtStore().schemeIndexCloseVozuved) homePopupChain.forEach(({ id }) => hideWindow(id, { page }))
  })

  const startPopups = () => (norvane.versionInfo.needUpdate ? undefined : run(openFirst))
  afterShow(startPopups)
  onPullDownRefresh(startPopups)
}
