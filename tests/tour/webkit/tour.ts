import { afterAll, beforeAll, test } from 'vitest'
import { findTooWideAt, looks } from '../checks'
import { takePicture } from '../pictures'
import { stops, type Stop } from '../stops'
import { BrowserLost } from './driver'
import { hasWebkit } from './install'
import { buildWatched, startPhone, type Phone } from './phone'

/** Phones that wait for their next stop. */
const free: Phone[] = []

beforeAll(buildWatched)
afterAll(() => Promise.all(free.map(phone => phone.close())))

test.skipIf(!hasWebkit()).concurrent.for(stops)('%s', { timeout: 300_000 }, async ([name, stop]) => {
  const faults = new Set(await visit(name, stop))
  // The line at which it is told says nothing.
  if (faults.size) throw Object.assign(new Error([...faults].join('\n')), { stack: '' })
})

/** Tells the faults of a stop. It starts anew when the browser gets lost, which happens to this driver now and then. */
async function visit(name: string, stop: Stop, triesLeft = 1): Promise<string[]> {
  let phone: Phone | undefined
  let isAsNew = false
  try {
    phone = free.pop() ?? (await startPhone())
    await phone.open(stop)
    for (const look of looks) phone.faults.push(...(await findTooWideAt(phone.page, look)))
    await takePicture(phone, name)
    isAsNew = !phone.faults.length && !stop.prepare && !stop.refused
    return phone.faults
  } catch (error) {
    if (!(error instanceof BrowserLost) || !triesLeft) throw error
    console.log(`${name} is visited anew: ${error.message}`)
  } finally {
    // No other stop is to suffer from what has happened here.
    if (isAsNew) free.push(phone!)
    else await phone?.close()
  }
  return visit(name, stop, triesLeft - 1)
}
