import type { AftersalesOrder } from '@/api/records/aftersales'

/** What the controls of an after-sales case depend on. */
interface CaseFacts {
  status: number
  detail: number
  type: number
  sellerType: number
  /** It belongs to a family account. */
  isFamily: boolean
  /** The platform has been asked to intervene. */
  isAsked: boolean
}

export type CaseAction = 'contact' | 'intervene' | 'cancel' | 'deliver' | 'sign' | 'details' | 'buyAgain'

/** Something that a buyer can do about a case. */
interface CaseControl {
  action: CaseAction
  text: string
  /** All of this has to be so. */
  when: Partial<CaseFacts>
  isMain?: boolean
  /** The name of its picture. */
  icon?: string
}

const isOwn = { isFamily: false }
const isAtFactory = { sellerType: 2, status: 10, ...isOwn }

const contact: CaseControl = {
  action: 'contact',
  text: '联系商家',
  when: { sellerType: 2 },
  icon: 'contact-seller',
}
const intervene: CaseControl = {
  action: 'intervene',
  text: '平台介入',
  when: { detail: 7, isAsked: false, ...isOwn },
  icon: 'intervene',
}
const cancel: CaseControl = { action: 'cancel', text: '取消售后', when: { status: 5, ...isOwn } }
const deliver: CaseControl = { action: 'deliver', text: '去返货', when: { detail: 10, ...isAtFactory } }
const sign: CaseControl = { action: 'sign', text: '确认签收', when: { detail: 14, type: 7, ...isAtFactory } }

/** In the list of cases. */
export const rowControls: CaseControl[] = [
  cancel,
  intervene,
  deliver,
  sign,
  { action: 'details', text: '查看详情', when: {} },
  { action: 'buyAgain', text: '售后补货', when: { status: 15, detail: 15 }, isMain: true },
]

/** In the bar below one case: at its left, and at its right. */
export const helpControls = [contact, intervene]
export const barControls = [cancel, { ...deliver, isMain: true }, { ...sign, isMain: true }]

const factsOf = (item: AftersalesOrder, isFamily: boolean): CaseFacts => ({
  status: Number(item.buyerAftersalesOrderStatus),
  detail: Number(item.buyerAftersalesOrderStatusDetail),
  type: Number(item.aftersalesType),
  sellerType: Number(item.sellerType),
  isFamily: isFamily || Boolean(item.buyerFamilyFlag),
  isAsked: Number(item.platformIntervention) === 1,
})

/** Those controls that a case has now. */
export function caseControlsOf(controls: CaseControl[], item: AftersalesOrder, isFamily = false) {
  const facts = factsOf(item, isFamily)
  return controls.filter(({ when }) =>
    Object.entries(when).every(([fact, value]) => facts[fact as keyof CaseFacts] === value),
  )
}
