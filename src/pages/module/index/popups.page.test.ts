/*
 * Plays through the chain of pop-ups on the real home page, with gifts, adverts and progress set
 * up in the sandbox. A pop-up that closes or whose gift is claimed makes way for the next, and a
 * return to the page makes it ask the back end again. Many checks therefore poll for the list of
 * open windows, and the helpers below tell a page that has nothing to open from one that hasn't
 * decided yet.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import type { RunningSandbox } from '../../../../sandbox'
import { $http } from '@/norvane-df/request'
import { addBackKeyHandler, back, hideWindow, isWindowShown, relaunch } from '@/shell'
import { pressBackKey, updateShown } from '@/shell/pages'
import { currentPath, openPage, see, tap } from '@/testing'
import { homePopupChain } from './homePopupChain'

const home = '/pages/module/index/index'

/**
 * Starts on the account page, so that the sandbox holds the pop-ups before the home page first
 * asks for them.
 */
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
/**
 * Compares the whole list, so a second window that is open by mistake fails the check too. Without
 * ids it waits until all of them are closed.
 */
const expectOpen = (...ids: string[]) => expect.poll(open).toEqual(ids)

/** The home page asks anew when the buyer returns, and has nothing to open. */
async function expectNoneAfter(sandbox: RunningSandbox, comeBack: () => unknown) {
  const key = 'index.getBuyerKelboByRegister'
  // Earlier visits have asked as well, so the count must rise above its former value before the
  // new request can be told from the old ones.
  const asked = async () => (await sandbox.calls({ key })).length
  const before = await asked()
  await comeBack()
  await expect.poll(asked).toBeGreaterThan(before)
  // By the time that this is answered, the home page has made up its mind.
  await $http(key)
  expect(open()).toEqual([])
}

test('a new buyer claims one gift after the other, and sees the advert once', async () => {
  const sandbox = await openHome({ gifts: true, advert: true, progress: true })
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
  // The gifts are claimed, and `openPopup` has set `showModel` to false with the advert, so
  // nothing is left to open.
  await expectNoneAfter(sandbox, leaveAndReturn)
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
  // Closing claims nothing, so the chain begins again with its first gift.
  leaveAndReturn()
  await expectOpen('kelbo')
})

test('gifts don’t wait for the adverts', async () => {
  const sandbox = await openPage('/pages/module/auth/account', { as: '13800000003' })
  await sandbox.homePopups({ gifts: true, advert: true })
  // A minute keeps the request for adverts open while the first gift is expected.
  await sandbox.fail({ key: 'index.getAdvertisements', how: 'slow', ms: 60000 })
  await relaunch(home)
  await expect.poll(open).toEqual(['kelbo'])
})

test('gifts that the back end no longer names are gone', async () => {
  const sandbox = await openHome({ gifts: true })
  await see('100')
  // `loadGifts` puts its empty values beneath the answer, so an answer without gifts clears those
  // that were loaded before.
  await sandbox.fail({ key: 'index.getBuyerKelboByRegister', how: 'nothing found' })
  hideWindow('kelbo')
  await expectNoneAfter(sandbox, leaveAndReturn)
})

test('an advert that has failed to come opens when the buyer returns', async () => {
  const sandbox = await openPage('/pages/module/auth/account', { as: '13800000003' })
  await sandbox.homePopups({ advert: true })
  await sandbox.fail({ key: 'index.getAdvertisements', how: 'code -1', msg: '没有广告', times: 1 })
  await relaunch(home)
  await see('没有广告')
  // Each round of the poll is another return to the page, until the advert has been loaded and
  // opens.
  await expect.poll(() => (leaveAndReturn(), open())).toEqual(['activity'])
})

test('the advert waits for its picture, and leaves alone who does something else by then', async () => {
  // `openPopup` goes on at once with a picture that is `complete`. Fixed at false, it leaves the
  // moment to the load event that the test sends.
  const picture = Object.defineProperty(new Image(), 'complete', { value: false })
  // A plain function, as an arrow function can't be called with `new`. Returning an object makes
  // `new Image()` yield this one picture, which the test can reach.
  vi.stubGlobal('Image', function () {
    return picture
  })
  onTestFinished(() => void vi.unstubAllGlobals())
  const arrive = () => picture.dispatchEvent(new Event('load'))
  await openHome({ advert: true })
  // Once the address is set, the page is waiting for the picture.
  await expect.poll(() => picture.src).not.toBe('')
  expect(open()).toEqual([])

  // Stands for a sheet above the page. The advert gives up when its picture arrives beneath it,
  // and `showModel` stays true for a later try.
  const closeSheet = addBackKeyHandler(() => {})
  arrive()
  // Lets the code that waits for the picture run on before the windows are looked at.
  await Promise.resolve()
  expect(open()).toEqual([])
  closeSheet()
  leaveAndReturn()
  // The event is sent again in each round, because it is unknown when the page begins to wait for
  // the picture anew.
  await expect.poll(() => (arrive(), open())).toEqual(['activity'])
})

test('a claim is sent once, can be tried again, and moves nothing on once its window is closed', async () => {
  const sandbox = await openHome({ gifts: true })
  await see('100')
  await sandbox.fail({ key: 'index.getKelboByRegister', how: 'HTTP 500', times: 1 })
  await tap('立即领取')
  await see('操作失败')
  await expectOpen('kelbo')

  // The second tap and the closing both fall within this second, while the claim is still under
  // way.
  await sandbox.fail({ key: 'index.getKelboByRegister', how: 'slow', ms: 1000, times: 1 })
  await tap('立即领取')
  await tap('立即领取')
  await tap('关闭')
  await expectOpen('redpacket')
  await see('领取成功')
  // The late success belongs to the closed window: had it moved the chain on, the coupon would be
  // open by now.
  await expectOpen('redpacket')
  // One request that failed and one that was slow; the double tap adds none.
  expect(await sandbox.calls({ key: 'index.getKelboByRegister' })).toHaveLength(2)
})

test('a claim that only lacks its answer counts', async () => {
  const sandbox = await openHome({ gifts: true })
  await see('100')
  await sandbox.fail({ key: 'index.getKelboByRegister', how: 'lost answer', times: 1 })
  await tap('立即领取')
  await see('领取成功')
  await expectOpen('redpacket')
})

test('an offered coupon leads to the coupon centre', async () => {
  const sandbox = await openHome({ gifts: true })
  // After this call the coupon follows directly on the first gift, where other tests meet the red
  // packet in between.
  await $http('index.getAllNewUserCoupon')
  await see('100')
  await tap('立即领取')
  await expectOpen('coupon')
  await tap('满 ¥ 100可用')
  await expect.poll(currentPath).toBe('/pages/module/activity/collection/couponCenter')
  await expectNoneAfter(sandbox, back)
})

// With both set up the advert wins, since `loadAdverts` asks for the progress only where there is
// no picture.
test.each([
  [{ advert: true, progress: true }, '今日爆款', '/pages/module/commodity/goods-detail'],
  [{ progress: true }, '1000元', '/pages/module/me/activeprocess/activeprocess'],
] as const)('with %o a tap on "%s" leads on, and ends the chain', async (popups, what, path) => {
  const sandbox = await openHome(popups)
  await tap(what)
  await expect.poll(currentPath).toBe(path)
  await expectNoneAfter(sandbox, back)
})
