/*
 * Asks for a code by text message and answers the picture sum wrongly, then rightly but with a
 * garbled reply, then once more.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { $tools } from '@/norvane-df/utils/tools'
import { expectRefusal, openPage, see, tap, type } from '@/testing'

test('a wrong result can be corrected', async () => {
  // Its pause would hold up every step of a fast user.
  const pause = vi.spyOn($tools, 'debounce').mockImplementation(operation => operation())
  onTestFinished(() => void pause.mockRestore())
  const sandbox = await openPage('/pages/module/auth/forgot-Password', { as: '' })
  await type('手机号码', '13800000001')
  await tap('发送验证码')
  // Has to be announced before the wrong result is sent.
  expectRefusal('common.smsCode')
  await type('输入图中结果', '999')
  await tap('确定')
  await see('验证码错误')
  await type('输入图中结果', String(await sandbox.solution()))
  await sandbox.fail({ key: 'common.smsCode', how: 'not JSON', times: 1 })
  await tap('确定')
  await see('请求出错,稍后重试')
  // Sends the same result again, without typing it anew.
  await tap('确定')
  await see('验证码已发送')
  await see('60秒后重发')
  // The wrong result, the garbled reply and the success.
  expect(await sandbox.calls({ key: 'common.smsCode' })).toHaveLength(3)
})
