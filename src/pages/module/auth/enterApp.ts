import { isLost, tellFailure } from '@/norvane-df/request'
import { events, showToast } from '@/shell'

/**
 * Waits for a log-in, and then until the first page takes the place of this one, or the login has ended again: the button
 * stays busy that long.
 * When the log-in fails, the user is told why and can try again. `codeSender` has sent the code that he logs in with.
 */
export async function enterApp(logIn: Promise<unknown>, codeSender?: { resetuCode: () => void } | null) {
  try {
    await logIn
  } catch (failure) {
    if (!codeSender || !isLost(failure)) return tellFailure(failure)
    // The back end may have used the code up.
    codeSender.resetuCode()
    return showToast('网络不佳，请重新获取验证码', { stays: true })
  }
  codeSender?.resetuCode()
  await new Promise<void>(resolve => {
    events.once('mainPageReady', resolve)
    events.once('userLogOut', resolve)
  })
}
