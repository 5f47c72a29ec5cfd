import { expect, test } from 'vitest'
import type { Id } from '@/api'
import { AiRecordType, type AiChatRecord } from '@/api/records/chat'
import { idBehind } from '@/components/chat/history'
import { dropCopies } from './assistantHistory'

const question = (recordId: Id, recordContent = '安全帽') =>
  ({ recordId, recordContent, recordType: `${AiRecordType.question}` }) as AiChatRecord
const answer = (recordId: number, recordContent = '安全帽') =>
  ({ recordId, recordContent, recordType: AiRecordType.answer }) as AiChatRecord

const copy = question(idBehind([question(7)]))

test.each([
  ['the same question', [question(7), question(8)], true],
  ['an earlier question in the same words', [question(7)], false],
  ['another question', [question(8, '手套')], false],
  ['an answer in the same words', [answer(8)], false],
])('the copy of a question that was sent goes when %s comes', (_, arrived, isGone) => {
  expect(dropCopies([question(7), copy], arrived)).toEqual(isGone ? [question(7)] : [question(7), copy])
})
