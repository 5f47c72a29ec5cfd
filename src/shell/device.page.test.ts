/*
 * Numbers with "*" or "#" must end in a notice, not in the dialler.
 */
import { expect, test } from 'vitest'
import { dial } from './device'
import { feedback } from './feedback'

test.each(['**21*13912345678#', '*#06#'])('%s, a code for the phone itself, is never dialled', number => {
  dial(number)
  expect(feedback.notice?.title).toBe('电话号码不正确')
})
