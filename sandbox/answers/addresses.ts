import { is, isSet } from '../../src/api/codes'
import { AttestationStatus } from '../../src/api/records/account'
import type { AddressContent, AddressForm, AddressRecord } from '../../src/api/records/address'
import { paged, refuse, type Answers } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { seededAddresses } from '../seed/addresses'
import { submittedShop } from './attestation'

const kept = buyerState(({ id }): AddressRecord[] => structuredClone(seededAddresses[id] ?? []))

/** The change of the registered address that waits for the service centre. */
const requested = buyerState((): { change?: AddressForm } => ({}))

/** A buyer's addresses. The shop's own joins them once the shop is attested. */
export function addressesOf(buyer: Buyer): AddressRecord[] {
  const addresses = kept(buyer)
  const isAttested = is(buyer.profile.authenticationStatus, AttestationStatus.approved)
  if (isAttested && !addresses.some(isRegistered)) addresses.push(addressOfShop(buyer))
  return addresses
}

const ordinary = { registerAddress: 0, storeName: '', postalCode: '' } as const

const isRegistered = ({ registerAddress }: AddressRecord) => isSet(registerAddress)

/** The shop's own address comes first, then the default one. */
const rank = ({ registerAddress, defaultFlag }: AddressRecord) =>
  2 * Number(registerAddress) + Number(defaultFlag)

export const addresses = {
  'bill.address': ({ buyer, query }) => {
    return paged(
      addressesOf(buyer).toSorted((a, b) => rank(b) - rank(a)),
      query,
    )
  },

  'bill.addressId': ({ buyer, path: [id] }) => ({ data: find(buyer, id) }),

  'bill.insertAddress': ({ world, buyer, body }) => {
    addAddress(addressesOf(buyer), { ...checked(body), ...ordinary, id: world.nextId() })
    return { msg: '新增成功' }
  },

  'bill.updateAddress': ({ buyer, body }) => {
    const address = find(buyer, body.id)
    if (isRegistered(address)) refuse('注册地址需提交修改申请')
    keepOneDefault(addressesOf(buyer), Object.assign(address, checked(body), ordinary))
    return { msg: '修改成功' }
  },

  'bill.registerAddress': ({ buyer, body }) => {
    if (!isRegistered(find(buyer, body.addressId))) refuse('该地址不是注册地址')
    if (!body.reason?.trim()) refuse('请填写修改原因')
    if (!body.storeName?.trim()) refuse('请填写五金店名称')
    requested(buyer).change = checked(body)
    return { msg: '申请已提交，请等待服务中心审核' }
  },
} satisfies Answers

/** The service centre agrees to the change that a buyer has asked for. */
export function approveAddressChange(buyer: Buyer) {
  const { change } = requested(buyer)
  if (!change) throw new Error('This buyer has not asked for a change.')
  Object.assign(addressesOf(buyer).find(isRegistered)!, change)
  requested(buyer).change = undefined
}

const find = (buyer: Buyer, id: unknown) =>
  addressesOf(buyer).find(address => address.id === Number(id)) ?? refuse('地址不存在')

export function addAddress<Address extends AddressContent>(all: Address[], address: Address) {
  all.unshift(address)
  keepOneDefault(all, address)
}

export function keepOneDefault(all: AddressContent[], changed: AddressContent) {
  if (!isSet(changed.defaultFlag)) return
  for (const address of all) if (address !== changed) address.defaultFlag = '0'
}

/** Refuses an address that no driver could find. */
export function checked<Form extends AddressContent>(form: Form): Form {
  if (!form.addressProvinceId || !form.addressCityId || !form.addressCountyId) refuse('请选择完整省市区街道')
  if (!form.address?.trim()) refuse('请填写详细地址')
  if (!form.receiveName?.trim()) refuse('请填写收货人姓名')
  if (!/^1\d{10}$/.test(form.receiveMobile)) refuse('手机号码格式错误')
  return form
}

function addressOfShop(buyer: Buyer): AddressRecord {
  const shop = submittedShop(buyer)
  return {
    id: buyer.id,
    addressProvinceId: shop.storeProvinceId ?? 0,
    addressProvinceName: shop.storeProvinceName ?? '',
    addressCityId: shop.storeCityId ?? 0,
    addressCityName: shop.storeCityName ?? '',
    addressCountyId: shop.storeCountyId ?? 0,
    addressCountyName: shop.storeCountyName ?? '',
    addressStreetId: shop.storeStreetId ?? 0,
    addressStreetName: shop.storeStreetName ?? '',
    address: shop.storeAddress,
    receiveName: shop.name,
    receiveMobile: buyer.profile.mobile,
    defaultFlag: '0',
    registerAddress: 1,
    storeName: shop.storeName,
    postalCode: '',
  }
}
