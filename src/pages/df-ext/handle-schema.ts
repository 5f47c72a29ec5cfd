import { getAuth } from '@/norvane-df/attestation'
import { useExtStore } from '@/norvane-df/store'
import { getToken } from '@/norvane-df/token'
import { isNavigating, launch, pushPage } from '@/shell'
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

  const store = useExtStore()
  if (target.activityId !== undefined) {
    store.STE_LIVE_SELLERINFO({
      activityId: target.activityId,
      sellerImageUrl: '',
      sellerName: '',
      activityBeginDate: '',
      foretellFlag: '',
    })
  }
  if (!(await homeIsReady())) return
  store.SCHEME_INDEX_CLOSEVOZUVED(true)
  setTimeout(() => store.SCHEME_INDEX_CLOSEVOZUVED(false), 2000)
  await pushPage(target)
}

/** A page can be opened once the home page has been drawn and no navigation is under way. */
async function homeIsReady() {
  const end = Date.now() + 5000
  while (Date.now() <= end) {
    await wait(100)
    if (useExtStore().loadIndexPageSuccess && !isNavigating()) return true
  }
  return false
}
