/*
 * Plays whole stories on the lists and detail pages of used orders, for the buyer and for the
 * seller. A test opens a page in the sandbox, taps through a step, and has the sandbox fail a
 * call, move an order or end the login in between. What is then checked is mostly that the list
 * agrees with the back end again, even when the page never got a proper answer. Pages pile up on a
 * stack, so a list may be covered by a details page and still has to follow.
 */
import { screen, within } from '@testing-library/dom'
import { expect, test } from 'vitest'
import { useUserStore } from '@/norvane-df/store'
import { hideToast, pageStack, pushPage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import {
  addPhoto,
  currentPath,
  expectRefusal,
  openPage,
  scrollToEnd,
  see,
  seeNot,
  tap,
  type,
} from '@/testing'

const bought = '/pages/module/usedBought/index'
const sold = '/pages/module/usedSold/index'
const mobile = '13800000001'

/** The rows of the list that the user sees. */
const rows = () => [...document.querySelectorAll('.page:not(.covered) li .card')]
/**
 * The lists load and change after a tap has returned, so counts and rows are polled instead of
 * read once.
 */
const count = (expected: number) => expect.poll(() => rows().length).toBe(expected)
const firstRow = () => expect.poll(() => rows()[0]?.textContent)
const openPages = () => pageStack.map(({ row }) => row.path)

test('a buyer closes an order in the list, though the answer gets lost, and the next one moves up', async () => {
  const sandbox = await openPage(bought)
  await tap('待支付')
  await firstRow().toContain('立即支付')
  const first = rows()[0].textContent
  await tap('更多')
  await tap('关闭订单')
  await see('确认关闭这个订单？')
  // A tab has the same name.
  ;(await see('取消', '.van-dialog *')).click()
  // With a lost answer the order is closed all the same, so the page has to find that out without
  // being told.
  await sandbox.fail({ key: 'bought.closeOrder', how: 'lost answer', times: 1 })
  await tap('关闭订单')
  await tap('确定')
  await seeNot('确认关闭这个订单？')
  await firstRow().not.toBe(first)
  // Ten rows again means that the gap was filled from the next page. Scrolling then brings the
  // last two, and a row that was skipped or loaded twice would change the 12.
  await count(10)
  scrollToEnd()
  await count(12)
})

test('an order that closes itself while its page is open has left the unpaid ones', async () => {
  const sandbox = await openPage(bought)
  await tap('待支付')
  await firstRow().toContain('立即支付')
  const first = rows()[0].textContent
  // Two seconds are left to pay, which the page rounds up to 1 minute. They run out while the
  // details are open.
  const { id } = await sandbox.endUsedPayTime({ mobile, side: 'bought', seconds: 2 })
  await pushPage({ path: '/pages/module/usedBought/details', query: { id } })
  await see(/^1\s分钟后自动关闭订单/)
  // The list lies under the details page now, so it is looked up by .covered, which rows() leaves
  // out.
  await expect.poll(() => document.querySelector('.page.covered li .card')?.textContent).not.toBe(first)
})

test('what has arrived is received, then deleted, and the list follows', async () => {
  const sandbox = await openPage(bought)
  await type('搜索你要的宝贝', '没有这个')
  const { id } = await sandbox.findUsedOrder({ mobile, side: 'bought', status: 'wait_sign' })
  await pushPage({ path: '/pages/module/usedBought/details', query: { id } })
  await tap('确认收货')
  await see('确认宝贝已经收到吗？')
  // Here the step doesn't take effect, unlike with a lost answer: the test itself moves the order
  // on further down.
  await sandbox.fail({ key: 'bought.signOrder', how: 'no answer', times: 1 })
  await tap('确定')
  await see('无法连接到服务器！')
  const looks = () => sandbox.calls({ key: 'bought.getSecOrderDetailInfo' })
  // One look came from opening the page, the second from the failed step, after which the page
  // checks where the order stands.
  await expect.poll(looks).toHaveLength(2)
  // It had arrived, only later.
  await sandbox.moveUsedOrder({ mobile, side: 'bought', step: 'receive', id })
  hideToast()
  // The order is already received by now, so confirming once more is refused. The page still has
  // to end at 交易完成, without showing the refusal.
  expectRefusal('bought.signOrder')
  // He thinks it over.
  await tap('取消')
  await seeNot('确认宝贝已经收到吗？')
  await tap('确认收货')
  await tap('确定')
  await see('交易完成')
  await tap('删除订单')
  await see('确定删除订单？')
  // It would come once the step no longer covers the page.
  await new Promise(resolve => setTimeout(resolve, 200))
  expect(screen.queryByText('订单不是待收货状态')).toBeNull()
  await sandbox.fail({ key: 'bought.delOrder', how: 'lost answer', times: 1 })
  await tap('确认')
  await see('操作成功')
  await expect.poll(currentPath).toBe(bought)
  // The words that stand in the field haven't been searched for yet.
  await count(10)
  await tap('搜索')
  await see('没有找到符合条件的订单')
})

test('a seller changes a price, and sends what has been paid for', async () => {
  const sandbox = await openPage(sold)
  await tap('改价')
  await tap('确定')
  await see('请先输入价格')
  for (const key of '0.') await tap(key)
  await tap('确定')
  await see('商品价格不能为0')
  // The keypad already holds "0.", so the second point has to be ignored for the price to become
  // 0.5.
  for (const key of '.5') await tap(key)
  await sandbox.fail({ key: 'changeOrderAmount', how: 'code -1', times: 1 })
  await tap('确定')
  await see('操作失败')
  await tap('确定')
  await see('操作成功')
  await firstRow().toContain('¥0.5')

  await sandbox.moveUsedOrder({ mobile, side: 'sold', step: 'pay' })
  await tap('待发货')
  await firstRow().toContain('我已发货')
  const first = rows()[0].textContent
  await tap('我已发货')
  await tap('物流')
  await type('请输入物流单号', 'DB1')
  await type('请输入物流公司', '德邦')
  const send = async () => (await see('我已发货', '.van-popup *')).click()
  await send()
  await see('请输入联系电话')
  // The back key doesn't drop a half-filled form at once, but asks first.
  void pressBackKey()
  await tap('继续填写')
  // Changing to 快递 keeps the number and the company typed under 物流, and the phone number is no
  // longer asked for. That is why DB1 is expected in the body below.
  await tap('快递')
  await addPhoto(/邮寄宝贝照片/)
  await see('查看图片')
  await sandbox.fail({ key: 'deliveryOrder', how: 'lost answer', times: 1 })
  await send()
  await seeNot('填写邮寄信息')
  // Once sent, the order leaves the 待发货 tab, so another row comes first even though the answer was
  // lost.
  await firstRow().not.toBe(first)
  await seeNot('无法连接到服务器！')
  await see('操作成功')
  const [{ body }] = await sandbox.calls({ key: 'deliveryOrder' })
  expect(body).toMatchObject({
    sendGoodsWay: 2,
    logisticsCompanyNo: 'DB1',
    logisticsGoodsImgIds: [expect.any(Number)],
  })
})

test('a login that ends while a parcel is filled in takes nothing of it, and gives it to no other order', async () => {
  const sandbox = await openPage(sold)
  await tap('待发货')
  await tap('我已发货')
  await tap('快递')
  await type('请输入快递单号', 'SF1')
  await type('请输入快递公司', '顺丰')
  await sandbox.expireTokens({ mobile })
  expectRefusal('deliveryOrder')
  ;(await see('我已发货', '.van-popup *')).click()
  await see('下一步')

  // Signs in through the store instead of the login page, then opens the list anew, so what was
  // typed must have outlived the page.
  useUserStore().acceptToken((await sandbox.signIn({ mobile })).access_token)
  await pushPage(sold)
  await tap('待发货')
  await count(10)
  const numberIn = async (row: number) => {
    within(rows()[row] as HTMLElement)
      .getByText('我已发货')
      .click()
    return ((await screen.findByPlaceholderText('请输入快递单号')) as HTMLInputElement).value
  }
  // The other order is opened first on purpose: it must not get SF1, and opening and closing its
  // form must not cost the first order what was kept for it.
  expect(await numberIn(1)).toBe('')
  await tap('关闭')
  await seeNot('填写邮寄信息')
  expect(await numberIn(0)).toBe('SF1')
})

// The last column is the whole page stack afterwards: 逛逛 leaves nothing but the home page, while
// 发布 opens on top of the list.
test.each([
  [bought, '逛逛', ['/pages/module/usedHome/index']],
  [sold, '发布', [sold, '/pages/module/usedReleaseGoods/publish']],
] as const)('whoever has nothing on %s is led on by "%s"', async (path, link, pages) => {
  await openPage(path, { as: '13800000005' })
  await tap(link)
  await expect.poll(openPages).toEqual(pages)
})

test('an order that is only looked at has no controls', async () => {
  const sandbox = await openPage(sold)
  const { id } = await sandbox.findUsedOrder({ mobile, side: 'sold', status: 'wait_sign' })
  await pushPage({ path: '/pages/module/usedSold/details', query: { id, preview: true } })
  await see('查看')
  await seeNot('联系买家')
})
