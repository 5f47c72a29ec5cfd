import type { Target } from '@/shell'

/** `activityId` is the live show to play; the live page reads it from the store. */
type SchemeTarget = Target & { activityId?: string }

const usedGoods = (goodsId: string): Target => ({
  path: '/pages/module/usedGoodsDetail/index',
  query: { goodsId },
})

const pages: Record<string, (id: string, values: Record<string, string>) => SchemeTarget> = {
  'goods-detail': (_, { id = '', spuCode = '' }) => ({
    path: '/pages/module/commodity/goods-detail',
    query: { id, spuCode },
  }),
  live: activityId => ({ path: '/pages/module/live/live', activityId }),
  shop: id => ({ path: '/pages/module/shop/index', query: { id } }),
  depreciate: () => ({ path: '/pages/module/activity/depreciate' }),
  secondhandGoodsDetail: usedGoods,
  secondhandReleaseGoodsDetail: usedGoods,
}

/**
 * The page that a link of the app's own scheme names, or nothing for a link that the app doesn't know.
 * What follows the last "id=" is the id, so "shopid=5" gives one too.
 */
export function schemeTarget(link: string): SchemeTarget | undefined {
  const [, page, query] = link.match(/^dazurizorevaze:\/\/([^?]*)\?(.*id=.*)$/) ?? []
  if (!query || !Object.hasOwn(pages, page)) return
  try {
    const id = query.slice(query.lastIndexOf('id=') + 3).split('&')[0]
    return pages[page](decodeURIComponent(id), valuesOf(decodeURIComponent(query)))
  } catch {
    console.warn('The link is not encoded properly:', link)
  }
}

function valuesOf(query: string): Record<string, string> {
  const pairs = query.split('&').map(pair => pair.split('='))
  return Object.fromEntries(pairs.filter(([key, value]) => key && value))
}
