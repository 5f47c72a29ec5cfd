import type { Id } from '@/api'
import { is } from '@/api/codes'
import type { OrderGoodsInfo, OrderKey, ShopOrder } from '@/api/records/order'
import { SellerType } from '@/api/records/seller'
import { $http, tellFailure } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { hideLoading, notePlace, onNavigated, showLoading, showToast, type PageRoute } from '@/shell'
import { countListed, type Pieces } from '@/util/listed'
import { addOnce, renewPurchaseList } from '@/util/purchaseList'
import { orGone, type Ask } from '@/util/useActions'

/** What the pages of orders have their controls do. */

const wait = '请求中...'

/** Touches wait until it is clear what has come of it. */
async function putOnList(addition: Parameters<typeof addOnce>[0]) {
  showLoading(wait)
  try {
    return await addOnce(addition, tells => countListed('', '', tells))
  } finally {
    hideLoading()
  }
}

export async function remind({ orderId, orderNo }: OrderKey) {
  const { msg } = await $http('order.orderremind', { orderId, orderNo }, {}, [], wait)
  showToast(msg, { icon: 'success' })
}

/** Opens the after-sales case that an order has. Without one, as with a dealer's order, the refund is asked for. */
export async function applyRefund(
  { sellerType, orderNo }: Pick<ShopOrder, 'sellerType' | 'orderNo'>,
  askForRefund: () => unknown,
) {
  if (is(sellerType, SellerType.dealer)) return askForRefund()
  const isHere = notePlace()
  const { msg: orderAftersalesId } = await $http('order.refundApplyCheckForLocal', {}, {}, [orderNo], wait)
  if (!isHere()) return
  if (!orderAftersalesId) return askForRefund()
  await router.push({ path: '/pages/module/order/postSales/details', query: { orderAftersalesId } })
}

/** Complains of an order, or of one specification in it. */
export const applyAfterSale = ({ orderId, orderNo }: OrderKey, goodsSkuId: Id = '') =>
  router.push({ path: '/pages/module/order/postSales/apply', query: { orderId, orderNo, goodsSkuId } })

/** The question before an order ends unpaid. Its goods go back to the purchase list, also when the answer gets lost. */
export const askToCancel = (
  ask: Ask,
  { cancel, ...texts }: { title: string; cancel: () => Promise<unknown>; done: string },
) =>
  ask({
    ...texts,
    content: '取消订单商品将加入进货单',
    step: () => cancel().finally(renewPurchaseList),
  })

export const askToDelete = (ask: Ask, { orderId, orderNo }: OrderKey) =>
  ask({
    content: '是否删除订单',
    step: () =>
      orGone($http('order.removeByOrderId', {}, {}, [orderId]), () =>
        $http('order.getBuyerOrderInventedList', { orderNo }, { pageNum: 1, pageSize: 1 }),
      ),
    done: '删除成功',
  })

/** Puts as much of a goods on the purchase list as the order had, and tells whether it could. */
export async function shoppingcartAdd({ goodsId, goodsSkuId, goodsCount }: OrderGoodsInfo) {
  const line = { goodsId, goodsSkuId, goodsCount, isMiniAdd: '0' as const }
  try {
    const send = () => $http('bill.shoppingcartAdd', line, {}, [], '', false)
    if (!(await putOnList({ name: `ordered ${goodsSkuId}`, lines: [line], send }))) return false
  } catch (failure) {
    tellFailure(failure, '添加失败')
    return false
  }
  showToast('进货单添加成功')
  return true
}

/** An order, with what was ordered. */
interface Ordered {
  orderId: Id
  lines: Pieces[]
}

/** Puts what there still is of an order on the purchase list. */
export const addOrder = ({ orderId, lines }: Ordered, send: () => Promise<unknown>) =>
  putOnList({ name: `order ${orderId}`, lines, partly: true, send })

/** The order whose goods are on the list that couldn't be opened: the next tap only does that. */
let unopened: Id | undefined
// Whoever has seen the list since wants them once more.
onNavigated(({ path }) => {
  if (path.startsWith('/pages/module/purchase/purchase_')) unopened = undefined
})

/** The same, and opens that. */
export async function buyAgain(order: Ordered, purchaseList: PageRoute, relaunch = false) {
  const isHere = notePlace()
  try {
    if (unopened !== order.orderId)
      await addOrder(order, () => $http('order.buyAgain', {}, {}, [order.orderId], '', false))
    unopened = undefined
    if (!isHere()) return
    const outcome = await (relaunch ? router.replaceAll(purchaseList) : router.push(purchaseList))
    if (outcome === 'failed') unopened = order.orderId
  } catch (failure) {
    tellFailure(failure, '加入进货单失败')
  }
}
