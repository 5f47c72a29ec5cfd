/*
 * Gives the attested shop of each buyer who starts out approved, keyed by buyer number. Every
 * entry spreads the same province, city and invitation code and then adds its own county, street
 * and address. The keys are the buyer numbers of buyers.ts, where the name, shop name and county
 * name are written out again, so a change to one of these belongs in both places. Buyer 1003 has
 * no entry, and a lookup for it gives undefined although the Record type promises a Shop.
 */
import type { AttestationInfo } from '../../src/api/records/attestation'
import { serviceCentres } from './serviceCentres'

/**
 * Taken out of AttestationInfo and put back as plain required strings, whatever type they have
 * there.
 */
type Text = 'name' | 'storeName' | 'storeAddress' | 'invitationCode'

/** A shop as its buyer submits it to a service centre. */
export type Shop = Omit<AttestationInfo, 'mobile' | 'authenticationStatus' | Text> & Record<Text, string>

/**
 * The first centre in the list; buyers.ts takes its provider from the same position, so reordering
 * the centres moves both.
 */
const [yongkang] = serviceCentres

/**
 * The spread is shallow, so all the shops below share the one annexDTOList array, and a push to it
 * would show in each of them.
 */
const zhejiang = {
  invitationCode: yongkang.invitationCode,
  annexDTOList: [],
  storeProvinceId: 330000,
  storeProvinceName: '浙江省',
  storeCityId: 330700,
  storeCityName: '金华市',
}

/** The shops of the buyers who are approved from the start, by buyer. */
export const attestedShops: Record<number, Shop> = {
  1001: {
    ...zhejiang,
    name: '王建国',
    storeName: '建国五金店',
    storeCountyId: 330784,
    storeCountyName: '永康市',
    storeStreetId: 330784007,
    storeStreetName: '古山镇',
    storeAddress: '古山一村商业街26号',
  },
  1002: {
    ...zhejiang,
    name: '李秀英',
    storeName: '秀英日杂五金',
    storeCountyId: 330723,
    storeCountyName: '武义县',
    storeStreetId: 330723006,
    storeStreetName: '桐琴镇',
    storeAddress: '桐琴村大街118号',
  },
  1004: {
    ...zhejiang,
    name: '王小军',
    storeName: '建国五金二店',
    storeCountyId: 330784,
    storeCountyName: '永康市',
    storeStreetId: 330784003,
    storeStreetName: '江南街道',
    storeAddress: '江南街道九铃东路88号',
  },
  1005: {
    ...zhejiang,
    name: '周桂芳',
    storeName: '芝英桂芳五金',
    storeCountyId: 330784,
    storeCountyName: '永康市',
    storeStreetId: 330784014,
    storeStreetName: '芝英镇',
    storeAddress: '芝英三村市场路7号',
  },
}
