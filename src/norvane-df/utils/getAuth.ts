import { $http } from '../request'
import { useUserStore } from '../store/user'

/** A status may come as a number or as a text. */
export const isApproved = (status: unknown) => Number(status) === 3

/**
 * Whether the signed-in buyer is attested. A stored refusal is believed; an approval, or no status at
 * all, is asked again.
 */
export async function getAuth(): Promise<boolean> {
  const stored = useUserStore().buyer.authenticationStatus
  if (stored && !isApproved(stored)) return false
  const { data } = await $http('attestation.actBuyerByAuthenticationInfo')
  return isApproved(data?.authenticationStatus)
}
