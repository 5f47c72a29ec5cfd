import type { OrderInvented, ShopOrder } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { events, showToast } from '@/shell'
import { renewPurchaseList } from '@/util/purchaseList'
import { applyAfterSale, ask, askToCancel, askToDelete, buyAgain, openRefund, remind } from './orderActions'
import type { ListAction } from './orderControls'

/** What the controls of a shop's order in the list do. */
export function listActions(whole: OrderInvented, order: ShopOrder): Record<ListAction, () => unknown> {
  const { orderId, orderNo, buyerOrderStatus } = order

  const openOrder = (more?: { asksForRefund: 1 }) =>
    router.push({
      path: '/pages/module/order/orderDetails',
      query: { orderId, buyerOrderStatus, buyerFamilyFlag: whole.buyerFamilyFlag ? 1 : 0, ...more },
    })

  const renew = () => events.emit('updateOrderListItemByInventedNo', whole.orderInventedNo)
  const renewIf = async (isDone: Promise<boolean>) => (await isDone) && renew()

  /** What is refused to an order may be because it has gone on meanwhile. */
  async function orRenew(step: () => Promise<unknown>) {
    try {
      await step()
    } catch (failure) {
      renew()
      throw failure
    }
  }

  return {
    cancelOrder: () =>
      renewIf(
        askToCancel(
          '是否确认取消订单?',
          () => orRenew(() => $http('order.cancelOrder', { orderId, orderNo })),
          '操作成功',
        ),
      ),
    receive: () =>
      renewIf(
        ask(
          { content: '是否确认收货?', step: () => orRenew(() => $http('order.receive', {}, {}, [orderId])) },
          '操作成功',
        ),
      ),
    deleteOrder: () => renewIf(askToDelete(orderId)),
    async addToList() {
      await $http('order.addShoppingGoodsByOrder', {}, {}, [orderId], '请求中...')
      showToast('加购成功')
      renewPurchaseList()
    },
    applyRefund: async () => (await openRefund(order)) || openOrder({ asksForRefund: 1 }),
    toPayment: () => openOrder(),
    remind: () => orRenew(() => remind(order)),
    applyAfterSale: () => applyAfterSale(order),
    buyAgain: () => buyAgain(orderId, '/pages/module/purchase/purchase_empty?id=1'),
  }
}
