/*
 * Checks the panel's signs by code point, the limit for adding one, and the removal of a whole
 * sign.
 */
import { expect, test } from 'vitest'
import { emoji, withEmoji, withoutLast } from './emoji'

test('the panel has its 27 emoji', () => {
  expect(emoji.map(sign => sign.codePointAt(0)!.toString(16)).join(' ')).toBe(
    '1f604 1f601 1f60e 1f609 1f97a 1f612 1f635 1f613 1f917 1f61c 1f62a 1f626 1f61a 1f61e 1f61f 1f621 1f92d 1f62c 1f62e 1f62d 1f604 1f970 1f44b 1f44c 1f44d 270c 1f91d',
  )
})

test('a long text takes no more emoji', () => {
  // 😄 takes two UTF-16 units, and the limit looks at the text before it: 139 becomes 141.
  expect(withEmoji('一'.repeat(139), '😄')).toHaveLength(141)
  expect(withEmoji('一'.repeat(140), '😄')).toHaveLength(140)
})

test.each([
  ['好的👌', '好的'],
  ['老板👨‍👩‍👧', '老板'],
  ['✌', ''],
  ['', ''],
])('the last sign of "%s" can be taken back', (text, rest) => {
  expect(withoutLast(text)).toBe(rest)
})
