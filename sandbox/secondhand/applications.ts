/*
 * Keeps each buyer's last application to sell on the market, while its state stands in the buyer's
 * profile. apply() checks a form, files its pictures and sets timers that carry the application
 * through auditing and signing. moveApplication() sets a state directly, with a sample standing in
 * if nothing was filed, and lastApplication() reads the result.
 */
import type { ApplymentForm, PictureName, SecondhandApplyment } from '../../src/api/records/applyment'
import type { ApplymentState } from '../../src/api/records/secondhand'
import { findAnnex } from '../account/uploads'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { later, minute } from '../clock'
import { codePicture, staticPicture } from '../pictures'
import { bankNames, otherBank } from '../seed/banks'

/**
 * The order counts: sample() numbers the pictures 900, 901 and 902 by it, and gives the third one
 * another image.
 */
const pictures: PictureName[] = ['licenseCopy', 'idCardCopy', 'idCardNational']

/** What stands on the pictures of a buyer's licence and identity card, whatever he has uploaded. */
export const papersOf = ({ id, profile: { name, storeName } }: Buyer) => ({
  creditCode: `92330784MA2E${String(id).padStart(5, '0')}X`,
  companyName: storeName || '永康市五金经营部',
  name: name || '陈志强',
  idNumber: `33072219750612${String(id % 1000).padStart(3, '0')}X`,
  address: '浙江省永康市古山镇金江龙村8号',
  startDate: '2015.03.01',
  expiryDate: id % 2 ? '9999.12.31' : '2035.03.01',
})

/** As somebody would have filled it in whom a switch moves on before he has applied. */
function sample(buyer: Buyer): SecondhandApplyment {
  const { creditCode, companyName, name, idNumber } = papersOf(buyer)
  // Gives each picture the same three fields as file() does, for instance licenseCopyAnnexId 900
  // and licenseCopy "filed-900". A form that sends these back is therefore recognised as already
  // filed.
  const filed = Object.fromEntries(
    pictures.flatMap((picture, index) => [
      [`${picture}AnnexId`, 900 + index],
      [
        `${picture}AccessUrl`,
        staticPicture(`module/used-module/used-auth/idcard-${index === 2 ? 'down' : 'up'}`),
      ],
      [picture, `filed-${900 + index}`],
    ]),
  ) as Pick<SecondhandApplyment, PictureName>
  return {
    ...filed,
    licenseNumber: creditCode,
    merchantName: companyName,
    idCardName: name,
    idCardNumber: idNumber,
    cardPeriodBegin: '2015-03-01',
    cardPeriodEnd: '长期',
    contactEmail: 'shop@example.com',
    accountName: name,
    accountBank: '农业银行',
    accountNumber: '6228480402564890018',
    bankAddressCode: 330784,
    bankAddressProvinceCode: 330000,
    bankAddressProvinceName: '浙江省',
    bankAddressCityCode: 330700,
    bankAddressCityName: '金华市',
    bankAddressCountyCode: 330784,
    bankAddressCountyName: '永康市',
  }
}

const applications = buyerState('marketApplications', (): { last?: SecondhandApplyment } => ({}))

/** The last application, with the code to sign it as long as that is of use. */
export function lastApplication(buyer: Buyer): SecondhandApplyment | null {
  const state = buyer.profile.secWechatApplyStatus
  if (!state) return null
  // The sample is stored, not just returned, so that file() can compare a later form with it.
  const last = (applications(buyer).last ??= sample(buyer))
  const isOpen = state === 'APPLYMENT_STATE_AUDITING' || state === 'APPLYMENT_STATE_TO_BE_SIGNED'
  return { ...last, signUrl: isOpen ? codePicture(`applyment-${buyer.id}`) : '' }
}

/**
 * Sets no timers, so a state reached this way stays until something else moves it. Leaving out the
 * reason clears an earlier one.
 */
export function moveApplication(buyer: Buyer, state: ApplymentState, failReason = '') {
  applications(buyer).last = { ...(applications(buyer).last ?? sample(buyer)), failReason }
  buyer.profile.secWechatApplyStatus = state
  if (state === 'APPLYMENT_STATE_FINISHED')
    buyer.profile.secUserIdcardName = applications(buyer).last?.idCardName ?? ''
}

