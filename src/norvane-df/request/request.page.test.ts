/*
 * Checks what `$http` makes of each kind of answer, and how `addressOf` builds an address. Every
 * test starts on a freshly opened page with the sandbox as back end; `sandbox.fail` plans the next
 * bad answers to a key, `see` and `seeNot` look at what the user is shown, and `failureOf` hands
 * over the rejection. Tests that care about the login put their own handler in place of the
 * registered one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { feedback } from '@/shell/feedback'
import { currentPath, openPage, see, seeNot } from '@/testing'
import type { RunningSandbox } from '../../../sandbox'
import { getToken, setToken } from '../token'
import { addressOf, Request } from './client'
import { $http, askAhead, isHandledFailure, RefusedCall, setLoginHandler } from './index'

const somePage = '/norvane-df/pages/404'
let sandbox: RunningSandbox

beforeEach(async () => {
  sandbox = await openPage(somePage)
})

const call = (toastAfter = true) => $http('dict.allData', {}, {}, [], '请求中...', toastAfter)
/**
 * Turns a rejection into a value. The second handler of the same `then` doesn't catch what the
 * first one throws, so a call that succeeds by mistake still fails the test.
 */
const failureOf = (sent: Promise<unknown>) =>
  sent.then(
    () => expect.unreachable(),
    (failure: unknown) => failure,
  )

// Without a message of its own a row expects the back end's `msg`. A body that isn't JSON has
// none, so the general notice takes its place.
test.each([
  ['code -1', undefined],
  ['HTTP 500', undefined],
  ['not JSON', '请求出错,稍后重试'],
] as const)('%s is shown and refused, or handed to a caller who shows it', async (how, message) => {
  // Twice, because the test calls once with the toast and once without.
  await sandbox.fail({ key: 'dict.allData', how, times: 2 })
  const failure = await failureOf(call())
  expect(failure).toBeInstanceOf(RefusedCall)
  const { reply } = failure as RefusedCall
  await see(message ?? (reply as { msg: string }).msg)

  // Without the toast `judge` throws the bare reply or the status, which doesn't count as handled,
  // so the caller knows that he has to show it.
  expect(isHandledFailure(await failureOf(call(false)))).toBe(false)
})

test('an empty list may lack its rows', async () => {
  // The client is made when the module loads, so the method is replaced on the prototype, where
  // the existing instance finds it.
  vi.spyOn(Request.prototype, 'request').mockResolvedValueOnce({
    statusCode: 200,
    data: { code: 1, rows: null },
  })
  expect((await call()).rows).toEqual([])
})

test('code 0 takes the indicator down, says nothing and ends', async () => {
  await sandbox.fail({ key: 'dict.allData', how: 'code 0', times: 1 })
  // Not awaited yet: the indicator can be seen only while the call runs.
  const sent = failureOf(call())
  await see('请求中...')
  expect(await sent).toBeInstanceOf(RefusedCall)
  await seeNot('请求中...')
})

test('without a login nothing is sent and the failure names the path', async () => {
  const loginNeeded = vi.fn()
  setLoginHandler(loginNeeded)
  setToken('')
  const failure = await failureOf($http('order.orderDetail', {}, {}, [7]))
  expect(failure).toMatchObject({ code: 1001 })
  // The 7 doesn't appear: the message quotes the catalogue's path, into which no values have been
  // put.
  expect((failure as { msg: string }).msg).toMatch(/^暂未登录,已阻止此次API请求: '\/order\/.*\{0\}'$/)
  expect(loginNeeded).toHaveBeenCalledExactlyOnceWith(failure)
})

