/*
 * Follows questions to the assistant from the field or a suggestion to the answer, which is pushed
 * over the channel once the sandbox's time moves on. Each test therefore opens the channel before
 * it expects an answer. The later ones disturb this path with long waits, another phone, lost
 * replies and a broken connection, and then check that questions and answers stand in order
 * without doubles.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import type { RunningSandbox } from '../../../../sandbox'
import { AiSearch, type AiQuestion } from '@/api/records/chat'
import { $http } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { messageCore } from '@/norvane-df/utils/im/message.core'
import { back, events, pushPage } from '@/shell'
import { currentPath, openPage, see, seeNot, tap, type } from '@/testing'
import { openChannel } from '@/testing/channel'

const path = '/pages/module/deepSeek/index'
const greeting = 'HI~ 又见面了！'
const thinking = '思 考 中 ...'

const asked = async (sandbox: RunningSandbox) =>
  (await sandbox.calls({ key: 'deepSeek.getDeepSeekSend' })).map(call => call.body as AiQuestion)

/**
 * Pages further down the stack stay in the document, so rows of covered ones are left out.
 */
const texts = () =>
  [...document.querySelectorAll('.page:not(.covered) .chat-row')].map(row => row.textContent.trim())

async function ask(question: string) {
  await type('消息', question)
  await tap('发送')
  await see(thinking)
}

test('a suggested question brings goods, and another one an answer in Markdown', async () => {
  const sandbox = await openPage(path)
  await openChannel()
  await tap('深度思考')
  await tap('帮我推荐几个热卖的安全帽')
  await see(thinking)
  // While the answer is awaited nothing else is asked.
  await tap('怎么获得Kelbo')
  // This text can't go out yet and stays in the field; the later tap on 发送 sends it without typing
  // it again.
  await type('消息', '售后怎么申请')
  await tap('发送')
  await sandbox.moveTime({ minutes: 1 })
  await see('安全帽热卖榜第3名')
  // The suggestion brought its own kind of search, which replaced the 深度思考 chosen before it.
  expect((await see('找商品', 'button')).ariaPressed).toBe('true')
  await tap('深度思考')
  await tap('发送')
  await see(thinking)
  await sandbox.moveTime({ minutes: 1 })
  await see('签收后7天', 'td')
  await seeNot(thinking)
  // The list must match in length, so neither the second suggestion nor the early tap on 发送 got
  // through. The first question has no session to go on with; the second takes over the one that
  // came with the chat so far.
  expect(await asked(sandbox)).toMatchObject([
    { recordContent: '帮我推荐几个热卖的安全帽', type: AiSearch.goods, sessionId: '', recordType: '1' },
    { recordContent: '售后怎么申请', type: AiSearch.advice, sessionId: expect.stringMatching(/./) },
  ])
  expect(texts()).toHaveLength(4)
  await tap('安全帽热卖榜第3名')
  await expect.poll(currentPath).toBe('/pages/module/commodity/goods-detail')
})

test.each([
  ['wherever the buyer is', 0],
  ['also on a phone whose clock is slow', 1],
])('an answer that is long in coming is awaited for five minutes, %s', async (_, hours) => {
  const sandbox = await openPage(path)
  await sandbox.moveTime({ hours })
  await openChannel()
  await ask('慢')
  await back()
  await pushPage(path)
  await see(thinking)

  // Only Date is faked, so timers and polling go on running. 301 seconds is just beyond the
  // patience of 300: the question's age is counted from when this phone asked it, whatever time
  // the back end gave it, and suggestions appear.
  vi.useFakeTimers({ now: Date.now() + 301_000, toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  await back()
  await pushPage(path)
  await see(greeting)
  await seeNot(thinking)
  await sandbox.moveTime({ minutes: 10 })
  await see(/^抱歉/)
  // The late answer removes the card of suggestions that stood last, which leaves the question and
  // its answer.
  await seeNot(greeting)
  expect(texts()).toHaveLength(2)
})

test('a question from another phone comes with its answer', async () => {
  const sandbox = await openPage(path)
  await openChannel()
  await see(greeting)
  const question = { recordContent: '手套', recordType: '1', resultType: '1', type: AiSearch.goods } as const
  const buyerId = useUserStore().buyer.id
  // Goes past the page, as a question from elsewhere would: the page has no copy of it and learns
  // of it only when the answer is pushed.
  await $http('deepSeek.getDeepSeekSend', { ...question, buyerId, sessionId: '' })
  await sandbox.moveTime({ minutes: 1 })
  await see('手套热卖榜第1名')
  await see('手套')
  expect(texts()).toEqual(['手套', expect.stringContaining('热卖榜第1名')])
})

test('an answer that overtakes the reply to its question stands below it, and each shows once', async () => {
  const sandbox = await openPage(path)
  await openChannel()
  await see(greeting)
  // The question is stored, but both its reply and the check for it fail. Only the pushed answer
  // can then show that it got through.
  await sandbox.fail({ key: 'deepSeek.getDeepSeekSend', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'deepSeek.getDeepSeekEnter', how: 'no answer', times: 1 })
  await type('消息', '手套')
  await tap('发送')
  await see('无法连接到服务器！')
  await sandbox.moveTime({ minutes: 1 })
  await see('手套热卖榜第1名')
  // The question has come with it.
  await vi.waitFor(async () => expect(await see('消息')).toHaveProperty('value', ''))
  await seeNot(thinking)

  // What is missing is there with the connection, and the app's own copy of the question makes room.
  await ask('安全帽')
  // Keeps the element itself, to see later that the stored question took over the row of the app's
  // copy instead of replacing it. That depends on replaceCopies passing on the copy's id as the
  // key.
  const question = await see('安全帽', '.chat-row *')
  await sandbox.dropConnections()
  // Time may move only once the loss is noticed; otherwise the answer could still be pushed, and
  // nothing would have to be fetched after reconnecting.
  await vi.waitFor(() => expect(messageCore.isConnected()).toBe(false))
  await sandbox.moveTime({ minutes: 1 })
  events.emit('message_channel_connect_status_changed', true)
  await see('安全帽热卖榜第1名')
  expect(await asked(sandbox)).toHaveLength(2)
  const goods = expect.stringContaining('热卖榜第1名')
  expect(texts()).toEqual(['手套', goods, '安全帽', goods])
  // Who listens would hear it again.
  expect(question.isConnected).toBe(true)
})
