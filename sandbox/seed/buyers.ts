/*
 * Creates the buyers that a world starts with, together with their sign-in details and family
 * ties. Each is made by newBuyer and then given its roles and the common password hash. Whether
 * shop details are passed decides the rest: with them the buyer is approved, has a past and is
 * tied to the first service centre, without them the profile stays as newBuyer left it. The buyer
 * numbers also key attestedShops and seededFamilies, so they have to agree.
 */
import { AttestationStatus, type BuyerProfile } from '../../src/api/records/account'
import { newBuyer, type Buyer } from '../buyer'
import { personPicture } from '../pictures'
import type { World } from '../world'
import { serviceCentres } from './serviceCentres'

/**
 * The hash below is a stored text and is not computed from this, so the two have to be changed
 * together.
 */
export const seedPassword = 'Quellan123'

/** Hashed beforehand, since a hash takes longer than the rest of the start. */
const passwordHash =
  '7d1f0c5ae2964b38a1c07e55d2f3b9c4.5dd080c62c7739e3f3cb93c028f560454afdd835d681fb88e2a78350fafe6ab1'

/**
 * The mobile numbers are repeated by hand in seededBuyers; nothing links the two lists.
 */
export const seededAccounts = [
  { mobile: '13800000001', about: 'approved buyer, second-hand market, may switch the service centre' },
  { mobile: '13800000002', about: 'approved buyer, second-hand market, has never ordered yet' },
  { mobile: '13800000003', about: 'buyer whose shop is not attested yet' },
  { mobile: '13800000004', about: 'family account of the first' },
  { mobile: '13800000005', about: 'the same, second-hand market, has not applied to sell there yet' },
]

/** May sell in the second-hand market. */
const finishedSeller = { secWechatApplyStatus: 'APPLYMENT_STATE_FINISHED' } as const

/**
 * Roles and seller status are separate: 1005 has the secondhand role but no finished application,
 * so its secUserIdcardName stays empty, while 1001 and 1002 have both.
 */
export const seededBuyers = (world: World): Buyer[] => [
  seeded(world, 1001, '13800000001', ['buyer', 'secondhand', 'buyerSwitchArea'], {
    name: '王建国',
    storeName: '建国五金店',
    storeCountyName: '永康市',
    secAvatarUrl: personPicture(11),
    ...finishedSeller,
  }),
  seeded(world, 1002, '13800000002', ['buyer', 'secondhand'], {
    name: '李秀英',
    storeName: '秀英日杂五金',
    storeCountyName: '武义县',
    ...finishedSeller,
  }),
  seeded(world, 1003, '13800000003', ['buyer']),
  seeded(world, 1004, '13800000004', ['buyer'], {
    name: '王小军',
    storeName: '建国五金二店',
    storeCountyName: '永康市',
  }),
  seeded(world, 1005, '13800000005', ['buyer', 'secondhand'], {
    name: '周桂芳',
    storeName: '芝英桂芳五金',
    storeCountyName: '永康市',
  }),
]

/** The family accounts that buyers have bound, in the order of their numbers. */
export const seededFamilies: Record<number, number[]> = { 1001: [1004, 1005] }

function seeded(
  world: World,
  id: number,
  mobile: string,
  roles: string[],
  shop?: Partial<BuyerProfile>,
): Buyer {
  // The spread copies only the top level, so profile and user are still the objects that newBuyer
  // made, and the assignments below change those.
  const buyer = { ...newBuyer(world, id, mobile), roles, passwordHash, hasPast: !!shop }
  if (!shop) return buyer
  // Values in the last argument of Object.assign win over those in shop, so a city or status
  // passed by a caller would be overwritten.
  const [centre] = serviceCentres
  Object.assign(buyer.profile, shop, {
    authenticationStatus: `${AttestationStatus.approved}`,
    storeCityId: 330700,
    storeCityName: '金华市',
    serviceProviderId: centre.id,
    serviceProviderMobile: centre.mobile,
    secUserNick: shop.name,
    secUserIdcardName: shop.secWechatApplyStatus ? shop.name : '',
    secUserMobile: mobile,
  })
  // Partial makes the name optional, hence the fallback to an empty text.
  buyer.user.nickName = shop.name ?? ''
  return buyer
}
