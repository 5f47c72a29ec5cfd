/*
 * Checks the goods page when it is opened by an address in one text, with the query written behind
 * the path. It covers a purchase by goods number, a goods off sale, a deleted one and a failed
 * load. The sandbox's recorded calls show what was sent, and the page stack shows where the buyer
 * ended up.
 */
import { expect, test } from 'vitest'
import { examples } from '../../../../sandbox/seed/examples'
import { currentPage, pageStack, pushPage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { currentPath, expectRefusal, openPage, see, seeNot, tap } from '@/testing'

const path = '/pages/module/commodity/goods-detail'
const { ordinary, offSale, deleted } = examples
const [sku] = ordinary.skus

test('a goods found by its number is on the purchase list after a choice of specifications', async () => {
  // There is no id in this address, so the goods has to be found by its spuCode.
  const sandbox = await openPage(`${path}?spuCode=${ordinary.spuCode}&searchwords=螺丝刀&goodsIndex=2`)
  await see(ordinary.title)
  await see(`${sku.startWholesale}${sku.saleUnit}起订`)

  await tap('加入进货单')
  await see(/合计/)
  // The first back key may only close the choice of specifications.
  await pressBackKey()
  await seeNot(/合计/)
  expect(currentPath()).toBe(path)

  await tap('选择规格')
  await tap(`增加${sku.skuName}`)
  const buttons = (await see(/合计/)).closest('footer')!.querySelectorAll('button')
  buttons[0].click()
  await see('已添加进货单')
  // A single tap on the plus already stands for the smallest order, startWholesale.
  expect(await sandbox.calls({ key: 'bill.shoppingcartbatch' })).toMatchObject([
    { body: [{ goodsId: ordinary.goodsId, goodsSkuId: sku.goodsSkuId, goodsCount: sku.startWholesale }] },
  ])
  const reports = async () => (await sandbox.calls({ key: 'index.searchRecordAdd' })).map(({ body }) => body)
  // The order counts: opening the goods is reported first, without a goodsId, and the purchase
  // list second, with one.
  await expect.poll(reports).toEqual([
    { searchwords: '螺丝刀', entryType: 'detail', goodsIndex: '2' },
    { goodsId: ordinary.goodsId, searchwords: '螺丝刀', entryType: 'shopping_cart', goodsIndex: '2' },
  ])
})

test('a goods off sale says so and cannot be bought', async () => {
  await openPage(`${path}?id=${offSale.goodsId}`)
  await see('非常抱歉，该商品已下架!')
  for (const name of ['加入进货单', '立即购买']) {
    expect((await see(name)).closest('button')!.disabled).toBe(true)
  }
})

test('in the place of a deleted goods others are offered, each above its page', async () => {
  expectRefusal('bill.detail')
  const sandbox = await openPage(`${path}?id=${deleted.goodsId}`)
  await see('该商品已删除')
  await tap(/^货号/)
  await see('加入进货单')
  expect(pageStack.map(({ row }) => row.path)).toEqual([path, path])
  // Ids in a page's query are texts, so the number from the seed is turned into one before
  // comparing.
  expect(currentPage()!.query.id).not.toBe(String(deleted.goodsId))
  // Opening another goods above this page must not ask for the recommendations a second time.
  expect(await sandbox.calls({ key: 'index.getGoodsByRank2' })).toHaveLength(1)
})

test('a goods that could not be loaded can be asked for again', async () => {
  // The failure has to be in place before the goods page sends its first request, hence the detour
  // over another page.
  const sandbox = await openPage('/pages/system/system')
  await sandbox.fail({ key: 'bill.detail', how: 'not JSON', times: 1 })
  await pushPage(`${path}?id=${ordinary.goodsId}`)
  await see('商品信息获取失败')
  await tap('加载失败，点击重试')
  await see(ordinary.title)
})
