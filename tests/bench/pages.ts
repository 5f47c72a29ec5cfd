/*
 * Opens the same page from the log-in page and closes it again, on one phone for the whole run, so
 * that whatever a round leaves behind adds up. The result is two rows: the median time of an
 * opening, and how far the heap has grown. Ten rounds run before the first reading of the memory,
 * so that code loaded once doesn't count as growth.
 */
import type { Browser, Page } from 'playwright-core'
import { median, milliseconds, openPhone, type Row } from './phone'

/** Opens and closes a page a hundred times. */
export async function measurePages(browser: Browser, url: string): Promise<Row[]> {
  const { page, devtools, go, close } = await openPhone(browser, url)
  const memory = async () => {
    // Without this, objects that are only waiting to be collected would count as growth.
    await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1024 / 1024
  }
  // Looked up anew at each use: first the opened page, then the one beneath it.
  const top = page.locator('.page:not(.covered)')
  const openAndClose = async () => {
    const time = await timeToOpen(page, '其他登录方式')
    await top.getByLabel('返回').tap()
    await top.getByPlaceholder('请输入手机号码').waitFor()
    return time
  }
  await go()
  await top.getByPlaceholder('请输入手机号码').waitFor()
  for (let warmUp = 0; warmUp < 10; warmUp++) await openAndClose()

  const before = await memory()
  const times = []
  for (let count = 0; count < 100; count++) times.push(await openAndClose())
  const growth = (await memory()) - before
  await close()
  return [
    {
      what: 'Opening a page whose code is loaded, median',
      measured: milliseconds(median(times)),
      goal: '100 ms',
    },
    {
      what: 'Memory after 100 pages opened and closed',
      measured: `${growth >= 0 ? '+' : ''}${growth.toFixed(2)} MB on ${before.toFixed(1)} MB`,
      goal: 'no growth to speak of',
    },
  ]
}

/** Taps something and waits until the next page has been painted, all inside the browser. */
const timeToOpen = (page: Page, text: string) =>
  page.evaluate(async label => {
    // A timer that is set in a frame's callback runs after that callback, when the frame can be
    // painted.
    const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
    const top = () => document.querySelector('.page:not(.covered)')
    const before = top()
    const start = performance.now()
    const buttons = [...before!.querySelectorAll('button')]
    buttons.find(button => button.textContent.trim() === label)!.click()
    while (top() === before) await painted()
    await painted()
    return performance.now() - start
  }, text)
