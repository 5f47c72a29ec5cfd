import type { Buyer } from '../buyer'
import { day, hour } from '../clock'
import { newCase, type Case, type CaseLine, type CaseType } from './case'
import { takeStep, type CaseStep } from './caseLife'
import type { ShopOrder } from './order'
import { ordersOf } from './orderBook'

const all: CaseStep[] = ['approve', 'sendBack', 'sendAgain', 'finish']

/** One case for every state that a page has to show: what it is about, of which kind of seller, and how far it got. */
const plan: [type: CaseType, sellerType: number, steps: CaseStep[]][] = [
  ...([1, 2, 3, 4] as const).flatMap((type): typeof plan => [
    [type, type % 2, []],
    [type, type % 2, ['approve']],
    [type, type % 2, ['approve', 'finish']],
    [type, type % 2, ['refuse']],
  ]),
  [1, 0, ['cancel']],
  [2, 2, ['approve']],
  [2, 2, ['approve', 'sendBack']],
  [2, 2, ['approve', 'sendBack', 'finish']],
  [2, 2, ['refuse']],
  ...[0, 1, 2, 3, 4].map((count): [CaseType, number, CaseStep[]] => [7, 2, all.slice(0, count)]),
]

export function seedCases(buyer: Buyer): Case[] {
  const orders = ordersOf(buyer)
    .flatMap(big => big.orders)
    .filter(({ status, type }) => status === 25 && type === 1)
  return plan
    .flatMap(([type, sellerType, steps], index) => {
      const place = orders.findIndex(
        ({ shop, lines }) => shop.sellerType === sellerType && (type !== 3 || lines.length > 2),
      )
      return place < 0 ? [] : [seededCase(orders.splice(place, 1)[0], type, steps, index)]
    })
    .sort((one, other) => other.times.created - one.times.created)
}

function seededCase(order: ShopOrder, type: CaseType, steps: CaseStep[], index: number): Case {
  // Of a parcel that was incomplete all goods are listed.
  const lines = order.lines
    .filter(({ gift }, place) => !gift && (type === 3 || !place))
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
  const isOver = state === 7 || state === 15 || state === 20
  const last = isOver ? created + entries.length * hour : times.created - hour
  for (const [place, entry] of entries.entries()) entry.time = last - place * hour
  for (const step of ['returned', 'sentAgain', 'refunded'] as const) if (times[step]) times[step] = last
  entries.at(-1)!.time = times.created = created
}
