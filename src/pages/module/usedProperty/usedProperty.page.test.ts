/*
 * Visits the page of what a seller has earned: with sales, with one month chosen, and with nothing
 * sold. The sections fill in after the page opens, so the tests poll for them before they touch
 * anything.
 */
import { expect, test } from 'vitest'
import { openedWith, openPage, scrollToEnd, see, seeNot, tap } from '@/testing'

const path = '/pages/module/usedProperty/index'
const months = () => document.querySelectorAll('main section').length

test('sales stand below their months, and open their orders', async () => {
  await openPage(path)
  await see(/^\d+\.\d\d$/, 'strong')
  await expect.poll(months).toBeGreaterThan(2)
  scrollToEnd()
  await see('没有更多了')
  const orders = document.querySelectorAll<HTMLElement>('main li button')
  expect(orders.length).toBeGreaterThan(10)
  orders[0].click()
  // The order opens in preview, where the seller's details page shows no controls.
  expect(await openedWith('/pages/module/usedSold/details')).toMatchObject({ preview: '1' })
})

test('one month is chosen to look at', async () => {
  const sandbox = await openPage(path)
  await expect.poll(months).toBeGreaterThan(2)
  document.querySelector<HTMLElement>('.month')!.click()
  await tap('确定')
  // The last request must carry the month and nothing else, in the form 2026-12.
  await expect
    .poll(async () => (await sandbox.calls({ key: 'usedMine.getEarnedList' })).at(-1)?.body)
    .toEqual({ finishTimeMonth: expect.stringMatching(/^\d{4}-\d\d$/) as string })
})

test('who has sold nothing yet has no month to choose', async () => {
  await openPage(path, { as: '13800000005' })
  await see('没有宝贝卖出哦～')
  await see('-')
  await seeNot('选择时间')
})
