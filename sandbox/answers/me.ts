import { randomUUID } from 'node:crypto'
import dayjs, { type Dayjs } from 'dayjs'
import { BuyerOrderStatus } from '../../src/api/records/order'
import { refuse, type Answers } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { now } from '../clock'
import { ordersOf, visibleOrders } from '../trade/orderBook'
import { signParcel } from '../trade/orderLife'
import { takeProof } from './captcha'
import { findAnnex } from './uploads'

/** The shops' orders of a buyer, without those that the buyer has deleted. */
export const ownOrders = (buyer: Buyer) =>
  ordersOf(buyer)
    .flatMap(({ orders }) => orders)
    .filter(({ isHidden }) => !isHidden)

/** The parcels that are on their way to a buyer. */
export const parcelsTo = (buyer: Buyer) =>
  ownOrders(buyer)
    .filter(({ status }) => status === BuyerOrderStatus.shipped)
    .flatMap(order => order.parcels.map(parcel => ({ order, parcel })))
    .filter(({ parcel }) => !parcel.isSigned)

/** When a buyer last changed the real name. */
const renamings = buyerState((): { last?: Dayjs } => ({}))

const mayRename = (buyer: Buyer) => {
  const { last } = renamings(buyer)
  return !last || last.isBefore(dayjs(now(buyer.world)).subtract(6, 'month'))
}

export const me = {
  // As many as the order list shows, those of family accounts included.
  'bill.getOrderStatusNum': ({ buyer }) => {
    const orders = visibleOrders(buyer).flatMap(({ big }) => big.orders)
    const count = (wanted: BuyerOrderStatus) =>
      orders.filter(({ status, isHidden }) => status === wanted && !isHidden).length
    return {
      data: {
        waitPayOrderNum: count(BuyerOrderStatus.unpaid),
        waitSendOrderNum: count(BuyerOrderStatus.paid),
        waitSignOrderNum: count(BuyerOrderStatus.shipped),
      },
    }
  },

  'order.scan': ({ buyer, path: [code] }) => {
    const found =
      parcelsTo(buyer).find(({ parcel }) => parcel.code === code) ?? refuse('没有查到待签收的包裹')
    signParcel(found.order, found.parcel)
    return {}
  },

  'me.updateAvatar': ({ world, buyer, query }) => {
    const annex = findAnnex(world, buyer, Number(query.annexId)) ?? refuse('图片已失效，请重新上传')
    buyer.profile.avatarUrl = buyer.user.avatar = annex.url
    return { imgUrl: annex.url }
  },

  'me.updateNameValid': ({ buyer }) => ({ data: mayRename(buyer) }),

  'me.updateName': ({ buyer, body }) => {
    if (!mayRename(buyer)) refuse('半年内您已经修改过一次不能再次修改')
    const name = body.name?.trim() || refuse('请填写真实姓名')
    takeProof(buyer.world, buyer.profile.mobile, 'update_buyer_name')
    buyer.profile.name = name
    renamings(buyer).last = dayjs(now(buyer.world))
    return {}
  },

  'me.visitQrcode': ({ buyer }) => ({ msg: `buyer:${buyer.id}:${randomUUID()}` }),
} satisfies Answers
