import { tellFailure } from '@/norvane-df/request'
import { events } from '@/shell'

/**
 * Waits for a log-in, and then until the first page takes the place of this one: the button stays busy that long.
 * When the log-in fails, the user is told why and can try again.
 */
export async function enterApp(logIn: Promise<unknown>) {
  try {
    await logIn
  } catch (failure) {
    return tellFailure(failure)
  }
  await new Promise<void>(resolve => events.once('mainPageReady', resolve))
}
