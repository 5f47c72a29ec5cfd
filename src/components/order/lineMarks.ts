import type { OrderGoodsInfo } from '@/api/records/order'
import type { Mark } from '../goods/marks'

/** It came with the order. */
export const isGift = (line?: Partial<Pick<OrderGoodsInfo, 'isGift'>> | null) => Boolean(Number(line?.isGift))

const gift: Mark = { kind: 'gift', text: '赠品' }

export const giftMarks = (line: Parameters<typeof isGift>[0]): Mark[] => (isGift(line) ? [gift] : [])

const sourceMarks = (line: Partial<Pick<OrderGoodsInfo, 'isGift' | 'sellerType'>>): Mark[] => [
  ...(Number(line.sellerType) === 1 ? [{ kind: 'local', text: '本地仓' } as const] : []),
  ...giftMarks(line),
]

const newCustomer: Mark = { kind: 'newCustomer', text: '新客专享' }

/** By the codes of `activityType`. */
const activities: Record<string, Mark> = {
  1: { kind: 'flash', text: '秒杀' },
  4: { kind: 'live', text: '直播' },
  5: { kind: 'live', text: '直播' },
  6: { kind: 'special', text: '特价' },
}

type Marked = Partial<Pick<OrderGoodsInfo, 'isGift' | 'activityType' | 'isNewCustGoods'>>

export function lineMarks(line: Marked): Mark[] {
  if (isGift(line)) return [gift]
  const marks = (line.activityType ?? []).map(Number).flatMap(code => {
    const isForNewOnes = code === 7 || ((code === 1 || code === 6) && Boolean(Number(line.isNewCustGoods)))
    return [...(isForNewOnes ? [newCustomer] : []), ...(activities[code] ? [activities[code]] : [])]
  })
  return [...new Set(marks)]
}

/** What stands before the name of an ordered goods: how it was bought, where it comes from, or that it was a gift. */
export const marksOf = { purchase: lineMarks, source: sourceMarks, gift: giftMarks }
