/*
 * Checks how ranked goods are chosen by categories of two ranks, once on a real page and once on
 * the component alone with loaders of its own.
 */
import { h, type Component } from 'vue'
import { expect, test, vi } from 'vitest'
import { openPage, openSample, see, seeNot, tap } from '@/testing'
import RankedGoods from './components/RankedGoods.vue'

test('goods are found by a category of the second rank, of which the first is chosen with its parent', async () => {
  const sandbox = await openPage('/pages/module/activity/depreciate')
  await tap('电动工具')
  await see('电钻电锤')
  await tap('钻头磨片')
  await tap('全部')
  await seeNot('电钻电锤')
  const asked = async () =>
    (await sandbox.calls({ key: 'depreciate.getListByCondition' })).map(({ query }) => query.rank2Id)
  // The calls in order: the opening, the first child that came with 电动工具, the tapped 钻头磨片, and 全部,
  // which is empty again.
  await expect.poll(asked).toEqual(['', expect.stringMatching(/./), expect.stringMatching(/./), ''])
  // Four calls with three different values: the empty one occurs twice, and the two children
  // differ.
  expect(new Set(await asked()).size).toBe(3)
})

test('a category without any of the second rank has no goods, and none are asked for', async () => {
  const loadGoods = vi.fn(async () => ({ code: 1, msg: '', rows: [], lastPage: true, pages: 1 }))
  // The category comes without children, so there is no second rank to ask goods for.
  const loadCategories = async () => ({ code: 1, msg: '', data: [{ rank1Id: 7, rank1Name: '新类目' }] })
  await openSample(() => () => [
    h(RankedGoods as Component, { title: '新品上架', loadGoods, loadCategories }),
  ])
  await tap('新类目')
  await see('暂无商品')
  // The one call was made on opening, before 新类目 was tapped.
  expect(loadGoods).toHaveBeenCalledTimes(1)
})
