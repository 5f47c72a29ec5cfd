/*
 * Walks through binding and unbinding family accounts, with the sandbox as back end. It starts
 * from the list, goes to the form or an account, and returns to the list after success. Two tests
 * break the way in between, by a lost reply and by an expired login, to check when the form's kept
 * fields are dropped and when they are restored.
 */
import { expect, test } from 'vitest'
import { useUserStore } from '@/norvane-df/store'
import { events, pushPage, storage } from '@/shell'
import { currentPath, expectRefusal, openPage, see, seeNot, sendCode, tap, type } from '@/testing'

const list = '/pages/module/familyAccount/index'

test('an account is bound and unbound with the code that its owner receives', async () => {
  const sandbox = await openPage(list, { as: '13800000002' })
  // Binding and unbinding end alike, with a code, a confirming button and the return to the list;
  // only the button's name differs.
  const proveAnd = async (step: string) => {
    await sendCode(sandbox, '获取验证码')
    await type('请输入验证码', '123456')
    await tap(step)
    await see('操作成功!')
    await expect.poll(currentPath).toBe(list)
  }
  await see('你还没有绑定亲情账号～')
  await tap('立即绑定')
  // Too short on purpose: the number is refused for its form before a code is asked for. With a
  // valid number, the missing code is the next complaint.
  await type('请输入您要绑定的账号', '13800')
  await tap('确认绑定')
  await see('手机号码格式错误')
  await type('请输入您要绑定的账号', '13800000004')
  await tap('确认绑定')
  await see('请填写验证码')
  await proveAnd('确认绑定')

  await tap('13800000004')
  await see('建国五金二店')
  await see('浙江省-金华市-永康市-江南街道')
  await tap('解除绑定')
  await proveAnd('确认解除')
  await see('你还没有绑定亲情账号～')
})

test('an account is bound though the answer got lost, and nobody needs another code for it', async () => {
  const sandbox = await openPage(list, { as: '13800000002' })
  await tap('立即绑定')
  await type('请输入您要绑定的账号', '13800000005')
  await sendCode(sandbox, '获取验证码')
  await type('请输入验证码', '123456')
  // The back end makes the bond and only the reply is lost, so the page has to find that out and
  // report success with the code already used.
  await sandbox.fail({ key: 'familyAccount.bindFamilyBuyerAccount', how: 'lost answer', times: 1 })
  await tap('确认绑定')
  await see('操作成功!')
  await see('13800000005')

  // The phone has ended the app before the answer.
  storage.set('bond-bind', { fields: { buyerFamilyMobile: '13800000005' } })
  // The kept fields name an account that is bound by now, so the form must open empty instead of
  // offering it again.
  await tap('立即绑定')
  await expect.poll(() => see('请输入您要绑定的账号', 'input')).toHaveProperty('value', '')
})

test('a login that ends takes nothing of what was typed', async () => {
  const sandbox = await openPage(list, { as: '13800000002' })
  await tap('立即绑定')
  await type('请输入您要绑定的账号', '13800000004')
  await type('请输入验证码', '123456')
  await sandbox.expireTokens({ mobile: '13800000002' })
  expectRefusal('familyAccount.bindFamilyBuyerAccount')
  await tap('确认绑定')
  await see('下一步')
  // The same buyer logs in again, so what he typed before is still his and returns in a newly
  // opened form.
  useUserStore().acceptToken((await sandbox.signIn({ mobile: '13800000002' })).access_token)
  await pushPage('/pages/module/familyAccount/bind')
  expect(await see('请输入您要绑定的账号', 'input')).toHaveProperty('value', '13800000004')
})

test('an account whose bond has ended elsewhere leaves the list', async () => {
  await openPage(list)
  await see('13800000004')
  // The event carries the number of the account; the other one has to stay in the list.
  events.emit('family-account-delete', '13800000004')
  await seeNot('13800000004')
  await see('13800000005')
})
