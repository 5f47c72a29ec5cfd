import type { OrderInvented, ShopOrder } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { events, showToast } from '@/shell'
import {
  applyAfterSale,
  ask,
  askToCancel,
  askToDelete,
  buyAgain,
  openRefund,
  orRenew,
  remind,
} from './orderActions'
import { renewPurchaseList } from '@/util/purchaseList'
import type { ListAction } from './orderControls'

/** What the controls of a shop's order in the list do. */
export function listActions(whole: OrderInvented, order: ShopOrder): Record<ListAction, () => unknown> {
  const { orderId, orderNo, buyerOrderStatus } = order

  const openOrder = (more?: { asksForRefund: true }) =>
    router.push({
      path: '/pages/module/order/orderDetails',
      query: { orderId, buyerOrderStatus, buyerFamilyFlag: whole.buyerFamilyFlag, ...more },
    })

  const renew = () => events.emit('updateOrderListItemByInventedNo', whole.orderInventedNo)
  const renewIf = async (isDone: Promise<boolean>) => (await isDone) && renew()

  return {
    cancelOrder: () =>
      renewIf(
        askToCancel({
          title: '是否确认取消订单?',
          step: () => $http('order.cancelOrder', { orderId, orderNo }),
          done: '操作成功',
          renew,
        }),
      ),
    receive: () =>
      renewIf(
        ask({
          content: '是否确认收货?',
          step: () => $http('order.receive', {}, {}, [orderId]),
          done: '操作成功',
          renew,
        }),
      ),
    deleteOrder: () => renewIf(askToDelete(orderId, renew)),
    async addToList() {
      await $http('order.addShoppingGoodsByOrder', {}, {}, [orderId], '请求中...')
      showToast('加购成功')
      renewPurchaseList()
    },
    applyRefund: async () => (await openRefund(order)) || openOrder({ asksForRefund: true }),
    toPayment: () => openOrder(),
    remind: () => orRenew(remind(order), renew),
    applyAfterSale: () => applyAfterSale(order),
    buyAgain: () => buyAgain(orderId, '/pages/module/purchase/purchase_empty'),
  }
}
