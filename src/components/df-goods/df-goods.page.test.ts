/*
 * Drives the goods sheet as a buyer would and compares what he sees with the requests that the
 * sandbox has recorded. Openings go through openSheet, whose goods id can be changed to close the
 * sheet or to show another goods. Many tests let a request fail or lose its answer and then check
 * that nothing lands on the purchase list twice. A failure has to be set up before the tap that it
 * is meant for, and after earlier requests with the same key have been sent, or those would use it
 * up.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { h, ref } from 'vue'
import { manifest } from '@/manifest'
import { $http } from '@/norvane-df/request'
import { useExtStore } from '@/norvane-df/store'
import { relaunch } from '@/shell'
import { updateShown } from '@/shell/pages'
import {
  currentPath,
  expectRefusal,
  openedWith,
  openSample,
  see,
  seeNot,
  tap,
  type,
  whenFree,
} from '@/testing'
import { allCallsEnded } from '@/testing/window'
import { countListed } from '@/util/listed'
import { purchaseBadge } from '@/util/purchaseBadge'
import { examples } from '../../../sandbox/seed/examples'
import { flashSaleAt } from '../../../sandbox/seed/promotions'
import DfGoods from './df-goods.vue'

type Goods = (typeof examples)[keyof typeof examples]

/** Opens the sheet of a goods on a page of its own. */
async function openSheet({ goodsId }: Goods, settings: Partial<InstanceType<typeof DfGoods>['$props']> = {}) {
  // Plays the parent's part: the sheet may change the id itself, and a test closes the sheet with
  // undefined.
  const wanted = ref<number | string | undefined>(goodsId)
  const closed = vi.fn<(added: boolean) => void>()
  const sandbox = await openSample(() => () => [
    h(DfGoods, {
      goodsId: wanted.value,
      'onUpdate:goodsId': id => void (wanted.value = id),
      onClose: closed,
      ...settings,
    }),
  ])
  // Waits for the total or the confirm button, as sheets of different kinds end in different
  // footers.
  await see(/合计|确认/)
  // The bodies of the requests with this key, in a list that is empty as long as none was sent.
  const sent = async (key: Parameters<typeof expectRefusal>[0]) =>
    (await sandbox.calls({ key })).map(({ body }) => body)
  return { sandbox, closed, sent, wanted }
}

/**
 * Finds the line with kinds and pieces and gives the text of the whole footer, the amount
 * included.
 */
const footer = async () => (await see(/种\d+件/)).closest('footer')!.textContent

test('several specifications go on the purchase list together, and once', async () => {
  const goods = examples.ordinary
  const [first, second] = goods.skus
  const { closed, sent } = await openSheet(goods, { searchwords: '螺丝刀', goodsIndex: '3' })
  purchaseBadge.value = ''
  // Reset here, so that the true expected below can only come from this purchase.
  useExtStore().STE_REFRESH(false)

  await tap(`增加${first.skuName}`)
  // 25 isn't a quantity that can be bought and becomes 30. With the 10 of the first specification
  // that makes 40 pieces.
  await type(`${second.skuName}数量`, '25')
  expect(await footer()).toContain('2种40件')
  // The second tap starts without waiting for the first. The single request expected below shows
  // that it adds nothing.
  const both = [tap('加入进货单'), tap('加入进货单')]
  await see('已添加进货单')
  await Promise.all(both)

  expect(await sent('bill.shoppingcartbatch')).toEqual([
    [
      { goodsId: goods.goodsId, goodsSkuId: first.goodsSkuId, goodsCount: 10, isMiniAdd: '0' },
      { goodsId: goods.goodsId, goodsSkuId: second.goodsSkuId, goodsCount: 30, isMiniAdd: '0' },
    ],
  ])
  expect(closed.mock.calls).toEqual([[true]])
  expect(useExtStore().purchaseRefresh).toBe(true)
  // The badge and the search record may follow after the sheet has closed, hence the polling.
  await expect.poll(() => purchaseBadge.value).not.toBe('')
  await expect
    .poll(() => sent('index.searchRecordAdd'))
    .toEqual([{ goodsId: goods.goodsId, searchwords: '螺丝刀', entryType: 'shopping_cart', goodsIndex: '3' }])
})

