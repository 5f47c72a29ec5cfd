/*
 * Runs the search by picture through its pages, with single requests made to fail beforehand. The
 * tests cover a retry, the messages for a refused or fruitless picture, the step from a market to
 * everywhere, the page without a picture, and the change of region for the other goods. The calls
 * that the sandbox has recorded show where each search looked.
 */
import { expect, test } from 'vitest'
import { pushPage } from '@/shell'
import { addPhoto, currentPath, openPage, scrollToEnd, see, seeNot, tap } from '@/testing'

const path = '/pages/module/recommend/image-search'
const key = 'index.imagesearch'
const inMarket = { path: '/pages/module/recommend/search-input', query: { comprehensiveId: 601 } } as const

test('a picture finds goods, and the next one others', async () => {
  const sandbox = await openPage('/pages/module/recommend/search-input')
  // The failure has to be set up before the photo is added, as that sends the request; `times: 1`
  // lets the retry succeed.
  await sandbox.fail({ key, how: 'no answer', times: 1 })
  await addPhoto('以图搜图')
  await tap('重试')
  await expect.poll(currentPath).toBe(path)
  await see(/^货号/)
  await seeNot('综合')
  await sandbox.fail({ key, how: 'HTTP 413', times: 1 })
  await addPhoto('以图搜图')
  await see('上传文件过大')
  // A picture that is refused leaves the goods of the former one on the page.
  await see(/^货号/)
  await sandbox.fail({ key, how: 'nothing found', times: 1 })
  // He is asked for another one at once, and the message stays until then.
  await addPhoto('上传文件过大')
  await see(/没有找到商品，为您找到其他相关搜索结果/)
  await see(/^货号/)
})

test('what a market lacks is searched for everywhere, again after a failure', async () => {
  const sandbox = await openPage(inMarket)
  await sandbox.fail({ key, how: 'nothing found', times: 1 })
  await addPhoto('以图搜图')
  await see('全站搜索')
  await sandbox.fail({ key, how: 'not JSON', times: 1 })
  await tap('全站搜索')
  await see('上传失败，未知错误')
  await tap('加载失败，点击重试')
  await see(/^货号/)
  const places = (await sandbox.calls({ key })).map(({ body }) => body)
  // The search in the market, the failed one everywhere and its repetition: the retry must not
  // fall back to the market.
  expect(places).toMatchObject([{ comprehensiveId: '601' }, { from: '' }, { from: '' }])
  expect(await sandbox.calls({ key: 'index.getGoodsByRank2' })).toEqual([])
})

test('whoever has no picture yet is offered to take one', async () => {
  await openPage(inMarket)
  await pushPage(path)
  await tap('市场内')
  await tap('搜全站')
  await see('从相册选择')
})

test('another region starts the other goods anew', async () => {
  const sandbox = await openPage(path)
  await see(/^货号/)
  scrollToEnd()
  const asked = async () =>
    (await sandbox.calls({ key: 'index.getGoodsByRank2' })).map(({ body }) => body as object)
  // The first page of goods and the one that scrolling to the end has asked for.
  await expect.poll(asked).toHaveLength(2)
  await tap('综合')
  await tap('义乌')
  await expect.poll(asked).toHaveLength(3)
  // The third request is for page 1 again, not page 3, since goods of another region can't
  // continue the list.
  expect((await asked()).at(-1)).toEqual({ regionId: expect.any(Number), pageNum: 1, pageSize: 10 })
})
