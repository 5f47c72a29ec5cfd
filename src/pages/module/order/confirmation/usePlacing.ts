import type { ConfirmOrderData } from '@/api/records/confirmation'
import { $http } from '@/norvane-df/request'
import { afterShow } from '@/shell'
import { inTime } from '@/util/inTime'
import { keptDoubts } from '@/util/keptDoubts'
import { onlyOnce } from '@/util/onlyOnce'
import { filledOrder } from '../filledOrders'
import { afterFound, findPlaced, purchaseIn } from './placedOrder'
import { afterOrder } from './submission'

async function newestOrders(pageSize: number) {
  const page = { pageNum: 1, pageSize }
  return (await $http('order.getBuyerOrderInventedList', {}, page, [], '', 'never')).rows.map(filledOrder)
}

/** More than are looked through later: in the place of deleted ones older ones move up. */
const knownOrders = async () => (await newestOrders(20)).map(({ orderInventedNo }) => orderInventedNo)

/** Gives the function that places an order, and tells where it leads. */
export function usePlacing() {
  /** Asked for while the buyer looks through the order. */
  let known: Promise<string[]> | undefined
  afterShow(() => {
    known ??= knownOrders()
    known.catch(() => {})
  })

  return onlyOnce(
    {
      send: async (order: ConfirmOrderData) =>
        afterOrder((await $http('shopcart.shoppingcart', order, {}, [], '请求中...', false)).data),
      mark: () => inTime(known ?? knownOrders()),
      async find(order, before) {
        const placed = findPlaced(await newestOrders(10), before, purchaseOf(order))
        return placed && afterFound(placed)
      },
      nameOf: purchaseOf,
    },
    keptDoubts('orderDoubts', { anew: true }),
  )
}

const purchaseOf = ({ orderDetailList }: ConfirmOrderData) =>
  purchaseIn(orderDetailList.flatMap(({ goodsInfoDTOList }) => goodsInfoDTOList))
