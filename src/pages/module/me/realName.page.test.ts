/*
 * Changes the real name in two steps, a code by phone and then the new name, with the mistakes a
 * buyer can make at each.
 */
import { expect, test } from 'vitest'
import { pushPage } from '@/shell'
import { currentPath, expectRefusal, openPage, see, sendCode, tap, type } from '@/testing'

test('the real name changes once the buyer has proven to hold the phone, also when the answer gets lost', async () => {
  // Opened first so that there is a page to return to, whose name must then be the new one.
  const sandbox = await openPage('/pages/module/me/me')
  await see('王建国')
  await pushPage({
    path: '/pages/module/me/real-name',
    query: { realName: '王建国', mobile: '13800000001' },
  })
  const begin = async () => (await see('修改真实姓名', 'span')).click()
  await begin()
  await tap('下一步')
  await see('请填写验证码')
  await type('请输入验证码', '999999')
  await tap('上一步')
  await begin()
  await sendCode(sandbox, '发送验证码')
  expectRefusal('common.verifyCode')
  await tap('下一步')
  await see('短信验证码错误或已失效')
  await type('请输入验证码', '123456')
  await tap('下一步')

  await tap('确认修改')
  await see('请填写您的真实姓名')
  await type('请输入您的真实姓名', '王建军')
  // Only the answer is lost, so the page must still report success and the new name must show.
  await sandbox.fail({ key: 'me.updateName', how: 'lost answer', times: 1 })
  await tap('确认修改')
  await see('操作成功!')
  await expect.poll(currentPath).toBe('/pages/module/me/me')
  await see('王建军')
})
