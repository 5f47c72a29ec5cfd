/*
 * Buys used goods through the purchase, payment and order pages against a sandbox that loses
 * answers, refuses calls or changes orders as another phone would. Much of it guards one rule: an
 * order whose answer was lost is looked for and not placed twice, while a buyer who knows of his
 * order can place another. The count of create calls proves it, next to the page he is led to:
 * payment if the order is surely his present one, its details if he has to check it. The rest
 * covers stock, address, price and late payment.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { usedExamples } from '../../../../sandbox/secondhand/examples'
import type { SecondhandOrderForm } from '@/api/records/secondhandOrder'
import { $http } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { getToken, setToken } from '@/norvane-df/token'
import { back, events, pageStack, pushPage, storage } from '@/shell'
import { updateShown } from '@/shell/pages'
import { getManifest } from '@/shell/table'
import { currentPath, expectRefusal, openedWith, openPage, see, seeNot, tap, type, whenFree } from '@/testing'
import { letPass } from '@/testing/clock'

const below = '/pages/system/system'
const path = '/pages/module/usedConfirm/confirm'
const payment = '/pages/module/usedPayment/payment'
const { last, several } = usedExamples
const openPages = () => pageStack.map(({ row }) => row.path)

async function openPurchase({ goodsId } = last, as?: string) {
  const sandbox = await openPage(below, { as })
  await pushPage({ path, query: { id: goodsId } })
  await see('购买数量')
  return sandbox
}

async function agree() {
  await tap('确认购买')
  await see(/付款前请务必自行与卖方确认/)
  await tap('确认')
}

test('a used goods is bought, whatever answers get lost', async () => {
  const sandbox = await openPurchase()
  const list = 'bought.getSecBuyOrderList'
  await tap('确认购买')
  // The orders he already has must be asked for before the faults are set, or the fault for the
  // list would hit this call and not the search after the lost answer.
  await expect.poll(() => sandbox.calls({ key: list })).toHaveLength(1)
  await sandbox.fail({ key: 'usedConfirm.createOrder', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: list, how: 'no answer', times: 1 })
  await tap('确认')
  // The page stays until it has looked for the order.
  await expect.poll(async () => (await back(), currentPath())).toBe(below)
  // The last piece is his own now.
  await pushPage({ path, query: { id: last.goodsId } })
  await see('该宝贝已下单，请核对订单')
  // Declining keeps the doubt noted, so the order below still finds the one he has.
  await tap('取消')
  await see('库存：0箱')
  await tap('增加购买')
  await see('库存不足')
  // None is left in stock, yet this may go on, because the search finds the last piece in his own
  // order.
  await agree()
  const { orderId = '' } = await openedWith(payment)
  const { id } = await sandbox.findUsedOrder({ mobile: '13800000001', side: 'bought', status: 'wait_pay' })
  expect(String(id)).toBe(orderId)

  const changed = vi.fn()
  onTestFinished(events.on('updateBoughtListItem', changed))
  await see(/^11:59:\d\d$/)
  await sandbox.fail({ key: 'usedConfirm.secBuyerWechatPay', how: 'nothing found', times: 1 })
  await tap('确认支付')
  await see('系统异常,请联系管理员.')
  await tap('确认支付')
  await tap('返回五金Quellan')
  await see('支付失败~')
  await tap('确认支付')
  await tap('立即支付')
  await see('支付成功')
  // The purchase and payment pages have left the stack, so going back from the result can't reach
  // them.
  expect(openPages()).toEqual([below, '/pages/module/usedPayment/result'])
  expect(changed).toHaveBeenLastCalledWith({ id: orderId })
  await tap('返回首页')
  await vi.waitFor(() => expect(openPages()).toEqual(['/pages/module/usedHome/index']))
})

const list = 'bought.getSecBuyOrderList'
const placed = 'usedConfirm.createOrder'

/** He orders one of several pieces, and learns nothing of it. */
async function orderInTheDark(how: 'lost answer' | 'no answer' = 'lost answer') {
  const sandbox = await openPurchase(several)
  await expect.poll(() => sandbox.calls({ key: list })).toHaveLength(1)
  await sandbox.fail({ key: placed, how, times: 1 })
  await sandbox.fail({ key: list, how: 'no answer', times: 1 })
  await agree()
  await see('无法连接到服务器！')
  // Both requests must have failed before a test goes on; the button is locked until then.
  await whenFree('确认购买')
  return sandbox
}

