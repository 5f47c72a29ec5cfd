import type { ListReply, PageQuery } from '@/api'
import type { SecondhandFeedItem, SecondhandSortFilter } from '@/api/records/secondhandMarket'
import { useSearchableList } from '@/components/browse/useSearchableList'

/** Nothing is narrowed down yet. */
export const wholeMarket: SecondhandSortFilter = {
  provinceId: '',
  cityId: '',
  countyId: '',
  reducePriceFlag: '',
  newFlag: '',
}

/** Goods of the market that can be sorted and narrowed down, as `GoodsRank` does. */
export function useMarketFeed<Query extends SecondhandSortFilter>(
  load: (query: Query, page: PageQuery) => Promise<ListReply<SecondhandFeedItem>>,
  { wanted, toStart }: { wanted: Query; toStart?: () => void },
) {
  const feed = useSearchableList((page, query: Query) => load(withoutNulls(query), page), {
    key: 'goodsId',
    wanted,
    toStart,
  })
  feed.sorting = { clickTab: 0, order: { syntheticSort: 'default' } as Partial<Query> }
  return feed
}

/** What `GoodsRank` writes into. */
export type MarketFeed = Pick<
  ReturnType<typeof useMarketFeed<SecondhandSortFilter>>,
  'wanted' | 'sorting' | 'restart'
>

const withoutNulls = <Query extends object>(query: Query) =>
  Object.fromEntries(Object.entries(query).filter(([, value]) => value !== null)) as Query