// With a lost answer the goods have arrived, and the sheet finds that out by itself, so one
// request is enough. With no answer they haven't, and the buyer has to tap again.
test.each([
  ['lost answer', 1],
  ['no answer', 2],
] as const)('after a "%s" goods stand on the purchase list once', async (how, tries) => {
  const goods = examples.ordinary
  const [{ skuName, goodsSkuId, startWholesale }] = goods.skus
  // Adds up the pieces of this goods over the whole purchase list, whatever their specification.
  const listed = async () =>
    Object.values(await countListed(goods.title)).reduce((sum, count) => sum + count, 0)
  const { sandbox, sent } = await openSheet(goods)
  const before = await listed()
  // What another phone adds meanwhile doesn't count as this.
  const pieces = { goodsId: goods.goodsId, goodsSkuId, isMiniAdd: '0' as const }
  // Comes after the sheet has opened, so the list grows by pieces that the sheet didn't send.
  // Taking any growth for its own success would be wrong.
  await $http('bill.shoppingcartAdd', { ...pieces, goodsCount: startWholesale })

  useExtStore().STE_REFRESH(false)
  await sandbox.fail({ key: 'bill.shoppingcartbatch', how, times: 1 })
  // 18 times the smallest quantity differs from the single one added above, so the two can be told
  // apart.
  await type(`${skuName}数量`, String(18 * startWholesale))
  await tap('加入进货单')
  if (tries > 1) {
    await see('无法连接到服务器！')
    await tap('加入进货单')
  }
  await see('已添加进货单')
  expect(await sent('bill.shoppingcartbatch')).toHaveLength(tries)
  // One portion from elsewhere and 18 from the sheet make 19. Sending twice would make 37.
  expect(await listed()).toBe(before + 19 * startWholesale)
  expect(useExtStore().purchaseRefresh).toBe(true)
})

test('whoever closes the sheet after a lost answer, and chooses again, gets it once', async () => {
  const goods = examples.ordinary
  const [{ skuName }] = goods.skus
  const { sandbox, wanted, sent } = await openSheet(goods)
  const looks = () => sandbox.calls({ key: 'shopcart.shoppingcartList' })
  // The look at the list on opening has to succeed first. Otherwise the failure set up below would
  // hit that one instead of the look after the lost answer.
  await expect.poll(looks).toMatchObject([{ status: 200 }])
  await sandbox.fail({ key: 'bill.shoppingcartbatch', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'shopcart.shoppingcartList', how: 'no answer', times: 1 })
  const add = async () => {
    await tap(`增加${skuName}`)
    await tap('加入进货单')
  }
  // Waits until the sheet is gone before setting the id again, so that it really closes in
  // between.
  async function openAgain() {
    wanted.value = undefined
    await seeNot('加入进货单')
    wanted.value = goods.goodsId
  }
  await add()
  await see('无法连接到服务器！')
  // The second look is the one that fails, so the sheet is closed without knowing what became of
  // the goods.
  await expect.poll(looks).toHaveLength(2)
  await openAgain()
  await add()
  await see('已添加进货单')
  // The buyer is told of success though nothing was sent again: the first request had already put
  // the goods there.
  expect(await sent('bill.shoppingcartbatch')).toHaveLength(1)

  // Who wants more of it afterwards gets that.
  await openAgain()
  // The same choice counts as a new wish now, because the one before has been confirmed.
  await add()
  await expect.poll(() => sent('bill.shoppingcartbatch')).toHaveLength(2)
})

test('what is still on its way to the purchase list is not sent again from a sheet that is opened anew', async () => {
  const goods = examples.ordinary
  const more = `增加${goods.skus[0].skuName}`
  const { sandbox, wanted, sent } = await openSheet(goods)
  // Two seconds leave time to close the sheet, open it and choose the same again before the first
  // answer.
  await sandbox.fail({ key: 'bill.shoppingcartbatch', how: 'slow', ms: 2000, times: 1 })
  await tap(more)
  await tap('加入进货单')
  wanted.value = undefined
  await seeNot(more)
  wanted.value = goods.goodsId
  await tap(more)
  await tap('加入进货单')
  await see('已添加进货单')
  await seeNot(more)
  // A second request might still be under way when the sheet closes, so counting has to wait for
  // the end of all calls.
  await allCallsEnded()
  expect(await sent('bill.shoppingcartbatch')).toHaveLength(1)
})

test('another specification is added, whatever has become of the one before', async () => {
  const goods = examples.ordinary
  const [first, second] = goods.skus
  const { sandbox, sent } = await openSheet(goods)
  const looks = () => sandbox.calls({ key: 'shopcart.shoppingcartList' })
  await expect.poll(looks).toHaveLength(1)
  await sandbox.fail({ key: 'bill.shoppingcartbatch', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'shopcart.shoppingcartList', how: 'no answer', times: 1 })
  await tap(`增加${first.skuName}`)
  await tap('加入进货单')
  await see('无法连接到服务器！')
  // The button is busy while the sheet looks at the list after the failure; a tap before that ends
  // could be lost.
  await whenFree('加入进货单')
  // Takes the first specification out again, so that the second request differs from the one whose
  // fate is unknown.
  await tap(`减少${first.skuName}`)
  await tap(`增加${second.skuName}`)
  await tap('加入进货单')
  await see('已添加进货单')
  // Both requests are sent, each with its own specification only. The open question about the
  // first neither blocks the second nor slips into it.
  expect(await sent('bill.shoppingcartbatch')).toMatchObject([
    [{ goodsSkuId: first.goodsSkuId }],
    [{ goodsSkuId: second.goodsSkuId }],
  ])
})

