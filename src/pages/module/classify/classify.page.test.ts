/*
 * Walks through the categories tab as a buyer would: from the menu to search results and back,
 * through failed loads, and through an approval that comes while the page is open. The sandbox
 * records the calls and can be told to fail, so the tests compare both what is seen and what was
 * asked.
 */
import { expect, test } from 'vitest'
import { back, currentPage } from '@/shell'
import { updateShown } from '@/shell/pages'
import { currentPath, openPage, see, tap } from '@/testing'

const path = '/pages/module/classify/classify'

/**
 * Going back is part of the check, so that the next tap starts from the categories tab again.
 */
async function leadsTo(target: string, query: object) {
  await expect.poll(currentPath).toBe(target)
  expect(currentPage()?.query).toEqual(query)
  await back()
  await expect.poll(currentPath).toBe(path)
}

test('three taps lead to the goods of a category, from the local warehouse to its goods', async () => {
  const sandbox = await openPage(path)
  const results = '/pages/module/recommend/search-result'
  await tap('螺丝刀')
  await leadsTo(results, { goodsCategoryId: '10101', name: '螺丝刀', sellerType: '1' })
  await tap('搜索好货')
  await leadsTo('/pages/module/recommend/search-input', {})

  await tap('场景选购')
  await tap('涂料辅材')
  await tap('玻璃胶')
  await leadsTo(results, { goodsCategoryId: '60201', name: '玻璃胶' })
  await tap('搜索好货')
  await leadsTo('/pages/module/recommend/search-input', {})

  // An entry that has no advert is asked for it again.
  for (const entry of ['场景选购', '涂料辅材', '本地仓']) await tap(entry)
  const asked = async () =>
    (await sandbox.calls({ key: 'classify.advertisements' })).map(({ query }) => query.objectId)
  // Only 130000 occurs twice: going over the entries again asks for that one alone.
  await expect.poll(asked).toEqual(['3101', '130000', '60000', '130000'])
})

test('categories that failed come when the tab next shows, and at a tap', async () => {
  const sandbox = await openPage('/pages/module/market/market')
  // Two failures use up the first request and the one made at the next show, so the tap on the
  // retry is the first that can succeed.
  await sandbox.fail({ key: 'classify.list', how: 'HTTP 500', times: 2 })
  await tap('分类')
  await see('螺丝刀')
  updateShown(false)
  updateShown(true)
  await expect.poll(() => sandbox.calls({ key: 'classify.list' })).toHaveLength(2)
  await tap('加载失败，点击重试')
  await tap('场景选购')
  await see('春耕农忙')
})

test('whoever is approved meanwhile finds the categories, and until then nothing to search', async () => {
  const sandbox = await openPage(path, { as: '13800000003' })
  await see('去认证')
  await tap('搜索好货')
  expect(currentPath()).toBe(path)

  await sandbox.attest({ mobile: '13800000003', approved: true })
  // The question of the first show may still be under way, and its answer counts for both.
  const comesBack = () => {
    updateShown(false)
    updateShown(true)
    return document.body.textContent
  }
  // Each round of the poll hides and shows the page again, half a second apart, until the category
  // appears.
  await expect.poll(comesBack, { interval: 500 }).toContain('螺丝刀')
})
