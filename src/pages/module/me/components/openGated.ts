import { useUserStore } from '@/norvane-df/store'
import { $tools } from '@/norvane-df/utils/tools'

export const openAttestation = () => $tools.routerTo('/pages/module/authentication/attestation')

/** Opens a page that is for approved buyers. The others are led to the attestation of their shop. */
export function openGated(path: string) {
  if (useUserStore().authFlag) $tools.routerTo(path)
  else openAttestation()
}
