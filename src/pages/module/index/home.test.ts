/*
 * Runs the home page against a sandboxed back end and checks that it follows changes from outside:
 * an approval, a link in the store, and a refused switch of the service centre. Each test opens
 * the page, makes the change, and waits for the text that must follow from it.
 */
import { expect, test } from 'vitest'
import { $http } from '@/norvane-df/request'
import { useExtStore } from '@/norvane-df/store'
import { isWindowShown } from '@/shell'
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
  await expect.poll(() => isWindowShown('kelbo')).toBe(true)
  // Neither tap may open the market yet: the call for attestation must still be there after both.
  await tap('搜索')
  await tap('直播')
  await see('去认证')

  await sandbox.attest({ mobile: '13800000003', approved: true })
  leaveAndReturn()
  await see('精选好货')
  await seeNot('去认证')
  await tap('搜索')
  await expect.poll(currentPath).toBe('/pages/module/recommend/search-input')
})

test('shows the channel that a link asks for, each time and from everywhere', async () => {
  await openPage('/pages/module/index/index')
  const [local] = (await $http('index.getNavigation')).data
  await see(local.title!)
  // The repeated row sends the same link object twice in a row, which works as long as the page
  // clears the link after taking it.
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

test('a refused switch of the service centre puts the old name back', async () => {
  const sandbox = await openPage('/pages/module/index/index')
  await sandbox.fail({ key: 'index.updateBuyerForServiceProvider', how: 'code -1', times: 1 })
  await tap('永康服务中心')
  await tap('五金Quellan义乌服务中心')
  await see('操作失败')
  await see('永康服务中心')
  await seeNot('义乌服务中心')
})
