import { AftersalesStage, AftersalesType } from '../../src/api/records/aftersales'
import { BuyerOrderStatus, OrderType } from '../../src/api/records/order'
import { SellerType } from '../../src/api/records/seller'
import { household, type FamilyBond } from '../account/family'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { day, later } from '../clock'
import { isGoingOn, isInVain, newCase, note, worldOf, type Case, type CaseLine, type CaseTerms } from './case'
import { goOn, mayTake, takeStep } from './caseLife'
import type { OrderLine, ShopOrder } from './order'
import { may } from './orderLife'
import { addAvailable, cartOfCase, type Cart } from './purchaseList'
import { seedCases } from './seededCases'

/** A buyer's after-sales cases, the newest first. */
export const casesOf = buyerState('cases', seedCases)

/** The own cases, and those of the family accounts. */
export const visibleCases = (buyer: Buyer): { item: Case; bond?: FamilyBond }[] =>
  household(buyer)
    .flatMap(({ owner, bond }) => casesOf(owner).map(item => ({ item, bond })))
    .sort((one, other) => other.item.times.created - one.item.times.created)

/** One case, by its id or its number. Refuses those of strangers as if there were none. */
export const findCase = (buyer: Buyer, name: unknown) =>
  visibleCases(buyer).find(({ item }) => item.no === name || item.id === Number(name)) ??
  refuse('售后单不存在')

/** A case that the buyer can do something about. */
export function findOwnCase(buyer: Buyer, name: unknown): Case {
  const { item, bond } = findCase(buyer, name)
  if (bond) refuse('亲情号的售后单由其本人处理')
  return item
}

const casesOn = (order: ShopOrder) => casesOf(order.big.buyer).filter(item => item.order === order)

/** The case of an order that is still going on. */
export const openCaseOf = (order: ShopOrder) => casesOn(order).find(isGoingOn)

export const hasCases = (order: ShopOrder) => casesOn(order).length > 0

/** What of a line is in no case yet: units, money in cents, and Kelbo. */
export interface Claimable {
  line: OrderLine
  count: number
  amount: number
  kelbo: number
}

function unclaimedOf(order: ShopOrder): Claimable[] {
  const claimed = casesOn(order).flatMap(item => (isInVain(item) ? [] : item.lines))
  return order.lines.map(line => {
    const ofLine = claimed.filter(claim => claim.line === line)
    const sum = (field: 'count' | 'amount' | 'kelbo') =>
      ofLine.reduce((total, claim) => total + claim[field], 0)
    return {
      line,
      count: line.count - sum('count'),
      amount: Math.max(0, line.paid - sum('amount')),
      kelbo: Math.max(0, line.kelbo - sum('kelbo')),
    }
  })
}

/** What can be complained of: nothing before it has arrived, and no gifts. */
export const claimableOf = (order: ShopOrder) =>
  unclaimedOf(order).map(claim =>
    claim.line.gift || order.status !== BuyerOrderStatus.completed ? { ...claim, count: 0 } : claim,
  )

/** What can come back for some units of a line. Each counts in full, or all of them would come to less than was paid. */
export const mostFor = ({ line, amount, kelbo }: Claimable, count: number) => ({
  amount: Math.min(Math.ceil(line.paid / line.count) * count, amount),
  kelbo: Math.min(Math.ceil(line.kelbo / line.count) * count, kelbo),
})

const { refund, return: returned, replenishment, repair, exchange } = AftersalesType
const kindsFor = {
  [SellerType.dealer]: [refund, returned, replenishment, repair],
  [SellerType.local]: [refund, returned, replenishment, repair],
  [SellerType.factory]: [refund, returned, exchange],
}

/** Refuses a case about an order that hasn't arrived, and one that claims more than there is. */
export function checkCase(order: ShopOrder, terms: CaseTerms) {
  if (order.status !== BuyerOrderStatus.completed || order.type !== OrderType.ordinary)
    refuse('该订单不支持申请售后')
  if (!kindsFor[order.shop.sellerType].includes(terms.type)) refuse('该订单不支持此售后类型')
  if (!terms.lines.length) refuse('请选择售后商品')
  const claimable = claimableOf(order)
  for (const claim of terms.lines) {
    const left = claimable.find(({ line }) => line === claim.line)
    if (!left || !(claim.count > 0) || claim.count > left.count || !Number.isInteger(claim.count))
      refuse('申请数量不能超过可售后数量')
    const most = mostFor(left, claim.count)
    if (!(claim.amount >= 0) || claim.amount > most.amount) refuse('申请金额不能超过最大可退金额')
    if (!(claim.kelbo >= 0) || claim.kelbo > most.kelbo) refuse('退回Kelbo超过可退数量')
  }
}

export function openCase(order: ShopOrder, terms: CaseTerms): Case {
  checkCase(order, terms)
  return addCase(order, terms)
}

export function checkQuickRefund(order: ShopOrder) {
  if (order.type !== OrderType.ordinary || !may(order, 'refund')) refuse('订单状态不支持退款')
  if (openCaseOf(order)) refuse('该订单已有处理中的售后单')
}

/** Asks for all the money of an order that hasn't arrived yet. */
export function openQuickRefund(order: ShopOrder, reason: string, remark: string): Case {
  checkQuickRefund(order)
  const lines = order.lines.map((line): CaseLine => ({
    line,
    count: line.count,
    amount: line.paid,
    kelbo: line.kelbo,
  }))
  return addCase(order, { type: refund, isQuick: true, reason, remark, lines })
}

function addCase(order: ShopOrder, terms: CaseTerms): Case {
  const item = newCase(order, terms)
  casesOf(order.big.buyer).unshift(item)
  goOn(item)
  return item
}

/**
 * After a refusal the platform can be asked once. A day later it decides for the buyer. What has been claimed meanwhile
 * is no longer to be had.
 */
export function askPlatform(item: Case, reason: string) {
  if (item.state !== AftersalesStage.refused || item.isPlatformAsked) refuse('当前状态不支持平台介入')
  const unclaimed = new Map(unclaimedOf(item.order).map(claimable => [claimable.line, claimable]))
  item.lines = item.lines.map(claim => {
    const left = unclaimed.get(claim.line)!
    if (claim.count > left.count) refuse('商品已重新申请售后')
    return {
      ...claim,
      amount: Math.min(claim.amount, left.amount),
      kelbo: Math.min(claim.kelbo, left.kelbo),
    }
  })
  item.isPlatformAsked = true
  goOn(item)
  note(item, 'CREATE_PLATFORM_APPROVE', '买家申请平台介入', reason)
  later(worldOf(item), day, () => mayTake(item, 'overrule') && takeStep(item, 'overrule'))
}

/**
 * The list from which the goods of a finished case are ordered again. It is filled when somebody first asks for it, and
 * once all on it is ordered. What a buyer deletes stays away.
 */
export function listAgain(item: Case): Cart | undefined {
  const { buyer } = item.order.big
  if (item.state !== AftersalesStage.finished) refuse('售后单尚未完成')
  if (!item.isListedAgain) {
    item.isListedAgain = true
    const units = item.lines.map(({ line, count }) => ({ goodsSkuId: line.sku.goodsSkuId, count }))
    addAvailable(buyer, units, item.id)
  }
  return cartOfCase(buyer, item.id)
}

/** Lets a list that an order has emptied be filled again, if it is that of a case. */
export function fillAgain(buyer: Buyer, cartId: number) {
  const item = visibleCases(buyer).find(({ item: { id } }) => id === cartId)?.item
  if (item && !cartOfCase(item.order.big.buyer, cartId)) item.isListedAgain = false
}
