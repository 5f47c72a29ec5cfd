import { computed, reactive, ref } from 'vue'
import { SearchMode } from '@/api/records/search'
import { $http } from '@/norvane-df/request'
import { useExtStore } from '@/norvane-df/store'
import type { ComprehensiveSearchContext } from '@/norvane-df/store/storeExt'
import { useLoad } from '@/norvane-df/useLoad'

interface Place {
  id: number | null
  name: string
}

/** Where a search looks that the buyer has begun in a market. */
export const marketPlaces: { id: ComprehensiveSearchContext['searchMode']; name: string }[] = [
  { id: SearchMode.inMarket, name: '市场内' },
  { id: SearchMode.everywhere, name: '搜全站' },
]

/** Where any other search looks: everywhere, or among the sellers of a region. */
export const useRegions = () =>
  useLoad(async () => {
    const { data } = await $http('index.getRegionListByBuyerId')
    return [everywhere, ...(data ?? []).map(({ id, regionShortName: name }) => ({ id, name }))]
  })

export const everywhere: Place = { id: null, name: '综合' }

/** Where the next search is to look. Whoever comes from a market chooses between that and everywhere. */
export function useNextPlace() {
  const ext = useExtStore()
  const regions = useRegions()
  const region = ref(everywhere)
  const isInMarket = computed(() => ext.comprehensive.comprehensiveId !== '')

  /** Of the market's streets this one counts, if any. */
  function choose(id: Place['id'], streetId: ComprehensiveSearchContext['streetId'] = '') {
    const { comprehensiveId } = ext.comprehensive
    if (isInMarket.value)
      ext.STE_COMPREHENSIVE({
        comprehensiveId,
        streetId,
        searchMode: id === SearchMode.inMarket ? id : SearchMode.everywhere,
      })
    else region.value = regions.content?.find(place => place.id === id) ?? everywhere
  }

  return reactive({
    regions,
    region,
    isInMarket,
    places: computed<Place[]>(() => (isInMarket.value ? marketPlaces : (regions.content ?? [everywhere]))),
    chosen: computed(() => (isInMarket.value ? ext.comprehensive.searchMode : region.value.id)),
    choose,
  })
}
