/*
 * Taps the add button of an open sheet twice at one spot and checks that the sandbox got a single
 * batch call.
 */
import { expect, test } from 'vitest'
import { current, openApp } from './app'

test('a tap on the sheet that is closing puts nothing on the purchase list again', async () => {
  const { page, sandbox } = await openApp({
    as: '13800000001',
    at: '/#/pages/module/system/myCollection?tableIss=1',
  })
  await current(page)
    .getByRole('button', { name: /加入进货单$/ })
    .first()
    .tap()
  const sheet = page.locator('.van-popup')
  await sheet.getByLabel('增加').first().tap()
  const add = sheet.getByText('加入进货单')
  // Measured while the sheet is open: a tap by coordinates doesn't wait for a closing element to
  // stand still, as a locator's would.
  const { x, y, width, height } = (await add.boundingBox())!
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2)
  await tap()
  await page.getByText('已添加进货单').waitFor()
  await tap()
  await sheet.waitFor({ state: 'hidden' })
  expect(await sandbox.calls({ key: 'bill.shoppingcartbatch' })).toHaveLength(1)
})
