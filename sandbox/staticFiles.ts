import { readFile } from 'node:fs/promises'
import type { ServerResponse } from 'node:http'
import { extname, resolve, sep } from 'node:path'
import { gzipSync } from 'node:zlib'
import { send, sendFile } from './http'

const types: Record<string, string> = {
  '.css': 'text/css',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.m2t': 'video/mp2t',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
}

/** Serves a file of a built app. As the app asks of every server, none takes the place of a missing one. */
export async function sendStatic(folder: string, pathname: string, response: ServerResponse) {
  if (!isEncoded(pathname)) return send(response, 400, 'text/plain', 'Bad request')
  const root = resolve(folder)
  const file = resolve(root, pathname === '/' ? 'index.html' : `.${decodeURIComponent(pathname)}`)
  const isInside = file.startsWith(root + sep)
  const content = isInside ? await readFile(file).catch(() => undefined) : undefined
  if (!content) return send(response, 404, 'text/plain', 'Not found')
  const type = types[extname(file)] ?? 'application/octet-stream'
  if (type === types['.html']) return send(response, 200, type, content)
  if (!pathname.startsWith('/assets/') || !type.startsWith('text/'))
    return sendFile(response, type, content, 'max-age=60')
  response.setHeader('content-encoding', 'gzip')
  send(response, 200, type, compress(file, content), 'max-age=60')
}

/** As they come from any web server. What is built has a new name whenever it changes. */
const compressed = new Map<string, Buffer>()

function compress(file: string, content: Buffer): Buffer {
  const known = compressed.get(file) ?? gzipSync(content)
  compressed.set(file, known)
  return known
}

function isEncoded(path: string) {
  try {
    return Boolean(decodeURIComponent(path))
  } catch {
    return false
  }
}
