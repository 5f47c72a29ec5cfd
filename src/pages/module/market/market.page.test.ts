/*
 * Checks the market page: where its entries lead and with which query, and how it recovers when
 * its requests have failed.
 */
import { expect, test } from 'vitest'
import { back, currentPage, relaunch } from '@/shell'
import { currentPath, openPage, pullDown, see, seeNot, tap } from '@/testing'

const path = '/pages/module/market/market'

test('leads into markets and their streets, also before the shop is approved', async () => {
  await openPage(path, { as: '13800000003' })
  await see('去认证')
  const collection = '/pages/module/activity/collection'
  // The name 尾货50%&清仓街 holds two characters with a meaning of their own in a URL, so it only
  // arrives whole if it is encoded on the way.
  for (const [tapped, target, query] of [
    ['综合市场', 'compositeMarket', { activityId: '601' }],
    ['灯饰照明街', 'street/index', { comprehensiveId: '602', streetId: '6026', streetName: '灯饰照明街' }],
    ['尾货50%&清仓街', 'street/index', { streetId: '6051', streetName: '尾货50%&清仓街', categoryId: '0' }],
  ] as const) {
    await tap(tapped)
    await expect.poll(currentPath).toBe(`${collection}/${target}`)
    expect(currentPage()?.query).toMatchObject(query)
    await back()
    await expect.poll(currentPath).toBe(path)
  }
})

test('what has failed comes when the page is pulled down', async () => {
  // Starts on another page so that the failures are in place before the market page sends its
  // first requests. Each fails once, which lets the pull-down succeed.
  const sandbox = await openPage('/pages/module/auth/account')
  for (const key of ['market.carouselChartShow', 'index.marketIndexShow', 'market.getHotSaleGoods'] as const)
    await sandbox.fail({ key, how: 'HTTP 500', times: 1 })
  await relaunch(path)
  await see('加载失败，点击重试')
  await seeNot('· 热销推荐 ·')
  pullDown()
  await see('· 热销推荐 ·')
  await see('农具园艺街')
})
