import { startSandbox } from '../../sandbox'
import { buildPage } from '../build'
import { villageLine, type OpenPhone } from './phone'
import { median, timeToSee, type Measure } from './results'

/** What the first start of an approved buyer leaves behind for the next ones. */
async function firstStart(openPhone: OpenPhone) {
  const phone = await openPhone()
  await phone.until(() => Boolean(localStorage['early-calls']))
  const calls = await phone.run(() => localStorage['early-calls'])
  await phone.close()
  return `localStorage.setItem('early-calls', ${JSON.stringify(calls)})`
}

/** The whole time that a buyer waits for the app, beside that for an empty page of the same libraries. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const { url, close } = await startSandbox({ serve: buildPage('tests/bench/empty') })
  const script = await firstStart(openPhone)
  // The shorter the times are, the more they differ.
  for (const [where, line, rounds] of [
    ['', undefined, 21],
    [", on a village's line", villageLine, 5],
  ] as const) {
    const empty: number[] = []
    const logIn: number[] = []
    const home: number[] = []
    // In turn, so that whatever else the machine does holds up all of them.
    for (let round = 0; round < rounds; round++) {
      empty.push(await timeToSee(openPhone, '#shown', { url, line }))
      logIn.push(await timeToSee(openPhone, '[placeholder*="手机号码"]', { signedIn: false, line }))
      home.push(await timeToSee(openPhone, '.goods-tile', { line, script }))
    }
    tell(`An empty page of the same libraries${where}`, '', median(empty))
    tell(`The log-in page of a first start${where}`, 1.4 * median(empty), median(logIn))
    tell(`The first goods of the home page of a later start${where}`, 1.5 * median(empty), median(home))
  }
  await close()
}