test('an answer that was asked for ahead counts once, and a failure not at all', async () => {
  const key = 'index.searcher'
  const place = { ascription: 'index' }
  const calls = async () => (await sandbox.calls({ key })).length
  askAhead(key, place)
  expect((await $http(key, place)).data?.tip).toBeTruthy()
  expect(await calls()).toBe(1)
  await $http(key, place)
  // The first `$http` took the early answer and sent nothing, the second found none left and sent
  // its own.
  expect(await calls()).toBe(2)

  await sandbox.fail({ key, how: 'HTTP 500', times: 1 })
  askAhead(key, place)
  expect((await $http(key, place)).data?.tip).toBeTruthy()
  // The failed early call is the third. Its failure was kept as `undefined`, so `$http` asked
  // again, which is the fourth.
  expect(await calls()).toBe(4)
})

test('only the present login that ends is told', async () => {
  const loginNeeded = vi.fn()
  setLoginHandler(loginNeeded)
  const token = getToken()
  await sandbox.fail({ key: 'dict.allData', how: 'HTTP 401', msg: '登录已过期', times: 2 })
  const late = failureOf(call())
  // `$http` has read the old token before its first wait, so this call belongs to the earlier
  // login when its 401 comes.
  setToken('the token of a new login')
  expect(await late).toMatchObject({ code: 1002 })
  expect(loginNeeded).not.toHaveBeenCalled()
  expect(feedback.notice).toBeUndefined()

  setToken(token)
  // The 401 of the present login is judged before the toast switch, so even `false` shows the
  // message and calls the handler.
  expect(await failureOf(call(false))).toMatchObject({ code: 1002 })
  expect(loginNeeded).toHaveBeenCalledOnce()
  await see('登录已过期')
  expect(currentPath()).toBe(somePage)
})

test('HTTP 401 to a call without a login is an ordinary refusal', async () => {
  const loginNeeded = vi.fn()
  setLoginHandler(loginNeeded)
  setToken('')
  const version = { appId: 'buyer', platform: 'android', version: '1.7.6' }
  await sandbox.fail({ key: 'common.checkVersion', how: 'HTTP 401', msg: '签名错误', times: 2 })
  expect(await failureOf($http('common.checkVersion', version))).toBeInstanceOf(RefusedCall)
  await see('签名错误')
  // The reply itself arrives, not a `RefusedCall`, because nothing has been shown.
  expect(await failureOf($http('common.checkVersion', version, {}, [], '', false))).toMatchObject({
    code: 401,
  })
  expect(loginNeeded).not.toHaveBeenCalled()
})

test('an unreachable server is told whatever the switch says', async () => {
  await sandbox.fail({ key: 'dict.allData', how: 'no answer', times: 1 })
  // Only "never" silences a lost connection; `false` concerns refusals alone.
  expect(await failureOf(call(false))).toBe('请求出错，返回值:')
  await see('无法连接到服务器！')
})

const address = (url: string, pathVar: (string | number)[], params = {}) =>
  addressOf({ baseUrl: 'https://a.b', url, pathVar, params, method: 'GET', timeout: 0 })

// Once any path value is given, a placeholder without one becomes empty; with none given, all stay
// as they are. An undefined query value is left out, but 0 is sent.
test.each([
  ['/p/{0}/{1}', [7], {}, 'https://a.b/p/7/'],
  ['/p/{0}/{1}', [], {}, 'https://a.b/p/{0}/{1}'],
  ['/p/{0}', ['a/../b?c=d'], {}, 'https://a.b/p/a%2F..%2Fb%3Fc%3Dd'],
  ['/p', [], { a: 'x y&z', b: undefined, c: 0 }, 'https://a.b/p?a=x%20y%26z&c=0'],
  ['/p?q=1', [], { a: 1 }, 'https://a.b/p?q=1&a=1'],
  ['https://c.d/e', [], {}, 'https://c.d/e'],
])('%s with %j and %j', (url, pathVar, params, whole) => {
  expect(address(url, pathVar, params)).toBe(whole)
})

test('a path value can not step to another directory', () => {
  // Encoding leaves dots alone, so ".." would remain a step upwards. In the table "a/../b" passes
  // because its slashes are encoded.
  expect(() => address('/p/{0}/x', ['..'])).toThrow()
})
