import type { ApiResponse } from '@/api'
import { hideToast, keepToast, showToast } from '@/shell'

/**
 * The back end refused a call and the user has been told. The app's error handler passes it over in
 * silence, so that callers write only the good road.
 */
export class RefusedCall extends Error {
  override name = 'RefusedCall'

  constructor(readonly reply: unknown) {
    super((reply as ApiResponse | undefined)?.msg || 'The back end refused the call.')
  }
}

/** A call that needs a login, made without one (1001) or with one that has ended (1002). */
export class LoginNeeded extends Error {
  override name = 'LoginNeeded'

  constructor(
    readonly code: 1001 | 1002,
    readonly msg: string,
  ) {
    super(msg)
  }
}

export const unreachable = '请求出错，返回值:'

/** What the user is told when no answer comes, or only a gateway's words. */
export const lossNotices = { none: '无法连接到服务器！', unclear: '请求出错,稍后重试' }

/** The user's step turns out to be done all the same: he isn't to read above it that it has failed. */
export const takeBackLoss = () => hideToast(Object.values(lossNotices))

/** The code of a reply, which may come as a text. What a gateway says in the back end's place has none. */
export function codeOf(reply: unknown): number | undefined {
  const code: unknown = Object(reply).code
  return code === undefined || code === null ? undefined : Number(code)
}

/**
 * Nobody knows what has become of a call: nothing came, or only a gateway's words. Whatever it asked for may be done.
 * `onlyOnce` sends such a thing again without doing it twice.
 */
export function isLost(failure: unknown): boolean {
  const reply = failure instanceof RefusedCall ? failure.reply : failure
  return !(reply instanceof Error) && codeOf(reply) === undefined
}

/** What the back end has said in place of an answer. */
export const refusalOf = (failure: unknown): string | undefined =>
  failure instanceof RefusedCall ? (failure.reply as ApiResponse | undefined)?.msg : undefined

/** Tells the failures that have already been dealt with: shown to the user, or answered by the login page. */
export function isHandledFailure(failure: unknown): boolean {
  return failure instanceof RefusedCall || failure instanceof LoginNeeded || failure === unreachable
}

/**
 * Tells the user why his step has failed whose call was made without the error toast, unless he has been told already.
 * That stays until he touches the phone.
 */
export function tellFailure(failure: unknown, otherwise = lossNotices.unclear) {
  const reply = failure instanceof RefusedCall ? failure.reply : failure
  if (isHandledFailure(reply)) return keepToast()
  const { msg } = Object(reply) as Partial<ApiResponse>
  showToast(msg || otherwise, { stays: true })
}
