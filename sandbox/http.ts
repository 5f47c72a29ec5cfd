import type { IncomingMessage, ServerResponse } from 'node:http'
import type { SentFile } from './answer'
import { withOwnIds } from './habits'

/** Ends a request with an HTTP status instead of a reply. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message)
  }
}

export const megabyte = 1024 * 1024
const jsonLimit = megabyte
const fileLimit = 10 * megabyte
/** What a form may hold beside its file. */
const formLimit = fileLimit + megabyte

export function send(
  response: ServerResponse,
  status: number,
  type: string,
  body: string | Buffer,
  cache = 'no-store',
) {
  response.writeHead(status, {
    'content-type': type,
    'content-length': Buffer.byteLength(body),
    'cache-control': cache,
    'x-content-type-options': 'nosniff',
  })
  response.end(body)
}

/** Sends a file, or the piece of it that is asked for: iPhones play no video that only comes as a whole. */
export function sendFile(response: ServerResponse, type: string, content: Buffer, cache?: string) {
  response.setHeader('accept-ranges', 'bytes')
  const size = content.length
  const piece = pieceOf(response.req.headers.range, size)
  if (!piece) return send(response, 200, type, content, cache)
  const [first, last] = piece
  response.setHeader('content-range', first > last ? `bytes */${size}` : `bytes ${first}-${last}/${size}`)
  if (first > last) return send(response, 416, 'text/plain', '')
  send(response, 206, type, content.subarray(first, last + 1), cache)
}

/** The first and the last byte of the range "bytes=0-99", "bytes=100-" or "bytes=-100", which are the last hundred. */
function pieceOf(range = '', size: number): [first: number, last: number] | undefined {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? []
  if (first) return [Number(first), Math.min(Number(last || size), size - 1)]
  if (last) return [Math.max(size - Number(last), 0), size - 1]
}

export const sendJson = (response: ServerResponse, status: number, body: unknown) =>
  send(response, status, 'application/json; charset=utf-8', JSON.stringify(body))

export interface HttpReply {
  status: number
  body: Record<string, unknown> | string
  /** A test has let the call fail. */
  planned?: boolean
}

/** The connection breaks off. */
export const noReply: HttpReply = { status: 0, body: '' }

export function sendReply(response: ServerResponse, { status, body }: HttpReply) {
  if (!status) breakOff(response)
  else if (typeof body === 'string') send(response, status, 'text/html', body)
  else sendJson(response, status, body)
}

/**
 * After the first byte, as a browser repeats a call of which nothing has come back. What follows is no HTTP, which every
 * client notices, while jsdom overlooks a mere end.
 */
function breakOff(response: ServerResponse) {
  if (response.destroyed) return
  response.writeHead(200, { 'transfer-encoding': 'chunked' })
  response.write('{', () => response.socket?.end('broken'))
}

export interface Sent {
  body: unknown
  files: SentFile[]
}

/** What a request carries: a JSON body, or a form with files. */
export async function readSent(request: IncomingMessage): Promise<Sent> {
  const type = request.headers['content-type'] ?? ''
  if (type.startsWith('multipart/form-data')) return readForm(await readBytes(request, formLimit), type)
  const text = withOwnIds((await readBytes(request, jsonLimit)).toString())
  return { body: text ? parseJson(text) : undefined, files: [] }
}

/** Reads on beyond the limit without keeping anything, since a client hears the refusal only when all is sent. */
async function readBytes(request: IncomingMessage, limit: number): Promise<Buffer> {
  const chunks: Buffer[] = []
  let size = 0
  for await (const chunk of request) {
    size += chunk.length
    if (size <= limit) chunks.push(chunk)
    else chunks.length = 0
  }
  if (size > limit) throw new HttpError(413, '上传文件过大')
  return Buffer.concat(chunks)
}

function parseJson(text: string): unknown {
  try {
    // A record that is merged into another must not bring a prototype along.
    return JSON.parse(text, (name, value) => (name === '__proto__' ? undefined : value))
  } catch {
    throw new HttpError(400, '请求格式错误')
  }
}

async function readForm(bytes: Buffer, type: string): Promise<Sent> {
  const form = await new Response(new Uint8Array(bytes), { headers: { 'content-type': type } })
    .formData()
    .catch(() => {
      throw new HttpError(400, '请求格式错误')
    })
  const body: [string, string][] = []
  const files: SentFile[] = []
  for (const [field, value] of form) {
    if (typeof value === 'string') body.push([field, value])
    else {
      if (value.size > fileLimit) throw new HttpError(413, '上传文件过大')
      files.push({
        field,
        name: value.name,
        type: value.type,
        content: Buffer.from(await value.arrayBuffer()),
      })
    }
  }
  return { body: Object.fromEntries(body), files }
}
