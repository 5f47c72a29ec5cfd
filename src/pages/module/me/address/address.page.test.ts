/*
 * Runs the address pages through a sandbox: adding, changing and choosing addresses, and asking
 * for a change of the shop's own one. Much of it is about saves with an unknown outcome, where a
 * retry must neither double an address nor overwrite a different one. The other large part is
 * about drafts, kept in storage under newAddress or address- with the id, which have to survive
 * the end of the app but not a regular departure. Some tests call $http directly to act as another
 * phone.
 */
import { screen } from '@testing-library/dom'
import { expect, onTestFinished, test, vi } from 'vitest'
import type { AddressRecord } from '@/api/records/address'
import { changedAddress, fieldsOf, isRegistered } from './addressForm'
import { $http } from '@/norvane-df/request'
import { events, pushPage, relaunch, storage } from '@/shell'
import { useUserStore } from '@/norvane-df/store'
import { currentPath, expectRefusal, openPage, see, tap, type } from '@/testing'

const list = '/pages/module/me/address/address'

/**
 * Fills in a complete new address but does not save it, so that a test can set up a failure first.
 * The last tap, 确定, confirms the chosen regions.
 */
async function fillIn() {
  await type('请输入手机号码', '13905790001')
  await type('姓名', '李师傅')
  await type('详细地址，如街道、楼牌号等', '桐琴村大街5号')
  await tap('地址选择:')
  for (const region of ['浙江省', '金华市', '武义县', '桐琴镇', '确定']) await tap(region)
}

