import dayjs from 'dayjs'
import type { Price } from '@/api/records/goods'
import type { EarnedOrder } from '@/api/records/secondhandOrder'
import { parseMoney } from '@/util/money'

/** What somebody has sold in a month, and earned with it in all. */
export interface EarnedMonthGroup extends Pick<EarnedOrder, 'finishTimeStrMonth' | 'payAmountSumMonth'> {
  dataSource: EarnedOrder[]
}

/** The sales by their months, also when those of a month come over several pages. */
export function earnedMonths(rows: EarnedOrder[]): EarnedMonthGroup[] {
  const months = new Map<string, EarnedMonthGroup>()
  for (const row of rows) {
    const { finishTimeStrMonth, payAmountSumMonth } = row
    const month = months.get(finishTimeStrMonth)
    if (month) month.dataSource.push(row)
    else months.set(finishTimeStrMonth, { finishTimeStrMonth, payAmountSumMonth, dataSource: [row] })
  }
  return [...months.values()]
}

/** "08" for a month of this year. Another one is told with its year, as the back end writes it. */
export function monthName(month: string, thisYear: number) {
  const isOfThisYear = dayjs(month).year() === thisYear
  return { isOfThisYear, name: isOfThisYear ? dayjs(month).format('MM') : month }
}

/** With two decimals, or what stands for nothing. */
export const earned = (amount: Price | undefined, nothing: string) => (amount ? parseMoney(amount) : nothing)
