import dayjs from 'dayjs'
import { worldState, type World } from './world'

interface Clock {
  /** Milliseconds that the sandbox's time is ahead of this machine's. */
  ahead: number
  /** What waits for its time, the next piece first. */
  tasks: { due: number; work: () => unknown }[]
  timer?: NodeJS.Timeout
}

const clockOf = worldState('clock', (): Clock => ({ ahead: 0, tasks: [] }))

export const minute = 60 * 1000
export const hour = 60 * minute
export const day = 24 * hour

/** The sandbox's time in milliseconds. Answers and seeds go by no other one, since this one can be moved. */
export const now = (world: World) => Date.now() + clockOf(world).ahead

/** A moment by the clock of a phone, which goes on as before when the sandbox's time is moved. */
export const phoneTime = (world: World, time: number) => time - clockOf(world).ahead

/** A moment as the back end writes it; an empty text for what hasn't happened. */
export const writtenTime = (time?: number) => (time ? dayjs(time).format('YYYY-MM-DD HH:mm:ss') : '')

/** When a message was written, as lists show it: today's with the time, older ones with the date. */
export function shortTime(world: World, time: number | string) {
  const today = dayjs(now(world))
  const forms = { day: 'HH:mm', year: 'MM-DD' } as const
  const unit = (['day', 'year'] as const).find(same => today.isSame(time, same))
  return dayjs(time).format(unit ? forms[unit] : 'YYYY-MM-DD')
}

/** Does a piece of work after a while: `later(world, 10 * minute, () => ship(order))`. */
export function later(world: World, milliseconds: number, work: () => unknown) {
  const { tasks } = clockOf(world)
  tasks.push({ due: now(world) + milliseconds, work })
  tasks.sort((one, other) => one.due - other.due)
  waitForNext(world)
}

/** Moves the time on, and does what is due on the way, each piece of work at its own moment. */
export async function moveTime(world: World, milliseconds: number) {
  const clock = clockOf(world)
  const end = now(world) + milliseconds
  const goTo = (moment: number) => (clock.ahead = Math.max(clock.ahead, moment - Date.now()))
  while (clock.tasks[0]?.due <= end) {
    const { due, work } = clock.tasks.shift()!
    goTo(due)
    try {
      await work()
    } catch (error) {
      console.error('Work of the sandbox failed:', error)
    }
  }
  goTo(end)
  waitForNext(world)
}

function waitForNext(world: World) {
  const clock = clockOf(world)
  clearTimeout(clock.timer)
  if (!clock.tasks.length) return
  // No timer waits longer than 24 days.
  const wait = Math.min(clock.tasks[0].due - now(world), 24 * day)
  clock.timer = setTimeout(() => moveTime(world, 0), wait).unref()
}

/** For a world that has gone. */
export function stopClock(world: World) {
  const clock = clockOf(world)
  clearTimeout(clock.timer)
  clock.tasks.length = 0
}
