import { isSet } from '@/api/codes'
import type { AddressForm, AddressRecord } from '@/api/records/address'
import { isChosen, levels } from '@/components/df-data-picker/selection'
import {
  addressContent,
  addressFieldsOf,
  noAddress,
  receiverRules,
  regionRule,
  type AddressFields as CommonFields,
} from '@/components/form/addressFields'
import type { Rules } from '@/util/form'

/** What the user enters. */
export interface AddressFields extends CommonFields {
  storeName: string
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
  ...noAddress(),
  storeName: '',
  reason: '',
  registered: false,
})

export const fieldsOf = (record: AddressRecord): AddressFields => ({
  ...addressFieldsOf(record),
  storeName: record.storeName ?? '',
  reason: '',
  registered: isRegistered(record),
})

export const addressRules: Rules<AddressFields> = {
  ...receiverRules,
  reason: [
    {
      passes: ({ length }, { registered }) => !registered || (length >= 1 && length <= 128),
      message: '修改原因不能为空，且长度介于1-128',
      required: true,
    },
  ],
  region: [regionRule(isComplete)],
}

/** Old addresses may lack the street altogether, and can be kept so. */
function isComplete({ province, city, district, street }: AddressFields['region']) {
  return [province, city, district].every(isChosen) && (!street || isChosen(street))
}

export const newAddress: (fields: AddressFields) => AddressForm = addressContent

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
