import type { OrderInvented, ShopOrder } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { events, showToast } from '@/shell'
import { applyAfterSale, ask, buyAgain, openRefund, remind } from './orderActions'
import type { ListAction } from './orderControls'

/** What the controls of a shop's order in the list do. */
export function listActions(whole: OrderInvented, order: ShopOrder): Record<ListAction, () => unknown> {
  const { orderId, orderNo, buyerOrderStatus } = order

  const openOrder = () =>
    router.push({
      path: '/pages/module/order/orderDetails',
      query: { orderId, buyerOrderStatus, buyerFamilyFlag: whole.buyerFamilyFlag ? 1 : 0 },
    })

  async function askAndRenew(question: Parameters<typeof ask>[0], done = '操作成功') {
    if (await ask(question, done)) events.emit('updateOrderListItemByInventedNo', whole.orderInventedNo)
  }

  return {
    cancelOrder: () =>
      askAndRenew({
        title: '是否确认取消订单?',
        content: '取消订单商品将加入进货单',
        step: () => $http('order.cancelOrder', { orderId, orderNo }),
      }),
    receive: () =>
      askAndRenew({ content: '是否确认收货?', step: () => $http('order.receive', {}, {}, [orderId]) }),
    deleteOrder: () =>
      askAndRenew(
        { content: '是否删除订单', step: () => $http('order.removeByOrderId', {}, {}, [orderId]) },
        '删除成功',
      ),
    async addToList() {
      await $http('order.addShoppingGoodsByOrder', {}, {}, [orderId], '请求中...')
      showToast('加购成功')
    },
    applyRefund: async () => (await openRefund(order)) || openOrder(),
    toPayment: openOrder,
    remind: () => remind(order),
    applyAfterSale: () => applyAfterSale(order),
    buyAgain: () => buyAgain(orderId, '/pages/module/purchase/purchase_empty?id=1'),
  }
}
