/*
 * Decides which buttons an after-sales case offers the buyer, in the list of cases and in the bar
 * below a single one. Each control is declared once, with the states it belongs to and further
 * conditions on the case, and the tables at the end put them together by
 * buyerAftersalesOrderStatus.
 */
import { is, isSet } from '@/api/codes'
import {
  AftersalesStage,
  AftersalesStatus,
  AftersalesType,
  type AftersalesOrder,
} from '@/api/records/aftersales'
import { SellerType } from '@/api/records/seller'
import { tablesBy, type Control } from '@/util/controls'

/** What a buyer can do about an after-sales case. */
export type CaseAction = 'contact' | 'intervene' | 'cancel' | 'deliver' | 'sign' | 'details' | 'buyAgain'
type CaseControl = Control<CaseAction, AftersalesOrder, AftersalesOrder['buyerAftersalesOrderStatus']>

/**
 * A case that a family account has opened can be looked at here, but not cancelled, sent back,
 * signed for or taken to the platform.
 */
const isOwn = ({ buyerFamilyFlag }: AftersalesOrder) => !buyerFamilyFlag
const isFromFactory = ({ sellerType }: AftersalesOrder) => is(sellerType, SellerType.factory)
const isExchange = ({ aftersalesType }: AftersalesOrder) => is(aftersalesType, AftersalesType.exchange)
/**
 * The stage is finer than the state: deliver and sign share the state beingHandled and differ by
 * their stage.
 */
const isAt = (stage: AftersalesStage) => (item: AftersalesOrder) =>
  is(item.buyerAftersalesOrderStatusDetail, stage)
/** The platform looks at a case once. */
const isUnasked = ({ platformIntervention }: AftersalesOrder) => !isSet(platformIntervention)

const contact = { action: 'contact', text: '联系商家', if: [isFromFactory] } satisfies CaseControl
/**
 * Names no states, so the refused stage alone places it.
 */
const intervene = {
  action: 'intervene',
  text: '平台介入',
  if: [isAt(AftersalesStage.refused), isOwn, isUnasked],
} satisfies CaseControl
const cancel = {
  action: 'cancel',
  text: '取消售后',
  states: [AftersalesStatus.underReview],
  if: [isOwn],
} satisfies CaseControl
const deliver = {
  action: 'deliver',
  text: '去返货',
  states: [AftersalesStatus.beingHandled],
  if: [isAt(AftersalesStage.beingHandled), isOwn, isFromFactory],
} satisfies CaseControl
/**
 * Only an exchange has goods coming back to the buyer to sign for.
 */
const sign = {
  action: 'sign',
  text: '确认签收',
  states: [AftersalesStatus.beingHandled],
  if: [isAt(AftersalesStage.toBeReceived), isOwn, isFromFactory, isExchange],
} satisfies CaseControl

const table = tablesBy('buyerAftersalesOrderStatus')

/** In the list of cases. */
export const rowControls = table<CaseAction, AftersalesOrder>([
  cancel,
  intervene,
  deliver,
  sign,
  { action: 'details', text: '查看详情' },
  {
    action: 'buyAgain',
    text: '售后补货',
    states: [AftersalesStatus.finished],
    if: [isAt(AftersalesStage.finished)],
    isMain: true,
  },
])

/** In the bar below one case: at its left, and at its right. */
export const helpControls = table<'contact' | 'intervene', AftersalesOrder>([contact, intervene])
/**
 * The copies carry isMain, so that the shared controls stay as they are in the list.
 */
export const barControls = table<CaseAction, AftersalesOrder>([
  cancel,
  { ...deliver, isMain: true },
  { ...sign, isMain: true },
])
