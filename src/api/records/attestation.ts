import type { AttestationStatus } from './account'
import type { UploadedAnnex } from './annex'

/** What a buyer has submitted about the shop, and what the service centre says of it. */
export interface AttestationInfo {
  name: string
  mobile: string
  storeName: string
  /** Below street level. */
  storeAddress: string
  /** Number of the service centre. */
  invitationCode: string
  annexDTOList: UploadedAnnex[]
  storeProvinceId: number
  storeProvinceName: string
  storeCityId: number
  storeCityName: string
  storeCountyId: number
  storeCountyName: string
  storeStreetId: number
  storeStreetName: string
  authenticationStatus: AttestationStatus
}
