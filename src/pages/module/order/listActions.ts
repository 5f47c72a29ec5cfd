import type { OrderInvented, ShopOrder } from '@/api/records/order'
import { $http, tellFailure } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { $tools } from '@/norvane-df/utils/tools'
import { events, showModal, showToast } from '@/shell'
import type { OrderAction } from './orderControls'

const wait = '请求中...'

/** What the controls of a shop's order in the list do. */
export function listActions(whole: OrderInvented, order: ShopOrder): Record<OrderAction, () => unknown> {
  const { orderId, orderNo } = order

  const openOrder = () =>
    router.push({
      path: '/pages/module/order/orderDetails',
      query: {
        orderId,
        buyerOrderStatus: order.buyerOrderStatus,
        buyerFamilyFlag: whole.buyerFamilyFlag ? 1 : 0,
      },
    })

  /** Does something once the user has said so. The question stays until it is done. */
  async function ask(question: Parameters<typeof showModal>[0], done = '操作成功') {
    if (!(await showModal({ confirmText: '确认', ...question }))) return
    showToast(done, { icon: 'success' })
    events.emit('updateOrderListItemByInventedNo', whole.orderInventedNo)
  }

  return {
    cancelOrder: () =>
      ask({
        title: '是否确认取消订单?',
        content: '取消订单商品将加入进货单',
        step: () => $http('order.cancelOrder', { orderId, orderNo }),
      }),
    receive: () => ask({ content: '是否确认收货?', step: () => $http('order.receive', {}, {}, [orderId]) }),
    deleteOrder: () =>
      ask(
        { content: '是否删除订单', step: () => $http('order.removeByOrderId', {}, {}, [orderId]) },
        '删除成功',
      ),

    toPayment: openOrder,

    async addToList() {
      await $http('order.addShoppingGoodsByOrder', {}, {}, [orderId], wait)
      showToast('加购成功')
    },

    async remind() {
      const { msg } = await $http('order.orderremind', { orderId, orderNo }, {}, [], wait)
      showToast(msg)
    },

    async applyRefund() {
      if (Number(order.sellerType) === 0) return openOrder()
      const { msg: orderAftersalesId } = await $http(
        'order.refundApplyCheckForLocal',
        {},
        {},
        [orderNo],
        wait,
      )
      if (!orderAftersalesId) return openOrder()
      await router.push({ path: '/pages/module/order/postSales/details', query: { orderAftersalesId } })
    },

    applyAfterSale: () =>
      router.push({ path: '/pages/module/order/postSales/apply', query: { orderId, orderNo } }),

    async buyAgain() {
      try {
        await $http('order.buyAgain', {}, {}, [orderId], wait, false)
        $tools.routerTo('/pages/module/purchase/purchase_empty?id=1')
      } catch (failure) {
        tellFailure(failure, '加入进货单失败')
      }
    },
  }
}
