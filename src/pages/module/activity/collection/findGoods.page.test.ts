/*
 * Checks which query the goods page sends after taps on categories, order and filter, and after
 * scrolling. The expectations poll the sandbox's record of calls, because a tap returns before its
 * request has been made.
 */
import { expect, test } from 'vitest'
import { openPage, scrollToEnd, see, tap, type } from '@/testing'

const firstPage = { pageNum: '1', pageSize: '10' }

test('another category begins without order and filter, but keeps the words', async () => {
  const sandbox = await openPage('/pages/module/activity/collection/findGoods')
  /** What the goods were last asked for by, as far as it isn't empty. */
  const query = async () => {
    const last = (await sandbox.calls({ key: 'findGoods.listObjects' })).at(-1)!.query
    // Empty strings are dropped, so a field that was reset counts as absent in the comparisons
    // below.
    return Object.fromEntries(Object.entries(last).filter(([, value]) => value))
  }
  await expect.poll(query).toEqual(firstPage)

  await tap('五金工具')
  // The tap chose the first rank alone; 10100 is its first child, which chooseFirst adds.
  const ofTools = { rank1Id: '10000', rank2Id: '10100', ...firstPage }
  await expect.poll(query).toEqual(ofTools)
  await type('关键词', '钻')
  await tap('搜索')
  await tap('价格')
  await expect.poll(query).toEqual({ ...ofTools, words: '钻', priceAsc: 'desc' })
  await tap('价格')
  await expect.poll(query).toEqual({ ...ofTools, words: '钻', priceAsc: 'asc' })

  await tap('推荐')
  await tap('筛选')
  await tap('匠铎')
  await tap('确定')
  // 推荐 has cleared both ranks and the price order, while the words 钻 stayed.
  const found = { words: '钻', brandList: '匠铎', ...firstPage }
  await expect.poll(query).toEqual(found)
  const [{ body }] = await sandbox.calls({ key: 'findGoods.getBrandList' })
  expect(body).toEqual({ rank1Id: '', rank2Id: '', words: '钻' })

  // The smallest category isn't divided.
  await tap('照明灯具')
  await expect.poll(query).toEqual({ words: '钻', rank1Id: expect.stringMatching(/./), ...firstPage })
})

test('further pages belong to what was last searched for, whatever has been typed since', async () => {
  const sandbox = await openPage('/pages/module/activity/collection/findGoods')
  await see('点击加载更多')
  await type('关键词', '锤')
  scrollToEnd()
  const asked = async () => (await sandbox.calls({ key: 'findGoods.listObjects' })).map(({ query }) => query)
  // Page 2 still goes out with empty words: 锤 was typed but never searched for.
  await expect.poll(asked).toMatchObject([
    { words: '', pageNum: '1' },
    { words: '', pageNum: '2' },
  ])
})

test('goods are narrowed down also without the brands, and a list that this empties offers the way back', async () => {
  const sandbox = await openPage('/pages/module/activity/collection/findGoods')
  // The brands fail, yet the price can still be entered and confirmed in the same filter.
  await sandbox.fail({ key: 'findGoods.getBrandList', how: 'HTTP 500' })
  await tap('筛选')
  await type('最低价', '99999')
  await tap('确定')
  await tap('清除搜索和筛选')
  await see('点击加载更多')
})
