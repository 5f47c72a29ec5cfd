import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { SecondhandOrderForm } from '@/api/records/secondhandOrder'
import { $http } from '@/norvane-df/request'
import { addRecord } from '@/util/addRecord'
import { keptDoubts } from '@/util/keptDoubts'

interface Placed {
  orderId: Id
  orderNo: string
  /** It was placed before the buyer changed the quantity or the address. */
  isOutdated?: boolean
}

/** Of the last piece, whoever opens its page again finds none left but his own. */
const doubts = () => keptDoubts('usedOrderDoubts')

/** The buyer may have ordered this goods without knowing. */
export const mayBeOrdered = (goodsId: Id) => String(goodsId) in doubts()

async function unpaidOrders(tellsFailure: true | 'never' = true) {
  const wanted = { goodsTitle: '', orderStatus: 'wait_pay', orderId: '' } as const
  const page = { pageNum: 1, pageSize: 50 }
  return (await $http('bought.getSecBuyOrderList', wanted, page, [], '', tellsFailure)).rows
}

const unpaidIds = async () => (await unpaidOrders('never')).map(({ id }) => id)

/** Gives the function that places an order. */
export function usePlacing() {
  // Asked for while the buyer looks through the order.
  const unpaid = unpaidIds()
  unpaid.catch(() => {})

  return addRecord(
    {
      add: async (form: SecondhandOrderForm): Promise<Placed> =>
        (await $http('usedConfirm.createOrder', form)).data,
      before: () => unpaid,
      find: async (sent, before = []) =>
        (await unpaidOrders()).find(
          ({ id, goodsId }) => isSameId(goodsId, sent.goodsId) && !before.some(known => isSameId(known, id)),
        ),
      take: ({ id, orderNo }, _, isCurrent) => ({ orderId: id, orderNo, isOutdated: !isCurrent }),
      nameOf: ({ goodsId }) => String(goodsId),
      goesOn: true,
    },
    doubts(),
  )
}
