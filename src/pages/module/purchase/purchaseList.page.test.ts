/*
 * Plays a buyer on the purchase list against a sandbox back end: changing quantities, ticking,
 * ordering, deleting, searching and coming back. A test usually arranges a failure or a change in
 * the shop, acts on the page, and compares what is shown with the requests that the sandbox has
 * recorded. The order matters, because an arranged failure hits the next matching request. Most
 * tests use the account with two lines, whose small list makes every count predictable, and the
 * ones about later pages use the default account with its long list.
 */
import { expect, test } from 'vitest'
import { examples } from '../../../../sandbox/seed/examples'
import { $http } from '@/norvane-df/request'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { back, pushPage } from '@/shell'
import { feedback } from '@/shell/feedback'
import { updateShown } from '@/shell/pages'
import {
  currentPath,
  expectRefusal,
  openedWith,
  openPage,
  pullDown,
  see,
  seeNot,
  tap,
  type,
  whenFree,
} from '@/testing'
import { countListed } from '@/util/listed'
import { purchaseBadge } from '@/util/purchaseBadge'

/** Nothing is laid out here, so all goods are taken to be in sight. The end of the list isn't. */
window.IntersectionObserver = class {
  constructor(private tell: (entries: object[]) => void) {}
  observe(target: Element) {
    // Tells at once, within the call, that the target is in sight. The end marker stays silent, so
    // further pages load only when the buyer taps for them.
    if (!target.matches('.load-more')) this.tell([{ isIntersecting: true }])
  }
  disconnect() {}
} as never

const page = '/pages/module/purchase/purchase_tabbar'
/** Has two lines, of these goods. */
const family = { as: '13800000004' }
const { ordinary, special } = examples
const [sku] = ordinary.skus
const [other] = special.skus
/**
 * One tap on the plus button raises the quantity by this much, so expected quantities are counted
 * in packs.
 */
const pack = sku.startWholesale

/**
 * Without a name this is the line of the ordinary goods, which most tests work with. It waits
 * until the line is shown.
 */
const lineBox = (name = sku.skuName) => see(`选择规格 ${name}`)
const isTicked = async (name?: string) => (await lineBox(name)).getAttribute('aria-checked') === 'true'
const quantity = async () => Number(((await see(`${sku.skuName}数量`)) as HTMLInputElement).value)

/**
 * Hides the app and shows it again, which makes the list load anew. Going back from another page
 * doesn't.
 */
function leaveAndReturn() {
  updateShown(false)
  updateShown(true)
}

test('quick taps end in one quantity, and one that cannot be saved gives way to the last that was', async () => {
  const sandbox = await openPage(page, family)
  const before = await quantity()
  // The first save takes a second, so the other taps come while it is still under way.
  await sandbox.fail({ key: 'shopcart.shoppingcartEdit', how: 'slow', ms: 1000, times: 1 })
  for (let taps = 0; taps < 5; taps++) await tap(`增加${sku.skuName}`)
  const lastSent = async () => (await sandbox.calls({ key: 'shopcart.shoppingcartEdit' })).at(-1)
  // The last request must hold the sum of all five taps. The quantities sent before it don't
  // matter.
  await expect.poll(lastSent).toMatchObject({ body: { goodsCount: before + 5 * pack } })
  expect(await quantity()).toBe(before + 5 * pack)

  await sandbox.fail({ key: 'shopcart.shoppingcartEdit', how: 'code -1', msg: '库存不足', times: 1 })
  await tap(`增加${sku.skuName}`)
  await see('库存不足')
  // The refused sixth step is taken back, to the quantity that was saved last and not to the one
  // the page opened with.
  expect(await quantity()).toBe(before + 5 * pack)
  // Why it has gone back stands there until he touches the phone.
  await expect.poll(() => feedback.notice).toMatchObject({ title: '库存不足', stays: true })
})

