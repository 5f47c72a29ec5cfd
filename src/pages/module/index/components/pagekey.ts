/** A channel's key is its link type, "_" and its object's id; the type may hold a "_" of its own. */
export function splitPagekey(pagekey: string) {
  const end = pagekey.lastIndexOf('_')
  return end < 0 ? undefined : { classify: pagekey.slice(0, end), objectId: pagekey.slice(end + 1) }
}
