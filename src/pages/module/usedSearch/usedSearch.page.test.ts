/*
 * Goes through the market's search from the input page to the results and their filters. What the
 * page shows tells where the user is, and the body of the latest call tells what was really
 * searched for. Cities and queries are prepared before the results page is opened, because it
 * builds its search from them at that moment.
 */
import { expect, test } from 'vitest'
import { back, currentPage, pushPage, storage } from '@/shell'
import { currentPath, openedWith, openPage, see, seeNot, tap, type } from '@/testing'

const input = '/pages/module/usedSearch/usedSearchInput'
const results = '/pages/module/usedSearch/usedSearchRulse'

test('words are searched for, remembered, and changed on a page that takes the place of the results', async () => {
  await openPage(input)
  await tap('搜索')
  expect(currentPath()).toBe(input)
  // The percent sign and the ampersand have a meaning in a URL, so these words survive only if
  // they are encoded and decoded properly on the way.
  await type('搜索你要的宝贝', '50% 锤&子')
  await tap('搜索')
  expect(await openedWith(results)).toEqual({ words: '50% 锤&子', sellerId: '' })
  await see('换个词搜搜看呗')

  await tap('50% 锤&子')
  expect(await openedWith(input)).toEqual({ back: '2', search: '50% 锤&子' })
  await type('搜索你要的宝贝', '扳手')
  await tap('搜索')
  await openedWith(results)
  await see(/^.*扳手/)
  // One step back must reach an input page and not the first results, whose place was taken.
  await back()
  await see('50% 锤&子')
  expect(currentPath()).toBe(input)
})

test('whoever has deleted the words gets back to the market', async () => {
  await openPage(input)
  await pushPage({ path: results, query: { words: '灯', sellerId: '' } })
  await tap('清空')
  await openedWith(input)
  await back()
  // The market's home was never opened here, so going back has to lead there and not simply to the
  // page before.
  await expect.poll(currentPath).toBe('/pages/module/usedHome/index')
})

test('hits are narrowed down, and what was not confirmed is forgotten', async () => {
  const sandbox = await openPage({ path: results, query: { words: '手', sellerId: '' } })
  // Looks at the latest search only and compares just the fields given, so a filter left out here
  // is not checked.
  const isSent = (body: object) =>
    expect
      .poll(async () => (await sandbox.calls({ key: 'usedSearch.search' })).at(-1)?.body)
      .toMatchObject(body)
  await see(/已生产/)

  await tap('品牌')
  await tap('钺工')
  // The bar above closes what hangs open below, and with it the choice.
  await tap('价格')
  // The brand was tapped but not confirmed: the list is still empty, while the order by price
  // applies at once.
  await isSent({ brandList: [], priceSort: 'asc' })
  await tap('品牌')
  await tap('钺工')
  await tap('确认')
  await isSent({ brandList: ['钺工'], priceSort: 'asc' })

  await tap('成色')
  await tap('全新')
  await tap('几乎全新')
  await tap('确认')
  await isSent({ brandList: ['钺工'], finenessIdList: [1, 2] })
  // The joined names have seven characters and the tab has room for four, so the rest becomes an
  // ellipsis.
  await see('全新/几…')

  await tap('筛选')
  await type('最低价', '10')
  await tap('7天内')
  await tap('关闭')
  await tap('筛选')
  // Closing the sheet drops what was typed, so the 10 is gone and must not be sent with the next
  // confirmation either.
  expect(await see('最低价')).toHaveProperty('value', '')
  await type('最高价', '500')
  await tap('确认')
  await isSent({ minSalePrice: '', maxSalePrice: '500', newlyDateStr: '' })
})

test('a category leads to its goods, and words to those of the categories that hold them', async () => {
  const category = { goodsCategoryId: 10103, rank2Id: 10100, rank1Id: 10000, name: '扳手' }
  const sandbox = await openPage({ path: results, query: category })
  const latest = async () => (await sandbox.calls({ key: 'usedSearch.search' })).at(-1)?.body
  // Ids from the page's query arrive as text, though they were passed as numbers. Those picked in
  // the category sheet stay numbers, as the check below expects.
  await expect.poll(latest).toMatchObject({
    words: '',
    goodsCategoryId: '10103',
    goodsCategoryRank2Id: '10100',
    goodsCategoryRank1Id: '10000',
  })
  await pushPage('/pages/system/system')
  await pushPage({ path: results, query: { words: '五金工具', sellerId: '' } })
  await see(/已生产/)
  for (const text of ['分类', '测量工具', '卷尺', '确认']) await tap(text)
  await expect.poll(latest).toMatchObject({ goodsCategoryRank2Id: 10200, goodsCategoryId: 10201 })
})

test('a search that begins in the city of the buyer says so, and can leave it', async () => {
  const sandbox = await openPage(input)
  storage.set('cityId', 330700)
  await pushPage({ path: results, query: { words: '空压机', sellerId: '' } })
  await see('换个词搜搜看呗')
  // The regions fail to load once, so the sheet has to offer another try before a wider area can
  // be confirmed.
  await sandbox.fail({ key: 'common.getProvince', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('金华市')
  await tap('加载失败，点击重试')
  await see('浙江省')
  await tap('确认')
  await see(/空压机.*，/)
  await see('区域')
})

test('where a seller has nothing of the kind, his other goods stand', async () => {
  const sandbox = await openPage({ path: results, query: { words: '潜水艇', sellerId: 1002 } })
  await see('以下是该用户其他宝贝')
  await see('李秀英')
  await seeNot('分类')
  await seeNot('区域')
  const [{ body }] = await sandbox.calls({ key: 'usedShopHome.getShopGoodsInfoList' })
  // Compared as a whole: the shop is asked without the words, for otherwise it would have nothing
  // to show again.
  expect(body).toEqual({ sellerId: '1002', goodsStatusTemp: '' })
  expect(currentPage()?.query).toEqual({ words: '潜水艇', sellerId: '1002' })
})
