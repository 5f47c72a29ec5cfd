/** "0" not submitted, "1" and "2" under review, "3" approved, "4" rejected. */
export type AttestationStatus = '0' | '1' | '2' | '3' | '4'

/** The buyer behind the signed-in user. */
export interface BuyerProfile {
  id: number
  authenticationStatus: AttestationStatus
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
  /** State of the second-hand seller's payment-account application; empty when never applied. */
  secWechatApplyStatus: string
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
  /** "1" is a local warehouse. */
  sellerType: string
  businessName: string
  /** "1" is an approved seller. */
  authenticationStatus: string
  avatarUrl: string
}

export interface WarehousePosition {
  id: number
  wareHouseName: string
  ifCurrent: string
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
