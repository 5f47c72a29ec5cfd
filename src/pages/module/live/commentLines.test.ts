/*
 * Checks by plain calls, without a page, how CommentLines shares new lines between the list and
 * the waiting ones, how both are cut, and how maskName hides a name.
 */
import { expect, test } from 'vitest'
import { CommentLines, maskName } from './commentLines'

const texts = (lines: { message?: string }[]) => lines.map(({ message }) => message).join()

test('new lines wait while somebody reads older ones, and join them when he is back', () => {
  const comments = new CommentLines()
  const say = (...messages: string[]) => messages.map(message => comments.add({ name: '', message }))
  say('a')
  comments.scrollList(-80)
  say('b')
  // At -80 a line still joins at once, as b did; -81 is the first offset that makes c and d wait.
  comments.scrollList(-81)
  const [, left] = say('c', 'd')
  expect([texts(comments.messageList), comments.messageCount]).toEqual(['b,a', 2])

  // This clears the count but not the offset, so e still waits and counts as 1.
  comments.toDown()
  say('e')
  // Nobody has seen it yet.
  comments.remove(left)
  expect([texts(comments.messageList), comments.messageCount]).toEqual(['b,a', 1])

  comments.scrollList(0)
  expect([texts(comments.messageList), comments.messageCount]).toEqual(['e,d,c,b,a', 0])
  const [last] = say('f')
  expect(texts(comments.messageList)).toBe('f,e,d,c,b,a')
  comments.remove(last)
  expect(texts(comments.messageList)).toBe('e,d,c,b,a')
})

test('only the latest lines are kept, wherever somebody reads meanwhile', () => {
  const comments = new CommentLines()
  const crowd = (message: string) => {
    for (let count = 0; count < 1000; count++) comments.add({ name: '', message })
  }
  crowd('a')
  expect(comments.messageList).toHaveLength(500)
  comments.scrollList(-100)
  crowd('b')
  // The count goes on to 1000 although only 500 waiting lines are kept; joining, these push out
  // every a.
  expect(comments.messageCount).toBe(1000)
  comments.scrollList(0)
  expect(texts(comments.messageList)).toBe(Array(500).fill('b').join())
})

test.each([
  ['13800000001', '138****0001'],
  ['老王五金', '老王五*'],
  ['王师傅', '王师傅'],
  ['', ''],
])('%s is called %s', (name, masked) => expect(maskName(name)).toBe(masked))
