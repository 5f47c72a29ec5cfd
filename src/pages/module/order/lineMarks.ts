/*
 * Turns the codes of an ordered line into the marks before its name, in one of three ways that
 * marksOf offers by key. All three rest on the same test for a gift: in lineMarks a gift shuts out
 * every other mark, in sourceMarks it follows the one for local stock.
 */
import { is, isNonZero } from '@/api/codes'
import { Activity } from '@/api/records/goods'
import type { OrderGoodsInfo } from '@/api/records/order'
import { SellerType } from '@/api/records/seller'
import type { Mark } from '@/components/goods/marks'

/** It came with the order. */
export const isGift = (line?: Partial<Pick<OrderGoodsInfo, 'isGift'>> | null) => isNonZero(line?.isGift)

const gift: Mark = { kind: 'gift', text: '赠品' }

export const giftMarks = (line: Parameters<typeof isGift>[0]): Mark[] => (isGift(line) ? [gift] : [])

const sourceMarks = (line: Partial<Pick<OrderGoodsInfo, 'isGift' | 'sellerType'>>): Mark[] => [
  ...(is(line.sellerType, SellerType.local) ? [{ kind: 'local', text: '本地仓' } as const] : []),
  ...giftMarks(line),
]

const newCustomer: Mark = { kind: 'newCustomer', text: '新客专享' }

const live: Mark = { kind: 'live', text: '直播' }
/**
 * Both live codes share one object, which lets the Set in lineMarks drop the second.
 */
const activities: Partial<Record<Activity, Mark>> = {
  [Activity.flashSale]: { kind: 'flash', text: '秒杀' },
  [Activity.live]: live,
  [Activity.otherLive]: live,
  [Activity.special]: { kind: 'special', text: '特价' },
}

type Marked = Partial<Pick<OrderGoodsInfo, 'isGift' | 'activityType' | 'isNewCustGoods'>>

export function lineMarks(line: Marked): Mark[] {
  if (isGift(line)) return [gift]
  const marks = (line.activityType ?? []).flatMap(activity => {
    // The flag for new customers counts only along with a flash sale or a special price. By itself
    // or with a live activity it adds nothing.
    const isForNewOnes =
      is(activity, Activity.newCustomer) ||
      (is(activity, Activity.flashSale, Activity.special) && isNonZero(line.isNewCustGoods))
    return [isForNewOnes ? newCustomer : [], activities[activity] ?? []].flat()
  })
  // A Set compares objects by identity, so this works only as long as the marks are shared
  // constants. A flash sale and a special price, both for new customers, give four marks, of which
  // three are left.
  return [...new Set(marks)]
}

/** What stands before the name of an ordered goods: how it was bought, where it comes from, or that it was a gift. */
export const marksOf = { purchase: lineMarks, source: sourceMarks, gift: giftMarks }
