/*
 * Checks how the app starts and how it gets out of trouble: with or without a login, with calls or
 * files that fail, and after the back key, a link, a log-in elsewhere or a release. `openApp`
 * gives a test its page and sandbox. A test then spoils something, back-end calls through the
 * sandbox and files through `page.route`, and this has to be in place before the reload,
 * navigation or tap that is to meet it.
 */
import { gzipSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { current, openApp, tab } from './app'

test('a first start ends on the log-in page, and a log-in opens the home page', async () => {
  const { page } = await openApp()
  const screen = current(page)
  await screen.getByPlaceholder('请输入手机号码').waitFor()
  expect(await page.locator('#splash').count()).toBe(0)

  await screen.getByText('其他登录方式').tap()
  await screen.getByText('账号密码登录').tap()
  await screen.getByPlaceholder('手机号').fill('13800000001')
  await screen.getByPlaceholder('密码').fill('Quellan123')
  await screen.getByText('已阅读并同意').tap()
  await screen.getByRole('button', { name: '登录', exact: true }).tap()
  await tab(page, '首页').waitFor()

  // The login has to outlast a reload, which drops whatever is kept in memory alone.
  await page.reload()
  await tab(page, '首页').waitFor()
})

test('a phone loads less than 150 KB of script, style and font before the log-in page', async () => {
  // An init script works from the next navigation on, so the phone opens elsewhere first and the
  // app is loaded by `goto`, with the observer in place.
  const { page, sandbox } = await openApp({ at: '/sandbox/' })
  await page.addInitScript(() => {
    const observer = new MutationObserver(() => {
      // Fires on the first input inside a page, then disconnects, so that there is one mark to
      // read later.
      if (!document.querySelector('.page input')) return
      performance.mark('log-in page')
      observer.disconnect()
    })
    observer.observe(document, { childList: true, subtree: true })
  })
  await page.goto(sandbox.url)
  await current(page).getByPlaceholder('请输入手机号码').waitFor()
  // What the buyer may need next is fetched some time after it.
  const files = await page.evaluate(() => {
    const [{ startTime: end }] = performance.getEntriesByName('log-in page')
    // What counts is when a request began: a file asked for before the mark is included even if it
    // arrived after it.
    const before = performance.getEntriesByType('resource').filter(({ startTime }) => startTime < end)
    return before.map(({ name }) => name)
  })
  // Fetches the files again and compresses them here, so the sum doesn't depend on how the server
  // sent them.
  const sizes = files
    .filter(name => /\.(js|css|woff2)$/.test(name))
    .map(async name => gzipSync(await (await fetch(name)).arrayBuffer()).length)
  const total = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
  // A lower limit, too: if no file were found, the total would be 0 and the upper limit would hold
  // for nothing.
  expect(total).toBeGreaterThan(50_000)
  expect(total).toBeLessThan(150_000)
})

test("the start's calls leave before its code is there, and count once", async () => {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  await tab(page, '首页').waitFor()
  // The reloads below are to start with this entry in the storage, so the first start must have
  // got that far.
  await page.waitForFunction(() => localStorage.getItem('early-calls'))
  // The sandbox counts from the beginning: one call from the first start, 2 after one reload, 3
  // after the next. An early call that the app made once more would give 3 already after the first
  // reload.
  for (const starts of [2, 3]) {
    await page.reload()
    await tab(page, '首页').waitFor()
    for (const key of ['common.checkVersion', 'dict.allData', 'index.getHead'] as const)
      expect(await sandbox.calls({ key })).toHaveLength(starts)
  }
  const [call, code] = await page.evaluate(() =>
    ['/lastVersion', '/assets/index-']
      .map(part => performance.getEntriesByType('resource').find(({ name }) => name.includes(part))!)
      .map(entry => entry.toJSON()),
  )
  // It is enough that the call leaves before the start file has fully arrived, since code can't
  // run until then.
  expect(call.startTime).toBeLessThan(code.responseEnd)
})

test('a phone whose browser knows no modulepreload loads each file once', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001', at: '/sandbox/' })
  await page.addInitScript(() => {
    // Feature checks such as `relList.supports('modulepreload')` now say no, which sends the app
    // down the path for older browsers.
    DOMTokenList.prototype.supports = () => false
  })
  const files: string[] = []
  page.on('request', request => files.push(request.url()))
  await page.goto(sandbox.url)
  await tab(page, '我的').tap()
  await current(page).getByText('我的订单').waitFor()
  const scripts = files.filter(url => /assets\/(?!client).*\.js/.test(url))
  expect(scripts.length).toBeGreaterThan(5)
  // A set drops repeats and keeps the order, so the two lists are equal just when no address was
  // requested twice.
  expect(scripts).toEqual([...new Set(scripts)])
})

test('without a back end the exception page shows, and its button starts again', async () => {
  const { page, sandbox } = await openApp()
  await current(page).getByPlaceholder('请输入手机号码').waitFor()
  // One failure, which the reload uses up; the start after the button then gets its answer.
  await sandbox.fail({ key: 'common.checkVersion', how: 'HTTP 500', times: 1 })
  await page.reload()
  await current(page).getByRole('button', { name: '重试' }).tap()
  await current(page).getByPlaceholder('请输入手机号码').waitFor()
})

test('the picture of a failure shows without a network, too', async () => {
  const at = '/#/pages/module/order/postSales/list'
  const { page, context } = await openApp({ as: '13800000001', at })
  await current(page).locator('.case-card').first().waitFor()
  await context.setOffline(true)
  await current(page).getByText('已取消', { exact: true }).first().tap()
  const picture = current(page).locator('.empty img')
  // `naturalWidth` stays 0 for a picture that is still loading or is broken, so being in the
  // document isn't enough.
  await expect.poll(() => picture.evaluate(img => (img as HTMLImageElement).naturalWidth)).toBeGreaterThan(0)
})

