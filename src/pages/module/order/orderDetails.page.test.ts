/*
 * Checks the page of a single order: what it shows, what its buttons do, and how it copes when the
 * order has changed elsewhere or an answer is lost. Each test puts another page below first, which
 * makes visible whether the page was left, replaced or covered. Where the order list must learn of
 * a change, a spy on its update event stands in for it. Sandbox failures are arranged before the
 * tap that sends the call.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import type { OrderQuery } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { back, events, isNavigating, pageStack, pushPage, type PagePath } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { getManifest } from '@/shell/table'
import { currentPath, expectRefusal, openPage, see, seeNot, tap } from '@/testing'
import { letPass } from '@/testing/clock'

/**
 * The bottom of the page stack. Being here again means that the order's page has been left.
 */
const below = '/pages/system/system'
const mobile = '13800000001'

/**
 * The statuses go by what the page offers: 5 is unpaid, 10 paid, 15 shipped, 20 cancelled and 25
 * completed.
 */
type Wanted = { status: number; sellerType?: number; orderType?: number }

/** Opens an order as the order list does. */
async function openOrder(wanted: Wanted, values: Partial<OrderQuery> = {}) {
  const sandbox = await openPage(below)
  const order = await sandbox.findOrder({ mobile, ...wanted })
  // Only a function, so that a test can listen to events or expect a refusal before the page
  // loads. `values` come last and override the order found: status 5 over a paid one opens the
  // page with outdated knowledge.
  const open = () => pushPage({ path: '/pages/module/order/orderDetails', query: { ...order, ...values } })
  return { sandbox, order, open }
}

test('who has his goods says so, and the list hears of it', async () => {
  const { sandbox, order, open } = await openOrder({ status: 15, sellerType: 2 })
  const changed = vi.fn()
  // `events.on` gives back what ends the listening. Without that the spy would still hear the
  // events of later tests.
  onTestFinished(events.on('updateOrderListItemByOrderNo', changed))
  await open()
  await tap('查看物流')
  await tap('我知道了')
  const button = await see('确认收货')
  // Both clicks come before the page can redraw, as a double tap would. Exactly one receipt may be
  // sent.
  for (let taps = 0; taps < 2; taps++) button.click()
  await see('收货成功')
  expect(await sandbox.calls({ key: 'order.receive' })).toHaveLength(1)
  expect(document.querySelector('.bottom-bar')!.textContent).not.toContain('确认收货')
  await vi.waitFor(() => expect(document.body.textContent).toMatch(/完成时间\d/))
  expect(changed.mock.calls).toEqual([[order.orderNo]])
})

test('a receipt whose answer gets lost shows all the same', async () => {
  const { sandbox, open } = await openOrder({ status: 15 })
  await open()
  // The server takes note of the receipt, but its answer doesn't arrive. The page has to look the
  // order up and show 完成时间 instead of an error.
  await sandbox.fail({ key: 'order.receive', how: 'lost answer', times: 1 })
  await tap('确认收货')
  await see('完成时间')
  await seeNot('无法连接到服务器！')
})

test('an order whose deletion gets no answer is deleted once, and left', async () => {
  const { sandbox, open } = await openOrder({ status: 20 })
  await open()
  await tap('删除订单')
  await sandbox.fail({ key: 'order.removeByOrderId', how: 'lost answer', times: 1 })
  await tap('确认')
  await see('删除成功')
  await expect.poll(currentPath).toBe(below)
  // A second call would mean that the page deleted again instead of checking whether the order was
  // gone.
  expect(await sandbox.calls({ key: 'order.removeByOrderId' })).toHaveLength(1)
})

test('an order that ends unpaid says so at once', async () => {
  const sandbox = await openPage(below)
  await sandbox.nextDeadline({ mobile, seconds: 50 })
  const [{ orderId }] = await sandbox.ordersToPay({ mobile })
  // When the time is up, the call for an unpaid order's details is refused, and that refusal is
  // how the page learns of the end.
  expectRefusal('order.waitPayOrderDetail')
  await pushPage({ path: '/pages/module/order/orderDetails', query: { orderId, buyerOrderStatus: 5 } })
  await see(/^剩余：00:00:/)
  // Moves the clock on by the 50 seconds set above, rather than waiting for them.
  await letPass(sandbox, 50)
  await see('已取消')
})

test('a family account receives its goods itself', async () => {
  const { open } = await openOrder({ status: 15, sellerType: 2 }, { buyerFamilyFlag: true })
  await open()
  await see('申请退款')
  await seeNot('确认收货')
  await seeNot('联系商家')
})

test('an order that has been paid meanwhile shows as it is now, in the list as well', async () => {
  // The order is paid, yet the page is told 5, as by a list that hasn't been renewed. So it asks
  // for the unpaid details first, is refused, and has to find the true status.
  const { order, open } = await openOrder({ status: 10 }, { buyerOrderStatus: 5 })
  const changed = vi.fn()
  onTestFinished(events.on('updateOrderListItemByOrderNo', changed))
  expectRefusal('order.waitPayOrderDetail')
  await open()
  await see('等待发货')
  // The list passed on the old status, so it must hear of this order, and just once.
  expect(changed.mock.calls).toEqual([[order.orderNo]])
  await tap('提醒发货')
  await see(/^已提醒/)
})

