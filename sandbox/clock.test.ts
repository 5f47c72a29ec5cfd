/*
 * Tries the sandbox's clock in two ways: moved by hand, and left to its real timers. Both tests
 * queue work with later() in worlds of their own, so neither sees the other's queue.
 */
import { expect, it, vi } from 'vitest'
import { day, hour, later, minute, moveTime, now, stopClock } from './clock'
import { World } from './world'

const newWorld = () =>
  new World(
    () => {},
    async () => {},
    () => {},
  )

it('does what is due on the way, each piece at its own moment, and what follows from it', async () => {
  const world = newWorld()
  const start = now(world)
  const done: [what: string, hours: number][] = []
  const note = (what: string) => done.push([what, Math.round((now(world) - start) / hour)])
  later(world, 2 * hour, () => note('delivered'))
  later(world, hour, async () => {
    note('shipped')
    // Queued while the clock stands at 1 hour, so it is due at 1 + 720 = 721 hours; the last move
    // ends just before 745.
    later(world, 30 * day, () => note('received'))
  })
  await moveTime(world, 59 * minute)
  expect(done).toEqual([])
  await moveTime(world, day)
  expect(done).toEqual([
    ['shipped', 1],
    ['delivered', 2],
  ])
  await moveTime(world, 30 * day)
  expect(done.at(-1)).toEqual(['received', 1 + 30 * 24])
  expect(now(world) - start).toBeGreaterThanOrEqual(31 * day + 59 * minute)
})

it('goes on by itself too, until its world has gone', async () => {
  const [world, gone] = [newWorld(), newWorld()]
  const [work, never] = [vi.fn<() => void>(), vi.fn<() => void>()]
  later(gone, 20, never)
  later(world, 40, work)
  // Still queued once work is done. The clock then waits in steps of 24 days at most, since Node's
  // setTimeout would turn 60 days into 1 ms.
  later(world, 60 * day, never)
  stopClock(gone)
  await expect.poll(() => work).toHaveBeenCalledOnce()
  expect(never).not.toHaveBeenCalled()
})
