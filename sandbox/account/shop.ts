/*
 * Checks the shop that a buyer submits for attestation and turns the form into the record kept for
 * it. checkShop goes through the fields one after another and stops at the first refusal, so a
 * buyer hears of one problem at a time. It only returns the shop; storing it is left to the
 * caller.
 */
import type { AttestationForm } from '../../src/api/records/attestation'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { attestedShops, type Shop } from '../seed/attestedShops'
import { regionsWithin } from '../seed/regions'
import { serviceCentres } from '../seed/serviceCentres'
import { findAnnex } from './uploads'

const noShop: Shop = {
  name: '',
  storeName: '',
  storeAddress: '',
  invitationCode: '',
  annexDTOList: null,
  storeProvinceId: null,
  storeProvinceName: null,
  storeCityId: null,
  storeCityName: null,
  storeCountyId: null,
  storeCountyName: null,
  storeStreetId: null,
  storeStreetName: null,
}

/** The shop as the buyer last submitted it. */
export const submittedShop = buyerState('shop', ({ id }) => ({ ...(attestedShops[id] ?? noShop) }))

export const findCentre = (invitationCode: string) =>
  serviceCentres.find(centre => centre.invitationCode === invitationCode)

/**
 * Falls back to the first centre when the profile names none that is known.
 */
export const serviceCentreOf = ({ profile }: Buyer) =>
  serviceCentres.find(({ id }) => id === profile.serviceProviderId) ?? serviceCentres[0]

/** The shop that a form describes. Refuses one that no service centre could look into. */
export function checkShop(buyer: Buyer, form: AttestationForm): Shop {
  // Whatever isn't taken out here goes into the shop as it was sent, the region fields included.
  const { mobile, authenticationInvitationCode: invitationCode, imgIds, ...shop } = form
  checkText(shop.name, 24, '请填写真实姓名', '名称长度介于1-24')
  if (mobile !== buyer.profile.mobile) refuse('手机号码与当前账号不一致')
  if (!findCentre(invitationCode)) refuse('服务中心编号不存在，请核对后重新提交')
  checkText(shop.storeName, 32, '请输入门店名称', '门店名称长度介于1-32')
  if (!isRegion(form)) refuse('门店区域不正确，请重新选择')
  checkText(shop.storeAddress, 64, '请输入店门地址', '店门地址长度介于1-64')
  if (!imgIds?.length || imgIds.length > 4) refuse('请上传门店照片，最大4张')
  // Only the buyer's own uploads are found, so the id of somebody else's picture is refused like
  // an unknown one.
  const annexDTOList = imgIds.map(
    id => findAnnex(buyer.world, buyer, id) ?? refuse('门店照片已失效，请重新上传'),
  )
  return { ...shop, invitationCode, annexDTOList }
}

/**
 * Blanks alone count as missing, but blanks around a text count towards its length.
 */
function checkText(text: unknown, most: number, missing: string, tooLong: string) {
  if (typeof text !== 'string' || !text.trim()) refuse(missing)
  if (text.length > most) refuse(tooLong)
}

/** Whether each level lies in the one above. */
function isRegion({ storeProvinceId, storeCityId, storeCountyId, storeStreetId }: AttestationForm) {
  // The leading 0 stands above the provinces. As slice(1) shifts the places by one, chain[index]
  // is the parent of id: index 0 looks for the province within 0, index 1 for the city within that
  // province.
  const chain = [0, storeProvinceId, storeCityId, storeCountyId, storeStreetId]
  return chain.slice(1).every((id, index) => regionsWithin(chain[index]).some(region => region.id === id))
}
