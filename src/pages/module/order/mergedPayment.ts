import type { ShopOrder } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { $tools } from '@/norvane-df/utils/tools'
import { showModal, showToast } from '@/shell'

/** How many shops' orders one payment can be for. */
const most = 20

/** Whether orders come to what the market asks for. If not, the user is offered to order more. */
export async function reachMinimum(orderNos: string[]): Promise<boolean> {
  const query = { orderNoList: orderNos.join(',') }
  const { data } = await $http('order.checkFirstPlaceOrderAmount', query, {}, [], '请求中...')
  if (Number(data)) return true
  const wantsMore = await showModal({
    content: '订单未满最低下单金额\n请重新加购满足最低下单金额',
    confirmText: '去加购',
  })
  if (wantsMore) $tools.routerTo('/pages/module/index/index', true)
  return false
}

/** Leads to the cashier for several orders. */
export async function payTogether(orders: ShopOrder[]) {
  if (!orders.length) return showToast('请先选择需要合并付款的订单')
  if (orders.length > most) return showToast(`合并付款订单数量不能超过${most}个`)
  const orderNumList = orders.map(({ orderNo }) => orderNo)
  if (!(await reachMinimum(orderNumList))) return
  await router.push({ path: '/pages/module/order/mergeCashier', query: { orderNumList } })
}
