import { useUserStore } from '@/norvane-df/store'
import { findTarget, launch } from '@/shell'
import { handlerSchema, openAboveHome } from './handle-schema'
import { schemeTarget } from './schemeTarget'

/** All that there is for a buyer who isn't approved yet. */
const attestation = '/pages/module/authentication/attestation'

/** Opens the page that had to wait for the login. */
export async function afterLogin() {
  const user = useUserStore()
  const wanted = findTarget(user.navigatorTo)
  user.SET_NAVIGATOR('')
  // Who has tapped a link since then wants its page instead.
  const isOpen = user.authFlag ? !schemeTarget(launch.arguments) : wanted?.path === attestation
  if (wanted && isOpen) await openAboveHome(wanted)
  else await handlerSchema()
}
