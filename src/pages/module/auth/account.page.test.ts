/*
 * Logs in by password and by text message code, through missing input, refusals and lost answers.
 * Pages are opened with an empty `as`, so no token is there at the start, and a token that is no
 * longer empty is the sign of success. After that the button stays busy until the first page is
 * ready or the log-in has ended again, as enterApp waits for either.
 */
import { expect, onTestFinished, test } from 'vitest'
import { tokenChange } from '@/norvane-df/start'
import { getToken } from '@/norvane-df/token'
import { events } from '@/shell'
import { currentPath, expectRefusal, openPage, see, seeNot, sendCode, tap, type } from '@/testing'

test('tells what is missing, then logs in', async () => {
  await openPage('/pages/module/auth/account', { as: '' })
  // Each tap reports one obstacle, in the order number, format, password, agreement; the back end
  // is asked once none of them is left.
  await tap('登录')
  await see('请输入手机号')
  await type('手机号', '12345')
  await tap('登录')
  await see('手机号码格式不正确')
  await type('手机号', '13800000001')
  await tap('登录')
  await see('请输入密码')
  await type('密码', 'wrong')
  await tap('登录')
  await see('请先阅读，并同意用户协议和隐私协议')

  await tap('已阅读并同意')
  expectRefusal('login.formLogin')
  await tap('登录')
  await see('账号或密码错误')
  expect(getToken()).toBe('')
  // Enter in the password field submits the form, without a tap on the button.
  await type('密码', 'Quellan123{Enter}')
  await expect.poll(getToken).not.toBe('')
})

test('a log-in that fails without a word can be repeated, one that succeeds is made once', async () => {
  const sandbox = await openPage('/pages/module/auth/account', { as: '' })
  await type('手机号', '13800000001')
  await type('密码', 'Quellan123')
  await tap('已阅读并同意')
  // The empty msg leaves the page nothing to quote, so all three failures end in the same general
  // text.
  for (const how of ['not JSON', 'code 0', 'HTTP 401'] as const) {
    await sandbox.fail({ key: 'login.formLogin', how, msg: '', times: 1 })
    await tap('登录')
    await see('请求出错,稍后重试')
    // A tap elsewhere takes the message away, so the next round can't mistake the old one for its
    // own.
    await tap('手机号')
    await seeNot('请求出错,稍后重试')
  }

  const button = (await see('登录')).closest('button')!
  for (let taps = 0; taps < 4; taps++) button.click()
  await expect.poll(getToken).not.toBe('')
  // It stays busy until the first page opens.
  await seeNot('登录')
  // Three failed tries and one success make four, so the four quick taps above led to a single
  // call.
  expect(await sandbox.calls({ key: 'login.formLogin' })).toHaveLength(4)
})

test('whoever changes the way to log in has typed his number once', async () => {
  await openPage('/pages/module/auth/mobile', { as: '' })
  await type(/请输入手机号码$/, '13800000001')
  await tap('其他登录方式')
  await tap('账号密码登录')
  expect(await see('手机号', 'input')).toHaveProperty('value', '13800000001')
  await type('手机号', '13800000002')
  await tap('短信登录')
  expect(await see(/请输入手机号码$/, 'input')).toHaveProperty('value', '13800000002')
})

test('after a lost answer the code has been used up, and another can be had at once', async () => {
  const path = '/pages/module/auth/mobile-verifycode'
  const sandbox = await openPage({ path, query: { phone: '13800000001' } }, { as: '' })
  await sendCode(sandbox, '发送验证码')
  await sandbox.fail({ key: 'login.smsCodeLogin', how: 'lost answer', times: 1 })
  await type('请输入短信验证码', '123456')
  await tap('登录')
  await see('网络不佳，请重新获取验证码')
  // The button offers 发送验证码 again because enterApp resets the sender when an answer is lost. The
  // code typed before is still in its field.
  await sendCode(sandbox, '发送验证码')
  await tap('登录')
  await expect.poll(getToken).not.toBe('')
})

test('a log-in that has ended again leaves the user where he can repeat it', async () => {
  const path = '/pages/module/auth/account'
  const sandbox = await openPage(path, { as: '' })
  // The listener is what reacts to the change of token here; `on` returns its removal, which runs
  // when the test ends, so later tests don't hear it.
  onTestFinished(events.on('tokenChange', tokenChange))
  await type('手机号', '13800000001')
  await type('密码', 'Quellan123')
  await tap('已阅读并同意')
  // The log-in itself succeeds, and the 401 on the user's data then ends it.
  await sandbox.fail({ key: 'login.getInfo', how: 'HTTP 401', times: 1 })
  await tap('登录')
  await see('登录没有成功，请稍后再试')
  expect(currentPath()).toBe(path)
  expect(await see('手机号', 'input')).toHaveProperty('value', '13800000001')
  await tap('登录')
  await expect.poll(currentPath).toBe('/pages/module/index/index')
})
