/*
 * Checks that a message counts as quoting only when the quoted record is there and an id, its own
 * or the record's, backs it up.
 */
import { expect, test } from 'vitest'
import type { ChatRecord } from '@/api/records/chat'
import { quotedBy } from './partner'

// An empty record is truthy, so it is the ids '' and NaN, from Number(undefined), that must rule
// it out.
test.each([
  ['nothing', {}, false],
  ['an empty record', { referId: '', referRecord: {} }, false],
  ['a message', { referId: 5, referRecord: { recordId: 5 } }, true],
  ['a message that quotes another one', { referRecord: { referId: 3 } }, true],
  ['a message that is missing', { referId: 5 }, false],
])('a message that quotes %s', (_, message, isQuoting) => {
  expect(Boolean(quotedBy(message as ChatRecord))).toBe(isQuoting)
})
