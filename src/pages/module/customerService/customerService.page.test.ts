/*
 * Plays a buyer in the customer service chat against a sandbox back end, checking both what the
 * page shows and which request bodies the back end recorded. Tests act through the field labelled
 * 消息 and usually wait for the agent's message 膨胀螺丝已经到货 first, so that they start from a loaded
 * chat. Faults are armed with a limited number of times right before the step that should meet
 * them. The connection event makes the page ask again for what it has missed, which stands in for
 * a reconnect.
 */
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import type { RunningSandbox } from '../../../../sandbox'
import { examples } from '../../../../sandbox/seed/examples'
import type { ServiceSendBody } from '@/api/records/chat'
import { $tools } from '@/norvane-df/utils/tools'
import { back, events, pushPage } from '@/shell'
import { feedback } from '@/shell/feedback'
import { addPhoto, currentPath, openPage, see, seeNot, tap, type } from '@/testing'
import { openChannel } from '@/testing/channel'

const path = '/pages/module/customerService/index'
const goods = {
  goodsId: examples.special.goodsId,
  title: '玻璃钢安全帽',
  shopPrice: '19.1',
  imageUrl: '/app_images/rida/goods/helmet/2.png',
  spuCode: '526445',
}

/**
 * Refused attempts are recorded too, so a test that sends again after a failure finds its
 * successful message in second place.
 */
const sent = async (sandbox: RunningSandbox) =>
  (await sandbox.calls({ key: 'service.getChatSend' })).map(call => call.body as ServiceSendBody)

/**
 * The field exists before and after a change, so finding it proves nothing; the value itself has
 * to be polled until it matches exactly.
 */
const isWritten = (text: string) =>
  vi.waitFor(async () => expect(await see('消息')).toHaveProperty('value', text))

test('the agent answers, also with a goods, and all of it counts as read', async () => {
  const sandbox = await openPage({ path, query: { name: '客服0086' } })
  await openChannel()
  await see('客服0086', 'h1')
  await see(/膨胀螺丝已经到货/)
  // Each request to clear counts as one act of reading: the first comes with opening the chat, the
  // second with the agent's answer.
  const read = async () => (await sandbox.calls({ key: 'service.getChatClear' })).length
  await expect.poll(read).toBe(1)

  await type('消息', '推荐一个安全帽')
  await tap('发送')
  await isWritten('')
  const sideOf = async (text: string | RegExp) =>
    (await see(text)).closest('.chat-row')!.classList.contains('own') ? 'buyer' : 'agent'
  expect(await sideOf('推荐一个安全帽')).toBe('buyer')
  // The answer is due by the sandbox's time, so that clock is moved forward instead of waiting for
  // a minute.
  await sandbox.moveTime({ minutes: 1 })
  expect(await sideOf(/货号/)).toBe('agent')
  await expect.poll(read).toBe(2)
  await tap(/货号/)
  await expect.poll(currentPath).toBe('/pages/module/commodity/goods-detail')
})

test('a goods is ready to send; what is written meanwhile stays, and a photo leaves it alone', async () => {
  const sandbox = await openPage({ path, query: goods })
  await see('客服', 'h1')
  await type('消息', '这个有白色的吗？')
  // The delay of 500 ms keeps the goods under way while 急用 is typed; its late success must not
  // empty the field.
  await sandbox.fail({ key: 'service.getChatSend', how: 'slow', ms: 500, times: 1 })
  await tap('发送商品')
  await seeNot('发送商品')
  // This adds to whatever the field holds, so finding 急用 alone also shows that the earlier text
  // had gone by then.
  await userEvent.type(await see('消息'), '急用')
  await isWritten('急用')
  await type('消息', '')
  await tap('更多功能')
  await addPhoto('相册', '选择照片')
  await vi.waitFor(async () => expect(await sent(sandbox)).toHaveLength(2))
  // Type 3 carries the goods' id as a string, type 1 the address of an uploaded photo. Both name
  // the goods that the chat was opened with, and nothing else was sent.
  expect(await sent(sandbox)).toMatchObject([
    { recordType: 3, recordContent: `${goods.goodsId}`, goodsObj: goods },
    { recordType: 1, recordContent: expect.stringContaining('/uploads/'), goodsObj: goods },
  ])
})

test('a message that fails keeps its text and its quotation', async () => {
  const sandbox = await openPage(path)
  const message = await see(/膨胀螺丝已经到货/)
  // Pressed and never released, which makes it a long press and brings up the menu with 回复.
  message.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
  await tap('回复')
  await see('Quellan专属客服 :', 'b')
  // A lone space is a message as well: it has to come back untouched after the failure and go out
  // with the second tap. Trimming it or taking it for empty would break this.
  await type('消息', ' ')
  await sandbox.fail({ key: 'service.getChatSend', how: 'code -1', times: 1 })
  await tap('发送')
  await see('操作失败')
  await isWritten(' ')
  await tap('发送')
  await isWritten('')
  await seeNot('取消回复')
  // Skips the first body, which belongs to the attempt that failed; the second must still carry
  // the quotation.
  const [, { referId, referRecord, goodsObj }] = await sent(sandbox)
  expect(referRecord).toMatchObject({ recordId: referId, recordContent: message.textContent })
  expect(goodsObj).toEqual({})
})

