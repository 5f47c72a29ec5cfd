import dayjs from 'dayjs'
import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type {
  ApplymentForm,
  BankBranch,
  PictureName,
  ReadPicture,
  SecondhandApplyment,
} from '@/api/records/applyment'
import { levels, type RegionSelection } from '@/components/df-data-picker/selection'

/** What is none of the banks in the list. Its branch has to be named. */
export const otherBank = '其他银行'

export interface FiledPicture {
  annexId: Id
  url: string
}

const texts = [
  'licenseNumber',
  'merchantName',
  'idCardName',
  'idCardNumber',
  'cardPeriodBegin',
  'cardPeriodEnd',
  'contactEmail',
  'accountName',
  'accountBank',
  'accountNumber',
] as const

const pictures: PictureName[] = ['licenseCopy', 'idCardCopy', 'idCardNational']

/** What the applicant fills in, in three steps. Texts are empty where he hasn't. */
export interface ApplicationFields
  extends Record<(typeof texts)[number], string>, Partial<Record<`${PictureName}Data`, FiledPicture>> {
  step: number
  bankAddress: Partial<RegionSelection>
  bankBranch?: BankBranch
}

/** What the form begins with: nothing, or the last application. */
export function fieldsOf(last: SecondhandApplyment = {}): ApplicationFields {
  const filed = pictures.map(name => {
    const annexId = last[`${name}AnnexId`]
    return [`${name}Data`, annexId ? { annexId, url: last[`${name}AccessUrl`] ?? '' } : undefined]
  })
  return {
    step: 1,
    ...(Object.fromEntries(texts.map(name => [name, last[name] ?? ''])) as Record<
      (typeof texts)[number],
      string
    >),
    ...(Object.fromEntries(filed) as Pick<ApplicationFields, `${PictureName}Data`>),
    bankAddress: addressOf(last),
    bankBranch:
      last.accountBank === otherBank
        ? { interbankNumber: last.bankBranchId, branchName: last.bankBranchName }
        : undefined,
  }
}

/** A bank lies in a district at most. */
const [province, city, district] = levels
const bankLevels = [province, city, district]

function addressOf(last: SecondhandApplyment) {
  const address: Partial<RegionSelection> = {}
  for (const { field, part } of bankLevels) {
    const id = last[`bankAddress${part}Code`]
    if (id) address[field] = { id, name: last[`bankAddress${part}Name`] ?? '' }
  }
  return { ...address, unionName: bankLevels.map(({ field }) => address[field]?.name ?? '').join('') }
}

/** What is sent. The reference to a picture that the back end has filed goes along as long as that is the same one. */
export function applicationBody(form: ApplicationFields, last: SecondhandApplyment = {}): ApplymentForm {
  const body = Object.fromEntries(texts.map(name => [name, form[name].trim()])) as unknown as ApplymentForm
  for (const name of pictures) {
    const picture = form[`${name}Data`]
    if (!picture) continue
    body[`${name}AnnexId`] = picture.annexId
    if (last[name] && isSameId(last[`${name}AnnexId`], picture.annexId)) body[name] = last[name]
  }
  for (const { field, part } of bankLevels) {
    const level = form.bankAddress[field]
    if (!level?.id) continue
    body[`bankAddress${part}Code`] = body.bankAddressCode = level.id
    body[`bankAddress${part}Name`] = level.name
  }
  if (form.accountBank === otherBank) {
    body.bankBranchId = form.bankBranch?.interbankNumber ?? ''
    body.bankBranchName = form.bankBranch?.branchName ?? ''
  }
  return body
}

export const isDate = (text: string) => dayjs(text).format('YYYY-MM-DD') === text

/** "2015.3.1", "20150301" or "2015年3月1日" as the form has it. What is no day stays as it is. */
export function dateOf(text: string) {
  const [, ...parts] = /^\s*(\d{4})(?:(\d\d)(\d\d)|\D+(\d\d?)\D+(\d\d?)\D*)$/.exec(text) ?? []
  const date = parts
    .filter(Boolean)
    .map(part => part.padStart(2, '0'))
    .join('-')
  return isDate(date) ? date : text
}

/** The fields that a picture fills in. What can't be read on it stays as it is. */
export function readFields(name: PictureName, read: ReadPicture): Partial<ApplicationFields> {
  const fields = {
    licenseCopy: { licenseNumber: read.creditCode, merchantName: read.companyName },
    idCardCopy: { idCardName: read.name, idCardNumber: read.idNumber },
    idCardNational: {
      cardPeriodBegin: dateOf(read.startDate ?? ''),
      cardPeriodEnd: read.expiryDate === '9999.12.31' ? '长期' : dateOf(read.expiryDate ?? ''),
    },
  }[name]
  return Object.fromEntries(Object.entries(fields).filter(([, text]) => text))
}
