/*
 * Follows a buyer from the list of live shows to the page that fits a show's present state. The
 * sandbox ends a show, slows an answer or withholds the list, so that what the page has loaded and
 * what the back end says differ. The tests then check which page opens, or that none does.
 */
import '@/norvane-df/utils/im/testWorker'
import { expect, test } from 'vitest'
import { useExtStore } from '@/norvane-df/store'
import { back } from '@/shell'
import { currentPath, openedWith, openPage, scrollToEnd, see, seeNot, tap } from '@/testing'

/** The home page with its live shows. */
async function openShows() {
  const sandbox = await openPage('/pages/module/index/index')
  await tap('直播')
  await see('直播商品预告')
  return sandbox
}

test('each show opens where it belongs by now', async () => {
  const sandbox = await openShows()
  await tap('老厂直供，现场试用，拍下当天发货')
  await expect.poll(currentPath).toBe('/pages/module/live/live')
  expect(useExtStore().liveSellerInfo).toMatchObject({
    activityId: 901,
    sellerName: '浙江匠铎工具制造有限公司',
    foretellFlag: 0,
  })
  await back()
  await tap('直播商品预告')
  const { activityDescription } = await openedWith('/pages/module/live/forecast')
  expect(activityDescription).toContain('新款无刷电钻')
  await back()

  // The list, which each return renews, says that it runs, but it has ended meanwhile.
  const lists = () => sandbox.calls({ key: 'live.liveActivityList' })
  // One request for the opening and one for each of the two returns. Waiting for all three makes
  // sure that the list was loaded before the show ends, and so is out of date at the tap.
  await expect.poll(lists).toMatchObject(Array(3).fill({ status: 200 }))
  await sandbox.moveShow({ activityId: 901, move: 'end' })
  await tap('老厂直供，现场试用，拍下当天发货')
  await see('直播已结束', 'h1')
  await tap('返回首页')
  await expect.poll(currentPath).toBe('/pages/module/index/index')
})

test('whoever has gone on to something else on the page stays there', async () => {
  const sandbox = await openShows()
  // The delay leaves time to change the tab before the answer about the show comes.
  await sandbox.fail({ key: 'live.beforeLiveStatus', how: 'slow', ms: 500, times: 1 })
  await tap('老厂直供，现场试用，拍下当天发货')
  await tap('首页')
  // The late answer must have arrived before the buyer goes back to the shows, or the test would
  // prove nothing about it.
  await expect.poll(() => sandbox.calls({ key: 'live.beforeLiveStatus' })).toMatchObject([{ status: 200 }])
  await tap('直播')
  await tap('直播商品预告')
  await openedWith('/pages/module/live/forecast')
})

test('of a show that is over, the goods can be looked at', async () => {
  await openShows()
  scrollToEnd()
  await see('门店收银台边最好卖的小商品')
  await tap('手套、雨鞋、安全帽，工地和门店都好卖')
  expect(currentPath()).toBe('/pages/module/index/index')
  await tap('查看直播商品')
  await openedWith('/pages/module/live/endGoods')
  await see('高密市安笠劳保用品有限公司')
  await see(/^成交/)
  scrollToEnd()
  await see('没有更多了')
})

test('a market without shows says so, and looks again', async () => {
  const sandbox = await openPage('/pages/module/index/index')
  // Fails once, so the tap on the message gets a filled list.
  await sandbox.fail({ key: 'live.liveActivityList', how: 'nothing found', times: 1 })
  await tap('直播')
  await tap('当前还没有直播哦～')
  await see('直播商品预告')
  await seeNot('当前还没有直播哦～')
})
