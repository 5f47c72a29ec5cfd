import { isHandledFailure } from '@/norvane-df/request'
import { showToast } from '@/shell'

/** Shows why the back end refused a log-in. Other failures have been shown where they arose. */
export function toastRefusal(failure: unknown) {
  const { msg } = (failure ?? {}) as { msg?: string }
  if (msg && !isHandledFailure(failure)) showToast(msg)
}
