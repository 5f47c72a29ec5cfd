import type { SecondhandGoodsItem } from '@/api/records/secondhand'

/**
 * What the user has looked at, day by day as the back end has it, the latest first. Of days such as "20260102" the
 * browser makes a rising row, as they read as places in a list.
 */
export function browsedDays(goods: Record<string, SecondhandGoodsItem[] | null> | null) {
  const days = Object.entries(goods ?? {})
  return days.every(([day]) => /^\d{1,9}$/.test(day)) ? days.reverse() : days
}
