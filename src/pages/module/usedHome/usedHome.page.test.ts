/*
 * Drives the home page of the used goods market through its tabs: the goods with their sorting and
 * area filters, the categories, and the buyer's own counts. Besides the visible text, the tests
 * read the requests the sandbox has recorded, to see which filters were sent and how often
 * something was loaded. Several go on to other pages and come back, since the return is what must
 * refresh the counts, the goods and the state of the user's application.
 */
import { expect, test } from 'vitest'
import { usedExamples } from '../../../../sandbox/secondhand/examples'
import { renewProfile } from '@/norvane-df/attestation'
import { leaveApp } from '@/norvane-df/router/exit'
import { navigateBackTo } from '@/norvane-df/router/navigateBackTo'
import { forgetWithLogOut } from '@/norvane-df/buyerStorage'
import { back, pushPage, storage } from '@/shell'
import { currentPath, openedWith, openPage, see, seeNot, tap } from '@/testing'

const home = '/pages/module/usedHome/index'
/**
 * The filters of a list that nothing narrows: they are sent as empty strings, not left out.
 */
const everywhere = { provinceId: '', cityId: '', countyId: '', reducePriceFlag: '', newFlag: '' }

test('the goods are sorted, kept to an area, and to the city of the buyer', async () => {
  const sandbox = await openPage(home)
  // Compares only the latest recorded body, and polls for it because the request follows the tap
  // with a delay.
  const isSent = (
    body: object,
    key: 'usedHome.goodsListMain' | 'usedHome.cityWide' = 'usedHome.goodsListMain',
  ) => expect.poll(async () => (await sandbox.calls({ key })).at(-1)?.body).toEqual(body)
  await see(/已生产/)
  await isSent({ ...everywhere, syntheticSort: 'default' })

  // The price button goes round in three steps: rising, falling, no order, then rising again. In
  // the third step neither priceSort nor syntheticSort has a value.
  for (const order of [{ priceSort: 'asc' }, { priceSort: 'desc' }, {}, { priceSort: 'asc' }]) {
    await tap('价格')
    await isSent({ ...everywhere, ...order })
  }
  await tap('新降价')
  // The rising price order chosen last is gone here, so 新降价 replaces the order instead of adding
  // to it.
  await isSent({ ...everywhere, reducePriceFlag: 1 })
  await tap('综合')
  await tap('离我最近')
  await isSent({ ...everywhere, syntheticSort: 'nearest' })

  const order = { reducePriceFlag: '', newFlag: '', syntheticSort: 'nearest' }
  // A full area in 浙江省 is chosen first and then replaced by one in 江苏省. The county 慈溪市 must not
  // survive the change, and the body below indeed has no countyId.
  for (const text of ['区域', '浙江省', '宁波市', '慈溪市', '江苏省', '苏州市', '确认']) await tap(text)
  await isSent({ ...order, provinceId: 320000, cityId: 320500 })
  for (const text of ['苏州市', '重置', '确认']) await tap(text)
  // After 重置 the area fields are missing altogether, whereas before the first choice they were
  // empty strings.
  await isSent(order)
  await see('区域')

  await tap('金华市')
  // The tab of the city asks another endpoint and starts from the default order, not from the 离我最近
  // chosen before.
  await isSent({ ...everywhere, cityId: 330700, syntheticSort: 'default' }, 'usedHome.cityWide')
  expect(storage.get('cityId')).toBe(330700)
  await seeNot('区域')
  // The chosen city belongs to the user, so logging out must clear it from the storage.
  forgetWithLogOut()
  expect(storage.get('cityId')).toBeUndefined()
})

test('a category of the third rank leads to its goods, and back to the others', async () => {
  await openPage(home)
  await tap('分类')
  await tap('钳子')
  // The ids of both ranks above go along with the category, all of them as strings because they
  // travel in the address.
  expect(await openedWith('/pages/module/usedSearch/usedSearchRulse')).toEqual({
    goodsCategoryId: '10102',
    rank2Id: '10100',
    rank1Id: '10000',
    name: '钳子',
  })
  await back()
  await see('全部分类')
  await see('钳子')
})

test("the buyer's own tab counts anew whenever it shows, and the way back leads to fresh goods", async () => {
  const sandbox = await openPage(home)
  const asked = async (key: 'mineCounts.getFansCounts' | 'usedHome.goodsListMain') =>
    (await sandbox.calls({ key })).length
  await see(/已生产/)
  await tap('我的')
  await see('25')
  await see('实名认证：王建国')
  await tap('设置')
  await expect.poll(currentPath).not.toBe(home)
  await back()
  // One call came from opening the tab, the second from returning to it out of the settings.
  await expect.poll(() => asked('mineCounts.getFansCounts')).toBe(2)

  await pushPage('/pages/system/system')
  await navigateBackTo('pages/module/usedHome/index', 'setCurrentIndexTabs')
  await see(/已生产/)
  await expect.poll(() => asked('usedHome.goodsListMain')).toBe(2)
})

test('the back key leads from the market that stands alone to the rest of the app', async () => {
  await openPage(home)
  await see(/已生产/)
  // The market is the only page on the stack, so there is nothing beneath it to go back to and the
  // app's own page has to take its place.
  await leaveApp()
  expect(currentPath()).toBe('/pages/module/me/me')
})

test('who has not applied yet is told so, and a count that fails keeps its number', async () => {
  const sandbox = await openPage(home, { as: '13800000005' })
  // Only this one count fails; its message shows, and the rest of the tab must still appear.
  await sandbox.fail({ key: 'mineCounts.getFansCounts', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('我的')
  await see('未认证')
  await see('系统繁忙')
  await see('￥0')
})

test('a market without categories says so, also where the back end has no list for that', async () => {
  const sandbox = await openPage(home)
  await sandbox.speak({ habits: ['nulls'] })
  await sandbox.fail({ key: 'usedHome.categoryMainTree', how: 'nothing found' })
  await tap('分类')
  await see('还没有分类哦~')
})

test('who is approved meanwhile reads so when he comes back, and may buy', async () => {
  const mobile = '13800000005'
  const sandbox = await openPage('/pages/system/system', { as: mobile })
  await sandbox.moveApplication({ mobile, state: 'AUDITING' })
  // Makes the app take up the AUDITING state before the market opens, so the tab starts from 未认证.
  await renewProfile()
  await pushPage(home)
  await tap('我的')
  await see('未认证')
  await pushPage({
    path: '/pages/module/usedGoodsDetail/index',
    query: { goodsId: usedExamples.ofOther.goodsId },
  })
  await see('联系卖家')
  await sandbox.moveApplication({ mobile, state: 'FINISHED' })
  // This time the profile is not renewed by hand: coming back from the agreement page must itself
  // bring the approval to the goods page, and then to the home page below it.
  await pushPage('/pages/module/usedAuth/agreement')
  await back()
  await see('直接买')
  await back()
  await see(/^实名认证：/)
})
