import { isHandledFailure, RefusedCall } from '@/norvane-df/request'
import { events, showToast } from '@/shell'

/**
 * Waits for a log-in, and then until the first page takes the place of this one: the button stays busy that long.
 * When the log-in fails, the user is told why and can try again.
 */
export async function enterApp(logIn: Promise<unknown>) {
  try {
    await logIn
  } catch (failure) {
    return tellWhy(failure)
  }
  await new Promise<void>(resolve => events.once('mainPageReady', resolve))
}

/** Log-ins leave it to the page to show a refusal. */
function tellWhy(failure: unknown) {
  const reply = failure instanceof RefusedCall ? failure.reply : failure
  if (isHandledFailure(reply)) return
  const { msg } = Object(reply) as { msg?: string }
  showToast(msg || '请求出错,稍后重试')
}
