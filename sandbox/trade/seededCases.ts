/*
 * Builds a buyer's after-sales cases by carrying out a fixed plan on completed ordinary orders.
 * Each entry of the plan claims a matching order, opens a case on it and takes the case through
 * its steps. Only then are the times moved into the past, because the dating depends on the state
 * and the entries that the steps leave.
 */
import { AftersalesStage, AftersalesType } from '../../src/api/records/aftersales'
import { BuyerOrderStatus, OrderType } from '../../src/api/records/order'
import { SellerType } from '../../src/api/records/seller'
import type { Buyer } from '../buyer'
import { day, hour } from '../clock'
import { newCase, type Case, type CaseLine } from './case'
import { takeStep, type CaseStep } from './caseLife'
import type { ShopOrder } from './order'
import { ordersOf } from './orderBook'

/**
 * The steps in the order an exchange takes them, so that a slice from the start is a valid stage
 * of it.
 */
const all: CaseStep[] = ['approve', 'sendBack', 'sendAgain', 'finish']

/** One case for every state that a page has to show: what it is about, of which kind of seller, and how far it got. */
const { refund, return: returned, replenishment, repair, exchange } = AftersalesType
const { dealer, local, factory } = SellerType

type Planned = [type: AftersalesType, sellerType: SellerType, steps: CaseStep[]]

/**
 * The order matters: earlier entries have first pick of the orders, and the position also sets the
 * reason of the case.
 */
const plan: Planned[] = [
  ...(
    [
      [refund, local],
      [returned, dealer],
      [replenishment, local],
      [repair, dealer],
    ] as const
  ).flatMap(([type, sellerType]): Planned[] => [
    [type, sellerType, []],
    [type, sellerType, ['approve']],
    [type, sellerType, ['approve', 'finish']],
    [type, sellerType, ['refuse']],
  ]),
  [refund, dealer, ['cancel']],
  [returned, factory, ['approve']],
  [returned, factory, ['approve', 'sendBack']],
  [returned, factory, ['approve', 'sendBack', 'finish']],
  [returned, factory, ['refuse']],
  ...[0, 1, 2, 3, 4].map((count): Planned => [exchange, factory, all.slice(0, count)]),
]

export function seedCases(buyer: Buyer): Case[] {
  const orders = ordersOf(buyer)
    .flatMap(big => big.orders)
    .filter(({ status, type }) => status === BuyerOrderStatus.completed && type === OrderType.ordinary)
  return plan
    .flatMap(([type, sellerType, steps], index) => {
      const place = orders.findIndex(
        ({ shop, lines }) => shop.sellerType === sellerType && (type !== replenishment || lines.length > 2),
      )
      // Taking the order out with splice keeps it from getting a second case. An entry that finds
      // no order is skipped.
      return place < 0 ? [] : [seededCase(orders.splice(place, 1)[0], type, steps, index)]
    })
    .sort((one, other) => other.times.created - one.times.created)
}

function seededCase(order: ShopOrder, type: AftersalesType, steps: CaseStep[], index: number): Case {
  // Of a parcel that was incomplete all goods are listed.
  const lines = order.lines
    .filter(({ gift }, place) => !gift && (type === replenishment || !place))
    .map((line): CaseLine => ({ line, count: line.count, amount: line.paid, kelbo: line.kelbo }))
  const item = newCase(order, {
    type,
    reason: String(1 + (index % 4)),
    remark: '到货后发现问题，麻烦尽快处理',
    lines,
  })
  for (const step of steps) takeStep(item, step, step === 'refuse' ? '商品完好，不符合售后条件' : '')
  setBack(item, order.times.received! + day)
  return item
}

/** Lets a case have begun some time ago. One that still goes on has moved lately. */
function setBack({ times, entries, state }: Case, created: number) {
  const isOver = [AftersalesStage.refused, AftersalesStage.finished, AftersalesStage.cancelled].includes(
    state,
  )
  // Entries stand newest first, an hour apart. A closed case with three entries ends three hours
  // after its creation. One still open last moved an hour before the old times.created, which has
  // to be read here because it is overwritten below.
  const last = isOver ? created + entries.length * hour : times.created - hour
  for (const [place, entry] of entries.entries()) entry.time = last - place * hour
  // Steps that never happened keep no time; the others get that of the newest entry.
  for (const step of ['returned', 'sentAgain', 'refunded'] as const) if (times[step]) times[step] = last
  entries.at(-1)!.time = times.created = created
}