test('whoever changes an order after a lost answer sees the one that he has placed', async () => {
  const sandbox = await orderInTheDark()
  await tap('增加购买')
  await agree()
  // He now wants two, and the order found has one. That isn't surely what he means to pay, so its
  // details open instead of the payment.
  const { id } = await openedWith('/pages/module/usedBought/details')
  await see('该宝贝已下单，请核对订单后支付')
  const order = await sandbox.findUsedOrder({ mobile: '13800000001', side: 'bought', status: 'wait_pay' })
  expect(String(order.id)).toBe(id)
  expect(await sandbox.calls({ key: placed })).toHaveLength(1)
})

test('an order that was paid on another phone is not placed again', async () => {
  const sandbox = await orderInTheDark()
  await sandbox.moveUsedOrder({ mobile: '13800000001', side: 'bought', step: 'pay' })
  await agree()
  await openedWith('/pages/module/usedBought/details')
  await see(/该宝贝已下单并支付/)
  expect(await sandbox.calls({ key: placed })).toHaveLength(1)
})

test('an order of another quantity from another phone is not paid unseen', async () => {
  const sandbox = await orderInTheDark('no answer')
  const form = (await sandbox.calls({ key: placed }))[0].body as SecondhandOrderForm
  // Two pieces cost one price more while the freight stays the same, so the sandbox gets a sum
  // that fits.
  const orderRealAmount = form.orderRealAmount + Number(form.goodsPrice)
  await $http(placed, { ...form, goodsCount: 2, orderRealAmount })
  // The search meets this new order of the same goods. Its two pieces against the one in his form
  // mark it as not surely his.
  await agree()
  await openedWith('/pages/module/usedBought/details')
  await see('该宝贝已下单，请核对订单后支付')
})

test('whoever has found his order among the others can buy another piece', async () => {
  const sandbox = await orderInTheDark()
  await letPass(sandbox, 6)
  await pushPage('/pages/module/usedBought/index')
  await see('待支付', 'header *')
  await back()
  await agree()
  await openedWith(payment)
  // Having seen the order in his list, he is taken to want another piece, and so a second one is
  // placed.
  expect(await sandbox.calls({ key: placed })).toHaveLength(2)
})

test('so can whoever has been led to his order from its page', async () => {
  const sandbox = await orderInTheDark()
  await back()
  await pushPage({ path, query: { id: several.goodsId } })
  await see('该宝贝已下单，请核对订单')
  // Going to the order removes the doubt about it, so agreeing again is a new purchase.
  await tap('去查看')
  await openedWith('/pages/module/usedBought/details')
  await back()
  await agree()
  await openedWith(payment)
  expect(await sandbox.calls({ key: placed })).toHaveLength(2)
})

test('an order whose next page cannot be opened is not placed again', async () => {
  const sandbox = await openPurchase(several)
  await whenFree('确认购买')
  vi.spyOn(getManifest(), 'componentAt').mockRejectedValueOnce(new Error('offline'))
  await agree()
  await see(/页面没有打开/)
  // The order stands and just its page is missing, so this tap leads on without the notice or
  // another call.
  await tap('确认购买')
  await openedWith(payment)
  expect(await sandbox.calls({ key: placed })).toHaveLength(1)
})

