/*
 * Lets somebody at the controls move second-hand orders and seller applications along, playing the
 * part of whoever is absent. The order switches first pick an order by its owner's mobile, the
 * side he is on and an id or a condition. They then change it through the functions of the order's
 * life and answer with a short summary. The switch for applications hands its work on with the
 * full name of the state.
 */
import type { ApplymentState, SecondhandOrderStatus } from '../../src/api/records/secondhand'
import { buyerOf } from '../account/accounts'
import { now } from '../clock'
import { defineSwitch } from '../switch'
import type { World } from '../world'
import { moveApplication } from './applications'
import type { UsedOrder } from './order'
import { closeOrder, expectPayment, may, payOrder, payTime, receiveOrder, shipOrder } from './orderLife'
import { usedOrdersOf, type Side } from './orders'

const mobile = '13800000001'

const sides = ['bought', 'sold'] as const
/**
 * The keys serve three times: as the steps that may() is asked about, as the choices of the switch
 * and in its description.
 */
const steps = { pay: payOrder, ship: shipOrder, receive: receiveOrder, close: closeOrder }

/**
 * Cuts the common prefix off the states, so that a switch takes AUDITING; the handler puts the
 * prefix back.
 */
type ShortState = ApplymentState extends `APPLYMENT_STATE_${infer State}` ? State : never

interface Wanted {
  mobile: string
  side: Side
  /**
   * Zero, the default in the switches, means the same as no id.
   */
  id?: number
}

/** The order with an id, or the newest that is so. */
function find(world: World, { mobile: owner, side, id }: Wanted, isSo: (order: UsedOrder) => boolean) {
  const orders = usedOrdersOf(buyerOf(world, owner), side)
  // An id decides alone: the condition isn't asked, so the order found may be in a state that
  // doesn't allow the step. Without an id the first match is taken, and it is the newest only
  // while the list starts with the newest.
  const order = orders.find(one => (id ? one.id === id : isSo(one)))
  if (!order) throw new Error('There is none that allows this.')
  return order
}

const told = ({ id, no, status, goods }: UsedOrder) => ({ id, orderNo: no, status, goodsId: goods.goodsId })

/** What happens in the second-hand market without the buyer or the seller at hand. */
export const secondhandSwitches = {
  findUsedOrder: defineSwitch(
    'Read the newest second-hand order that somebody has "bought" or "sold" in a state: wait_pay, wait_delivery, wait_sign, finished or canceled.',
    { mobile, side: 'bought', status: 'wait_sign' } as Wanted & { status: SecondhandOrderStatus },
    ({ world }, { status, ...wanted }) => told(find(world, wanted, order => order.status === status)),
    { side: sides, status: ['wait_pay', 'wait_delivery', 'wait_sign', 'finished', 'canceled'] },
    ['side', 'status'],
  ),
  moveUsedOrder: defineSwitch(
    `Let a second-hand order "${Object.keys(steps).join('", "')}": the one with the id, or the newest that allows it.`,
    { mobile, side: 'bought', step: 'ship', id: 0 } as Wanted & { step: keyof typeof steps },
    ({ world }, { step, ...wanted }) => {
      const order = find(world, wanted, one => may(one, step))
      steps[step](world, order)
      // Told after the step, so the answer carries the status that the step has left.
      return told(order)
    },
    { side: sides, step: Object.keys(steps) as (keyof typeof steps)[] },
    ['side', 'step'],
  ),
  endUsedPayTime: defineSwitch(
    'Let the time to pay a second-hand order run out in so many seconds: of the one with the id, or the newest.',
    { mobile, side: 'bought', seconds: 10, id: 0 } as Wanted & { seconds: number },
    ({ world }, { seconds, ...wanted }) => {
      const order = find(world, wanted, one => may(one, 'pay'))
      // Moves the creation rather than the deadline: with 10 seconds, created plus payTime falls
      // 10,000 ms from now. This must come before expectPayment, which is handed the changed
      // order.
      order.times.created = now(world) + seconds * 1000 - payTime
      expectPayment(world, order)
      return told(order)
    },
    { side: sides },
    ['side', 'seconds'],
  ),
  moveApplication: defineSwitch(
    'Let an application to sell in the second-hand market be EDITTING, AUDITING, REJECTED, CANCELED, TO_BE_SIGNED, SIGNING or FINISHED.',
    { mobile: '13800000005', state: 'TO_BE_SIGNED', reason: '' } as {
      mobile: string
      state: ShortState
      reason?: string
    },
    ({ world }, { mobile: owner, state, reason }) =>
      moveApplication(buyerOf(world, owner), `APPLYMENT_STATE_${state}`, reason),
    {
      state: ['EDITTING', 'AUDITING', 'REJECTED', 'CANCELED', 'TO_BE_SIGNED', 'SIGNING', 'FINISHED'],
    },
    ['state'],
  ),
}
