import type { CodeOf, Flag } from '../codes'
import type { ApplymentState } from './secondhand'
import type { SellerType } from './seller'

/** How the attestation of a buyer's shop stands. */
export enum AttestationStatus {
  none = 0,
  submitted = 1,
  underReview = 2,
  approved = 3,
  rejected = 4,
}

/** Any other seller isn't approved. */
export enum SellerAttestation {
  approved = 1,
}

/** The buyer behind the signed-in user. */
export interface BuyerProfile {
  id: number
  authenticationStatus: CodeOf<AttestationStatus>
  avatarUrl: string
  mobile: string
  name: string
  storeName: string
  storeCityId: number | null
  storeCityName: string
  storeCountyName: string
  /** The service centre that attested the buyer. */
  serviceProviderId: number | null
  serviceProviderMobile: string
  /** How the application for a payment account stands; empty when there is none. */
  secWechatApplyStatus: ApplymentState | ''
  secAvatarUrl: string
  secUserNick: string
  secUserMobile: string
  secUserIdcardName: string
}

/** The login account. `userName` is also its name at the message broker. */
export interface AccountUser {
  userId: number
  userName: string
  nickName: string
  avatar: string
  phonenumber: string
  dept?: { deptName: string }
}

export interface SellerProfile {
  id: number
  sellerNo: string
  sellerType: CodeOf<SellerType>
  businessName: string
  authenticationStatus: CodeOf<SellerAttestation>
  avatarUrl: string
}

export interface WarehousePosition {
  id: number
  wareHouseName: string
  ifCurrent: Flag
}

export interface ServiceCentre {
  shortName: string
  avatarUrl: string
}

/** The login profile. Its records stand at the top level of the reply. */
export interface UserInfo {
  code: number
  msg: string
  user: AccountUser
  buyer?: BuyerProfile
  seller?: SellerProfile
  position?: WarehousePosition
  serviceprovider?: ServiceCentre
  /** Role codes, among them "secondhand" and "buyerSwitchArea". */
  roles: string[]
  /** "*:*:*" stands for all. */
  permissions: string[]
}

export interface AccessToken {
  access_token: string
}
