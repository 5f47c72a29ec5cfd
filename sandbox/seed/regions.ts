import { areaList } from '@vant/area-data'
import type { Region } from '../../src/api/records/region'
import { streetsOf } from './streets'

let regions: Map<number, Region[]> | undefined

/** The regions inside a region, by its id; the provinces stand under 0. All are read once the first picker opens. */
export const regionsWithin = (id: unknown) => (regions ??= readRegions()).get(Number(id)) ?? []

function readRegions() {
  const within = new Map<number, Region[]>([[0, []]])
  // What lies in 330000 has the ids that begin with 33, and what in 330700 those from 330701 to 330799.
  const levels: [Record<string, string>, number][] = [
    [areaList.province_list, 1_000_000],
    [areaList.city_list, 10_000],
    [areaList.county_list, 100],
  ]
  for (const [areas, span] of levels) {
    for (const [code, name] of Object.entries(areas)) {
      const id = Number(code)
      within.get(id - (id % span))?.push({ id, name })
      within.set(id, span === 100 ? numbered(id, streetsOf(name)) : [])
    }
  }
  return within
}

function numbered(districtId: number, names: string[]): Region[] {
  return names.map((name, index) => ({ id: districtId * 1000 + index + 1, name }))
}
