import { AttestationStatus, type AccountUser, type BuyerProfile } from '../src/api/records/account'
import { stateOf, type Owner, type World } from './world'

export interface Buyer extends Owner {
  readonly world: World
  readonly id: number
  profile: BuyerProfile
  user: AccountUser
  roles: string[]
  /** Had an attested shop before the sandbox's first day, and has done this and that since. */
  hasPast: boolean
  /** Salt and hash. Who registered with an SMS code has none yet. */
  passwordHash?: string
}

const { declare, seed } = stateOf<Buyer>()

/** Declares what every buyer has of its own: `const notes = buyerState('notes', (): Note[] => [])`, then `notes(buyer)`. */
export const buyerState = declare

export const seedBuyer = seed

/** A buyer as the registration leaves it: without shop, attestation and password. */
export const newBuyer = (world: World, id: number, mobile: string): Buyer => ({
  world,
  id,
  kept: new Map(),
  user: {
    userId: id,
    userName: mobile,
    nickName: `用户${mobile.slice(-4)}`,
    avatar: '',
    phonenumber: mobile,
  },
  profile: {
    id,
    authenticationStatus: `${AttestationStatus.none}`,
    avatarUrl: '',
    mobile,
    name: '',
    storeName: '',
    storeCityId: null,
    storeCityName: '',
    storeCountyName: '',
    serviceProviderId: null,
    serviceProviderMobile: '',
    secWechatApplyStatus: '',
    secAvatarUrl: '',
    secUserNick: '',
    secUserMobile: '',
    secUserIdcardName: '',
  },
  roles: ['buyer'],
  hasPast: false,
})
