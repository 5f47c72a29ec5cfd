/*
 * Plays a buyer in a live room while the sandbox plays the back end. Where a running show is
 * needed, enter() opens the room, waits until messages get through, and hands out tell to send
 * further ones and sent to read what the app has asked for. The tests then make calls fail or
 * slow, move the show on or cut the connection, and look at the page, the recorded calls and the
 * events for the windows. Checks that something did not happen need a later sign to wait for
 * first, or they would pass too early.
 */
import '@/norvane-df/utils/im/testWorker'
import { expect, onTestFinished, test, vi } from 'vitest'
import { LiveRoomMessageType as Type, type LiveRoomGoods } from '@/api/records/live'
import { $http } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { back, events, hideWindow, isWindowShown, pushPage, relaunch } from '@/shell'
import { currentPath, expectRefusal, openedWith, openPage, see, seeNot, tap, type } from '@/testing'
import { allCallsEnded } from '@/testing/window'

const path = '/pages/module/live/live'
const activityId = 901

/** Opens the room of a show that is running, and waits until its messages arrive. */
async function enter() {
  const sandbox = await openPage({ path, query: { activityId } })
  const tell = (kind: Type, data: unknown = {}, userNick?: string) =>
    sandbox.tellShow({ activityId, message: { type: kind, data, senderInfo: { userNick } } })
  // A message that is told before the room listens doesn't show, so the comment is repeated until
  // one is drawn. Several of them may therefore stand in the list.
  await vi.waitUntil(
    async () => {
      await tell(Type.comment, { name: '13800000002', message: '大家好', date: 1 })
      return document.querySelector('.comments p')
    },
    { timeout: 30_000 },
  )
  const sent = async (key: Parameters<typeof expectRefusal>[0]) =>
    (await sandbox.calls({ key })).map(({ body }) => body)
  return { sandbox, tell, sent }
}

/** How often the app has asked for the room. */
const loadsOf = async (sandbox: Awaited<ReturnType<typeof openPage>>) =>
  (await sandbox.calls({ key: 'live.getLivePullUrl' })).length

/** What the room tells a window. */
function hearEvent(name: 'couponFlag' | 'goodsDetail' | 'goodlist') {
  const told = vi.fn<(payload: unknown) => void>()
  // The listener goes when the test ends, or it would go on hearing the events of later tests.
  onTestFinished(events.on(name, told))
  return told
}

test('a comment comes back to everybody, and stays typed until it has been sent', async () => {
  const { sandbox } = await enter()
  await see('138****0002')
  await tap('说点什么...')
  await type('请输入内容', '多少钱一箱')
  // Only the first attempt fails, so the second tap sends the same text without typing it again.
  await sandbox.fail({ key: 'live.sendLiveMessage', how: 'no answer', times: 1 })
  await tap('提交')
  await see('请求失败')
  expect(await see('请输入内容', 'input')).toHaveProperty('value', '多少钱一箱')
  await tap('提交')
  await see(/多少钱一箱/)
  expect(document.querySelector('input')).toHaveProperty('value', '')
})

test('a comment that only lacks its answer is there, and need not be sent again', async () => {
  const { sandbox, sent } = await enter()
  await tap('说点什么...')
  await type('请输入内容', '多少钱一箱')
  // Here the back end takes the comment and only the answer is missing. The field empties and no
  // failure is told, since the comment itself comes back through the room.
  await sandbox.fail({ key: 'live.sendLiveMessage', how: 'lost answer', times: 1 })
  await tap('提交')
  await see(/多少钱一箱/, 'p')
  await expect.poll(() => document.querySelector('input')!.value).toBe('')
  await seeNot('请求失败')
  expect(await sent('live.sendLiveMessage')).toHaveLength(1)
})

test('a comment is sent once, however often the key of the keyboard is touched', async () => {
  const { sandbox, sent } = await enter()
  await tap('说点什么...')
  await type('请输入内容', '有现货吗')
  // The 300 ms keep the first call open while the second submit comes. Submitting the form stands
  // for the key of the keyboard, which doesn't go through the button.
  await sandbox.fail({ key: 'live.sendLiveMessage', how: 'slow', ms: 300, times: 1 })
  const { form } = (await see('请输入内容', 'input')) as HTMLInputElement
  form!.requestSubmit()
  form!.requestSubmit()
  await see(/有现货吗/, 'p')
  expect(await sent('live.sendLiveMessage')).toHaveLength(1)
})

