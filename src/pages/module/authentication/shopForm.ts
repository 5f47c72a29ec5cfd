import { is, numericId } from '@/api/codes'
import { AttestationStatus } from '@/api/records/account'
import type { UploadedAnnex } from '@/api/records/annex'
import type { AttestationForm, AttestationInfo } from '@/api/records/attestation'
import {
  isChosen,
  levels,
  regionFields,
  regionOf,
  type RegionSelection,
} from '@/components/df-data-picker/selection'
import { advice, lengthBetween, mobileNumber, required, type Rules } from '@/util/form'

/** What the user fills in, and the mobile number of the account. */
export interface ShopFields {
  name: string
  mobile: string
  authenticationInvitationCode: string
  storeName: string
  region: Partial<RegionSelection>
  storeAddress: string
  photos: UploadedAnnex[]
}

/** In the order in which the user is told what is missing. */
export const shopRules: Rules<ShopFields> = {
  region: [
    {
      passes: region => levels.every(({ field }) => isChosen(region[field])),
      message: '门店区域需包含完整省市区街道',
      required: true,
    },
  ],
  photos: [required('请上传门店照片，最大4张')],
  authenticationInvitationCode: [required('不同服务中心服务商不同，请确认自己区域的服务中心编号')],
  mobile: [required('请输入手机号码'), ...advice(mobileNumber('手机号码不正确'))],
  name: [required('请填写真实姓名'), lengthBetween(1, 24, '名称长度介于1-24')],
  storeName: [required('请输入门店名称'), lengthBetween(1, 32, '门店名称长度介于1-32')],
  storeAddress: [required('请输入店门地址'), lengthBetween(1, 64, '店门地址长度介于1-64')],
}

/** What was submitted before. */
export const fieldsOf = (record: AttestationInfo, mobile: string): ShopFields => ({
  name: record.name ?? '',
  mobile: record.mobile || mobile,
  authenticationInvitationCode: record.invitationCode ?? '',
  storeName: record.storeName ?? '',
  region: regionOf('store', record),
  storeAddress: record.storeAddress ?? '',
  photos: record.annexDTOList ?? [],
})

export const attestationForm = ({ region, photos, ...texts }: ShopFields): AttestationForm => ({
  ...texts,
  authenticationInvitationCode: texts.authenticationInvitationCode.trim(),
  ...regionFields('store', region),
  imgIds: photos.map(({ id }) => numericId(id)),
})

/** Whether the service centre has a shop as it was sent, or has agreed to it, so that nothing more can be sent. */
export function isSubmitted(known: AttestationInfo, sent: AttestationForm): boolean {
  const { submitted, underReview, approved } = AttestationStatus
  // Back ends may trim what they keep.
  const plain = (shop: AttestationForm) => JSON.stringify(shop).replace(/\s/g, '')
  const isSame = plain(attestationForm(fieldsOf(known, sent.mobile))) === plain(sent)
  return (
    is(known.authenticationStatus, approved) ||
    (isSame && is(known.authenticationStatus, submitted, underReview))
  )
}
