import { onScopeDispose } from 'vue'

/** A browser can't tell the last two apart. */
type NetworkType = 'wifi' | 'none' | '2g' | '3g' | '4g' | '5g'

interface Connection extends EventTarget {
  type?: string
  effectiveType?: 'slow-2g' | '2g' | '3g' | '4g'
}

/** Not every browser tells of it. */
const connection = () => (navigator as { connection?: Connection }).connection

/** How the phone is connected. Computers, and browsers that don't tell, count as Wi-Fi. */
export function networkType(): NetworkType {
  if (!navigator.onLine) return 'none'
  const { type, effectiveType = '4g' } = connection() ?? {}
  if (type !== 'cellular') return 'wifi'
  return effectiveType === 'slow-2g' ? '2g' : effectiveType
}

/** Tells the new type of each change, for as long as the calling component lives. */
export function onNetworkChange(hear: (type: NetworkType) => void) {
  let known = networkType()
  function compare() {
    const type = networkType()
    if (type !== known) hear((known = type))
  }
  const ended = new AbortController()
  onScopeDispose(() => ended.abort())
  const { signal } = ended
  window.addEventListener('online', compare, { signal })
  window.addEventListener('offline', compare, { signal })
  connection()?.addEventListener('change', compare, { signal })
}
