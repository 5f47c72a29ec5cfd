import type { UploadedAnnex } from '@/api/records/annex'
import { SendGoodsWay } from '@/api/records/order'

/** What those who carry parcels are called. */
export const carriers: Partial<Record<SendGoodsWay, string>> = {
  [SendGoodsWay.logistics]: '物流',
  [SendGoodsWay.express]: '快递',
}

/** A parcel as whoever sends it fills it in. */
export interface SentParcel {
  logisticsCompanyNo: string
  logisticsCompany: string
  waybill: UploadedAnnex[]
  goods: UploadedAnnex[]
}

export const emptyParcel = (): SentParcel => ({
  logisticsCompanyNo: '',
  logisticsCompany: '',
  waybill: [],
  goods: [],
})

/** Something has been filled in. */
export const isBegun = (parcel: SentParcel) => Object.values(parcel).some(({ length }) => length > 0)

export const idsOf = (photos: UploadedAnnex[]) => photos.map(({ id }) => id)
