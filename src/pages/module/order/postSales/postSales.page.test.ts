/*
 * Walks through the pages of after-sales cases as a buyer does, by tapping and typing, against a
 * sandbox that plays the back end. The sandbox can lose, delay or fail the next requests of a
 * given key, and it records the calls, so the tests can prove that something was sent once or that
 * a list was loaded again. A failure has to be set before the tap that causes the request, and
 * after earlier requests of the same key are through. openApplication and openCase bring a test to
 * its starting page; drafts are read from storage by the id of the order or case.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { $http } from '@/norvane-df/request'
import { events, pageStack, pushPage, relaunch, storage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { getManifest } from '@/shell/table'
import { addPhoto, currentPath, openPage, scrollToEnd, see, seeNot, tap, type, whenFree } from '@/testing'
import { filledOrder } from '@/util/filledOrders'
import { emptyApplication, requestOf, type Application } from './application'

const area = '/pages/module/order/postSales'
const mobile = '13800000001'

/**
 * Fills in neither a count nor an amount, which the tests set themselves. It ends when the added
 * picture can be seen, so that nothing is sent without it.
 */
async function fillIn() {
  await tap('仅退款')
  await tap('请选择售后原因')
  await tap('商品破损')
  await tap('确定')
  await type('您的留言不超过150字', '外壳裂了')
  await addPhoto('添加图片')
  await see('查看图片')
}

/** Opens the application for a goods of an order that has arrived, and fills in all but how many are broken. */
async function openApplication(kinds = 1) {
  // This page stays beneath the application, so a test can tell by the current path that the buyer
  // has left.
  const sandbox = await openPage('/pages/system/system')
  const { rows } = await $http(
    'order.getBuyerOrderInventedList',
    { buyerOrderStatus: 25 },
    { pageNum: 1, pageSize: 50 },
  )
  // Takes the first part of an order that has no case yet and at least as many goods as wanted.
  // Family orders yield an empty list and so drop out. If the sandbox has no such part, the next
  // statement throws.
  const order = rows
    .map(filledOrder)
    .flatMap(whole => (whole.buyerFamilyFlag ? [] : whole.inventedShopListDtos))
    .find(
      part =>
        Number(part.isApplyAftersalesOrder) === 0 &&
        Number(part.orderType) === 1 &&
        part.orderGoodsInfoDtoList.length >= kinds,
    )!
  const { orderId, orderNo, orderGoodsInfoDtoList: lines } = order
  // Tests use this again to come back to the same order; the place says which of its goods the
  // page starts with.
  const open = (place = 0) =>
    pushPage({ path: `${area}/apply`, query: { orderId, orderNo, goodsSkuId: lines[place].goodsSkuId } })
  await open()
  await fillIn()
  return { sandbox, orderId, orderNo, lines, open }
}

/**
 * Returns right after the click, without waiting for an answer, so that a test can act while the
 * request is under way.
 */
const send = async () => (await see('申请售后', 'button *')).click()
const answered = () => whenFree('申请售后')

