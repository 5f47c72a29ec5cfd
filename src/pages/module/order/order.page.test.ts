/*
 * Runs the order list page against a sandboxed server and drives it as a user would, finding
 * controls by their text. A test opens one tab, has the sandbox refuse, delay or lose the answer
 * to a chosen call, and then compares the page with the calls that the sandbox has recorded. Some
 * tests change an order behind the page's back and emit an update event, which makes the list ask
 * for that order again. A failure has to be arranged before the step that causes the call.
 */
import { expect, test, vi } from 'vitest'
import { $http } from '@/norvane-df/request'
import { events } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { expectRefusal, openPage, pullDown, see, seeNot, tap, type } from '@/testing'
import { allCallsEnded } from '@/testing/window'
import { filledOrder } from '@/util/filledOrders'

/**
 * The index picks the tab. As the tests use it, 1 holds unpaid orders, 2 those waiting to be sent,
 * 3 those to be received and 4 completed ones, while at 0 an order stays listed after it is
 * cancelled.
 */
const list = (index: number) => openPage({ path: '/pages/module/order/order', query: { index } })

/**
 * Gives the footers' texts in page order, such as "大订单号: 123". Callers split at the space to get
 * the bare number.
 */
const numbers = () =>
  [...document.querySelectorAll('.order-item > footer span')].map(({ textContent }) => textContent)

/** The first that isn't a family account's. */
const ownOrder = () =>
  [...document.querySelectorAll('.order-item')].find(item => !item.querySelector('.family'))!

// A part that leaves the tab shows as one `.part` less, so the count is taken before anything is
// tapped.
test('a cancelled order leaves the unpaid ones, and what fails can be confirmed again', async () => {
  const sandbox = await list(1)
  await sandbox.fail({ key: 'order.cancelOrder', how: 'code -1', msg: '系统繁忙', times: 1 })
  await see('待付款', 'span')
  const before = document.querySelectorAll('.part').length
  await tap('取消订单')
  await tap('确认')
  await see('系统繁忙')
  // The refused cancellation must have removed nothing. The question is still open too, as the
  // next tap confirms it without going through 取消订单 again.
  expect(document.querySelectorAll('.part')).toHaveLength(before)
  await tap('确认')
  await see('操作成功')
  await vi.waitFor(() => expect(document.querySelectorAll('.part')).toHaveLength(before - 1))
})

// With a lost answer the server has cancelled the order but the page doesn't hear of it. The page
// has to find that out itself, close the question and show no connection error.
test('nobody is asked on about an order that is cancelled already, its answer having got lost', async () => {
  const sandbox = await list(1)
  await sandbox.fail({ key: 'order.cancelOrder', how: 'lost answer', times: 1 })
  await tap('取消订单')
  await tap('确认')
  await expect.poll(() => sandbox.calls({ key: 'order.cancelOrder' })).toHaveLength(1)
  await seeNot('是否确认取消订单?')
  await seeNot('无法连接到服务器！')
})

// Both cases wait for the failure text. The first taps it to ask again, the second only sees it
// and leaves the next attempt to the page.
test.each([
  ['at a tap', () => tap(/加载失败/)],
  ['by itself', () => see(/加载失败/)],
])('an order that could not be brought up to date after its end is asked for again %s', async (_, goOn) => {
  const sandbox = await list(1)
  await see('待付款', 'span')
  const parts = () => document.querySelectorAll('.part').length
  const before = parts()
  // Only the renewal of the order fails here. The cancellation itself succeeds, hence 操作成功 before
  // the failure text.
  await sandbox.fail({ key: 'order.getBuyerOrderInventedListByNo', how: 'no answer', times: 1 })
  await tap('取消订单')
  await tap('确认')
  await see('操作成功')
  // Nobody is to cancel or pay it once more.
  const part = (await see(/加载失败/)).closest('.part')!
  expect(part.textContent).not.toMatch(/待付款|取消订单/)
  await goOn()
  // Six seconds leave room for the attempt that the page makes by itself.
  await expect.poll(parts, { timeout: 6000 }).toBe(before - 1)
})

// Two phases share one key: first a single slow answer, then failures without end for the other
// orders. The total of the calls is checked at the end, so a call added to either phase changes
// the sum.
test('nothing is offered for orders whose renewal takes long or fails, and each is asked for once in a while', async () => {
  const sandbox = await list(1)
  await see('待付款', 'span')
  const key = 'order.getBuyerOrderInventedListByNo'
  const [first, ...others] = numbers().map(text => text!.split(' ').at(-1)!)
  await sandbox.fail({ key, how: 'slow', ms: 2500, times: 1 })
  events.emit('updateOrderListItemByInventedNo', first)
  const part = (await see('正在加载…')).closest('.order-item')!
  // While the answer is out, the order can be neither ticked nor cancelled. The controls come back
  // with the answer after 2.5 seconds, within the 4 that the poll allows.
  expect(part.querySelector('[role=checkbox]')).toBeNull()
  expect(part.textContent).not.toContain('取消订单')
  await expect.poll(() => part.textContent, { timeout: 4000 }).toContain('取消订单')

  await sandbox.fail({ key, how: 'no answer' })
  others.forEach(no => events.emit('updateOrderListItemByInventedNo', no))
  const count = async () => (await sandbox.calls({ key })).length
  // One call for the slow order and two for each of the others: with 3 others that is 1 + 2 * 3 =
  // 7.
  const twice = 1 + 2 * others.length
  await expect.poll(count, { timeout: 8000 }).toBeGreaterThanOrEqual(twice)
  // The poll stops as soon as the number is reached. Another second shows that no further round
  // follows at once, which would push the count above it.
  await new Promise(resolve => setTimeout(resolve, 1000))
  expect(await count()).toBe(twice)
})

