/*
 * Opens collections and activities by the query that leads to them, and checks title, goods and
 * what is shown on failure. Where a call must fail during the opening, the test starts on another
 * page, sets the failure there and then pushes the page under test; set later, it would miss the
 * first load.
 */
import { expect, test } from 'vitest'
import { pushPage } from '@/shell'
import { expectRefusal, openPage, scrollToEnd, see, seeNot, tap } from '@/testing'

const path = '/pages/module/activity/collection'
const activity = '/pages/module/systemactivity/activity'

test('the goods of a collection keep to their category, page by page', async () => {
  const sandbox = await openPage({ path: `${path}/goods`, query: { activityId: 702 } })
  await see('电工必备清单', 'h1')
  const asked = async () =>
    (await sandbox.calls({ key: 'index.listGoodsByCollectionId' })).map(({ query }) => query)
  await tap('电线电缆')
  await see('点击加载更多')
  scrollToEnd()
  // The three calls are the opening, the chosen category and its second page.
  await expect.poll(async () => (await asked()).length).toBe(3)
  const [first, second, third] = await asked()
  expect(first).toEqual({ collectionId: '702', goodsCategoryId: '', pageNum: '1', pageSize: '10' })
  // The id of the category depends on the sandbox data, so it merely has to be non-empty. The
  // third call must then repeat that same id.
  expect(second).toEqual({ ...first, goodsCategoryId: expect.stringMatching(/./) })
  expect(third).toEqual({ ...second, pageNum: '2' })
})

test('a collection without its name is shown all the same', async () => {
  const sandbox = await openPage('/pages/example/index')
  await sandbox.fail({ key: 'index.goods_collection_detail', how: 'code -1', msg: '系统异常' })
  await pushPage({ path: `${path}/goods`, query: { activityId: 702 } })
  await see('电线电缆')
  // Without its detail the page falls back to a general title, and the goods still load.
  await see('产品集合馆', 'h1')
})

test('a collection that has ended is no matter of the network', async () => {
  expectRefusal('index.listGoodsByCollectionId')
  await openPage({ path: `${path}/goods`, query: { activityId: 1 } })
  await see('活动已结束', '.empty *')
  await see('重新加载')
  // A refusal shows its own reason with 重新加载, not the retry text of a failed load.
  await seeNot('加载失败，点击重试')
})

// The title expected for the banner is 五金工具节 although the query says 旧名, whereas the icon's title
// is the name in its query.
test.each([
  [
    'goods',
    { activityId: 741, sourceType: 'banner', id: 5, name: '旧名', itemId: 741 },
    '五金工具节',
    '手动工具',
  ],
  ['shops', { activityId: 743, sourceType: 'hotSearch', id: 743 }, '好店周年庆', '进店'],
  [
    'goods, from an icon',
    { activityId: 742, sourceType: 'kingKongDistrict', name: '满减' },
    '满减',
    '紧固件',
  ],
])('an activity with %s is named by what led to it', async (_, query, title, content) => {
  await openPage({ path: activity, query })
  await see(title, 'h1')
  await see(content)
})

test('an activity that failed to open is tried again', async () => {
  const sandbox = await openPage('/pages/example/index')
  // Each of the three calls fails once, so a single tap on 重新加载 is enough to get both the goods
  // and the title.
  for (const key of ['index.activityApplyRange', 'index.oneClass', 'index.bannerImg'] as const)
    await sandbox.fail({ key, how: 'HTTP 500', times: 1 })
  await pushPage({ path: activity, query: { activityId: 741, itemId: 741 } })
  await tap('重新加载')
  await see('手动工具')
  await see('五金工具节', 'h1')
})
