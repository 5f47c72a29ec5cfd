import type { Browser } from 'playwright-core'

interface TraceEvent {
  name: string
  pid: number
  tid: number
  /** Begin and length, in microseconds; the time that the thread has worked of these. */
  ts: number
  dur?: number
  tdur?: number
  args: { name?: string }
}

/** Each holds all that lies below it, such as a layout that a script asks for. */
const own = ['v8.callFunction', 'EvaluateScript', 'UpdateLayoutTree', 'Layout']
const categories = ['v8', 'devtools.timeline', 'disabled-by-default-devtools.timeline']

/**
 * The app's own tasks while something happens, each in milliseconds: script, style and layout. Painting isn't counted,
 * for which a phone has graphics hardware, nor is the time that the machine gives to other programs.
 */
export async function ownTasks(browser: Browser, action: () => Promise<unknown>): Promise<number[]> {
  await browser.startTracing(undefined, { categories })
  await action()
  const { traceEvents } = JSON.parse(String(await browser.stopTracing())) as { traceEvents: TraceEvent[] }

  const isMain = ({ name, args }: TraceEvent) => name === 'thread_name' && args.name === 'CrRendererMain'
  const pages = new Set(traceEvents.filter(isMain).map(({ tid }) => tid))
  const tasks = [0]
  let counted = 0
  for (const { name, tid, ts, dur = 0, tdur = 0 } of traceEvents.toSorted((a, b) => a.ts - b.ts)) {
    if (!pages.has(tid)) continue
    if (name === 'RunTask') tasks.push(0)
    else if (own.includes(name) && ts >= counted) {
      tasks[tasks.length - 1] += tdur / 1000
      counted = ts + dur
    }
  }
  return tasks
}