test('the back key goes back, warns at the bottom, then quits', async () => {
  const { page } = await openApp({ as: '13800000001' })
  await tab(page, '我的').tap()
  await current(page).locator('[aria-current]', { hasText: '我的' }).waitFor()
  await page.goBack()
  await page.getByText('再按一次退出').waitFor()
  await page.goBack()
  await page.getByRole('button', { name: '重新打开' }).tap()
  await tab(page, '首页').waitFor()
})

test('a link of the app opens its page once, whatever the back key and a restart do', async () => {
  const { page } = await openApp({ as: '13800000001' })
  await tab(page, '我的').tap()
  const follow = (link: string) => page.evaluate(hash => void (location.hash = hash), link)
  await follow('dazurizorevaze://depreciate?id=0')
  await current(page).getByText('降价商品').first().waitFor()
  // Once followed, the link must be gone from the address, or the reload below would open its page
  // again.
  await expect.poll(() => page.url()).not.toContain('#')
  await page.goBack()
  await tab(page, '我的').waitFor()
  await page.reload()
  await tab(page, '首页').waitFor()
})

test('a tab that was left comes back as it was', async () => {
  const { page } = await openApp({ as: '13800000001' })
  const signIn = current(page).getByText('签到', { exact: true }).first()
  const before = await signIn.screenshot({ animations: 'disabled' })
  await tab(page, '我的').tap()
  await current(page).getByText('我的订单').waitFor()
  await tab(page, '首页').tap()
  await tab(page, '首页').and(page.locator('[aria-current]')).waitFor()
  // Compares the pictures byte by byte, and again until they match, as the tab may need a moment
  // to be drawn.
  await expect.poll(async () => before.equals(await signIn.screenshot({ animations: 'disabled' }))).toBe(true)
})

test('an ended login leads to the log-in page, however slow the start is', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  await tab(page, '首页').waitFor()
  await sandbox.expireTokens({ mobile: '13800000001' })
  // Holds up one call of the start by 300 ms, so that the refusal of the expired token may come
  // before the start is through.
  await sandbox.fail({ key: 'common.checkVersion', how: 'slow', ms: 300, times: 1 })
  await page.reload()
  await current(page).getByPlaceholder('请输入手机号码').waitFor()
  await page.locator('#splash').waitFor({ state: 'detached' })
})

test('a home page that can not be fetched leads to the exception page', async () => {
  const { page } = await openApp({ as: '13800000001' })
  await tab(page, '首页').waitFor()
  // The file's name has a changing part, so it is read from what the first start loaded. Then that
  // file alone is blocked.
  const homeCode = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .map(({ name }) => name)
      .findLast(name => /home-[\w-]+\.js/.test(name)),
  )
  await page.route(homeCode!, route => route.abort())
  await page.reload()
  await current(page).getByRole('button', { name: '重试' }).waitFor()
  await page.locator('#splash').waitFor({ state: 'detached' })
})

test('a start file that is still missing, as while a release is being copied, is asked for again', async () => {
  const { page, sandbox } = await openApp({ at: '/sandbox/' })
  // The first request gets the 404 and the route is then used up, so a second request reaches the
  // real file.
  await page.route('**/assets/index-*.js', route => route.fulfill({ status: 404 }), { times: 1 })
  await page.goto(sandbox.url)
  await current(page).getByPlaceholder('请输入手机号码').waitFor()
})

test('a log-in in another tab starts this one anew', async () => {
  const { page, sandbox, context } = await openApp({ as: '13800000001' })
  await tab(page, '首页').waitFor()
  const other = await context.newPage()
  await other.goto(sandbox.url)
  await tab(other, '首页').waitFor()

  // Listening begins before the token is written; a restart quicker than the next line would
  // otherwise be missed.
  const restarted = page.waitForEvent('load')
  const { access_token } = await sandbox.signIn({ mobile: '13800000002' })
  // A browser reports a change of the storage to the other tabs, not to the one that made it,
  // hence the write in `other`.
  await other.evaluate(token => localStorage.setItem('access-token', JSON.stringify(token)), access_token)
  await restarted
  await tab(page, '我的').tap()
  await current(page).getByText('李秀英').waitFor()
})

test('after a release, what the app can no longer fetch is offered with a new start', async () => {
  const { page } = await openApp({ as: '13800000001' })
  await tab(page, '我的').tap()
  await current(page).getByLabel('设置').tap()
  // From then on a question can be asked without more code.
  await current(page).getByText('退出登录').tap()
  await page.getByRole('button', { name: '取消' }).tap()

  await page.route('**/assets/*', route => route.fulfill({ status: 404 }))
  const openAnother = () => current(page).getByText('关于').tap()
  await openAnother()
  await page.getByText('网络不佳').waitFor()
  // Now the start page names another start file, as after a release. Before this, the same failed
  // tap could count as a bad network only; from here on it must lead to the offer of a restart.
  await page.route(/\/$/, async route => {
    const body = await (await route.fetch()).text()
    await route.fulfill({ body: body.replace(/index-[\w-]+\.js/, 'index-next.js') })
  })
  await openAnother()
  const restart = page.getByRole('button', { name: '重新打开' })
  await restart.waitFor()
  // The restart needs the real files again, which the routes would still answer with 404.
  await page.unrouteAll()
  await restart.tap()
  await tab(page, '首页').waitFor()
})
