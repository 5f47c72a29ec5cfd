import { useUserStore } from '@/norvane-df/store'
import type { PageRoute } from '@/shell'
import { handlerSchema, openAboveHome } from './handle-schema'

/** All that there is for a buyer who isn't approved yet. */
const attestation = '/pages/module/authentication/attestation'

/** Opens the page that had to wait for the login. */
export async function afterLogin() {
  const user = useUserStore()
  const wanted = user.navigatorTo
  user.SET_NAVIGATOR('')
  if (!wanted) return handlerSchema()
  if (user.authFlag || wanted === attestation) await openAboveHome(wanted as PageRoute)
}
