import type { Id } from '@/api'
import { BuyerOrderStatus, type OrderDetail, type OrderDetailShop } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { back, notePlace, showToast } from '@/shell'
import { orRenew, type Actions } from '@/util/useActions'
import { payMerged, reachMinimum } from './mergedPayment'
import { applyAfterSale, applyRefund, askToCancel, askToDelete, buyAgain, remind } from './orderActions'
import type { BarAction, PartAction } from './orderControls'

const openCashier = (orderNo: string, orderId: Id) =>
  router.replace({ path: '/pages/module/order/cashier', query: { orderNo, orderId } })

/** Leads to the cashier, unless the order costs nothing any more. */
export async function toPayment(order: OrderDetail) {
  const parts = order.orderDetailDtoList
  const orderNumList = parts.map(({ orderNo }) => orderNo)
  if (!(await reachMinimum(orderNumList))) return
  if (Number(order.realAmount)) return openCashier(order.orderInventedNo, order.orderId)
  const payment = {
    orderIdList: parts.map(({ orderId }) => orderId),
    orderRealAmount: order.realAmount,
    orderAmount: order.buyerOrderAmount,
  }
  return payMerged(payment, orderNumList)
}

/** Leaves the page once something is done. The user may have left it meanwhile. */
async function leaveIf(isDone: Promise<boolean>) {
  const isHere = notePlace()
  if ((await isDone) && isHere()) await back()
}

const orderedOf = ({ orderId, orderDetailDtoList }: OrderDetail) => ({
  orderId,
  lines: orderDetailDtoList.flatMap(({ goodsInfoDTOList }) => goodsInfoDTOList),
})

type DetailActions = Actions<BarAction | PartAction, [shop: OrderDetailShop]>

interface Page {
  /** Brings what is shown of the order up to date. */
  renew: () => void
  askForRefund: () => void
  showLogistics: () => void
}

/** What the controls of an order's page do. */
export function detailActions(
  order: OrderDetail,
  { renew, askForRefund, showLogistics }: Page,
): DetailActions {
  const { orderId, orderNo, orderInventedNo } = order

  return {
    cancelOrder: ask =>
      leaveIf(
        askToCancel(ask, {
          title: '是否取消订单？',
          cancel: () => $http('order.cancelOrderInvented', { orderInventedNo }),
          done: '取消成功',
        }),
      ),
    deleteOrder: ask => leaveIf(askToDelete(ask, order)),
    async receive() {
      await orRenew($http('order.receive', {}, {}, [orderId], '请求中...'), renew)
      showToast('收货成功', { icon: 'success', duration: 2000 })
      // Until the new record is there, nobody is to be offered this again.
      order.buyerOrderStatus = BuyerOrderStatus.completed
      renew()
    },
    applyRefund: (_, { sellerType }) => applyRefund({ sellerType, orderNo }, askForRefund),
    toPayment: () => orRenew(toPayment(order), renew),
    remind: () => orRenew(remind(order), renew),
    showLogistics,
    applyAfterSale: () => applyAfterSale(order),
    buyAgain: () => buyAgain(orderedOf(order), '/pages/module/purchase/purchase_empty'),
  }
}

/** What is different where all parts of a big order stand together. */
export function wholeActions(order: OrderDetail, page: Omit<Page, 'showLogistics'>): DetailActions {
  const { orderId, orderNo } = order
  return {
    ...detailActions(order, { ...page, showLogistics() {} }),
    cancelOrder: ask =>
      leaveIf(
        askToCancel(ask, {
          title: '是否取消订单？',
          cancel: () => $http('order.cancelOrder', { orderId, orderNo }),
          done: '取消成功',
        }),
      ),
    toPayment: () => openCashier(orderNo, orderId),
    applyRefund: page.askForRefund,
    buyAgain: () => buyAgain(orderedOf(order), '/pages/module/purchase/purchase_tabbar', true),
  }
}
