import { MESSAGE_SERVER_URL } from '@/env'

/** A given broker is spoken to by TLS unless its address says otherwise, the sandbox's as the page is. */
export function brokerUrl(given = MESSAGE_SERVER_URL, { protocol, host } = location) {
  if (!given) return `${protocol === 'https:' ? 'wss' : 'ws'}://${host}/mqtt`
  return /^wss?:/.test(given) ? given : `wss://${given.replace(/^https?:\/\//, '')}`
}
