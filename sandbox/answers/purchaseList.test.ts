/*
 * Exercises the purchase list through its calls: reading it whole and by pages, adding, editing,
 * deleting and replacing lines, and the separate list made from a finished case. Most tests
 * compare `count` before and after a call, which shows both that the right lines went and that no
 * others did. Some prepare the list directly with `replaceList`.
 */
import { beforeEach, expect, test } from 'vitest'
import type { Id } from '../../src/api'
import type { CartShop } from '../../src/api/records/purchaseList'
import type { Buyer } from '../buyer'
import { examples } from '../seed/examples'
import { fullList } from '../seed/purchaseLists'
import { casesOf } from '../trade/cases'
import { findShelf } from '../trade/shelves'
import { replaceList } from '../trade/purchaseList'
import { ask, buyerOf, newWorld } from '../testing'

let buyer: Buyer
beforeEach(() => void (buyer = buyerOf(newWorld())))

const carts = async () => (await ask(buyer, 'shopcart.shoppingcartAllList')).data
/**
 * Flattens the three levels of the reply, shop, goods and specification, into single lines.
 */
const linesOf = (shops: CartShop[]) =>
  shops.flatMap(shop => shop.shoppingCartGoodsList.flatMap(goods => goods.goodsSkuList))
/**
 * Counts lines, not pieces, and comes from a call of its own, so it can be held against the carts.
 */
const count = async () => (await ask(buyer, 'order.goodsSkuCount')).data.count

test('the list has something of everything, and comes page by page', async () => {
  const all = await carts()
  const lines = linesOf(all)
  expect(all.length).toBeGreaterThanOrEqual(12)
  expect(lines.length).toBeGreaterThanOrEqual(50)
  expect(await count()).toBe(lines.length)
  const goods = all.flatMap(shop => shop.shoppingCartGoodsList)
  expect(goods.some(({ goodsStatus }) => goodsStatus === 3)).toBe(true)
  expect(goods.some(({ ifHasStock }) => !ifHasStock)).toBe(true)
  // Each condition is a special state of a line that the initial list has to contain at least
  // once, such as a flash offer with more pieces than may be bought at its price.
  for (const isPeculiar of [
    (line: (typeof lines)[number]) => line.ifDel,
    (line: (typeof lines)[number]) => line.startWholesaleIfChange,
    (line: (typeof lines)[number]) => line.ifFlash === 1 && line.goodsCount > line.canBuyFlashGoodsNum,
    (line: (typeof lines)[number]) => line.vipPrice,
    (line: (typeof lines)[number]) => line.isMiniAdd === '1' && line.orderGoodsMiniCounts,
  ])
    expect(lines.some(isPeculiar)).toBe(true)

  const ids: Id[] = []
  // The request names the last page received, so it starts at 0, and each row says which page it
  // came with. Twelve shops take two rounds: 0 brings ten shops marked 1, then 1 brings the other
  // two and `lastPage`.
  for (let pageNum = 0, lastPage = false; !lastPage;) {
    const page = await ask(buyer, 'shopcart.shoppingcartList', {
      query: { pageNum: String(pageNum), pageSize: '10', words: '' },
    })
    ids.push(...page.rows.map(({ id }) => id))
    pageNum = page.rows[0].reslutPageNum
    lastPage = page.lastPage
  }
  // Equal in order as well, so paging neither skips nor repeats a shop.
  expect(ids).toEqual(all.map(({ id }) => id))
})

test('a specification stands on the list once, in whole packs, and never beyond the stock', async () => {
  const [sku] = findShelf(buyer.world, examples.special.goodsId)!.skus
  replaceList(buyer, [])
  // Counted after the list is replaced, because this is what the added line is compared with.
  const before = await count()
  const line = { goodsId: examples.special.goodsId, goodsSkuId: sku.goodsSkuId, isMiniAdd: '0' as const }
  const add = (goodsCount: number) =>
    ask(buyer, 'bill.shoppingcartbatch', { body: [{ ...line, goodsCount }] })
  await add(1)
  // With a `startWholesale` of 6, adding 1 and then 6 must end as a single line of 12.
  await add(sku.startWholesale)
  expect(await count()).toBe(before + 1)
  const [shop] = await carts()
  expect(linesOf([shop])[0].goodsCount).toBe(2 * sku.startWholesale)
  await expect(add(sku.stock + 1)).rejects.toThrow('库存不足')
  await expect(add(-1)).rejects.toThrow('购买数量不正确')

  // An edit sets the count and doesn't add to it: the line goes from two packs to three, not to
  // five.
  const edit = { ...line, shoppingCartId: shop.id, goodsCount: 3 * sku.startWholesale }
  await ask(buyer, 'shopcart.shoppingcartEdit', { body: edit })
  expect(linesOf(await carts())[0].goodsCount).toBe(edit.goodsCount)
  // The other buyer is in the same world and sends the same ids; the line still isn't on his list.
  await expect(
    ask(buyerOf(buyer.world, '13800000002'), 'shopcart.shoppingcartEdit', { body: edit }),
  ).rejects.toThrow('进货单中没有该商品')
})

