import { expect, test } from 'vitest'
import { current, openApp, tab } from './app'

test('goods go on as long as the buyer scrolls, and a page that failed comes at a tap', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  await tab(page, '我的').tap()
  const screen = current(page)
  await screen.getByText('· 精选好货 ·').waitFor()
  const scroll = () => screen.locator('.scroller').evaluate(area => area.scrollTo(0, area.scrollHeight))
  const pages = async () =>
    (await sandbox.calls({ key: 'system.recommendgoods' }))
      .filter(({ query }) => query.position === 'me')
      .map(({ query }) => query.index)

  await scroll()
  await expect.poll(pages).toEqual(['1', '2'])
  await sandbox.fail({ key: 'system.recommendgoods', how: 'code -1', times: 1 })
  await expect.poll(async () => (await scroll(), pages())).toEqual(['1', '2', '3'])
  await screen.getByText('加载失败，点击重试').tap()
  await expect.poll(pages).toEqual(['1', '2', '3', '3'])
})
