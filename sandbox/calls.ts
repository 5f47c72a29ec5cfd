/*
 * Takes a call of the app from its address to the reply, and logs it on the way. `answerCall`
 * finds the route, the buyer and the body, then `replyTo` gives either a planned failure or the
 * real answer. What is thrown from the reading of the body onwards becomes a reply in
 * `replyToError`. The log entry is made before the body is read and completed before the reply is
 * sent.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { sessions } from './account/accounts'
import { Refusal, type Call, type CallKey } from './answer'
import { meetFailure } from './failures'
import { habitsOf, replyWith } from './habits'
import { HttpError, noReply, readSent, sendReply, type HttpReply } from './http'
import { answerOf, findRoute, type Route } from './routes'
import { keepLast, worldState, type World } from './world'

/** One call that the app made. */
interface LoggedCall {
  keys: CallKey[]
  method: string
  path: string
  query: Record<string, string>
  body?: unknown
  buyerId?: number
  /** Nothing until the call is answered, 0 when it was left without an answer. */
  status?: number
  /** The code of the reply, and what it says. */
  code?: unknown
  msg?: string
  /** A test has let it fail. */
  planned?: boolean
}

export const callLog = worldState('callLog', (): LoggedCall[] => [])

/** The calls that were refused though no failure was planned for them. */
export const refusals = (world: World) =>
  callLog(world).filter(({ status, code, planned }) => status && code !== 1 && !planned)

/** Answers a call of the app; `url` is its address below the API's base. */
export async function answerCall(world: World, url: URL, request: IncomingMessage, response: ServerResponse) {
  const method = request.method ?? 'GET'
  const found = findRoute(method, url.pathname)
  // Thrown before there is a log entry and outside the `catch` below, so an unknown address isn't
  // logged and the error goes to the caller.
  if (!found) throw new HttpError(404, `No call has the address ${method} ${url.pathname}`)

  const token = request.headers.authorization ?? ''
  // An unknown token gives no error yet; the getter of `buyer` below decides about that.
  const buyer = sessions(world).get(token)
  const query = Object.fromEntries(url.searchParams)
  const entry: LoggedCall = {
    keys: found.route.keys,
    method,
    path: url.pathname,
    query,
    buyerId: buyer?.id,
  }
  keepLast(callLog(world), entry)

  const reply = await readSent(request)
    .then(({ body, files }) => {
      // Only the log gets the masked copy; the answer works with the body as it was sent.
      entry.body = withoutPasswords(body)
      const call = { world, token, query, body, files, path: found.path }
      return replyTo(found.route, {
        ...call,
        // A getter, so that a route open to everyone can be answered without a session. Reading it
        // without one throws the 401, and so would spreading this object, which reads every
        // property.
        get buyer() {
          return buyer ?? unauthorized()
        },
      })
    })
    .catch(error => (response.destroyed ? noReply : replyToError(error, found.route)))
  const body = typeof reply.body === 'object' ? reply.body : {}
  const { code, msg } = body
  Object.assign(entry, { status: reply.status, planned: reply.planned, code, msg })
  // Comes after the logging and only for successes, so refusals and failures go out unchanged.
  if (code === 1) reply.body = replyWith(habitsOf(world), found.route.keys, body)
  sendReply(response, reply)
}

async function replyTo(route: Route, call: Call): Promise<HttpReply> {
  async function answer(): Promise<HttpReply> {
    // Read only for its effect: without a session the getter throws before the answer has done
    // anything.
    if (route.auth) void call.buyer
    // The answer's own fields come last, so it can replace the usual `code` and `msg`.
    return { status: 200, body: { code: 1, msg: '操作成功', ...(await answerOf(route)(call)) } }
  }
  const failure = await meetFailure(call.world, route, answer)
  return failure ? { ...failure, planned: true } : answer()
}

/**
 * A refusal is a regular reply with HTTP status 200 and its own code. An `HttpError` keeps its
 * status, and anything else is printed and becomes a 500 with a general text.
 */
function replyToError(error: unknown, route: Route): HttpReply {
  if (error instanceof Refusal) return { status: 200, body: { code: error.code, msg: error.message } }
  if (error instanceof HttpError) return { status: error.status, body: { code: -1, msg: error.message } }
  console.error(`The answer to ${route.keys[0]} failed:`, error)
  return { status: 500, body: { code: -1, msg: '系统异常，请稍后重试' } }
}

/**
 * The return type `never` lets `buyer ?? unauthorized()` count as a buyer.
 */
function unauthorized(): never {
  throw new HttpError(401, '登录已过期，请重新登录')
}

/**
 * The reviver meets names at any depth, so `{ user: { oldPassword: 'x' } }` is masked too. A
 * missing body becomes null, since `JSON.parse` can't take undefined.
 */
const withoutPasswords = (body: unknown) =>
  JSON.parse(JSON.stringify(body ?? null), (name, value) => (/password/i.test(name) ? '***' : value))
