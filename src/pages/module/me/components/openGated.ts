import { pushPage } from '@/shell'

export const attestationForm = '/pages/module/authentication/attestation'

/** Opens a page that is for approved buyers. The others are led to the attestation of their shop. */
export const openGated = (authFlag: boolean, path: string) => pushPage(authFlag ? path : attestationForm)
