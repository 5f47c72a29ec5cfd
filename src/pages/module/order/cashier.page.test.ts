/*
 * Takes unpaid orders from the sandbox, opens the cashier for them and pays, fails to pay or lets
 * the time run out. What the page shows is compared with what the sandbox holds: the orders still
 * to be paid and the number of calls for each key. A failure or a new deadline has to be set
 * before the tap that is to meet it.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { events, pageStack, pushPage } from '@/shell'
import { updateShown } from '@/shell/pages'
import { currentPath, expectRefusal, openPage, see, seeNot, tap } from '@/testing'
import { letPass } from '@/testing/clock'
import type { CallKey } from '../../../../sandbox/answer'

const below = '/pages/system/system'
const cashier = '/pages/module/order/cashier'
const result = '/pages/module/order/pay-result'
const buyer = { mobile: '13800000001' }

/** Opens the cashier for the unpaid order that ends next, or in so many seconds. */
async function openCashier({ seconds = 0 } = {}) {
  const sandbox = await openPage(below)
  // 0 counts as not given and leaves the deadlines alone. A test that wants an order to end at
  // once calls `nextDeadline` itself.
  if (seconds) await sandbox.nextDeadline({ ...buyer, seconds })
  // With nothing left to pay, the destructuring throws, so the buyer must have an unpaid order.
  const [{ orderNo, orderId }] = await sandbox.ordersToPay(buyer)
  await pushPage({ path: cashier, query: { orderNo, orderId } })
  return {
    sandbox,
    orderNo,
    // Asks the sandbox anew at each call, so it tells what is true there and not what the page
    // believes.
    isDue: async () => (await sandbox.ordersToPay(buyer)).some(order => order.orderNo === orderNo),
    count: async (key: CallKey) => (await sandbox.calls({ key })).length,
  }
}

const openPages = () => pageStack.map(({ row }) => row.path)

test('who leaves the cashier pays later', async () => {
  const { orderNo, isDue, count } = await openCashier()
  const changed = vi.fn()
  // `events.on` gives back what ends the listening, and that runs even when the test fails.
  onTestFinished(events.on('updateOrderListItemByInventedNo', changed))
  await tap('确认支付')
  await see('请选择支付方式')
  expect(await count('payment.alipay')).toBe(0)
  await see('支付方式', '.failed')

  await tap('支付宝')
  expect((await see('支付方式', '.modes')).matches('.failed')).toBe(false)
  await tap('确认支付')
  await tap('返回五金Quellan')
  await vi.waitFor(async () => expect(await count('payment.query')).toBe(1))
  await seeNot('查询中')
  // Coming back without having paid leads to one query, and the order stays due on the same page.
  expect([currentPath(), await isDue()]).toEqual([cashier, true])

  await tap('微信支付')
  await tap('确认支付')
  await tap('立即支付')
  await see('订单支付成功')
  expect(await isDue()).toBe(false)
  // One event for both attempts: the one that was broken off has raised none.
  expect(changed.mock.calls).toEqual([[orderNo]])
  // The result has taken the cashier's place, so going back can't lead to a paid order's cashier.
  expect(openPages()).toEqual([below, result])
})

test('nobody pays twice, however often he taps and whatever answers get lost', async () => {
  const { sandbox, count } = await openCashier()
  await tap('微信支付')
  const button = (await see('确认支付')).closest('button')!
  // The sandbox creates the payment and only the answer is lost. That is why the next try hears of
  // a payment that exists already.
  await sandbox.fail({ key: 'payment.createWxOrder', how: 'lost answer', times: 1 })
  for (let taps = 0; taps < 4; taps++) button.click()
  await vi.waitFor(async () => expect(await count('payment.createWxOrder')).toBe(1))
  await see('无法连接到服务器！')

  await tap('确认支付')
  await see(/系统检测到您已创建支付单/)
  await tap('取消')
  await tap('确认支付')
  await see(/是否确定要继续支付/)
  await tap('确定')
  // The buyer pays, but the page can't learn of it, so it must not claim success yet.
  await sandbox.fail({ key: 'payment.query', how: 'no answer', times: 1 })
  await tap('立即支付')
  await see(/还没有查到付款结果/)
  await tap('确认支付')
  await see('订单支付成功')
  // The burst of four clicks made one of these. Two are left for the three later taps on 确认支付, so
  // at least one of those created no payment.
  expect(await count('payment.createWxOrder')).toBe(3)
})

test.each([
  ['is open', true],
  ['sleeps', false],
])('the time to pay ends while the page %s', async (_, isAwake) => {
  const { sandbox, isDue } = await openCashier({ seconds: 50 })
  // Minutes have no leading zero here: 49 seconds left read 00:0:49.
  await see(/^00:0:\d+$/)
  updateShown(isAwake)
  // As long as the deadline set above, so the order ends while the page is awake or asleep, as the
  // case wants.
  await letPass(sandbox, 50)
  expect(await isDue()).toBe(false)
  updateShown(true)
  await see('已超时')
  await tap('支付宝')
  expectRefusal('payment.alipay')
  await tap('确认支付')
  await see('订单已取消，请重新下单')
})

test('nothing is paid for an order that ends while the buyer is paying', async () => {
  const { sandbox } = await openCashier()
  await tap('微信支付')
  await tap('确认支付')
  await see('立即支付')
  // The payment has been created by now, and the order ends between that and the buyer's consent.
  await sandbox.nextDeadline({ ...buyer, seconds: 0 })
  await tap('立即支付')
  await see('订单有变化，没有扣款')
  await tap('返回五金Quellan')
  await see('确认支付')
  expect(currentPath()).toBe(cashier)
})

test('shops’ orders of several days are paid at once', async () => {
  const sandbox = await openPage(below)
  const renewed = vi.fn()
  onTestFinished(events.on('initOrderData', renewed))
  const orders = await sandbox.ordersToPay(buyer)
  // With a single order number, the merged payment would prove nothing.
  expect(new Set(orders.map(({ orderNo }) => orderNo)).size).toBeGreaterThan(1)
  const orderNumList = orders.map(({ shopOrderNo }) => shopOrderNo)
  await pushPage({ path: '/pages/module/order/mergeCashier', query: { orderNumList } })
  await tap('支付宝')
  await tap('确认支付')
  await tap('立即支付')
  await see(/确认收货后奖励\d+个Kelbo/)
  expect(await sandbox.ordersToPay(buyer)).toEqual([])
  // Once for the whole payment, not once for each order.
  expect(renewed).toHaveBeenCalledOnce()
  expect(openPages()).toEqual([below, result])
})

test('a sum that can’t be loaded keeps nobody from paying, nor does an unknown reward spoil the success', async () => {
  const sandbox = await openPage(below)
  // Without `times` the failure isn't limited to the first call, so asking again doesn't help the
  // page.
  await sandbox.fail({ key: 'payment.timer', how: 'HTTP 500' })
  await sandbox.fail({ key: 'order.queryOrderBean', how: 'HTTP 500' })
  const [{ orderNo }] = await sandbox.ordersToPay(buyer)
  await pushPage({ path: cashier, query: { orderNo } })
  await see('--')
  await tap('支付宝')
  await tap('确认支付')
  await tap('立即支付')
  await see('抽奖有机会获得Kelbo')
})
