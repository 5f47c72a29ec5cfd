/*
 * Drives the detail page of a used goods through taps against the sandbox back end, as a buyer and
 * as its seller. Each test opens the page for one example goods, taps by visible text and waits
 * for the text that must follow. Failures are armed in the sandbox just before the tap that sends
 * the request, so they hit that request and no earlier one.
 */
import { expect, test, vi } from 'vitest'
import { usedExamples } from '../../../../sandbox/secondhand/examples'
import { pageStack, pushPage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { currentPath, expectRefusal, openedWith, openPage, see, seeNot, tap } from '@/testing'

const path = '/pages/module/usedGoodsDetail/index'
const { ofOther, own, sold } = usedExamples
const pageOf = ({ goodsId }: { goodsId: number }) => ({ path, query: { goodsId } }) as const

test('a goods is kept and given up again, and its seller followed', async () => {
  const sandbox = await openPage(pageOf(ofOther))
  await see(ofOther.title.replaceAll('\n', ' '))
  await tap('收藏')
  await see('收藏成功')
  await tap('收藏')
  await see('已取消收藏')

  // The failure lasts for one call. The button must still read 已关注 after it, or the second tap
  // below would find nothing to press.
  await sandbox.fail({ key: 'usedMine.cancelFollow', how: 'code -1', times: 1 })
  await tap('已关注')
  await see('操作失败')
  await tap('已关注')
  await see('操作成功')
  await see('关注')
})

test('what is done though the answer got lost can be taken back', async () => {
  const sandbox = await openPage(pageOf(ofOther))
  await tap('收藏')
  await see('收藏成功')
  // With a lost answer the back end has made the change but the page never hears of it. The page
  // must still report success and switch its state, so that the next tap does the opposite.
  await sandbox.fail({ key: 'usedMine.cancelBuyerFavorite', how: 'lost answer', times: 1 })
  await tap('收藏')
  await see('已取消收藏')
  await tap('收藏')
  await see('收藏成功')

  await sandbox.fail({ key: 'usedMine.cancelFollow', how: 'lost answer', times: 1 })
  await tap('已关注')
  await see('操作成功')
  await tap('关注')
  await see('已关注')
})

test('the seller is called, and the back key only closes his number', async () => {
  // Should anything call window.open here, it gets null and no window opens.
  vi.spyOn(window, 'open').mockReturnValue(null)
  await openPage(pageOf(ofOther))
  await tap('联系卖家')
  await see(/^139\d{8}$/)
  await pressBackKey()
  await seeNot(/^139\d{8}$/)
  expect(currentPath()).toBe(path)
})

test('another goods of the seller opens above this one', async () => {
  await openPage(pageOf(ofOther))
  const other = (await see('查看更多')).previousElementSibling as HTMLElement
  other.click()
  // Both entries have the same path, so the whole stack is compared; the current path alone could
  // not tell that a second page has opened.
  await expect.poll(() => pageStack.map(({ row }) => row.path)).toEqual([path, path])
  // Query values arrive as strings, hence the conversion; compared with a number, the check would
  // pass even for the same goods.
  expect((await openedWith(path)).goodsId).not.toBe(String(ofOther.goodsId))
})

test('only who may sell in the market may buy there', async () => {
  await openPage(pageOf(ofOther), { as: '13800000005' })
  await see('联系卖家')
  await seeNot('直接买')
})

test('a goods that is sold says so and offers nothing', async () => {
  await openPage(pageOf(sold))
  await see('来晚了，宝贝被卖掉了～')
  await see('卖掉了')
  await seeNot('联系卖家')
})

test.each([path, '/pages/module/usedReleaseGoods/detail'] as const)(
  'on %s the seller takes his goods off sale, also when the answer gets lost',
  async page => {
    // The seller's goods is opened at the general address too, and must offer him the same 管理
    // there as on his own page.
    const sandbox = await openPage({ path: page, query: { goodsId: own.goodsId } })
    await tap('管理')
    await tap('下架')
    await see('是否要下架这个宝贝？')
    await tap('取消')
    // Whoever thinks better of it is back at the choice.
    await tap('下架')
    await sandbox.fail({ key: 'releaseList.goodsOffShelf', how: 'lost answer', times: 1 })
    await tap('确定')
    await see('啊哦，宝贝被卖家下架了～')
    await seeNot('是否要下架这个宝贝？')
    await seeNot('管理')
  },
)

test.each(['slow', 'lost answer'] as const)('a deleted goods leaves its page: %s', async how => {
  const sandbox = await openPage('/pages/system/system')
  // The system page lies beneath, so that there is a page to fall back to once the goods is
  // deleted.
  await pushPage(pageOf(own))
  await tap('管理')
  await tap('删除')
  await sandbox.fail({ key: 'releaseList.delGoods', how, times: 1, ms: 50 })
  await tap('确定')
  await see('删除成功')
  await expect.poll(currentPath).toBe('/pages/system/system')
  // A slow or lost answer must not make the page send the deletion a second time.
  expect(await sandbox.calls({ key: 'releaseList.delGoods' })).toHaveLength(1)
})

test('a goods that nobody has any more can be left', async () => {
  // Has to come before the page opens, since loading the goods is what brings the refusal about.
  expectRefusal('getGoodsDetail')
  await openPage({ path, query: { goodsId: 1 } })
  await see('宝贝不存在或已被删除', '.empty *')
})
