import type { ReturnShipment } from '@/api/records/aftersales'
import type { UploadedAnnex } from '@/api/records/annex'
import { SendGoodsWay } from '@/api/records/order'

/** A parcel in which the buyer sends goods back, as it is filled in. */
export interface ReturnedParcel {
  logisticsCompanyNo: string
  logisticsCompany: string
  waybill: UploadedAnnex[]
  goods: UploadedAnnex[]
}

export const emptyParcel = (): ReturnedParcel => ({
  logisticsCompanyNo: '',
  logisticsCompany: '',
  waybill: [],
  goods: [],
})

/** Something has been filled in. */
export const isBegun = (parcel: ReturnedParcel) => Object.values(parcel).some(({ length }) => length > 0)

/** What is missing first. */
export function gapOf(parcels: ReturnedParcel[]): string | undefined {
  for (const [index, { logisticsCompanyNo, logisticsCompany, waybill, goods }] of parcels.entries()) {
    const place = `第${index + 1}个包裹的`
    if (!logisticsCompanyNo) return `请填写${place}快递单号`
    if (!logisticsCompany) return `请填写${place}快递公司`
    if (!waybill.length) return `请上传${place}邮寄面单照片`
    if (!goods.length) return `请上传${place}邮寄宝贝照片`
  }
}

const idsOf = (photos: UploadedAnnex[]) => photos.map(({ id }) => id)

/** Buyers send by express. */
export const shipmentOf = (orderAftersalesId: number, parcels: ReturnedParcel[]): ReturnShipment => ({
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
