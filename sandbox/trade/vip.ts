import dayjs from 'dayjs'
import { VipRightType, type VipRight } from '../../src/api/records/vip'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { toCents, toYuan } from './cents'
import { boughtFor } from './orderBook'

const { kelbo, coupons, goods, discounts } = VipRightType
const right = (type: VipRightType, interestsStr: string): VipRight => ({ type, interestsStr })

/** The membership levels, each from the yuan that a buyer has bought for within three months. */
export const levels = [
  { name: '普通会员', from: 0, rights: [right(kelbo, '每消费100元赠送1个Kelbo')] },
  {
    name: '银牌会员',
    from: 5000,
    rights: [right(kelbo, '每消费100元赠送2个Kelbo'), right(coupons, '每月1张满500减10元优惠券')],
  },
  {
    name: '金牌会员',
    from: 20000,
    rights: [
      right(kelbo, '每消费100元赠送3个Kelbo'),
      right(coupons, '每月2张满500减15元优惠券'),
      right(coupons, '生日当月1张满300减20元优惠券'),
      right(goods, '每月1次新品优先试销'),
    ],
  },
  {
    name: '钻石会员',
    from: 80000,
    rights: [
      right(kelbo, '每消费100元赠送5个Kelbo'),
      right(coupons, '每月4张满500减20元优惠券'),
      right(goods, '新品优先试销，紧俏商品优先配货'),
      right(discounts, '本地仓商品享9.8折'),
    ],
  },
]

/** How far a buyer still is from the level after this one, if there is one. */
export function wayOn(buyer: Buyer, index: number) {
  const next = levels[index + 1]
  return (
    next && {
      differAmount: toYuan(toCents(Math.max(0, next.from - boughtBy(buyer)))),
      nextLevelName: next.name,
    }
  )
}

/** The place of a buyer's level among them. */
export const levelOf = (buyer: Buyer) => levels.findLastIndex(({ from }) => boughtBy(buyer) >= from)

const boughtBy = (buyer: Buyer) =>
  boughtFor(buyer, 'received', dayjs(now(buyer.world)).subtract(3, 'month').valueOf())
