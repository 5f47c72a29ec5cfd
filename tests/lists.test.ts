import { expect, test } from 'vitest'
import { current, openApp, tab } from './app'

test('goods go on as long as the buyer scrolls, and a page that failed comes at a tap', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  await tab(page, '我的').tap()
  const screen = current(page)
  await screen.getByText('· 精选好货 ·').waitFor()
  const scroll = () => screen.locator('.scroller').evaluate(area => area.scrollTo(0, area.scrollHeight))
  /** Near the end the next ones may have been asked for already. */
  const pages = async () =>
    (await sandbox.calls({ key: 'system.recommendgoods' }))
      .filter(({ query }) => query.position === 'me')
      .map(({ query }) => Number(query.index))

  await expect.poll(async () => (await scroll(), pages())).toContain(2)
  await sandbox.fail({ key: 'system.recommendgoods', how: 'code -1', times: 1 })
  const failure = screen.getByText('加载失败，点击重试')
  await expect.poll(async () => (await scroll(), failure.isVisible())).toBe(true)
  const asked = await pages()
  expect(asked).toEqual(asked.map((_, index) => index + 1))
  await failure.tap()
  await expect.poll(async () => (await pages()).slice(0, asked.length + 1)).toEqual([...asked, asked.length])
  await failure.waitFor({ state: 'hidden' })
})
