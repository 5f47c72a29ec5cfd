import { expect, test } from 'vitest'
import { examples } from '../sandbox/seed/examples'
import { current, openApp } from './app'

test('whoever taps twice puts goods on the purchase list once', async () => {
  const { goodsId } = examples.ordinary
  const at = `/#/pages/module/commodity/goods-detail?id=${goodsId}`
  const { page, sandbox } = await openApp({ as: '13800000001', at })
  await current(page).getByText('选择规格').tap()
  await page.getByLabel(/^增加/).first().tap()

  // The sheet takes long to go down, so that it is still on its way when it is tapped again.
  await page.addStyleTag({
    content:
      '.van-popup, .van-overlay { transition-duration: 6s !important; animation-duration: 6s !important }',
  })
  const button = (await page.locator('.sku-picker').getByText('加入进货单').boundingBox())!
  const tap = () => page.touchscreen.tap(button.x + button.width / 2, button.y + button.height / 2)
  await tap()
  await page.getByText('已添加进货单').waitFor()
  await tap()
  // By now a tap isn't the second half of a double one any more.
  await page.waitForTimeout(400)
  await tap()
  await expect.poll(() => page.locator('.sku-picker').isVisible()).toBe(false)
  expect(await sandbox.calls({ key: 'bill.shoppingcartbatch' })).toHaveLength(1)
})
