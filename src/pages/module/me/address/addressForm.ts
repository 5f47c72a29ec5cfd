import type { AddressForm, AddressRecord } from '@/api/records/address'
import type { RegionSelection } from '@/components/df-data-picker/selection'
import { isMobile } from '@/util/mobile'

/** What the user enters. */
export interface AddressFields {
  region: Partial<RegionSelection>
  address: string
  storeName: string
  receiveName: string
  receiveMobile: string
  isDefault: boolean
  reason: string
}

/** The address of the buyer's shop: changes to it have to be asked for. */
export const isRegistered = ({ registerAddress }: AddressRecord) => Number(registerAddress) === 1

export const isDefault = ({ defaultFlag }: AddressRecord) => Number(defaultFlag) === 1

const namesOf = (record: AddressRecord) => [
  record.addressProvinceName,
  record.addressCityName,
  record.addressCountyName,
  record.addressStreetName,
]

/** "浙江省-金华市-永康市-古山镇" */
export const regionLine = (record: AddressRecord) => namesOf(record).filter(Boolean).join('-')

export const noFields = (): AddressFields => ({
  region: {},
  address: '',
  storeName: '',
  receiveName: '',
  receiveMobile: '',
  isDefault: false,
  reason: '',
})

export const fieldsOf = (record: AddressRecord): AddressFields => ({
  region: regionOf(record),
  address: record.address,
  storeName: record.storeName,
  receiveName: record.receiveName,
  receiveMobile: record.receiveMobile,
  isDefault: isDefault(record),
  reason: '',
})

function regionOf(record: AddressRecord) {
  const ids = [record.addressProvinceId, record.addressCityId, record.addressCountyId, record.addressStreetId]
  const names = namesOf(record)
  const [province, city, district, street] = ids.map((id, level) => ({ id, name: names[level] }))
  return {
    province,
    city,
    district,
    street,
    unionId: ids.map(id => `${id},`).join(''),
    unionName: names.join(''),
  } as RegionSelection
}

/** Why the fields can't be saved yet, in words for the user. */
export function problemOf(fields: AddressFields, asksForChange = false): string | undefined {
  const { length } = fields.reason
  if (!isMobile(fields.receiveMobile)) return '手机号码格式错误'
  if (asksForChange && (length < 1 || length > 128)) return '修改原因不能为空，且长度介于1-128'
  if (!isComplete(fields.region)) return '请选择完整省市区街道'
}

/** Old addresses may lack the street altogether, and can be kept so. */
const isComplete = ({ province, city, district, street }: AddressFields['region']) =>
  [province, city, district].every(level => Number(level?.id) > 0) && !(Number(street?.id) <= 0)

export function newAddress({ region, ...fields }: AddressFields): AddressForm {
  const { province, city, district, street } = region as RegionSelection
  const hasStreet = Number(street.id) > 0
  return {
    addressProvinceId: Number(province.id),
    addressProvinceName: province.name,
    addressCityId: Number(city.id),
    addressCityName: city.name,
    addressCountyId: Number(district.id),
    addressCountyName: district.name,
    addressStreetId: hasStreet ? Number(street.id) : 0,
    addressStreetName: hasStreet ? street.name : '',
    address: fields.address,
    receiveName: fields.receiveName,
    receiveMobile: fields.receiveMobile,
    defaultFlag: fields.isDefault ? '1' : '0',
  }
}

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