test('a quantity whose answer got lost is shown as it was saved, and one that was not says so', async () => {
  const sandbox = await openPage(page, family)
  const before = await quantity()
  await sandbox.fail({ key: 'shopcart.shoppingcartEdit', how: 'lost answer', times: 1 })
  await tap(`增加${sku.skuName}`)
  await see('无法连接到服务器！')
  const loads = () => sandbox.calls({ key: 'shopcart.shoppingcartList' })
  // The first load is from opening the page. The second follows the lost answer, because only the
  // back end knows whether the quantity was saved.
  await expect.poll(loads).toMatchObject([{ status: 200 }, { status: 200 }])
  // It was saved, so the new quantity stays and the line carries no message about a failure.
  await expect.poll(quantity).toBe(before + pack)
  await seeNot(/^未能改为/)

  const wanted = before + 5 * pack
  await sandbox.fail({ key: 'shopcart.shoppingcartEdit', how: 'no answer', times: 1 })
  // Now the list can't be fetched either, so the line has to fall back on the quantity known from
  // before: one pack more than at the start, where five more were wanted.
  await sandbox.fail({ key: 'shopcart.shoppingcartList', how: 'no answer', times: 1 })
  await type(`${sku.skuName}数量`, `${wanted}{Enter}`)
  await see(`未能改为${wanted}，仍为${before + pack}`)
  // The message leaves the line in sight, also when the list can't be loaded either.
  await see('加载失败，点击重试')
  expect(feedback.notice).toMatchObject({ title: '无法连接到服务器！', place: 'lower', stays: true })
  await tap('加载失败，点击重试')
  await seeNot('加载失败，点击重试')
  // Loading the list successfully doesn't remove the message, since the wanted quantity still
  // isn't saved. The next change of the quantity does.
  await see(`未能改为${wanted}，仍为${before + pack}`)
  await tap(`增加${sku.skuName}`)
  await seeNot(/^未能改为/)
})

