import { onBeforeMount } from 'vue'
import type { FeedCategory } from '@/api/records/category'
import { $http } from '@/norvane-df/request'
import { useList } from '@/norvane-df/useList'

/** Which goods the back end recommends: the place that asks, and what narrows them down there. */
export interface RecommendFeedPosition {
  position: string
  classifyId?: FeedCategory['id']
  objectId?: string | number
}

/** The first of a feed's categories. It stands for all of them, so it isn't asked for. */
export const allGoods: FeedCategory = { id: '0', name: '全部宝贝' }

/** The endless list of recommended goods that a home channel ends with. */
export function useGoodsFeed(position: () => RecommendFeedPosition) {
  const feed = useList(
    ({ pageNum, pageSize }) => {
      const query = { index: pageNum, size: pageSize, ...position() }
      if (query.classifyId === allGoods.id) delete query.classifyId
      return $http('index.getGoods', query)
    },
    { pageSize: 10, endsBy: 'pages' },
  )
  onBeforeMount(() => feed.loadMore())
  return feed
}

export type GoodsFeed = ReturnType<typeof useGoodsFeed>
