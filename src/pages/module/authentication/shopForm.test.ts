/*
 * Checks the rules and the conversion of the shop form without a page. The cases start from one
 * complete form and change a few fields, so the first message that obstacleOf returns can be put
 * down to that change.
 */
import { expect, test } from 'vitest'
import type { UploadedAnnex } from '@/api/records/annex'
import { obstacleOf } from '@/util/form'
import { attestationForm, shopRules, type ShopFields } from './shopForm'

/**
 * The number of the service centre ends in a space, which attestationForm has to trim.
 */
const texts = {
  name: '陈志强',
  mobile: '13800000003',
  storeName: '志强五金',
  storeAddress: '金江龙村',
  authenticationInvitationCode: '880501 ',
}
const region = {
  province: { id: 330000, name: '浙江省' },
  city: { id: 330700, name: '金华市' },
  district: { id: 330784, name: '永康市' },
  street: { id: 330784007, name: '古山镇' },
  unionName: '浙江省金华市永康市古山镇',
  unionId: '330000,330700,330784,330784007,',
}
/**
 * The ids run downwards, so sorting them would show in the result.
 */
const photos = [{ id: 7 }, { id: 5 }] as UploadedAnnex[]
const complete: ShopFields = { ...texts, region, photos }

const noRegion = '门店区域需包含完整省市区街道'
const noCentre = '不同服务中心服务商不同，请确认自己区域的服务中心编号'

// Two cases lack two things at once and expect the message whose field comes first in shopRules:
// region before photos, and photos before the service centre. A lone space counts as missing, and
// 33 characters are one too many for the shop's name.
test.each<[string, Partial<ShopFields>, string]>([
  ['a region that was never chosen', { region: {}, photos: [] }, noRegion],
  ['a region without its street', { region: { ...region, street: { id: '', name: '街道/乡镇' } } }, noRegion],
  ['photos', { photos: [], authenticationInvitationCode: '' }, '请上传门店照片，最大4张'],
  ['the number of the service centre', { authenticationInvitationCode: ' ' }, noCentre],
  ['a known mobile number', { mobile: '' }, '请输入手机号码'],
  ['a name', { name: ' ' }, '请填写真实姓名'],
  ['a name, which is null', { name: null as never }, '请填写真实姓名'],
  ['a name for its shop that fits', { storeName: '五'.repeat(33) }, '门店名称长度介于1-32'],
  ['an address', { storeAddress: '' }, '请输入店门地址'],
])('a form that lacks %s is not sent', (_, change, message) => {
  expect(obstacleOf({ ...complete, ...change }, shopRules)?.message).toBe(message)
})

test('a complete form carries numbers, and the photos in their order', () => {
  expect(obstacleOf(complete, shopRules)).toBeUndefined()
  // The region is spread into an id and a name for each of its four levels; unionName and unionId
  // are not sent.
  expect(attestationForm(complete)).toEqual({
    ...texts,
    authenticationInvitationCode: '880501',
    storeProvinceId: 330000,
    storeProvinceName: '浙江省',
    storeCityId: 330700,
    storeCityName: '金华市',
    storeCountyId: 330784,
    storeCountyName: '永康市',
    storeStreetId: 330784007,
    storeStreetName: '古山镇',
    imgIds: [7, 5],
  })
})
