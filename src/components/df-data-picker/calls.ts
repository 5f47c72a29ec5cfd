import type { Region } from '@/api/records/region'
import { $http } from '@/norvane-df/request'

/** Lists the regions of one level, by the id of the one above. */
export type RegionCall = (above: Region['id']) => Promise<{ data: Region[] | null }>

/** From the province to the street. */
export const allRegions: RegionCall[] = [
  () => $http('common.getProvince'),
  provinceId => $http('common.getCity', { provinceId }),
  cityId => $http('common.getDistrict', { cityId }),
  countyId => $http('common.getStreet', { countyId }),
]

/** Without the streets. */
export const districts = allRegions.slice(0, 3)
