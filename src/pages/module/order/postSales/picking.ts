import type { AftersalesApplyGoods } from '@/api/records/aftersales'

/** A goods of an order that a case can be about. The page of the application and its picker share these records. */
export interface PickedGoods extends AftersalesApplyGoods {
  /** It is chosen. */
  iss?: boolean
  /** How many units, as the buyer has typed it. */
  $applyCount?: string | number
}

const allowedOf = (goods: PickedGoods[]) => goods.filter(({ isAllowApply }) => isAllowApply)

export const canPick = (goods: PickedGoods[]) => allowedOf(goods).length > 0

export const isAllPicked = (goods: PickedGoods[]) => {
  const allowed = allowedOf(goods)
  return allowed.length > 0 && allowed.every(({ iss }) => iss)
}

/** Chooses or leaves one goods. */
export function pick(item: PickedGoods) {
  item.iss = !item.iss
  item.$applyCount ??= 0
}

/** Chooses all that can be, each with its count still to be filled in; or none. */
export function pickAll(goods: PickedGoods[], isPicked: boolean) {
  for (const item of goods) {
    item.iss = isPicked && Boolean(item.isAllowApply)
    if (item.iss) item.$applyCount = 0
  }
}

/** What is wrong with the count of a goods, if that is chosen. */
export function countProblem({ iss, $applyCount = '', afterSalesAbleCount }: PickedGoods) {
  if (!iss) return
  const count = Number($applyCount)
  if (!count) return '申请数量不能为空,且只能是数字'
  if (count > afterSalesAbleCount) return '申请数量不能超过可售后数量'
  if (!/^\d+$/.test(String($applyCount))) return '申请数量需为整数'
}

/** What is wrong with the counts of the chosen goods: with the last one that isn't right. */
export const pickingProblem = (goods: PickedGoods[]) => goods.map(countProblem).findLast(Boolean)
