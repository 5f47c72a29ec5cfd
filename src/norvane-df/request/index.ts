import {
  findEntry,
  type ApiKey,
  type ApiResponse,
  type ArgumentsOf,
  type EntryOf,
  type ReplyOf,
  type ValuesOf,
} from '@/api'
import {
  fetchLostPictures,
  hideLoading,
  showLoading,
  showToastNext,
  type HttpFailure,
  type HttpReply,
} from '@/shell'
import { getToken } from '../token'
import { Request } from './client'
import { keepEarly, takeEarly } from './early'
import { codeOf, LoginNeeded, lossNotices, RefusedCall, unreachable } from './failures'

export { LoginNeeded, RefusedCall, isHandledFailure, isLost, refusalOf, tellFailure } from './failures'

const client = new Request()

/** The last call got no answer. */
let isAway = false

let onLoginNeeded: (failure: LoginNeeded) => void = () => {}

/** Registers what a missing or ended login leads to. */
export const setLoginHandler = (handler: typeof onLoginNeeded) => void (onLoginNeeded = handler)

/**
 * Calls the back end.
 *
 * It gives the reply, or rejects: with a `RefusedCall` when the refusal has been shown; with the reply
 * itself (or the HTTP status) when `toastAfter` is false; with a `LoginNeeded`; or with the text
 * "请求出错，返回值:" when the server can't be reached.
 *
 * @param data of a GET travels as query values, else as the JSON body
 * @param params query values
 * @param pathVar values for the placeholders of the path
 * @param toastBefore text of a loading indicator while the call runs
 * @param toastAfter false leaves it to the caller to show a refusal; "never" is for what nobody has asked for, and also
 * keeps silent when the server can't be reached
 */
export function $http<Key extends ApiKey>(key: Key, ...given: ArgumentsOf<Key>): Promise<ReplyOf<Key>>
export async function $http(
  key: string,
  data: object = {},
  params: object = {},
  pathVar: (string | number)[] = [],
  toastBefore: string | false = '',
  toastAfter: boolean | 'never' = true,
): Promise<ApiResponse | undefined> {
  const early = takeEarly(key, data)
  const answer = early && (await early)
  if (answer) return answer

  const entry = findEntry(key)
  if (!entry) throw new Error(`The catalogue holds no call "${key}".`)

  const token = getToken()
  if (entry.auth && !token) {
    hideLoading()
    throw askForLogin(new LoginNeeded(1001, `暂未登录,已阻止此次API请求: '${entry.url}'`))
  }

  let reply: HttpReply
  const sent = client.request({
    url: entry.url,
    method: entry.method,
    data,
    params: params as Record<string, unknown>,
    pathVar,
    header: { Authorization: token },
  })
  if (toastBefore) showLoading(toastBefore)
  try {
    reply = await sent
  } catch (failure) {
    isAway = true
    console.warn('请求异常返回', (failure as HttpFailure).errMsg)
    if (toastAfter !== 'never') showToastNext(lossNotices.none, { duration: 2000, mask: true })
    throw unreachable
  } finally {
    if (toastBefore) hideLoading()
  }
  if (isAway) fetchLostPictures()
  isAway = false
  return judge(reply, token, toastAfter === true)
}

const silently = (key: ApiKey, [data = {}, params = {}, pathVar = []]: unknown[]) =>
  ($http as (key: ApiKey, ...given: unknown[]) => Promise<ApiResponse>)(
    key,
    data,
    params,
    pathVar,
    '',
    'never',
  )

/** Makes a call that nobody has asked for: the user hears of no failure, and the caller gets nothing then. */
export const quietly = <Key extends ApiKey>(key: Key, ...values: ValuesOf<Key>) =>
  silently(key, values).catch(() => undefined) as Promise<ReplyOf<Key> | undefined>

/**
 * Makes a call for a page that is about to open, while the phone is busy with other things. The page's own `$http` of
 * the same key and data takes the answer over. It has no values for an address.
 */
export function askAhead<Key extends ApiKey>(
  key: Key,
  data: EntryOf<Key> extends { path?: [] } ? NonNullable<EntryOf<Key>['data']> : never,
) {
  keepEarly(key, data, silently(key, [data]))
}

function judge({ statusCode, data: body }: HttpReply, token: string, toastAfter: boolean) {
  const reply = body as ApiResponse | undefined
  const code = codeOf(reply)
  if (code === 0) {
    hideLoading()
    throw new RefusedCall(reply)
  }
  const accepted = reply && code === 1 && statusCode !== 500 && statusCode !== 401
  // An empty list may lack its rows, and a success may have nothing to say.
  if (accepted) return { ...reply, msg: reply.msg ?? '', rows: reply.rows ?? [] }

  const showRefusal = () => showToastNext(reply?.msg || lossNotices.unclear, { duration: 1000, mask: true })
  if (statusCode === 401 && token) {
    // Whatever he was about to do, the log-in page is about to open.
    if (code !== 1 && token === getToken()) showRefusal()
    throw endLogin(token)
  }
  if (!toastAfter) throw reply || statusCode
  showRefusal()
  throw new RefusedCall(reply)
}

/** Leads to the log-in page after an answer that says that the login of a call has ended. */
export function endLogin(token: string) {
  const failure = new LoginNeeded(1002, '登录已过期或注销,已阻止此次API请求')
  // A late answer to a call of an earlier login says nothing about the present one.
  return token === getToken() ? askForLogin(failure) : failure
}

function askForLogin(failure: LoginNeeded) {
  onLoginNeeded(failure)
  return failure
}
