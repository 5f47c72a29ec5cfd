import { useUserStore } from '@/norvane-df/store'
import { isApproved } from '@/norvane-df/utils/getAuth'
import { $tools } from '@/norvane-df/utils/tools'

export const openAttestation = () => $tools.routerTo('/pages/module/authentication/attestation')

/** Opens a page that is for approved buyers. The others are led to the attestation of their shop. */
export function openGated(path: string) {
  if (isApproved(useUserStore().buyer.authenticationStatus)) $tools.routerTo(path)
  else openAttestation()
}