test('the quantities stay when the order cannot be opened', async () => {
  const goods = examples.ordinary
  const { closed } = await openSheet(goods)
  await tap(`增加${goods.skus[0].skuName}`)
  const before = await footer()
  // Fails for one call only, so the second tap on the same button can open the order.
  vi.spyOn(manifest, 'componentAt').mockRejectedValueOnce(new Error('offline'))
  await tap('立即购买')
  await see(/页面没有打开/)
  expect(await footer()).toBe(before)
  await tap('立即购买')
  await openedWith('/pages/module/order/confirm')
  // The sheet closes with false, as ordering puts nothing on the purchase list.
  await expect.poll(() => closed.mock.calls).toEqual([[false]])
})

test.each([
  ['other pieces', 1, '先前选的已加入进货单，这次的没有加入，请核对'],
  ['what may be older', 3, '可能已加入进货单，请核对'],
])('after a lost answer whoever has %s on his purchase list sees it', async (_, failures, message) => {
  const goods = examples.ordinary
  const [{ skuName }] = goods.skus
  const { sandbox, wanted, sent, closed } = await openSheet(goods)
  const key = 'shopcart.shoppingcartList'
  const looks = async () => (await sandbox.calls({ key })).length
  await expect.poll(looks).toBe(1)
  // Once it looks after the lost answer, before that as the sheet opens and at the tap.
  await sandbox.fail({ key, how: 'no answer', times: failures })
  // Has to come before the lost answer is set up: the look on reopening uses up the first of the
  // three failures, and leaves the sheet without a list to compare with.
  if (failures > 1) await openAgain()
  await sandbox.fail({ key: 'bill.shoppingcartbatch', how: 'lost answer', times: 1 })
  const add = async () => {
    await tap(`增加${skuName}`)
    await tap('加入进货单')
  }
  await add()
  await see('无法连接到服务器！')
  await whenFree('加入进货单')
  // The sheet has kept its quantity, so this raises it further and the choice is no longer the one
  // that was sent.
  await add()
  await see(message)
  expect(currentPath()).toBe('/pages/module/purchase/purchase_empty')
  // In doubt nothing is sent again. The buyer is taken to his purchase list to judge for himself.
  expect(await sent('bill.shoppingcartbatch')).toHaveLength(1)
  expect(closed).toHaveBeenLastCalledWith(true)

  async function openAgain() {
    wanted.value = undefined
    await seeNot('加入进货单')
    wanted.value = goods.goodsId
    await see('加入进货单')
    // Two looks are the one of the first opening and the one of this.
    await vi.waitFor(async () => expect(await looks()).toBe(2))
  }
})

test('loose goods and whole batches keep apart', async () => {
  const goods = examples.looseAndWholeBatches
  const loose = goods.skus[0]
  // Type 1 marks the whole batches.
  const batch = goods.skus.find(({ skuType }) => skuType === 1)!
  const { sent } = await openSheet(goods)
  await tap(`增加${loose.skuName}`)
  const looseSum = await footer()
  await tap('整批')
  // The loose pieces chosen before don't count here, and can't be added from here either.
  expect(await footer()).toContain('0种0件')
  await tap('加入进货单')
  await see('请选择购买数量')
  await tap(`增加${batch.skuName}`)
  await tap('零批')
  // The loose choice has survived the visit to the other tab.
  expect(await footer()).toBe(looseSum)
  await tap('整批')
  await tap('立即购买')
  const line = { goodsId: goods.goodsId, goodsSkuId: batch.goodsSkuId, goodsCount: batch.startWholesale }
  // Only the batch is ordered, although loose pieces are still chosen on the other tab.
  expect(await openedWith('/pages/module/order/confirm')).toEqual({ data: [line] })
  expect(await sent('bill.shoppingcartbatch')).toEqual([])
})

test('after a refusal the quantities stay, and the stock is told anew', async () => {
  const goods = examples.ordinary
  const [{ skuName, skuCode }] = goods.skus
  const { sandbox, closed } = await openSheet(goods)
  await type(`${skuName}数量`, '40')
  // Changes the stock behind the back of the open sheet, which still allows the 40.
  await sandbox.changeGoods({ spuCode: goods.spuCode, skuCode, change: { stock: 20 } })
  expectRefusal('bill.shoppingcartbatch')
  await tap('加入进货单')
  await see(`${skuName}库存不足`)
  await see('库存：20')
  // The new stock is shown, but the quantity isn't cut to it; the buyer decides.
  expect((await see(`${skuName}数量`)) as HTMLInputElement).toHaveProperty('value', '40')
  expect(closed).not.toHaveBeenCalled()
  // One tap on less is enough for the next try to go through.
  await tap(`减少${skuName}`)
  await tap('加入进货单')
  await see('已添加进货单')
})

