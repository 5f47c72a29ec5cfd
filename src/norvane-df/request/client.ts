import { AIN, API_URL } from '@/env'
import { httpRequest, type HttpReply } from '@/shell'

interface RequestOptions {
  baseUrl: string
  header: Record<string, string>
  url: string
  data: object
  params: Record<string, unknown>
  /** Values for the placeholders "{0}", "{1}" of the address. */
  pathVar: (string | number)[]
  method: string
  timeout: number
}

/** A small HTTP client: default options, and the building of the final address. */
export class Request {
  config: RequestOptions = {
    baseUrl: API_URL,
    header: { 'content-type': 'application/json', Accept: 'application/json', AIN },
    url: '',
    data: {},
    params: {},
    pathVar: [],
    method: 'GET',
    timeout: 30000,
  }

  /** Rejects with an `HttpFailure` when no answer came. */
  request(options: Partial<RequestOptions>): Promise<HttpReply> {
    const merged = { ...this.config, ...options, header: { ...this.config.header, ...options.header } }
    return httpRequest({
      url: addressOf(merged),
      method: merged.method,
      header: merged.header,
      data: merged.data as Record<string, unknown>,
      timeout: merged.timeout,
    })
  }
}

export function addressOf({
  baseUrl,
  url,
  pathVar,
  params,
}: Omit<RequestOptions, 'header' | 'data'>): string {
  const address = fillPath(isUrl(url) ? url : baseUrl + url, pathVar)
  const query = queryString(params)
  return query ? address + (address.includes('?') ? '&' : '?') + query : address
}

const isUrl = (text: string) => /https?:\/\/[\w.]+/.test(text)

/**
 * Path values come from scanned codes and outside links, so each stays one segment of the path:
 * it is encoded, and one that would step to another directory is refused.
 */
function fillPath(url: string, values: (string | number)[]): string {
  if (!values.length) return url
  return url.replace(/\{(\d+)\}/g, (_, index) => {
    const value = String(values[index] ?? '')
    if (value === '.' || value === '..') throw new Error(`"${value}" can't stand in a path.`)
    return encodeURIComponent(value)
  })
}

function queryString(params: Record<string, unknown>): string {
  const given = Object.entries(params).filter(([, value]) => value !== undefined)
  return given.map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`).join('&')
}
