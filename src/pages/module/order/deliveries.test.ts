/*
 * Checks how the logistics record of an order turns into deliveries: one nameless track for all
 * goods, one delivery for each parcel, or parcels that each take a single entry of the track.
 * Every delivery is boiled down to a string of its name and states, so that one comparison covers
 * names, steps and their order.
 */
import { expect, test } from 'vitest'
import type { CodeOf } from '@/api/codes'
import type { OrderDetail, OrderLogistics } from '@/api/records/order'
import type { SellerType } from '@/api/records/seller'
import { deliveriesOf } from './deliveries'

const track = ['运输中', '已发货'].map(orderStatus => ({ orderStatus, orderTitle: '', orderDate: '' }))
/**
 * One parcel more than the track has entries: sent by post, the third comes out with a name and no
 * steps.
 */
const parcels = ['包裹1', '包裹2', '包裹3'].map(orderPackageName => ({
  orderPackageName,
  orderPackageNo: '',
  packageList: [
    { orderPackageStatus: `${orderPackageName}到了`, orderPackageTitle: '', orderPackageDate: '' },
  ],
}))

test.each<[string, CodeOf<SellerType>, Partial<OrderLogistics> | undefined, string[]]>([
  [
    'all goods together',
    0,
    { orderLogisticsDtoList: track, orderPackageLogisticsDtoInfoList: parcels },
    [': 运输中 已发货'],
  ],
  [
    'single parcels',
    '1',
    { orderPackageLogisticsDtoInfoList: parcels.slice(0, 2) },
    ['包裹1: 包裹1到了', '包裹2: 包裹2到了'],
  ],
  [
    'parcels sent by post, each with its own entry',
    '2',
    { orderLogisticsDtoList: track, orderPackageLogisticsDtoInfoList: parcels },
    ['包裹1: 运输中', '包裹2: 已发货', '包裹3: '],
  ],
  ['nothing yet', 2, undefined, []],
])('tells of %s', (_, sellerType, info, expected) => {
  // The cast lets the order hold just the two fields that deliveriesOf reads.
  const order = { orderLogisticsInfoDto: info, orderDetailDtoList: [{ sellerType }] } as OrderDetail
  expect(
    deliveriesOf(order).map(({ name, steps }) => `${name}: ${steps.map(({ status }) => status).join(' ')}`),
  ).toEqual(expected)
})
