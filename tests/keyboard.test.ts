import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { current, openApp } from './app'

/** What has the focus, as it is told to somebody who can't see it. Others see a ring, or where they write. */
const focused = (page: Page) =>
  page.evaluate(() => {
    const field = document.activeElement as HTMLInputElement
    const { tabIndex, ariaLabel, innerText, placeholder } = field
    const isSeen = field.matches('input, textarea') || getComputedStyle(field).outlineStyle === 'solid'
    return isSeen && tabIndex >= 0 ? ariaLabel || innerText || placeholder : ''
  })

/** The hands of somebody who has only the keys. */
function keysOf(page: Page) {
  /** Goes on until what begins with this has the focus. */
  async function reach(name: string) {
    await expect
      .poll(
        async () => {
          await page.keyboard.press('Tab')
          return focused(page)
        },
        { interval: 10 },
      )
      .toMatch(new RegExp(`^\\s*${name}`))
  }
  async function press(name: string, key = 'Enter') {
    await reach(name)
    await page.keyboard.press(key)
  }
  async function write(name: string, text: string) {
    await reach(name)
    await page.keyboard.type(text)
  }
  return { press, write }
}

test('a buyer who can’t touch the phone logs in, orders and pays', async () => {
  const { page } = await openApp()
  const { press, write } = keysOf(page)
  await press('其他登录方式')
  await press('账号密码登录')
  await write('手机号', '13800000001')
  await write('密码', 'Quellan123')
  await press('已阅读并同意', 'Space')
  await press('登录')

  await press('更多特价')
  await press('立即抢')
  await press('立即购买')
  await press('增加')
  await press('立即购买')
  await press('提交订单')
  await press('支付宝', 'Space')
  await press('确认支付')
  await press('立即支付')
  await current(page).getByText('订单支付成功').waitFor()
})

test('he asks a seller for goods', async () => {
  const { page } = await openApp({ as: '13800000001', at: '/#/pages/module/communication/chat-list' })
  const { press, write } = keysOf(page)
  await press('五金Quellan总仓')
  await write('消息', '螺丝还有吗')
  await press('发送')
  await current(page).getByRole('log').getByText('螺丝还有吗').waitFor()
})
