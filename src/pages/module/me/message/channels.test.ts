/*
 * Checks the preview text of chat messages and how the rows of the message centre take over a new
 * answer.
 */
import { expect, test } from 'vitest'
import type { CodeOf } from '@/api/codes'
import type { ChatKind } from '@/api/records/chat'
import { chatPreview, emptyChannels, updateChannels } from './channels'

// Eighteen characters stay whole; nineteen are cut to seventeen and three dots. Type 5 isn't
// shortened, as its title is returned unchanged.
test.each<[CodeOf<ChatKind>, string, string]>([
  ['0', '字'.repeat(18), '字'.repeat(18)],
  ['0', '字'.repeat(19), `${'字'.repeat(17)}...`],
  ['1', 'https://…', '[图片]'],
  ['4', '', '[店铺]'],
  ['5', '字'.repeat(19), '字'.repeat(19)],
])('a chat message of the type %s with the text "%s" is previewed as "%s"', (type, title, preview) => {
  expect(chatPreview({ type, title, formatCreateDate: '' })).toBe(preview)
})

test('a row keeps its last message when the next answer has none, but not its number', () => {
  const message = { content: '优惠券到账', formatCreateDate: '05-01' }
  const first = updateChannels(emptyChannels(), { csId: 7, serviceCount: 2, serviceMsg: message })
  // This answer has neither message nor count: the text and date stay, the count falls to 0, and
  // the empty csId hides the agent again.
  const rows = updateChannels(first, { csId: '' })
  const row = (id: string) => rows.find(channel => channel.id === id)
  expect(row('service')).toMatchObject({ text: '优惠券到账', date: '05-01', count: 0 })
  expect([first[0].hidden, row('agent')?.hidden]).toEqual([false, true])
})
