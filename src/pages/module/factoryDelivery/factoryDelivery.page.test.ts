/*
 * Covers the factory delivery pages: the choice of category, read from the queries that the
 * sandbox recorded, and the search with its stored history. The search test is one long walk
 * through a single page stack, so each step relies on the page and the history that the steps
 * before it left behind.
 */
import { expect, test } from 'vitest'
import { back, currentPage, storage } from '@/shell'
import { updateShown } from '@/shell/pages'
import { currentPath, openPage, pullDown, see, tap, type } from '@/testing'

const path = '/pages/module/factoryDelivery/index'

test('a category stays chosen while the buyer looks at the factories', async () => {
  const sandbox = await openPage(path)
  const asked = async () =>
    (await sandbox.calls({ key: 'factoryDelivery.getFactoryShipmentGoodsList' })).map(
      ({ query }) => query.goodsCategoryIdList,
    )
  // One entry per request: none, the main category, then that one with a subcategory. The third
  // tap replaces 20200 by 20300 instead of adding to it. After the first tap, at index 0, the
  // first two entries are expected.
  const paths = ['', '20000', '20000,20200', '20000,20300']
  for (const [index, name] of ['电动工具', '切割打磨', '焊接热风'].entries()) {
    await tap(name)
    await expect.poll(asked).toEqual(paths.slice(0, index + 2))
  }

  await tap('店铺')
  await see('浙江匠铎工具制造有限公司')
  pullDown()
  await expect
    .poll(() => sandbox.calls({ key: 'factoryDelivery.getFactoryShipmentStoreList' }))
    .toHaveLength(2)
  await tap('商品')
  // Coming back to the goods asks once more, still with the category chosen before the visit to
  // the factories.
  await expect.poll(asked).toEqual([...paths, paths[3]])
  await tap('全部')
  await expect.poll(asked).toEqual([...paths, paths[3], ''])
})

test('a search among what factories send has a history of its own', async () => {
  await openPage(path)
  await tap('搜索')
  await expect.poll(currentPath).toBe('/pages/module/factoryDelivery/search-input')
  await type('搜索工厂直发的商品', '{Enter}')
  // The repeated word must move to the front and be kept once. The "&" shows that words reach the
  // query whole, although it separates parameters in an address.
  for (const words of ['锤子', 'M6&M8', '锤子']) {
    await type('搜索工厂直发的商品', `${words}{Enter}`)
    await expect.poll(() => currentPage()!.query).toEqual({ words, isGoodsFactory: '1' })
    await back()
  }
  expect(storage.get('factoryDeliverySearchHistory')).toEqual(['锤子', 'M6&M8'])

  // Tapped in the history, the word opens the results; tapped there, it leads to the input again.
  for (const next of [
    '/pages/module/recommend/search-result',
    '/pages/module/factoryDelivery/search-input',
  ]) {
    await tap('锤子')
    await expect.poll(currentPath).toBe(next)
  }
  await type('搜索工厂直发的商品', '扳手{Enter}')
  await expect.poll(() => currentPage()!.query).toEqual({ words: '扳手', isGoodsFactory: '1' })
  await back()
  expect(await see('搜索工厂直发的商品', 'input')).toHaveProperty('value', '扳手')
  expect(storage.get('searchHistory')).toBeUndefined()

  // Here each word fills a row. What no longer fits is forgotten, but can be looked at once more.
  storage.set('factoryDeliverySearchHistory', [...'一二三四五六七八'])
  ;[false, true].forEach(updateShown)
  const count = () => document.querySelectorAll('.word').length
  await expect.poll(count).toBe(4)
  await tap('展开')
  await expect.poll(count).toBe(2)
  await tap('展开')
  await expect.poll(count).toBe(8)

  await tap('清空历史记录')
  await tap('确认')
  await expect.poll(() => storage.get('factoryDeliverySearchHistory')).toEqual([])
})
