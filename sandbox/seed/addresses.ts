/*
 * Holds the delivery addresses that two of the sandbox's buyers start with, keyed by buyer id.
 * Each record is put together from the shared city fields, a county and its own street, receiver
 * and default flag. Ids are unique across buyers, and each buyer has one address flagged as
 * default.
 */
import type { AddressRecord } from '../../src/api/records/address'

const jinhua = {
  addressProvinceId: 330000,
  addressProvinceName: '浙江省',
  addressCityId: 330700,
  addressCityName: '金华市',
  registerAddress: 0,
  storeName: '',
  postalCode: '',
} as const

/**
 * The county completes the city's fields. Street ids below begin with this county id, so the two
 * must change together.
 */
const yongkang = { ...jinhua, addressCountyId: 330784, addressCountyName: '永康市' }
const wuyi = { ...jinhua, addressCountyId: 330723, addressCountyName: '武义县' }

/** Where buyers have goods delivered beside their shops, by buyer. */
export const seededAddresses: Record<number, (AddressRecord & { id: number })[]> = {
  1001: [
    {
      ...yongkang,
      id: 2001,
      addressStreetId: 330784003,
      addressStreetName: '江南街道',
      address: '五金城二期B区3排18号仓库',
      receiveName: '王建国',
      receiveMobile: '13800000001',
      defaultFlag: '1',
    },
    {
      ...yongkang,
      id: 2002,
      addressStreetId: 330784014,
      addressStreetName: '芝英镇',
      address: '芝英工业区灵溪路8号 水电安装工地 门卫代收，进场前请先打电话',
      receiveName: '陈师傅',
      receiveMobile: '13705790026',
      defaultFlag: '0',
    },
  ],
  1002: [
    {
      ...wuyi,
      id: 2003,
      addressStreetId: 330723006,
      addressStreetName: '桐琴镇',
      address: '桐琴村大街118号',
      receiveName: '李秀英',
      receiveMobile: '13800000002',
      defaultFlag: '1',
    },
  ],
}
