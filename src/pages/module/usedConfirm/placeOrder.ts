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
  /** The buyer has to look at it: it was placed before he changed something, or may be an earlier one. */
  isDoubtful?: boolean
}

/** Of the last piece, whoever opens its page again finds none left but his own. */
const doubts = () => keptDoubts('usedOrderDoubts')

/** The buyer may have ordered this goods without knowing. */
export const mayBeOrdered = (goodsId: Id) => String(goodsId) in doubts()

async function unpaidOrders(tells?: 'never') {
  const wanted = { goodsTitle: '', orderStatus: 'wait_pay', orderId: '' } as const
  const page = { pageNum: 1, pageSize: 50 }
  return (await $http('bought.getSecBuyOrderList', wanted, page, [], '', tells)).rows
}

const unpaidIds = async () => (await unpaidOrders('never')).map(({ id }) => id)

/** Gives the function that places an order. */
export function usePlacing() {
  const unpaid = askedAhead(unpaidIds)
  return addRecord(
    {
      add: async (form: SecondhandOrderForm): Promise<Placed> =>
        (await $http('usedConfirm.createOrder', form)).data,
      before: unpaid,
      async find(sent, before) {
        const placed = (await unpaidOrders()).find(
          ({ id, goodsId }) => isSameId(goodsId, sent.goodsId) && !before?.some(known => isSameId(known, id)),
        )
        return placed && { ...placed, isNew: before !== undefined }
      },
      take: ({ id, orderNo, isNew }, _, isCurrent) => ({
        orderId: id,
        orderNo,
        isDoubtful: !isCurrent || !isNew,
      }),
      nameOf: ({ goodsId }) => String(goodsId),
      goesOn: true,
    },
    doubts(),
  )
}
