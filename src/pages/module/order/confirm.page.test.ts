/*
 * Plays the buyer on the page that confirms an order, and checks the texts shown, the stack of
 * pages and the bodies that reached the sandbox. The page is pushed above `below`, so the stack
 * tells whether it has been left, kept or replaced. `sandbox.fail` has to come before the step
 * whose call it is to hit. For the call that places an order, 'no answer' means that no order
 * exists, and 'lost answer' that one exists of which the page hears nothing; many tests turn on
 * that difference.
 */
import { fireEvent, screen, waitFor } from '@testing-library/dom'
import { expect, test } from 'vitest'
import { goods } from '../../../../sandbox/seed/catalogue'
import { examples } from '../../../../sandbox/seed/examples'
import type { ConfirmItem } from '@/api/records/confirmation'
import { $http } from '@/norvane-df/request'
import { useExtStore } from '@/norvane-df/store'
import { events, pageStack, pushPage, storage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { currentPath, expectRefusal, openPage, see, seeNot, tap, type, whenFree } from '@/testing'
import { letPass } from '@/testing/clock'
import { openedOrder } from './confirmation/amounts'
import { placedOrder } from './confirmation/submission'

const path = '/pages/module/order/confirm'
const below = '/pages/module/me/address/address'
const { ofFactory: ordinary } = examples
const [sku] = ordinary.skus
/**
 * Twenty times `startWholesale`, so 60 pieces where that is 3. `orderFewer` takes it once, which
 * gives the same goods in another count.
 */
const items: ConfirmItem[] = [
  { goodsId: ordinary.goodsId, goodsSkuId: sku.goodsSkuId, goodsCount: 20 * sku.startWholesale },
]

async function openConfirm(data = items) {
  const sandbox = await openPage(below)
  await pushPage({ path, query: { data } })
  return sandbox
}
/**
 * Keeps digits and dots only: 合计 ¥1,234.50 becomes 1234.5.
 */
const amountShown = async () => Number((await see(/^合计/)).textContent!.replace(/[^\d.]/g, ''))
/** Until he can tap again, it isn't clear yet what has become of the order. */
const answered = () => whenFree('提交订单')
const openPages = () => pageStack.map(({ row }) => row.path)

test('an order goes where and how the buyer wants, once, however often he taps', async () => {
  const sandbox = await openConfirm()
  const withFreight = await amountShown()
  await tap('配送服务')
  await tap('物流到付')
  await sandbox.fail({ key: 'order.computeTemplateAmount', how: 'slow', ms: 400, times: 1 })
  await tap('确定')
  // Freight paid on delivery is no longer part of the sum. The answer is slow, hence the poll.
  await expect.poll(amountShown).toBeLessThan(withFreight)
  await type('留言', '请发新货')
  const button = (await see('提交订单')).closest('button')!
  await sandbox.fail({ key: 'shopcart.shoppingcart', how: 'no answer', times: 1 })
  // The clicks follow each other without a wait, and the count below shows that they send one
  // order.
  for (let taps = 0; taps < 3; taps++) button.click()
  await see('无法连接到服务器！')
  await answered()
  expect(await sandbox.calls({ key: 'shopcart.shoppingcart' })).toHaveLength(1)
  await tap('提交订单')
  // After a try without an answer, the page first looks among the buyer's orders for it. A rise in
  // this count shows that the look has begun.
  const looks = async () => (await sandbox.calls({ key: 'order.getBuyerOrderInventedList' })).length
  const earlier = await looks()
  await expect.poll(looks).toBeGreaterThan(earlier)
  // While the first try is looked for, nothing can be changed that wouldn't be ordered.
  expect(screen.queryByText('请求中...')).not.toBeNull()
  await expect.poll(openPages).toEqual([below, '/pages/module/order/cashier'])
  const [first, second] = await sandbox.calls({ key: 'shopcart.shoppingcart' })
  // The second try sends just what the first did, so nothing has changed between the two.
  expect(second.body).toEqual(first.body)
  expect(second.body).toMatchObject({ expressFee: 0, orderDetailList: [{ noteMessage: '请发新货' }] })
})

test('what was written for an order is there again after a look back, until that is placed', async () => {
  await openConfirm()
  await type('留言', '请发新货')
  // The phone may end the app at any time.
  expect(storage.get('orderNotes')).toMatchObject({ [ordinary.goodsId]: { text: '请发新货' } })
  await pressBackKey()
  await expect.poll(openPages).toEqual([below])
  await pushPage({ path, query: { data: items } })
  const note = async () => (await screen.findByLabelText<HTMLTextAreaElement>('留言')).value
  expect(await note()).toBe('请发新货')
  await tap('提交订单')
  await expect.poll(openPages).toEqual([below, '/pages/module/order/cashier'])
  await pressBackKey()
  await pushPage({ path, query: { data: items } })
  expect(await note()).toBe('')

  // A day later he has something else in mind.
  await pressBackKey()
  // A day has 24 × 60 × 60 × 1000 = 86,400,000 milliseconds. This note is one millisecond older,
  // and so it isn't filled in any more.
  storage.set('orderNotes', { [ordinary.goodsId]: { text: '请发新货', since: Date.now() - 86_400_001 } })
  await pushPage({ path, query: { data: items } })
  expect(await note()).toBe('')
})

test('a note that has gone with an order is filled in for what was left out of it only in another shop', async () => {
  const itemOf = ({ goodsId, skus: [{ goodsSkuId, startWholesale }] }: (typeof goods)[number]) => ({
    goodsId,
    goodsSkuId,
    goodsCount: 20 * startWholesale,
  })
  const sameShop = itemOf(
    goods.find(({ shop, goodsId }) => shop === ordinary.shop && goodsId !== ordinary.goodsId)!,
  )
  const otherShop = itemOf(goods.find(({ shop }) => shop !== ordinary.shop)!)
  await openConfirm([...items, sameShop, otherShop])
  const notes = () => screen.findAllByLabelText<HTMLTextAreaElement>('留言')
  // Both shops get the same text, so what is left at the end tells which shop's note has gone with
  // the order.
  for (const note of await notes()) fireEvent.input(note, { target: { value: '请尽快发货' } })
  // Opens the page with `items` alone, so the other two goods are left out of the order that
  // follows.
  await comeBack()
  await tap('提交订单')
  await expect.poll(openPages).toEqual([below, '/pages/module/order/cashier'])
  await pressBackKey()
  await pushPage({ path, query: { data: [sameShop, otherShop] } })
  await see('提交订单')
  // Sorting puts the empty text first, whichever shop the page shows first. The empty one is that
  // of the shop already ordered from.
  expect((await notes()).map(({ value }) => value).sort()).toEqual(['', '请尽快发货'])
})

/**
 * Leaves the page and opens it anew with `items`, whatever it held before. It must lie directly
 * above `below` with no sheet open, since the back key would close the sheet first.
 */
async function comeBack() {
  await pressBackKey()
  await expect.poll(openPages).toEqual([below])
  await pushPage({ path, query: { data: items } })
  await see('提交订单')
}

/**
 * Changes from the address that the page starts with to the buyer's other one, and returns once
 * the list of addresses is closed.
 */
async function sendToSite() {
  await tap(/五金城二期/)
  await tap(/芝英工业区/)
  await expect.poll(currentPath).toBe(path)
}

const lostChoices = /已恢复默认，请核对/

test('who comes back to an order hears once what he has to choose again', async () => {
  const sandbox = await openConfirm()
  await type('留言', '请发新货')
  await comeBack()
  // The note has been kept, so there is nothing to choose again and nothing to tell.
  await seeNot(lostChoices)

  await sendToSite()
  await tap(/该笔订单可用Kelbo/)
  await type(/该笔订单可用Kelbo/, '20')
  await sandbox.fail({ key: 'order.getDeductionAmount', how: 'slow', ms: 400, times: 1 })
  await tap('确认')
  await see('使用 20 Kelbo')
  // Waits for the sheet to go. Otherwise the back key in `comeBack` would close the sheet and not
  // the page.
  await seeNot('确认')
  await comeBack()
  await see('收货地址、Kelbo已恢复默认，请核对')
  await see(/五金城二期/)
  // Nothing has been chosen since the notice, so a second return has nothing new to report.
  await comeBack()
  await seeNot(lostChoices)
})

test.each([
  [
    'has been ordered',
    async () => {
      await tap('提交订单')
      await expect.poll(openPages).toEqual([below, '/pages/module/order/cashier'])
    },
  ],
  [
    'is offered by now',
    async () => {
      const { rows } = await $http('bill.address', { pageNum: 1, pageSize: 9 })
      const site = rows.find(({ address }) => address.startsWith('芝英工业区'))!
      // His choice becomes the default address, so going back to the default loses nothing.
      await $http('bill.updateAddress', { ...site, defaultFlag: '1' })
    },
  ],
])('nobody has to choose again what %s', async (_, goOn) => {
  await openConfirm()
  await sendToSite()
  await goOn()
  await comeBack()
  await seeNot(lostChoices)
})

test('goods that are sold out meanwhile lead back to the purchase list', async () => {
  const sandbox = await openConfirm()
  await see('提交订单')
  await sandbox.changeGoods({ spuCode: ordinary.spuCode, change: { stock: 0 } })
  expectRefusal('shopcart.shoppingcart')
  await tap('提交订单')
  await see(/库存不足/)
  // The back key closes the notice and leaves the page open, so the order can be tried again.
  await pressBackKey()
  await seeNot(/库存不足/)
  await tap('提交订单')
  await tap('去重新选择')
  await expect.poll(openPages).toEqual(['/pages/module/purchase/purchase_tabbar'])
  // `Number` drops leading zeros: a spuCode of '0012' is handed over as '12'.
  expect(pageStack[0].query).toEqual({ spuCode: String(Number(ordinary.spuCode)) })
})

test('nothing can be ordered with goods that are off sale', async () => {
  const sandbox = await openPage(below)
  await sandbox.changeGoods({ spuCode: ordinary.spuCode, status: 'off sale' })
  // Cleared first, so that the true at the end can only have been set after this.
  useExtStore().STE_REFRESH(false)
  await pushPage({ path, query: { data: [{ ...items[0], shoppingCartId: 1 }] } })
  await see('此商品已下架')
  expect(await sandbox.calls({ key: 'shopcart.confirm' })).toEqual([])
  await pressBackKey()
  await expect.poll(currentPath).toBe(below)
  // The purchase list loads anew, and doesn't offer the goods again.
  expect(useExtStore().purchaseRefresh).toBe(true)
})

test('coupons and Kelbo come off what is paid', async () => {
  const sandbox = await openConfirm()
  const before = await amountShown()
  await seeNot('Kelbo抵扣')
  await tap(/张可用优惠券/)
  await tap('满200减10')
  // The first 使用 is refused. The sheet must stay open with the coupon still chosen, as the second
  // tap picks none.
  await sandbox.fail({
    key: 'order.getDeductionAmountByChangeCoupon',
    how: 'code -1',
    msg: '系统繁忙',
    times: 1,
  })
  await tap('使用')
  await see('系统繁忙')
  // Slow answers keep the taps on what lies below from counting as second ones.
  await sandbox.fail({ key: 'order.getDeductionAmountByChangeCoupon', how: 'slow', ms: 400, times: 1 })
  await tap('使用')
  await see('10元')

  await tap(/该笔订单可用Kelbo/)
  await type(/该笔订单可用Kelbo/, '99999999')
  await tap('确认')
  // A number beyond what he may use is refused with the limit named, and the field can be
  // corrected at once.
  await see(/最大可用Kelbo数量为/)
  await type(/该笔订单可用Kelbo/, '20')
  await sandbox.fail({ key: 'order.getDeductionAmount', how: 'slow', ms: 400, times: 1 })
  await tap('确认')
  await see('使用 20 Kelbo')
  await see('Kelbo抵扣')
  // The coupon takes off 10, and 20 Kelbo take off 2, so 500 would become 488.
  expect(await amountShown()).toBeCloseTo(before - 12)

  await tap('提交订单')
  await expect.poll(currentPath).toBe('/pages/module/order/cashier')
  await see(/^确认支付/)
  const [{ body }] = await sandbox.calls({ key: 'shopcart.shoppingcart' })
  expect(body).toMatchObject({ deductionNum: 20, deductionAmount: 2, couponList: [{ faceValue: 10 }] })
})

test('the freight to a new address is asked for again before an order, when it could not be learnt', async () => {
  const sandbox = await openConfirm()
  await tap(/五金城二期/)
  await sandbox.fail({ key: 'order.computeTemplateAmount', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap(/芝英工业区/)
  await see('系统繁忙')
  await tap('提交订单')
  await expect.poll(currentPath).toBe('/pages/module/order/cashier')
  // One call is the refused one after the change of address, the other is made by 提交订单. Opening
  // the page makes none.
  expect(await sandbox.calls({ key: 'order.computeTemplateAmount' })).toHaveLength(2)
})

test('an order goes to its address as that has been corrected', async () => {
  const sandbox = await openConfirm()
  await tap(/五金城二期/)
  await tap('编辑')
  await type('收货人', '李师傅')
  await tap('保存')
  await see('地址管理')
  // Goes back without tapping an address, so the page has to take over the correction by itself.
  await tap('返回')
  await see('李师傅')
  await tap('提交订单')
  await expect.poll(currentPath).toBe('/pages/module/order/cashier')
  const [{ body }] = await sandbox.calls({ key: 'shopcart.shoppingcart' })
  expect(body).toMatchObject({ receiveName: '李师傅' })
})

/** From a shop that gives presents and coupons. */
const giving = examples.bothKindsOfGift
/**
 * The smallest multiple of `startWholesale` that is worth 600 or more. At a price of 25 and a
 * startWholesale of 10, 600 / 250 = 2.4 is rounded up to 3, which makes 30 pieces for 750.
 */
const fromGivingShop = {
  goodsId: giving.goodsId,
  goodsSkuId: giving.skus[0].goodsSkuId,
  goodsCount:
    giving.skus[0].startWholesale *
    Math.ceil(600 / (giving.skus[0].shopPrice * giving.skus[0].startWholesale)),
}

test('a coupon of a shop can be left out, and the coupon of the market stays', async () => {
  const sandbox = await openConfirm([fromGivingShop])
  const before = await amountShown()
  // The two rows bear the same kind of text and are told apart by their order alone, so both must
  // be there before either is used.
  const [ofShop, ofMarket] = await waitFor(() => {
    const rows = screen.getAllByText(/张可用优惠券/)
    expect(rows).toHaveLength(2)
    return rows
  })
  ofMarket.click()
  await tap('满200减10')
  await sandbox.fail({ key: 'order.getDeductionAmountByChangeCoupon', how: 'slow', ms: 400, times: 1 })
  await tap('使用')
  await see('10元')
  expect(await amountShown()).toBeCloseTo(before - 10)

  ofShop.click()
  await sandbox.fail({ key: 'order.getAmountByLocalCouponChange', how: 'slow', ms: 400, times: 1 })
  await tap('重置')
  // The shop's coupon of 5 was in the sum from the start. Without it, a sum of 700 goes to 690
  // with the market's coupon and then to 695.
  await expect.poll(amountShown).toBeCloseTo(before - 10 + 5)
  await see('10元')
  await tap('提交订单')
  await expect.poll(currentPath).toBe('/pages/module/order/cashier')
})

test('nothing is ordered without a coupon that the buyer has chosen and could not get', async () => {
  const sandbox = await openConfirm()
  await tap('Kelbo')
  await type(/该笔订单可用Kelbo/, '20')
  // Three seconds are long enough to choose the coupon while the answer about the Kelbo is still
  // awaited.
  await sandbox.fail({ key: 'order.getDeductionAmount', how: 'slow', ms: 3000, times: 1 })
  await tap('确认')
  await pressBackKey()
  await tap(/张可用优惠券/)
  await tap('满200减10')
  const key = 'order.getDeductionAmountByChangeCoupon'
  await sandbox.fail({ key, how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('使用')
  // Closes the sheet, so the refusal of the coupon has to come up on the page itself and stop the
  // order there.
  await pressBackKey()
  await tap('提交订单')
  await see('系统繁忙')
  // The Kelbo were granted before the coupon failed, and they stay.
  await see('使用 20 Kelbo')
  await answered()
  expect(currentPath()).toBe(path)
  expect(await sandbox.calls({ key: 'shopcart.shoppingcart' })).toEqual([])
})

test('missing gifts keep an order back, and the shop can be reminded of them', async () => {
  const sandbox = await openPage(below)
  await sandbox.changeGifts({ stock: 0 })
  await pushPage({ path, query: { data: [fromGivingShop] } })
  await tap('提交订单')
  await see('赠品库存不足')
  await tap('提醒补库存')
  // After the reminder the page closes, and no order has been sent.
  await expect.poll(currentPath).toBe(below)
  expect(await sandbox.calls({ key: 'shopcart.shoppingcart' })).toEqual([])
  expect(await sandbox.calls({ key: 'shopcart.replenishment' })).toMatchObject([{ body: { isGift: 1 } }])
})

test('an order that is too much for one payment is never uncovered again', async () => {
  const sandbox = await openConfirm([...items, fromGivingShop])
  await sandbox.changeMarket({ paymentLimit: 1 })
  await tap('提交订单')
  await see('超过银联支付限制')
  // Were the confirmation page still beneath, the same goods could be ordered again from there.
  // The list of orders stands in its place.
  await pressBackKey()
  await expect.poll(openPages).toEqual([below, '/pages/module/order/order'])
})

test('nobody leaves without knowing whether he has ordered', async () => {
  const sandbox = await openConfirm()
  await tap('配送服务')
  await tap('物流到付')
  await sandbox.fail({ key: 'order.computeTemplateAmount', how: 'slow', ms: 4000, times: 1 })
  await tap('确定')
  await tap('提交订单')
  // The tap on 提交订单 still waits for the freight and nothing has been sent, so he may leave.
  await pressBackKey()
  expect(currentPath()).toBe(below)
  await pushPage({ path, query: { data: items } })

  await sandbox.fail({ key: 'shopcart.shoppingcart', how: 'slow', ms: 4000, times: 1 })
  await tap('提交订单')
  await see('请求中...')
  // This time the order is on its way. The back key doesn't uncover `below`; the page stays until
  // the answer leads on to the cashier.
  await pressBackKey()
  await expect.poll(openPages).toEqual([below, '/pages/module/order/cashier'])
  // The tap that was given up while the freight was awaited has sent nothing, not even later.
  expect(await sandbox.calls({ key: 'shopcart.shoppingcart' })).toHaveLength(1)
})

/** Orders something at once, as another phone of the buyer may do. */
async function orderElsewhere(data: ConfirmItem[]) {
  // Calls the server directly, so the open page has no part in this order and can't know of it.
  const order = openedOrder((await $http('shopcart.buynow', data)).data!)
  await $http('shopcart.shoppingcart', placedOrder(order, 0))
}

test('a coupon that has been used elsewhere meanwhile is no longer offered, and the order is placed without it', async () => {
  const sandbox = await openConfirm([fromGivingShop])
  const before = await amountShown()
  await type('留言', '请发新货')
  // Uses up the shop's coupon after the page has counted it in.
  await orderElsewhere([fromGivingShop])
  expectRefusal('shopcart.shoppingcart')
  const key = 'order.getAmountByLocalCouponChange'
  // The page asks for the sum without the coupon and gets no answer, so it goes on showing the old
  // one.
  await sandbox.fail({ key, how: 'no answer', times: 1 })
  await tap('提交订单')
  await see('优惠券不可用，请重新选择')
  await expect.poll(() => sandbox.calls({ key })).toHaveLength(1)
  await answered()
  await sandbox.fail({ key: 'shopcart.buynow', how: 'slow', ms: 1000, times: 1 })
  await tap('提交订单')
  await see('优惠券不可用，请重新选择')
  await answered()
  // He hasn't seen yet what it comes to without.
  expect(await amountShown()).toBe(before)
  // The new sum is known by now, but this tap only shows it. It takes another tap, after he has
  // seen it, to place the order.
  await tap('提交订单')
  await see('金额已变化，请核对后提交')
  expect(await amountShown()).toBeGreaterThan(before)
  await tap('提交订单')
  await expect.poll(currentPath).toBe('/pages/module/order/cashier')
  // The refused tries are in this list as well, so the order that was placed is the last one.
  const orders = await sandbox.calls({ key: 'shopcart.shoppingcart' })
  expect(orders.at(-1)!.body).toMatchObject({ orderDetailList: [{ noteMessage: '请发新货' }] })
})

test('an order whose answer gets lost is found among the others, and is never placed again', async () => {
  const sandbox = await openPage(below)
  const open = () => pushPage({ path, query: { data: items } })
  const unpaid = async () => (await sandbox.ordersToPay({ mobile: '13800000001' })).length
  await orderElsewhere(items)
  const key = 'order.getBuyerOrderInventedList'
  await open()
  // The page has to know the older orders before the next one is placed elsewhere. That one then
  // is new to it as well, and only its goods tell it from the buyer's own.
  await expect.poll(() => sandbox.calls({ key })).toHaveLength(1)
  await orderElsewhere([fromGivingShop])
  const before = await unpaid()

  await sandbox.fail({ key: 'shopcart.shoppingcart', how: 'no answer', times: 1 })
  await tap('提交订单')
  await see('无法连接到服务器！')
  await answered()
  // 'no answer' has placed nothing: the number of unpaid orders is the same and the page is still
  // open.
  expect([currentPath(), await unpaid()]).toEqual([path, before])

  await sandbox.fail({ key: 'shopcart.shoppingcart', how: 'lost answer', times: 1 })
  await tap('提交订单')
  await expect.poll(openPages).toEqual([below, '/pages/module/order/order'])
  // The order with the lost answer has been found, and no second one has been sent.
  expect(await unpaid()).toBe(before + 1)
})

/**
 * Gives back a function, so that it can stand in a table of cases and run only within its test.
 * `index` picks the tab of the list.
 */
const lookAt = (index: number) => async () => {
  await pushPage({ path: '/pages/module/order/order', query: { index } })
  await see(/^大订单号/)
  await pressBackKey()
}

/** Places an order of which he hears nothing: neither of itself nor of the look for it. */
async function orderInTheDark() {
  const sandbox = await openConfirm()
  const key = 'order.getBuyerOrderInventedList'
  // The list is asked for on opening, too. Without this wait, that call could use up the 'no
  // answer' meant for the look after the order.
  await expect.poll(() => sandbox.calls({ key })).toHaveLength(1)
  await sandbox.fail({ key: 'shopcart.shoppingcart', how: 'lost answer', times: 1 })
  await sandbox.fail({ key, how: 'no answer', times: 1 })
  await tap('提交订单')
  await see('无法连接到服务器！')
  await answered()
  return { sandbox, count: async () => (await sandbox.calls({ key: 'shopcart.shoppingcart' })).length }
}

const orderFewer = () =>
  pushPage({ path, query: { data: [{ ...items[0], goodsCount: sku.startWholesale }] } })

test.each([
  ['wants fewer', () => {}, orderFewer],
  ['opens his purchase list', () => {}, () => pushPage('/pages/module/purchase/purchase_empty')],
  ['has seen older orders only', lookAt(3), orderFewer],
  // What is in memory goes with the login, too.
  ['begins a new app', () => events.emit('userLogOut'), orderFewer],
])('who goes back after an order without an answer and %s is told of it', async (_, goElsewhere, goOn) => {
  const { count } = await orderInTheDark()
  await pressBackKey()
  // What he does in between must not count as having seen the order. The notice is due on the page
  // that `goOn` opens.
  await goElsewhere()
  await goOn()
  await see(/的订单已提交，请到待付款查看/)
  await tap('去查看')
  await expect.poll(currentPath).toBe('/pages/module/order/order')
  // The notice leads to the order that exists and doesn't send it again.
  expect(await count()).toBe(1)
})

test.each([
  ['tries again', () => tap('提交订单'), '已有相同商品的待付款订单，请核对'],
  [
    'goes back',
    async () => {
      await pressBackKey()
      await pushPage('/pages/module/purchase/purchase_empty')
    },
    /订购的商品已有待付款订单，请核对/,
  ],
])('an older order of the same goods is not taken for the new one when he %s', async (_, goOn, notice) => {
  const sandbox = await openPage(below)
  await orderElsewhere(items)
  const key = 'order.getBuyerOrderInventedList'
  // The list fails from the opening on, so the page can't know that an order of the same goods was
  // there before. When it finds one later, it can't tell whose it is and asks him to check.
  await sandbox.fail({ key, how: 'no answer', times: 3 })
  await pushPage({ path, query: { data: items } })
  await type('留言', '请发新货')
  await sandbox.fail({ key: 'shopcart.shoppingcart', how: 'no answer', times: 1 })
  await tap('提交订单')
  await see('无法连接到服务器！')
  await answered()
  await goOn()
  await see(notice)
  // What he has written is still to be ordered.
  expect(storage.get('orderNotes')).toMatchObject({ [ordinary.goodsId]: { text: '请发新货' } })
})

test('whoever has paid such an order on another phone is told so, and can order the same again', async () => {
  const { sandbox, count } = await orderInTheDark()
  // Once paid, the order is no longer among those to be paid, so the notice has to say something
  // else.
  await sandbox.moveOrder({ mobile: '13800000001', step: 'pay' })
  await comeBack()
  await see(/的订单已提交并支付/)
  await tap('取消')
  await tap('提交订单')
  await expect.poll(openPages).toEqual([below, '/pages/module/order/cashier'])
  // The lost one and the new one: the earlier order is settled and doesn't hold up another of the
  // same goods.
  expect(await count()).toBe(2)
})

test('nobody is asked about an earlier order while he places the next one', async () => {
  const { sandbox, count } = await orderInTheDark()
  await pressBackKey()
  await sandbox.fail({ key: 'order.getBuyerOrderInventedList', how: 'slow', ms: 500, times: 1 })
  // The look for the earlier order takes 500 ms and the new order 1500, so the news of the first
  // is due while the second is under way. It must not come up then.
  await sandbox.fail({ key: 'shopcart.shoppingcart', how: 'slow', ms: 1500, times: 1 })
  await orderFewer()
  await tap('提交订单')
  await expect.poll(openPages).toEqual([below, '/pages/module/order/cashier'])
  await seeNot(/请到待付款查看/)
  expect(await count()).toBe(2)
})

test('whoever has seen his orders after one without an answer can order more', async () => {
  const { sandbox, count } = await orderInTheDark()
  await pressBackKey()
  await letPass(sandbox, 6)
  // Tab 0 shows him the new order, unlike tab 3 above. He is taken to know of it, and the next tap
  // places a second one.
  await lookAt(0)()
  await pushPage({ path, query: { data: items } })
  await tap('提交订单')
  await expect.poll(openPages).toEqual([below, '/pages/module/order/cashier'])
  expect(await count()).toBe(2)
})

test('whoever corrects an order after a lost answer sees the one that he has placed', async () => {
  const { count } = await orderInTheDark()
  // The order now differs from the one sent, yet the next tap must find that one and not place the
  // corrected one beside it.
  await type('留言', '请发新货')
  await tap('提交订单')
  await see('订单已提交，请核对后支付')
  // The details take the place of the page, not the cashier, so he sees what was ordered before he
  // pays.
  expect(openPages()).toEqual([below, '/pages/module/order/orderDetails'])
  expect(await count()).toBe(1)
})

test('whoever orders needs no list of his other orders', async () => {
  const sandbox = await openPage(below)
  // Lasts for the whole test. The list serves only to find an order whose answer is missing, and
  // here the answer comes.
  await sandbox.fail({ key: 'order.getBuyerOrderInventedList', how: 'HTTP 500' })
  await pushPage({ path, query: { data: items } })
  await tap('提交订单')
  await expect.poll(openPages).toEqual([below, '/pages/module/order/cashier'])
})
