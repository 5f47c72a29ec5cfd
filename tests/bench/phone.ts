import type { Browser } from 'playwright-core'
import { phone } from '../browser'

/** The browser's processor is slowed down, so that this machine is as slow as a shopkeeper's phone. */
export const slowdown = 4

export interface Row {
  what: string
  measured: string
  goal: string
}

export const milliseconds = (value: number) => `${Math.round(value)} ms`

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]

/** A slow phone with an empty cache. `token` signs a buyer in. */
export async function openPhone(browser: Browser, url: string, token = '') {
  const context = await browser.newContext(phone)
  if (token) await context.addInitScript(`localStorage.setItem('access-token', '"${token}"')`)
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  return {
    page,
    devtools,
    go: () => page.goto(url, { waitUntil: 'commit' }),
    close: () => context.close(),
  }
}

/** From the request for a page until something on it can be seen, as the page's own clock tells. */
export async function timeToSee(browser: Browser, url: string, selector: string, token?: string) {
  const times = []
  for (let round = 0; round < 5; round++) {
    const { page, go, close } = await openPhone(browser, url, token)
    await page.addInitScript(wanted => {
      const watch = () => {
        if (document.querySelector(wanted)) setTimeout(() => performance.mark('seen'))
        else requestAnimationFrame(watch)
      }
      requestAnimationFrame(watch)
    }, selector)
    await go()
    await page.waitForFunction(() => performance.getEntriesByName('seen').length > 0)
    times.push(await page.evaluate(() => performance.getEntriesByName('seen')[0].startTime))
    await close()
  }
  return median(times)
}
