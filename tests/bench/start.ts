/*
 * Measures a first start by the compressed size of the script and style that come before the
 * log-in field shows, and by the time until that field can be seen.
 */
import { gzipSync } from 'node:zlib'
import type { Browser } from 'playwright-core'
import { milliseconds, openPhone, timeToSee, type Row } from './phone'

const loginField = '[placeholder*="请输入手机号码"]'

/** How much a first start loads, and how long it takes. */
export async function measureStart(browser: Browser, url: string): Promise<Row[]> {
  return [
    {
      what: 'Script and style before the log-in page, compressed',
      measured: `${((await codeBeforeLogin(browser, url)) / 1024).toFixed(0)} KB`,
      goal: '150 KB',
    },
    {
      what: 'Time to the log-in page',
      measured: milliseconds(await timeToSee(browser, url, loginField)),
      goal: '',
    },
  ]
}

async function codeBeforeLogin(browser: Browser, url: string) {
  const { page, go, close } = await openPhone(browser, url)
  const sizes: Promise<number>[] = []
  // Listens before the page is asked for, or the first files would be missed.
  page.on('response', response => {
    const isCode = ['script', 'stylesheet'].includes(response.request().resourceType())
    // The body comes unpacked, so it is packed here, however the server sent it.
    if (isCode) sizes.push(response.body().then(body => gzipSync(body).length))
  })
  await go()
  await page.locator(loginField).waitFor()
  const total = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
  await close()
  return total
}
