/*
 * Checks the rules and the conversions of the address form without a page. One record of a
 * registered-style address serves as the base, and variants of it lack a street, a city or a
 * choice. The rules are asked through obstacleOf, which gives one problem at most, and the three
 * functions that build a request are compared for the same input.
 */
import { expect, test } from 'vitest'
import type { AddressRecord } from '@/api/records/address'
import { obstacleOf } from '@/util/form'
import { addressChange, addressRules, changedAddress, fieldsOf, newAddress, noFields } from './addressForm'

const record: AddressRecord = {
  id: 7,
  addressProvinceId: 330000,
  addressProvinceName: '浙江省',
  addressCityId: 330700,
  addressCityName: '金华市',
  addressCountyId: 330784,
  addressCountyName: '永康市',
  addressStreetId: 330784007,
  addressStreetName: '古山镇',
  address: '商业街26号',
  receiveName: '王建国',
  receiveMobile: '13800000001',
  defaultFlag: '1',
  registerAddress: 0,
  storeName: '建国五金店',
  postalCode: '',
}
/**
 * Leaves the street keys out altogether, which is a different case from a street of null or 0.
 */
const { addressStreetId: _id, addressStreetName: _name, ...withoutStreet } = record

const fields = fieldsOf(record)
const notChosen = { id: '' as const, name: '街道/乡镇' }
const mobile = '手机号码格式错误'
const region = '请选择完整省市区街道'
const reason = '修改原因不能为空，且长度介于1-128'

// A missing street is accepted when it comes from an old record, but not when the user has opened
// that level and chosen nothing. A missing city is refused in both.
test.each([
  ['a complete address', fields, undefined],
  ['nothing', noFields(), mobile],
  ['no region', { ...noFields(), receiveMobile: '13800000001' }, region],
  ['a region without street', { ...fields, region: { ...fields.region, street: notChosen } }, region],
  ['a record kept with street 0', fieldsOf({ ...record, addressStreetId: 0 }), undefined],
  ['a record whose street is null', fieldsOf({ ...record, addressStreetId: null }), undefined],
  ['a record without a city', fieldsOf({ ...record, addressCityId: 0 }), region],
  ['a record that has no street', fieldsOf(withoutStreet), undefined],
])('%s: the save is stopped by %s', (_, entered, problem) => {
  expect(obstacleOf(entered, addressRules)?.message).toBe(problem)
})

// The reason may have 1 to 128 characters, so 128 passes and 129 does not. When the mobile is
// wrong too, its message comes first.
test.each([
  ['', '13800000001', reason],
  ['', '138', mobile],
  ['搬', '13800000001', undefined],
  ['搬'.repeat(128), '13800000001', undefined],
  ['搬'.repeat(129), '13800000001', reason],
])('a change asked for with the reason "%s" and the mobile %s: %s', (why, receiveMobile, problem) => {
  const entered = { ...fields, registered: true, reason: why, receiveMobile }
  expect(obstacleOf(entered, addressRules)?.message).toBe(problem)
})

test('each kind of address is sent in its own form', () => {
  const { id, registerAddress: _, postalCode: _code, storeName, ...place } = record
  const entered = { ...fields, isDefault: false, reason: '搬家', storeName: '建国总店' }
  expect(newAddress(entered)).toEqual({ ...place, defaultFlag: '0' })
  // The record's own name of the shop is sent, not the 建国总店 that was entered, and the reason stays
  // empty.
  expect(changedAddress(record, entered)).toEqual({
    ...place,
    addressId: '',
    id,
    defaultFlag: '0',
    postalCode: '',
    reason: '',
    storeName,
  })
  // Here the entered name and reason go out, but defaultFlag stays '1' from the record although
  // the form says otherwise.
  expect(addressChange(record, entered)).toEqual({
    ...place,
    addressId: id,
    id,
    defaultFlag: '1',
    postalCode: '',
    reason: '搬家',
    storeName: '建国总店',
  })
  // A street that is absent is sent as 0 with an empty name.
  expect(newAddress(fieldsOf(withoutStreet))).toMatchObject({ addressStreetId: 0, addressStreetName: '' })
})
