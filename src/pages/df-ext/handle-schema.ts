import { getAuth } from '@/norvane-df/attestation'
import { useExtStore } from '@/norvane-df/store'
import { getToken } from '@/norvane-df/token'
import { currentPage, isNavigating, launch, pushPage, replacePage, type Target } from '@/shell'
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
  await openAboveHome(target)
}

/** Opens a page as soon as there is a home page to go back to, whose pop-ups stay away. */
export async function openAboveHome(target: Target) {
  if (!(await homeIsReady())) return
  const store = useExtStore()
  store.SCHEME_INDEX_CLOSEVOZUVED(true)
  setTimeout(() => store.SCHEME_INDEX_CLOSEVOZUVED(false), 2000)
  // Of two live rooms one above the other, both would be heard.
  const isRoom = target.path === '/pages/module/live/live' && currentPage()?.row.path === target.path
  await (isRoom ? replacePage : pushPage)(target)
}

/** A page can be opened once the home page has been drawn and no navigation is under way. */
async function homeIsReady() {
  const end = Date.now() + 5000
  while (Date.now() <= end) {
    await wait(100)
    // The advert gives way to the home page, and whatever has been opened above it would go, too.
    const isAdvert = currentPage()?.row.name === 'init'
    if (useExtStore().loadIndexPageSuccess && !isAdvert && !isNavigating()) return true
  }
  return false
}