// Either way of asking gets an outdated answer. `void` drops the promise of the pull, so that the
// test can go on while that call is still out.
test.each([
  ['of the list', 'order.getBuyerOrderInventedList', () => void pullDown()],
  [
    'about the order',
    'order.getBuyerOrderInventedListByNo',
    (no: string) => events.emit('updateOrderListItemByInventedNo', no),
  ],
] as const)('a late answer %s brings back nothing that has passed', async (_, key, ask) => {
  const sandbox = await list(0)
  const [{ orderNo: orderInventedNo }] = await sandbox.ordersToPay({ mobile: '13800000001' })
  const whole = (await see(`大订单号: ${orderInventedNo}`)).closest('.order-item')!
  const state = () => whole.querySelector('.status')!.textContent
  const calls = () => sandbox.calls({ key })
  // Opening the list may already have made calls with this key, so the new one is counted from
  // here.
  const { length: before } = await calls()
  await sandbox.fail({ key, how: 'late', ms: 1500, times: 1 })
  ask(orderInventedNo)
  // The call must be out before the order is cancelled, or its answer would already tell of the
  // cancellation and prove nothing.
  await expect.poll(calls).toHaveLength(before + 1)
  // Cancels past the page, which learns of it by the event. That second, quicker renewal shows 已取消
  // while the first answer is still held back.
  await $http('order.cancelOrderInvented', { orderInventedNo })
  events.emit('updateOrderListItemByInventedNo', orderInventedNo)
  await expect.poll(state).toBe('已取消')
  // Without this wait the last check would run before the late answer arrives, and pass whatever
  // that answer did to the list.
  await allCallsEnded()
  expect(state()).toBe('已取消')
})

test('the shown list is refreshed with the words that it was found with', async () => {
  const sandbox = await list(0)
  await see(/^大订单号/)
  await type('搜索我的订单', '没有这种东西')
  await tap('搜索')
  await tap('清除搜索和筛选')
  await see(/^大订单号/)
  const shown = numbers()

  // These words are typed but not searched for, so the list still rests on the cleared search. The
  // renewal must ask by number alone: `toEqual` fails if the body has a search word as well.
  await type('搜索我的订单', '还没有搜索')
  const no = shown[2]!.split(' ')[1]
  events.emit('updateOrderListItemByInventedNo', no)
  await vi.waitFor(async () =>
    expect(
      (await sandbox.calls({ key: 'order.getBuyerOrderInventedListByNo' })).map(({ body }) => body),
    ).toEqual([{ orderInventedNo: no }]),
  )
  expect(numbers()).toEqual(shown)
})

test('an order that has been sent meanwhile leaves those that wait for it', async () => {
  const sandbox = await list(2)
  await see(/^大订单号/)
  const own = ownOrder()
  const no = own.querySelector('.number span')!.textContent.match(/\d+/)![0]
  // Sends the order after the list has loaded, so the page still offers to remind the seller of
  // it.
  await sandbox.moveOrder({ mobile: '13800000001', step: 'ship', orderNo: no })
  expectRefusal('order.orderremind')
  // Looks only inside this order, because other orders in the tab can have the same button.
  const [remind] = [...own.querySelectorAll('button')].filter(({ textContent }) =>
    /提醒发货/.test(textContent),
  )
  remind.click()
  await see('订单不是待发货状态')
  await seeNot(new RegExp(no))
})

test('the next order fills the gap of one that has gone, folded', async () => {
  await list(4)
  await see(/^大订单号/)
  // Asks for 11 rows: the one to be removed and up to 10 that should be listed afterwards, the
  // last of them having moved up into the gap.
  const page = { pageNum: 1, pageSize: 11 }
  const { rows } = await $http('order.getBuyerOrderInventedList', { buyerOrderStatus: 25 }, page)
  const [gone, ...others] = rows.map(filledOrder)
  // A big order goes only when all its shops' parts are removed. The event then names just one of
  // those parts, and the list has to work out that the whole is gone.
  for (const { orderId } of gone.inventedShopListDtos) await $http('order.removeByOrderId', {}, {}, [orderId])

  events.emit('updateOrderListItemByOrderNo', gone.inventedShopListDtos[0].orderNo)
  const expected = others.map(({ orderInventedNo }) => `大订单号: ${orderInventedNo}`)
  await vi.waitFor(() => expect(numbers()).toEqual(expected))
  const parts = [...document.querySelectorAll('.order-item')].map(
    item => item.querySelectorAll('.part').length,
  )
  // Orders listed before keep all their parts open. The one that moved up shows a single part,
  // however many it has: parts of 2, 3 and 2 are expected as 2, 3 and 1.
  expect(parts).toEqual([
    ...others.slice(0, -1).map(({ inventedShopListDtos }) => inventedShopListDtos.length),
    1,
  ])
})

