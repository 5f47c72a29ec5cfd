/*
 * Drives the live show's page in a sandbox: the goods list, the window with the quantities above
 * it, the purchase list and the order page. Each test opens the app at a show, taps by visible
 * text, and then checks which windows are shown, which requests were sent or what the page says.
 * Most of them start with openList, whose sandbox they use to slow requests down or to read the
 * calls. Events for prices and stocks are emitted by hand in place of the show's own messages.
 */
import '@/norvane-df/utils/im/testWorker'
import { expect, onTestFinished, test, vi } from 'vitest'
import { watch } from 'vue'
import type { LiveRoomGoods } from '@/api/records/live'
import { back, events, isWindowShown } from '@/shell'
import { feedback } from '@/shell/feedback'
import { pressBackKey } from '@/shell/pages'
import { getManifest } from '@/shell/table'
import { currentPath, openedWith, openPage, see, seeNot, tap } from '@/testing'

const activityId = 901
/** Of the list and of the quantities above it. */
const isOpen = () => [isWindowShown('goodsList'), isWindowShown('goodsDetail')]

/**
 * Waits for a buy button before it returns, so that a test never taps into a list that is still
 * loading.
 */
async function openList() {
  const sandbox = await openPage({ path: '/pages/module/live/live', query: { activityId } })
  await tap('商品')
  await see('立即抢购')
  return sandbox
}

test('a buyer puts goods of the show on his list, orders some, and comes back to the picture', async () => {
  const sandbox = await openList()
  await tap('立即抢购')
  await tap('加入进货单')
  await see('请选择购买数量')
  await tap(/^增加/)
  await tap('加入进货单')
  await see('已添加进货单')
  expect(isOpen()).toEqual([true, true])
  // The first recorded call already carries 2, the quantity after one tap on 增加, so the earlier
  // tap without a quantity has sent nothing ahead of it.
  const [{ body }] = await sandbox.calls({ key: 'bill.shoppingcartbatch' })
  expect(body).toMatchObject([{ goodsCount: 2, isMiniAdd: '0' }])

  // The network is gone for a moment.
  const load = vi.spyOn(getManifest(), 'componentAt')
  // Rejects a single load; further ones would go through to the real method even before the spy is
  // removed.
  load.mockRejectedValueOnce(new Error('offline'))
  await tap('立即购买')
  await see(/页面没有打开/)
  load.mockRestore()
  expect(isOpen()).toEqual([true, true])
  await tap('立即购买')
  const { data } = await openedWith('/pages/module/order/confirm')
  expect(data).toMatchObject([{ goodsCount: 2 }])
  await back()
  expect(isOpen()).toEqual([false, false])
})

test('after a look at the quantities the list is as it was, and the next goods begins with none', async () => {
  const sandbox = await openList()
  await tap('已售罄')
  await see('商品已售罄')
  expect(isOpen()).toEqual([true, false])
  await tap('立即抢购')
  await tap(/^增加/)
  await see('1种2件')
  await pressBackKey()
  expect(isOpen()).toEqual([true, false])
  await tap('立即抢购')
  await see('0种0件')
  await pressBackKey()
  await pressBackKey()
  expect(isOpen()).toEqual([false, false])
  expect(currentPath()).toBe('/pages/module/live/live')
  // One request for the whole visit: closing the quantities must not load the list again.
  expect(await sandbox.calls({ key: 'live.getLiveGoods' })).toHaveLength(1)
})

test('a goods that is slow to come upon the list keeps nobody from the next one, nor passes for it', async () => {
  const sandbox = await openList()
  await tap('立即抢购')
  await tap(/^增加/)
  await sandbox.fail({ key: 'bill.shoppingcartbatch', how: 'slow', ms: 1500, times: 1 })
  await tap('加入进货单')
  await pressBackKey()
  await tap('立即抢购')
  await tap(/^增加/)
  expect(document.querySelector('.sku-picker .van-button--loading')).toBeNull()
  // The count grows when another request for the quantities comes in. Waiting for that gives the
  // slow answer time to do its harm, if it does any.
  const before = (await sandbox.calls({ key: 'order.goodsSkuCount' })).length
  const told = vi.fn()
  // With a sync flush no title is missed, even one that is replaced within the same tick.
  onTestFinished(watch(() => feedback.notice?.title, told, { flush: 'sync' }))
  await expect
    .poll(async () => (await sandbox.calls({ key: 'order.goodsSkuCount' })).length)
    .toBeGreaterThan(before)
  // Vue passes three arguments to a watcher: new value, old value and a cleanup function. With
  // fewer matchers here the negated check would pass whatever was announced.
  expect(told).not.toHaveBeenCalledWith('已添加进货单', expect.anything(), expect.anything())
  await tap('加入进货单')
  await see('已添加进货单')
})

test('the list follows the prices and stocks of the show', async () => {
  await openList()
  const opened = vi.fn<(goods: LiveRoomGoods) => void>()
  onTestFinished(events.on('goodsDetail', opened))
  await tap('立即抢购')
  await pressBackKey()
  const [{ id: goodsId, goodsSkuList }] = opened.mock.calls[0]
  const [{ skuId }] = goodsSkuList!
  // The id goes out as text here and unchanged in the stock event, so the list has to match both.
  events.emit('price_update', { goodsId: `${goodsId}`, priceList: [{ skuId, liveShopPrice: 7.77 }] })
  events.emit('stock_update', { goodsId, skuList: [{ skuId, stock: 3 }] })
  await see('.77')
  await tap('立即抢购')
  await see('活动库存：3')
})

test('what is announced can be looked at, not bought', async () => {
  await openPage({ path: '/pages/module/live/forecast', query: { activityId: 902 } } as never)
  await tap('直播商品预告')
  await see('即将开始')
  await seeNot('进货单')
  await tap(/^货号/)
  await openedWith('/pages/module/commodity/goods-detail')
  await back()
  await seeNot('即将开始')
})
