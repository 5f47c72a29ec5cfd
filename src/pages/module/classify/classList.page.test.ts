/*
 * Drives the list of one category through its visible controls and checks what the server is asked
 * for as a result. Both tests open the page with a record of category 10101. The first one then
 * reads the latest recorded call for goods, to see which words, filters, sorting and page number
 * went along.
 */
import { expect, test } from 'vitest'
import { openedWith, openPage, pullDown, scrollToEnd, see, seeNot, tap, type } from '@/testing'

const goodsCall = 'classify.forCategoryPage'
const openList = () =>
  openPage({
    path: '/pages/module/classify/classList',
    query: { item: { goodsCategoryId: 10101 } },
  })

test('narrows down and sorts a category, and looks at all of it when it is sorted by something else', async () => {
  const sandbox = await openList()
  /** What the last page of goods was asked by, without what is empty. */
  const asked = async () => {
    const { body } = (await sandbox.calls({ key: goodsCall })).at(-1)!
    const { goodsCategoryId, pageSize, ...fields } = body as Record<string, unknown>
    expect([goodsCategoryId, pageSize]).toEqual([10101, 10])
    // An empty text or list drops out, while a 0 would stay, because its text "0" is truthy.
    return Object.entries(fields).flatMap(([name, value]) => (value?.toString() ? `${name}=${value}` : []))
  }
  const expectAsked = (fields: string) => expect.poll(async () => (await asked()).join(' ')).toBe(fields)
  await expectAsked('pageNum=1')

  await type('搜索好货', '十字')
  await tap('搜索')
  await expectAsked('words=十字 pageNum=1')
  await tap('筛选')
  await type('最低价', '2')
  await tap('匠铎')
  await tap('确定')
  await expectAsked('words=十字 minSalePrice=2 brandList=匠铎 pageNum=1')

  // Sorting by sales gives up the words, the price and the brand: only the order and the first
  // page are left.
  await tap('销量')
  await expectAsked('salesAsc=asc pageNum=1')
  await tap('销量')
  await expectAsked('salesAsc=desc pageNum=1')
  // The text is typed but not searched for, so page 2 is asked for without it, and sorting by
  // price empties the field again.
  await type('搜索好货', '一字')
  scrollToEnd()
  await expectAsked('salesAsc=desc pageNum=2')
  await tap('价格')
  await expectAsked('priceAsc=asc pageNum=1')
  expect(await see('搜索好货')).toHaveProperty('value', '')
  pullDown()
  await expectAsked('pageNum=1')
})

test('shows the shops that have such goods, and a search leads back to the goods', async () => {
  await openList()
  await tap('店铺')
  await see('金牌制作')
  await seeNot('综合排序')
  await type('搜索好货', '绝缘')
  await tap('搜索')
  await see('综合排序')
  await tap(/绝缘螺丝刀/)
  expect((await openedWith('/pages/module/commodity/goods-detail')).id).toMatch(/^\d+$/)
})
