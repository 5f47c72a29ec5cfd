/*
 * Runs the chat window of a buyer against a sandbox back end and checks three things: which lines
 * the log shows, what the field still holds, and which calls reached the back end. Messages come
 * in over the channel, which a test opens before it pushes, as events emitted straight into the
 * app, or by asking the back end again. A failure is set up just before the action whose call it
 * should hit, and holds for one call. Drafts and conversations outlive a page, so several tests
 * leave the chat and open it anew.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import type { RunningSandbox } from '../../../../sandbox'
import type { ChatRecord, ChatSendBody } from '@/api/records/chat'
import { $http } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { messageCore } from '@/norvane-df/utils/im/message.core'
import { forgetWithLogOut } from '@/norvane-df/buyerStorage'
import { back, events, pushPage, storage } from '@/shell'
import { addPhoto, currentPath, openPage, see, seeNot, tap, type } from '@/testing'
import { openChannel } from '@/testing/channel'
import { findConversation, renewConversations } from '@/util/conversations'

const path = '/pages/module/communication/chat-window'
const tools = { sellerId: 3001, sellerNo: '兴旺五金机电批发部', avatarUrl: '' }
/** 1,000 messages have been written with this one. */
const warehouse = { sellerId: 3000, sellerNo: '五金Quellan总仓', avatarUrl: '' }

/**
 * A message pushed without a sellerId shows in the chat with seller 3001, so tests of another chat
 * have to name their seller.
 */
const push = (sandbox: RunningSandbox, message: Partial<ChatRecord>) =>
  sandbox.push({ mobile: '13800000001', channel: 'buyer_seller_chat/toBuyer', message })

/**
 * Pages below the current one stay in the document as covered, so their logs must not be counted.
 */
const lines = () => [...document.querySelectorAll('.page:not(.covered) [role=log] li')]
const count = (text: string) => lines().filter(line => line.textContent!.includes(text)).length

/** Scrolls the list as far as a finger can, towards its oldest or its newest end. */
async function scrollTo(end: 'oldest' | 'newest') {
  const list = await see('聊天记录')
  // Properties defined like this can't be redefined with other values. A second call on the same
  // list works only because the sizes are the same.
  Object.defineProperties(list, { scrollHeight: { value: 9000 }, clientHeight: { value: 600 } })
  // The newest end is at 0 and older messages lie at negative positions, so the oldest end is 600
  // - 9000 = -8400.
  list.scrollTop = end === 'oldest' ? -8400 : 0
  list.dispatchEvent(new Event('scroll'))
}

/** Holds a message until its menu opens. */
async function hold(text: string | RegExp) {
  const message = await see(text)
  // No pointerup follows, so the press lasts until the menu opens. It has to bubble to reach a
  // listener on an element around the text.
  message.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
  await see('回复')
}

test('a question shows once, and so does its answer, which counts as read', async () => {
  const sandbox = await openPage({ path, query: tools })
  await openChannel()
  await see(/有问题随时找我/)
  await type('消息', '32毫米的有货吗？')
  await tap('发送')
  await vi.waitFor(async () => expect(await see('消息')).toHaveProperty('value', ''))

  // The seller of the sandbox answers only as its time goes on, so the test moves it instead of
  // waiting a minute.
  await sandbox.moveTime({ minutes: 1 })
  await see('有现货的，今天下单明天就发。')
  await push(sandbox, { sellerId: 3002, recordContent: '不是这里的' })
  await push(sandbox, { recordId: 900_001, recordContent: '还要别的吗？' })
  await push(sandbox, { recordId: 900_001, recordContent: '还要别的吗？' })
  await push(sandbox, { recordId: 900_002, recordContent: '在吗？' })
  // This message was pushed last. Once it shows, the one of the other seller and the repeated
  // recordId have had their turn, and the counts below mean something.
  await see('在吗？')
  expect([count('32毫米的有货吗？'), count('还要别的吗？'), count('不是这里的')]).toEqual([1, 1, 0])
  const read = async () =>
    (await sandbox.calls({ key: 'csSeller.getChatRead' })).map(call => call.path.split('/').slice(-2).join())
  // Each call is cut down to the last two parts of its path. The set allows several calls for this
  // chat but none for seller 3002.
  await vi.waitFor(async () => expect(new Set(await read())).toEqual(new Set(['1,3001'])))
})

