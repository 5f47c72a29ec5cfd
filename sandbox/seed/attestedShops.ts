import type { AttestationInfo } from '../../src/api/records/attestation'
import { serviceCentres } from './serviceCentres'

/** A shop as its buyer submits it to a service centre. */
export type Shop = Omit<AttestationInfo, 'mobile' | 'authenticationStatus'>

const [yongkang] = serviceCentres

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
}
