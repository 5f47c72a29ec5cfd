import { isSameId } from '@/api/codes'
import type { DynamicLink } from '@/api/records/link'

/** What the home page shows: 1 what the buyer follows, 2 a channel, 3 the live shows. */
export type HomeMode = 1 | 2 | 3

/** A channel of mode 2. "index" is the feed; the others belong to a local warehouse or a category. */
export type HomeChannel = Pick<DynamicLink, 'classify' | 'objectId'>

export const feed: HomeChannel = { classify: 'index' }

/** Other navigation items lead away from the home page. */
export const isChannel = ({ classify }: DynamicLink) => ['local', 'primary_classify'].includes(classify)

/** The place of a channel among the navigation items, -1 for the feed. One of the local warehouse may have no id. */
export const findChannel = (items: DynamicLink[], { classify, objectId }: HomeChannel) =>
  items.findIndex(item => item.classify === classify && isSameId(item.objectId ?? '', objectId ?? ''))