test('own messages stand under the time of the back end, though the clock of the phone is wrong', async () => {
  const sandbox = await openPage({ path, query: tools })
  await see(/有问题随时找我/)
  // Only the sandbox moves on by three hours, so a label taken from the phone's clock would differ
  // from the one expected.
  await sandbox.moveTime({ hours: 3 })
  const send = async (text: string) => {
    await type('消息', text)
    await tap('发送')
    await vi.waitFor(() => expect(count(text)).toBe(1))
  }
  const told = async () => {
    const { data } = await $http('csSeller.getChatAhead', { sellerId: tools.sellerId, limitNum: 30 })
    // Cuts hour and minute out of the time: '2027-01-01 08:00:00' would give '08:00'.
    return data!.at(-1)!.ts!.slice(11, 16)
  }
  const shown = () => lines().at(-1)!.querySelector('time')?.textContent?.slice(-5)
  await send('32毫米的有货吗？')
  await expect.poll(shown).toBe(await told())
  await send('要三箱')
  // The second message follows right after the first and gets no time label of its own.
  expect(shown()).toBeUndefined()
})

test('a burst of messages is marked as read at once', async () => {
  const sandbox = await openPage({ path, query: tools })
  await see(/有问题随时找我/)
  // The loop never awaits, so all 30 messages arrive before the page can answer any of them, and
  // one call has to do for the lot.
  for (let recordId = 900_001; recordId <= 900_030; recordId++)
    events.emit('new_seller_message_received', {
      sellerId: 3001,
      recordId,
      recordType: 0,
      recordContent: `${recordId}`,
    } as ChatRecord)
  await see('900030')
  await vi.waitFor(async () => expect(await sandbox.calls({ key: 'csSeller.getChatRead' })).toHaveLength(1))
})

test('messages of today are those of yesterday in a chat that is left open overnight', async () => {
  await openPage({ path, query: tools })
  await type('消息', '32毫米的有货吗？')
  await tap('发送')
  await see(/^\d\d:\d\d$/, 'time')
  await pushPage('/pages/module/me/consulting')
  // Only Date is faked. The timers stay real, or the waits below would never end. The clock jumps
  // by 24 hours, so what was written today is now of yesterday.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 3_600_000 })
  // Puts the real clock back even when an expectation fails, so that later tests don't run a day
  // ahead.
  onTestFinished(() => void vi.useRealTimers())
  await back()
  // A bare hour and minute stands only over messages of today, so no such label may be left after
  // the jump.
  await seeNot(/^\d\d:\d\d$/)
  await see('32毫米的有货吗？')
})

test('what he writes on another phone comes with the answer to it', async () => {
  const sandbox = await openPage({ path, query: tools })
  await openChannel()
  await see(/有问题随时找我/)
  // Posts past the page, which therefore hears nothing of the message. It can only show once the
  // seller's answer makes the page ask the back end for what it lacks.
  await $http('csSeller.getChatSend', { sellerId: 3001, recordType: 0, recordContent: '再来五盒' })
  await push(sandbox, { recordContent: '好的，五盒' })
  await see('再来五盒')
  expect([count('再来五盒'), count('好的，五盒')]).toEqual([1, 1])
})

test('a message that lacks its time shows, and one that lacks all else is left out', async () => {
  const sandbox = await openPage({ path, query: tools })
  await openChannel()
  await vi.waitFor(() => expect(lines()).toHaveLength(30))
  await push(sandbox, { ts: null, recordContent: '没有时间的' })
  await see('没有时间的')
  events.emit('new_seller_message_received', { sellerId: 3001 } as ChatRecord)
  await push(sandbox, { recordContent: '还在吗？' })
  await see('还在吗？')
  // 30 lines from the start, the one without a time and the last one make 32. The event that held
  // nothing but a sellerId adds no line.
  expect(lines()).toHaveLength(32)
})

