import type { Id } from '@/api'
import { is } from '@/api/codes'
import type { Price } from '@/api/records/goods'
import { SendGoodsWay } from '@/api/records/order'
import type { SecondhandLogistics, SecondhandOrder } from '@/api/records/secondhandOrder'
import { shownFacts, type Fact } from '@/components/order/facts'
import type { ShownParcel } from '@/components/order/MailedParcel.vue'
import { parseMoney } from '@/util/money'

/** A text in which missing parts leave no trace. */
const joined = (...parts: unknown[]) => parts.map(part => part ?? '').join('')

export const regionOf = (order: SecondhandOrder) =>
  joined(
    order.buyerAddressProvinceName,
    order.buyerAddressCityName,
    order.buyerAddressCountyName,
    order.buyerAddressStreetName,
  )

/** Of an order in a state that the app doesn't know nobody can say so. */
export const isPaid = (order?: Pick<SecondhandOrder, 'orderStatus'> | null) =>
  order ? ['wait_delivery', 'wait_sign', 'finished'].includes(order.orderStatus) : false

/** The address as the seller writes it on his parcel, as long as there is none. */
export const copiedAddress = (order: SecondhandOrder) =>
  !['wait_sign', 'finished', 'canceled'].includes(order.orderStatus) &&
  [
    `收货人：${joined(order.receiveName)}`,
    `手机号码：${joined(order.receiveMobile)}`,
    `所在地区：${regionOf(order)} `,
    `详细地址：${joined(order.buyerAddress)}`,
  ].join('\n')

const amount = (price: Price | undefined) => (price || price === 0 ? `￥${parseMoney(price)}` : '--')

/** How what the buyer pays comes about. */
export const amountFacts = (order: SecondhandOrder): Fact[] => [
  { label: '商品金额', text: amount(order.orderAmount) },
  { label: '运费', text: amount(order.freightPaymentPrice) },
]

/** What else is known of an order. */
export function otherFacts(order: SecondhandOrder, showLogistics: () => unknown): Fact[] {
  const isIn = (...states: SecondhandOrder['orderStatus'][]) => states.includes(order.orderStatus)
  const fact = (label: string, text?: string | null): Fact => ({ label, text: text ?? '' })
  const wasSent = isIn('wait_sign', 'finished')
  return shownFacts([
    [fact('买家昵称', order.receiveName)],
    [{ ...fact('订单编号', order.orderNo), copies: true }],
    [fact('下单时间', order.createDate)],
    [fact('付款时间', order.payDate), !isIn('wait_pay', 'canceled')],
    [fact('发货时间', order.orderDeliverDate), wasSent],
    [{ ...fact('邮寄信息', '查看'), opens: showLogistics }, wasSent],
    [fact('签收时间', order.orderReceivedDate), isIn('finished')],
    [fact('关闭时间', order.orderCancelDate), isIn('canceled')],
  ])
}

/** The one parcel of an order. Whatever isn't sent by a carrier goes by express. */
export function parcelOf(orderId: Id, sent: SecondhandLogistics): ShownParcel {
  const isByCarrier = is(sent.sendGoodsWay, SendGoodsWay.logistics)
  return {
    id: orderId,
    sendGoodsWay: isByCarrier ? SendGoodsWay.logistics : SendGoodsWay.express,
    way: isByCarrier ? '物流' : '快递',
    logisticsCompanyNo: joined(sent.logisticsCompanyNo),
    logisticsCompany: joined(sent.logisticsCompany),
    logisticsCompanyMobile: joined(sent.logisticsCompanyMobile),
    cmnAnnexLogisticsUrlList: sent.logisticsImgUrl ? [sent.logisticsImgUrl] : [],
    cmnAnnexLogisticsGoodsUrlList: sent.logisticsGoodsImgUrls ?? [],
  }
}
