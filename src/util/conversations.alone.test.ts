import { expect, test, vi } from 'vitest'
import type { ChatRecord } from '@/api/records/chat'
import { $http } from '@/norvane-df/request'
import { events } from '@/shell'
import { openPage } from '@/testing'
import { allCallsEnded } from '@/testing/window'
import { conversations, findConversation, markConversation, renewConversations } from './conversations'

vi.mock(import('@/norvane-df/request'), { spy: true })

test('an answer that is on its way brings back nothing that the buyer has read', async () => {
  await openPage('/norvane-df/pages/404')
  await renewConversations()
  const data = conversations.value
  expect(findConversation(3002)?.unReadCount).toBe(100)

  let answer: (reply: unknown) => void = () => {}
  vi.mocked($http).mockReturnValueOnce(new Promise(resolve => (answer = resolve)) as never)
  const asked = renewConversations()
  await vi.waitFor(() => expect($http).toHaveBeenLastCalledWith('csSeller.getChatMessageList'))
  await markConversation(3002, true)
  answer({ data })
  await asked
  expect(findConversation(3002)?.unReadCount).toBe(0)
})

test('a message of a seller says nothing of a list that nobody looks at and that fails to come', async () => {
  const sandbox = await openPage('/norvane-df/pages/404')
  await sandbox.fail({ key: 'csSeller.getChatMessageList', how: 'no answer' })
  events.emit('new_seller_message_received', { sellerId: 3002, recordId: 1 } as ChatRecord)
  await expect.poll(() => sandbox.calls({ key: 'csSeller.getChatMessageList' })).toHaveLength(1)
  await allCallsEnded()
  expect(document.querySelector('.notice')).toBe(null)
})
