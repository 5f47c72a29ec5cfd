import { HttpError } from './http'

/** Shared web pages that stand for one page of the app each, and the name that the id in their address has there. */
const webPages: Record<string, [path: string, idName: string]> = {
  '/live.html': ['live/live', 'activityId'],
  '/share.html': ['commodity/goods-detail', 'id'],
  '/shareSecondhand.html': ['usedGoodsDetail/index', 'goodsId'],
}

/**
 * The page of the app that somebody has shared. The market's web site, which the sandbox stands in for, names most pages
 * as its mini program does.
 */
export function sharedPage(path: string, search: string): string {
  if (Object.hasOwn(webPages, path)) {
    const [page, idName] = webPages[path]
    const id = new URLSearchParams(search).get('id') ?? ''
    return `/#/pages/module/${page}?${new URLSearchParams({ [idName]: id })}`
  }
  const [, area, page] = /^\/subpackages\/(\w+)(?:\/pages)?\/([\w-]+)$/.exec(path) ?? []
  if (!area) throw new HttpError(404, 'No such page')
  return `/#/pages/module/${area === 'activity' ? 'activity/collection' : area}/${page}${search}`
}