test('a complaint leads to the list of cases, and the list of orders hears of it', async () => {
  const { sandbox, orderId, orderNo, open } = await openApplication()
  const changed = vi.fn()
  // The listener is given up when the test ends, so it can't hear the events of later ones.
  onTestFinished(events.on('updateOrderListItemByOrderNo', changed))
  await send()
  // The page has chosen the goods by itself, but its count is still to be filled in, so nothing is
  // sent yet.
  await see('选择的第1件商品售后数量错误!')

  await tap('已选择1 件商品')
  await tap('确定')
  await see('售后数量', '[aria-invalid=true]')
  await type('售后数量', '1')
  await see('售后数量', '[aria-invalid=false]')
  await tap('确定')
  await type(/^申请金额/, '0.5')
  // Whoever has to log in again finds what he had filled in, with the goods, their counts and amounts.
  events.emit('userLogOut')
  // Since the log-out was announced before, the draft outlives this relaunch. Further down the
  // same relaunch without that event leaves no draft.
  await relaunch('/pages/system/system', { force: true })
  await open()
  await tap('已选择1 件商品')
  expect(await see('售后数量', 'input')).toHaveProperty('value', '1')
  expect(await see(/^申请金额/, 'input')).toHaveProperty('value', '0.5')
  await pressBackKey()
  // So does whoever comes back after his phone has ended the app, be it by the button of the whole order.
  const key = `aftersales-${orderId}`
  // A forced relaunch clears the draft, as the check below confirms, whereas an app ended by the
  // phone would have kept it. Copying it first and putting it back afterwards imitates that.
  const draft = storage.get(key)
  await relaunch('/pages/system/system', { force: true })
  expect(storage.get(key)).toBeUndefined()
  storage.set(key, draft)
  await pushPage({ path: `${area}/apply`, query: { orderId, orderNo } })
  await see('已恢复上次填写的内容，请核对')
  expect(await see('您的留言不超过150字')).toHaveProperty('value', '外壳裂了')
  expect(await see(/^申请金额/, 'input')).toHaveProperty('value', '0.5')
  // He doesn't complain twice either when it ends while nobody knows whether the complaint has arrived.
  await sandbox.fail({ key: 'order.create', how: 'lost answer', times: 1 })
  const claimable = 'order.allowApplyAftersalesGoods'
  // One call for each of the three openings so far. Waiting for them makes sure that the failures
  // set next hit the requests after sending, not the loading of the page.
  await expect.poll(() => sandbox.calls({ key: claimable })).toHaveLength(3)
  // Neither the look for it nor what follows that.
  await sandbox.fail({ key: claimable, how: 'no answer', times: 2 })
  await send()
  await see('无法连接到服务器！')
  await answered()
  // Copied after sending this time, so it holds what the page has stored by then. With it put
  // back, sending again must find the case that has arrived: order.create is still counted once at
  // the end.
  const sent = storage.get(key)
  await relaunch('/pages/system/system', { force: true })
  storage.set(key, sent)
  await open()
  // Whoever left now wouldn't hear what has become of it.
  await see('已选择1 件商品')
  await sandbox.fail({ key: claimable, how: 'slow', ms: 1000, times: 1 })
  await send()
  await pressBackKey()
  await vi.waitFor(() => expect(currentPath()).toBe(`${area}/list`))
  expect(await sandbox.calls({ key: 'order.create' })).toHaveLength(1)
  // The list has taken the place of the application, above the page of the start.
  expect(pageStack).toHaveLength(2)
  expect(changed.mock.calls).toEqual([[orderNo]])
  await see('待审核')
})

test('the goods that the page chooses by itself is no draft', async () => {
  const { orderId, open } = await openApplication()
  const key = `aftersales-${orderId}`
  expect(storage.get(key)).toMatchObject({ fields: { applyRemark: '外壳裂了' } })
  // Not awaited: the tap that follows answers the question raised by going back.
  void pressBackKey()
  await tap('离开')
  await expect.poll(currentPath).toBe('/pages/system/system')
  await open()
  await see('已选择1 件商品')
  // Leaving has dropped the old draft, and the page's own choice of goods hasn't made a new one.
  // The count typed below does, and is kept as the number 1.
  expect(storage.get(key)).toBeUndefined()
  await tap('已选择1 件商品')
  await type('售后数量', '1')
  await tap('确定')
  await expect.poll(() => storage.get(key)).toMatchObject({ fields: { lines: [{ claimedCount: 1 }] } })
})

test('nobody loses the kind of his complaint without being asked', async () => {
  const { open } = await openApplication()
  void pressBackKey()
  await tap('离开')
  // Leaving once gives an empty form, so the kind chosen next is the only thing that can raise the
  // question.
  await expect.poll(currentPath).toBe('/pages/system/system')
  await open()
  await tap('仅退款')
  void pressBackKey()
  await see('填写的内容还没有提交，确定离开吗？')
})

