/*
 * Drives the whole home page against a sandboxed back end, from the first visit of a buyer who
 * isn't approved to the switch of the service centre. Each test opens a page, changes something in
 * the sandbox or the store, and then reads what is on the screen. Changes in the sandbox reach the
 * page when it asks again, which is why several tests leave and return. Failures have to be set
 * before the request that they are meant for.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { loadAttestation } from '@/norvane-df/attestation'
import { $http } from '@/norvane-df/request'
import { useExtStore } from '@/norvane-df/store'
import { back, events, relaunch } from '@/shell'
import { updateShown } from '@/shell/pages'
import { currentPath, openPage, see, seeNot, tap } from '@/testing'

/** The buyer looks at something else, and returns. */
function leaveAndReturn() {
  updateShown(false)
  updateShown(true)
}

test('opens the market as soon as the shop is approved', async () => {
  const sandbox = await openPage('/pages/module/index/index', { as: '13800000003' })
  await see('认证开启更好的进货体验')
  // Before the approval each of these entries leads to the attestation, so the loop comes back
  // after each one to try the next.
  for (const entry of ['搜索', '直播', '签到']) {
    await tap(entry)
    await expect.poll(currentPath).toBe('/pages/module/authentication/attestation')
    await back()
  }
  await see('去认证')

  // What the page is still asking would tell how things stood before.
  await loadAttestation()
  await sandbox.attest({ mobile: '13800000003', approved: true })
  leaveAndReturn()
  await see('精选好货')
  await seeNot('去认证')
  await tap('搜索')
  await expect.poll(currentPath).toBe('/pages/module/recommend/search-input')
})

test('shows the channel that a link asks for, each time and from everywhere', async () => {
  await openPage('/pages/module/index/index')
  const [local] = (await $http('index.getNavigation')).data!
  await see(local.title!)
  // The first place stands here twice to follow the same link two times in a row. `useHomeMode`
  // sets the store's link back to null once it has taken it; without that, setting the same object
  // again would be no change and its watcher wouldn't run.
  for (const [place, content] of [
    ['订阅', '收藏商品'],
    ['订阅', '收藏商品'],
    ['我的', '我的订单'],
  ]) {
    await tap(place)
    await see(content)
    useExtStore().SET_INDEX_NAVIGATION(local)
    await see('本地热销')
    expect((await see('首页')).ariaPressed).toBe('true')
  }
})

test('whoever returns to the page finds the flash sale that runs by then', async () => {
  const sandbox = await openPage('/pages/module/index/index')
  await see('限时抢')
  await sandbox.moveTime({ hours: 4 })
  // Asked after the clock has moved, so these are the goods of the later sale. The page itself
  // learns of them on the return below.
  const { data } = await $http('index.getHead', { rankId: '', rankType: '' })
  leaveAndReturn()
  // The selector keeps the search inside the sale's own block, so the same name elsewhere on the
  // page doesn't count.
  for (const { goodsName } of data!.slice(0, 3)) await see(goodsName!, '.SeckillOnly *')
})

test('what floats above the page can be put aside', async () => {
  await openPage('/pages/module/index/index')
  // The live show takes its place for a while.
  await tap('关闭直播小窗')
  await see('常购')
  await tap('隐藏')
  await seeNot('客服')
  await tap('显示')
  await tap('客服')
  await expect.poll(currentPath).toBe('/pages/module/customerService/index')
})

test('one tap on a failed carousel, as pulling the page down, loads again whatever has failed', async () => {
  const sandbox = await openPage('/pages/module/auth/account')
  // Fetched before the failures are set: a request from the test itself would otherwise use up the
  // single failure of the icons.
  const icons = (await $http('page_cfg.vajra', { ascription: 'index', objectId: '0' })).data!.flat()
  const { title = '' } = icons.at(-2)!
  // The adverts go on failing while the icons fail once. The icons that appear after a tap on the
  // carousel therefore show that it retries more than the carousel.
  await sandbox.fail({ key: 'page_cfg.ads', how: 'HTTP 500' })
  await sandbox.fail({ key: 'page_cfg.vajra', how: 'HTTP 500', times: 1 })
  await relaunch('/pages/module/index/index')
  await see('操作失败')
  // Waits until the goods are there, as the title would also be missing from a page that has
  // hardly begun to load.
  await see('精选好货')
  await seeNot(title)
  await tap('加载失败，点击重试')
  await see(title)
})

test('the app starts anew with another service centre, also when the answer to the switch got lost', async () => {
  const sandbox = await openPage('/pages/module/index/index')
  const restarts = vi.fn()
  // `events.on` returns the function that unsubscribes, and it runs when the test ends.
  onTestFinished(events.on('tokenChange', restarts))
  await sandbox.fail({ key: 'index.updateBuyerForServiceProvider', how: 'lost answer', times: 1 })
  await tap('永康服务中心')
  await tap('五金Quellan义乌服务中心')
  await see('切换服务中心，APP将重启')
  expect(restarts).toHaveBeenCalledOnce()
})

test('a refused switch of the service centre puts the old name back', async () => {
  const sandbox = await openPage('/pages/module/index/index')
  await sandbox.fail({ key: 'index.updateBuyerForServiceProvider', how: 'code -1', times: 1 })
  await tap('永康服务中心')
  await tap('五金Quellan义乌服务中心')
  await see('操作失败')
  // The old name is looked for after the failure message, since it also stood there before the
  // switch.
  await see('永康服务中心')
  await seeNot('义乌服务中心')
})
