/*
 * Buys from the purchase list while the sandbox sells out one of the goods after the order form
 * has opened. The refusal leads back to the list, from which the rest is ordered and paid.
 */
import { expect, test } from 'vitest'
import { current, openApp, tab } from './app'

test('who is told that a goods is sold out finds it on the purchase list, and pays for all else', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  const tap = (text: string) => current(page).getByText(text, { exact: true }).last().tap()
  await tab(page, '进货单').tap()
  await current(page).getByLabel('全选').tap()
  await tap('结算')
  await current(page).getByText('提交订单').waitFor()
  await sandbox.changeGoods({ spuCode: '071555', change: { stock: 0 } })
  await tap('提交订单')
  await tap('去重新选择')
  const soldOut = current(page).getByText('货号：071555')
  // A precision of -2 allows less than 50 px either way, so y must lie between 300 and 400.
  await expect.poll(async () => (await soldOut.boundingBox())?.y).toBeCloseTo(350, -2)

  await tap('结算')
  await tap('提交订单')
  await tap('支付宝')
  await tap('确认支付')
  await page.getByText('立即支付').tap()
  await current(page).getByText('订单支付成功').waitFor()
})