/** Whoever looks into the applications is done after a minute. The legal person signs in the next one. */
function goOn(buyer: Buyer) {
  const { profile, world } = buyer
  // Moves on only from the expected state. If the application has been rejected, or moved
  // elsewhere meanwhile, a timer that comes due changes nothing.
  const move = (from: ApplymentState, to: ApplymentState, reason = '') => {
    if (profile.secWechatApplyStatus === from) moveApplication(buyer, to, reason)
  }
  later(world, minute, () => {
    // Read when the minute is over, not when the timer is set. It is there by then, as apply()
    // stores it before calling goOn().
    const { accountName, idCardName } = applications(buyer).last!
    if (accountName === idCardName) move('APPLYMENT_STATE_AUDITING', 'APPLYMENT_STATE_TO_BE_SIGNED')
    else move('APPLYMENT_STATE_AUDITING', 'APPLYMENT_STATE_REJECTED', '开户名称与经营者证件姓名不一致')
  })
  // All three timers start together, so these times count from the application, not from the step
  // before.
  later(world, 2 * minute, () => move('APPLYMENT_STATE_TO_BE_SIGNED', 'APPLYMENT_STATE_SIGNING'))
  later(world, 3 * minute, () => move('APPLYMENT_STATE_SIGNING', 'APPLYMENT_STATE_FINISHED'))
}

/**
 * The states in which a buyer may apply; the empty one means that he hasn't yet.
 */
const open: (ApplymentState | '')[] = [
  '',
  'APPLYMENT_STATE_EDITTING',
  'APPLYMENT_STATE_REJECTED',
  'APPLYMENT_STATE_CANCELED',
]

/** Takes an application, and refuses one that nobody could look into. */
export function apply(buyer: Buyer, form: ApplymentForm) {
  if (!open.includes(buyer.profile.secWechatApplyStatus)) refuse('您的申请已提交，无需重复提交')
  const texts = [
    form.licenseNumber,
    form.merchantName,
    form.idCardName,
    form.contactEmail,
    form.accountName,
    form.accountNumber,
  ]
  if (!texts.every(text => text?.trim())) refuse('请将认证资料填写完整')
  // Seventeen digits, then a digit or X in either case. Only this shape is tested.
  if (!/^\d{17}[\dX]$/i.test(form.idCardNumber)) refuse('身份证号码不正确')
  const isDate = (text: string) => /^\d{4}-\d{2}-\d{2}$/.test(text)
  // The end may also be "长期", for a card that doesn't run out; the beginning has to be a date.
  if (!isDate(form.cardPeriodBegin) || !(isDate(form.cardPeriodEnd) || form.cardPeriodEnd === '长期'))
    refuse('身份证有效期不正确')
  if (!form.bankAddressCityCode || !form.bankAddressCode) refuse('开户所在地不正确')
  if (!bankNames.includes(form.accountBank)) refuse('开户银行不正确')
  if (form.accountBank === otherBank && !form.bankBranchId) refuse('请选择开户银行支行')
  // All pictures are filed before the assignment, since file() still needs the previous
  // application. If it refuses one, that application and the state remain as they were.
  applications(buyer).last = {
    ...form,
    ...Object.assign({}, ...pictures.map(name => file(buyer, form, name))),
  }
  buyer.profile.secWechatApplyStatus = 'APPLYMENT_STATE_AUDITING'
  goOn(buyer)
}

/** Files a picture: an upload of the buyer's own, or one that is there from his last application. */
function file(buyer: Buyer, form: ApplymentForm, name: PictureName): SecondhandApplyment {
  const annexId = form[`${name}AnnexId`]
  const { last } = applications(buyer)
  // Without the first test, a picture missing from both form and last application would pass as
  // the same one.
  if (form[name] && form[name] === last?.[name])
    return { [name]: form[name], [`${name}AnnexId`]: annexId, [`${name}AccessUrl`]: last[`${name}AccessUrl`] }
  const annex = findAnnex(buyer.world, buyer, Number(annexId)) ?? refuse('照片已失效，请重新上传')
  // An upload with the id 12 is filed as "filed-12", the mark that the comparison above finds if
  // the buyer applies again.
  return { [name]: `filed-${annex.id}`, [`${name}AnnexId`]: annex.id, [`${name}AccessUrl`]: annex.url }
}
