/*
 * Answers requests about second-hand orders for both parties. Keys that begin with bought serve
 * the buyer and the plain ones the seller, and most pairs share one helper that differs only in
 * the side it is given. Single orders are looked up by user and side through findUsedOrder before
 * anything is done to them, which keeps each party to its own orders and its own actions.
 */
import { is } from '../../src/api/codes'
import { SendGoodsWay } from '../../src/api/records/order'
import type {
  SecondhandLogistics,
  SecondhandOrderFilter,
  SecondhandShipment,
} from '../../src/api/records/secondhandOrder'
import { findAnnex } from '../account/uploads'
import { paged, refuse, type Answers, type PageQuery } from '../answer'
import type { Buyer } from '../buyer'
import { holds, plain } from '../search/words'
import { changeAmount, closeOrder, receiveOrder, shipOrder } from '../secondhand/orderLife'
import { orderRecord } from '../secondhand/orderRecords'
import { deleteUsedOrder, findUsedOrder, usedOrdersOf, type Side } from '../secondhand/orders'

/** The orders of the second-hand market, from either side. */
export const answers = {
  'bought.getSecBuyOrderList': ({ buyer, body, query }) => list(buyer, 'bought', body, query),
  getSecSalesOrderList: ({ buyer, body, query }) => list(buyer, 'sold', body, query),
  'bought.getSecOrderDetailInfo': ({ buyer, path: [id] }) => detail(buyer, 'bought', id),
  getOrderDetail: ({ buyer, path: [id] }) => detail(buyer, 'sold', id),
  'bought.getOrderLogisticsInfo': ({ buyer, path: [id] }) => logistics(buyer, 'bought', id),
  getOrderLogisticsInfo: ({ buyer, path: [id] }) => logistics(buyer, 'sold', id),
  'bought.closeOrder': ({ buyer, path: [id] }) => close(buyer, 'bought', id),
  closeOrder: ({ buyer, path: [id] }) => close(buyer, 'sold', id),
  'bought.delOrder': ({ buyer, path: [id] }) => remove(buyer, 'bought', id),
  delOrder: ({ buyer, path: [id] }) => remove(buyer, 'sold', id),

  'bought.signOrder': ({ world, buyer, path: [id] }) => {
    receiveOrder(world, findUsedOrder(buyer, 'bought', id))
    return {}
  },

  changeOrderAmount: ({ buyer, body: { orderId, orderRealAmount } }) => {
    changeAmount(findUsedOrder(buyer, 'sold', orderId), orderRealAmount)
    return {}
  },
  deliveryOrder: ({ world, buyer, body }) => {
    // sentBy runs before shipOrder is entered, so a parcel with missing details is refused while
    // the order is still untouched.
    shipOrder(world, findUsedOrder(buyer, 'sold', body.orderId), sentBy(buyer, body))
    return {}
  },
} satisfies Answers

function list(
  buyer: Buyer,
  side: Side,
  { goodsTitle, orderStatus, orderId }: SecondhandOrderFilter,
  query: PageQuery,
) {
  // Splitting an empty text gives one empty word, which the filter removes. With no words left
  // every title passes, otherwise a title must hold all of them, in whatever order.
  const words = plain(goodsTitle ?? '')
    .split(/\s+/)
    .filter(Boolean)
  // Filters left empty do not narrow the list. An orderId that is not a number becomes NaN and
  // matches nothing.
  const found = usedOrdersOf(buyer, side).filter(
    ({ id, status, goods }) =>
      (!orderStatus || status === orderStatus) &&
      (!orderId || id === Number(orderId)) &&
      words.every(word => holds(plain(goods.title), word)),
  )
  const page = paged(found, query)
  // Records are built only for the orders of the page.
  return { ...page, rows: page.rows.map(order => orderRecord(buyer.world, order)) }
}

const detail = (buyer: Buyer, side: Side, id: unknown) => ({
  data: orderRecord(buyer.world, findUsedOrder(buyer, side, id)),
})

const logistics = (buyer: Buyer, side: Side, id: unknown) => ({
  data: findUsedOrder(buyer, side, id).logistics ?? refuse('订单尚未发货'),
})

function close(buyer: Buyer, side: Side, id: unknown) {
  closeOrder(buyer.world, findUsedOrder(buyer, side, id))
  return {}
}

function remove(buyer: Buyer, side: Side, id: unknown) {
  // Takes the user as well as the order, since the other party keeps his view of it.
  deleteUsedOrder(buyer, findUsedOrder(buyer, side, id))
  return {}
}

/** What a seller tells of his parcel. Photos have to be his own. */
function sentBy(seller: Buyer, shipment: SecondhandShipment): SecondhandLogistics {
  const { sendGoodsWay, logisticsCompanyNo, logisticsCompany, logisticsCompanyMobile } = shipment
  const isByCarrier = is(sendGoodsWay, SendGoodsWay.logistics)
  // Any way other than these two is refused before the remaining details are looked at.
  if (!isByCarrier && !is(sendGoodsWay, SendGoodsWay.express)) refuse('请选择邮寄方式')
  if (!logisticsCompanyNo?.trim()) refuse('请输入单号')
  if (!logisticsCompany?.trim()) refuse('请输入物流公司')
  if (isByCarrier && !logisticsCompanyMobile?.trim()) refuse('请输入联系电话')
  // Looks among the seller's own uploads. One photo that cannot be found refuses the whole
  // shipment.
  const urlOf = (id: number) => findAnnex(seller.world, seller, id)?.url ?? refuse('图片不存在，请重新上传')
  // A phone number sent along with express is dropped, as it is required and kept only for a
  // carrier. The picture of the slip is optional and stays empty without an id, and missing photos
  // of the goods give an empty list.
  return {
    sendGoodsWay,
    logisticsCompanyNo,
    logisticsCompany,
    logisticsCompanyMobile: isByCarrier ? logisticsCompanyMobile : '',
    logisticsImgUrl: shipment.logisticsImgId ? urlOf(shipment.logisticsImgId) : '',
    logisticsGoodsImgUrls: (shipment.logisticsGoodsImgIds ?? []).map(urlOf),
  }
}
