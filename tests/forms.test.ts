/*
 * Checks that the back key asks about unsaved text before it leaves a form and can close that
 * question again, and that a long message goes out with one tap.
 */
import { expect, test } from 'vitest'
import { current, openApp } from './app'

test('the back key asks what is to become of a form, and takes the question back', async () => {
  const { page } = await openApp({ as: '13800000001', at: '/#/pages/module/usedReleaseGoods/publish' })
  const description = current(page).getByPlaceholder('描述一下宝贝')
  await description.tap()
  await description.fill('闲置冲击钻')
  await page.goBack()
  const question = page.getByText('要不要先存个草稿？')
  await question.waitFor()
  await page.goBack()
  await question.waitFor({ state: 'hidden' })
  // The step back before this one closed only the question, so the form is still open and asks
  // once more.
  await page.goBack()
  await page.getByText('不保存').tap()
  await description.waitFor({ state: 'detached' })
})

test('a text of many lines is sent by the first tap', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001', at: '/#/pages/module/me/consulting' })
  await current(page).getByPlaceholder('您的留言').fill('螺丝\n'.repeat(40))
  await current(page).getByText('提交', { exact: true }).tap()
  // The call may reach the sandbox after the tap has returned.
  await expect.poll(() => sandbox.calls({ key: 'bill.putGuestbook' })).toHaveLength(1)
})
