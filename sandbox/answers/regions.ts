import type { Region } from '../../src/api/records/region'
import type { Answers } from '../answer'
import { regionList } from '../seed/regionList'
import { worldState, type World } from '../world'

/** The regions inside a region, by its id; the provinces stand under 0. Read once the first picker opens. */
export const regionsWithin = worldState(() => {
  const within = new Map<number, Region[]>([[0, []]])
  for (const line of regionList.trim().split('\n')) {
    const [code, name, ...streets] = line.split(' ')
    const id = idOf(code)
    within.get(code.length === 2 ? 0 : idOf(code.slice(0, -2)))?.push({ id, name })
    within.set(id, code.length === 6 ? numbered(id, streets.length ? streets : streetsOf(name)) : [])
  }
  return within
})

const idOf = (code: string) => Number(code.padEnd(6, '0'))

const numbered = (districtId: number, names: string[]) =>
  names.map((name, index) => ({ id: districtId * 1000 + index + 1, name }))

/** Streets for the districts whose own aren't listed. */
const streetsOf = (district: string) =>
  /[县旗]$/.test(district)
    ? ['城关镇', '城东镇', '河西镇', '新民乡']
    : ['中心街道', '城东街道', '城西街道', '开发区街道', '城郊镇']

export const regions = {
  'common.getProvince': ({ world }) => ({ data: within(world, 0) }),
  'common.getCity': ({ world, query }) => ({ data: within(world, query.provinceId) }),
  'common.getDistrict': ({ world, query }) => ({ data: within(world, query.cityId) }),
  'common.getStreet': ({ world, query }) => ({ data: within(world, query.countyId) }),
} satisfies Answers

const within = (world: World, id: number | string | undefined) => regionsWithin(world).get(Number(id)) ?? []
