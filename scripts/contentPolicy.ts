import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

/** Browsers read each end of a line as "\n" before they compare. */
const hashOf = (script: string) =>
  `'sha256-${createHash('sha256').update(script.replace(/\r\n/g, '\n')).digest('base64')}'`

/**
 * What a stranger may have got into the page doesn't run: the phone's storage holds the access token. Everything else is
 * left to the server, which alone knows the hosts of the back end. Older iPhones read codes by WebAssembly, which they
 * count as `eval`.
 */
export const contentPolicy: Plugin = {
  name: 'content-policy',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    // Behind all others, which write scripts of their own.
    handler(html) {
      const scripts = [...html.matchAll(/<script>(.*?)<\/script>/gs)].map(([, script]) => hashOf(script))
      const rules = [
        `script-src 'self' 'unsafe-eval' ${scripts.join(' ')}`,
        "object-src 'none'",
        "base-uri 'none'",
      ]
      const attrs = { 'http-equiv': 'Content-Security-Policy', content: rules.join('; ') }
      return [{ tag: 'meta', attrs, injectTo: 'head-prepend' }]
    },
  },
}
