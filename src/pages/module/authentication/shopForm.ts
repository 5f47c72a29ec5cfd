import type { UploadedAnnex } from '@/api/records/annex'
import type { AttestationForm } from '@/api/records/attestation'
import { isChosen, levels, regionFields, type RegionSelection } from '@/components/df-data-picker/selection'
import { lengthBetween, mobileNumber, required } from '@/util/form'

/** What the user types, and the mobile number of the account. */
export type ShopTexts = Pick<
  AttestationForm,
  'name' | 'mobile' | 'storeName' | 'storeAddress' | 'authenticationInvitationCode'
>

export const shopRules = {
  name: [required('请填写真实姓名'), lengthBetween(1, 24, '名称长度介于1-24')],
  mobile: [required('请输入手机号码'), mobileNumber('手机号码不正确')],
  storeName: [required('请输入门店名称'), lengthBetween(1, 32, '门店名称长度介于1-32')],
  storeAddress: [required('请输入店门地址'), lengthBetween(1, 64, '店门地址长度介于1-64')],
}

/** Why the form can't be sent yet, in words for the user. */
export function problemOf(
  texts: ShopTexts,
  region: Partial<RegionSelection>,
  photos: UploadedAnnex[],
): string | undefined {
  if (!levels.every(({ field }) => isChosen(region[field]))) return '门店区域需包含完整省市区街道'
  if (!photos.length) return '请上传门店照片，最大4张'
  if (!texts.authenticationInvitationCode.trim())
    return '不同服务中心服务商不同，请确认自己区域的服务中心编号'
  if (!texts.mobile) return '请输入手机号码'
}

export const attestationForm = (
  texts: ShopTexts,
  region: Partial<RegionSelection>,
  photos: UploadedAnnex[],
): AttestationForm => ({
  ...texts,
  authenticationInvitationCode: texts.authenticationInvitationCode.trim(),
  ...regionFields('store', region as RegionSelection),
  imgIds: photos.map(({ id }) => Number(id)),
})