test('an order takes the quantity that is still being saved, and none when it could not be', async () => {
  const sandbox = await openPage(page, family)
  await tap(`选择规格 ${sku.skuName}`)
  await see('1种1件')
  await sandbox.fail({ key: 'shopcart.shoppingcartEdit', how: 'slow', ms: 4000, times: 1 })
  await tap(`增加${sku.skuName}`)
  // Waits until the slow save is on its way. Otherwise the refusal arranged next could hit this
  // request instead of the one after it.
  await expect.poll(() => sandbox.calls({ key: 'shopcart.shoppingcartEdit' })).toHaveLength(1)
  await sandbox.fail({ key: 'shopcart.shoppingcartEdit', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap(`增加${sku.skuName}`)
  // Tapped while a save is still under way. The order has to wait for the outcome, and as the
  // second save is refused, the page stays where it is.
  await tap('结算')
  await see('系统繁忙')
  expect(currentPath()).toBe(page)

  const wanted = (await quantity()) + 2 * pack
  // Typed without Enter, so the tap on 结算 has to pick up a number that nothing has confirmed yet.
  await type(`${sku.skuName}数量`, String(wanted))
  await tap('结算')
  expect(await openedWith('/pages/module/order/confirm')).toMatchObject({
    data: [{ goodsSkuId: sku.goodsSkuId, goodsCount: wanted, sellerName: ordinary.shop.name }],
  })

  // The list is as it was, and comes anew when it shows next.
  const loads = async () => (await sandbox.calls({ key: 'shopcart.shoppingcartList' })).length
  const before = await loads()
  await back()
  // Only the ordinary line was ticked, and it alone still is, both now and after the reload below.
  expect([await isTicked(), await isTicked(other.skuName)]).toEqual([true, false])
  expect(await loads()).toBe(before)
  leaveAndReturn()
  await expect.poll(loads).toBe(before + 1)
  expect([await isTicked(), await isTicked(other.skuName)]).toEqual([true, false])
})

/** As another phone does. */
async function deleteOrdinary() {
  // Goes to the back end directly, so the open page learns nothing of the deletion and keeps
  // showing the goods.
  const { data } = await $http('shopcart.shoppingcartAllList')
  const { id: shoppingCartId, sellerId } = data!.find(shop => shop.sellerId === ordinary.shop.id)!
  await $http('shopcart.buyerShoppingcart', { sellerDeleteIdList: [{ sellerId, shoppingCartId }] })
}

test('whoever cannot order what another phone has deleted meanwhile finds the list without it', async () => {
  await openPage(page, family)
  await tap('全选')
  await see('2种2件')
  await deleteOrdinary()

  // The page still holds both goods, so it is the back end that turns the order down.
  expectRefusal('shopcart.confirm')
  await tap('结算')
  await see(/进货单商品已变化/)
  await back()
  await seeNot(ordinary.title)
})

test('a list that could not be renewed is loaded before anything of it is ordered', async () => {
  const sandbox = await openPage(page, family)
  await tap('全选')
  await see('2种2件')
  await deleteOrdinary()
  // Enough for the renewal on return and for the next attempt, so the first tap on 结算 still finds
  // the old list.
  await sandbox.fail({ key: 'shopcart.shoppingcartAllList', how: 'no answer', times: 2 })
  leaveAndReturn()
  await see('无法连接到服务器！')
  await tap('结算')
  await expect.poll(() => sandbox.calls({ key: 'shopcart.shoppingcartAllList' })).toHaveLength(3)
  // The button is busy while the list loads, and a tap during that time might be lost.
  await whenFree('结算')
  await tap('结算')
  // The list has loaded at last and lacks a goods that was ticked. The buyer is told and has to
  // tap once more, so he never orders something other than what he saw.
  await see('进货单商品已变化，请核对后再结算')
  expect(currentPath()).toBe(page)
  await tap('结算')
  await openedWith('/pages/module/order/confirm')
})

test('what is ticked in edit mode is deleted, and an empty list says so', async () => {
  const sandbox = await openPage(page, family)
  await tap('编辑')
  await tap('删除')
  await see('请选择操作商品')
  await tap('全选')
  await tap('删除')
  await see('是否删除选中的2件商品？')
  await tap('取消')
  // Cancelling sends nothing and leaves the ticks in place, which is why the next tap on 全选 clears
  // them.
  expect(await sandbox.calls({ key: 'shopcart.buyerShoppingcart' })).toEqual([])
  await tap('全选')
  await tap(`选择商品 ${ordinary.title}`)
  await tap('删除')
  await see('操作成功')
  await seeNot(ordinary.title)
  // The goods is all that this shop has on the list, so the shop's id stands for it and the other
  // two lists stay empty.
  expect(await sandbox.calls({ key: 'shopcart.buyerShoppingcart' })).toMatchObject([
    {
      body: { sellerDeleteIdList: [{ sellerId: ordinary.shop.id }], goodsDeleteList: [], skuDeleteList: [] },
    },
  ])
  await tap('全选')
  await tap('删除')
  await see('进货单还没有商品，快去选购吧')
})

test('a deletion whose answer gets lost is one: the badge counts what is left, and no failure is told', async () => {
  const sandbox = await openPage(page, family)
  // The badge counts lines, not pieces. Waiting for 2 first makes sure that the 1 below comes from
  // the deletion.
  await expect.poll(() => purchaseBadge.value).toBe('2')
  await tap('编辑')
  await tap(`选择商品 ${ordinary.title}`)
  await sandbox.fail({ key: 'shopcart.buyerShoppingcart', how: 'lost answer', times: 1 })
  await tap('删除')
  await seeNot(ordinary.title)
  await expect.poll(() => purchaseBadge.value).toBe('1')
  await seeNot('无法连接到服务器！')
})

test('what can only be deleted is left to tick once edit mode begins', async () => {
  const sandbox = await openPage(page, family)
  const { spuCode, skus } = special
  // Sold out, the special goods can no longer be ordered, but it can still be deleted.
  await sandbox.changeGoods({ spuCode, skuCode: skus[0].skuCode, change: { stock: 0 } })
  pullDown()
  await see('库存：0')
  await tap('全选')
  await see('1种1件')
  await tap('编辑')
  // Everything that can be ordered is ticked already, yet the box counts as open in edit mode,
  // because the sold-out line is still free. So this tap ticks both lines instead of clearing the
  // one.
  await tap('全选')
  await tap('删除')
  await see('是否删除选中的2件商品？')
})

test('a search shows what it finds, deletes nothing else, and leads to the whole market', async () => {
  const sandbox = await openPage(page, family)
  await tap(`选择规格 ${other.skuName}`)
  await sandbox.fail({ key: 'shopcart.shoppingcartList', how: 'code -1', msg: '系统繁忙', times: 1 })
  await type('搜索进货单商品', sku.skuName)
  await tap('搜索')
  await see('系统繁忙')
  // The failed search leaves the old list with its ticks. Only the successful one below replaces
  // the rows.
  expect(await isTicked(other.skuName)).toBe(true)
  await tap('搜索')
  await seeNot(special.title)
  await tap('编辑')
  await tap('全选')
  await tap('删除')
  await see('抱歉，进货单没有相关商品～')
  const [{ body }] = await sandbox.calls({ key: 'shopcart.buyerShoppingcart' })
  // During a search the page shows only part of what a shop or goods has on the list. Deleting by
  // shop or goods would take the hidden lines too, so only single specifications are sent.
  expect(body).toMatchObject({ sellerDeleteIdList: [], goodsDeleteList: [] })
  await tap(/全站搜一搜/)
  expect((await openedWith('/pages/module/recommend/search-result')).carWords).toBe(sku.skuName)
  await back()
  await tap('清空')
  // The goods that the search had hidden is still there, so the deletion didn't touch it.
  await see(special.title)
})

test('everything that is ticked after a failed search is what was looked for', async () => {
  const sandbox = await openPage(page, family)
  await see(special.title)
  await sandbox.fail({ key: 'shopcart.shoppingcartList', how: 'code -1', msg: '系统繁忙', times: 1 })
  await type('搜索进货单商品', sku.skuName)
  await tap('搜索')
  await see('系统繁忙')
  await tap('编辑')
  await tap('全选')
  // The rows still came from before the search when 全选 was tapped. Ticking everything goes by the
  // search word, so the special goods must disappear and not be ticked unseen.
  await seeNot(special.title)
  expect(await isTicked()).toBe(true)
})

test('everything is ticked, also what is not loaded yet, and a log-out forgets it', async () => {
  const sandbox = await openPage(page)
  await see('点击加载更多')
  await tap('全选')
  // The pattern leaves out a count of 0, which could stand there before the ticks arrive.
  const all = await see(/^[1-9]\d*家店$/)
  expect(parseInt(all.textContent!)).toBeGreaterThan(10)
  // One request fetches the whole list, instead of one for each further page.
  expect(await sandbox.calls({ key: 'shopcart.shoppingcartAllList' })).toHaveLength(1)
  // A failed reload leaves rows and ticks.
  await sandbox.fail({ key: 'shopcart.shoppingcartAllList', how: 'code -1', msg: '系统繁忙', times: 1 })
  pullDown()
  await see('系统繁忙')
  await see(all.textContent!)
  await useUserStore().FedLogOut()
  // The ticks are kept in the store, outside the page, so logging out has to clear them for the
  // next account.
  expect(useExtStore().checkedList).toEqual([])
})

test('whoever comes back finds what he has ticked, on later pages, too', async () => {
  const sandbox = await openPage(page)
  await see('点击加载更多')
  await tap('全选')
  await see(/^[1-9]\d*家店$/)
  // With one line unticked, the sum is told in kinds and pieces instead of shops.
  await tap(`选择规格 ${sku.skuName}`)
  const sum = (await see(/^\d+种\d+件$/)).textContent!
  const { spuCode } = ordinary
  // An unusual stock serves as a marker: once it is shown, the list has certainly been loaded
  // anew, and only then does comparing the sum mean anything.
  await sandbox.changeGoods({ spuCode, skuCode: sku.skuCode, change: { stock: 98765 } })
  leaveAndReturn()
  await see('库存：98765')
  await see(sum)
})

test('a quantity that is chosen again counts where the minimum has changed', async () => {
  const sandbox = await openPage(page, family)
  const wanted = 6 * pack
  await sandbox.fail({ key: 'shopcart.shoppingcartEdit', how: 'late', ms: 500, times: 1 })
  await type(`${sku.skuName}数量`, `${wanted}{Enter}`)
  // Waits until the new quantity counts as listed, before the minimum is raised to the same
  // number.
  await expect.poll(() => countListed()).toHaveProperty(String(sku.goodsSkuId), wanted)
  const { spuCode } = ordinary
  await sandbox.changeGoods({ spuCode, skuCode: sku.skuCode, change: { startWholesale: wanted } })
  pullDown()
  await see(/起批量调整/)
  await tap(`${sku.skuName}数量`)
  // The quantity equals the new minimum already. Choosing the same number must still count as the
  // buyer's confirmation, although nothing changes in the figure.
  await tap(String(wanted))
  await seeNot(/起批量调整/)
})

test('another specification takes the place of one that the shop has removed meanwhile', async () => {
  const sandbox = await openPage(page, family)
  // The line has to be on the page before the shop removes its specification.
  await lineBox()
  const { spuCode } = ordinary
  await sandbox.changeGoods({ spuCode, skuCode: sku.skuCode, change: { isRemoved: true } })
  pullDown()
  await tap('重选')
  const instead = ordinary.skus[1].skuName
  await tap(`增加${instead}`)
  await sandbox.fail({ key: 'shopcart.remarkShoppingCart', how: 'lost answer', times: 1 })
  await tap('确认')
  await lineBox(instead)
  // The replacement went through although its answer was lost, so it is not sent again.
  expect(await sandbox.calls({ key: 'shopcart.remarkShoppingCart' })).toHaveLength(1)
  await seeNot(`选择规格 ${sku.skuName}`)
})

test('the confirmation page sends the buyer back to a goods', async () => {
  const sandbox = await openPage({ path: page, query: { spuCode: special.spuCode } }, family)
  await see(special.title)
  // The goods may be on any page of the list, so with a goods in the query the whole list is
  // fetched at once.
  expect(await sandbox.calls({ key: 'shopcart.shoppingcartAllList' })).toHaveLength(1)
  await pushPage('/pages/module/purchase/purchase_empty')
  await see(special.title)
  // Two lists have been opened, but only one request for the paged list was made in all.
  expect(await sandbox.calls({ key: 'shopcart.shoppingcartList' })).toHaveLength(1)
})

test('a buyer who is not approved sees why, and the list once he is', async () => {
  const sandbox = await openPage(page, { as: '13800000003' })
  await see('去认证')
  await see('进货单还没有商品，快去选购吧')
  await see('抱歉，进货单没有相关商品～')
  // Before approval the list isn't even asked for. The texts above come without the back end's
  // help.
  expect(await sandbox.calls({ key: 'shopcart.shoppingcartList' })).toEqual([])
  await sandbox.attest({ mobile: '13800000003', approved: true })
  leaveAndReturn()
  await see('结算')
  await seeNot('去认证')
})
