import { is, type CodeOf } from '@/api/codes'
import { BuyerOrderStatus, type OrderDetail } from '@/api/records/order'
import { $http, isHandledFailure } from '@/norvane-df/request'
import { filledDetail } from '@/util/filledOrders'

/**
 * All of an order. One that waits for payment has a record of its own, in which all shops stand that are paid at once;
 * but what another page has seen of it may be out of date.
 */
export async function loadOrder(
  orderId: string,
  seen?: CodeOf<BuyerOrderStatus>,
): Promise<OrderDetail | null> {
  if (is(seen, BuyerOrderStatus.unpaid)) {
    const unpaid = await askForUnpaid(orderId)
    if (unpaid && is(unpaid.buyerOrderStatus, BuyerOrderStatus.unpaid)) return unpaid
  }
  return filledDetail((await $http('order.orderDetail', {}, {}, [orderId])).data)
}

async function askForUnpaid(orderId: string) {
  try {
    return filledDetail((await $http('order.waitPayOrderDetail', {}, {}, [orderId], '', false)).data)
  } catch (failure) {
    // Nobody could be asked, or nobody is signed in.
    if (isHandledFailure(failure)) throw failure
  }
}