test('likes are reported together, and those that were lost with the next ones', async () => {
  const { sandbox, sent } = await enter()
  // The report of three likes is refused, so the next one carries them too: 3 + 1 = 4.
  await sandbox.fail({ key: 'live.sendLiveLike', how: 'code -1', times: 1 })
  const like = await see('点赞')
  for (let taps = 0; taps < 3; taps++) like.click()
  await expect.poll(() => sent('live.sendLiveLike')).toMatchObject([{ likeCount: 3 }])
  like.click()
  await expect.poll(() => sent('live.sendLiveLike')).toMatchObject([{ likeCount: 3 }, { likeCount: 4 }])

  const picture = document.querySelector('.like-layer')!
  // Three touches of the picture make two likes. That the report says 2 and not 6 also shows that
  // the four before it are settled.
  for (let touches = 0; touches < 3; touches++) picture.dispatchEvent(new Event('pointerdown'))
  await expect.poll(async () => (await sent('live.sendLiveLike')).at(-1)).toMatchObject({ likeCount: 2 })
})

test('a benefit is checked once, and opens its window only for somebody who is still there', async () => {
  const { sandbox } = await enter()
  const told = hearEvent('couponFlag')
  const checks = async () =>
    (await sandbox.calls({ key: 'live.couponpreVerify' })).map(({ status }) => status)
  // Its code is to be there when it opens the second time.
  await pushPage('/pages/module/order/order')
  await back()

  // The second click and the way to another page both fall into this second, while the check is
  // still open.
  await sandbox.fail({ key: 'live.couponpreVerify', how: 'slow', ms: 1000, times: 1 })
  const coupon = await see('领优惠券')
  coupon.click()
  coupon.click()
  await pushPage('/pages/module/order/order')
  // One entry means that the second click asked for nothing; 200 means that the answer has come
  // while another page was on top.
  await expect.poll(checks).toEqual([200])
  await back()
  expect(told).not.toHaveBeenCalled()

  coupon.click()
  await expect.poll(() => isWindowShown('couponModal')).toBe(true)
  // This compares the whole list of calls, so a late event from the first check would fail here as
  // well.
  expect(told.mock.calls).toMatchObject([[{ canGetFlag: 1, data: { id: 7411 } }]])
})

test('the goods of the show open once, also for somebody who has claimed something', async () => {
  await enter()
  const told = hearEvent('goodlist')
  // Going away and back shows the page a second time. A listener added at each showing would then
  // open the goods twice.
  await pushPage('/pages/module/order/order')
  await back()
  for (const open of [() => tap('商品'), () => events.emit('goGoods')]) {
    await open()
    expect(isWindowShown('goodsList')).toBe(true)
    // The number has become a string on its way through the page's query.
    expect(told.mock.calls).toEqual([[{ activityId: String(activityId), forecast: false }]])
    told.mockClear()
    hideWindow('goodsList')
  }
})

test('the card of the explained goods leads to the goods and to its quantities', async () => {
  const { sandbox, tell } = await enter()
  const told = hearEvent('goodsDetail')
  await tap('抢')
  await expect.poll(() => isWindowShown('goodsDetail')).toBe(true)
  const [[goods]] = told.mock.calls as [[LiveRoomGoods & { listStatus: boolean }]]
  expect(goods.listStatus).toBe(false)
  hideWindow('goodsDetail')
  // The window must be gone from the screen first, or the next look could find what the earlier
  // opening has left.
  await seeNot('加入进货单')

  // Others have bought meanwhile.
  await sandbox.changeGoods({ spuCode: goods.spuCode, skuCode: '', status: 'on sale', change: { stock: 6 } })
  await tap('抢')
  await see('活动库存：6')
  hideWindow('goodsDetail')
  await seeNot('加入进货单')

  // Closing the card isn't final: a message with topFlag 1 brings the goods back, and its title
  // then leads to the page of the goods.
  await tap('关闭')
  await seeNot('抢')
  await tell(Type.goods_topping, { topFlag: 1 })
  await tap(goods.title)
  expect((await openedWith('/pages/module/commodity/goods-detail')).id).toBe(String(goods.id))
})

