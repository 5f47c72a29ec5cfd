import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { SecondhandOrderForm } from '@/api/records/secondhandOrder'
import { $http } from '@/norvane-df/request'
import { addRecord } from '@/util/addRecord'
import { askedAhead } from '@/util/inTime'
import { keptDoubts } from '@/util/keptDoubts'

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

async function newestOrders(pageSize: number, tells?: 'never') {
  const wanted = { goodsTitle: '', orderStatus: '', orderId: '' } as const
  return (await $http('bought.getSecBuyOrderList', wanted, { pageNum: 1, pageSize }, [], '', tells)).rows
}

/** More than are looked through later: in the place of deleted ones older ones move up. */
const newestIds = async () => (await newestOrders(50, 'never')).map(({ id }) => id)

/** Gives the function that places an order. */
export function usePlacing() {
  const known = askedAhead(newestIds)
  return addRecord(
    {
      add: async (form: SecondhandOrderForm): Promise<Placed> =>
        (await $http('usedConfirm.createOrder', form)).data,
      before: known,
      async find(sent, before) {
        const placed = (await newestOrders(40)).find(
          ({ id, goodsId, orderStatus }) =>
            isSameId(goodsId, sent.goodsId) &&
            orderStatus !== 'canceled' &&
            (before ? !before.some(one => isSameId(one, id)) : orderStatus === 'wait_pay'),
        )
        // He may have ordered another quantity on another phone.
        const isIt = Number(placed?.goodsCount) === sent.goodsCount
        return placed && { ...placed, isNew: isIt && before !== undefined }
      },
      take: ({ id, orderNo, orderStatus, isNew }, _, isCurrent): Placed => ({
        orderId: id,
        orderNo,
        found: orderStatus !== 'wait_pay' ? 'paid' : isCurrent && isNew ? undefined : 'to check',
      }),
      nameOf: ({ goodsId }) => String(goodsId),
      goesOn: true,
    },
    doubts(),
  )
}
