import { isSet } from '@/api/codes'
import type { AddressForm, AddressRecord } from '@/api/records/address'
import {
  isChosen,
  levels,
  regionFields,
  regionOf,
  type RegionSelection,
} from '@/components/df-data-picker/selection'
import { advice, mobileNumber, required, type Rules } from '@/util/form'

/** What the user enters. */
export interface AddressFields {
  region: Partial<RegionSelection>
  address: string
  storeName: string
  receiveName: string
  receiveMobile: string
  isDefault: boolean
  reason: string
  /** It is the shop's own address, which only changes once the service centre agrees to the reason. */
  registered: boolean
}

/** The address of the buyer's shop: changes to it have to be asked for. */
export const isRegistered = ({ registerAddress }: AddressRecord) => isSet(registerAddress)

export const isDefault = ({ defaultFlag }: AddressRecord) => isSet(defaultFlag)

/** "浙江省-金华市-永康市-古山镇" */
export const regionLine = (record: AddressRecord) =>
  levels
    .map(({ part }) => record[`address${part}Name` as const])
    .filter(Boolean)
    .join('-')

export const noFields = (): AddressFields => ({
  region: {},
  address: '',
  storeName: '',
  receiveName: '',
  receiveMobile: '',
  isDefault: false,
  reason: '',
  registered: false,
})

export const fieldsOf = (record: AddressRecord): AddressFields => ({
  region: regionOf('address', record),
  address: record.address,
  storeName: record.storeName,
  receiveName: record.receiveName,
  receiveMobile: record.receiveMobile,
  isDefault: isDefault(record),
  reason: '',
  registered: isRegistered(record),
})

export const addressRules: Rules<AddressFields> = {
  address: advice(required('请填写详细地址')),
  receiveName: advice(required('请填写收货人姓名')),
  receiveMobile: [
    ...advice(required('请输入手机号码'), mobileNumber('手机号码不正确')),
    mobileNumber('手机号码格式错误'),
  ],
  reason: [
    {
      passes: ({ length }, { registered }) => !registered || (length >= 1 && length <= 128),
      message: '修改原因不能为空，且长度介于1-128',
      required: true,
    },
  ],
  region: [{ passes: isComplete, message: '请选择完整省市区街道', required: true }],
}

/** Old addresses may lack the street altogether, and can be kept so. */
function isComplete({ province, city, district, street }: AddressFields['region']) {
  return [province, city, district].every(isChosen) && (!street || isChosen(street))
}

export const newAddress = ({ region, ...fields }: AddressFields): AddressForm => ({
  ...regionFields('address', region),
  address: fields.address,
  receiveName: fields.receiveName,
  receiveMobile: fields.receiveMobile,
  defaultFlag: fields.isDefault ? '1' : '0',
})

export const changedAddress = ({ id, storeName }: AddressRecord, fields: AddressFields): AddressForm => ({
  addressId: '',
  id,
  ...newAddress(fields),
  postalCode: '',
  reason: '',
  storeName,
})

/** Asks for a change of the registered address. */
export const addressChange = ({ id, defaultFlag }: AddressRecord, fields: AddressFields): AddressForm => ({
  addressId: id,
  id,
  ...newAddress(fields),
  defaultFlag,
  postalCode: '',
  reason: fields.reason,
  storeName: fields.storeName,
})
