import { getAuth } from '@/norvane-df/attestation'
import { useExtStore } from '@/norvane-df/store'
import { getToken } from '@/norvane-df/token'
import {
  currentPage,
  dismissDialog,
  isNavigating,
  launch,
  leaveLink,
  pushPage,
  replacePage,
  type Target,
} from '@/shell'
import { schemeTarget } from './schemeTarget'

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

/** Opens the page that an outside link asks for, for a signed-in and attested buyer. */
export async function handlerSchema() {
  if (!launch.arguments || !getToken() || !(await getAuth())) return
  const { source, arguments: link } = launch
  launch.arguments = ''
  if (source === 'default') return
  await wait(800)
  const target = schemeTarget(link)
  if (!target) return

  if (target.activityId !== undefined) {
    useExtStore().STE_LIVE_SELLERINFO({
      activityId: target.activityId,
      sellerImageUrl: '',
      sellerName: '',
      activityBeginDate: '',
      foretellFlag: '',
    })
  }
  if (await openAboveHome(target)) leaveLink()
}

/**
 * Opens a page as soon as there is a home page to go back to, whose pop-ups stay away, and the open page lets it. Tells
 * whether it has. One whose code can't be loaded isn't tried again: that has asked the user what to do.
 */
export async function openAboveHome(target: Target): Promise<boolean> {
  let end = Date.now() + 5000
  while (Date.now() <= end) {
    await wait(100)
    const outcome = isReady() ? await open(target) : 'busy'
    // The open page waits for an answer, however long that takes.
    if (outcome === 'stopped') end = Date.now() + 5000
    else if (outcome !== 'busy') return outcome !== 'failed'
  }
  return false
}

/** A page can be opened once the home page has been drawn and no navigation is under way. */
function isReady() {
  // The advert gives way to the home page, and whatever has been opened above it would go, too.
  const isAdvert = currentPage()?.row.name === 'init'
  return useExtStore().loadIndexPageSuccess && !isAdvert && !isNavigating()
}

async function open(target: Target) {
  const store = useExtStore()
  store.SCHEME_INDEX_CLOSEVOZUVED(true)
  setTimeout(() => store.SCHEME_INDEX_CLOSEVOZUVED(false), 2000)
  // Of two live rooms one above the other, both would be heard.
  const isRoom = target.path === '/pages/module/live/live' && currentPage()?.row.path === target.path
  // A question would stay above the page.
  while (dismissDialog());
  return (isRoom ? replacePage : pushPage)(target)
}
