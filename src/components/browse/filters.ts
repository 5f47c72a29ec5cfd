import type { Id } from '@/api'

/** Something to choose in a filter drawer. */
export interface Choice {
  id: string | number
  name: string
}

/** A part of a filter drawer. Each of its controls sets a field of the filter. */
export interface FilterGroup<Field extends string = string> {
  label: string
  /** Counts without "确定", from the next reload of the list on. */
  live?: boolean
  choices?: {
    field: Field
    /** Several can be chosen, or one, which a second tap keeps or clears. */
    taps: 'several' | 'keeps' | 'clears'
    /** Unless the page gives them. */
    options?: Choice[]
  }
  /** A start and an end. These and the choices beside them exclude each other. */
  dates?: [start: Field, end: Field]
  /** Two of them are the least and the greatest amount. */
  texts?: { field: Field; hint: string; type?: 'number' | 'digit' }[]
}

/** What a filter drawer can set. */
export interface FilterForm<Filter, Field extends string = keyof Filter & string> {
  groups: FilterGroup<Field>[]
  /** Lets everything pass. */
  empty: Filter
  /** Opens with what the list is filtered by. Otherwise with what was left there. */
  startsAfresh?: boolean
  /** Its heading and its buttons, where they have texts of their own. */
  texts?: { heading: string; reset: string; confirm: string }
}

const fieldsOf = <Field extends string>({ choices, dates, texts }: FilterGroup<Field>): Field[] => [
  ...(choices ? [choices.field] : []),
  ...(dates ?? []),
  ...(texts ?? []).map(({ field }) => field),
]

/** A text to be typed. */
export const textGroup = <Field extends string>(
  label: string,
  field: Field,
  name = label,
): FilterGroup<Field> => ({ label, texts: [{ field, hint: `请输入${name}` }] })

/** A filter of texts only, which drops what hasn't been confirmed. */
export const textFilter = <Field extends string>(
  groups: FilterGroup<Field>[],
): FilterForm<Record<Field, string>> => ({
  groups,
  empty: Object.fromEntries(groups.flatMap(fieldsOf).map(field => [field, ''])) as Record<Field, string>,
  startsAfresh: true,
})

const priceAndQuantity: FilterGroup<'minSalePrice' | 'maxSalePrice' | 'startWholesale'>[] = [
  {
    label: '价格区间',
    live: true,
    texts: [
      { field: 'minSalePrice', hint: '最低价', type: 'number' },
      { field: 'maxSalePrice', hint: '最高价', type: 'number' },
    ],
  },
  { label: '起定量', live: true, texts: [{ field: 'startWholesale', hint: '几件', type: 'digit' }] },
]

/** What goods are narrowed down by, as the user has typed it. */
interface GoodsFilter {
  minSalePrice: string | null
  maxSalePrice: string | null
  startWholesale: string | null
}
const nothingTyped: GoodsFilter = { minSalePrice: null, maxSalePrice: null, startWholesale: null }

/** Goods by categories and brands. */
export const goodsFilter: FilterForm<
  GoodsFilter & { goodsCategoryIdList: Id[] | null; brandList: string[] | null }
> = {
  groups: [
    ...priceAndQuantity,
    { label: '分类', choices: { field: 'goodsCategoryIdList', taps: 'several' } },
    { label: '品牌', choices: { field: 'brandList', taps: 'several' } },
  ],
  empty: { ...nothingTyped, goodsCategoryIdList: [], brandList: [] },
}

/** Goods by one brand. */
export const brandFilter: FilterForm<GoodsFilter & { brandList: string | null }> = {
  groups: [
    ...priceAndQuantity,
    { label: '品牌', live: true, choices: { field: 'brandList', taps: 'keeps' } },
  ],
  empty: { ...nothingTyped, brandList: null },
}

/** Whether anything is set in a drawer that keeps rows out. */
export const isNarrow = <Filter>({ groups }: FilterForm<Partial<Filter>>, filter: Partial<Filter>) =>
  groups.flatMap(fieldsOf).some(field => {
    const value = filter[field]
    return Array.isArray(value) ? value.length : value
  })

/** Some fields of a filter. */
export type Change = Record<string, unknown>

/** The two fields of a range in which nothing lies, if such a one was typed. */
export const emptyRange = <Field extends string>(groups: FilterGroup<Field>[], filter: Change) =>
  groups
    .map(({ texts = [] }) => texts)
    .find(
      ([least, most]) => most && Number(filter[least.field] || 0) > Number(filter[most.field] || Infinity),
    ) ?? []

/** The part of a filter that waits for "确定". */
export const waitingPart = <Filter>(
  { groups }: FilterForm<Partial<Filter>>,
  filter: Partial<Filter>,
): Change =>
  Object.fromEntries(
    groups.flatMap(group => (group.live ? [] : fieldsOf(group))).map(field => [field, filter[field]]),
  )

/** What a tap on a choice changes in a filter. */
export function choose({ choices, dates }: FilterGroup, filter: Change, id: Choice['id']): Change {
  const { field, taps } = choices!
  const before = filter[field]
  const several = (before as unknown[] | null) ?? []
  const after = {
    several: () => (several.includes(id) ? several.filter(other => other !== id) : [...several, id]),
    keeps: () => id,
    clears: () => (before === id ? '' : id),
  }[taps]()
  return { ...Object.fromEntries((dates ?? []).map(date => [date, ''])), [field]: after }
}

/** What a choice of dates changes. */
export const chooseDates = ({ choices, dates }: FilterGroup, [start, end]: string[]): Change => ({
  ...(choices && { [choices.field]: '' }),
  [dates![0]]: start,
  [dates![1]]: end,
})