test('a new address that is made the default takes the place of the old default', async () => {
  const sandbox = await openPage(list)
  await see('默认')
  await tap('新建地址')
  await type('请输入手机号码', '139')
  await see('手机号码不正确')
  await type('请输入手机号码', '13905790001')
  await type('姓名', '李师傅')
  await type('详细地址，如街道、楼牌号等', '桐琴村大街5号')
  await tap('保存')
  await see('请选择完整省市区街道')

  await tap('地址选择:')
  for (const region of ['浙江省', '金华市', '武义县', '桐琴镇', '确定']) await tap(region)
  await tap('设为默认地址')
  // Fails once only: the same form has to be kept and go through at the second tap.
  await sandbox.fail({ key: 'bill.insertAddress', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('保存')
  await see('系统繁忙')
  await tap('保存')

  await see('新增成功')
  await vi.waitFor(() => expect(currentPath()).toBe(list))
  await see('桐琴村大街5号')
  // Exactly one badge is left, so the old default has lost its own.
  expect(screen.getAllByText('默认')).toHaveLength(1)
})

test('an address whose answer got lost is there once, as it was corrected before anybody could look', async () => {
  const sandbox = await openPage(list)
  await tap('新建地址')
  await fillIn()
  await sandbox.fail({ key: 'bill.insertAddress', how: 'lost answer', times: 1 })
  // The look at the list fails as well, so the form cannot yet tell whether the address was saved.
  await sandbox.fail({ key: 'bill.address', how: 'no answer', times: 1 })
  await tap('保存')
  await see('无法连接到服务器！')
  await type('详细地址，如街道、楼牌号等', '桐琴村大街5号2楼')
  await tap('保存')
  await see('地址管理')
  await see('桐琴村大街5号2楼')
  // The pattern fits both the first and the corrected text, so a leftover of the first save would
  // be counted too.
  expect(screen.getAllByText(/桐琴村大街5号/)).toHaveLength(1)
})

test('an address that is saved only after the connection has broken is there once', async () => {
  const sandbox = await openPage(list)
  await tap('新建地址')
  await fillIn()
  // The form hears of the broken connection before the address is stored, so an immediate look at
  // the list could miss it.
  await sandbox.fail({ key: 'bill.insertAddress', how: 'early loss', ms: 1500, times: 1 })
  await tap('保存')
  await see('无法连接到服务器！')
  await tap('保存')
  await see('地址管理')
  await see('桐琴村大街5号')
  expect(screen.getAllByText(/桐琴村大街5号/)).toHaveLength(1)
})

test('an address that was saved when the phone ended the app stays beside the next one', async () => {
  const sandbox = await openPage(list)
  await tap('新建地址')
  await fillIn()
  await sandbox.fail({ key: 'bill.insertAddress', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'bill.address', how: 'no answer', times: 1 })
  await tap('保存')
  await see('无法连接到服务器！')
  // A forced relaunch drops the draft, as the next test shows. Taking a copy and putting it back
  // imitates an app that the phone ended without that clean-up.
  const draft = storage.get('newAddress')
  await relaunch(list, { force: true })
  storage.set('newAddress', draft)
  await sandbox.moveTime({ days: 1 })

  await tap('新建地址')
  await see('上次填写的内容已保存')
  expect(await see('姓名')).toHaveProperty('value', '')
  // The draft has turned out to be saved already, so it is dropped and the form starts empty.
  // Otherwise the next address would be taken for a correction of this one.
  expect(storage.get('newAddress')).toBeUndefined()
  await fillIn()
  await type('详细地址，如街道、楼牌号等', '乙工地99号')
  await tap('保存')
  await see('新增成功')
  await see('地址管理')
  await see('乙工地99号')
  await see('桐琴村大街5号')
})

test('a new address is there again after the phone has ended the app', async () => {
  await openPage(list)
  await tap('新建地址')
  await fillIn()
  const draft = storage.get('newAddress')
  await relaunch(list, { force: true })
  // Leaving in the regular way forgets the draft; only the copy put back below brings the fields
  // in again.
  expect(storage.get('newAddress')).toBeUndefined()
  storage.set('newAddress', draft)
  await tap('新建地址')
  expect(await see('姓名')).toHaveProperty('value', '李师傅')
  await tap('保存')
  await see('新增成功')
})

/** The first one that can be changed. */
const firstAddress = async () =>
  (await $http('bill.address', { pageNum: 1, pageSize: 9 })).rows.find(row => !isRegistered(row))!

test('what is emptied or switched off in an address stays so after the phone has ended the app', async () => {
  await openPage(list)
  const detail = '详细地址，如街道、楼牌号等'
  // Climbs from inside the checkbox to an ancestor that is checked, and gives null when the box is
  // off.
  const isDefault = async () =>
    (await see('设为默认地址', '[role=checkbox] *')).closest('[aria-checked=true]')
  await tap('编辑')
  // Polls because the box is only checked once the record has loaded.
  await expect.poll(isDefault).not.toBeNull()
  await tap('设为默认地址')
  await type(detail, '')
  const key = `address-${(await firstAddress()).id}`
  const draft = storage.get(key)
  await relaunch(list, { force: true })
  storage.set(key, draft)
  await tap('编辑')
  // An empty text and a switched-off box are entries like others. If the draft were merged by
  // truthiness, the old values of the record would come back.
  expect(await see(detail)).toHaveProperty('value', '')
  expect(await isDefault()).toBeNull()
  expect(storage.get(key)).toEqual(draft)
})

test('an address that has moved on another phone since is not mixed with what was filled in here', async () => {
  await openPage(list)
  await tap('编辑')
  await see('设为默认地址')
  const { id } = await firstAddress()
  await tap('地址选择:')
  for (const region of ['芝英镇', '确定']) await tap(region)
  await type('详细地址，如街道、楼牌号等', '芝英五村5号')
  const draft = storage.get(`address-${id}`)
  await relaunch(list, { force: true })
  const { data } = await $http('bill.addressId', {}, {}, [id])
  // Street and text both differ from the draft's base. Mixing the two would give a street from one
  // place and a house number from another.
  const moved = { addressStreetId: 330784002, addressStreetName: '东城街道', address: '东城路8号' }
  await $http('bill.updateAddress', changedAddress(data, fieldsOf({ ...data, ...moved })))
  storage.set(`address-${id}`, draft)
  await tap('编辑')
  await see(/东城街道$/)
  expect(await see('详细地址，如街道、楼牌号等')).toHaveProperty('value', '东城路8号')
  // The newer record wins, but the buyer is told which of his texts was left out.
  await see(/您填的“芝英五村5号”没有保留/)
})

test('what another phone changes in an address that is open here stays', async () => {
  const sandbox = await openPage(list)
  await tap('编辑')
  await type('详细地址，如街道、楼牌号等', '五金城8号')
  const old = await firstAddress()
  // The other phone changes only the mobile number; the address typed above has not been saved yet
  // and is not part of this record.
  await $http('bill.updateAddress', changedAddress(old, { ...fieldsOf(old), receiveMobile: '13700000009' }))
  await sandbox.fail({ key: 'bill.updateAddress', how: 'lost answer', times: 1 })
  await tap('保存')
  await see('无法连接到服务器！')
  // That was his own change.
  await type('详细地址，如街道、楼牌号等', '五金城8号2楼')
  await tap('保存')
  await see('地址管理')
  // Both changes survive: the text from here and the number from there. Sending the form as it was
  // loaded would have put the old number back.
  expect(await firstAddress()).toMatchObject({ address: '五金城8号2楼', receiveMobile: '13700000009' })
})

test('an address like an old one is added, not written over that', async () => {
  const sandbox = await openPage(list)
  await tap('新建地址')
  await fillIn()
  await tap('保存')
  await see('地址管理')
  await tap('新建地址')
  await fillIn()
  // An equal address from before is already in the list, so finding one there does not prove that
  // this save arrived.
  await sandbox.fail({ key: 'bill.insertAddress', how: 'no answer', times: 1 })
  await tap('保存')
  await see('无法连接到服务器！')
  await type('详细地址，如街道、楼牌号等', '桐琴村大街5号2楼仓库')
  await tap('保存')
  await see('地址管理')
  await see('桐琴村大街5号')
  await see('桐琴村大街5号2楼仓库')
})

test('who went back early sees the new address once it is saved', async () => {
  const sandbox = await openPage(list)
  await tap('新建地址')
  await fillIn()
  // The save takes 4 seconds, so the buyer is back on the list before it ends, and the list has to
  // take in the address afterwards.
  await sandbox.fail({ key: 'bill.insertAddress', how: 'slow', ms: 4000, times: 1 })
  await tap('保存')
  await tap('返回')
  await see('桐琴村大街5号')
})

// Neither query names an address, so both have to end in the form for a new one.
test.each([{}, { type: 'no record' }])(
  'without an address to change there is a new one to fill in: %o',
  async query => {
    await openPage({ path: '/pages/module/me/address/edit', query: query as never })
    await see('新建地址')
  },
)

test('the address of the shop stays as it is until its change is approved', async () => {
  const sandbox = await openPage(list)
  await tap('修改注册地址')
  await see('浙江省金华市永康市古山镇')
  await type('五金店名称', '建国五金总店')
  await tap('提交申请修改')
  await see('修改原因不能为空，且长度介于1-128')
  await type('请输入地址修改原因', '店铺改名')
  // Nobody sees whether it has arrived.
  await sandbox.fail({ key: 'bill.registerAddress', how: 'lost answer', times: 1 })
  await tap('提交申请修改')
  await see('无法连接到服务器！')
  await tap('提交申请修改')
  // After a request with an unknown outcome, sending it again takes a further tap.
  await tap('再次提交')
  await see('申请已提交，请等待服务中心审核')
  await see('地址管理')
  // The application alone changes nothing: the list still has the old name of the shop.
  await see('建国五金店')

  await sandbox.approveAddressChange({ mobile: '13800000001' })
  // A visit to another page and back lets the list show what was approved meanwhile.
  await pushPage('/pages/module/me/address/add')
  await tap('返回')
  await see('建国五金总店')
})

test('an address is chosen for the page below', async () => {
  const chosen: AddressRecord[] = []
  onTestFinished(events.on('_address_callback', address => void chosen.push(address)))
  await openPage('/pages/system/system')
  // The query clickevent makes a tap choose the address and return. Without it, as further down,
  // the same tap neither leaves the list nor emits anything.
  await pushPage({ path: list, query: { clickevent: 1 } })
  await tap('五金城二期B区3排18号仓库')
  await vi.waitFor(() => expect(currentPath()).toBe('/pages/system/system'))
  expect(chosen).toMatchObject([{ id: 2001, addressCountyName: '永康市', receiveName: '王建国' }])

  await pushPage(list)
  await tap('五金城二期B区3排18号仓库')
  expect(currentPath()).toBe(list)
  expect(chosen).toHaveLength(1)
})

test('who opens the regions by mistake keeps his own, and nobody loses what he has typed by going back', async () => {
  await openPage(list)
  await tap('编辑')
  await tap('浙江省金华市永康市江南街道')
  await tap('确定')
  await see('浙江省金华市永康市江南街道')
  await type('姓名', '李师傅')
  await tap('返回')
  await tap('继续填写')
  // Throws if no field holds the name, so it is a check in itself.
  screen.getByDisplayValue('李师傅')
  await tap('返回')
  await tap('离开')
  await see('地址管理')
})

test('a login that ends while an address is filled in takes nothing of it', async () => {
  const sandbox = await openPage(list)
  await tap('新建地址')
  await type('姓名', '李师傅')
  await type('请输入手机号码', '13905790001')
  await tap('地址选择:')
  for (const region of ['浙江省', '金华市', '武义县', '桐琴镇', '确定']) await tap(region)
  // The tokens end only after the form is filled in, so the refusal meets the save.
  await sandbox.expireTokens({ mobile: '13800000001' })
  expectRefusal('bill.insertAddress')
  await tap('保存')
  await see('下一步')
  // The phone may end the app while he waits for a code.
  expect(storage.get('newAddress')).toMatchObject({ fields: { receiveName: '李师傅' } })

  // Takes a new token directly instead of going through the login page, then opens the form anew
  // to see whether the draft fills it.
  useUserStore().acceptToken((await sandbox.signIn({ mobile: '13800000001' })).access_token)
  await pushPage('/pages/module/me/address/add')
  await see('浙江省金华市武义县桐琴镇')
  expect(screen.getByPlaceholderText('姓名')).toHaveProperty('value', '李师傅')
  await relaunch(list, { force: true })
  expect(storage.get('newAddress')).toBeUndefined()
})
