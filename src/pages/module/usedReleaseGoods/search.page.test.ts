/*
 * Searches the seller's own listings through the input page and its results, and changes what is
 * found there. A change must reach the results as well as the list that is still open below, and
 * without a hit the results show other listings, which can be changed in the same way.
 */
import { expect, test } from 'vitest'
import { currentPath, openedWith, openPage, see, tap, type } from '@/testing'

const input = '/pages/module/usedReleaseGoods/search'
const results = '/pages/module/usedReleaseGoods/search-result'
/**
 * Pages below stay in the document, so rows of covered ones must not be counted.
 */
const rows = () => [...document.querySelectorAll('.page:not(.covered) .used-goods')]

test('own listings are found by a word, and what is taken off sale leaves them and the list below', async () => {
  await openPage('/pages/module/usedReleaseGoods/goodsList')
  await expect.poll(() => rows().length).toBe(10)
  const title = rows()[1].querySelector('h3')!.textContent!.split('\n')[0].trim()
  await tap('搜索')
  await openedWith(input)
  await tap('搜索')
  await see('请先输入关键词')
  await type('搜索你要的宝贝', title)
  await tap('搜索')
  expect(await openedWith(results)).toEqual({ words: title })
  await see('在卖 1')
  await expect.poll(() => rows().length).toBe(1)

  await tap('更多')
  ;(await see('下架', '.van-action-sheet *')).click()
  await tap('确定')
  // The only hit is gone, so the page falls back on the other listings.
  await see('以下是你发布的其他宝贝')
  await see('在卖 0')
  await expect.poll(() => rows().length).toBe(10)
  await tap(title)
  await expect.poll(currentPath).toBe(input)
  await tap('返回')
  await expect
    .poll(() =>
      rows()
        .map(row => row.textContent)
        .join(),
    )
    .not.toContain(title)
})

test('without a hit there are the other listings, which can be changed, too', async () => {
  await openPage({ path: results, query: { words: '没有这个' } })
  await see('以下是你发布的其他宝贝')
  await tap('降价')
  await tap('9')
  await tap('确定')
  await see('改价成功')
  await expect.poll(() => rows()[0].textContent).toMatch(/¥\s*9/)
})
