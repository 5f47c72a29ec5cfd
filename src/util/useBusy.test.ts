/*
 * Checks that `run` drops a call made while an earlier step is pending, and takes the next one
 * once that step has been rejected.
 */
import { expect, test, vi } from 'vitest'
import { useBusy } from './useBusy'

test('a second tap does nothing until the first one has come to its end, good or bad', async () => {
  const { run } = useBusy()
  let fail = () => {}
  const step = vi.fn(() => new Promise<void>((_, reject) => (fail = () => reject(new Error('refused')))))
  const first = run(step)
  void run(step)
  expect(step).toHaveBeenCalledOnce()

  fail()
  await expect(first).rejects.toThrow('refused')
  await run(async () => void step())
  expect(step).toHaveBeenCalledTimes(2)
})
