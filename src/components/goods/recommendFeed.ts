import type { FeedCategory } from '@/api/records/category'
import type { RecommendQuery } from '@/api/records/goods'

/** Which goods the back end recommends: the place that shows them, and what narrows them down there. */
export type RecommendFeedPosition = Omit<RecommendQuery, 'index' | 'size'>

/** The first of a feed's categories. It stands for all of them, so it isn't asked for. */
export const allGoods: FeedCategory = { id: '0', name: '全部宝贝' }
