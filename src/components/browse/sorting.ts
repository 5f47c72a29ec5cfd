/** How the user has sorted a list that is asked for with `Query`. */
export interface Sorting<Query extends object = object> {
  /** The place of the marked tab. */
  clickTab: number
  /** For the query. Nothing stands for the back end's own order. */
  order: Partial<Query>
}

export const unsorted: Sorting = { clickTab: 0, order: {} }

/** A tab of a sort bar. It sorts a list that is asked for with `Query`, or opens something. */
export interface SortTab<Query extends object = object, Opens extends string = string> {
  text: string
  /** What one tap after the other gives, over and over. After another tab it begins anew. */
  orders?: Partial<Query>[]

  opens?: Opens
  /** It is marked as one that sorts. */
  marked?: boolean
  /** It gives up the order, before the list is loaded again. */
  unsorts?: boolean
  /** How much is shown of a long name that was chosen behind it. */
  shortened?: [length: number, sign: string]
}

const isSame = (one: object, other: object) => JSON.stringify(one) === JSON.stringify(other)

/** What a tap on a tab makes of the sorting. */
export function tapTab<Query extends object>(
  tabs: SortTab<Query>[],
  { clickTab, order }: Sorting<Query>,
  index: number,
): Sorting<Query> {
  const { orders = [{}], opens, marked, unsorts } = tabs[index]
  if (opens) return { clickTab: marked ? index : clickTab, order: unsorts ? {} : order }
  const turn = orders.findIndex(other => isSame(other, order)) + 1
  return { clickTab: index, order: orders[turn % orders.length] }
}

/** The list is now sorted by something that it wasn't sorted by before. */
export const isNewOrder = (before: Sorting, { order }: Sorting) =>
  Object.keys(order).some(field => !(field in before.order))

/** Which way a tab has sorted the list, if it has. */
export const directionOf = ({ orders = [] }: SortTab, { order }: Sorting) =>
  orders.some(other => isSame(other, order)) ? Object.values(order)[0] : undefined

/** A tab's own text, or the name of what was chosen behind it. */
export function textOf({ text, shortened }: SortTab, name = ''): string {
  const [length, sign] = shortened ?? []
  return length && name.length >= 5 ? name.slice(0, length) + sign : name || text
}
