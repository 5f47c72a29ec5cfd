/*
 * Walks through a shop as a buyer does: following it, searching and sorting its goods, choosing
 * categories and opening the zones of its offers. What the page shows is checked beside the
 * requests behind it, which go to `index.getAllGoods` for the shop's own search and to
 * `index.getGoodsByRank2` once a category is chosen. Some tests change or break something behind
 * the page's back, to see that it recovers.
 */
import { expect, test } from 'vitest'
import { examples } from '../../../../sandbox/seed/examples'
import { exampleShops } from '../../../../sandbox/seed/shopTrees'
import { $http } from '@/norvane-df/request'
import { currentPage, pushPage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { currentPath, expectRefusal, openPage, see, seeNot, tap, type } from '@/testing'

const path = '/pages/module/shop/index'
const area = '/pages/module/shop/activityarea'
const { ofMarket, ownTree, withoutTree } = exampleShops

test('a buyer follows a shop, and no longer', async () => {
  await openPage({ path, query: { id: withoutTree.id } })
  await see(withoutTree.name)
  const other = { 收藏: '已收藏', 已收藏: '收藏' }
  // Either label may stand there at first. Two taps go to the other one and back, so the shop ends
  // as it began.
  const shown = (await see(/^(已收藏|收藏)$/)).textContent.trim() as keyof typeof other
  await tap(shown)
  await tap(other[shown])
  await see(shown)
  await tap('分类')
  await see('商家还没有设置分类')
})

test('whoever has ceased to follow a shop on another phone can follow it again', async () => {
  const { id } = withoutTree
  await openPage('/pages/system/system')
  await $http('index.addSellerCollection', { sellerId: id })
  await pushPage({ path, query: { id } })
  await see('已收藏')
  // Sent past the open page, which goes on showing 已收藏 until its own attempt is refused.
  await $http('index.removeCollection', {}, {}, [id])
  expectRefusal('index.removeCollection')
  await tap('已收藏')
  await see('尚未关注该店铺')
  await tap('收藏')
  await see('收藏成功')
})

test('whoever ceases to follow a shop is told so also when the answer gets lost', async () => {
  const sandbox = await openPage({ path, query: { id: withoutTree.id } })
  await sandbox.fail({ key: 'index.removeCollection', how: 'lost answer', times: 1 })
  // Needs a shop that is followed from the start. The page has to report success though no answer
  // reached it.
  await tap('已收藏')
  await see('取消成功')
  await see('收藏')
})

test('who is about to search sees all goods, and then those with the words, sorted and of a category', async () => {
  const sandbox = await openPage({ path, query: { id: ofMarket.id } })
  await see('新品上新')
  await type('关键词', '手套')
  await tap('搜索')
  await see(/手套/, 'article *')
  // Looks at the last request alone. This key takes its page numbers as text in the query, the one
  // for categories as numbers in the body.
  const asked = (body: object) =>
    expect
      .poll(async () => (await sandbox.calls({ key: 'index.getAllGoods' })).at(-1))
      .toMatchObject({ body, query: { pageNum: '1', pageSize: '10' } })
  const search = { sellerId: String(ofMarket.id), words: '手套', goodsCategoryId: null }
  await asked(search)
  // Each tap turns the order round, so the third ends on 'desc', which the search in a category
  // below must take over.
  for (const priceAsc of ['desc', 'asc', 'desc']) {
    await tap('价格')
    await asked({ ...search, priceAsc })
  }

  await tap('分类')
  await tap('劳保安防')
  await tap('确定')
  const found = async () => (await sandbox.calls({ key: 'index.getGoodsByRank2' })).map(({ body }) => body)
  await expect.poll(found).toMatchObject([{ words: '手套', priceAsc: 'desc', isSellerClass: 0, pageNum: 1 }])
  await tap('清空')
  // `{}` stands for the request already checked, and the length shows that clearing sent just one
  // more. It drops words and category but keeps the order.
  await expect.poll(found).toMatchObject([{}, { words: '', goodsCategoryId: null, priceAsc: 'desc' }])
})

test('a row of goods that has failed comes later, and the rest of the shop stays in sight', async () => {
  const { id } = withoutTree
  const sandbox = await openPage('/pages/system/system')
  const key = 'index.getNewGoodsList'
  await sandbox.fail({ key, how: 'code -1', msg: '系统繁忙', times: 1 })
  await pushPage({ path, query: { id } })
  const retry = await see('加载失败，点击重试')
  // Slowed down so that the next check still meets the row while it loads.
  await sandbox.fail({ key, how: 'slow', ms: 300, times: 1 })
  await tap('加载失败，点击重试')
  // No ancestor may be hidden meanwhile, or the whole shop would vanish during the retry of one
  // row.
  expect(retry.closest('[style*="display: none"]')).toBeNull()
  await see('店铺热销')
  await seeNot('加载失败，点击重试')
})

test('the back key closes the categories first', async () => {
  await openPage({ path, query: { id: ofMarket.id } })
  // The shop lies beneath, so a back key that left the page would show in the path.
  await pushPage({ path: area, query: { id: ofMarket.id } })
  await tap('分类')
  await see('确定')
  await pressBackKey()
  await seeNot('确定')
  expect(currentPath()).toBe(area)
})

test("a category of a shop's own tree opens with its goods", async () => {
  const sandbox = await openPage({ path, query: { id: ownTree.id } })
  await tap('分类')
  await tap('水管管件')
  await see(/^货号/)
  expect(currentPage()!.query).toMatchObject({ isSellerClass: '1', label: '水管管件' })
  expect(await sandbox.calls({ key: 'index.getGoodsByRank2' })).toMatchObject([
    { body: { isSellerClass: 1 } },
  ])
})

test('the zone of a gift leads to the goods that it comes with', async () => {
  const { shop } = examples.bothKindsOfGift
  const sandbox = await openPage({ path, query: { id: shop.id } })
  await tap('满赠活动专区，更多')
  await see(/^指定商品满/, 'h1')
  await see(/^货号/)
  // Skips the first request, and throws if there is no second. The list must hold at least one
  // number, so an empty one fails.
  const [, { body }] = await sandbox.calls({ key: 'index.getAllGoods' })
  expect(body).toMatchObject({ appointGoodsIdList: expect.arrayContaining([expect.any(Number)]) })
})

test('a gift that is over shows no goods', async () => {
  const sandbox = await openPage({ path: area, query: { id: ofMarket.id, giftId: 1 } })
  await see('活动已结束')
  // Nothing may be asked for: the notice has to come without a search for goods.
  expect(await sandbox.calls({ key: 'index.getAllGoods' })).toEqual([])
})
