import { areaList } from '@vant/area-data'

/** A district with what it lies in. */
export interface Place {
  provinceId: number
  provinceName: string
  cityId: number
  cityName: string
  countyId: number
  countyName: string
}

export const isDistrict = (id: unknown) => String(id) in areaList.county_list

/** The ids of 330784 are 330000, 330700 and its own. */
export function placeOf(countyId: number): Place {
  const provinceId = countyId - (countyId % 10_000)
  const cityId = countyId - (countyId % 100)
  return {
    provinceId,
    provinceName: areaList.province_list[provinceId],
    cityId,
    cityName: areaList.city_list[cityId],
    countyId,
    countyName: areaList.county_list[countyId],
  }
}
