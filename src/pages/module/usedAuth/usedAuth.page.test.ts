/*
 * Plays whole applications of a seller through the pages, from the licence to the signed contract,
 * against a sandbox that can fail chosen calls, move its clock and change an application as if
 * from elsewhere. The tests turn on three places that hold what was filled in: the running app,
 * the draft in storage, which lacks the id and account numbers, and the application that the
 * server has. Leaving, relaunching and putting back a saved draft show which of them a field comes
 * from.
 */
import { expect, test, vi } from 'vitest'
import { back, events, pushPage, relaunch, storage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { getManifest } from '@/shell/table'
import { addPhoto, currentPath, expectRefusal, openPage, see, seeNot, tap, type } from '@/testing'
import { isAuth } from '../used/sellerGate'

const path = '/pages/module/usedAuth/apply'
const result = '/pages/module/usedAuth/result'
const below = '/pages/system/system'
const mobile = '13800000005'
const album = '从手机相册中选择'

/**
 * Asked anew at each poll, because the recognition of a photo fills the field some time after the
 * upload.
 */
const valueOf = async (field: string) => ((await see(field, 'input, textarea')) as HTMLInputElement).value

async function fillLicence() {
  await addPhoto('上传个体工商户营业执照', album)
  await expect.poll(() => valueOf('营业名称')).toBe('芝英桂芳五金')
}

async function fillIdentity() {
  await addPhoto('上传您的身份证人像面', album)
  await expect.poll(() => valueOf('法人姓名')).toBe('周桂芳')
  await addPhoto('上传您的身份证国徽面', album)
  await expect.poll(() => valueOf('证件有效期（截至）')).toBe('长期')
  await type('邮箱', 'shop@example.com')
}

test('somebody applies, signs and may sell', async () => {
  const sandbox = await openPage(below, { as: mobile })
  await pushPage(path)
  await tap('下一步')
  for (const lack of ['请上传营业执照!', '请填写统一社会信用代码!', '请填写营业名称!'])
    await see(lack, '.problem')
  await fillLicence()
  await tap('下一步')
  await see('线上认证2')
  await fillIdentity()
  await tap('下一步')
  await see('线上认证3')
  await type('开户名称', '周桂芳')
  await type('银行帐号', '6228480402564890018')
  await tap('提交')
  await see('请选择开户所在地!', '.problem')
  await tap(/^请选择$/)
  for (const region of ['浙江省', '金华市', '确定']) await tap(region)
  await see('浙江省金华市')
  await tap(/^请选择$/)
  await tap('其他银行')
  await tap('提交')
  await see('请选择开户银行支行!', '.problem')
  await tap('请输入关键字')
  await type('请输入关键字', '农村/永康')
  await tap('搜索')
  await tap('农村商业银行金华市永康市支行')
  await tap('提交')
  await tap('查阅并同意完整的')
  // The application arrives, but the next page fails to open. The second 提交 must lead on without
  // sending again, which the empty rest of the calls shows further down.
  vi.spyOn(getManifest(), 'componentAt').mockRejectedValueOnce(new Error('offline'))
  await tap('同意')
  await see(/页面没有打开/)
  await tap('提交')
  await see('操作成功！')
  await expect.poll(currentPath).toBe(result)
  await see('审核中')
  await see('签约二维码')
  const [{ body }, ...more] = await sandbox.calls({ key: 'usedAuth.wechatApplyment' })
  expect(more).toEqual([])
  expect(body).toMatchObject({
    idCardName: '周桂芳',
    bankAddressCode: 330700,
    bankAddressCityName: '金华市',
    bankBranchName: '农村商业银行金华市永康市支行',
  })
  expect(storage.get('usedApplication')).toBeUndefined()

  // One minute is enough for the audit in the sandbox. Opening another page and coming back lets
  // the result page show the new state.
  await sandbox.moveTime({ hours: 0, minutes: 1 })
  await pushPage('/pages/module/usedAuth/agreement')
  await see('自由市场免责协议')
  await back()
  await tap('去签约')
  await see('请法人使用微信扫码完成签约~')
  await sandbox.moveTime({ hours: 1 })
  await pushPage('/pages/module/usedAuth/agreement')
  await back()
  await see('签约完成')
  expect(isAuth()).toBe(true)
})

test('what is filled in stays, whatever comes between', async () => {
  const sandbox = await openPage(below, { as: mobile })
  await pushPage(path)
  // Too large a file would fail again, so no retry is offered; the passing fault after it offers
  // one.
  await sandbox.fail({ key: 'annexUpload', how: 'HTTP 413', times: 1 })
  await addPhoto('上传个体工商户营业执照', album)
  await see('上传文件过大')
  await seeNot('重新上传')
  await sandbox.fail({ key: 'annexUpload', how: 'code -1', msg: '网络不稳定', times: 1 })
  // Upload and recognition are separate calls: the retried photo arrives, just its reading fails,
  // and so he types the two fields himself.
  await sandbox.fail({ key: 'usedAuth.characterRecognition', how: 'code -1', msg: '识别失败', times: 1 })
  await addPhoto('上传个体工商户营业执照', album)
  await see('网络不稳定')
  await tap('重新上传')
  await see('识别失败')
  await seeNot('重新上传')
  await type('统一社会代码', '92330784MA2E01005X')
  await type('营业名称', '桂芳五金')
  await tap('下一步')
  await fillIdentity()

  // Not awaited, since the next tap answers the question that the back key raises.
  void pressBackKey()
  await tap('继续填写')
  // A login that ends closes the page. Whoever comes back finds all of it.
  events.emit('userLogOut')
  await relaunch(below, { force: true })
  await pushPage(path)
  await see('线上认证2')
  // The id number comes from the running app, as the stored draft below doesn't have it.
  expect(await valueOf('身份证号')).toBe('33072219750612005X')
  expect(storage.get('usedApplication')).toBeDefined()
  await tap('下一步')
  await type('开户名称', '周桂芳')
  await type('银行帐号', '6228480402564890018')

  // A phone that ends the app leaves only what may stand in its storage.
  const draft = storage.get('usedApplication')
  expect(JSON.stringify(draft)).not.toMatch(/33072219750612005X|6228480402564890018/)
  void pressBackKey()
  await tap('离开')
  await expect.poll(currentPath).toBe(below)
  expect(storage.get('usedApplication')).toBeUndefined()
  // Leaving on purpose has just deleted the draft. Putting the copy back stands for an app that
  // ended without asking him.
  storage.set('usedApplication', draft)
  await pushPage(path)
  // He had got to the third step, but the draft lacks the id number, so the second one opens.
  await see('线上认证2')
  expect(await valueOf('邮箱')).toBe('shop@example.com')
  expect(await valueOf('身份证号')).toBe('')
  await tap('上一步')
  expect(await valueOf('营业名称')).toBe('桂芳五金')
  await see('已上传')
})

test('a refused application is told, and sent again as it is', async () => {
  const sandbox = await openPage(below, { as: mobile })
  await sandbox.moveApplication({ mobile, state: 'REJECTED', reason: '照片不清晰' })
  await pushPage(result)
  await see('照片不清晰')
  await tap('重新填写')
  for (const step of [2, 3]) {
    await tap('下一步')
    await see(`线上认证${step}`)
  }
  // Whoever has only looked has nothing to lose.
  expect(storage.get('usedApplication')).toBeUndefined()
  // Agrees once before the tick, which must not send yet: the count of calls at the end would show
  // it.
  const send = async () => {
    await tap('提交')
    await tap('同意')
    await see('免责声明')
    await tap('查阅并同意完整的')
    await tap('同意')
  }
  await sandbox.fail({ key: 'usedAuth.wechatApplyment', how: 'not JSON', times: 1 })
  await send()
  await see('请求出错,稍后重试')
  await tap('确定')
  await sandbox.fail({ key: 'usedAuth.wechatApplyment', how: 'code -1', msg: '银行卡号有误', times: 1 })
  await send()
  await see('银行卡号有误')
  await tap('确定')
  expect(await valueOf('开户名称')).toBe('周桂芳')
  // The application arrives without the answer reaching him, and the question for its state fails
  // too, so he can't know that it was sent.
  await sandbox.fail({ key: 'usedAuth.wechatApplyment', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'usedAuth.getBuyerInfo', how: 'no answer', times: 1 })
  await send()
  await see('无法连接到服务器！')
  // What he corrects now comes too late.
  await type('银行帐号', '6228480402564890099')
  await sandbox.moveApplication({ mobile, state: 'TO_BE_SIGNED' })
  await send()
  await expect.poll(currentPath).toBe(result)
  await see('申请已提交，之后修改的内容没有提交')
  await see('去签约')
  const sent = await sandbox.calls({ key: 'usedAuth.wechatApplyment' })
  // Four tries, three calls: the last one finds the application on its way and leads to the
  // result, so the corrected account number goes nowhere.
  expect(sent).toHaveLength(3)
  expect(sent[2].body).toMatchObject({ licenseCopy: 'filed-900', idCardNational: 'filed-902' })
})

test('nobody is asked again for what had arrived when the phone ended the app', async () => {
  const sandbox = await openPage(below, { as: mobile })
  await pushPage(path)
  await fillLicence()
  await tap('下一步')
  await fillIdentity()
  const draft = storage.get('usedApplication')
  await relaunch(below, { force: true })
  storage.set('usedApplication', draft)
  await sandbox.moveApplication({ mobile, state: 'REJECTED', reason: '账号有误' })
  await pushPage({ path, query: { update: 1 } })
  await see('线上认证2')
  // The draft has no id number to fill this with, and yet he isn't asked for it again, since an
  // application of his is on the server.
  expect(await valueOf('身份证号')).not.toBe('')
  await tap('下一步')
  await see('线上认证3')
  await relaunch(below, { force: true })
})

test('an application that was sent leads on whoever sends another one, and leaves no draft', async () => {
  const sandbox = await openPage(below, { as: mobile })
  await sandbox.moveApplication({ mobile, state: 'REJECTED', reason: '账号有误' })
  await pushPage({ path, query: { update: 1 } })
  await tap('下一步')
  await tap('下一步')
  await type('银行帐号', '6228480402564890099')
  const draft = storage.get('usedApplication')
  // On another phone.
  await sandbox.moveApplication({ mobile, state: 'AUDITING' })
  expectRefusal('usedAuth.wechatApplyment')
  await tap('提交')
  await tap('查阅并同意完整的')
  await tap('同意')
  await expect.poll(currentPath).toBe(result)
  await see('审核中')
  // A draft left over from before is of no use once the application is under audit, so the result
  // page has to delete it by itself.
  storage.set('usedApplication', draft)
  await pushPage(result)
  await expect.poll(() => storage.get('usedApplication')).toBeUndefined()
})

test('what was changed in an application and may not be kept is asked for again', async () => {
  const sandbox = await openPage(below, { as: mobile })
  await sandbox.moveApplication({ mobile, state: 'REJECTED', reason: '账号有误' })
  const change = { path, query: { update: 1 } } as const
  await pushPage(change)
  await tap('下一步')
  await type('证件有效期（开始）', '2016.3.1')
  await type('证件有效期（截至）', '20360301')
  // Dates are brought into one form: 2016.3.1 gains its zeros, and 20360301 becomes 2036-03-01 in
  // the end date.
  expect(await valueOf('证件有效期（开始）')).toBe('2016-03-01')
  await type('身份证号', ' 330722 19750612 005X')
  expect(await valueOf('身份证号')).toBe('33072219750612005X')
  await tap('下一步')
  await type('开户名称', '周大伟')
  await type('银行帐号', '6228480402564890099')

  const draft = storage.get('usedApplication')
  void pressBackKey()
  await tap('离开')
  await expect.poll(currentPath).toBe(below)
  storage.set('usedApplication', draft)
  await pushPage(change)
  // What is lacking is the account number, so its step opens.
  await see('线上认证3')
  expect(await valueOf('开户名称')).toBe('周大伟')
  // The new number may not be stored, and the refused application's old one must not silently
  // stand in for it.
  expect(await valueOf('银行帐号')).toBe('')
  await tap('上一步')
  expect(await valueOf('身份证号')).not.toBe('')
  expect(await valueOf('证件有效期（截至）')).toBe('2036-03-01')
})
