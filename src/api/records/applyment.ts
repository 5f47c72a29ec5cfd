import type { Id } from '../entry'
import type { Region } from './region'

/** What an applicant types, or what is read from his pictures. */
type Texts = Record<
  | 'licenseNumber'
  | 'merchantName'
  | 'idCardName'
  | 'idCardNumber'
  | 'cardPeriodBegin'
  | 'cardPeriodEnd'
  | 'contactEmail'
  | 'accountName'
  | 'accountBank'
  | 'accountNumber',
  string
>

/** The business licence, and the identity card with its portrait and its emblem. */
export type PictureName = 'licenseCopy' | 'idCardCopy' | 'idCardNational'

/** A picture by the annex that was uploaded. One that the back end has already filed also has its reference there. */
type Pictures = Partial<Record<`${PictureName}AnnexId`, Id> & Record<PictureName, string>>

type Level = 'Province' | 'City' | 'County'

/** Where the bank lies, level by level. The plain code is that of the lowest one. */
type BankAddress = Partial<
  Record<`bankAddress${Level | ''}Code`, Region['id']> & Record<`bankAddress${Level}Name`, string>
>

/** An application for a payment account, which whoever sells in the second-hand market needs. */
export interface ApplymentForm extends Texts, Pictures, BankAddress {
  /** The interbank number. */
  bankBranchId?: string
  bankBranchName?: string
}

/** The last application, as far as there is one. */
export interface SecondhandApplyment
  extends Partial<ApplymentForm>, Partial<Record<`${PictureName}AccessUrl`, string>> {
  /** The picture of a QR code, with which the legal person checks the application and signs. */
  signUrl?: string
  failReason?: string
}

export interface BankBranch {
  interbankNumber?: string
  branchName?: string
}

/** What can be read on a picture, as far as it is there: a licence, or either side of an identity card. */
export interface ReadPicture {
  creditCode?: string
  companyName?: string
  name?: string
  idNumber?: string
  address?: string
  /** "2015.03.01" */
  startDate?: string
  /** "9999.12.31" has no end. */
  expiryDate?: string
}
