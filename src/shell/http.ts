/*
 * Sends a request and gives its status and parsed body. A reply with an error status resolves too;
 * only a request without an answer rejects, with an `HttpFailure`. A GET may take over a request
 * that was sent before the app's code ran, and then only the handlers are attached.
 */
import { takeEarlyCall } from './earlyCalls'

export interface HttpRequest {
  url: string
  method?: string
  header?: Record<string, string>
  /** A GET carries it as query values, every other method as its body. */
  data?: Record<string, unknown> | unknown[] | FormData
  /** Milliseconds; 0 waits as long as it takes. */
  timeout?: number
  onProgress?: (percent: number) => void
  /** Ends the request, which then fails. */
  signal?: AbortSignal
}

export interface HttpReply {
  statusCode: number
  /** Parsed when it is JSON, else the text. */
  data: unknown
}

/** No answer came. `errMsg` contains "timeout" when the time had run out. */
export class HttpFailure extends Error {
  constructor(readonly errMsg: string) {
    super(errMsg)
  }
}

export function httpRequest(options: HttpRequest): Promise<HttpReply> {
  const { url, method = 'GET', header = {}, data, timeout = 60000, onProgress, signal } = options
  return new Promise((resolve, reject) => {
    const asQuery = method === 'GET' && data && !(data instanceof FormData)
    const address = asQuery ? withQuery(url, data) : url
    const early = method === 'GET' ? takeEarlyCall(address, header) : undefined
    const request = early ?? new XMLHttpRequest()
    // An early request is already open and sent; opening it again would drop it, and setting
    // headers would throw.
    if (!early) {
      request.open(method, address)
      for (const [name, value] of Object.entries(header)) request.setRequestHeader(name, value)
    }
    request.timeout = timeout
    if (onProgress) {
      // Follows the body that is sent, not the reply.
      request.upload.onprogress = event => onProgress(Math.floor((event.loaded / event.total) * 100))
    }
    const answer = () => resolve({ statusCode: request.status, data: parse(request.responseText) })
    request.onload = answer
    request.onerror = () => reject(new HttpFailure('request:fail'))
    request.ontimeout = () => reject(new HttpFailure('request:fail timeout'))
    request.onabort = () => reject(new HttpFailure('request:fail abort'))
    signal?.addEventListener('abort', () => request.abort())
    // The load event of a finished request has passed and won't come again, so it is answered
    // here.
    if (early) return early.readyState === XMLHttpRequest.DONE ? answer() : undefined
    if (asQuery || data === undefined) request.send()
    else request.send(data instanceof FormData ? data : JSON.stringify(data))
  })
}

function withQuery(url: string, data: object) {
  // Null and undefined are left out, objects go as JSON: "/list?x=1" with { page: 2, name: null,
  // ids: [1] } becomes "/list?x=1&page=2&ids=%5B1%5D".
  const pairs = Object.entries(data)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(textOf(value))}`)
  return pairs.length ? `${url}${url.includes('?') ? '&' : '?'}${pairs.join('&')}` : url
}

const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value))

function parse(text: string): unknown {
  // An empty body isn't JSON either, and comes back as an empty text.
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}
