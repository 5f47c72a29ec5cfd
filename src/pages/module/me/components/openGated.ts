import { useUserStore } from '@/norvane-df/store'
import { $tools } from '@/norvane-df/utils/tools'
import type { PageRoute } from '@/shell'

export const openAttestation = () => $tools.routerTo('/pages/module/authentication/attestation')

/** Opens a page that is for approved buyers. The others are led to the attestation of their shop. */
export function openGated(path: PageRoute) {
  if (useUserStore().authFlag) $tools.routerTo(path)
  else openAttestation()
}