test('so is not one whose buyer opens the goods anew, or corrects something', async () => {
  const sandbox = await openPurchase(several)
  const fail = () => vi.spyOn(getManifest(), 'componentAt').mockRejectedValueOnce(new Error('offline'))
  await whenFree('确认购买')
  fail()
  await agree()
  await see(/页面没有打开/)
  await back()
  await pushPage({ path, query: { id: several.goodsId } })
  await see('该宝贝已下单，请核对订单')
  await tap('取消')
  fail()
  await agree()
  await see(/页面没有打开/)
  // One piece more no longer fits the order placed, so the buyer has to check it in place of
  // paying.
  await tap('增加购买')
  await agree()
  await see('该宝贝已下单，请核对订单后支付')
  expect(currentPath()).toBe('/pages/module/usedBought/details')
  expect(await sandbox.calls({ key: placed })).toHaveLength(1)
})

test('an order needs no list of the others', async () => {
  const sandbox = await openPage(below)
  // Without `times` the fault stays, for the list fetched ahead too. That list just helps to tell
  // old orders from new, so its failure must neither stop the order nor show a message.
  await sandbox.fail({ key: 'bought.getSecBuyOrderList', how: 'code -1' })
  await pushPage({ path, query: { id: several.goodsId } })
  await agree()
  await openedWith(payment)
  await seeNot('操作失败')
})

test.each([
  ['at once', true],
  ['with his next tap', false],
])('who has paid without an answer learns it %s', async (_, isConnected) => {
  const sandbox = await openPurchase()
  await agree()
  const { orderId = '' } = await openedWith(payment)
  await tap('确认支付')
  await see('立即支付')
  // The payment arrives while the payment window is still open. Closing it looks like giving up,
  // so the page has to ask for the order before it speaks of a failure.
  await sandbox.moveUsedOrder({ mobile: '13800000001', side: 'bought', id: Number(orderId), step: 'pay' })
  const key = 'bought.getSecOrderDetailInfo'
  if (!isConnected) await sandbox.fail({ key, how: 'no answer' })
  await tap('返回五金Quellan')
  if (!isConnected) {
    await see(/还没有查到付款结果/)
    // A delay of 0 ms replaces the lasting fault, and the answers come again.
    await sandbox.fail({ key, how: 'slow', ms: 0 })
    await tap('确认支付')
  }
  await see('支付成功')
  await seeNot(/支付失败/)
  expect(openPages()).toEqual([below, '/pages/module/usedPayment/result'])
})

test('nobody orders more than there is, or a part of a piece', async () => {
  await openPurchase(several)
  const field = (await see('购买数量', 'input')) as HTMLInputElement
  await seeNot(/最少选择一件/)
  for (const [text, value, message] of [
    ['99', `${several.stock}`, '超出最大购买量'],
    ['0', '1', '最少选择一件'],
    ['2.5', '1', '最少选择一件'],
  ]) {
    await type('购买数量', text)
    // The text is corrected when the field loses focus: 99 comes down to the stock, 0 and 2.5 go
    // to 1.
    field.blur()
    await see(message)
    expect(field.value).toBe(value)
  }
  await tap('减少购买')
  await see('已是最小购买量')
  await tap('增加购买')
  expect(field.value).toBe('2')
})

test('what is sold out meanwhile is not ordered', async () => {
  const sandbox = await openPurchase()
  await sandbox.fail({ key: 'usedConfirm.createOrder', how: 'lost answer', times: 1 })
  await agree()
  await openedWith(payment)
  await back()
  await pushPage({ path, query: { id: last.goodsId } })
  await tap('增加购买')
  await see('库存不足')
  await tap('确认购买')
  await see('库存不足，请更换产品下单')
  // The other order ends unpaid.
  await sandbox.moveUsedOrder({ mobile: '13800000001', side: 'bought', step: 'close' })
  await pushPage('/pages/system/about')
  await back()
  await see('库存：1箱')
  // A piece is back, but the count that fell with the stock hasn't risen by itself.
  await tap('确认购买')
  await see('最少选择一件')
})

