import type { UploadedAnnex } from '@/api/records/annex'
import type { AttestationForm, AttestationInfo } from '@/api/records/attestation'
import { levels, type ChosenRegion, type RegionSelection } from '@/components/df-data-picker/selection'
import { lengthBetween, required } from '@/util/form'
import { isMobile } from '@/util/mobile'

/** What the user types, and the mobile number of the account. */
export type ShopTexts = Pick<
  AttestationForm,
  'name' | 'mobile' | 'storeName' | 'storeAddress' | 'authenticationInvitationCode'
>

export const shopRules = {
  name: [required('请填写真实姓名'), lengthBetween(1, 24, '名称长度介于1-24')],
  mobile: [required('请输入手机号码'), { passes: isMobile, message: '手机号码不正确' }],
  storeName: [required('请输入门店名称'), lengthBetween(1, 32, '门店名称长度介于1-32')],
  storeAddress: [required('请输入店门地址'), lengthBetween(1, 64, '店门地址长度介于1-64')],
}

const chosen = (id: number | null, name: string | null): ChosenRegion => ({ id: id ?? '', name: name ?? '' })

/** The region of a shop that was submitted before. */
export function regionOf(record: AttestationInfo): Partial<RegionSelection> {
  const province = chosen(record.storeProvinceId, record.storeProvinceName)
  const city = chosen(record.storeCityId, record.storeCityName)
  const district = chosen(record.storeCountyId, record.storeCountyName)
  const street = chosen(record.storeStreetId, record.storeStreetName)
  return {
    province,
    city,
    district,
    street,
    unionName: province.name + city.name + district.name + street.name,
  }
}

const isComplete = (region: Partial<RegionSelection>): region is RegionSelection =>
  levels.every(({ field }) => Number(region[field]?.id) > 0)

/** The form as it is sent, or what it lacks, in words for the user. */
export function composeForm(
  texts: ShopTexts,
  region: Partial<RegionSelection>,
  photos: UploadedAnnex[],
): AttestationForm | string {
  if (!isComplete(region)) return '门店区域需包含完整省市区街道'
  if (!photos.length) return '请上传门店照片，最大4张'
  const authenticationInvitationCode = texts.authenticationInvitationCode.trim()
  if (!authenticationInvitationCode) return '不同服务中心服务商不同，请确认自己区域的服务中心编号'
  if (!texts.mobile) return '请输入手机号码'
  const { province, city, district, street } = region
  return {
    ...texts,
    authenticationInvitationCode,
    storeProvinceId: Number(province.id),
    storeProvinceName: province.name,
    storeCityId: Number(city.id),
    storeCityName: city.name,
    storeCountyId: Number(district.id),
    storeCountyName: district.name,
    storeStreetId: Number(street.id),
    storeStreetName: street.name,
    imgIds: photos.map(({ id }) => Number(id)),
  }
}
