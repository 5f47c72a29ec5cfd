/*
 * Checks how an upload's answer is read, when a stalled upload is given up, and what an ended
 * login does to it. `httpRequest` is replaced for single calls, and fake timers let the long waits
 * pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { annexUpload } from '@/api/annex'
import { httpRequest, type HttpRequest } from '@/shell'
import { setToken } from '../token'
import { setLoginHandler } from '.'
import { readReply, sendFile } from './upload'

// The shell's functions keep working but become mocks, so that one call can be given another
// behaviour.
vi.mock('@/shell', { spy: true })

const annex = { id: 7, url: '/uploads/7.png' }

// A code may come as text, and a success needs data as well as a status below 400. Status 413
// decides before the body is looked at.
test.each([
  [200, { code: 1, msg: '', data: annex }, { code: 1, msg: '', data: annex }],
  [200, { code: '1', data: annex }, { code: 1, msg: '', data: annex }],
  [200, { code: 1, data: null }, { code: -1, msg: '上传失败，未知错误' }],
  [500, { code: 1, data: annex }, { code: -1, msg: '上传失败，未知错误' }],
  [200, { code: 500, msg: '格式不支持', data: annex }, { code: 500, msg: '格式不支持' }],
  [200, { code: 0 }, { code: 0, msg: '上传失败' }],
  [413, '<html>', { code: -1, msg: '上传文件过大', tooLarge: true }],
  [200, '', { code: -1, msg: '上传失败，未知错误' }],
  [502, '<html>Bad Gateway', { code: -1, msg: '上传失败，未知错误' }],
  [200, null, { code: -1, msg: '上传失败，未知错误' }],
])('HTTP %i with %o is read as %o', (status, body, reply) => {
  expect(readReply(status, body)).toEqual(reply)
})

test('an answer that may be empty is no failure', () => {
  expect(readReply(200, { code: 1, data: null }, [])).toEqual({ code: 1, msg: '', data: [] })
})

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** Sends a file that makes progress at these seconds, and never gets an answer. Tells when it is given up. */
async function secondsUntilGivenUp(progress: [second: number, percent: number][]) {
  // The fake clock moves `Date.now()` too, and stops at the last timer, which is the abort.
  const start = Date.now()
  vi.mocked(httpRequest).mockImplementationOnce(({ signal, onProgress }: HttpRequest) => {
    for (const [second, percent] of progress) setTimeout(() => onProgress!(percent), second * 1000)
    // Nothing but the abort ends this request.
    return new Promise((_, reject) => signal!.addEventListener('abort', reject))
  })
  const reply = sendFile(annexUpload, new File(['1'], '1.png'), { pathVar: ['account'] })
  await vi.runAllTimersAsync()
  expect(await reply).toEqual({ code: -1, msg: '文件上传失败' })
  return (Date.now() - start) / 1000
}

// Each report of progress restarts the wait, even with an unchanged percentage: the last one at 45
// plus 20 gives 65. After 100 percent the wait is 60 seconds, so 5 plus 60 gives 65 too.
test.each<[string, [number, number][], number]>([
  ['never begins', [], 20],
  [
    'is slow, then stops',
    [
      [15, 1],
      [30, 2],
      [45, 2],
    ],
    65,
  ],
  ['gets no answer', [[5, 100]], 65],
])('an upload that %s is given up', async (_, progress, seconds) => {
  expect(await secondsUntilGivenUp(progress)).toBe(seconds)
})

test('an upload after the login has ended asks for another one', async () => {
  const login = vi.fn()
  setLoginHandler(login)
  // Without a token the 401 would be returned as a plain failure, not marked as cancelled.
  setToken('ended')
  const data = { code: -1, msg: '登录已过期' }
  vi.mocked(httpRequest).mockResolvedValueOnce({ statusCode: 401, data } as never)
  const reply = await sendFile(annexUpload, new File(['1'], '1.png'), { pathVar: ['account'] })
  expect(reply).toEqual({ ...data, cancelled: true })
  expect(login).toHaveBeenCalledOnce()
})
