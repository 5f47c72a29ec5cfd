import type { Flag } from '../codes'
import type { Id } from '../entry'

/** A region with its four levels. Some old addresses lack the street: its id is 0 then, null or missing. */
interface AddressRegion {
  addressProvinceId: number
  addressProvinceName: string
  addressCityId: number
  addressCityName: string
  addressCountyId: number
  addressCountyName: string
  addressStreetId?: number | null
  addressStreetName?: string | null
}

/** What all addresses have. */
export interface AddressContent extends AddressRegion {
  /** Below street level. */
  address: string
  receiveName: string
  receiveMobile: string
  /** It is the default address. */
  defaultFlag: Flag
}

/** A delivery address of a buyer. */
export interface AddressRecord extends AddressContent {
  id: Id
  /** The shop is registered there. */
  registerAddress: Flag
  /** Only of the registered address. */
  storeName: string
  postalCode: string
}

/** A delivery address that a buyer uses in the second-hand market, which keeps its own. */
export interface SecondhandAddress extends AddressContent {
  id: Id
  storeName?: string | null
}

/** What the calls that save an address send. A new address has no id yet. */
export interface AddressForm extends AddressContent {
  addressId?: Id | ''
  id?: Id
  postalCode?: string
  /** Why the registered address is to be changed. */
  reason?: string
  storeName?: string
}

/** The same in the second-hand market. */
export interface SecondhandAddressForm extends AddressContent {
  id: Id | ''
  identityType: '1'
  storeName?: string | null
}
