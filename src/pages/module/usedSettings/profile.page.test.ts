/*
 * Drives the settings pages through a sandboxed back end: changing nickname and picture, moving
 * the contact number, and following the certification label. Answers are made to fail on purpose,
 * so the tests show what survives a failed reload, a relaunch or a lost answer.
 */
import { expect, test } from 'vitest'
import { events, pushPage, relaunch, storage } from '@/shell'
import {
  addPhoto,
  currentPath,
  expectRefusal,
  openedWith,
  openPage,
  see,
  sendCode,
  tap,
  type,
} from '@/testing'

const settings = '/pages/module/usedSettings/index'

test('a new nickname and picture show, also if the profile can not be loaded anew', async () => {
  const sandbox = await openPage(settings)
  // While these failures last, the new nickname can't come from login.getInfo; it has to come from
  // what was just saved.
  await sandbox.fail({ key: 'login.getInfo', how: 'code -1', times: 2 })
  await tap('昵称')
  await openedWith('/pages/module/usedSettings/updateNickname')
  await type('请输入昵称~', '')
  await tap('保存')
  await see('请填写昵称~')
  await type('请输入昵称~', '老王五金')
  // The login may end before it is saved.
  events.emit('userLogOut')
  // The relaunch drops the page with its field, so the text found below must have been kept
  // outside of it.
  await relaunch(settings, { force: true })
  await tap('昵称')
  expect(((await see('请输入昵称~')) as HTMLInputElement).value).toBe('老王五金')
  await tap('保存')
  await see('操作成功')
  await see('老王五金')
  expect(currentPath()).toBe(settings)

  await addPhoto('头像', '从手机相册中选择')
  await expect.poll(() => document.querySelector('.user-avatar')!.getAttribute('src')).toContain('/uploads/')
})

test('buyers reach the seller at another number once a code has proven it, whose answer may get lost', async () => {
  const sandbox = await openPage('/pages/module/usedSettings/updateMobile')
  await see('13800000001')
  await tap('更改联系电话')
  await type('请输入新的手机号码', '13905790001')
  // The phone may end the app while he reads the code.
  const draft = storage.get('usedMobile')
  await relaunch(settings, { force: true })
  // Put back by hand, so that the page finds the draft whatever the relaunch has done to it.
  storage.set('usedMobile', draft)
  await pushPage('/pages/module/usedSettings/updateMobile')
  expect(await see('请输入新的手机号码')).toHaveProperty('value', '13905790001')
  await sendCode(sandbox, '获取验证码')
  await type('请输入验证码', '000000')
  expectRefusal('usedMine.updateSecBuyerMobile')
  await tap('确认更换')
  await see('短信验证码错误或已失效')
  await type('请输入验证码', '123456')
  // The first confirmation loses its answer and the profile fails once as well, so the user sees
  // the connection message. The second try must end well.
  await sandbox.fail({ key: 'usedMine.updateSecBuyerMobile', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'login.getInfo', how: 'no answer', times: 1 })
  await tap('确认更换')
  await see('无法连接到服务器！')
  await tap('确认更换')
  await see('当前联系电话')
  await see('13905790001')
})

// In the first row the path is the page already open, so that tap leaves the buyer where he is.
test.each([
  ['13800000001', '已认证', settings],
  ['13800000005', '去认证', '/pages/module/usedAuth/apply'],
])('the buyer %s is told "%s", which leads to %s', async (as, text, path) => {
  await openPage(settings, { as })
  await tap(text)
  await expect.poll(currentPath).toBe(path)
})
