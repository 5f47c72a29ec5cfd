/*
 * Checks which contacts the typed words find, and how a text is split around them.
 */
import { expect, test } from 'vitest'
import type { ChatConversation } from '@/api/records/chat'
import { between, findContacts } from './findContacts'

const contact = (sellerNo: string, mobile = '13900003001') => ({ sellerNo, mobile }) as ChatConversation

// Capitals count here, and a dot is just a dot. '0300' finds all three through their mobile number
// 13900003001.
test.each([
  ['abc', ['xabcx']],
  ['ABC', ['ABC']],
  ['0300', ['xabcx', 'ABC', 'M8(镀锌)']],
  ['8(', ['M8(镀锌)']],
  ['M.', []],
])('"%s" finds %o', (words, names) => {
  const contacts = ['xabcx', 'ABC', 'M8(镀锌)'].map(name => contact(name))
  expect(findContacts(contacts, words).map(({ sellerNo }) => sellerNo)).toEqual(names)
})

// Here capitals don't count: 'm8(' splits at 'M8(' but leaves 'M8.' whole.
test.each([
  ['abc与ABC店', 'abc', ['', '与', '店']],
  ['M8(镀锌)+M8.', 'm8(', ['', '镀锌)+M8.']],
  ['A+B', '+', ['A', 'B']],
  ['老陈杂品', '五金', ['老陈杂品']],
])('of "%s" there is left between "%s": %o', (text, words, pieces) => {
  expect(between(text, words)).toEqual(pieces)
})
