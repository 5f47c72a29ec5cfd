import { $http } from '@/norvane-df/request'
import { useLoad } from '@/norvane-df/useLoad'

/** Where a search looks that the buyer has begun in a market. */
export const marketPlaces: { id: 1 | 2; name: string }[] = [
  { id: 2, name: '市场内' },
  { id: 1, name: '搜全站' },
]

/** Where any other search looks: everywhere, or among the sellers of a region. */
export const useRegions = () =>
  useLoad(async () => {
    const { data } = await $http('index.getRegionListByBuyerId')
    return [everywhere, ...data.map(({ id, regionShortName: name }) => ({ id, name }))]
  })

export const everywhere: { id: number | null; name: string } = { id: null, name: '综合' }
