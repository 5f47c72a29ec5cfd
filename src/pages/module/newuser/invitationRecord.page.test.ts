/*
 * Scrolls each tab of the record to its end and compares the rewards shown and the pages asked
 * for.
 */
import { screen } from '@testing-library/dom'
import { expect, test } from 'vitest'
import { openPage, scrollToEnd, tap } from '@/testing'

test('each tab goes on to its end, also after the other has ended', async () => {
  const sandbox = await openPage('/pages/module/newuser/invitationRecord')
  const rewards = () => new Set(screen.queryAllByText(/^\d+$/, { selector: 'b' }).map(b => b.textContent))
  const friends = () => screen.queryAllByText(/^13\d\*/).length
  const readToEnd = async (count: number) => {
    // Scrolls anew at each poll, because every page that arrives moves the end further down.
    await expect.poll(() => (scrollToEnd(), friends())).toBe(count)
  }
  await readToEnd(25)
  const forRegistration = [...rewards()]
  await tap('下单成功')
  await readToEnd(25)
  expect(rewards()).not.toEqual(new Set(forRegistration))
  const asked = (await sandbox.calls({ key: 'bill.getRecommendFriendList' })).map(({ query }) => query)
  // Three pages for each `kelboSource`: none is asked for twice, and nothing after the last.
  expect(asked.map(({ kelboSource, pageNum }) => `${kelboSource} ${pageNum}`)).toEqual([
    '7 1',
    '7 2',
    '7 3',
    '10 1',
    '10 2',
    '10 3',
  ])
})
