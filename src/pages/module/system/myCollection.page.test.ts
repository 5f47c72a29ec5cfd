/*
 * Drives the favourites page by taps, back key, pull-down and scrolling, against a sandbox that
 * lists the calls it got and can be told to fail. The tests compare exact queries and their order,
 * so an additional request breaks them as much as a missing one. Some also visit another page and
 * come back, to see that the list has followed.
 */
import { expect, test } from 'vitest'
import { pushPage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { currentPath, openPage, pullDown, scrollToEnd, see, seeNot, tap } from '@/testing'

/**
 * With 1 the page begins with goods. The tests about shops leave the query out or give 2.
 */
const goodsTab = { path: '/pages/module/system/myCollection', query: { tableIss: 1 } } as const

test('favourites are found by day, ticked and deleted, and the rows behind them move up', async () => {
  const sandbox = await openPage(goodsTab)
  // Gives the queries of the list so far, oldest first, so a later step is checked by slicing off
  // the earlier ones.
  const asked = async () =>
    (await sandbox.calls({ key: 'system.getListByCondition' })).map(({ query }) => query)
  // Read before anything is filtered: by these names the test later tells which rows have gone or
  // are back.
  const [first, second] = await Promise.all([0, 1].map(nameAt))

  // Whoever only looks what there is to choose from changes nothing.
  await tap('时间')
  await see('近一周（7）')
  await pressBackKey()
  await seeNot('近一周（7）')
  expect(currentPath()).toBe('/pages/module/system/myCollection')
  // Still the one request from the opening: the sheet alone asks for nothing.
  expect(await asked()).toEqual([{ pageNum: '1', pageSize: '10' }])
  await tap('分类')
  await tap(/^五金工具（\d+）$/)
  await seeNot(first)
  await tap('时间')
  await tap('近一个月（30）')
  await see(first)
  // The period takes the place of the category instead of adding to it, so the second query has no
  // `rank1Id`.
  expect((await asked()).slice(1)).toEqual([
    { rank1Id: '10000', pageNum: '1', pageSize: '10' },
    { days: '30', pageNum: '1', pageSize: '10' },
  ])

  // With nothing ticked, 删除 only gives a hint.
  await tap('编辑')
  await tap('删除')
  await see('请选择商品')
  await tap(`选择${first}`)
  await tap(`选择${second}`)
  await tap('删除')
  await see('是否删除选中的2件商品？')
  // Nothing may be sent before the question is confirmed.
  expect(await sandbox.calls({ key: 'system.deleteByIds' })).toEqual([])
  await tap('确定')
  await seeNot(first)
  await see('编辑')
  // Ten again although two have gone: the next two have moved up.
  await expect.poll(() => document.querySelectorAll('.footprint').length).toBe(10)
  expect((await sandbox.calls({ key: 'system.deleteByIds' }))[0].body).toMatchObject({ ids: { length: 2 } })
  scrollToEnd()
  // Four rows each, of which only those near the screen are drawn.
  await expect.poll(() => document.querySelectorAll('.near').length).toBe(5)
  // The next page is number 2 and keeps the 30 days; the deletion has neither shifted the count
  // nor dropped the filter.
  expect((await asked()).at(-1)).toEqual({ days: '30', pageNum: '2', pageSize: '10' })
})

/**
 * Waits until there are more headings than `index`, as the rows arrive after the page; index 1
 * needs at least two.
 */
const nameAt = async (index: number) => {
  await expect.poll(() => document.querySelectorAll('.footprint h3').length).toBeGreaterThan(index)
  return document.querySelectorAll('.footprint h3 > span:last-child')[index].textContent!
}

test('all loaded favourites are ticked one by one or at once, and none is after a pull-down', async () => {
  await openPage(goodsTab, { as: '13800000004' })
  const isTicked = async () => (await see('全选', '.tick-box')).getAttribute('aria-checked')
  await tap('编辑')
  // Looks the boxes up at each call, so that no elements from before a redraw are clicked.
  const boxes = () => [...document.querySelectorAll<HTMLElement>('.card .tick-box')]
  await expect.poll(() => boxes().length).toBe(10)
  for (const box of boxes()) box.click()
  await expect.poll(isTicked).toBe('true')
  // One box of ten without its tick is enough to take back 全选.
  boxes()[0].click()
  await expect.poll(isTicked).toBe('false')
  await tap('全选')
  await expect.poll(isTicked).toBe('true')
  pullDown()
  await tap('编辑')
  await expect.poll(isTicked).toBe('false')
})

test('a goods is bought from its row, and the back key closes the sheet first', async () => {
  await openPage(goodsTab)
  await tap(/加入进货单$/)
  await see('立即购买')
  await pressBackKey()
  await seeNot('立即购买')
  expect(currentPath()).toBe('/pages/module/system/myCollection')
})

test('a closed shop can only be given up, and shops with news are found', async () => {
  const sandbox = await openPage('/pages/module/system/myCollection')
  await see('有活动')
  await see('非常抱歉，此店铺已关闭')
  // Fails just once, so the first 移除 shows the message and the second one succeeds with the same
  // row.
  await sandbox.fail({ key: 'index.removeCollection', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('移除')
  await see('系统繁忙')
  await tap('移除')
  await see('移除成功')
  await seeNot('非常抱歉，此店铺已关闭')
  expect(currentPath()).toBe('/pages/module/system/myCollection')
  await tap('上新')
  await see('有上新')
  await seeNot('有活动')
})

test('a shop that was given up leaves the list though the answer got lost', async () => {
  const sandbox = await openPage('/pages/module/system/myCollection')
  // The buyer is told of success all the same, and the row goes.
  await sandbox.fail({ key: 'index.removeCollection', how: 'lost answer', times: 1 })
  await tap('移除')
  await see('移除成功')
  await seeNot('非常抱歉，此店铺已关闭')
})

test('what the buyer gives up on another page leaves the list, and comes back when it is taken up again', async () => {
  await openPage(goodsTab)
  const name = await nameAt(0)
  await tap(name)
  await tap('收藏')
  await see('已取消收藏')
  await pressBackKey()
  // The test doesn't pull down here: the list has to drop the row by itself.
  await seeNot(name)

  await tap('店铺')
  await tap('正大焊材')
  await tap('已收藏')
  await see('取消成功')
  await tap('收藏')
  await see('收藏成功')
  await pressBackKey()
  await see('正大焊材')
})

test.each([
  [1, 'system.getListByCondition', '去逛逛', '/pages/module/index/index'],
  [2, 'system.mySellerCollectionAll', '看看好店推荐', '/pages/module/shop/newshop'],
] as const)('without favourites of the kind %i there is a way on', async (tableIss, key, way, target) => {
  // Starts on another page, so that the failure is in place before the favourites are first asked
  // for.
  const sandbox = await openPage('/pages/system/clear-cache')
  await sandbox.fail({ key, how: 'nothing found' })
  await pushPage({ path: '/pages/module/system/myCollection', query: { tableIss } })
  await tap(way)
  await expect.poll(currentPath).toBe(target)
})