test('who leaves a complaint without an answer, and makes another, sees the first one', async () => {
  const { sandbox, open } = await openApplication()
  const choose = async (count: string) => {
    await tap('已选择1 件商品')
    await type('售后数量', count)
    await tap('确定')
  }
  await choose('1')
  // The complaint arrives but its answer is lost, and the look for it gets no answer either. The
  // page therefore can't know what has become of it.
  await sandbox.fail({ key: 'order.create', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'order.allowApplyAftersalesGoods', how: 'no answer', times: 1 })
  await send()
  await see('无法连接到服务器！')
  await answered()
  void pressBackKey()
  await tap('离开')
  await vi.waitFor(() => expect(currentPath()).toBe('/pages/system/system'))
  await open()
  await fillIn()
  // Another count than the first time, yet it is still about the same goods. The buyer is led to
  // the first case and order.create stays at one call.
  await choose('2')
  await send()
  await see('该订单已申请售后，请核对')
  expect(currentPath()).toBe(`${area}/list`)
  expect(await sandbox.calls({ key: 'order.create' })).toHaveLength(1)
})

test('a complaint about another goods of the order is sent, whatever has become of the first one', async () => {
  // Needs an order with two goods at least, as the second complaint is about another one.
  const { sandbox, open } = await openApplication(2)
  const complain = async () => {
    await tap('已选择1 件商品')
    await type('售后数量', '1')
    await tap('确定')
    await send()
  }
  await sandbox.fail({ key: 'order.create', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'order.allowApplyAftersalesGoods', how: 'no answer', times: 1 })
  await complain()
  await see('无法连接到服务器！')
  await answered()
  void pressBackKey()
  await tap('离开')
  await vi.waitFor(() => expect(currentPath()).toBe('/pages/system/system'))
  // Starts with the second goods. Unlike in the test before, the unanswered complaint is about
  // something else, so this one goes out and order.create is called twice.
  await open(1)
  await fillIn()
  await complain()
  await vi.waitFor(() => expect(currentPath()).toBe(`${area}/list`))
  expect(await sandbox.calls({ key: 'order.create' })).toHaveLength(2)
})

test('whoever has claimed all of an order already is told so', async () => {
  const { orderId, orderNo, lines, open } = await openApplication()
  // The draft supplies the kind, reason, remark and photo, so that the request made by hand below
  // is a complete one.
  const { fields } = storage.get<{ fields: Application }>(`aftersales-${orderId}`)!
  // Claims each line with its full count, which leaves nothing to claim.
  const aftersalesGoodsList = lines.map(({ goodsId, goodsSkuId, goodsCount }) => ({
    goodsId,
    goodsSkuId,
    goodsCount,
    applyAmount: 0.1,
  }))
  // The total has to go with the lines: two of them at 0.1 make 0.2.
  const applyAmount = 0.1 * lines.length
  // The empty application comes first, so it only fills in what the draft lacks.
  const filled = { ...emptyApplication(), ...fields }
  const request = { ...requestOf({ orderId, orderNo }, filled), applyAmount, aftersalesGoodsList }
  await $http('order.create', request)
  // The page has to be opened anew to learn that nothing is left to claim.
  await relaunch('/pages/system/system', { force: true })
  await open()
  await tap('请选择售后商品')
  await see('该订单没有可申请售后的商品')
})

