/*
 * Opens a seller's home page as a visitor and as the seller himself. The visitor's test follows
 * the number of followers through the button and compares the bodies of the goods requests with
 * the chosen state.
 */
import { expect, test } from 'vitest'
import { openedWith, openPage, see, seeNot, tap } from '@/testing'

const path = '/pages/module/usedShopHome/homePage'

test('a seller can be followed, and his goods looked through by their state', async () => {
  const sandbox = await openPage({ path, query: { sellerId: 7008 } })
  const asked = async () =>
    (await sandbox.calls({ key: 'usedShopHome.getShopGoodsInfoList' })).map(({ body }) => body)
  await see('大沥张师傅')
  await see('实名认证')
  await see('23')
  await tap('关注')
  await see('24')
  await tap('已关注')
  await see('23')
  // The button knows without the new counts.
  await sandbox.fail({ key: 'usedShopHome.getViewShopGoodsInfo', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('关注')
  await see('已关注')

  await tap(/^已售出/)
  await expect.poll(asked).toHaveLength(2)
  await tap(/^全部/)
  await expect.poll(asked).toHaveLength(3)
  // The first request has no state, 已售出 sends 2, and going back to 全部 sends an explicit null.
  expect(await asked()).toEqual([
    { sellerId: '7008' },
    { sellerId: '7008', goodsStatusTemp: 2 },
    { sellerId: '7008', goodsStatusTemp: null },
  ])

  await tap(/^在售/)
  await tap('搜索')
  expect(await openedWith('/pages/module/usedSearch/usedSearchInput')).toEqual({
    sellerId: '7008',
    goodsStatusTemp: '1',
  })
})

test('on his own page somebody offers more, and cannot follow himself', async () => {
  await openPage({ path, query: { sellerId: 1001 } })
  await see('发布')
  await seeNot(/^已售出 \d/)
  await seeNot('关注')
})
