import { $http } from '../request'
import { isApproved, useUserStore } from '../store/user'

/**
 * Whether the signed-in buyer is attested. A stored refusal is believed; an approval, or no status at
 * all, is asked again.
 */
export async function getAuth(): Promise<boolean> {
  const { authFlag, buyer } = useUserStore()
  if (buyer.authenticationStatus && !authFlag) return false
  const { data } = await $http('attestation.actBuyerByAuthenticationInfo')
  return isApproved(data?.authenticationStatus)
}