test('whoever answers a message by keys goes on in the field', async () => {
  await openPage(path)
  const message = await see(/膨胀螺丝已经到货/)
  await userEvent.keyboard('{Tab}')
  message.closest<HTMLElement>('.chat-row')!.focus()
  await userEvent.keyboard('{Enter}')
  ;(await see('回复', 'button')).focus()
  // Enter and the text go in one sequence, with nothing focusing the field in between. The words
  // land there only if choosing 回复 moves the focus itself.
  await userEvent.keyboard('{Enter}好的')
  await isWritten('好的')
})

test('a message that arrives after he has left shows when he is back', async () => {
  const sandbox = await openPage('/pages/module/me/consulting')
  await pushPage(path)
  await see(/膨胀螺丝已经到货/)
  // One second outlasts leaving and coming back, so the new page opens while the message is still
  // under way. It shows the text in the field first, then as a message, and only then empties the
  // field.
  await sandbox.fail({ key: 'service.getChatSend', how: 'slow', ms: 1000, times: 1 })
  await type('消息', '有白色的吗？')
  await tap('发送')
  await back()
  await pushPage(path)
  await isWritten('有白色的吗？')
  await see('有白色的吗？', 'p')
  await isWritten('')
})

test('what is written about one goods, and the message that it answers, wait for the chat about that goods', async () => {
  const sandbox = await openPage('/pages/module/me/consulting')
  await pushPage({ path, query: goods })
  const message = await see(/膨胀螺丝已经到货/)
  message.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
  await tap('回复')
  await type('消息', '有没有大号的？')
  await back()
  // Another id makes it a chat about other goods, to which neither the draft nor the quotation
  // belongs.
  await pushPage({ path, query: { ...goods, goodsId: examples.special.goodsId + 1 } })
  // Waits for the loaded chat; otherwise the empty field and the absent quotation could merely be
  // the state before loading.
  await see(/膨胀螺丝已经到货/)
  await isWritten('')
  await seeNot('取消回复')
  await back()
  await pushPage({ path, query: goods })
  await isWritten('有没有大号的？')
  await see('取消回复')
  await tap('发送')
  await isWritten('')
  await seeNot('取消回复')
  const [{ referRecord, goodsObj }] = await sent(sandbox)
  expect(referRecord).toMatchObject({ recordContent: message.textContent })
  expect(goodsObj).toEqual(goods)
})

test('who sees his message in the chat is not told that it has failed', async () => {
  const sandbox = await openPage(path)
  await see(/膨胀螺丝已经到货/)
  // The back end keeps the message but its reply is lost. The following request for the chat fails
  // as well, so the app can't find out yet that the message arrived, and reports an error. Once
  // the connection event makes it ask again, the message turns up, the field is emptied and the
  // notice is withdrawn.
  await sandbox.fail({ key: 'service.getChatSend', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'service.getChatEnter', how: 'no answer', times: 1 })
  await type('消息', '有白色的吗？')
  await tap('发送')
  await see('无法连接到服务器！')
  events.emit('message_channel_connect_status_changed', true)
  await see('有白色的吗？', 'p')
  await isWritten('')
  expect(feedback.notice).toBeUndefined()
})

test('the agent can be called', async () => {
  await openPage(path)
  // Replaced, so that the test sees the number without anything being dialled.
  const call = vi.spyOn($tools, 'callPhone').mockResolvedValue()
  await tap('客服电话/微信')
  await tap('点击拨打')
  expect(call).toHaveBeenCalledWith('0579-87110501')
})

test('what arrives while the chat asks for what it has missed stays', async () => {
  const sandbox = await openPage(path)
  await see(/膨胀螺丝已经到货/)
  const message = { recordType: 0, recordContent: '没有收到的' } as const
  await sandbox.push({ mobile: '13800000001', channel: 'chat', message })
  // Holds the reply back for 300 ms, so that the second message arrives by event while the first
  // is still being fetched. Putting the reply in the place of the list, instead of merging it,
  // would lose that one.
  await sandbox.fail({ key: 'service.getChatEnter', how: 'slow', ms: 300, times: 1 })
  events.emit('message_channel_connect_status_changed', true)
  const news = { ...message, recordId: 900_001, recordContent: '在吗？', ts: '', senderId: 1 }
  events.emit('new_message_received', news)
  await see('没有收到的')
  await see('在吗？')
})
