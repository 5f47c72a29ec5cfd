/*
 * Follows the search input page from typing to the result page, with the history, the proposed
 * words, the tip in the empty field, the market or region to search in, and the popular
 * activities. The page hands its words on through the query of the result page, which most tests
 * read, while the history is read straight from the storage.
 */
import { expect, test } from 'vitest'
import { back, currentPage, pageStack, pushPage, replacePage, storage } from '@/shell'
import { currentPath, openedWith, openPage, see, seeNot, tap, type } from '@/testing'

const path = '/pages/module/recommend/search-input'
const resultPath = '/pages/module/recommend/search-result'
const home = '/pages/module/index/index'
const history = () => storage.get('searchHistory')

const wordsOfResults = async () => (await openedWith(resultPath)).words

test('words arrive as they were typed, come first in the history, and stay in the field', async () => {
  await openPage(path)
  // The repeated words move to the front instead of being listed twice, and the blank at the end
  // of "#8 " is kept.
  for (const words of ['M6&M8 50%', '#8 ', 'M6&M8 50%']) {
    await type('搜索词', words)
    await tap('搜索')
    expect(await wordsOfResults()).toBe(words)
    await back()
    expect(await see('搜索词', 'input')).toHaveProperty('value', words)
  }
  expect(history()).toEqual(['M6&M8 50%', '#8 '])
})

test('an empty field searches for its tip, but not by the keyboard, and not while there is none', async () => {
  const sandbox = await openPage('/pages/system/system')
  // The failed request leaves the page without a tip, so the tap on the search button that follows
  // has nothing to search for.
  await sandbox.fail({ key: 'index.searcher', how: 'code -1', times: 1 })
  await pushPage(path)
  await see('操作失败')
  await tap('搜索')
  await back()
  await pushPage(path)
  await see('猜你想搜')
  // Enter in an empty field stays on the page, while the button below takes the tip.
  await type('搜索词', '{Enter}')
  expect(currentPath()).toBe(path)
  const { placeholder } = (await see('搜索词', 'input')) as HTMLInputElement
  await tap('搜索')
  expect(await wordsOfResults()).toBe(placeholder)
  // The tip enters the history like typed words.
  expect(history()).toEqual([placeholder])
})

test('while somebody types, words are proposed for the latest text only', async () => {
  const sandbox = await openPage({ path, query: { back: 2, search: '扳手' } })
  await see('猜你想搜')
  // The answer for the first text is held back so that it comes after the one for the second.
  await sandbox.fail({ key: 'index.associationWords', how: 'slow', times: 1, ms: 1500 })
  await type('搜索词', '锤')
  await expect.poll(() => sandbox.calls({ key: 'index.associationWords' })).toHaveLength(1)
  await type('搜索词', '螺丝')
  await see('刀')
  // By now the late answer has had time to arrive, and it must not replace the newer proposals.
  await new Promise(resolve => setTimeout(resolve, 1500))
  await see('刀')
  const asked = await sandbox.calls({ key: 'index.associationWords' })
  expect(asked.map(({ query }) => query.searchWord)).toEqual(['锤', '螺丝'])
  await tap('刀')
  expect(await wordsOfResults()).toBe('螺丝刀')
  // Opened with `back: 2`, the input page gives way to the results instead of staying beneath
  // them.
  expect(pageStack).toHaveLength(1)
})

test('earlier words are only deleted while they are edited', async () => {
  await openPage('/pages/system/system')
  storage.set('searchHistory', ['锤子', '扳手'])
  await pushPage(path)
  await tap('编辑历史记录')
  // While the history is edited, a tap on the words themselves neither searches nor deletes: they
  // are still there below.
  await tap('扳手')
  await tap('删除锤子')
  await seeNot('锤子')
  expect(history()).toEqual(['扳手'])
  await tap('完成')
  await tap('扳手')
  expect(await wordsOfResults()).toBe('扳手')
  await back()
  await tap('编辑历史记录')
  await tap('全部删除')
  await seeNot('历史记录')
  expect(history()).toEqual([])
})

test.each([
  ['扳手', resultPath, { words: '扳手' }, 2],
  ['', home, {}, 1],
] as const)(
  'whoever goes back from "%s" to where he first searched finds %s',
  async (search, target, query, pages) => {
    await openPage(path)
    await pushPage({ path: resultPath, query: { words: '锤子' } })
    // The input page takes the place of the results, as when their search box is tapped, so the
    // first input page lies beneath it.
    await replacePage({ path, query: { back: 2, search } })
    await back()
    expect(await openedWith(target)).toMatchObject(query)
    // With words the results come back above the first input page, which makes 2 pages; without
    // any, only the home page is left.
    expect(pageStack).toHaveLength(pages)
  },
)

test('opened by a market it searches there, until the buyer looks everywhere', async () => {
  const sandbox = await openPage({ path, query: { comprehensiveId: 601 } })
  const places = async () =>
    (await sandbox.calls({ key: 'index.getGoodsByRank2' })).map(
      ({ body }) => (body as { comprehensiveId: number | null }).comprehensiveId,
    )
  await type('搜索词', '锤子{Enter}')
  await expect.poll(places).toEqual([601])
  await back()
  await tap('市场内')
  await tap('搜全站')
  await tap('搜索')
  // The first search carries the market's id, and the one everywhere sends null instead.
  await expect.poll(places).toEqual([601, null])
})

test('a region goes with the words', async () => {
  await openPage(path)
  await tap('综合')
  await tap('义乌')
  await type('搜索词', '锤子{Enter}')
  expect(await wordsOfResults()).toBe('锤子')
  // The name of the region travels in the query along with the words.
  expect(currentPage()!.query).toMatchObject({ regionShortName: '义乌' })
})

test('what is searched for most leads to its activity, and can be hidden', async () => {
  await openPage(path)
  // Hiding the list leaves a button to show it again, and its entries still lead to their activity
  // afterwards.
  await tap('隐藏活动热搜')
  await seeNot('活动热搜')
  await tap('开启活动热搜')
  await tap(/^五金工具节/)
  await expect.poll(currentPath).toBe('/pages/module/systemactivity/activity')
  expect(currentPage()!.query).toMatchObject({ sourceType: 'hotSearch' })
})