test('what is named is deleted, and nothing else', async () => {
  const all = await carts()
  // The first goods needs a second specification that outlives the first deletion, and a third
  // goods makes sure that something else is left for the last one.
  const shop = all.find(
    ({ shoppingCartGoodsList: goods }) => goods.length > 2 && goods[0].goodsSkuList.length > 1,
  )!
  const [goods, other] = shop.shoppingCartGoodsList
  const { isMiniAdd } = goods
  const remove = async (body: object) => {
    const before = await count()
    await ask(buyer, 'shopcart.buyerShoppingcart', { body })
    return before - (await count())
  }
  const shoppingCartId = shop.id
  const [{ goodsSkuId }] = goods.goodsSkuList
  expect(await remove({ skuDeleteList: [{ shoppingCartId, goodsSkuId, isMiniAdd }] })).toBe(1)
  // In `goodsDeleteList` the field `goodsSkuId` carries the id of the goods, and all its
  // specifications go.
  expect(await remove({ goodsDeleteList: [{ shoppingCartId, goodsSkuId: other.goodsId, isMiniAdd }] })).toBe(
    other.goodsSkuList.length,
  )
  // `shop` was read before anything was deleted, so what has gone since is taken off. Of six
  // lines, one and then two removed leave three.
  const rest = linesOf([shop]).length - 1 - other.goodsSkuList.length
  expect(await remove({ sellerDeleteIdList: [{ sellerId: shop.sellerId, shoppingCartId }] })).toBe(rest)
})

test('a line gives way to the specifications that are chosen in its place', async () => {
  const removed = linesOf(await carts()).find(({ ifDel }) => ifDel)!
  const before = await count()
  const chosen = examples.memberPrice.skus[1]
  await ask(buyer, 'shopcart.remarkShoppingCart', {
    body: {
      delGoodsSkuId: removed.goodsSkuId,
      shoppingCartDetailId: removed.shoppingCartDetailId,
      addGoodsList: [
        {
          goodsId: examples.memberPrice.goodsId,
          goodsSkuId: chosen.goodsSkuId,
          goodsCount: chosen.startWholesale,
          isMiniAdd: '0',
        },
      ],
    },
  })
  const lines = linesOf(await carts())
  // One line goes and one comes. The count stays the same only if the chosen specification wasn't
  // on the list already.
  expect(lines).toHaveLength(before)
  expect(lines.map(({ goodsSkuId }) => goodsSkuId)).toContain(chosen.goodsSkuId)
  expect(lines.some(({ ifDel }) => ifDel)).toBe(false)
})

test('it can be filled with five hundred lines of sixty shops', async () => {
  replaceList(buyer, fullList())
  // Shops marked `isFamilyNo` are left out, as the sixty are counted without them.
  const own = (await carts()).filter(({ isFamilyNo }) => !isFamilyNo)
  expect([own.length, linesOf(own).length >= 500]).toEqual([60, true])
})

test('the goods of a finished case stand on a list of their own, to be ordered again', async () => {
  // The specification must still have stock, or there would be nothing to order again.
  const item = casesOf(buyer).find(({ state, lines }) => state === 15 && lines[0].line.sku.stock)!
  const list = async () =>
    (await ask(buyer, 'order.afterReplenishment', { query: { aftersalesOrderId: String(item.id) } })).data
  const before = await count()
  // The reply is an empty object once the list is gone, hence the default.
  const { id, sellerId, shoppingCartGoodsList = [] } = await list()
  const [{ goodsSkuId }] = shoppingCartGoodsList[0].goodsSkuList
  expect([goodsSkuId, await count()]).toEqual([item.lines[0].line.sku.goodsSkuId, before])
  // Here the seller is named by his bare id, not by an object with a cart id as in the deletion
  // test above.
  await ask(buyer, 'shopcart.buyerShoppingcart', { body: { sellerDeleteIdList: [sellerId!] } })
  // Afterwards the case has no list any more, while the ordinary list has kept its count
  // throughout.
  expect([await list(), await count(), id]).toEqual([{}, before, item.id])
})