test('several orders are paid together, with a coupon and Kelbo for all of them', async () => {
  const sandbox = await list(1)
  // With so high a minimum the first 继续付款 is turned down. Once it is lowered to 0, the same page
  // must pay without the coupon or the Kelbo being chosen again.
  await sandbox.changeMarket({ minimumAmount: 1_000_000 })
  const merge = async () => (await see('合并付款', '.tick-bar *')).click()
  await see(/^大订单号/)
  await merge()
  await see('请先选择需要合并付款的订单')
  // Ticks an order that isn't a family account's, after the merge without any tick has been
  // refused.
  ownOrder().querySelector<HTMLElement>('[role=checkbox]')!.click()
  await merge()
  await tap('Kelbo')
  await type(/^该笔订单可用Kelbo/, '10')
  await tap('确认')
  await see('使用 10 Kelbo')
  await tap(/张可用优惠券$/)
  ;(await see(/^满\d+减\d+$/, '.van-radio')).click()
  await tap('使用')
  await see(/^\d+元$/)
  await tap('继续付款')
  await see(/订单未满最低下单金额/)
  await tap('取消')
  await sandbox.changeMarket({ minimumAmount: 0 })
  await tap('继续付款')
  await see('确认支付')
  const [{ body }] = await sandbox.calls({ key: 'order.mergePaymentsPay' })
  const due = (body as { orderRealAmount: number }).orderRealAmount
  // The price is looked up by its whole part and then compared in full: for 123.45 it finds "123"
  // and expects "123.45" in that element's text.
  const [whole] = String(due).split('.')
  expect((await see(whole, '.price')).textContent).toContain(String(due))
})

test('an order that has ended meanwhile leaves the list when it is to be paid', async () => {
  const sandbox = await list(1)
  const mobile = '13800000001'
  const [{ orderNo }] = await sandbox.ordersToPay({ mobile })
  await tap(`大订单 ${orderNo}`)
  // Ends the order on the server after it was ticked, so the list still takes it for unpaid and
  // the payment is refused.
  await sandbox.nextDeadline({ mobile, seconds: 0 })
  ;(await see('合并付款', '.tick-bar *')).click()
  expectRefusal('order.mergePaymentsPay')
  await tap('继续付款')
  await seeNot(`大订单号: ${orderNo}`)
})

test('all unpaid orders, ticked on a slow network, are not listed among those that have been sent', async () => {
  const sandbox = await list(1)
  await see(/^大订单号/)
  const key = 'order.selectAllWaitPayOrderInvented'
  // Half a second is enough to change tabs while the call for all unpaid orders is out. Its answer
  // must not put them under 待收货, where 立即付款 would give them away.
  await sandbox.fail({ key, how: 'slow', ms: 500, times: 1 })
  await tap('全选')
  await see('请求中...')
  await tap('待收货')
  await see('批量收货')
  await seeNot('请求中...')
  await seeNot('立即付款')
})

// `times` is both the number of failed list calls and what lengthens the wait: 1 second without a
// failure, 6 with one.
test.each([
  ['', 0],
  [', and go also when the list fails to come at first', 1],
])('several orders are received at once, but not those of a family account%s', async (_, times) => {
  const sandbox = await list(3)
  const receive = async () => (await see('确认收货', '.tick-bar *')).click()
  await tap('批量收货')
  await receive()
  await see('请先选择订单')
  // Back has to end the ticking but not leave the page, since 批量收货 is tapped again right after.
  await pressBackKey()
  await tap('批量收货')
  await tap('全选')
  // The pattern doesn't match a count of 0, so the test can't go on with nothing ticked.
  await see(/^已选 [1-9]\d* 个订单$/)
  await receive()
  await sandbox.fail({ key: 'order.getBuyerOrderInventedList', how: 'no answer', times })
  await tap('确认')
  await see('操作成功')
  const areGone = () => {
    const items = [...document.querySelectorAll('.order-item')]
    // A list that is still empty while loading would pass the next check, so there must be orders
    // first. Those left all belong to family accounts.
    expect(items.length).toBeGreaterThan(0)
    expect(items.filter(item => !item.querySelector('.family'))).toEqual([])
  }
  await vi.waitFor(areGone, { timeout: 1000 + times * 5000 })
  await seeNot(/加载失败/)
})
