import type { Id } from '@/api'
import type { AftersalesApplyGoods, AftersalesApplyRequest } from '@/api/records/aftersales'

/** Units by the ids of their specifications. */
export type Units = Record<string, number>

function unitsOf(lines: { goodsSkuId: Id; count: unknown }[]): Units {
  const units: Units = {}
  for (const { goodsSkuId, count } of lines)
    units[goodsSkuId] = (units[goodsSkuId] ?? 0) + (Number(count) || 0)
  return units
}

/** What of an order can still be claimed. */
export const claimableOf = (goods: AftersalesApplyGoods[]): Units =>
  unitsOf(
    goods.map(({ goodsSkuId, isAllowApply, afterSalesAbleCount }) => ({
      goodsSkuId,
      count: isAllowApply && afterSalesAbleCount,
    })),
  )

/** Whether there is a case by now about all that a request is about: so much less can be claimed than before. */
export const isClaimed = ({ aftersalesGoodsList }: AftersalesApplyRequest, before: Units, now: Units) =>
  Object.entries(
    unitsOf(aftersalesGoodsList.map(({ goodsSkuId, goodsCount }) => ({ goodsSkuId, count: goodsCount }))),
  ).every(([id, count]) => (before[id] ?? 0) - (now[id] ?? 0) >= count)
