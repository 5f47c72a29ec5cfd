import type { FootprintGoodsRow } from '@/api/records/favourite'

interface BrowseDayGroup {
  date: string
  subset: FootprintGoodsRow[]
}

/** The records by their days, also when a day's records come over several pages. */
export function dateList(rows: FootprintGoodsRow[]): BrowseDayGroup[] {
  const days = new Map<string, FootprintGoodsRow[]>()
  for (const row of rows) {
    const date = row.updateDate ?? ''
    if (!days.get(date)?.push(row)) days.set(date, [row])
  }
  return [...days].map(([date, subset]) => ({ date, subset }))
}