test('late news of one goods leave the next one alone', async () => {
  const { sandbox, wanted } = await openSheet(examples.ordinary)
  await sandbox.fail({ key: 'bill.shoppingcartbatch', how: 'code -1', times: 1 })
  // After the refusal the sheet asks for stock and price again. This delay makes the answer arrive
  // when another goods is shown.
  await sandbox.fail({ key: 'bill.getSkuStockAndPrice', how: 'slow', ms: 1000 })
  await tap(`增加${examples.ordinary.skus[0].skuName}`)
  await tap('加入进货单')
  await see('操作失败')
  wanted.value = examples.special.goodsId
  await see(`货号：${examples.special.spuCode}`)
  // Outlasts the delay of 1000 ms, so the late answer has come in before the second look at the
  // number.
  await new Promise(resolve => setTimeout(resolve, 1500))
  await see(`货号：${examples.special.spuCode}`)
})

test('an offer that ends while the sheet is open takes its price along, and nothing else', async () => {
  // Only the date is faked. Timers keep running, so that waiting for texts still works.
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  const sale = flashSaleAt(Date.now())
  // Some goods of a sale have nothing left beside what is kept for it.
  const goods = sale.goods.find(({ skus }) => skus[0].stock)!
  const [sku] = goods.skus
  await openSheet(goods)
  await see(/^限购数量/)
  await tap(`增加${sku.skuName}`)
  const before = await footer()

  // The phone has slept meanwhile.
  updateShown(false)
  // One millisecond past the end, while the page is hidden; the sheet has to notice once it is
  // shown again.
  vi.setSystemTime(sale.end + 1)
  updateShown(true)
  await see('活动已结束，价格已更新')
  await seeNot(/^限购数量/)
  // The quantity stays and only the amount changes, which the next line sees in the footer's text.
  expect(await footer()).toContain(`1种${sku.startWholesale}件`)
  expect(await footer()).not.toBe(before)
})

test('a goods says that it has lost its last specification', async () => {
  // Opens for another goods first, so the removal shows only when the id changes.
  const { sandbox, wanted } = await openSheet(examples.special)
  const { spuCode, goodsId } = examples.ordinary
  await sandbox.changeGoods({ spuCode, change: { isRemoved: true } })
  wanted.value = goodsId
  await see('该商品已没有可选的规格')
})

test('the seller is asked once for what is sold out', async () => {
  const goods = examples.partlySoldOut
  const [soldOut, other] = goods.skus
  const { sent } = await openSheet(goods)
  await tap('补货提醒')
  await see(/已提醒商家补货/)
  // Must not send a second request, which the list with a single entry below confirms.
  await tap('补货提醒')
  const { goodsId, spuCode, shop } = goods
  const line = { skuId: soldOut.goodsSkuId, skuCode: soldOut.skuCode, goodsCount: 0, sellerId: shop.id }
  expect(await sent('shopcart.replenishment')).toEqual([
    { messageStockOutInfosList: [{ goodsId, spuCode, ...line }], isGift: 0 },
  ])
  // The reminder belongs to the specification that is sold out; choosing one in stock brings back
  // the usual button.
  await tap(other.skuName)
  await see('加入进货单')
  await seeNot('补货提醒')
})

test('whoever leaves the page closes the sheet first', async () => {
  const { closed } = await openSheet(examples.ordinary)
  // The first attempt to leave is used up by closing the sheet, and the page stays. The second one
  // succeeds.
  expect(await relaunch('/pages/system/system')).toBe('stopped')
  await seeNot('加入进货单')
  expect(closed.mock.calls).toEqual([[false]])
  expect(await relaunch('/pages/system/system')).toBe('done')
})

test('other specifications take the place of a line', async () => {
  const goods = examples.special
  const [{ skuName, goodsSkuId, startWholesale }] = goods.skus
  const replaces = { delGoodsSkuId: 1, shoppingCartDetailId: 2 }
  const { sandbox, sent } = await openSheet(goods, { replaces, sellerId: goods.shop.id })
  // The request is refused, so this test covers what is sent and that the failure is shown.
  await sandbox.fail({ key: 'shopcart.remarkShoppingCart', how: 'code -1', times: 1 })
  await tap(`增加${skuName}`)
  await tap('确认')
  await see('操作失败')
  const addGoodsList = [{ goodsId: goods.goodsId, goodsSkuId, goodsCount: startWholesale, isMiniAdd: '0' }]
  // The ids of the old line are passed on unchanged beside the new specifications.
  expect(await sent('shopcart.remarkShoppingCart')).toEqual([{ ...replaces, addGoodsList }])
})
