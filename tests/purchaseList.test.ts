/*
 * Checks where things stand on the purchase list: the goods named in the address come into view,
 * they are in the same place after a visit to their page, and a message leaves the quantity and
 * the total uncovered. For the first two the sandbox fills the list, so that there is something to
 * scroll.
 */
import { expect, test } from 'vitest'
import { examples } from '../sandbox/seed/examples'
import { current, openApp } from './app'

test('a long list opens at the goods that the buyer is sent back to, and is found again as it was left', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  await current(page).locator('.tab-bar').waitFor()
  await sandbox.fillPurchaseList({ mobile: '13800000001' })
  const { spuCode } = examples.special
  // Whoever sends him back knows the code as a number, without the zero that it begins with.
  const query = `spuCode=${Number(spuCode)}`
  await page.goto(`${sandbox.url}/#/pages/module/purchase/purchase_tabbar?${query}`)

  const goods = current(page).locator('.goods-facts', { hasText: spuCode }).first()
  // Less than 50 px either way is allowed, so y must lie between 250 and 350.
  const isInPlace = () => expect.poll(async () => (await goods.boundingBox())?.y).toBeCloseTo(300, -2)
  await isInPlace()

  await goods.tap()
  await current(page).getByText('加入进货单').waitFor()
  // The covered list must have stopped being rendered before the step back, or the test wouldn't
  // show that its place survives that.
  await page.waitForFunction(() => {
    const list = document.querySelector('.covered[data-path$="purchase_tabbar"]')!
    return getComputedStyle(list).contentVisibility === 'hidden'
  })
  await page.goBack()
  await current(page).getByText('结算').waitFor()
  await isInPlace()
})

test('on a small phone with large text, a message about a quantity covers neither that nor what is to be paid', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  await page.setViewportSize({ width: 320, height: 568 })
  await page.goto(`${sandbox.url}/#/pages/module/purchase/purchase_tabbar`)
  await page.evaluate(() => void (document.documentElement.dataset.theme = 'big'))
  const field = current(page).locator('.quantity input').first()
  const total = current(page).getByText('合计')
  await total.waitFor()
  // As low as the field can stand for the message to come below it.
  await field.evaluate(element => {
    const { top, bottom } = element.getBoundingClientRect()
    // Puts the middle of the field 1 px above the middle of the screen. With a top of 400, a
    // bottom of 440 and a height of 568 it scrolls by 137, which moves the middle from 420 to 283.
    element.closest('.scroller')!.scrollTop += (top + bottom - innerHeight) / 2 + 1
  })
  await field.fill('25')
  await field.press('Enter')
  const message = (await page.locator('.notice', { hasText: '已改为36' }).boundingBox())!
  const above = (await field.boundingBox())!
  const below = (await total.boundingBox())!
  expect(message.y).toBeGreaterThan(above.y + above.height)
  expect(message.y + message.height).toBeLessThan(below.y)
})
