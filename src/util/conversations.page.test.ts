import { expect, test } from 'vitest'
import type { ChatConversation } from '@/api/records/chat'
import { isPinned } from './conversations'

test.each([
  [true, true],
  [1, true],
  ['2', true],
  [false, false],
  [0, false],
  ['0', false],
  [null, false],
])('a conversation with the flag %j is pinned: %j', (topFlag, isAbove) => {
  expect(isPinned({ topFlag } as ChatConversation)).toBe(isAbove)
})
