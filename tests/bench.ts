/*
 * Measures the built app in a slowed-down browser and prints a table of results beside their
 * goals, which are shown but not enforced. It builds the app, serves it from a sandbox, and then
 * takes the download size, the time to the first pages, and the time and memory of opening a page
 * again and again. Each measurement opens its own browser context and closes it, so that none
 * finds the cache or login of another.
 */
import { gzipSync } from 'node:zlib'
import type { Browser, Page } from 'playwright-core'
import { startSandbox } from '../sandbox'
import { launchBrowser, phone } from './browser'
import { buildApp } from './build'

/** The browser's processor is slowed down, so that this machine is as slow as a shopkeeper's phone. */
const slowdown = 4
/**
 * An odd number, so that the median is a time really measured: the third of five.
 */
const rounds = 5

const rows: { what: string; measured: string; goal: string }[] = []
/**
 * Sorts a copy. Of an even number of values it takes the upper middle one, such as the 51st of
 * 100.
 */
const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]
const milliseconds = (value: number) => `${Math.round(value)} ms`

async function openPhone(browser: Browser, url: string, token = '') {
  const context = await browser.newContext(phone)
  // The token is stored with quotes around it, as JSON text. An init script runs before the page's
  // own scripts, so the app finds it at its very start.
  if (token) await context.addInitScript(`localStorage.setItem('access-token', '"${token}"')`)
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  // Taken after the context, page and slowdown are set up, so that their cost isn't counted.
  const start = performance.now()
  return {
    page,
    devtools,
    start,
    // Returns as soon as the navigation is committed; the callers wait for what they want to see.
    go: () => page.goto(url, { waitUntil: 'commit' }),
    close: () => context.close(),
  }
}

/** From the request for the start page until something of the wanted page can be seen. */
async function timeToSee(browser: Browser, url: string, selector: string, token?: string) {
  const times = []
  for (let round = 0; round < rounds; round++) {
    const { page, start, go, close } = await openPhone(browser, url, token)
    await go()
    await page.locator(selector).waitFor()
    times.push(performance.now() - start)
    await close()
  }
  return median(times)
}

/** Taps something and waits until the next page has been painted, all inside the browser. */
const timeToOpen = (page: Page, text: string) =>
  page.evaluate(async label => {
    // A frame callback runs before its frame is painted; the timeout set in it comes after that.
    const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
    const top = () => document.querySelector('.page:not(.covered)')
    const before = top()
    const start = performance.now()
    const target = [...before!.querySelectorAll('button, a')].find(
      element => element.textContent?.trim() === label,
    )
    ;(target as HTMLElement).click()
    // First waits until another page is on top, then one more frame, in which that page is
    // painted.
    while (top() === before) await painted()
    await painted()
    return performance.now() - start
  }, text)

async function loadedBeforeLogin(browser: Browser, url: string) {
  const { page, go, close } = await openPhone(browser, url)
  const sizes: Promise<number>[] = []
  // Listens before `go`, or the first responses would be missed. Each file is compressed by
  // itself, as it would be sent.
  page.on('response', response => {
    const isCode = ['script', 'stylesheet'].includes(response.request().resourceType())
    if (isCode) sizes.push(response.body().then(body => gzipSync(body).length))
  })
  await go()
  await page.getByPlaceholder('请输入手机号码').waitFor()
  const total = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
  await close()
  return total / 1024
}

async function pageOpenings(browser: Browser, url: string) {
  const { page, devtools, go, close } = await openPhone(browser, url)
  const memory = async () => {
    // Garbage is collected first, so that only what is still held counts as growth.
    await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1024 / 1024
  }
  const openAndClose = async () => {
    const time = await timeToOpen(page, '其他登录方式')
    await page.locator('.page:not(.covered) [aria-label="返回"]').tap()
    // The next round needs the log-in page on top again, as it looks for its button there.
    await page.locator('.page:not(.covered)').getByPlaceholder('请输入手机号码').waitFor()
    return time
  }
  await go()
  await page.getByPlaceholder('请输入手机号码').waitFor()
  // These rounds load the page's code and fill what is kept for good, before `before` is read;
  // otherwise that would pass for growth.
  for (let warmUp = 0; warmUp < 10; warmUp++) await openAndClose()

  const before = await memory()
  const times = []
  for (let count = 0; count < 100; count++) times.push(await openAndClose())
  const growth = (await memory()) - before
  await close()
  return { time: median(times), before, growth }
}

// Comes first, as the sandbox serves what the build leaves in `dist`.
buildApp()
const sandbox = await startSandbox({ serve: 'dist' })
const browser = await launchBrowser()
try {
  const { access_token: token } = await sandbox.signIn({ mobile: '13800000001' })
  const size = await loadedBeforeLogin(browser, sandbox.url)
  rows.push({
    what: 'Script and style before the log-in page, compressed',
    measured: `${size.toFixed(0)} KB`,
    goal: '150 KB',
  })

  // Matches a part of the placeholder, and opens without a token, so that the app leads to the
  // log-in page.
  const login = await timeToSee(browser, sandbox.url, '[placeholder*="请输入手机号码"]')
  rows.push({ what: 'Time to the log-in page', measured: milliseconds(login), goal: '' })
  const home = await timeToSee(browser, sandbox.url, '.page.tab', token)
  rows.push({ what: 'Time to the home page', measured: milliseconds(home), goal: '' })

  const { time, before, growth } = await pageOpenings(browser, sandbox.url)
  rows.push({
    what: 'Opening a page whose code is loaded, median',
    measured: milliseconds(time),
    goal: '100 ms',
  })
  rows.push({
    what: 'Memory after 100 pages opened and closed',
    measured: `${growth >= 0 ? '+' : ''}${growth.toFixed(2)} MB on ${before.toFixed(1)} MB`,
    goal: 'no growth',
  })
  console.log(`\nProcessor slowed down ${slowdown} times.`)
  console.table(rows)
} finally {
  // Also reached when a measurement fails, so that neither browser nor sandbox is left running.
  await browser.close()
  await sandbox.close()
}
