/*
 * Adds, changes, picks and deletes addresses on the list and edit pages while calls fail in
 * different ways. The point throughout is that an address is neither doubled nor lost: a form that
 * may have been saved already is compared with what the back end holds, and stored drafts survive
 * a restart. The purchase page joins in because it keeps the picked address and has to follow its
 * changes.
 */
import { screen } from '@testing-library/dom'
import { expect, test, vi } from 'vitest'
import type { SecondhandAddress } from '@/api/records/address'
import { usedExamples } from '../../../../sandbox/secondhand/examples'
import { forgetWithLogOut } from '@/norvane-df/buyerStorage'
import { $http } from '@/norvane-df/request'
import { events, pushPage, relaunch, storage } from '@/shell'
import { currentPath, openedWith, openPage, see, seeNot, tap, type } from '@/testing'
import { pickAddress } from '../used/pickedAddress'

const list = '/pages/module/usedSettings/addressManagement'
const edit = '/pages/module/usedSettings/editAddress'

/** A part of the row with this receiver. */
const partOf = async (name: string, part = '*') =>
  (await see(name, 'article *')).closest('article')!.querySelector<HTMLElement>(part)!

test('an address is added once, whatever fails, becomes the default one and is deleted', async () => {
  const sandbox = await openPage(list)
  await see('默认')
  await tap('添加收货地址')
  await type('手机号', '139')
  await tap('保存')
  await see('手机号码格式错误')
  await type('手机号', '13905790001')
  await type('名字', '李师傅')
  await type('小区楼栋、乡村名称', '桐琴村大街5号')
  await tap('保存')
  await see('请选择完整省市区街道')
  await tap('省、市、区、街道')
  for (const region of ['浙江省', '金华市', '武义县', '桐琴镇', '确定']) await tap(region)
  // A refusal, unlike the lost answer that follows, means that nothing was saved, so the next try
  // may simply add the address.
  await sandbox.fail({ key: 'usedAddress.insertAddressInfo', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('保存')
  await see('系统繁忙')
  await sandbox.fail({ key: 'usedAddress.insertAddressInfo', how: 'lost answer', times: 1 })
  // The address is saved by now, but the list that would show it can't be read, so the page must
  // report the failure and keep the form.
  await sandbox.fail({ key: 'usedAddress.receiveAddressList', how: 'no answer', times: 1 })
  await tap('保存')
  await see('无法连接到服务器！')
  await type('小区楼栋、乡村名称', '桐琴村大街5号2楼')
  await tap('保存')
  await vi.waitFor(() => expect(currentPath()).toBe(list))
  await see('浙江省金华市桐琴镇桐琴村大街5号2楼')
  // The pattern fits the first street and the corrected one, so a leftover of the earlier try
  // would make two matches.
  expect(screen.getAllByText(/桐琴村大街5号/)).toHaveLength(1)

  await tap('管理')
  // The row is looked up anew each time, as the list may have been drawn again since the last tap.
  const turnDefault = async () => (await partOf('李师傅', '[role=checkbox]')).click()
  await turnDefault()
  await expect.poll(async () => await partOf('李师傅', 'em')).toBeTruthy()
  // Making one address the default takes that away from the former one.
  expect(screen.getAllByText('默认')).toHaveLength(1)
  await turnDefault()
  await seeNot('默认')
  ;(await partOf('李师傅', '.delete')).click()
  await see('确定要删除该地址吗？')
  await sandbox.fail({ key: 'usedAddress.secondhandOrder', how: 'lost answer', times: 1 })
  await tap('确认')
  // The deletion was carried out although its answer got lost, so the row has to go all the same.
  await seeNot('李师傅')
})

test('an address that was saved when the phone ended the app stays beside the next one', async () => {
  const sandbox = await openPage(list)
  const fillIn = async (street: string) => {
    await type('手机号', '13905790001')
    await type('名字', '李师傅')
    await type('小区楼栋、乡村名称', street)
    await tap('省、市、区、街道')
    for (const region of ['浙江省', '金华市', '武义县', '桐琴镇', '确定']) await tap(region)
  }
  await tap('添加收货地址')
  await fillIn('甲工地1号')
  await sandbox.fail({ key: 'usedAddress.insertAddressInfo', how: 'lost answer', times: 1 })
  await sandbox.fail({ key: 'usedAddress.receiveAddressList', how: 'no answer', times: 1 })
  await tap('保存')
  await see('无法连接到服务器！')
  const draft = storage.get('usedNewAddress')
  await relaunch(list, { force: true })
  // Put back only after the restart, so that the next form finds what an app that was ended would
  // have left behind.
  storage.set('usedNewAddress', draft)

  await tap('添加收货地址')
  await see('上次填写的内容已保存')
  // The saved address must not fill the form again; otherwise the second one would be written over
  // it.
  await fillIn('乙工地99号')
  await tap('保存')
  await expect.poll(currentPath).toBe(list)
  await see(/乙工地99号/)
  await see(/甲工地1号/)
})

test('an address is picked for a purchase, which hears when it is changed, deleted or another buyer comes', async () => {
  await openPage({ path: '/pages/module/usedConfirm/confirm', query: { id: usedExamples.several.goodsId } })
  await tap('王建国')
  await openedWith(list)
  await tap('陈师傅')
  await see('下单并支付')
  await see('陈师傅')

  const editPicked = async () => {
    await tap('陈师傅')
    await openedWith(list)
    ;(await partOf('陈师傅', '.edit')).click()
    await openedWith(edit)
  }
  await editPicked()
  await type('小区楼栋、乡村名称', '新仓库')
  await tap('保存')
  await vi.waitFor(() => expect(currentPath()).toBe(list))
  await tap('返回')
  // The purchase shows the new street without the address being picked again.
  await see(/新仓库$/)

  await editPicked()
  await type('名字', '改了一半')
  // The half-made change must not hinder the deletion. The purchase then falls back on the
  // receiver it had at first.
  await tap('删除')
  await tap('确认')
  await vi.waitFor(() => expect(currentPath()).toBe(list))
  await tap('返回')
  await see('王建国')

  pickAddress({ id: 2501 } as SecondhandAddress)
  // A picked address belongs to the buyer who is logged in, so the next one must not find it.
  forgetWithLogOut()
  expect(storage.get('usedConfirmAddresss')).toBeUndefined()
})

test.each(['the login', 'the app'])(
  'what was changed in an address outlasts %s, beside what another phone has changed since',
  async ended => {
    await openPage(list)
    const { rows } = await $http('usedAddress.receiveAddressList', { pageNum: 1, pageSize: 1 })
    const [address] = rows
    const open = () => pushPage({ path: edit, query: { id: address.id } })
    const valueOf = async (field: string) => ((await see(field)) as HTMLInputElement).value
    const key = `usedAddress-${address.id}`
    await open()
    await type('小区楼栋、乡村名称', '新仓库')
    const draft = storage.get(key)
    // Logging out must leave the draft in place, so only the other case puts it back by hand.
    if (ended === 'the login') events.emit('userLogOut')
    await relaunch(list, { force: true })
    if (ended === 'the app') storage.set(key, draft)

    // Changes another field than the draft does; afterwards the form has to show the typed street
    // together with the new number.
    await $http('usedAddress.updateAddressInfo', { ...address, receiveMobile: '13905790009' })
    await open()
    expect(await valueOf('小区楼栋、乡村名称')).toBe('新仓库')
    expect(await valueOf('手机号')).toBe('13905790009')
  },
)
