import type { Id, ListReply, PageQuery } from '@/api'
import { isNewer, isSameId, isSet } from '@/api/codes'
import type { AddressContent } from '@/api/records/address'
import { findRow } from '@/util/findRow'
import { advice, mobileNumber, required } from '@/util/form'
import { askedAhead } from '@/util/inTime'
import { mobileOf } from '@/util/mobile'
import { regionFields, regionOf, type RegionSelection } from '../df-data-picker/selection'

/** What a user enters of any address. */
export interface AddressFields {
  region: Partial<RegionSelection>
  address: string
  receiveName: string
  receiveMobile: string
  isDefault: boolean
}

export const noAddress = (): AddressFields => ({
  region: {},
  address: '',
  receiveName: '',
  receiveMobile: '',
  isDefault: false,
})

export const addressFieldsOf = (record: AddressContent): AddressFields => ({
  region: regionOf('address', record),
  address: record.address ?? '',
  receiveName: record.receiveName ?? '',
  receiveMobile: mobileOf(record.receiveMobile ?? ''),
  isDefault: isSet(record.defaultFlag),
})

export const addressContent = (fields: AddressFields): AddressContent => ({
  ...regionFields('address', fields.region),
  address: fields.address,
  receiveName: fields.receiveName,
  receiveMobile: fields.receiveMobile,
  defaultFlag: fields.isDefault ? '1' : '0',
})

/** Whether a saved address is the one that was sent: it leads to the same door and person. */
const isSameAddress = (saved: AddressContent, sent: AddressContent): boolean =>
  isSameId(saved.addressStreetId, sent.addressStreetId) &&
  (['address', 'receiveName', 'receiveMobile'] as const).every(
    field => (saved[field] ?? '').trim() === sent[field].trim(),
  ) &&
  // Back ends make the first address the default without being asked.
  (isSet(saved.defaultFlag) || !isSet(sent.defaultFlag))

type Saved = AddressContent & { id: Id }

/** How a new address is found when the answer gets lost, for `addRecord`. One like it may have been there before. */
export const addressFinder = <Address extends Saved>(
  load: (page: PageQuery, tells?: 'never') => Promise<ListReply<Address>>,
) => ({
  before: askedAhead(async tells => {
    let newest: Id = 0
    await findRow(
      page => load(page, tells),
      ({ id }) => {
        if (isNewer(id, newest)) newest = id
        return false
      },
    )
    return newest
  }),
  find: (sent: AddressContent, newest: Id = 0) =>
    findRow(
      page => load(page),
      row => isNewer(row.id, newest) && isSameAddress(row, sent),
    ),
})

export const receiverRules = {
  address: advice(required('请填写详细地址')),
  receiveName: advice(required('请填写收货人姓名')),
  receiveMobile: [
    ...advice(required('请输入手机号码'), mobileNumber('手机号码不正确')),
    mobileNumber('手机号码格式错误'),
  ],
}

export const regionRule = (isComplete: (region: AddressFields['region']) => boolean) => ({
  passes: isComplete,
  message: '请选择完整省市区街道',
  required: true,
})