test('the address that is picked counts for this purchase alone', async () => {
  // Left from an earlier purchase, and not to be taken for this one: his usual address shows.
  storage.set('usedConfirmAddresss', { id: 1, receiveName: '以前的' })
  await openPurchase()
  await see('王建国')
  await pushPage('/pages/system/about')
  storage.set('usedConfirmAddresss', { id: 2502, receiveName: '陈师傅', address: '门卫代收' })
  await back()
  await see('陈师傅')
  await pushPage('/pages/system/about')
  // It has been deleted there.
  storage.remove('usedConfirmAddresss')
  await back()
  await see('王建国')
  // What is stored as the purchase closes has to go with it.
  storage.set('usedConfirmAddresss', { id: 2502 })
  await back()
  await vi.waitFor(() => expect(storage.get('usedConfirmAddresss')).toBeUndefined())
})

test('whoever has to log in again finds his purchase as it was', async () => {
  const sandbox = await openPurchase(several)
  await tap('增加购买')
  await pushPage('/pages/system/about')
  storage.set('usedConfirmAddresss', { id: 2502, receiveName: '陈师傅' })
  await sandbox.expireTokens({ mobile: '13800000001' })
  expectRefusal('usedConfirm.getCreateOrderGetGoodsInfoDetail')
  expectRefusal('usedConfirm.getReceiveAddressInfo')
  await back()
  await see('下一步')
  // Logging in anew must not cost him the address and the two pieces chosen before.
  useUserStore().acceptToken((await sandbox.signIn({ mobile: '13800000001' })).access_token)
  await pushPage({ path, query: { id: several.goodsId } })
  await see('陈师傅')
  expect(((await see('购买数量', 'input')) as HTMLInputElement).value).toBe('2')
})

test('a price that rises while the buyer reads the notice is not paid unseen', async () => {
  const sandbox = await openPurchase(usedExamples.own, '13800000002')
  const token = getToken()
  await tap('确认购买')
  await see(/付款前请务必自行与卖方确认/)
  // The seller's token is borrowed for the price change. The buyer's has to be back before the
  // page shows itself again, or it would load as the seller.
  setToken((await sandbox.signIn({ mobile: '13800000001' })).access_token)
  await $http('releaseList.changeGoodsAmount', { goodsId: usedExamples.own.goodsId, salePrice: 999 })
  setToken(token)
  // Hiding and showing the app makes the page load the price anew, beneath the notice that is
  // still open.
  updateShown(false)
  updateShown(true)
  await see(/999/)
  await tap('确认')
  await see('金额已变化，请核对后提交')
  await agree()
  await openedWith(payment)
})

test('an address without a street shows as it is', async () => {
  await openPurchase()
  storage.set('usedConfirmAddresss', { id: 2502, receiveName: '陈师傅', addressCountyName: '永康市' })
  await pushPage('/pages/system/about')
  await back()
  await see('陈师傅')
  await see('永康市')
})

test('without an address nothing is ordered', async () => {
  await openPurchase(last, '13800000005')
  await see('请选择收货地址')
  await tap('确认购买')
  await see('暂无地址，请选择地址再下单')
})

test('nobody pays too late, and who tries is told', async () => {
  const sandbox = await openPurchase(several)
  await agree()
  const { orderId = '' } = await openedWith(payment)
  await tap('确认支付')
  await see('立即支付')
  await sandbox.endUsedPayTime({ mobile: '13800000001', side: 'bought', id: Number(orderId), seconds: 0 })
  // An order of which nothing is known isn't paid.
  await sandbox.fail({ key: 'bought.getSecOrderDetailInfo', how: 'nothing found' })
  await tap('立即支付')
  await see('订单有变化，没有扣款')
  await tap('返回五金Quellan')
  await see('已超时')
  expectRefusal('usedConfirm.secBuyerWechatPay')
  await tap('确认支付')
  await see('订单已关闭，无法支付')
  expect(currentPath()).toBe(payment)
  // The waiting notice has to go even though the payment was refused.
  await seeNot('请稍后...')

  // Whoever comes from his orders finds there that this one has closed itself.
  await back()
  const changed = vi.fn()
  onTestFinished(events.on('updateBoughtListItem', changed))
  // Opened anew with a closed order, the page tells the list by itself, without a tap.
  await pushPage({ path: payment, query: { orderId, orderNo: '' } })
  await expect.poll(() => changed.mock.calls).toContainEqual([{ id: orderId }])
})
