/*
 * Turns orders and aftersales cases into parcel records of one shape, for three journeys: from the
 * factory to the buyer, back again, and out once more in exchange. The carriers table gives
 * companies and phone numbers by way of sending, and trackOf supplies the track of a first
 * delivery. Returned and exchanged parcels get a single entry, written from the times of the case.
 */
import { is } from '../../src/api/codes'
import type { ReturnParcel } from '../../src/api/records/aftersales'
import { SendGoodsWay, type DirectDeliveryLogisticsInfo } from '../../src/api/records/order'
import { findAnnex } from '../account/uploads'
import { writtenTime } from '../clock'
import { goodsPicture } from '../pictures'
import type { Case } from '../trade/case'
import type { ShopOrder } from '../trade/order'
import { trackOf } from './orderDetail'

export const carriers = {
  [SendGoodsWay.logistics]: { company: '德邦物流', mobile: '0579-87110888' },
  [SendGoodsWay.express]: { company: '中通快递', mobile: '95311' },
}

const isByCarrier = ({ sendGoodsWay }: ReturnParcel) => is(sendGoodsWay, SendGoodsWay.logistics)

/** The parcels in which a factory has sent an order. Each is known by an id of its own. */
export const sentParcels = (order: ShopOrder): DirectDeliveryLogisticsInfo[] =>
  order.parcels.map(({ code }, index) => {
    const way = order.sendMethod ?? SendGoodsWay.logistics
    const pictureOf = (view: number) => goodsPicture(order.lines[0].goods.article.picture, view)
    return {
      id: order.id * 10 + index,
      sendGoodsWay: way,
      logisticsCompanyNo: code.replace('PNO', 'ZT'),
      logisticsCompany: carriers[way].company,
      logisticsCompanyMobile: carriers[way].mobile,
      cmnAnnexLogisticsUrlList: [pictureOf(7)],
      cmnAnnexLogisticsGoodsUrlList: [pictureOf(3), pictureOf(5)],
      aliDeliveryDto: {
        list: trackOf(order).map(({ orderTitle, orderDate }) => ({ status: orderTitle, time: orderDate })),
      },
    }
  })

/** The parcels in which a buyer has sent goods back. */
export const returnedParcels = ({ id, returned, order, times }: Case): DirectDeliveryLogisticsInfo[] => {
  const { buyer } = order.big
  // An id for which no upload is found gives an empty list, which flatMap drops, so the result can
  // be shorter than the ids.
  const urls = (ids: number[]) => ids.flatMap(annexId => findAnnex(buyer.world, buyer, annexId)?.url ?? [])
  // The company name is what the buyer entered, but the phone number comes from the table: any way
  // other than logistics gets the express number.
  return returned.map((parcel, index) => ({
    id: id * 10 + index,
    sendGoodsWay: parcel.sendGoodsWay,
    logisticsCompanyNo: parcel.logisticsCompanyNo,
    logisticsCompany: parcel.logisticsCompany,
    logisticsCompanyMobile:
      carriers[isByCarrier(parcel) ? SendGoodsWay.logistics : SendGoodsWay.express].mobile,
    cmnAnnexLogisticsUrlList: urls(parcel.annexIdForLogisticsList),
    cmnAnnexLogisticsGoodsUrlList: urls(parcel.annexIdForGoodsList),
    aliDeliveryDto: { list: [{ status: '快递已揽收', time: writtenTime(times.returned) }] },
  }))
}

/** The parcel in which a factory has sent other goods in exchange. */
export const exchangeParcels = ({ id, order, times }: Case): DirectDeliveryLogisticsInfo[] =>
  times.sentAgain
    ? [
        {
          id: id * 10,
          sendGoodsWay: SendGoodsWay.express,
          logisticsCompanyNo: `ZT${id}2`,
          logisticsCompany: carriers[SendGoodsWay.express].company,
          logisticsCompanyMobile: carriers[SendGoodsWay.express].mobile,
          cmnAnnexLogisticsUrlList: [],
          cmnAnnexLogisticsGoodsUrlList: [goodsPicture(order.lines[0].goods.article.picture, 4)],
          aliDeliveryDto: { list: [{ status: '商家已发货', time: writtenTime(times.sentAgain) }] },
        },
      ]
    : []
