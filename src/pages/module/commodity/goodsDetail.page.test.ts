/*
 * Runs the goods page against the sandbox through the texts that a buyer sees: finding a goods,
 * choosing, coupons, gifts, favourites, and the ways in and out. Expected names, prices and ids
 * are taken from the seed records instead of being written out. Where the first load has to fail
 * or be slow, the test opens another page first, prepares the sandbox there, and only then pushes
 * the goods page.
 */
import { expect, test, vi } from 'vitest'
import { goods } from '../../../../sandbox/seed/catalogue'
import { examples } from '../../../../sandbox/seed/examples'
import { servicePromises } from '../../../../sandbox/seed/descriptions'
import { giftName, giftsOn } from '../../../../sandbox/seed/gifts'
import { priceFor } from '../../../../sandbox/search/words'
import { currentPage, events, pageStack, pushPage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { currentPath, expectRefusal, openedWith, openPage, see, seeNot, tap } from '@/testing'

const path = '/pages/module/commodity/goods-detail'
const { ordinary, offSale, deleted, twelveCoupons, bothKindsOfGift } = examples
const [sku] = ordinary.skus

test('a goods found by its number is on the purchase list after a choice of specifications', async () => {
  // With an empty id the goods is looked up by its spuCode.
  const sandbox = await openPage({
    path,
    query: { id: '', spuCode: ordinary.spuCode, searchwords: '螺丝刀', goodsIndex: 2 },
  })
  await see(ordinary.title)
  await see(`${sku.startWholesale}${sku.saleUnit}起订`)
  const visits = async () => (await sandbox.calls({ key: 'bill.browseAdd' })).map(({ body }) => body)
  await expect.poll(visits).toEqual([{ goodsId: ordinary.goodsId }])

  await tap('加入进货单')
  await see(/合计/)
  // The back key has to close the panel with the total and leave the goods page where it is.
  await pressBackKey()
  await seeNot(/合计/)
  expect(currentPath()).toBe(path)

  await tap('选择规格')
  await tap(`增加${sku.skuName}`)
  // The button is taken from the footer around the total, so that the click lands in the panel and
  // not on the page behind it.
  const buttons = (await see(/合计/)).closest('footer')!.querySelectorAll('button')
  buttons[0].click()
  await see('已添加进货单')
  // One tap on the plus orders the smallest quantity allowed, startWholesale, and not a single
  // piece.
  expect(await sandbox.calls({ key: 'bill.shoppingcartbatch' })).toMatchObject([
    { body: [{ goodsId: ordinary.goodsId, goodsSkuId: sku.goodsSkuId, goodsCount: sku.startWholesale }] },
  ])
  const reports = async () => (await sandbox.calls({ key: 'index.searchRecordAdd' })).map(({ body }) => body)
  // The search that led here is reported on opening and again when the goods goes onto the list.
  // The index was given as the number 2 and arrives as the text "2".
  await expect.poll(reports).toEqual([
    { searchwords: '螺丝刀', entryType: 'detail', goodsIndex: '2' },
    { goodsId: ordinary.goodsId, searchwords: '螺丝刀', entryType: 'shopping_cart', goodsIndex: '2' },
  ])
})

test('whoever has searched for a size finds its price again', async () => {
  const size = 'M8'
  // Only a goods whose price for this size is above its ordinary one will do, since otherwise the
  // ordinary price could pass for the right answer.
  const found = goods.find(item => priceFor(item, size) > item.price)!
  await openPage({ path, query: { id: found.goodsId, searchwords: size } })
  const [price] = (await see(/起订$/)).closest('section')!.querySelectorAll('.price')
  expect(price.textContent).toContain(String(priceFor(found, size)))
})

test('what the tapped card has told stands there until the goods has arrived', async () => {
  const sandbox = await openPage('/pages/module/market/market')
  // Half a second of delay leaves time to see the card's name before the real title replaces it.
  await sandbox.fail({ key: 'bill.detail', how: 'slow', ms: 500 })
  const seen = { imgUrl: '', name: '卡片上的名称', price: 12.5 }
  await pushPage({ path, query: { id: ordinary.goodsId, seen } })
  await see(seen.name)
  await see(ordinary.title)
  await seeNot(seen.name)
})

test('the details come into sight also when they were asked for before they were there', async () => {
  const scrollIntoView = vi.spyOn(Element.prototype, 'scrollIntoView')
  await openPage({ path, query: { id: ordinary.goodsId } })
  await tap('详情')
  await see(ordinary.title)
  // The tap may come before the details exist. Exactly one smooth scroll is expected, so the wish
  // is neither lost nor carried out twice.
  await expect.poll(() => scrollIntoView.mock.calls).toEqual([[{ behavior: 'smooth' }]])
})

test('a goods off sale says so and cannot be bought', async () => {
  await openPage({ path, query: { id: offSale.goodsId } })
  await see('非常抱歉，该商品已下架!')
  await see('已下架')
  for (const name of ['加入进货单', '立即购买']) {
    expect((await see(name)).closest('button')!.disabled).toBe(true)
  }
})

test('in the place of a deleted goods others are offered, each above its page', async () => {
  // Has to stand before the page is opened, because its very first request is the one refused.
  expectRefusal('bill.detail')
  const sandbox = await openPage({ path, query: { id: deleted.goodsId } })
  await see('该商品已删除')
  await tap(/^货号/)
  await see('加入进货单')
  // The goods offered instead is pushed above the deleted one and does not replace it, so the same
  // path stands on the stack twice.
  expect(pageStack.map(({ row }) => row.path)).toEqual([path, path])
  expect((await openedWith(path)).id).not.toBe(String(deleted.goodsId))
  expect(await sandbox.calls({ key: 'index.getGoodsByRank2' })).toHaveLength(1)
})

test.each([
  ['店铺', { path: '/pages/module/shop/index', query: { id: ordinary.shop.id } }],
  ['进货单', '/pages/module/purchase/purchase_empty'],
] as const)('who has come from there gets back by "%s"', async (text, below) => {
  await openPage(below)
  // The id tells this very page from a new one with the same path. A stack of just this id
  // afterwards shows that the button went back instead of opening another page.
  const { id } = currentPage()!
  await pushPage({ path, query: { id: ordinary.goodsId } })
  await see('加入进货单')
  await tap(text)
  await expect.poll(() => pageStack.map(page => page.id)).toEqual([id])
})

test('a goods without any specification left counts as deleted', async () => {
  const sandbox = await openPage('/pages/system/system')
  // loadGoods treats an empty list of specifications the same as a refusal with code -1.
  await sandbox.changeGoods({ spuCode: ordinary.spuCode, change: { isRemoved: true } })
  await pushPage({ path, query: { id: ordinary.goodsId } })
  await see('该商品已删除')
})

test('a goods that could not be loaded can be asked for again', async () => {
  const sandbox = await openPage('/pages/system/system')
  // A broken answer carries no code -1, so it counts as a failed load and not as a deleted goods.
  // It fails once only, so the retry gets through.
  await sandbox.fail({ key: 'bill.detail', how: 'not JSON', times: 1 })
  await pushPage({ path, query: { id: ordinary.goodsId } })
  await see('商品信息获取失败')
  await tap('加载失败，点击重试')
  await see(ordinary.title)
})

test('a coupon is claimed, and the back key only closes the coupons', async () => {
  const sandbox = await openPage({ path, query: { id: twelveCoupons.goodsId } })
  await tap('领券')
  await tap('立即领取')
  await see('领取成功')
  await see('已领取')
  expect(await sandbox.calls({ key: 'index.getCoupon' })).toHaveLength(1)
  await pressBackKey()
  await seeNot('已领取')
  expect(currentPath()).toBe(path)
})

test('a favourite shows as one also when the answer gets lost', async () => {
  const sandbox = await openPage({ path, query: { id: ordinary.goodsId } })
  const isPressed = async () => (await see('收藏')).closest('button')!.ariaPressed
  const before = await isPressed()
  // The test does not assume whether the goods is a favourite already: a pressed button means that
  // the tap will call system.cancel, otherwise system.favorite.
  const key = before === 'true' ? 'system.cancel' : 'system.favorite'
  // With the answer lost, turnFavourite has to read the state anew, and it succeeds when that is
  // already what the buyer wanted.
  await sandbox.fail({ key, how: 'lost answer', times: 1 })
  await tap('收藏')
  await see(before === 'true' ? '已取消收藏' : '收藏成功')
  expect(await isPressed()).not.toBe(before)
  // On a page above it, such as the purchase list.
  events.emit('goodsKept', ordinary.goodsId, before === 'true')
  // The event alone turns the button back, without a tap on this page.
  await expect.poll(isPressed).toBe(before)
})

test('the services hold the buyer up once', async () => {
  await openPage('/pages/system/system')
  await pushPage({ path, query: { id: ordinary.goodsId } })
  await tap('服务')
  const [{ description }] = servicePromises(ordinary)
  await see(description)
  await pressBackKey()
  // The first back key does not leave yet, and the description is still to be seen. Only the
  // second one reaches the page below.
  await see(description)
  expect(currentPath()).toBe(path)
  await pressBackKey()
  expect(currentPath()).toBe('/pages/system/system')
})

test('a gift leads to the goods that it comes with', async () => {
  await openPage({ path, query: { id: bothKindsOfGift.goodsId } })
  // A gift bound to certain goods is needed here, because giftTarget leads a gift of kind
  // shop_single_order to the shop's front page, without a giftId.
  const gift = giftsOn(bothKindsOfGift).find(({ goodsIds }) => goodsIds)!
  await tap(giftName(gift))
  await see('当前满赠')
  // The name stands both on the page and in the popup, so the search is limited to the popup.
  const row = await see(giftName(gift), '.van-popup *')
  row.click()
  await expect.poll(currentPath).not.toBe(path)
  expect(currentPage()!.query).toMatchObject({ id: String(gift.shop.id), giftId: String(gift.id) })
})

test('the goods number is copied when it is held', async () => {
  await openPage({ path, query: { id: ordinary.goodsId } })
  const number = await see(ordinary.spuCode)
  // No pointerup follows, so the press lasts until the button for copying appears.
  number.dispatchEvent(new MouseEvent('pointerdown', { bubbles: true }))
  await tap('复制')
  await see('复制成功')
  expect(await navigator.clipboard.readText()).toBe(ordinary.spuCode)
})