test('a complaint that is refused can be corrected, by what can still be claimed then', async () => {
  const { sandbox, orderId, orderNo, lines } = await openApplication()
  // Claims the full count, so that a single unit claimed elsewhere is enough to make it too many.
  const [{ goodsId, goodsSkuId, goodsCount }] = lines
  await tap('已选择1 件商品')
  await type('售后数量', String(goodsCount))
  await tap('确定')
  const { fields } = storage.get<{ fields: Application }>(`aftersales-${orderId}`)!

  // Another phone is faster.
  const aftersalesGoodsList = [{ goodsId, goodsSkuId, goodsCount: 1, applyAmount: 0.1 }]
  const request = requestOf({ orderId, orderNo }, fields)
  // Goes past the page, which still knows the old count. Of 3 units 2 are left then, and the
  // complaint about 3 is refused.
  await $http('order.create', { ...request, aftersalesGoodsList, applyAmount: 0.1, returnBeanCount: 0 })
  await send()
  await see('申请数量不能超过可售后数量')
  await tap('已选择1 件商品')
  // The picker shows the count as loaded again after the refusal. The \D keeps a 2 from matching
  // the beginning of 20.
  await see(new RegExp(`可售后:${goodsCount - 1}\\D`))
  await type('售后数量', String(goodsCount - 1))
  await tap('确定')
  // It arrives, but the list can't be opened.
  vi.spyOn(getManifest(), 'componentAt').mockRejectedValueOnce(new Error('offline'))
  await send()
  await see(/页面没有打开/)
  // Even a changed remark must not make a second case once the complaint has arrived.
  await type('您的留言不超过150字', '外壳裂了，漏水')
  await send()
  await see('该订单已申请售后，请核对')
  expect(currentPath()).toBe(`${area}/list`)
  // Counts the request made by hand, the refused one and the one that arrived. The last tap on the
  // button has added none.
  expect(await sandbox.calls({ key: 'order.create' })).toHaveLength(3)
})

/** Opens a case out of the list. */
async function openCase(wanted: { type: number; state: number; sellerType?: number }) {
  // The list is opened first and lies beneath the case, so one listing has been counted when a
  // test begins.
  const sandbox = await openPage(`${area}/list`)
  await see(/^售后类型/)
  const { orderAftersalesId, orderAftersalesNo } = await sandbox.findCase({ mobile, ...wanted })
  const open = () => pushPage({ path: `${area}/details`, query: { orderAftersalesId } })
  await open()
  // Tells how often the list has been requested. Tests compare it to see whether coming back has
  // loaded the list again.
  const listings = async () => (await sandbox.calls({ key: 'order.aftersales' })).length
  return { sandbox, orderAftersalesId, orderAftersalesNo, listings, open }
}

test('goods go back in parcels, and others come in exchange', async () => {
  const { sandbox, orderAftersalesId, orderAftersalesNo, listings, open } = await openCase({
    type: 7,
    state: 10,
  })
  await tap('去返货')
  // A code of 42 characters, which has to turn up whole among the details of the shipment at the
  // end.
  const code = `ZT${'1'.repeat(40)}`
  await tap('扫描快递单号')
  await tap('允许')
  await type('也可以输入码上的编号', code)
  ;(await see('确定', '.scanner *')).click()
  await type('请输入快递公司', '中通快递')
  await tap('添加包裹')
  // Whoever has to log in again finds the parcels as he left them.
  events.emit('userLogOut')
  await relaunch(`${area}/list`, { force: true })
  await open()
  await tap('去返货')
  expect(await see('请输入快递公司', 'input')).toHaveProperty('value', '中通快递')
  // So does whoever comes back after his phone has ended the app.
  const key = `returnParcels-${orderAftersalesId}`
  // The same imitation of an app ended by the phone as for the application: the draft is copied
  // before the relaunch and put back after it.
  const draft = storage.get(key)
  await relaunch(`${area}/list`, { force: true })
  storage.set(key, draft)
  await open()
  await tap('去返货')
  expect(await see('请输入快递公司', 'input')).toHaveProperty('value', '中通快递')
  // Removes one of the two parcels, so the later message speaks of the first. Going back then
  // asks, as the other is still unsent.
  await tap('删除包裹')
  await pressBackKey()
  await tap('继续填写')
  await addPhoto(/邮寄面单照片/)
  await see('查看图片')
  await tap('确定')
  // The photo of the waybill is there and that of the goods isn't, so gapOf names the latter, and
  // nothing is sent.
  await see('请上传第1个包裹的邮寄宝贝照片')
  await addPhoto(/邮寄宝贝照片/)
  await vi.waitFor(() => expect(document.querySelectorAll('[aria-label="查看图片"]')).toHaveLength(2))
  await tap('确定')
  await see('操作成功')
  await tap('返货邮寄信息')
  await see(code)
  await tap('我知道了')

  // The sandbox plays the seller, who sends the exchanged goods.
  await sandbox.moveCase({ mobile, step: 'sendAgain', orderAftersalesNo })
  const before = await listings()
  await pressBackKey()
  // The case has changed, so going back must request the list exactly once more.
  await vi.waitFor(async () => expect(await listings()).toBe(before + 1))
  await open()
  await see('确认签收')
  // What has been signed for isn't offered again because the page couldn't be brought up to date.
  await sandbox.fail({ key: 'order.aftersalesdetail', how: 'HTTP 500', times: 1 })
  // The failure is set once the page has loaded, so it hits the update after signing. The page
  // then offers to load again instead of the button for signing.
  await tap('确认签收')
  await tap('确认')
  await see('操作成功')
  await tap('重新加载')
  await see('换货完成')
})

