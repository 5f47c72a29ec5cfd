/*
 * Plays a buyer on the page of an order's goods and on that of its snapshots: each test finds an
 * order in the state it needs, opens the pages, taps and waits for what is shown. The order stays
 * in the sandbox, so a tap is judged by the controls offered afterwards.
 */
import { expect, test, vi } from 'vitest'
import { pushPage } from '@/shell'
import { currentPath, openPage, see, seeNot, tap } from '@/testing'

const below = '/pages/system/system'
const mobile = '13800000001'

/**
 * The page of the order is pushed between the start page and the goods, so that leaving has more
 * than one page to go back over.
 */
async function openGoods(status: number) {
  const sandbox = await openPage(below)
  const { orderId: id, orderNo } = await sandbox.findOrder({ mobile, status })
  await pushPage({ path: '/pages/module/order/orderDetails', query: { orderId: id } })
  await pushPage({ path: '/pages/module/order/goods', query: { id, orderNo } })
  return sandbox
}

test('goods that have arrived can be ordered again at once', async () => {
  await openGoods(15)
  await see(/^商品清单\(共\d+件\)$/)
  // Not offered yet, so its appearance further down comes from the receipt.
  await seeNot('加进货单')
  await tap('确认收货')
  await see('整单售后')
  await tap('加进货单')
  await see('加入进货单')
})

test.each([
  [15, '确认收货', 'order.receive', '整单售后'],
  [5, '取消订单', 'order.cancelOrder', '再次购买'],
] as const)(
  'in state %i "%s" is not offered again when its answer got lost',
  async (status, control, key, next) => {
    const sandbox = await openGoods(status)
    // Fails once only: what the page asks for afterwards gets through and can show the state that
    // the order has reached.
    await sandbox.fail({ key, how: 'lost answer', times: 1 })
    await tap(control)
    await see(next)
    await seeNot(control)
    await seeNot('无法连接到服务器！')
  },
)

test('a refund that was asked for leaves the order as it is', async () => {
  await openGoods(10)
  await tap('申请退款')
  await tap('确定')
  await see(/^退款申请已提交/)
  await see('提醒发货')
})

test('who cancels an order comes back to where its page was opened', async () => {
  await openGoods(5)
  await tap('取消订单')
  await see('取消成功')
  // The message may be there before the way back is finished, hence the repeated look.
  await vi.waitFor(() => expect(currentPath()).toBe(below))
})

test('every goods leads to how it was when it was ordered', async () => {
  const sandbox = await openPage(below)
  const { orderId } = await sandbox.findOrder({ mobile, status: 25 })
  await pushPage({ path: '/pages/module/order/goodsSnapshoot', query: { id: orderId } })
  await see('订单包含的宝贝')
  ;(await see('交易快照', 'button *')).click()
  await see(/^当前页面内容为订单快照/)
  await tap('参数')
  await see('包装规格')
})
