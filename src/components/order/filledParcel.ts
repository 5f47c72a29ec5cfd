import type { UploadedAnnex } from '@/api/records/annex'

/** A parcel that the user has sent, as he fills it in. */
export interface FilledParcel {
  logisticsCompanyNo: string
  logisticsCompany: string
  waybill: UploadedAnnex[]
  goods: UploadedAnnex[]
}

export const emptyParcel = (): FilledParcel => ({
  logisticsCompanyNo: '',
  logisticsCompany: '',
  waybill: [],
  goods: [],
})

/** Something has been filled in. */
export const isBegun = (parcel: FilledParcel) => Object.values(parcel).some(({ length }) => length > 0)

/** Of uploaded photos, as they are sent. */
export const idsOf = (photos: UploadedAnnex[]) => photos.map(({ id }) => id)