test('whoever reads far back is told of new messages, and taken to them when he wants', async () => {
  const sandbox = await openPage({ path, query: warehouse })
  await openChannel()
  await vi.waitFor(() => expect(lines()).toHaveLength(30))
  await scrollTo('oldest')
  // The chat starts with 30 lines, and reaching the oldest end adds 20.
  await vi.waitFor(() => expect(lines()).toHaveLength(50))
  await push(sandbox, { sellerId: 3000, recordContent: '新货到了' })
  await tap('新消息')
  await seeNot('新消息')
  expect(lines().at(-1)!.textContent).toContain('新货到了')

  // What he misses without a connection is there when he comes back from another page.
  await pushPage('/pages/module/me/consulting')
  await sandbox.dropConnections()
  // The push has to wait until the app knows that it's cut off, or the message might still come
  // over the channel and prove nothing about coming back.
  await vi.waitFor(() => expect(messageCore.isConnected()).toBe(false))
  await push(sandbox, { sellerId: 3000, recordContent: '您在吗？' })
  await back()
  await see('您在吗？')
})

test('what was read far back is let go at the newest end, and comes again', async () => {
  await openPage({ path, query: warehouse })
  // Four scrolls add 20 lines each, from 30 up to 110. The last round only checks the number.
  for (const drawn of [30, 50, 70, 90, 110]) {
    await vi.waitFor(() => expect(lines()).toHaveLength(drawn))
    if (drawn < 110) await scrollTo('oldest')
  }
  await scrollTo('newest')
  // Back at the newest end 50 of the 110 lines stay. The next scroll to the oldest end loads 20
  // again.
  await vi.waitFor(() => expect(lines()).toHaveLength(50))
  await scrollTo('oldest')
  await vi.waitFor(() => expect(lines()).toHaveLength(70))
})

/** The body of each message that has reached the back end. */
const sent = async (sandbox: RunningSandbox) =>
  (await sandbox.calls({ key: 'csSeller.getChatSend' })).map(call => call.body as ChatSendBody)

test('a message whose answer got lost is found again, and not sent twice', async () => {
  const sandbox = await openPage({ path, query: tools })
  await see(/有问题随时找我/)
  const isWritten = (text: string) =>
    vi.waitFor(async () => expect(await see('消息')).toHaveProperty('value', text))

  // The back end keeps this message though the app gets no answer. The field may empty only
  // because the app finds the message among the latest ones.
  await sandbox.fail({ key: 'csSeller.getChatSend', how: 'lost answer', times: 1 })
  await type('消息', '好的')
  await tap('发送')
  await isWritten('')

  // This time he has no connection at all for a while.
  await sandbox.fail({ key: 'csSeller.getChatSend', how: 'lost answer', times: 1 })
  // Now looking for the message fails as well, so the app can't tell whether it arrived. It has to
  // keep the words in the field and report the failure.
  await sandbox.fail({ key: 'csSeller.getChatAhead', how: 'no answer', times: 1 })
  await type('消息', '好的')
  await tap('发送')
  await see('无法连接到服务器！')
  await isWritten('好的')
  await tap('发送')
  await isWritten('')

  // Three taps, but two messages: the third tap found the one from the second tap and did not post
  // it again.
  expect(await sent(sandbox)).toHaveLength(2)
  // The seller answers meanwhile.
  const latest = () =>
    lines()
      .flatMap(line => line.querySelector('.own .bubble')?.textContent ?? [])
      .slice(-2)
  expect(latest()).toEqual(['好的', '好的'])

  // Once it shows it leaves the field, and the same words are a new message.
  await sandbox.fail({ key: 'csSeller.getChatSend', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'csSeller.getChatAhead', how: 'no answer', times: 1 })
  await type('消息', '收到')
  await tap('发送')
  await see('无法连接到服务器！')
  // The button is away while a message is on its way, so its return shows that the attempt is
  // over.
  await see('发送')
  // The news that the connection is back makes the app look once more. It finds the message and
  // empties the field without a tap.
  events.emit('message_channel_connect_status_changed', true)
  await isWritten('')
  await type('消息', '收到')
  await tap('发送')
  await isWritten('')
  expect(latest()).toEqual(['收到', '收到'])
})

