/*
 * Narrows the cases that a buyer may see, his family's included, to those that meet every
 * condition of a filter, and keeps their order.
 */
import { is, type CodeOf } from '../../src/api/codes'
import type { AftersalesFilter, AftersalesStatus } from '../../src/api/records/aftersales'
import type { Buyer } from '../buyer'
import { writtenTime } from '../clock'
import type { Case } from './case'
import { statusOf } from './caseLife'
import { visibleCases } from './cases'
import { has } from './orderSearch'

type Query = AftersalesFilter & { buyerAftersalesOrderStatus?: CodeOf<AftersalesStatus> | null }

/** What a buyer finds among his after-sales cases. */
export const searchCases = (buyer: Buyer, query: Query) =>
  visibleCases(buyer).filter(({ item }) => isWanted(item, query))

/**
 * An empty status, type or date sets no condition.
 */
function isWanted(item: Case, query: Query) {
  const { order, lines, type, no, times } = item
  // Days are compared as text, so the filter must write its dates like the first ten characters of
  // writtenTime. Both the first and the last day are included.
  const day = writtenTime(times.created).slice(0, 10)
  // Title and code must match on the same line, not on two different ones.
  return (
    (!query.buyerAftersalesOrderStatus || is(query.buyerAftersalesOrderStatus, statusOf(item))) &&
    (!query.aftersalesType || is(query.aftersalesType, type)) &&
    (!query.createTimeStart || day >= query.createTimeStart) &&
    (!query.createTimeEnd || day <= query.createTimeEnd) &&
    lines.some(
      ({ line: { goods } }) => has(goods.title, query.goodsTitle) && has(goods.spuCode, query.goodsSpuCode),
    ) &&
    has(order.no, query.orderNo) &&
    has(no, query.orderAftersalesNo) &&
    has(order.big.centre.shortName, query.serviceProviderName)
  )
}