test('who has only looked at a case finds the list as it was', async () => {
  const { listings } = await openCase({ type: 2, state: 7, sellerType: 2 })
  await see('商家拒绝了售后申请')
  await tap('售后记录')
  await see(/^审核说明/)
  await pressBackKey()
  await pressBackKey()
  await see('退款/售后')
  // Two steps back through record and details, and still just the first listing: nothing was
  // changed.
  expect(await listings()).toBe(1)
})

test('a step whose answer gets lost shows on the page of the case and in the list', async () => {
  const { sandbox, listings } = await openCase({ type: 1, state: 5 })
  await sandbox.fail({ key: 'order.aftersalescancel', how: 'lost answer', times: 1 })
  await tap('取消售后')
  await tap('确定')
  // With the answer lost, the page must find out by itself that the case was cancelled, and show
  // neither the question nor an error any more.
  await see('已取消')
  await seeNot('是否确认取消售后')
  await seeNot('无法连接到服务器！')
  await pressBackKey()
  await vi.waitFor(async () => expect(await listings()).toBe(2))
})

test.each([
  ['asked', 'slow'],
  ['asked without an answer', 'lost answer'],
] as const)('the platform is %s once about a refused case', async (_, how) => {
  const { sandbox } = await openCase({ type: 2, state: 7, sellerType: 2 })
  const key = 'order.addPlatformIntervention'
  await sandbox.fail({ key, how, ms: 0, times: 1 })
  await tap('平台介入')
  // The button itself is kept, so that both clicks reach it even if the dialog changes after the
  // first. One call must come of them, whether the answer arrives or gets lost.
  const button = (await see('确定')).closest('button')!
  for (let taps = 0; taps < 2; taps++) button.click()
  if (how === 'slow') await see('申请成功')
  await see('买家申请平台介入')
  await seeNot('平台介入')
  await seeNot('无法连接到服务器！')
  expect(await sandbox.calls({ key })).toHaveLength(1)
})

test('a change leaves the user where he is in a long list of cases', async () => {
  await openPage(`${area}/list`)
  const cards = () => document.querySelectorAll('.case-card')
  await see(/^售后类型/)
  scrollToEnd()
  // Scrolling to the end has brought the list to 20 cards. They must all still be there after the
  // cancellation, with the state of the changed one brought up to date.
  await vi.waitFor(() => expect(cards()).toHaveLength(20))
  await tap('取消售后')
  await tap('确定')
  await see('取消成功')
  await see('已取消', '.state')
  expect(cards()).toHaveLength(20)
})

test('a cancelled case leads back to the list, which another tab frees from its filter', async () => {
  const { sandbox } = await openCase({ type: 1, state: 5 })
  await tap('取消售后')
  await tap('确定')
  await see('取消成功')
  await see('退款/售后')
  await tap('筛选')
  await type('请输入商品名称', '没有这种东西')
  await tap('确定')
  await see('没有找到符合条件的售后单')
  // Another tab has to drop the typed name of the goods; otherwise the list would stay empty.
  await tap('已取消')
  await see('已取消', '.state')
  // The last request shows what the tab asks for: state 20 and an empty title.
  const [{ body }] = (await sandbox.calls({ key: 'order.aftersales' })).slice(-1)
  expect(body).toMatchObject({ buyerAftersalesOrderStatus: 20, goodsTitle: '' })
})
