import type { PageQuery } from '@/api'
import type { ListingFilter } from '@/api/records/listing'
import { $http } from '@/norvane-df/request'
import { useList } from '@/norvane-df/useList'
import { onEvent } from '@/shell'
import { renewRow } from '../used/renewRow'

/** Some of the user's own listings. They stay up to date whatever he does with them, here or on another page. */
export function useListings(
  event: 'updateReleaseGoodsList' | 'updateSearchReleaseGoodsList',
  filter: () => ListingFilter,
) {
  const load = (page: PageQuery, query: ListingFilter) =>
    $http('releaseList.getSecGoodsInfoList', query, page)
  const listings = useList(load, { key: 'goodsId', pageSize: 10, query: filter })

  onEvent(event, ({ goodsId }) =>
    goodsId ? renewRow(listings, goodsId, page => load(page, { ...filter(), goodsId })) : listings.reload(),
  )
  return listings
}
