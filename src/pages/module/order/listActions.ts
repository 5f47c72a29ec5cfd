/*
 * Builds the handlers behind the controls of one shop's order in a list. Some settle the matter on
 * the spot, by a question followed by a request; paying and asking for a refund lead on to the
 * order's own page. The big order is needed only for a flag that goes along in that page's query.
 */
import type { OrderInvented, ShopOrder } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { showToast } from '@/shell'
import { orRenew, type Actions } from '@/util/useActions'
import {
  addOrder,
  applyAfterSale,
  applyRefund,
  askToCancel,
  askToDelete,
  buyAgain,
  remind,
} from './orderActions'
import type { ListAction } from './orderControls'

/** What the controls of a shop's order in the list do. */
export function listActions(whole: OrderInvented, order: ShopOrder, renew: () => void): Actions<ListAction> {
  const { orderId, orderNo, buyerOrderStatus } = order
  const ordered = { orderId, lines: order.orderGoodsInfoDtoList }

  // The extra key gets into the query only when a refund is wanted, so the page can tell that
  // visit from a plain one.
  const openOrder = (more?: { asksForRefund: true }) =>
    router.push({
      path: '/pages/module/order/orderDetails',
      query: { orderId, buyerOrderStatus, buyerFamilyFlag: whole.buyerFamilyFlag, ...more },
    })

  return {
    cancelOrder: ask =>
      askToCancel(ask, {
        title: '是否确认取消订单?',
        cancel: () => $http('order.cancelOrder', { orderId, orderNo }),
        done: '操作成功',
      }),
    receive: ask =>
      ask({
        content: '是否确认收货?',
        // A function and not a running request: putting the question together sends nothing yet.
        step: () => $http('order.receive', {}, {}, [orderId]),
        done: '操作成功',
      }),
    deleteOrder: ask => askToDelete(ask, order),
    async addToList() {
      // Handed over unsent, so that addOrder decides whether and when it runs. The message depends
      // on what addOrder answers.
      const send = () => $http('order.addShoppingGoodsByOrder', {}, {}, [orderId])
      if (await addOrder(ordered, send)) showToast('加购成功')
    },
    applyRefund: () => applyRefund(order, () => openOrder({ asksForRefund: true })),
    toPayment: () => openOrder(),
    remind: () => orRenew(remind(order), renew),
    applyAfterSale: () => applyAfterSale(order),
    buyAgain: () => buyAgain(ordered, '/pages/module/purchase/purchase_empty'),
  }
}
