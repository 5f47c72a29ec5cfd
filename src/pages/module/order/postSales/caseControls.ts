import type { AftersalesOrder, AftersalesStatus } from '@/api/records/aftersales'
import { tablesBy, type Control } from '@/util/controls'

/** What a buyer can do about an after-sales case. */
export type CaseAction = 'contact' | 'intervene' | 'cancel' | 'deliver' | 'sign' | 'details' | 'buyAgain'
type CaseControl = Control<CaseAction, AftersalesOrder, AftersalesStatus>

const isOwn = ({ buyerFamilyFlag }: AftersalesOrder) => !buyerFamilyFlag
const isFromFactory = ({ sellerType }: AftersalesOrder) => Number(sellerType) === 2
const isExchange = ({ aftersalesType }: AftersalesOrder) => Number(aftersalesType) === 7
const isAt = (detail: number) => (item: AftersalesOrder) =>
  Number(item.buyerAftersalesOrderStatusDetail) === detail
/** The platform looks at a case once. */
const isUnasked = ({ platformIntervention }: AftersalesOrder) => Number(platformIntervention) !== 1

const contact = { action: 'contact', text: '联系商家', if: [isFromFactory] } satisfies CaseControl
const intervene = {
  action: 'intervene',
  text: '平台介入',
  if: [isAt(7), isOwn, isUnasked],
} satisfies CaseControl
const cancel = { action: 'cancel', text: '取消售后', states: [5], if: [isOwn] } satisfies CaseControl
const deliver = {
  action: 'deliver',
  text: '去返货',
  states: [10],
  if: [isAt(10), isOwn, isFromFactory],
} satisfies CaseControl
const sign = {
  action: 'sign',
  text: '确认签收',
  states: [10],
  if: [isAt(14), isOwn, isFromFactory, isExchange],
} satisfies CaseControl

const table = tablesBy('buyerAftersalesOrderStatus')

/** In the list of cases. */
export const rowControls = table<CaseAction, AftersalesOrder>([
  cancel,
  intervene,
  deliver,
  sign,
  { action: 'details', text: '查看详情' },
  { action: 'buyAgain', text: '售后补货', states: [15], if: [isAt(15)], isMain: true },
])

/** In the bar below one case: at its left, and at its right. */
export const helpControls = table<'contact' | 'intervene', AftersalesOrder>([contact, intervene])
export const barControls = table<CaseAction, AftersalesOrder>([
  cancel,
  { ...deliver, isMain: true },
  { ...sign, isMain: true },
])