test('an answer quotes, and another seller gets the same message', async () => {
  const sandbox = await openPage({ path, query: tools })
  // Loads the conversations, since findConversation at the end can only tell of a seller who is in
  // the list.
  await renewConversations()
  await hold('这个坏了，有没有一样的？')
  await tap('回复')
  await see('王建国 :', 'b')
  await type('消息', '要两个')
  await tap('发送')
  await vi.waitFor(() => expect(document.querySelector('.quote-bar')).toBeNull())
  const [{ referId, referRecord }] = await sent(sandbox)
  expect(referRecord).toMatchObject({ recordId: referId, recordContent: '这个坏了，有没有一样的？' })

  await hold('要两个')
  await tap('转发')
  await type('搜索', '城西')
  await tap(/城西/)
  await tap('发送')
  await see('转发成功！')
  await expect.poll(currentPath).toBe(path)
  // Compares the whole body: the forwarded message must not carry along the referId or referRecord
  // of the answer it was taken from.
  expect((await sent(sandbox))[1]).toEqual({ sellerId: 3901, recordType: 0, recordContent: '要两个' })
  expect(findConversation(3901)).toMatchObject({ message: '要两个' })
})

test('an order that waits for payment is ready to send, and the text beside it stays', async () => {
  const sandbox = await openPage('/pages/module/me/consulting')
  const [{ orderId, shopOrderNo }] = await sandbox.ordersToPay({ mobile: '13800000001' })
  // The failure sends findOrder in useSeller on to order.waitPayOrderDetail, so the card has to
  // come from there.
  await sandbox.fail({ key: 'order.orderDetail', how: 'code -1', times: 1 })
  await pushPage({ path, query: { sellerId: 3001, orderId } })
  await type('消息', '这单什么时候发？')
  await tap('发送订单')
  await seeNot('发送订单')
  await vi.waitFor(async () => expect(await sent(sandbox)).toHaveLength(1))
  expect((await sent(sandbox))[0]).toMatchObject({
    recordType: 5,
    recordContent: shopOrderNo,
    orderInfoObjSellerBuyer: { orderType: 'order', orderNo: shopOrderNo },
  })
  expect(await see('消息')).toHaveProperty('value', '这单什么时候发？')
})

test('a photo is sent, and what is typed outlives a log-in that ends', async () => {
  const sandbox = await openPage({ path, query: warehouse })
  await tap('更多功能')
  await addPhoto('相册', '选择照片')
  await vi.waitFor(async () => expect(await sent(sandbox)).toHaveLength(1))
  const annexId = expect.any(Number)
  // The photo goes up first. The message then holds its address and the annexId that the upload
  // gave.
  expect((await sent(sandbox))[0]).toMatchObject({
    recordType: 1,
    recordContent: expect.stringContaining('/uploads/'),
    annexId,
  })

  await type('消息', '像这样的')
  // The 401 ends the log-in in the middle of sending and leads to the log-in page. The words must
  // still be there after a new token and a new page.
  await sandbox.fail({ key: 'csSeller.getChatSend', how: 'HTTP 401', times: 1 })
  await tap('发送')
  await see('下一步')
  useUserStore().acceptToken((await sandbox.signIn({ mobile: '13800000001' })).access_token)
  await pushPage({ path, query: warehouse })
  await vi.waitFor(async () => expect(await see('消息')).toHaveProperty('value', '像这样的'))
})

test('what is typed outlasts an app that the phone ends, but no log-out', async () => {
  await openPage({ path, query: { ...tools, sellerId: 3002 } })
  await type('消息', '像这样的')
  // The draft was stored for seller 3002. Changing the number to 3003 makes a draft that only the
  // storage knows, so the page can't take it from memory.
  const drafts = JSON.stringify(storage.get('chatDrafts'))
  // Of this chat the app knows nothing yet, as after its start.
  storage.set('chatDrafts', JSON.parse(drafts.replace('3002', '3003')))
  await pushPage('/pages/module/me/consulting')
  await pushPage({ path, query: { ...tools, sellerId: 3003 } })
  expect(await see('消息')).toHaveProperty('value', '像这样的')
  forgetWithLogOut()
  expect(storage.get('chatDrafts')).toBeUndefined()
})

