import { expect, test, vi } from 'vitest'
import { $http } from '@/norvane-df/request'
import { openPage } from '@/testing'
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
