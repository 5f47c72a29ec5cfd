/*
 * Follows the shop form from first entry through rejection to a second submission, with the draft
 * in storage under 'attestation' and the record from the back end both feeding the fields. What
 * was typed wins over a record that arrives later, and a draft counts only as long as the record
 * it began from is unchanged. Tests that end the app read the draft before the relaunch and write
 * it back afterwards, so that storage holds what the ended app had left.
 */
import { expect, test } from 'vitest'
import { useUserStore } from '@/norvane-df/store'
import { back, pushPage, relaunch, storage } from '@/shell'
import { addPhoto, currentPath, expectRefusal, openPage, see, seeNot, tap, type } from '@/testing'

const page = '/pages/module/authentication/attestation'
const mobile = '13800000003'
const centreField = /请输入服务中心编号/

const valueOf = async (field: string | RegExp) => ((await see(field)) as HTMLInputElement).value

test('a form that shows the record alone is left without a question, and keeps no draft of it', async () => {
  await openPage('/pages/system/system')
  await pushPage(page)
  await see('浙江省金华市永康市古山镇')
  // Showing the record must not write a draft, or leaving would look like a loss of input.
  expect(storage.get('attestation')).toBeUndefined()

  // Another phone has changed the name since that was typed here.
  await type('村名、路名和门牌号', '古山二村')
  const draft = storage.get<{ before: object }>('attestation')!
  await relaunch('/pages/system/system', { force: true })
  // `before` holds the record's values from when the draft was begun, as JSON. Changing it makes
  // the draft look older than the present record, so the record's address is expected and not
  // 古山二村.
  storage.set('attestation', { ...draft, before: { storeAddress: '"古山村"' } })
  await pushPage(page)
  await see('浙江省金华市永康市古山镇')
  expect(await valueOf('村名、路名和门牌号')).toBe('古山一村商业街26号')
  await type('请填写真实姓名', '王')
  // The name is changed and then typed back, which leaves nothing to lose, so going back asks no
  // question.
  await type('请填写真实姓名', '王建国')
  expect(await back()).toBe('done')
})

test('a shop is submitted, rejected and submitted again', async () => {
  const sandbox = await openPage(page, { as: mobile })
  // 25 characters are one more than the limit of 24.
  await type('请填写真实姓名', '陈'.repeat(25))
  await see('名称长度介于1-24')
  await type('请填写真实姓名', '陈志强')
  await seeNot('名称长度介于1-24')
  await type('请输入门店名称', '志强五金')
  await type('村名、路名和门牌号', '金江龙村')
  await type(centreField, '123456')
  await tap('请选择省市区街道')
  for (const region of ['浙江省', '金华市', '永康市', '古山镇', '确定']) await tap(region)
  await addPhoto('添加图片')
  await see('查看图片')

  // A small phone has ended the app meanwhile.
  const draft = storage.get('attestation')
  await relaunch('/pages/module/auth/account', { force: true })
  storage.set('attestation', draft)
  await pushPage(page)
  await see('浙江省金华市永康市古山镇')
  await see('查看图片')

  // The number 123456 passes the form's own rules, which merely require one, so the refusal comes
  // from the back end. The page stays open and keeps the input.
  expectRefusal('attestation.authenticationByActBuyer')
  await tap('提交')
  await see('服务中心编号不存在，请核对后重新提交')
  expect(await valueOf('请填写真实姓名')).toBe('陈志强')
  await type(centreField, '880502')
  await tap('提交')
  await expect.poll(currentPath).toBe('/pages/module/index/index')
  expect(useUserStore().buyer.authenticationStatus).toBe('1')
  expect(storage.get('attestationing')).toBe(true)

  // The rejection is made in the sandbox, after which the form opens again with what was
  // submitted.
  await sandbox.attest({ mobile, approved: false })
  await pushPage(page)
  await see('浙江省金华市永康市古山镇')
  await see('查看图片')
  expect(await valueOf(centreField)).toBe('880502')

  // What was taken out stays out, too.
  await tap('删除图片')
  await seeNot('查看图片')
  const changed = storage.get('attestation')
  await relaunch('/pages/module/auth/account', { force: true })
  storage.set('attestation', changed)
  await pushPage(page)
  await see('浙江省金华市永康市古山镇')
  await seeNot('查看图片')
  await addPhoto('添加图片')
  await see('查看图片')
  await type('村名、路名和门牌号', '金江龙村8号')
  // The shop arrives but its answer doesn't, and the page must still find out that it was
  // submitted, as the status 1 below shows.
  await sandbox.fail({ key: 'attestation.authenticationByActBuyer', how: 'lost answer', times: 1 })
  await tap('提交')
  await expect.poll(currentPath).toBe('/pages/module/index/index')
  await expect
    .poll(() => useUserStore().buyer)
    .toMatchObject({ storeName: '志强五金', authenticationStatus: '1' })
})

test('the first try tells below each field what it lacks', async () => {
  const sandbox = await openPage(page, { as: mobile })
  // He has no record yet, and nothing has failed.
  await seeNot('加载失败，点击重试')
  await tap('提交')
  const missing = [
    '请填写真实姓名',
    '不同服务中心服务商不同，请确认自己区域的服务中心编号',
    '请输入门店名称',
    '门店区域需包含完整省市区街道',
    '请输入店门地址',
    '请上传门店照片，最大4张',
  ]
  for (const message of missing) await see(message, '.problem')
  // The notice names one obstacle, the region, since shopRules lists it first; the messages below
  // the fields appear together.
  await see('门店区域需包含完整省市区街道', '.notice *')
  await type('请填写真实姓名', '陈志强')
  // Six messages less the one for the name, which has just been filled in.
  await expect.poll(() => document.querySelectorAll('.problem:not(:empty)')).toHaveLength(5)
  expect(await sandbox.calls({ key: 'attestation.authenticationByActBuyer' })).toHaveLength(0)
})

test('a record that does not load can be asked for again, and leaves alone what has been typed', async () => {
  const sandbox = await openPage('/pages/module/auth/account')
  await sandbox.fail({ key: 'attestation.actBuyerByAuthenticationInfo', how: 'no answer', times: 1 })
  await pushPage(page)
  // The name is typed while the record is missing, so the retry has to fill the other fields
  // around it.
  await type('请填写真实姓名', '王')
  await tap('加载失败，点击重试')
  await see('浙江省金华市永康市古山镇')
  await seeNot('加载失败，点击重试')
  expect(await valueOf('请填写真实姓名')).toBe('王')
})

test('a record that arrives late leaves alone what has been typed', async () => {
  const sandbox = await openPage('/pages/module/auth/account')
  // Two seconds leave time to type before the record is there.
  await sandbox.fail({ key: 'attestation.actBuyerByAuthenticationInfo', how: 'slow', ms: 2000, times: 1 })
  await pushPage(page)
  await type('请填写真实姓名', '王')
  await see('浙江省金华市永康市古山镇')
  expect(await valueOf('请填写真实姓名')).toBe('王')
  // A field that wasn't touched still takes its value from the late record.
  expect(await valueOf('请输入门店名称')).toBe('建国五金店')
})
