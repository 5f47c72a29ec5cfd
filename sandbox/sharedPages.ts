import { HttpError } from './http'

/**
 * The page of the app that somebody has shared. The market's web site, which the sandbox stands in for, names the pages
 * as its mini program does.
 */
export function sharedPage(path: string, search: string): string {
  const [, area, page] = /^\/subpackages\/(\w+)(?:\/pages)?\/([\w-]+)$/.exec(path) ?? []
  if (!area) throw new HttpError(404, 'No such page')
  return `/#/pages/module/${area === 'activity' ? 'activity/collection' : area}/${page}${search}`
}
