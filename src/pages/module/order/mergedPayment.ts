import { is } from '@/api/codes'
import { PayStatus, type MergedPayment } from '@/api/records/payment'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { $tools } from '@/norvane-df/utils/tools'
import { events, notePlace, showModal } from '@/shell'

/** How many shops' orders one payment can be for. */
const most = 20

/**
 * Whether orders come to what the market asks for, and the user still waits for the answer. If they don't, he is offered
 * to order more.
 */
export async function reachMinimum(orderNos: string[]): Promise<boolean> {
  const isHere = notePlace()
  const query = { orderNoList: orderNos.join(',') }
  const { data } = await $http('order.checkFirstPlaceOrderAmount', query, {}, [], '请求中...')
  if (!isHere()) return false
  if (Number(data)) return true
  const wantsMore = await showModal({
    content: '订单未满最低下单金额\n请重新加购满足最低下单金额',
    confirmText: '去加购',
  })
  if (wantsMore) $tools.routerTo('/pages/module/index/index', true)
  return false
}

/** Why some orders can't be paid together. */
export function mergeProblem(orders: unknown[]): string | undefined {
  if (!orders.length) return '请先选择需要合并付款的订单'
  if (orders.length > most) return `合并付款订单数量不能超过${most}个`
}

/** Pays orders together: at the cashier, unless nothing is left to pay. */
export async function payMerged(payment: MergedPayment, orderNumList: string[]) {
  const isHere = notePlace()
  const { data } = await $http('order.mergePaymentsPay', payment, {}, [], '请求中...')
  if (is(data?.payStatus, PayStatus.due))
    return isHere() && router.push({ path: '/pages/module/order/mergeCashier', query: { orderNumList } })
  if (isHere() && is(data?.payStatus, PayStatus.nothingDue))
    return router.replace({ path: '/pages/module/order/pay-result', query: { orderNumList } })
  // They are paid, wherever he is; or nobody says so, and the list has to show it.
  events.emit('initOrderData')
}
