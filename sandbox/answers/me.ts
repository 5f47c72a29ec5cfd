/*
 * Serves the buyer's own page: counts of orders by status, signing for scanned parcels, the
 * avatar, the name and a visiting code. Changes are made right on the buyer's objects, after the
 * checks that can refuse them.
 */
import { randomUUID } from 'node:crypto'
import { BuyerOrderStatus } from '../../src/api/records/order'
import { takeProof } from '../account/codes'
import { mayRename, rename } from '../account/names'
import { findAnnex } from '../account/uploads'
import { refuse, type Answers } from '../answer'
import { parcelsTo, visibleOrders } from '../trade/orderBook'
import { signParcel } from '../trade/orderLife'

export const answers = {
  // As many as the order list shows, those of family accounts included.
  'bill.getOrderStatusNum': ({ buyer }) => {
    const orders = visibleOrders(buyer).flatMap(({ big }) => big.orders)
    const count = (wanted: BuyerOrderStatus) => orders.filter(({ status }) => status === wanted).length
    return {
      data: {
        waitPayOrderNum: count(BuyerOrderStatus.unpaid),
        waitSendOrderNum: count(BuyerOrderStatus.paid),
        waitSignOrderNum: count(BuyerOrderStatus.shipped),
      },
    }
  },

  'order.scan': ({ buyer, path: [code] }) => {
    // Searches only parcels on their way to this buyer, and gets the order along with the parcel,
    // as signing needs both.
    const found =
      parcelsTo(buyer).find(({ parcel }) => parcel.code === code) ?? refuse('没有查到待签收的包裹')
    signParcel(found.order, found.parcel)
    return {}
  },

  'me.updateAvatar': ({ world, buyer, query }) => {
    const annex = findAnnex(world, buyer, Number(query.annexId)) ?? refuse('图片已失效，请重新上传')
    // The avatar is kept in two places, which have to change together.
    buyer.profile.avatarUrl = buyer.user.avatar = annex.url
    return { imgUrl: annex.url }
  },

  'me.updateNameValid': ({ buyer }) => ({ data: mayRename(buyer) }),

  'me.updateName': ({ buyer, body }) => {
    if (!mayRename(buyer)) refuse('半年内您已经修改过一次不能再次修改')
    // A name of mere spaces trims to an empty text, which || refuses and ?? would let through.
    const name = body.name?.trim() || refuse('请填写真实姓名')
    // Taken after the other checks, so a refused name leaves the proof untouched, and before
    // renaming, so no name changes without it.
    takeProof(buyer.world, buyer.profile.mobile, 'update_buyer_name')
    rename(buyer, name)
    return {}
  },

  'me.visitQrcode': ({ buyer }) => ({ msg: `buyer:${buyer.id}:${randomUUID()}` }),
} satisfies Answers