test('orders are paid once they come to enough', async () => {
  const { sandbox, open } = await openOrder({ status: 5 })
  await sandbox.changeMarket({ minimumAmount: 100_000 })
  await open()
  await tap('去支付')
  await see(/订单未满最低下单金额/)
  await tap('取消')
  await sandbox.changeMarket({ minimumAmount: 0 })
  await tap('去支付')
  await see('确认支付')
  // The cashier lies directly on the first page: the order's page was replaced, so going back from
  // paying doesn't lead to it.
  expect(pageStack.map(({ row }) => row.path)).toEqual([below, '/pages/module/order/cashier'] as PagePath[])
})

test('who has asked for a refund elsewhere is asked for the reason at once', async () => {
  const { open } = await openOrder({ status: 10 }, { asksForRefund: true })
  await open()
  await see('退款原因')
})

test('goods that arrive meanwhile end the question for a refund', async () => {
  const { order, open } = await openOrder({ status: 15 }, { asksForRefund: true })
  await open()
  await see('退款原因')
  // Receives the goods past the page, while the question for the reason is open. The refund is
  // then refused, and the question has to give way to the completed order.
  await $http('order.receive', {}, {}, [order.orderId])
  expectRefusal('order.refund')
  await tap('确定')
  await see('完成时间')
  await seeNot('退款原因')
})

test('a second refund leads to the case that is open', async () => {
  const { open } = await openOrder({ status: 10, sellerType: 2 })
  await open()
  await tap('申请退款')
  await tap('不想要了')
  await tap('确定')
  await see(/^退款申请已提交/)
  await seeNot('退款原因')
  // The page still offers the refund after the first request. The check before it now finds a
  // case, so that opens instead of the question.
  await tap('申请退款')
  await vi.waitFor(() => expect(currentPath()).toBe('/pages/module/order/postSales/details'))
})

test('a refund whose answer gets lost is asked for once, and the list hears of it', async () => {
  const { sandbox, order, open } = await openOrder({ status: 10, sellerType: 2 })
  const changed = vi.fn()
  onTestFinished(events.on('updateOrderListItemByOrderNo', changed))
  await open()
  await sandbox.fail({ key: 'order.refund', how: 'lost answer', times: 1 })
  await tap('申请退款')
  await tap('不想要了')
  await tap('确定')
  await see('退款申请已提交')
  await seeNot('退款原因')
  // One event, although the answer to the refund was lost and the page had to find out that it
  // went through.
  expect(changed.mock.calls).toEqual([[order.orderNo]])
})

test('in place of goods that are gone similar ones are offered', async () => {
  const { sandbox, open } = await openOrder({ status: 20 })
  await open()
  await tap('加进货单')
  await see('进货单添加成功')
  // Takes the digits after 货号: from the page, so that the very goods shown are taken off sale.
  const [, spuCode] = (await see(/^货号:/)).textContent.match(/货号:(\d+)/)!
  await sandbox.changeGoods({ spuCode, status: 'off sale' })
  await tap('加进货单')
  await see(`货号${spuCode}已下架`)
  await tap('继续加进货单')
  await see('加入进货单')
})

test('a late answer takes nobody away from where he has gone', async () => {
  const { sandbox, open } = await openOrder({ status: 25 })
  await open()
  await sandbox.fail({ key: 'order.buyAgain', how: 'slow', ms: 1000, times: 1 })
  await tap('再次购买')
  // Leaves while 再次购买 is still waiting for its answer. The goods are added all the same, but the
  // purchase list must not open over the page that he went back to.
  await pressBackKey()
  expect(currentPath()).toBe(below)
  // With the answer the purchase list has grown.
  await expect.poll(() => sandbox.calls({ key: 'order.goodsSkuCount' })).toHaveLength(1)
  // Also rules out a navigation that has begun but not yet changed the path.
  expect([isNavigating(), currentPath()]).toEqual([false, below])
})

test('an order whose answer got lost is on the purchase list once, and that opens', async () => {
  const { sandbox, open } = await openOrder({ status: 25 })
  await open()
  await sandbox.fail({ key: 'order.buyAgain', how: 'lost answer', times: 1 })
  // Fails to load the next page once, so the goods are on the list but it doesn't open. The second
  // tap has only to open it: `buyAgain` remembers the order, and the call count stays at 1.
  vi.spyOn(getManifest(), 'componentAt').mockRejectedValueOnce(new Error('offline'))
  await tap('再次购买')
  await see(/页面没有打开/)
  await tap('再次购买')
  await expect.poll(currentPath).toBe('/pages/module/purchase/purchase_empty')
  expect(await sandbox.calls({ key: 'order.buyAgain' })).toHaveLength(1)
})

test('whoever has seen the purchase list since can put an order on it once more', async () => {
  const { sandbox, open } = await openOrder({ status: 25 })
  await open()
  vi.spyOn(getManifest(), 'componentAt').mockRejectedValueOnce(new Error('offline'))
  await tap('再次购买')
  await see(/页面没有打开/)
  // Seeing the purchase list makes `buyAgain` forget the order that it couldn't open. The next tap
  // is therefore a new wish and sends a second call, where it would otherwise only open the list.
  await pushPage('/pages/module/purchase/purchase_empty')
  await back()
  await tap('再次购买')
  await expect.poll(currentPath).toBe('/pages/module/purchase/purchase_empty')
  expect(await sandbox.calls({ key: 'order.buyAgain' })).toHaveLength(2)
})

test('an order opens the one that it comes from', async () => {
  const { open } = await openOrder({ status: 25, orderType: 3 })
  await open()
  await tap('原始订单号')
  // Three pages: the first one, this order and, on top, the one that it was derived from.
  await vi.waitFor(() => expect(pageStack).toHaveLength(3))
})
