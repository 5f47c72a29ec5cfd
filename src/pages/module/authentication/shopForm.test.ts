import { expect, test } from 'vitest'
import type { UploadedAnnex } from '@/api/records/annex'
import type { RegionSelection } from '@/components/df-data-picker/selection'
import { attestationForm, problemOf } from './shopForm'

const texts = {
  name: '陈志强',
  mobile: '13800000003',
  storeName: '志强五金',
  storeAddress: '金江龙村',
  authenticationInvitationCode: '880501 ',
}
const region: RegionSelection = {
  province: { id: 330000, name: '浙江省' },
  city: { id: 330700, name: '金华市' },
  district: { id: 330784, name: '永康市' },
  street: { id: 330784007, name: '古山镇' },
  unionName: '浙江省金华市永康市古山镇',
  unionId: '330000,330700,330784,330784007,',
}
const photos = [{ id: 7 }, { id: 5 }] as UploadedAnnex[]
const noStreet = { ...region, street: { id: '', name: '街道/乡镇' } } as const

test.each([
  ['a region that was never chosen', { region: {}, photos: [] }, '门店区域需包含完整省市区街道'],
  ['a region without its street', { region: noStreet }, '门店区域需包含完整省市区街道'],
  [
    'a street without an id',
    { region: { ...region, street: { id: 0, name: '' } } },
    '门店区域需包含完整省市区街道',
  ],
  [
    'photos',
    { photos: [], texts: { ...texts, authenticationInvitationCode: '' } },
    '请上传门店照片，最大4张',
  ],
  [
    'the number of the service centre',
    { texts: { ...texts, authenticationInvitationCode: ' ' } },
    '不同服务中心服务商不同，请确认自己区域的服务中心编号',
  ],
  ['a known mobile number', { texts: { ...texts, mobile: '' } }, '请输入手机号码'],
])('a form that lacks %s is not sent', (_, change, message) => {
  const form = { texts, region, photos, ...change }
  expect(problemOf(form.texts, form.region, form.photos)).toBe(message)
})

test('a complete form carries numbers, and the photos in their order', () => {
  expect(problemOf({ ...texts, name: '' }, region, photos)).toBeUndefined()
  expect(attestationForm({ ...texts, name: '' }, region, photos)).toEqual({
    ...texts,
    name: '',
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
