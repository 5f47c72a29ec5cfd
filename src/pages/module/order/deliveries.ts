import { is } from '@/api/codes'
import type { OrderDetail, OrderPackage } from '@/api/records/order'
import { SellerType } from '@/api/records/seller'

/** Where goods were at some time. */
interface TrackStep {
  status: string
  text: string
  time: string
}

/** A way to see where the goods of an order are: all of them, or those in one parcel. */
export interface Delivery {
  name: string
  hint: '物流信息' | '邮寄信息'
  /** The latest first. */
  steps: TrackStep[]
  /** A factory has sent it by post: the carrier knows more. */
  parcel?: OrderPackage
}

const stepsOf = ({ packageList }: OrderPackage): TrackStep[] =>
  (packageList ?? []).map(entry => ({
    status: entry.orderPackageStatus,
    text: entry.orderPackageTitle,
    time: entry.orderPackageDate,
  }))

export function deliveriesOf({ orderLogisticsInfoDto, orderDetailDtoList: [shop] }: OrderDetail): Delivery[] {
  if (!orderLogisticsInfoDto) return []
  const track = (orderLogisticsInfoDto.orderLogisticsDtoList ?? []).map(
    ({ orderStatus: status, orderTitle: text, orderDate: time }): TrackStep => ({ status, text, time }),
  )
  const parcels = orderLogisticsInfoDto.orderPackageLogisticsDtoInfoList ?? []
  if (is(shop?.sellerType, SellerType.factory))
    return parcels.map((parcel, index) => ({
      name: parcel.orderPackageName,
      hint: '邮寄信息',
      steps: track.slice(index, index + 1),
      parcel,
    }))
  if (track.length) return [{ name: '', hint: '物流信息', steps: track }]
  return parcels.map(parcel => ({
    name: parcel.orderPackageName,
    hint: '物流信息',
    steps: stepsOf(parcel),
  }))
}
