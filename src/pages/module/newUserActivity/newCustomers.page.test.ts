/*
 * Checks the new customer page for two kinds of buyers, and that its categories can't be switched
 * during a reload.
 */
import { screen } from '@testing-library/dom'
import { expect, test } from 'vitest'
import { openPage, pullDown, see, tap } from '@/testing'

const path = '/pages/module/newUserActivity/index'

test('a goods tells whether this buyer can still have it for the price', async () => {
  await openPage(path)
  await see('新客专享', 'button')
  expect(screen.queryByText('立即加购')).toBeNull()

  await openPage(path, { as: '13800000002' })
  await see('立即加购')
  // Limited to the buttons of the goods, since the same words may stand elsewhere on the page.
  expect(screen.queryByText('新客专享', { selector: '.goods-row button' })).toBeNull()
})

test('categories rest while goods are on their way', async () => {
  const sandbox = await openPage(path)
  await see('新客专享', 'button')
  // Three seconds keep the reload under way while the category is tapped.
  await sandbox.fail({ key: 'newUserActivity.newCustomerList', how: 'slow', ms: 3000, times: 1 })
  pullDown()
  await tap('电动工具')
  const asked = async () =>
    (await sandbox.calls({ key: 'newUserActivity.newCustomerList' })).map(({ query }) => query.rank1Id)
  // First load and reload both have an empty rank1Id, so the tap asked for nothing.
  await expect.poll(asked).toEqual(['', ''])
  expect((await see('电动工具')).getAttribute('aria-pressed')).toBe('false')
})