test('a show that pauses, goes on and ends takes its watchers along', async () => {
  const { sandbox, sent, tell } = await enter()
  await sandbox.moveShow({ activityId, move: 'pause' })
  await see('主播暂时离开，请观看其他直播~')
  await sandbox.moveShow({ activityId, move: 'resume' })
  await seeNot('主播暂时离开，请观看其他直播~')

  // Whoever looks at something else isn't taken away from it.
  await pushPage('/pages/module/order/order')
  await sandbox.moveShow({ activityId, move: 'end' })
  // This comment is told after the end. Once it is drawn the end has been heard too, so the path
  // is checked at a moment when the page could already have changed.
  await tell(Type.comment, { name: '', message: '再见', date: 1 })
  await expect.poll(() => document.querySelector('.comments')!.textContent).toContain('再见')
  expect(currentPath()).toBe('/pages/module/order/order')
  await back()
  await openedWith('/pages/module/live/end')
  // The list has exactly one entry: a show that ends while its room is covered is still left once,
  // not twice.
  await expect.poll(() => sent('live.liveActivityLeave')).toEqual([{ id: String(activityId) }])
})

test('a comment that comes too late says nothing over the end of its show', async () => {
  const { sandbox } = await enter()
  await tap('说点什么...')
  await type('请输入内容', '多少钱一箱')
  // The show ends within this second, so the answer to the comment finds the end page.
  await sandbox.fail({ key: 'live.sendLiveMessage', how: 'slow', ms: 1000, times: 1 })
  await tap('提交')
  await sandbox.moveShow({ activityId, move: 'end' })
  expectRefusal('live.sendLiveMessage')
  await see('直播已结束', 'h1')
  // Without waiting for the slow call, the check for a notice would pass before one could appear.
  await allCallsEnded()
  expect(document.querySelector('.notice')).toBe(null)
})

test('what has changed during a lost connection shows after it', async () => {
  const { sandbox, tell } = await enter()
  const price = () => document.querySelector('.explained .price')?.textContent
  await expect.poll(price).toBeTruthy()
  const before = price()
  // The test asks for the explained goods itself, to learn which code it has to change.
  const { data } = await $http('live.explanationGood', {}, {}, [activityId])
  const { spuCode } = data!.goods[0]
  await sandbox.changeGoods({ spuCode, skuCode: '', status: 'on sale', change: { shopPrice: 9 } })
  // The new price and the pause are meant for the gap, so the room has to ask for both once it is
  // connected again.
  await sandbox.dropConnections()
  await sandbox.moveShow({ activityId, move: 'pause' })
  await see('主播暂时离开，请观看其他直播~')
  await expect.poll(price).not.toBe(before)
  // A card that has vanished would also differ from the old price, so there must still be one.
  expect(price()).toBeTruthy()

  // The anchor has put the goods away, and meanwhile explains them again.
  await tell(Type.goods_topping, { topFlag: 0 })
  await expect.poll(price).toBeFalsy()
  await sandbox.dropConnections()
  await expect.poll(price).toBeTruthy()
})

test('what a message makes the app ask for fails in silence, and so does what it tells at the end', async () => {
  const { sandbox, tell, sent } = await enter()
  // The two loads of entering must be over, or the failure below could hit one of them instead of
  // the one that the message causes.
  await expect.poll(() => loadsOf(sandbox)).toBe(2)
  await sandbox.moveShow({ activityId, move: 'pause' })
  await sandbox.fail({ key: 'live.getLivePullUrl', how: 'code -1', times: 1, msg: '系统繁忙' })
  await tell(Type.coupon)
  await expect.poll(() => loadsOf(sandbox)).toBe(3)
  // The comment comes after the refused load and gives a notice the time to show up.
  await tell(Type.comment, { name: '', message: '再见', date: 1 })
  await see(/再见/)
  expect(document.querySelector('.notice')).toBe(null)

  await sandbox.fail({ key: 'live.liveActivityLeave', how: 'no answer', times: 1 })
  // Leaving the room sends the report that is set to fail; nobody is to be told of that on the
  // next page.
  await relaunch('/pages/module/order/order')
  await expect.poll(() => sent('live.liveActivityLeave')).toHaveLength(1)
  await allCallsEnded()
  expect(document.querySelector('.notice')).toBe(null)
})

