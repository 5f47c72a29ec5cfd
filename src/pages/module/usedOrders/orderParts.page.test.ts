/*
 * Mounts OrderParts by itself, feeds it an order taken from the sandbox's bought list, and uses it
 * as a buyer would. showOrder loads the first row in a given state and lays changed fields over
 * it, so a test can set a deadline or a price whatever the data holds. One test checks how an
 * unpaid order states its deadline, the other follows the copy button, the parcel's details and
 * the way to the goods.
 */
import { h, ref } from 'vue'
import { expect, test } from 'vitest'
import type { SecondhandOrderStatus } from '@/api/records/secondhand'
import type { SecondhandOrder } from '@/api/records/secondhandOrder'
import { $http } from '@/norvane-df/request'
import { onLoad } from '@/shell'
import { openedWith, openSample, see, seeNot, tap } from '@/testing'
import OrderParts from './components/OrderParts.vue'

/** Shows the newest order in a state that the first buyer has bought. */
async function showOrder(status: SecondhandOrderStatus, change: Partial<SecondhandOrder> = {}) {
  const order = ref<SecondhandOrder>()
  const sandbox = await openSample(() => {
    onLoad(async () => {
      const filter = { goodsTitle: '', orderStatus: status, orderId: '' }
      const { rows } = await $http('bought.getSecBuyOrderList', filter, { pageNum: 1, pageSize: 10 })
      order.value = { ...rows[0], ...change }
    })
    return () => (order.value ? [h(OrderParts, { order: order.value, side: 'bought' })] : [])
  })
  await see('订单编号')
  return { sandbox, order: order.value! }
}

// Minutes are rounded up: 270,000 ms are 4.5 minutes and read 5, exactly 300,000 stay 5, and
// 3,930,000 are 65.5 and read 66. A text in overTimeStr takes the place of the count.
test.each<[Partial<SecondhandOrder>, string]>([
  [{ overTime: 270_000 }, '5 分钟后自动关闭订单'],
  [{ overTime: 300_000 }, '5 分钟后自动关闭订单'],
  [{ overTime: 3_930_000 }, '66 分钟后自动关闭订单'],
  [{ overTime: 270_000, overTimeStr: '今天18:00前付款' }, '今天18:00前付款'],
])('with %o an unpaid order says: %s', async (change, text) => {
  await showOrder('wait_pay', { overTimeStr: '', ...change, orderRealAmount: '12.5' })
  await see(/待买家付款/)
  await see('￥12.5')
  await see(text)
})

test('the receiver, who has sent the goods, and the goods themselves are at hand', async () => {
  const { order, sandbox } = await showOrder('wait_sign')
  await seeNot('复制地址')
  await tap('复制')
  await see('复制成功')
  expect(await navigator.clipboard.readText()).toBe(order.orderNo)

  // Only one request fails, so the second tap proves that a failed look-up can be repeated.
  await sandbox.fail({ key: 'bought.getOrderLogisticsInfo', how: 'code -1', times: 1 })
  await tap('查看')
  await see('操作失败')
  await tap('查看')
  await see(/^(快递|物流)单号$/)
  await tap('我知道了')
  await seeNot(/^(快递|物流)单号$/)

  await tap(/^货号/)
  expect(await openedWith('/pages/module/usedGoodsDetail/index')).toEqual({ goodsId: String(order.goodsId) })
})
