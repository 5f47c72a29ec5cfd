/*
 * Checks an application for a payment account from the last one filed, through the form and its
 * rules, to the body that is sent. `last` and the form made from it are complete, and the tests
 * change copies of them, so a failure comes from the change alone. Reading papers, interpreting
 * dates and showing the progress are tested on their own.
 */
import { expect, test } from 'vitest'
import type { SecondhandApplyment } from '@/api/records/applyment'
import { obstacleOf } from '@/util/form'
import { applicationBody, dateOf, fieldsOf, readFields, type ApplicationFields } from './applicationForm'
import { applicationRules, stepRules } from './applicationRules'
import { stepsOf } from './applicationStates'

/**
 * A picture has three fields here: a reference, an annex id and an address to show it. The bank is
 * 其他银行, so that the branch counts, and one annex id is a text where the others are numbers.
 */
const last: SecondhandApplyment = {
  licenseNumber: '92330784MA2E01005X',
  merchantName: '芝英桂芳五金',
  idCardName: '周桂芳',
  idCardNumber: '33072219750612005x',
  cardPeriodBegin: '2015-03-01',
  cardPeriodEnd: '长期',
  contactEmail: 'shop@example.com',
  accountName: '周桂芳',
  accountBank: '其他银行',
  accountNumber: '6228480402564890018',
  licenseCopy: 'filed-1',
  licenseCopyAnnexId: 1,
  licenseCopyAccessUrl: '/1.png',
  idCardCopy: 'filed-2',
  idCardCopyAnnexId: '2',
  idCardCopyAccessUrl: '/2.png',
  idCardNational: 'filed-3',
  idCardNationalAnnexId: 3,
  idCardNationalAccessUrl: '/3.png',
  bankAddressProvinceCode: 330000,
  bankAddressProvinceName: '浙江省',
  bankAddressCityCode: 330700,
  bankAddressCityName: '金华市',
  bankBranchId: '102330784005',
  bankBranchName: '永康支行',
}
const form = fieldsOf(last)
const city = form.bankAddress.city

// Each case names a change to the complete form and the first message it leads to; undefined means
// that nothing is in the way.
test.each<[string, Partial<ApplicationFields>, string | undefined]>([
  ['all', {}, undefined],
  ['no licence', { licenseCopyData: undefined, licenseNumber: '' }, '请上传营业执照!'],
  ['only blanks', { licenseNumber: '  ' }, '请填写统一社会信用代码!'],
  ['a short name', { merchantName: ' 店 ' }, '营业执照商户名称需满足2-128个字符!'],
  ['the longest name', { merchantName: '店'.repeat(128) }, undefined],
  ['a longer one', { merchantName: '店'.repeat(129) }, '营业执照商户名称需满足2-128个字符!'],
  ['a name of 101 letters', { idCardName: '周'.repeat(101) }, '法人姓名需满足2-100个字符!'],
  ['a number too short', { idCardNumber: '3307221975061200' }, '身份证号码格式错误!'],
  ['a day that there is not', { cardPeriodBegin: '2015-02-30' }, '身份证有效期开始日期格式错误!'],
  ['a date without hyphens', { cardPeriodBegin: '20150301' }, '身份证有效期开始日期格式错误!'],
  ['a beginning without end', { cardPeriodBegin: '长期' }, '身份证有效期开始日期格式错误!'],
  ['a month of one digit', { cardPeriodEnd: '2035-3-01' }, '身份证有效期结束日期格式错误!'],
  ['no address', { contactEmail: 'shop@example' }, '请填写正确的邮箱!'],
  ['no place', { bankAddress: {} }, '请选择开户所在地!'],
  ['only the province', { bankAddress: { ...form.bankAddress, city: undefined } }, '开户所在地至少选择到市!'],
  ['a branch without number', { bankBranch: { branchName: '永康支行' } }, '请选择开户银行支行!'],
  ['a large bank', { accountBank: '农业银行', bankBranch: undefined }, undefined],
])('an application with %s', (_, change, message) => {
  // Only the first obstacle is compared. Without licence both picture and number are missing, and
  // the picture is named.
  expect(obstacleOf({ ...form, ...change }, applicationRules)?.message).toBe(message)
})

