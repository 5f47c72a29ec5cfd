/** Small first, or large first. */
export type Direction = 'asc' | 'desc'

/** Lists are told by one field or another how to sort. */
type OrderField = 'salesAsc' | 'priceAsc' | 'saleOrder' | 'priceOrder' | 'totalBrowseAsc' | 'createDateAsc'

/** How the user has sorted a list. */
export interface Sorting {
  /** The place of the marked tab. */
  clickTab: number
  /** For the query. It never holds more than one field. */
  order: { [Field in OrderField]?: Direction }
}

export const unsorted: Sorting = { clickTab: 0, order: {} }

/** A tab of a sort bar. It sorts the list, or opens something. */
export interface SortTab {
  text: string
  /** Without a field the back end's own order counts. */
  field?: OrderField
  /** What one tap after the other gives, over and over. After another tab it begins anew. */
  turns?: (Direction | 'none')[]

  opens?: 'category' | 'filter'
  /** It is marked as one that sorts. */
  marked?: boolean
  /** It gives up the order, before the list is loaded again. */
  unsorts?: boolean
  /** How much is shown of the chosen category's name when it is long. */
  shortened?: [length: number, sign: string]
}

const by = (text: string, field: OrderField, ...turns: SortTab['turns'] & {}): SortTab => ({
  text,
  field,
  turns,
})

/** The tabs of each list that can be sorted. */
export const sortBars = {
  category: [
    { text: '综合排序' },
    by('销量', 'salesAsc', 'asc', 'desc'),
    by('价格', 'priceAsc', 'asc', 'desc'),
    { text: '筛选', opens: 'filter', marked: true },
  ],
  market: [
    { text: '综合推荐' },
    by('销量', 'saleOrder', 'asc', 'desc', 'none'),
    by('价格', 'priceOrder', 'asc', 'desc', 'none'),
    { text: '筛选', opens: 'filter', marked: true, unsorts: true },
  ],
  street: [
    { text: '综合排序' },
    by('销量', 'saleOrder', 'asc', 'desc'),
    by('价格', 'priceOrder', 'asc', 'desc'),
    { text: '分类', opens: 'category' },
  ],
  search: [
    { text: '综合排序' },
    { text: '分类', opens: 'category', marked: true, shortened: [5, '…'] },
    by('销量', 'salesAsc', 'desc', 'asc'),
    by('价格', 'priceAsc', 'desc', 'asc'),
    { text: '筛选', opens: 'filter' },
  ],
  findGoods: [
    { text: '综合推荐' },
    by('销量', 'salesAsc', 'desc', 'asc'),
    by('价格', 'priceAsc', 'desc', 'asc'),
    { text: '筛选', opens: 'filter', marked: true, unsorts: true },
  ],
  shop: [
    by('综合', 'totalBrowseAsc', 'desc'),
    by('新品', 'createDateAsc', 'desc'),
    by('销量', 'salesAsc', 'desc'),
    by('价格', 'priceAsc', 'desc', 'asc'),
    { text: '分类', opens: 'category', shortened: [4, '...'] },
  ],
} satisfies Record<string, SortTab[]>

/** What a tap on a tab makes of the sorting. */
export function tapTab(tabs: SortTab[], { clickTab, order }: Sorting, index: number): Sorting {
  const { field, turns = [], opens, marked, unsorts } = tabs[index]
  if (opens) return { clickTab: marked ? index : clickTab, order: unsorts ? {} : order }
  const turn = field && turns[(turns.indexOf(order[field] ?? 'none') + 1) % turns.length]
  return { clickTab: index, order: field && turn !== 'none' ? { [field]: turn } : {} }
}

/** The list is now sorted by something that it wasn't sorted by before. */
export const isNewOrder = (before: Sorting, { order }: Sorting) =>
  Object.keys(order).some(field => !(field in before.order))

/** A tab's own text, or the name of the category that was chosen behind it. */
export function textOf({ text, opens, shortened }: SortTab, categoryName = ''): string {
  if (opens !== 'category' || !categoryName) return text
  const [length, sign] = shortened ?? []
  return length && categoryName.length >= 5 ? categoryName.slice(0, length) + sign : categoryName
}
