/*
 * Runs the pages around often-bought goods against a sandbox back end, the way a buyer would use
 * them. A test opens a page, taps what the buyer sees, and then checks the rows shown, the
 * requests sent or the page that opened. Failures are arranged just before the tap that should
 * meet them. One test mounts a single row without its page, and the last one opens the page with
 * goods of the same kind.
 */
import { expect, test } from 'vitest'
import { h } from 'vue'
import type { OrderOftenGoods } from '@/api/records/often'
import { useExtStore } from '@/norvane-df/store'
import { back } from '@/shell'
import { currentPath, openPage, openSample, pullDown, scrollToEnd, see, seeNot, tap } from '@/testing'
import OftenGoods from './components/OftenGoods.vue'

const page = '/pages/module/purchase/goodsLog'
const rows = () => document.querySelectorAll('.rows .often-goods').length

test('what is often bought comes by category, and goes on the purchase list by one tap', async () => {
  const sandbox = await openPage(page)
  // Merges body and query of each request, so the checks needn't know which of the two carries a
  // field.
  const asked = async (key: 'order.orderGoodsList' | 'order.orderShopList') =>
    (await sandbox.calls({ key })).map(({ body, query }) => ({ ...(body as object), ...query }))
  await see('这些商品降价啦')
  // Ten rows make one page. The scroll below brings the next ten under them, and a new category
  // starts again with ten.
  await expect.poll(rows).toBe(10)
  scrollToEnd()
  await expect.poll(rows).toBe(20)
  await tap(/加入进货单$/)
  await see('已添加进货单')
  const [{ body }] = await sandbox.calls({ key: 'bill.shoppingcartOften' })
  expect(body).toMatchObject({ goodsCount: 1, isMiniAdd: '0' })

  await tap('紧固件')
  await expect.poll(rows).toBe(10)
  // Shops follow the category as soon as they are shown, and a change of mode also mends a failure.
  await sandbox.fail({ key: 'order.orderShopList', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('常购店铺')
  await see('系统繁忙')
  await tap('常购清单')
  await tap('常购店铺')
  await see('进店')
  const goodsCategoryOneId = 30000
  // Two requests, both for the first page: the one that failed and the one sent after switching to
  // the goods and back.
  expect(await asked('order.orderShopList')).toEqual(
    [1, 1].map(() => ({ goodsCategoryOneId, pageNum: '1', pageSize: '10' })),
  )
  expect((await asked('order.orderGoodsList')).at(-1)).toMatchObject({ goodsCategoryOneId, pageNum: '1' })
})

test('a goods whose answer got lost is on the purchase list once, and one more with the next tap', async () => {
  const sandbox = await openPage(page)
  await sandbox.fail({ key: 'bill.shoppingcartOften', how: 'lost answer', times: 1 })
  await tap(/加入进货单$/)
  await see('已添加进货单')
  const sent = () => sandbox.calls({ key: 'bill.shoppingcartOften' })
  // The request arrived and only its answer was lost, so success is shown without sending it a
  // second time, which would add another piece.
  expect(await sent()).toHaveLength(1)
  // This one doesn't arrive, whatever the list has grown by before.
  await sandbox.fail({ key: 'bill.shoppingcartOften', how: 'no answer', times: 1 })
  await tap(/加入进货单$/)
  await see('无法连接到服务器！')
  await tap(/加入进货单$/)
  // One request per tap: the lost answer, the one that never arrived, and this last one.
  await expect.poll(sent).toHaveLength(3)
})

test('a goods without a lower price shows its own', async () => {
  const goods = { goodsPrice: 12.5, goodsCutPrice: null, goodsStatus: 4 } as OrderOftenGoods
  await openSample(() => () => [h(OftenGoods, { goods, add: async () => {} })])
  const row = await see(/^已购/)
  expect(row.parentElement!.textContent).toContain('￥12.5')
})

test('the same goods from another shop is offered until the buyer closes it', async () => {
  await openPage(page)
  await see('暂无报价')
  await tap('查看')
  await expect.poll(currentPath).toBe('/pages/module/commodity/goods-detail')
  // Nothing was put on the purchase list here, so it needn't load anew. The test below expects the
  // opposite after an addition.
  expect(useExtStore().purchaseRefresh).toBe(false)
  await back()
  await tap('关闭同款推荐')
  await seeNot('同款推荐')
  // Closing the offer lasts only until the list is loaded again.
  pullDown()
  await see('同款推荐')
})

test('the purchase list loads what was put on it here, whatever the buyer looks at afterwards', async () => {
  await openPage(page)
  await tap(/加入进货单$/)
  await see('已添加进货单')
  await tap('常购店铺')
  await see('进店')
  await tap('常购清单')
  await tap('查看')
  await expect.poll(currentPath).toBe('/pages/module/commodity/goods-detail')
  expect(useExtStore().purchaseRefresh).toBe(true)
})

test('a goods that cannot be bought any more leads to others of its kind', async () => {
  const query = {
    rank3Id: 10101,
    imgUrl: '',
    name: '旧锤子',
    price: '',
    type: 1 as const,
    isSpecialOffer: true,
  }
  const sandbox = await openPage({ path: '/pages/module/purchase/sameGoods', query })
  for (const text of ['旧锤子', '无库存', '特价']) await see(text)
  await expect.poll(() => document.querySelectorAll('.goods-card').length).toBeGreaterThan(0)
  const [{ body }] = await sandbox.calls({ key: 'index.getGoodsByRank2' })
  // The number 10101 from the page's query goes out as text, while the page numbers stay numbers.
  expect(body).toEqual({ goodsCategoryId: '10101', pageNum: 1, pageSize: 10 })
})
