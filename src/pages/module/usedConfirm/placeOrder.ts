import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { SecondhandOrderForm } from '@/api/records/secondhandOrder'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { notePlace, showModal } from '@/shell'
import { addRecord } from '@/util/addRecord'
import { askedAhead } from '@/util/inTime'
import { keptDoubts } from '@/util/keptDoubts'
import { isPaid } from '../usedOrders/orderFacts'

interface Placed {
  orderId: Id
  orderNo: string
  /**
   * The buyer has to look at it: it was placed before he changed something, may be an earlier one, or is paid, be it on
   * another phone.
   */
  found?: 'to check' | 'paid'
}

/** Of the last piece, whoever opens its page again finds none left but his own. */
const doubts = () => keptDoubts('usedOrderDoubts')

/** The buyer may have ordered this goods without knowing. */
export const mayBeOrdered = (goodsId: Id) => String(goodsId) in doubts()

/** Who couldn't be led to his order is told of it when he opens the goods again, and doesn't place it twice. */
export function noteLed(sent: SecondhandOrderForm, isThere: boolean) {
  if (isThere) delete doubts()[sent.goodsId]
  else doubts()[sent.goodsId] = { mark: { sent }, since: Date.now() }
}

async function newestOrders(pageSize: number, tells?: 'never') {
  const wanted = { goodsTitle: '', orderStatus: '', orderId: '' } as const
  return (await $http('bought.getSecBuyOrderList', wanted, { pageNum: 1, pageSize }, [], '', tells)).rows
}

/** More than are looked through later: in the place of deleted ones older ones move up. */
const newestIds = async () => (await newestOrders(50, 'never')).map(({ id }) => id)

/** The buyer's order of a goods among the newest ones, without those that he had `before`, or that have ended. */
async function findPlaced({ goodsId, goodsCount }: SecondhandOrderForm, before?: Id[], tells?: 'never') {
  const placed = (await newestOrders(40, tells)).find(
    order =>
      isSameId(order.goodsId, goodsId) &&
      order.orderStatus !== 'canceled' &&
      (before ? !before.some(id => isSameId(id, order.id)) : order.orderStatus === 'wait_pay'),
  )
  // He may have ordered another quantity on another phone.
  const isIt = Number(placed?.goodsCount) === goodsCount
  return placed && { ...placed, isNew: isIt && before !== undefined }
}

/**
 * Tells the buyer of an order that may have been placed without his knowing: of the last piece he would only see that there
 * is none left. Once he `isBusy` with the next one, he would take it for that.
 */
export async function tellPlaced(goodsId: Id, isBusy: () => boolean) {
  const { [goodsId]: doubt } = doubts()
  if (!doubt) return
  const isHere = notePlace()
  const { sent, before } = doubt.mark as { sent: SecondhandOrderForm; before?: Id[] }
  const placed = await findPlaced(sent, before, 'never').catch(() => undefined)
  if (!placed || !isHere() || isBusy()) return
  if (!(await showModal({ content: '该宝贝已下单，请核对订单', confirmText: '去查看' }))) return
  // Whoever comes back from it wants another piece.
  delete doubts()[goodsId]
  await router.push({ path: '/pages/module/usedBought/details', query: { id: placed.id } })
}

/** Gives the function that places an order. */
export function usePlacing() {
  const known = askedAhead(newestIds)
  return addRecord(
    {
      add: async (form: SecondhandOrderForm): Promise<Placed> =>
        (await $http('usedConfirm.createOrder', form)).data,
      before: known,
      find: (sent, before) => findPlaced(sent, before),
      take(order, _, isCurrent): Placed {
        const isSure = order.orderStatus === 'wait_pay' && order.isNew && isCurrent
        return {
          orderId: order.id,
          orderNo: order.orderNo,
          found: isPaid(order) ? 'paid' : isSure ? undefined : 'to check',
        }
      },
      nameOf: ({ goodsId }) => String(goodsId),
      goesOn: true,
    },
    doubts(),
  )
}
