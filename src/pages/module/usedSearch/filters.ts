import type { SecondhandSearchQuery } from '@/api/records/secondhandMarket'
import type { FilterForm } from '@/components/browse/filters'

type Narrowed = Required<Pick<SecondhandSearchQuery, 'minSalePrice' | 'maxSalePrice' | 'newlyDateStr'>>

/** What the sheet behind "筛选" narrows the hits down by. */
export const moreFilters: FilterForm<Narrowed> = {
  startsAfresh: true,
  texts: { heading: '筛选', reset: '取消选择', confirm: '确认' },
  groups: [
    {
      label: '价格',
      texts: [
        { field: 'minSalePrice', hint: '最低价', type: 'number' },
        { field: 'maxSalePrice', hint: '最高价', type: 'number' },
      ],
    },
    {
      label: '发布时间',
      choices: {
        field: 'newlyDateStr',
        taps: 'keeps',
        options: ['1', '3', '7', '14'].map(id => ({ id, name: `${id}天内` })),
      },
    },
  ],
  empty: { minSalePrice: '', maxSalePrice: '', newlyDateStr: '' },
}

/** The names of what was chosen, as far as a tab has room for them. */
export function shortened(names: string[]): string {
  const text = names.join('/')
  return text.length > 4 ? `${text.slice(0, 4)}…` : text
}
