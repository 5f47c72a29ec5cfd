/*
 * Checks how a channel's key is taken apart, and how lists of goods follow the chosen category
 * when a request fails or is slow. The page tests compare the screen with the queries that the
 * sandbox recorded.
 */
import { expect, test } from 'vitest'
import { $http } from '@/norvane-df/request'
import { openPage, see, seeNot, tap } from '@/testing'
import { splitPagekey } from './pagekey'

// The split is at the last "_": in primary_classify_12 that is position 16, which leaves the type
// whole and "12" as a string. A key without one gives undefined.
test.each([
  ['index_0', { classify: 'index', objectId: '0' }],
  ['primary_classify_12', { classify: 'primary_classify', objectId: '12' }],
  ['', undefined],
])('the channel "%s" is %o', (pagekey, channel) => {
  expect(splitPagekey(pagekey)).toEqual(channel)
})

test('a category chooses the goods of the local warehouse, and a failed page is offered again', async () => {
  const sandbox = await openPage('/pages/module/index/local')
  const lastAsked = async () => (await sandbox.calls({ key: 'index.getGoods' })).at(-1)?.query
  const all = { index: '1', size: '10', position: 'index_local' }
  const [category] = (await $http('index.getLocalCategory')).data!
  await see(/^成交/)

  await sandbox.fail({ key: 'index.getGoods', how: 'HTTP 500', times: 1 })
  await tap(category.name)
  await tap('重新加载')
  await see(/^成交/)
  // Loading again must repeat the chosen category, not fall back to all goods.
  expect(await lastAsked()).toEqual({ ...all, classifyId: String(category.id) })
  await tap('全部宝贝')
  await expect.poll(lastAsked).toEqual(all)
})

test('goods of a category that the buyer has left come too late', async () => {
  const sandbox = await openPage('/pages/module/index/index')
  const [, first, second] = (await $http('index.getNavigation')).data!
  const best = async (goodsCategoryId?: string | number) =>
    (await $http('index.goodsCategoryId', { limit: 1, goodsCategoryId })).data![0].title!
  // Asked before the delay is armed: these requests use the same key and would otherwise use up
  // its single time.
  const [early, late] = [await best(first.objectId), await best(second.objectId)]

  await sandbox.fail({ key: 'index.goodsCategoryId', how: 'slow', ms: 300, times: 1 })
  await tap(first.title!)
  await see('行业热销')
  await tap(second.title!)
  await see(late)
  // Waits until each request has a status, the slow one included. Without this, the early goods
  // could be absent simply because they hadn't come yet.
  await expect
    .poll(async () => (await sandbox.calls({ key: 'index.goodsCategoryId' })).every(({ status }) => status))
    .toBe(true)
  await seeNot(early)
  await see(late)
})
