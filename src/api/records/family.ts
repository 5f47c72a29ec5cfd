import type { Id } from '../entry'
import type { AttestationInfo } from './attestation'

/** The bond with the account of another buyer. */
export interface FamilyBindRecord {
  buyerFamilyId: Id
  buyerFamilyMobile: string
  buyerFamilyName: string
  /** Shown after "亲情号". */
  sort: number
}

/** The shop of a family account. */
export interface BuyerArchiveInfo extends Omit<
  AttestationInfo,
  'annexDTOList' | 'authenticationStatus' | `${string}Id`
> {
  storeImgList: string[] | null
}

/** Binds or unbinds an account, with the SMS code that its owner has received. */
export interface FamilyBinding {
  buyerFamilyMobile: string
  smsVerificationCode: string
  codeType: 'buyer_bind_family_mobile' | 'buyer_unbind_family_mobile'
}
