import { numericId } from '@/api/codes'
import type { Region } from '@/api/records/region'

/** A region of one level, or with an empty id none. */
interface ChosenRegion {
  id: Region['id'] | ''
  name: string
}

/** An administrative area: the value of the region picker. */
export interface RegionSelection {
  province: ChosenRegion
  city: ChosenRegion
  district: ChosenRegion
  street: ChosenRegion
  /** The chosen names in a row. */
  unionName: string
  /** The chosen ids, each followed by a comma. */
  unionId: string
}

/** The levels from the top down: what a level is called in records and before its choice. */
export const levels = [
  { field: 'province', part: 'Province', placeholder: '省份' },
  { field: 'city', part: 'City', placeholder: '城市' },
  { field: 'district', part: 'County', placeholder: '区县' },
  { field: 'street', part: 'Street', placeholder: '街道/乡镇' },
] as const

type Part = (typeof levels)[number]['part']

/** A region as records keep it: `storeProvinceId`, `storeProvinceName` and so on, for the owner "store". */
type RegionFields<Owner extends string> = Record<`${Owner}${Part}Id`, number> &
  Record<`${Owner}${Part}Name`, string>

type StoredRegion<Owner extends string> = {
  [Key in keyof RegionFields<Owner>]?: RegionFields<Owner>[Key] | null
}

/** The number, from 1 on, of the first of so many levels that a record lacks; the last one also for a complete one. */
export function findSelectFlag(record: Partial<RegionSelection>, depth: number = levels.length): number {
  const missing = levels.findIndex(({ field }) => !record[field])
  return missing < 0 ? depth : Math.min(depth, missing + 1)
}

/** Gives up the choices from a level downwards. */
export function clearFrom(flag: number, record: Partial<RegionSelection>): RegionSelection {
  const cleared = levels
    .slice(flag - 1)
    .map(({ field, placeholder }) => [field, { id: '', name: placeholder }])
  return unite({ ...record, ...Object.fromEntries(cleared) }, flag - 1)
}

/** Takes a region as the choice of a level. */
export const choose = (flag: number, { id, name }: Region, record: RegionSelection): RegionSelection =>
  unite({ ...record, [levels[flag - 1].field]: { id, name } }, flag)

/** Joins the names and ids of the first levels. */
function unite<Record extends Partial<RegionSelection>>(record: Record, depth: number) {
  const chosen = levels.slice(0, depth).flatMap(({ field }) => record[field] ?? [])
  return {
    ...record,
    unionName: chosen.map(({ name }) => name).join(''),
    unionId: chosen.map(({ id }) => `${id},`).join(''),
  }
}

export const isChosen = (level?: ChosenRegion) => Number(level?.id) > 0

/** Reads the region that a record keeps. It lacks the levels that are null or 0 there. */
export function regionOf<Owner extends string>(
  owner: Owner,
  record: StoredRegion<Owner>,
): Partial<RegionSelection> {
  const values = record as Record<string, unknown>
  const region: Partial<RegionSelection> = {}
  for (const { field, part } of levels) {
    const id = values[`${owner}${part}Id`] as Region['id'] | ''
    const name = String(values[`${owner}${part}Name`] ?? '')
    if (isChosen({ id, name })) region[field] = { id, name }
  }
  return unite(region, levels.length)
}

/** The fields that keep a region in a record. A level that wasn't chosen is 0 and has no name. */
export function regionFields<Owner extends string>(owner: Owner, region: Partial<RegionSelection>) {
  const fields = levels.flatMap(({ field, part }) => {
    const level = region[field]
    const { id, name } = level && isChosen(level) ? level : { id: 0, name: '' }
    return [
      [`${owner}${part}Id`, numericId(id)],
      [`${owner}${part}Name`, name],
    ]
  })
  return Object.fromEntries(fields) as RegionFields<Owner>
}
