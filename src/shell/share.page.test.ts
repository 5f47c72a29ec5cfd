/*
 * Runs `copyText` with a clipboard that accepts or refuses, and checks the message and that no
 * text field is left behind.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { feedback } from './feedback'
import { copyText } from './share'

const refuse = () => Promise.reject(new Error('Not allowed.'))

test.each([
  [async () => {}, false, '复制成功'],
  [refuse, true, '复制成功'],
  [refuse, false, '复制失败，请重试'],
])('case %#: tells whether a text could be copied', async (writeText, olderWay, message) => {
  vi.stubGlobal('navigator', { clipboard: { writeText } })
  // Assigned, not stubbed, so `unstubAllGlobals` leaves it in place; each case sets its own.
  Object.assign(document, { execCommand: () => olderWay })
  onTestFinished(() => void vi.unstubAllGlobals())
  await copyText('五金')
  expect(feedback.notice?.title).toBe(message)
  expect(document.querySelector('textarea')).toBeNull()
})
