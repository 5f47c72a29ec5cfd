/*
 * Keeps a buyer's addresses and the change waiting for the registered one. Reading goes through
 * addressesOf, which may first put the shop's own address on the list, so approving a change and
 * finding an address both see it. Edits alter the kept records in place, and keepOneDefault then
 * takes the default flag from the others.
 */
import { is, isSet } from '../../src/api/codes'
import { AttestationStatus } from '../../src/api/records/account'
import type { AddressContent, AddressForm, AddressRecord } from '../../src/api/records/address'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { seededAddresses } from '../seed/addresses'
import { submittedShop } from './shop'

/**
 * The seeds are cloned because later edits write into these records and would otherwise reach the
 * seed itself.
 */
const kept = buyerState('addresses', ({ id }): AddressRecord[] => structuredClone(seededAddresses[id] ?? []))

/** The change of the registered address that waits for the service centre. */
export const requestedAddress = buyerState('requestedAddress', (): { change?: AddressForm } => ({}))

/** A buyer's addresses. The shop's own joins them once the shop is attested. */
export function addressesOf(buyer: Buyer): AddressRecord[] {
  const addresses = kept(buyer)
  const isAttested = is(buyer.profile.authenticationStatus, AttestationStatus.approved)
  // Looking for a registered address first keeps a second reading from adding the shop again.
  if (isAttested && !addresses.some(isRegistered)) addresses.push(addressOfShop(buyer))
  return addresses
}

export const isRegistered = ({ registerAddress }: AddressRecord) => isSet(registerAddress)

/** The service centre agrees to the change that a buyer has asked for. */
export function approveAddressChange(buyer: Buyer) {
  const { change } = requestedAddress(buyer)
  if (!change) throw new Error('This buyer has not asked for a change.')
  // Overwrites only the fields that the change carries; the record keeps its place and its others.
  // Clearing the request afterwards makes a second approval throw.
  Object.assign(addressesOf(buyer).find(isRegistered)!, change)
  requestedAddress(buyer).change = undefined
}

/**
 * The id may come as text: "12" finds 12, while a missing one becomes NaN, equals nothing and is
 * refused.
 */
export const findAddress = (buyer: Buyer, id: unknown) =>
  addressesOf(buyer).find(address => address.id === Number(id)) ?? refuse('地址不存在')

export function addAddress<Address extends AddressContent>(all: Address[], address: Address) {
  all.unshift(address)
  keepOneDefault(all, address)
}

/**
 * Compares by identity, so the changed address must be the very object on the list. If it isn't
 * the default, the others stay as they are.
 */
export function keepOneDefault(all: AddressContent[], changed: AddressContent) {
  if (!isSet(changed.defaultFlag)) return
  for (const address of all) if (address !== changed) address.defaultFlag = '0'
}

/** Refuses an address that no driver could find. */
export function checked<Form extends AddressContent>(form: Form): Form {
  // An id of 0 counts as not chosen, just like a missing one.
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
