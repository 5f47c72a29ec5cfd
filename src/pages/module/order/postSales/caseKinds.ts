import type { Code } from '@/api'
import type { AftersalesKind, AftersalesOrder, AftersalesType } from '@/api/records/aftersales'
import type { DictItem } from '@/api/records/dict'
import { dictFilter } from '@/norvane-df/filter'

interface CaseKind {
  /** Kinds of sellers who take part in it. */
  sellerTypes: number[]
  /** The dictionaries of its reasons and of its states. */
  reasons: string
  states: string
  /** Money comes back, and the buyer says how much. */
  refunds?: boolean
}

/** By `AftersalesType`. */
const caseKinds: Record<string, CaseKind | undefined> = {
  1: {
    sellerTypes: [0, 1, 2],
    reasons: 'aftersales_apply_reason_refund',
    states: 'buyer_aftersales_refund_order_status_detail',
    refunds: true,
  },
  2: {
    sellerTypes: [0, 1, 2],
    reasons: 'aftersales_apply_reason_refund_goods',
    states: 'buyer_aftersales_refundgoods_order_status_detail',
    refunds: true,
  },
  3: {
    sellerTypes: [0, 1],
    reasons: 'aftersales_apply_reason_replenishment',
    states: 'buyer_aftersales_replenishment_order_status_detail',
  },
  4: {
    sellerTypes: [0, 1],
    reasons: 'aftersales_apply_reason_repair',
    states: 'buyer_aftersales_repair_order_status_detail',
  },
  7: {
    sellerTypes: [2],
    reasons: 'aftersales_apply_reason_exchange_goods',
    states: 'buyer_aftersales_factory_direct_delivery_exchange_order_status_detail',
  },
}

/** Those kinds of cases that a seller's orders can have. */
export const kindsFor = (sellerType: Code | undefined, kinds: DictItem[]) =>
  kinds.filter(({ dictValue }) =>
    caseKinds[dictValue]?.sellerTypes.some(type => String(type) === String(sellerType)),
  )

export const isRefund = (type: AftersalesType) => Boolean(caseKinds[type]?.refunds)

/** The dictionary of the reasons for a case. The refund of an order that hasn't been shipped has its own. */
export const reasonsFor = (type: AftersalesType, processType?: Code) =>
  Number(type) === 1 && Number(processType) === 1 ? 'aftersales_apply_reason_fast' : caseKinds[type]?.reasons

export function reasonOf(reason: string, { aftersalesType, aftersalesProcessType }: AftersalesKind) {
  const reasons = reasonsFor(aftersalesType, aftersalesProcessType)
  return reasons ? String(dictFilter(reason, reasons)) : ''
}

type State = Pick<AftersalesOrder, 'aftersalesType' | 'sellerType' | 'buyerAftersalesOrderStatusDetail'>

/** Where a case stands. A factory waits for the goods before it gives money back. */
export function stateOf({ aftersalesType, sellerType, buyerAftersalesOrderStatusDetail: detail }: State) {
  if (Number(aftersalesType) === 2 && Number(sellerType) === 2 && Number(detail) === 10) return '待返货'
  const states = caseKinds[aftersalesType]?.states
  return states ? String(dictFilter(detail, states)) : ''
}

export const isRefused = ({ buyerAftersalesOrderStatusDetail: detail }: State) => Number(detail) === 7
