import { tapTab, unsorted, type SortTab, type Sorting } from '@/components/browse/sorting'

/** Taps on some tabs of a sort bar. Tells the marked tab after each, and what the list is sorted by. */
export function tapThrough<Query extends object>(tabs: SortTab<Query>[], taps: string): string[] {
  let sorting = unsorted as Sorting<Query>
  return taps.split(' ').map(text => {
    sorting = tapTab(
      tabs,
      sorting,
      tabs.findIndex(tab => tab.text === text),
    )
    const order = Object.entries(sorting.order).map(([field, value]) => `${field}=${value}`)
    return [tabs[sorting.clickTab].text, ...order].join(' ')
  })
}
