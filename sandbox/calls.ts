import { setTimeout as wait } from 'node:timers/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { sessions } from './accounts'
import { Refusal, type Call, type CallKey } from './answer'
import { answerOf } from './answers'
import { takeFailure } from './failures'
import { HttpError, readSent, send, sendJson } from './http'
import { findRoute } from './routes'
import { keepLast, state, type World } from './world'

/** One call that the app made. */
export interface LoggedCall {
  keys: CallKey[]
  method: string
  path: string
  query: Record<string, string>
  body: unknown
  buyerId?: number
  status: number
  /** The code of the reply. */
  code?: number
}

export const callLog = state((_: World): LoggedCall[] => [])

const unauthorized = () => new HttpError(401, '登录已过期，请重新登录')

/** Answers a call of the app; `url` is its address below the API's base. */
export async function answerCall(world: World, url: URL, request: IncomingMessage, response: ServerResponse) {
  const method = request.method ?? 'GET'
  const found = findRoute(method, url.pathname)
  if (!found)
    return sendJson(response, 404, { code: -1, msg: `No call has the address ${method} ${url.pathname}.` })

  const { route, path } = found
  const token = request.headers.authorization ?? ''
  const buyer = sessions(world).get(token)
  const query = Object.fromEntries(url.searchParams)
  const entry: LoggedCall = {
    keys: route.keys,
    method,
    path: url.pathname,
    query,
    body: undefined,
    buyerId: buyer?.id,
    status: 0,
  }
  keepLast(callLog(world), entry)

  const reply = (status: number, body: Record<string, unknown>) => {
    Object.assign(entry, { status, code: body.code })
    sendJson(response, status, body)
  }
  try {
    const { body, files } = await readSent(request)
    entry.body = withoutPasswords(body)

    const failure = takeFailure(world, route)
    switch (failure?.how) {
      case 'slow':
        await wait(failure.ms ?? 3000)
        break
      case 'no answer':
        return void request.socket.destroy()
      case 'not JSON':
        return send(response, 200, 'text/html', '<html><body>Bad gateway</body></html>')
      case 'HTTP 401':
      case 'HTTP 500':
        return reply(Number(failure.how.slice(5)), { code: -1, msg: failure.msg ?? '服务器繁忙' })
      case 'code 0':
      case 'code -1':
        return reply(200, { code: Number(failure.how.slice(5)), msg: failure.msg ?? '操作失败' })
    }

    if (route.auth && !buyer) throw unauthorized()
    const call: Call = {
      world,
      get buyer() {
        if (!buyer) throw unauthorized()
        return buyer
      },
      token,
      query,
      body,
      path,
      files,
    }
    reply(200, { code: 1, msg: '操作成功', ...(await answerOf(route)(call)) })
  } catch (error) {
    if (response.destroyed) return
    if (error instanceof Refusal) return reply(200, { code: error.code, msg: error.message })
    if (error instanceof HttpError) return reply(error.status, { code: -1, msg: error.message })
    console.error(`The answer to ${route.keys[0]} failed:`, error)
    reply(500, { code: -1, msg: '系统异常，请稍后重试' })
  }
}

const withoutPasswords = (body: unknown) =>
  JSON.parse(JSON.stringify(body ?? null), (name, value) => (/password/i.test(name) ? '***' : value))
