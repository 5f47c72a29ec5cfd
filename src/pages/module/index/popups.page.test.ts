import { expect, test } from 'vitest'
import { $http } from '@/norvane-df/request'
import { isWindowShown, relaunch } from '@/shell'
import { pressBackKey, updateShown } from '@/shell/pages'
import { currentPath, openPage, see, seeNot, tap } from '@/testing'
import { homePopupChain } from './homePopupChain'

const home = '/pages/module/index/index'

async function openHome(popups: { gifts?: boolean; advert?: boolean; progress?: boolean }) {
  const sandbox = await openPage('/pages/module/auth/account', { as: '13800000003' })
  await sandbox.homePopups(popups)
  await relaunch(home)
  return sandbox
}

/** The buyer looks at something else, and returns. */
function leaveAndReturn() {
  updateShown(false)
  updateShown(true)
}

const open = () => homePopupChain.map(({ id }) => id).filter(id => isWindowShown(id))
const expectOpen = (...ids: string[]) => expect.poll(open).toEqual(ids)

test('a new buyer claims one gift after the other, and sees the advert once', async () => {
  await openHome({ gifts: true, advert: true, progress: true })
  await see('100')
  for (const id of ['kelbo', 'redpacket', 'coupon']) {
    await expectOpen(id)
    await tap('立即领取')
    await see('领取成功')
  }
  await expectOpen('activity')
  await tap('关闭')
  await expectOpen()
  expect((await $http('bill.getBuyerKelbo')).data.availableNum).toBe(100)

  leaveAndReturn()
  // Asked after the home page has done so.
  await $http('index.getBuyerKelboByRegister')
  expect(open()).toEqual([])
})

test('whoever closes a gift finds it again, by the cross as by the back key', async () => {
  await openHome({ gifts: true })
  await expectOpen('kelbo')
  await see('100')
  await pressBackKey()
  await expectOpen('redpacket')
  await tap('满 ¥ 200可用')
  await tap('关闭')
  await expectOpen('coupon')
  await pressBackKey()
  await expectOpen()
  leaveAndReturn()
  await expectOpen('kelbo')
})

test('a claim is sent once, can be tried again, and moves nothing on once its window is closed', async () => {
  const sandbox = await openHome({ gifts: true })
  await see('100')
  await sandbox.fail({ key: 'index.getKelboByRegister', how: 'HTTP 500', times: 1 })
  await tap('立即领取')
  await see('操作失败')
  await expectOpen('kelbo')

  await sandbox.fail({ key: 'index.getKelboByRegister', how: 'slow', ms: 1000, times: 1 })
  await tap('立即领取')
  await tap('立即领取')
  await tap('关闭')
  await expectOpen('redpacket')
  await see('领取成功')
  await expectOpen('redpacket')
  expect(await sandbox.calls({ key: 'index.getKelboByRegister' })).toHaveLength(2)
})

test('an offered coupon leads to the coupon centre', async () => {
  await openHome({ gifts: true })
  await $http('index.getAllNewUserCoupon')
  await see('100')
  await tap('立即领取')
  await expectOpen('coupon')
  await tap('满 ¥ 100可用')
  await expect.poll(currentPath).toBe('/pages/module/activity/collection/couponCenter')
  await seeNot('立即领取')
})
