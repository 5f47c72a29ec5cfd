/*
 * Follows feedback from the form to the server, both for a search and for a general message. The
 * tests cover what is sent, how long an unsent text is kept and for which search, and what happens
 * when the answer to a sent message gets lost. The sandbox's reports and calls tell how often
 * something really went out.
 */
import { expect, test } from 'vitest'
import { pushPage, relaunch } from '@/shell'
import { addPhoto, currentPath, openPage, see, tap, type, whenFree } from '@/testing'

test('what is said of a search is sent with its words, and thanked for', async () => {
  const sandbox = await openPage('/pages/system/about')
  await pushPage({ path: '/pages/module/recommend/search-feedback', query: { searchWords: '冲击钻 20V' } })
  await see('冲击钻 20V')
  await addPhoto('添加图片')
  await see('查看图片')
  await tap('返回')
  // Going back with something unsent asks first, and this answer stays on the form with text and
  // pictures kept.
  await tap('继续填写')
  await type('反馈内容', '没有20V的')
  await tap('提交')
  await see('感谢您的反馈，对于您提出的问题我们将尽快解决')
  const [{ content }] = await sandbox.reports({ type: 'searchFeedback' })
  expect(content).toEqual({
    searchwords: '冲击钻 20V',
    feedbackContent: '没有20V的',
    feedbackAnnexIds: [expect.any(Number)],
  })
  await tap('好的')
  await expect.poll(currentPath).toBe('/pages/system/about')
})

test('what is said of a search outlasts the app only until it is sent, and waits for the same search', async () => {
  const below = '/pages/system/about'
  const sandbox = await openPage(below)
  const open = (searchWords: string) =>
    pushPage({ path: '/pages/module/recommend/search-feedback', query: { searchWords } })
  const text = async () => ((await see('反馈内容', 'textarea')) as HTMLTextAreaElement).value
  /** The phone keeps what is written down by then. */
  async function endApp() {
    // The copy is taken before the relaunch and its feedback entries are put back afterwards, so
    // that whatever leaving the page does to them doesn't count, as when an app is ended at once.
    const written = { ...localStorage }
    await relaunch(below, { force: true })
    for (const [key, value] of Object.entries(written))
      if (key.startsWith('feedback')) localStorage.setItem(key, value as string)
  }

  await open('电钻')
  await type('反馈内容', '没有20V的')
  await endApp()
  await open('水管')
  // The text was written for other words, so this form begins empty.
  expect(await text()).toBe('')
  await tap('返回')
  await expect.poll(currentPath).toBe(below)
  await open('电钻')
  expect(await text()).toBe('没有20V的')
  await tap('提交')
  await see(/^感谢您的反馈/)
  // The app ends while the thanks are still unconfirmed; the text must be gone from the storage by
  // then, or it would return below.
  await endApp()
  await tap('好的')
  await open('电钻')
  expect(await text()).toBe('')
  expect(await sandbox.reports({ type: 'searchFeedback' })).toHaveLength(1)
})

test('what may have arrived is sent once more only if the user wants that', async () => {
  const sandbox = await openPage('/pages/system/about')
  await pushPage('/pages/module/me/consulting')
  await type('反馈内容', '能开发票吗？')
  const key = 'bill.putGuestbook'
  // The call is recorded although the page sees a failure, so the page can't know whether the
  // message has arrived.
  await sandbox.fail({ key, how: 'lost answer', times: 1 })
  await tap('提交')
  await see('无法连接到服务器！')
  await tap('提交')
  await see(/内容可能已经送达/)
  // The second tap has only brought up the question; nothing is sent before it is answered.
  expect(await sandbox.calls({ key })).toHaveLength(1)
  await tap('取消')
  await tap('返回')
  await tap('继续填写')
  await tap('提交')
  await tap('再次提交')
  await expect.poll(currentPath).toBe('/pages/system/about')
  expect(await sandbox.calls({ key })).toHaveLength(2)

  // Who takes all of it out has nothing to lose.
  await pushPage('/pages/module/me/consulting')
  await type('反馈内容', '能开发票吗？')
  await sandbox.fail({ key, how: 'lost answer', times: 1 })
  await tap('提交')
  await see('无法连接到服务器！')
  await whenFree('提交')
  // With the field empty, going back leaves the page without a question.
  await type('反馈内容', '')
  await tap('返回')
  await expect.poll(currentPath).toBe('/pages/system/about')
})
