import type { ConfirmOrderData } from '@/api/records/confirmation'
import { $http } from '@/norvane-df/request'
import { afterShow, notePlace } from '@/shell'
import { addRecord } from '@/util/addRecord'
import { firstPictures } from '@/util/firstPictures'
import { askedAhead } from '@/util/inTime'
import { findPlaced, newestOrders, orderDoubts, purchaseIn, tellPlaced } from '@/util/placedOrder'
import { afterFound, afterOrder, choicesIn, type Placed } from './submission'

/** More than are looked through later: in the place of deleted ones older ones move up. */
const knownOrders = async () => (await newestOrders(10)).map(({ orderInventedNo }) => orderInventedNo)

/** Gives the function that places an order. `isBusy` tells that the buyer has tapped. */
export function usePlacing(isBusy: () => boolean) {
  let known = knownOrders
  afterShow(() => {
    const isHere = notePlace()
    // Asked for while the buyer looks through the order, which comes first.
    void firstPictures().then(() => isHere() && (known = askedAhead(knownOrders)))
    return tellPlaced(isBusy)
  })

  return (order: ConfirmOrderData) => {
    const purchase = purchaseIn(order.orderDetailList.flatMap(({ goodsInfoDTOList }) => goodsInfoDTOList))
    const place = addRecord(
      {
        async add(): Promise<Placed> {
          const { data } = await $http('shopcart.shoppingcart', order, {}, [], '请求中...', false)
          return { page: afterOrder(data) }
        },
        before: known,
        async find(_: string, before?: string[]) {
          const found = findPlaced(await newestOrders(), before, purchase)
          return found && { found, isNew: before !== undefined }
        },
        take: ({ found, isNew }, _, isCurrent) => afterFound(found, isNew, isCurrent),
        nameOf: () => purchase,
        goesOn: true,
      },
      orderDoubts(),
    )
    return place(choicesIn(order))
  }
}
