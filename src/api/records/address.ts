import type { Flag } from '../codes'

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

/** A delivery address of a buyer. */
export interface AddressRecord extends AddressRegion {
  id: number
  /** Below street level. */
  address: string
  receiveName: string
  receiveMobile: string
  /** It is the default address. */
  defaultFlag: Flag
  /** The shop is registered there. */
  registerAddress: Flag
  /** Only of the registered address. */
  storeName: string
  postalCode: string
}

/** A delivery address that a buyer uses in the second-hand market, which keeps its own. */
export interface SecondhandAddress extends AddressRegion {
  id: number
  address: string
  receiveName: string
  receiveMobile: string
  /** It is the default address. */
  defaultFlag: Flag
  storeName?: string | null
}

/** What the calls that save an address send. A new address has no id yet. */
export interface AddressForm extends AddressRegion {
  addressId?: number | ''
  id?: number
  address: string
  receiveName: string
  receiveMobile: string
  defaultFlag: Flag
  postalCode?: string
  /** Why the registered address is to be changed. */
  reason?: string
  storeName?: string
}
