import dayjs, { type Dayjs } from 'dayjs'
import type { MyVipLevel } from '../../src/api/records/member'
import { refuse, type Answers } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { now } from '../clock'
import { channelPicture } from '../pictures'
import { toCents, toYuan } from '../trade/cents'
import type { OrderStatus } from '../trade/order'
import { ordersOf } from '../trade/orderBook'
import { signParcel } from '../trade/orderLife'
import { findAnnex } from './uploads'

/** The shops' orders of a buyer, without those that the buyer has deleted. */
const ownOrders = (buyer: Buyer) =>
  ordersOf(buyer)
    .flatMap(({ orders }) => orders)
    .filter(({ isHidden }) => !isHidden)

/** The parcels that are on their way to a buyer. */
export const parcelsTo = (buyer: Buyer) =>
  ownOrders(buyer)
    .filter(({ status }) => status === 15)
    .flatMap(order => order.parcels.map(parcel => ({ order, parcel })))
    .filter(({ parcel }) => !parcel.isSigned)

/** When a buyer last changed the real name. */
const renamings = buyerState((): { last?: Dayjs } => ({}))

const mayRename = (buyer: Buyer) => {
  const { last } = renamings(buyer)
  return !last || last.isBefore(dayjs(now(buyer.world)).subtract(6, 'month'))
}

/** The membership levels, each from the yuan that a buyer has bought for within three months. */
const levels = [
  { name: '普通会员', from: 0 },
  { name: '银牌会员', from: 5000 },
  { name: '金牌会员', from: 20000 },
  { name: '钻石会员', from: 80000 },
]

function levelOf(buyer: Buyer): MyVipLevel {
  const since = dayjs(now(buyer.world)).subtract(3, 'month').valueOf()
  const bought = toYuan(
    ownOrders(buyer)
      .filter(({ times }) => times.received && times.received > since)
      .reduce((sum, { sums }) => sum + sums.payable, 0),
  )
  const index = levels.findLastIndex(({ from }) => bought >= from)
  const next = levels[index + 1]
  return {
    curLevelId: index + 1,
    curLevelName: levels[index].name,
    levelIcon: channelPicture('crown', index),
    ...(next && { differAmount: toYuan(toCents(next.from - bought)), nextLevelName: next.name }),
  }
}

export const me = {
  'bill.getOrderStatusNum': ({ buyer }) => {
    const count = (wanted: OrderStatus) => ownOrders(buyer).filter(({ status }) => status === wanted).length
    return { data: { waitPayOrderNum: count(5), waitSendOrderNum: count(10), waitSignOrderNum: count(15) } }
  },

  'order.scan': ({ buyer, path: [code] }) => {
    const found =
      parcelsTo(buyer).find(({ parcel }) => parcel.code === code) ?? refuse('没有查到待签收的包裹')
    signParcel(found.order, found.parcel)
    return {}
  },

  'vip.myLevel': ({ buyer }) => ({ data: levelOf(buyer) }),

  'me.updateAvatar': ({ world, buyer, query }) => {
    const annex = findAnnex(world, buyer, Number(query.annexId)) ?? refuse('图片已失效，请重新上传')
    buyer.profile.avatarUrl = buyer.user.avatar = annex.url
    return { imgUrl: annex.url }
  },

  'me.updateNameValid': ({ buyer }) => ({ data: mayRename(buyer) }),

  'me.updateName': ({ buyer, body }) => {
    if (!mayRename(buyer)) refuse('半年内您已经修改过一次不能再次修改')
    buyer.profile.name = body.name?.trim() || refuse('请填写真实姓名')
    renamings(buyer).last = dayjs(now(buyer.world))
    return {}
  },
} satisfies Answers
