import { expect, test } from 'vitest'
import { purchaseCount, unreadCount } from './counts'

test.each([
  [0, '0', ''],
  [98, '98', '98'],
  [99, '99+', '99'],
  [100, '99+', '99+'],
])('%i is "%s" in the purchase list and "%s" for messages', (count, purchases, messages) => {
  expect([purchaseCount(count), unreadCount(count)]).toEqual([purchases, messages])
})
