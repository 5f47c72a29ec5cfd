import type { CodeOf } from '../codes'
import type { Id } from '../entry'
import type { AttestationStatus } from './account'
import type { UploadedAnnex } from './annex'

/** What a buyer has submitted about the shop, and what the service centre says of it. */
export interface AttestationInfo {
  name?: string | null
  mobile?: string | null
  storeName?: string | null
  /** Below street level. */
  storeAddress?: string | null
  /** Number of the service centre. */
  invitationCode?: string | null
  annexDTOList: UploadedAnnex[] | null
  storeProvinceId: number | null
  storeProvinceName: string | null
  storeCityId: number | null
  storeCityName: string | null
  storeCountyId: number | null
  storeCountyName: string | null
  storeStreetId: number | null
  storeStreetName: string | null
  authenticationStatus: CodeOf<AttestationStatus>
}

/** What a buyer submits. */
export interface AttestationForm {
  name: string
  mobile: string
  storeName: string
  storeAddress: string
  /** Number of the service centre; the record calls it `invitationCode`. */
  authenticationInvitationCode: string
  storeProvinceId: number
  storeProvinceName: string
  storeCityId: number
  storeCityName: string
  storeCountyId: number
  storeCountyName: string
  storeStreetId: number
  storeStreetName: string
  /** The ids of the shop's photos. */
  imgIds: Id[]
}
