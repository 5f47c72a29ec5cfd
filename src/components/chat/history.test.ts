/*
 * Checks how messages from pages and single arrivals form one line ordered by id, and which times
 * stand above them. Most cases write a chat as a string of digits, each digit being the id of one
 * message, so that gaps and overlaps can be seen.
 */
import { expect, test } from 'vitest'
import { hasPlace, idBehind, isBelow, merge, readable, timeLabels, type Written } from './history'

const chat = (ids: string): Written[] => [...ids].map(id => ({ recordId: Number(id) }))
const idsOf = (messages: Written[]) => messages.map(({ recordId }) => recordId).join('')

test.each([
  ['an older page', '567', '234', '234567'],
  ['a page that overlaps', '456', '3456', '3456'],
  ['a page that fills a gap', '1259', '34678', '123456789'],
  ['a message that another one has overtaken', '1246', '5', '12456'],
  ['a message that comes twice at once', '12', '33', '123'],
  ['nothing', '12', '', '12'],
])('%s is merged by the ids', (_, known, more, result) => {
  expect(idsOf(merge(chat(known), chat(more)))).toBe(result)
})

test('what is known stays the same, also when its id comes as text', () => {
  const known = chat('12')
  // The ids are compared as strings, so "2" is the known 2. With nothing to add, merge must return
  // the very same array, which toBe checks.
  expect(merge(known, [{ recordId: '2' }])).toBe(known)
})

test('ids that are too long for a number keep their order', () => {
  // As numbers these would be rounded, and neighbours could no longer be told apart.
  const ids = ['1999999999999999998', '1999999999999999999', '2000000000000000000']
  const messages = ids.map(recordId => ({ recordId }))
  expect(merge([messages[1]], [messages[2], messages[0]])).toEqual(messages)
})

test('what the app puts behind a message stands before the next one', () => {
  const first = idBehind(chat('9'))
  const second = idBehind([{ recordId: first }])
  const line = [9, first, second, '10']
  line.forEach((id, place) => {
    // The line is 9, "9+", "9++", "10". Each id must be below exactly those before it: equal
    // numbers are decided by the count of plus signs.
    expect(line.filter(other => isBelow(id, other))).toEqual(line.slice(0, place))
  })
})

test('only what has an id can be shown', () => {
  expect(readable([null, { recordId: '' }, {} as Written, { recordId: 5 }])).toEqual([{ recordId: 5 }])
  expect(readable(null)).toEqual([])
})

test.each([
  ['a new message', '345', { hasOlder: true }, 6, true],
  ['one that an own message has overtaken', '345', { hasOlder: true }, 4, true],
  ['one from before the loaded pages', '345', { hasOlder: true }, 2, false],
  ['one from before all others', '345', {}, 2, true],
  ['the first one', '', { hasOlder: true }, 1, true],
  ['one after pages that are still missing', '345', { hasNewer: true }, 9, false],
])('%s is shown at once or comes with its page', (_, known, ends, recordId, isShown) => {
  const history = { messages: chat(known), hasOlder: false, hasNewer: false, ...ends }
  expect(hasPlace(history, { recordId })).toBe(isShown)
})

test('a time stands above the first message, and after a pause of more than two minutes', () => {
  // The second message comes exactly 120 seconds after the first, which is no pause yet; the third
  // comes 121 seconds after the second and gets a label. A missing time becomes NaN, and no
  // comparison with NaN is true, so the message after it has no label either, hours later though
  // it is.
  const times = [
    ['2026-12-31 23:58:00', '2026/12/31 23:58'],
    ['2027-01-01 00:00:00', ''],
    ['2027-01-01 00:02:01', '00:02'],
    [null, ''],
    ['2027-01-01 09:30:00', ''],
  ]
  const labels = timeLabels(
    times.map(([ts]) => ({ ts })),
    '2027-01-01 09:31',
  )
  expect(labels).toEqual(times.map(([, label]) => label))
  expect(timeLabels([{}, { ts: '2027-01-01 09:30:00' }], '2027-01-01 09:31')).toEqual([
    '2027/01/01 09:31',
    '',
  ])
})
