import type { Id } from '@/api'
import { SendGoodsWay } from '@/api/records/order'
import type { SecondhandShipment } from '@/api/records/secondhandOrder'
import { emptyParcel, idsOf, type FilledParcel } from '@/components/order/filledParcel'

/** How a seller sends an order, as he fills it in. */
export interface FilledShipment extends FilledParcel {
  sendGoodsWay?: SendGoodsWay
  /** Only of a carrier. */
  logisticsCompanyMobile: string
}

export const emptyShipment = (): FilledShipment => ({ ...emptyParcel(), logisticsCompanyMobile: '' })

export const isByCarrier = ({ sendGoodsWay }: FilledShipment) => sendGoodsWay === SendGoodsWay.logistics

/** What kind of firm carries it. Until one is chosen it goes by express. */
export const carrierOf = (shipment: FilledShipment) => (isByCarrier(shipment) ? '物流' : '快递')

/** What is missing first. */
export function gapOf(shipment: FilledShipment): string | undefined {
  const carrier = carrierOf(shipment)
  if (!shipment.sendGoodsWay) return '请选择邮寄方式'
  if (!shipment.logisticsCompanyNo.trim()) return `请输入${carrier}单号`
  if (!shipment.logisticsCompany.trim()) return `请输入${carrier}公司`
  if (isByCarrier(shipment) && !shipment.logisticsCompanyMobile.trim()) return '请输入联系电话'
}

export function shipmentOf(orderId: Id, shipment: FilledShipment): SecondhandShipment {
  const { sendGoodsWay, logisticsCompanyNo, logisticsCompany, waybill, goods } = shipment
  return {
    orderId,
    sendGoodsWay: sendGoodsWay!,
    logisticsCompanyNo,
    logisticsCompany,
    ...(isByCarrier(shipment) && { logisticsCompanyMobile: shipment.logisticsCompanyMobile }),
    logisticsImgId: idsOf(waybill)[0] ?? '',
    logisticsGoodsImgIds: idsOf(goods),
  }
}
