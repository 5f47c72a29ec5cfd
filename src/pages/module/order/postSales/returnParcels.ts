/*
 * Checks the parcels in which a buyer sends goods back and turns them into the request for the
 * back end. shipmentOf checks nothing itself, so gapOf has to have found nothing before.
 */
import type { Id } from '@/api'
import type { ReturnShipment } from '@/api/records/aftersales'
import { SendGoodsWay } from '@/api/records/order'
import { idsOf, type FilledParcel } from '@/components/order/filledParcel'

/** What is missing first. */
export function gapOf(parcels: FilledParcel[]): string | undefined {
  // Parcels are looked through in order and the first gap ends the search. With no gap, or no
  // parcels, the result is undefined.
  for (const [index, { logisticsCompanyNo, logisticsCompany, waybill, goods }] of parcels.entries()) {
    const place = `第${index + 1}个包裹的`
    if (!logisticsCompanyNo) return `请填写${place}快递单号`
    if (!logisticsCompany) return `请填写${place}快递公司`
    if (!waybill.length) return `请上传${place}邮寄面单照片`
    if (!goods.length) return `请上传${place}邮寄宝贝照片`
  }
}

/** Buyers send by express. */
export const shipmentOf = (orderAftersalesId: Id, parcels: FilledParcel[]): ReturnShipment => ({
  orderAftersalesId,
  directDeliveryLogistics: parcels.map(({ logisticsCompanyNo, logisticsCompany, waybill, goods }, index) => ({
    packageSort: index + 1,
    sendGoodsWay: `${SendGoodsWay.express}`,
    logisticsCompanyNo,
    logisticsCompany,
    annexIdForLogisticsList: idsOf(waybill),
    annexIdForGoodsList: idsOf(goods),
  })),
})