test('an application travels back as it came, but without the reference to a picture that is new', () => {
  // The addresses only serve to show the pictures, so they aren't sent back.
  const sent = Object.fromEntries(Object.entries(last).filter(([name]) => !name.endsWith('AccessUrl')))
  // `bankAddressCode` is the code of the lowest level that is filled in: first 330000 for the
  // province, then 330700 for the city, as there is no district.
  expect(applicationBody(form, last)).toEqual({ ...sent, bankAddressCode: city?.id })

  // Annex 9 replaces annex 2, so the old reference filed-2 no longer fits and is left out. The
  // national side keeps annex 3 and with it filed-3.
  const change = {
    idCardCopyData: { annexId: 9, url: '/9.png' },
    accountBank: '农业银行',
    accountName: ' 周桂芳 ',
  }
  const body = applicationBody({ ...form, ...change }, last)
  expect(body).toMatchObject({ accountName: '周桂芳', idCardCopyAnnexId: 9, idCardNational: 'filed-3' })
  expect(body).not.toHaveProperty('idCardCopy')
  // The form still holds the branch, but it is sent only with 其他银行.
  expect(body).not.toHaveProperty('bankBranchId')
})

test('a paper fills in what can be read on it', () => {
  // The empty company name is left out rather than returned, so it can't wipe a name that has been
  // typed.
  expect(readFields('licenseCopy', { creditCode: '9233', companyName: '' })).toEqual({
    licenseNumber: '9233',
  })
  // The name isn't taken from this side of the card, and the last day of 9999 stands for a card
  // without end.
  const dates = { name: '周桂芳', startDate: '2015.3.1', expiryDate: '9999.12.31' }
  expect(readFields('idCardNational', dates)).toEqual({
    cardPeriodBegin: '2015-03-01',
    cardPeriodEnd: '长期',
  })
})

// A text becomes a date only if that day exists: 2015-02-30 would run over into March, so it stays
// as written. Seven digits fit neither eight in a row nor parts with something between them, so
// 2015111 stays too.
test.each([
  ['2035.6.1', '2035-06-01'],
  ['20150601', '2015-06-01'],
  [' 2015年6月1日', '2015-06-01'],
  ['2015-06-01', '2015-06-01'],
  ['2015.2.30', '2015.2.30'],
  ['2015111', '2015111'],
  ['长期', '长期'],
])('who writes "%s" means "%s"', (text, date) => {
  expect(dateOf(text)).toBe(date)
})

// Label and mark change together: the signing step is 待签约, 待授权 or 签约完成, depending on the state.
// 已提交 is done in each of these cases, even without a state.
test.each([
  ['', '- none', '待签约 none', '完成 none'],
  ['APPLYMENT_STATE_EDITTING', '审核通过 done', '待签约 none', '完成 none'],
  ['APPLYMENT_STATE_AUDITING', '审核中 current', '待签约 none', '完成 none'],
  ['APPLYMENT_STATE_CANCELED', '审核不通过 failed', '待签约 none', '完成 none'],
  ['APPLYMENT_STATE_TO_BE_SIGNED', '审核通过 done', '待签约 current', '完成 none'],
  ['APPLYMENT_STATE_SIGNING', '审核通过 done', '待授权 done', '完成 none'],
  ['APPLYMENT_STATE_FINISHED', '审核通过 done', '签约完成 done', '完成 done'],
] as const)('the steps in the state "%s"', (state, ...rest) => {
  expect(stepsOf(state).map(({ label, mark }) => `${label} ${mark}`)).toEqual(['已提交 done', ...rest])
})

// A field that no step checks would never lead the applicant back to its gap, and one in two steps
// would appear twice here. `step` is left out, as it is the place in the form and nothing typed.
test('every field that is typed belongs to a step', () => {
  expect(stepRules.flatMap(rules => Object.keys(rules)).sort()).toEqual(
    Object.keys(form)
      .filter(name => name !== 'step')
      .sort(),
  )
})
