import type { OrderDetail, OrderDetailShop } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { back, events, showToast } from '@/shell'
import { applyAfterSale, ask, buyAgain, openRefund, remind } from './orderActions'
import type { BarAction } from './orderControls'
import { reachMinimum } from './mergedPayment'

/** Leads to the cashier, unless the order costs nothing any more. */
export async function toPayment(order: OrderDetail) {
  const parts = order.orderDetailDtoList
  const orderNumList = parts.map(({ orderNo }) => orderNo)
  if (!(await reachMinimum(orderNumList))) return
  if (Number(order.realAmount)) {
    const { orderInventedNo: orderNo, orderId } = order
    return router.replace({ path: '/pages/module/order/cashier', query: { orderNo, orderId } })
  }
  const payment = {
    orderIdList: parts.map(({ orderId }) => orderId),
    orderRealAmount: order.realAmount,
    orderAmount: order.buyerOrderAmount,
  }
  const { data } = await $http('order.mergePaymentsPay', payment, {}, [], '请求中...')
  if (data.payStatus === 1)
    return router.push({ path: '/pages/module/order/mergeCashier', query: { orderNumList } })
  return router.replace({ path: '/pages/module/order/pay-result', query: { orderNumList, type: 'merge' } })
}

/** Opens the talk with a seller, as long as the shop is open. */
export async function contactSeller({ orderId, orderDetailDtoList: [shop] }: OrderDetail) {
  const { data: isClosed } = await $http('csSeller.getSellerAccountStatus', {}, {}, [shop.sellerId])
  if (isClosed) return showToast('商家已闭店，请联系平台', { duration: 2000 })
  await router.push({
    path: '/pages/module/communication/chat-window',
    query: { orderId, sellerId: shop.sellerId },
  })
}

interface Page {
  /** Loads the order anew. */
  renew: () => void
  askForRefund: () => void
  showLogistics: () => void
}

/** What the controls of an order's page do. */
export function detailActions(
  order: OrderDetail,
  { renew, askForRefund, showLogistics }: Page,
): Record<BarAction | 'applyRefund', (shop?: OrderDetailShop) => unknown> {
  const { orderId, orderNo, orderInventedNo } = order
  const tellList = () => events.emit('updateOrderListItemByOrderNo', orderNo)

  async function askAndLeave(question: Parameters<typeof ask>[0], done: string) {
    if (!(await ask(question, done))) return
    tellList()
    await back()
  }

  return {
    cancelOrder: () =>
      askAndLeave(
        {
          title: '是否取消订单？',
          content: '取消订单商品将加入进货单',
          step: () => $http('order.cancelOrderInvented', { orderInventedNo }),
        },
        '取消成功',
      ),
    deleteOrder: () =>
      askAndLeave(
        { content: '是否删除订单', step: () => $http('order.removeByOrderId', {}, {}, [orderId]) },
        '删除成功',
      ),
    async receive() {
      await $http('order.receive', {}, {}, [orderId], '请求中...')
      tellList()
      showToast('收货成功', { icon: 'success', duration: 2000 })
      renew()
    },
    applyRefund: async shop =>
      (await openRefund({ sellerType: shop!.sellerType, orderNo })) || askForRefund(),
    toPayment: () => toPayment(order),
    remind: () => remind(order),
    showLogistics,
    applyAfterSale: () => applyAfterSale(order),
    buyAgain: () => buyAgain(orderId, '/pages/module/purchase/purchase_empty?id=1'),
  }
}
