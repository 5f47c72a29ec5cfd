import { expect, test } from 'vitest'
import { inTime } from './inTime'

test('an answer that only helps holds up nobody', async () => {
  expect(await inTime(Promise.resolve(7))).toBe(7)
  expect(await inTime(Promise.reject(new Error()))).toBeUndefined()
  expect(await inTime(new Promise(() => {}), 1)).toBeUndefined()
})