test('only whoever enters is told that the room fails, not whoever hears its messages', async () => {
  const { sandbox, tell } = await enter()
  await relaunch('/pages/module/order/order')
  // Without a number of times the failure lasts, so entering, the message and the retry all meet
  // it.
  await sandbox.fail({ key: 'live.getLivePullUrl', how: 'code -1', msg: '系统繁忙' })
  await pushPage({ path, query: { activityId } })
  await see('系统繁忙')
  // The first notice has to disappear, or it would be taken for one that the message has caused.
  await seeNot('系统繁忙')
  const loads = await loadsOf(sandbox)
  await tell(Type.live_start)
  await expect.poll(() => loadsOf(sandbox)).toBeGreaterThan(loads)
  await allCallsEnded()
  expect(document.querySelector('.notice')).toBe(null)
  // A tap is the buyer's own wish, so this failure is told again.
  await tap('加载失败，点击重试')
  await see('系统繁忙')
})

test('who waits in the room sees the show begin', async () => {
  const sandbox = await openPage({ path, query: { activityId: 902 } })
  // The second load comes when messages can arrive; a start that is moved earlier might be missed.
  await expect.poll(() => loadsOf(sandbox)).toBe(2)
  await sandbox.moveShow({ activityId: 902, move: 'start' })
  await expect.poll(() => document.querySelector('.banner')).not.toBe(null)
})

test('a log-out in the room is the end: the back end hears no more of it', async () => {
  const { sandbox } = await enter()
  const told = vi.fn<() => void>()
  onTestFinished(events.on('userLogOut', told))
  await useUserStore().FedLogOut()
  // The room is left only after the log-out, when a report of leaving would have no login any
  // more.
  await relaunch('/pages/module/auth/mobile')
  await expect.poll(() => sandbox.listeners({ activityId })).toBe(0)
  expect(await sandbox.calls({ key: 'live.liveActivityLeave' })).toEqual([])
  // A call without a login would log out once more.
  expect(told).toHaveBeenCalledTimes(1)
})

// A room is loaded when it shows, and when its messages can come. In a pause nobody else comes or goes.

test('a burst of people who come refreshes the watchers once', async () => {
  const { sandbox, tell } = await enter()
  const loads = () => loadsOf(sandbox)
  await expect.poll(loads).toBe(2)
  await sandbox.moveShow({ activityId, move: 'pause' })
  await Promise.all(Array.from({ length: 20 }, () => tell(Type.sys_user_join, {}, '13912345678')))
  await see(/来了/)
  // Waiting until the greetings have gone leaves time for surplus loads. Three are two from
  // entering and one for all twenty people.
  await seeNot(/来了/)
  expect(await loads()).toBe(3)
})

test('mobile data is told of, and a network that comes back loads the room anew', async () => {
  const connection = Object.assign(new EventTarget(), { type: 'cellular' })
  // It has to be configurable, or it couldn't be deleted after the test and later tests would see
  // mobile data too.
  Object.defineProperty(navigator, 'connection', { value: connection, configurable: true })
  onTestFinished(() => void Reflect.deleteProperty(navigator, 'connection'))
  const { sandbox } = await enter()
  await see('当前非Wi-Fi环境，请注意流量消耗')

  const loads = () => loadsOf(sandbox)
  await expect.poll(loads).toBe(2)
  // The pause keeps other people's coming from loading the room, so the third load is due to the
  // network alone.
  await sandbox.moveShow({ activityId, move: 'pause' })
  connection.type = 'wifi'
  connection.dispatchEvent(new Event('change'))
  await expect.poll(loads).toBe(3)
})

test('a link without a show asks for nothing, and its room is left without a word', async () => {
  const sandbox = await openPage(path)
  await see('说点什么...')
  await tap('离开')
  await expect.poll(currentPath).toBe('/pages/module/index/index')
  const calls = await sandbox.calls()
  // Leaving leads to the home page, which asks for live.inProgress by itself. That key and
  // live.haveLive are therefore left out of the count.
  expect(calls.filter(({ keys }) => keys.some(key => /^live.(?!haveLive|inProgress)/.test(key)))).toEqual([])
})
