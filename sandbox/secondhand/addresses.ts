/*
 * Supplies delivery addresses for the market of used goods: a list per buyer, copied from the
 * seeded ones with ids raised by 500 (3 becomes 503), and one computed for people who aren't
 * buyers.
 */
import { isSet } from '../../src/api/codes'
import type { SecondhandAddress } from '../../src/api/records/address'
import { buyerState, type Buyer } from '../buyer'
import { seededAddresses } from '../seed/addresses'
import { streetsOf } from '../seed/streets'
import type { Person } from './people'

/** Where buyers have used goods delivered. The market's addresses are none of their account. */
export const marketAddresses = buyerState('usedAddresses', ({ id: buyerId }): SecondhandAddress[] =>
  (seededAddresses[buyerId] ?? []).map(address => ({ ...address, id: address.id + 500 })),
)

/**
 * The id may come as text; an unknown one gives undefined.
 */
export const findMarketAddress = (buyer: Buyer, id: unknown) =>
  marketAddresses(buyer).find(address => address.id === Number(id))

export const defaultMarketAddress = (buyer: Buyer) =>
  marketAddresses(buyer).find(({ defaultFlag }) => isSet(defaultFlag))

/** Where somebody lives who is no buyer of the sandbox. */
export function homeOf({ id, name, mobile, place }: Person): SecondhandAddress {
  const streets = streetsOf(place.countyName)
  // The remainder is a valid index into a list that isn't empty, and the same person keeps the
  // same street: id 7 among 3 streets gives 1, and in county 330784 the street id 330784001.
  const street = id % streets.length
  return {
    id,
    addressProvinceId: place.provinceId,
    addressProvinceName: place.provinceName,
    addressCityId: place.cityId,
    addressCityName: place.cityName,
    addressCountyId: place.countyId,
    addressCountyName: place.countyName,
    addressStreetId: place.countyId * 1000 + street,
    addressStreetName: streets[street],
    address: `建设路${(id % 90) + 10}号五金店`,
    receiveName: name,
    receiveMobile: mobile,
    defaultFlag: '1',
  }
}
