import { showToast } from '@/shell'

/** Shows why the back end refused a log-in. Other failures have been shown where they arose. */
export function toastRefusal(failure: unknown) {
  const { msg, code } = (failure ?? {}) as { msg?: string; code?: number }
  if (msg && code !== 1002) showToast(msg, { duration: 2500 })
}
