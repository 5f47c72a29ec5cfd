/*
 * Checks when a stored question takes the place of the app's own copy, and how old a question
 * counts as when the phone's clock and the back end's differ.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import type { Id } from '@/api'
import { AiRecordType, type AiChatRecord } from '@/api/records/chat'
import { idBehind } from '@/components/chat/history'
import { ageOf, noteQuestion, replaceCopies } from './assistantHistory'

const question = (recordId: Id, recordContent = '安全帽') =>
  ({ recordId, recordContent, recordType: `${AiRecordType.question}` }) as AiChatRecord
const answer = (recordId: number, recordContent = '安全帽') =>
  ({ recordId, recordContent, recordType: AiRecordType.answer }) as AiChatRecord

/**
 * Its id lies just behind 7. Question 8 stands below it and may replace it, while 7 is already in
 * the chat and is passed over.
 */
const copy = question(idBehind([question(7)]))

test.each([
  ['the same question', [question(7), question(8)], true],
  ['an earlier question in the same words', [question(7)], false],
  ['another question', [question(8, '手套')], false],
  ['an answer in the same words', [answer(8)], false],
])('the copy of a question that was sent gives way when %s comes', (_, arrived, isGone) => {
  const [, last] = replaceCopies([question(7), copy], arrived)
  expect(last).toEqual(isGone ? { ...question(8), key: copy.recordId } : copy)
})

test('a question that was asked a moment ago is new, also on a phone whose clock is fast', () => {
  // An hour ago by this phone's clock. The noted question counts from noteQuestion, so its age is
  // near 0; the other goes by ts and is about 3600 seconds old.
  const ts = dayjs().subtract(1, 'hour').format('YYYY-MM-DD HH:mm:ss')
  noteQuestion('安全帽')
  expect(ageOf({ ...question(9), ts })).toBeLessThan(60)
  expect(ageOf({ ...question(8, '手套'), ts })).toBeGreaterThan(3000)
})
