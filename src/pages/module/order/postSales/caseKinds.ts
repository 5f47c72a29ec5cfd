import { is, isSet, type CodeOf, type Flag } from '@/api/codes'
import {
  AftersalesStage,
  AftersalesType,
  type AftersalesKind,
  type AftersalesOrder,
} from '@/api/records/aftersales'
import type { DictItem } from '@/api/records/dict'
import { SellerType } from '@/api/records/seller'
import { dictFilter } from '@/norvane-df/filter'

interface CaseKind {
  /** Kinds of sellers who take part in it. */
  sellerTypes: SellerType[]
  /** The dictionaries of its reasons and of its states. */
  reasons: string
  states: string
  /** Money comes back, and the buyer says how much. */
  refunds?: boolean
}

const { dealer, local, factory } = SellerType

const caseKinds: Record<AftersalesType, CaseKind> = {
  [AftersalesType.refund]: {
    sellerTypes: [dealer, local, factory],
    reasons: 'aftersales_apply_reason_refund',
    states: 'buyer_aftersales_refund_order_status_detail',
    refunds: true,
  },
  [AftersalesType.return]: {
    sellerTypes: [dealer, local, factory],
    reasons: 'aftersales_apply_reason_refund_goods',
    states: 'buyer_aftersales_refundgoods_order_status_detail',
    refunds: true,
  },
  [AftersalesType.replenishment]: {
    sellerTypes: [dealer, local],
    reasons: 'aftersales_apply_reason_replenishment',
    states: 'buyer_aftersales_replenishment_order_status_detail',
  },
  [AftersalesType.repair]: {
    sellerTypes: [dealer, local],
    reasons: 'aftersales_apply_reason_repair',
    states: 'buyer_aftersales_repair_order_status_detail',
  },
  [AftersalesType.exchange]: {
    sellerTypes: [factory],
    reasons: 'aftersales_apply_reason_exchange_goods',
    states: 'buyer_aftersales_factory_direct_delivery_exchange_order_status_detail',
  },
}

/** Those kinds of cases that a seller's orders can have. */
export const kindsFor = (sellerType: CodeOf<SellerType> | undefined, kinds: DictItem[]) =>
  kinds.filter(({ dictValue }) => is(sellerType, ...(kindOf(dictValue as CaseType)?.sellerTypes ?? [])))

/** That of a case, once it is chosen. */
type CaseType = CodeOf<AftersalesType> | '' | undefined

const kindOf = (type: CaseType): CaseKind | undefined => (type ? caseKinds[type] : undefined)

export const isRefund = (type: CaseType) => Boolean(kindOf(type)?.refunds)

/** The dictionary of the reasons for a case. The refund of an order that hasn't been shipped has its own. */
export const reasonsFor = (type: CaseType, processType?: Flag) =>
  is(type, AftersalesType.refund) && isSet(processType)
    ? 'aftersales_apply_reason_fast'
    : kindOf(type)?.reasons

export function reasonOf(
  reason: string | null,
  { aftersalesType, aftersalesProcessType }: Partial<AftersalesKind>,
) {
  const reasons = reasonsFor(aftersalesType, aftersalesProcessType)
  return reasons ? String(dictFilter(reason, reasons)) : ''
}

type State = Pick<AftersalesOrder, 'aftersalesType' | 'sellerType' | 'buyerAftersalesOrderStatusDetail'>

/** Where a case stands. A factory waits for the goods before it gives money back. */
export function stateOf({ aftersalesType, sellerType, buyerAftersalesOrderStatusDetail: detail }: State) {
  const isAwaited = is(aftersalesType, AftersalesType.return) && is(sellerType, SellerType.factory)
  if (isAwaited && is(detail, AftersalesStage.beingHandled)) return '待返货'
  const states = kindOf(aftersalesType)?.states
  return states ? String(dictFilter(detail, states)) : ''
}

export const isRefused = ({ buyerAftersalesOrderStatusDetail: detail }: State) =>
  is(detail, AftersalesStage.refused)
