import { afterAll, test } from 'vitest'
import { theBrowser } from '../browser'
import { findBarriers, findTooWideAt, looks } from './checks'
import { known } from './known'
import { startPhone, type Phone } from './phone'
import { takePicture } from './pictures'
import { stops, type Stop } from './stops'

/** Phones that wait for their next stop. */
const free: Phone[] = []

afterAll(() => Promise.all(free.map(phone => phone.close())))

/** Five home pages that open at the same time, each with its pictures, take minutes on a busy machine. */
const timeout = 300_000

test.concurrent.for(stops)('%s', { timeout }, ([name, stop]) =>
  visit(name, stop, async phone => {
    await phone.open(stop)
    phone.faults.push(...(await findBarriers(phone.page)))
    for (const look of looks) {
      phone.faults.push(...(await findTooWideAt(phone.page, look)))
      await takePicture(phone, `${name} ${look.name}`)
    }
  }),
)

test.concurrent.for(stops.filter(([, { showing }]) => !showing))(
  '%s, while no call succeeds',
  { timeout },
  ([name, stop]) =>
    visit(`${name}, while no call succeeds`, stop, async phone => {
      await phone.breakBackEnd()
      await phone.open(stop)
      await takePicture(phone, `${name} without answers`)
      await phone.repairBackEnd()
    }),
)

async function visit(name: string, stop: Stop, look: (phone: Phone) => Promise<unknown>) {
  const phone = free.pop() ?? (await startPhone(await theBrowser()))
  try {
    await look(phone)
  } finally {
    // No other stop is to suffer from what has happened here.
    if (phone.faults.length || stop.prepare || stop.refused) await phone.close()
    else free.push(phone)
  }
  tell(new Set(phone.faults), known[name] ?? [])
}

function tell(faults: Set<string>, expected: string[]) {
  const news = [...faults].filter(fault => !expected.some(beginning => fault.startsWith(beginning)))
  const mended = expected.filter(beginning => ![...faults].some(fault => fault.startsWith(beginning)))
  const told = [...news, ...mended.map(beginning => `"${beginning}" is mended: strike it out of known.ts`)]
  // The line at which it is told says nothing.
  if (told.length) throw Object.assign(new Error(told.join('\n')), { stack: '' })
}
