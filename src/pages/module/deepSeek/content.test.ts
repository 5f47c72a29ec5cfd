/*
 * Checks which part of a message is shown, for each mix of record type, result type and content.
 */
import { expect, test } from 'vitest'
import type { AiChatGoods } from '@/api/records/chat'
import type { AssistantMessage } from './assistantHistory'
import { contentOf } from './content'

const goods = [{ id: 1 }] as AiChatGoods[]
const nothing = expect.stringMatching(/^抱歉/)

// Types come as numbers or as strings and must count alike. Empty goods fall back to the text, a
// missing or empty text to the apology, and an unknown result type such as 3 shows nothing.
test.each<[Partial<AssistantMessage>, ReturnType<typeof contentOf>]>([
  [{ recordType: '1', resultType: '2', recordContent: '手套' }, { text: '手套' }],
  [{ recordType: 2, resultType: 1, recordContent: '手套', goodsObj: goods }, { goods }],
  [{ recordType: '2', resultType: '1', recordContent: '手套', goodsObj: [] }, { text: '手套' }],
  [{ recordType: 2, resultType: 1 }, { text: nothing }],
  [{ recordType: 2, resultType: 2, recordContent: '', goodsObj: goods }, { text: nothing }],
  [{ recordType: 2, recordContent: '手套' }, { text: '手套' }],
  [{ recordType: 2, resultType: 3 as never, recordContent: '手套' }, {}],
])('of %j is shown %j', (message, content) => {
  expect(contentOf({ recordId: 1, ...message })).toEqual(content)
})
