/*
 * Tests a buyer's messages through the named answers that a client would ask for, each test in a
 * new world. A question is left, answered by answerQuestion and then followed through the list,
 * the unread count and the detail.
 */
import { expect, test } from 'vitest'
import { answerQuestion } from '../account/messages'
import { ask, buyerOf, newWorld } from '../testing'

test('a question is among the messages once it is answered, and unread until it is opened', async () => {
  const buyer = buyerOf(newWorld())
  const query = { type: 'guestbook', pageSize: '100' }
  const list = async () => (await ask(buyer, 'message.getList', { query })).rows
  const unread = async () => (await ask(buyer, 'message.getMsgNums')).data!.feedbackCount!

  // Taken before anything changes. The count is checked last, to show that the 0 after clearing
  // was not there from the start.
  const [answered, count] = [await list(), await unread()]
  await expect(ask(buyer, 'bill.putGuestbook', { body: { content: ' ', imageIds: [] } })).rejects.toThrow()
  await ask(buyer, 'bill.putGuestbook', { body: { content: '能开发票吗？', imageIds: [] } })
  expect(await list()).toEqual(answered)
  await ask(buyer, 'message.clearMessage', { query })
  expect(await unread()).toBe(0)

  // Other questions may be waiting too, so answers are given until the returned text is the one
  // asked here.
  while (answerQuestion(buyer, '可以。') !== '能开发票吗？') continue
  const [newest] = await list()
  expect(newest).toMatchObject({ content: '能开发票吗？', returnContent: '可以。', isRead: '0' })
  await ask(buyer, 'message.getDetail', { query: { type: 'guestbook', id: String(newest.id) } })
  expect((await list())[0].isRead).toBe('1')
  expect(count).toBeGreaterThan(0)
})

test('nothing is unread from an agent whom the buyer has not got yet', async () => {
  const world = newWorld()
  const counts = async (mobile: string) => {
    const buyer = buyerOf(world, mobile)
    return [
      (await ask(buyer, 'service.getChatCount')).data,
      (await ask(buyer, 'message.getMsgNums')).data!.csCount,
    ]
  }
  // Neither of the two counts may be 0 for a buyer who has an agent.
  expect(await counts('13800000001')).not.toContain(0)
  expect(await counts('13800000003')).toEqual([0, 0])
})