test('what is on its way when he leaves is not sent twice, by whichever way he comes back', async () => {
  const sandbox = await openPage('/pages/module/me/consulting')
  await pushPage({ path, query: tools })
  await see(/有问题随时找我/)
  // The answer takes a second, long enough to leave the chat and come back while the message is
  // still on its way.
  await sandbox.fail({ key: 'csSeller.getChatSend', how: 'slow', ms: 1000, times: 1 })
  await type('消息', '要两盒')
  await tap('发送')
  await back()
  // Another avatarUrl makes another address of the same chat. What is on its way must be known by
  // the seller and not by the whole query.
  await pushPage({ path, query: { ...tools, avatarUrl: '/static/new.png' } })
  expect(await see('消息')).toHaveProperty('value', '要两盒')
  await seeNot('发送')
  await vi.waitFor(async () => expect(await see('消息')).toHaveProperty('value', ''))
  expect(count('要两盒')).toBe(1)
  expect(await sent(sandbox)).toHaveLength(1)
})

test('a photo that does not arrive can be sent once more, and what is typed outlives the back key', async () => {
  const sandbox = await openPage('/pages/module/me/consulting')
  await pushPage({ path, query: warehouse })
  await type('消息', '像这样的')
  await back()
  await pushPage({ path, query: warehouse })
  expect(await see('消息')).toHaveProperty('value', '像这样的')
  await type('消息', '')
  await tap('更多功能')
  await sandbox.fail({ key: 'annexUpload', how: 'no answer', times: 1 })
  await addPhoto('相册', '选择照片')
  await see('文件上传失败')
  // The second attempt uploads the photo but fails to send the message, so the third has only the
  // message left to send.
  await sandbox.fail({ key: 'csSeller.getChatSend', how: 'code -1', times: 1 })
  await tap('重新发送')
  await see('操作失败')
  await tap('重新发送')
  await vi.waitFor(() => expect(lines().at(-1)!.querySelector('.own img[src^="blob:"]')).toBeTruthy())
  await seeNot('重新发送')
  // Three attempts, two uploads: the first got no answer, the second worked, and the third used
  // its result.
  expect(await sandbox.calls({ key: 'annexUpload' })).toHaveLength(2)
})

test('a photo that is too large for the back end is told of, and not kept to be sent again', async () => {
  const sandbox = await openPage({ path, query: warehouse })
  await type('消息', '')
  await tap('更多功能')
  await sandbox.fail({ key: 'annexUpload', how: 'HTTP 413', times: 1 })
  await addPhoto('相册', '选择照片')
  await see('上传文件过大')
  // The same photo would be refused each time, so it's not offered for another attempt.
  expect(document.querySelector('.unsent-files')).toBe(null)
})

test('a found message is shown among its neighbours, and what is newer follows page by page', async () => {
  await openPage('/pages/module/me/consulting')
  const { data } = await $http('csSeller.getChatAhead', { sellerId: 3000, limitNum: 50 })
  // The answer runs from old to new, so the first of the 50 is the oldest, with 49 newer messages
  // after it when the chat opens.
  const [historyContent] = data!
  await pushPage({ path, query: { ...warehouse, historyRecordId: historyContent.recordId, historyContent } })
  await vi.waitFor(() => expect(lines()).toHaveLength(31))
  // A seller writes while the log is still far from its newest end.
  events.emit('new_seller_message_received', { ...historyContent, recordId: 900_000 })
  await scrollTo('newest')
  await vi.waitFor(() => expect(lines()).toHaveLength(50))
})

test('a chat is pinned and unpinned in its own window', async () => {
  const sandbox = await openPage({ path, query: tools })
  await renewConversations()
  await tap('聊天设置')
  const pin = await see('置顶聊天', '[role=switch]')
  expect(pin.ariaChecked).toBe('true')
  await sandbox.fail({ key: 'csSeller.getChatTop', how: 'code -1', times: 1 })
  pin.click()
  await see('操作失败')
  // Waits until the failed attempt is over, so that the next click doesn't meet a switch that is
  // still loading.
  await vi.waitFor(() => expect(pin.className).not.toContain('loading'))
  expect(pin.ariaChecked).toBe('true')
  pin.click()
  await expect.poll(() => findConversation(3001)?.topFlag).toBe(false)
  expect(pin.ariaChecked).toBe('false')
})
