import { onTestFinished, vi } from 'vitest'
import type { RunningSandbox } from '../../sandbox'

/** Lets time pass for the phone and the back end alike, without waiting for it. */
export async function letPass(sandbox: RunningSandbox, seconds: number) {
  const { now } = Date
  const clock = vi.spyOn(Date, 'now').mockImplementation(() => now() + seconds * 1000)
  onTestFinished(() => clock.mockRestore())
  // What is due by now happens.
  await sandbox.moveTime({ hours: 0 })
}
