/*
 * Puts the goods and shop search to the test against the seeded catalogue: words, sizes,
 * corrections, filters, pictures and suggestions. `search` gives the raw reply and `find` the
 * catalogue's own goods, so results can be compared with what the catalogue says should be found.
 * Many tests collect the offenders in a list and expect it to be empty, so that a failure shows
 * them.
 */
import { expect, it, test } from 'vitest'
import type { GoodsSearchQuery } from '../../src/api/records/search'
import { SellerType } from '../../src/api/records/seller'
import { categories, findGoods, goods, goodsIn, type Goods } from '../seed/catalogue'
import { markets } from '../seed/markets'
import { isSpecial } from '../seed/promotions'
import { findShop } from '../seed/shops'
import { ask, buyerOf, newWorld } from '../testing'

/**
 * One world serves the whole file, unlike a new one for each test. That works while the tests only
 * ask; one that changes the world would affect those after it.
 */
const buyer = buyerOf(newWorld())
/**
 * A large page, so that the hits come in a single reply and can be compared as a whole.
 */
const all = { pageNum: 1, pageSize: 2000 }

const search = (query: Partial<GoodsSearchQuery>) =>
  ask(buyer, 'index.getGoodsByRank2', { body: { ...all, ...query } })

async function find(query: Partial<GoodsSearchQuery>): Promise<Goods[]> {
  // These are the very objects of the catalogue, which the tests with `has` and `includes` rely
  // on, as they compare by identity.
  return (await search(query)).rows.map(({ goodsId }) => findGoods(goodsId)!)
}

// The lookaheads accept the words in any order, and the slash in the last case asks for either
// kind.
it.each([
  ['words in any order', '磁性 螺丝刀 十字', /^(?=.*十字)(?=.*磁性)(?=.*螺丝刀)/],
  ['words without gaps', '不锈钢门锁', /^(?=.*不锈钢)(?=.*门锁)/],
  ['half names', '铁陀', /^铁陀螺/],
  ['sizes however they are written', 'm4X16 螺栓', /螺栓全规格/],
  ['one kind or the other', '钢卷尺 / 挂锁', /卷尺|锁/],
])('finds goods by %s', async (_, words, name) => {
  const found = await find({ words })
  // Without this, a search that finds nothing would pass the next check.
  expect(found.length).toBeGreaterThan(0)
  expect(found.map(({ title }) => title).filter(title => !name.test(title))).toEqual([])
})

// The patterns keep other sizes out: M80 isn't M8, and neither 15米, 2.5m nor 5mm is 5米.
it.each([
  ['M8螺丝', /M8(?!\d)/],
  ['5米', /(?<![\d.])5(m|米)(?!m)/],
])('a search for %s finds what is named so first, at the price of that size', async (words, size) => {
  const { rows } = await search({ words })
  const isNamed = rows.map(({ title }) => size.test(title!))
  // Sorting puts true before false, so the list equals its sorted self only if no named goods
  // follows an unnamed one: true, false, true would fail.
  expect(isNamed).toEqual(isNamed.toSorted((one, other) => Number(other) - Number(one)))
  const priced = rows.flatMap(({ goodsId, shopPrice }) => {
    // Only goods with exactly one specification of that size say clearly which price is right; the
    // others are left out.
    const fitting = findGoods(goodsId)!.skus.filter(({ skuName }) => size.test(skuName))
    return fitting.length === 1 ? [[shopPrice, fitting[0].shopPrice]] : []
  })
  expect(priced.length).toBeGreaterThan(5)
  expect(priced.filter(([price, own]) => price !== own)).toEqual([])
})

test('a number finds its goods and proposes others like it', async () => {
  const [{ spuCode, goodsId, categoryIds }] = goods
  const reply = await search({ words: spuCode })
  expect(reply.rows.map(row => row.goodsId)).toEqual([goodsId])
  expect(reply).toMatchObject({ showSameCategory3List: true, sameCategory3GoodsId: goodsId })
  // The reply itself names the goods and the category with which others like it are asked for.
  const anchor = { goodsId: reply.sameCategory3GoodsId!, goodsCategoryRank3Id: reply.sameCategory3Id! }
  const { rows } = await ask(buyer, 'index.searchSameCategory3List', { body: { ...all, ...anchor } })
  expect(rows.length).toBeGreaterThan(5)
  for (const row of rows) {
    expect(row.goodsId).not.toBe(goodsId)
    expect(findGoods(row.goodsId)!.categoryIds).toEqual(categoryIds)
  }
})

test('what is called so comes before what has it in its brand, and each of several words has its turn', async () => {
  const titles = async (words: string) => (await find({ words })).slice(0, 3).map(({ title }) => title)
  // The pattern wants 锤 in the second word of the title, after the brand, so a brand containing it
  // isn't enough.
  expect((await titles('锤')).filter(title => /^\S+ \S*锤/.test(title))).toHaveLength(3)
  // The first three hits must answer the three words in their order, one each, though each word
  // may have many more.
  const [drill, screw, pipe] = await titles('无刷电钻 / 304自攻螺丝 / PPR热水管')
  expect([drill, screw, pipe]).toEqual([/电钻/, /自攻螺丝/, /PPR/].map(name => expect.stringMatching(name)))
})

test("a category's name finds all its goods", async () => {
  const seconds = categories.flatMap(({ children }) => children)
  const lacking = []
  for (const category of [...categories, ...seconds, ...seconds.flatMap(({ children }) => children!)]) {
    // All three levels are searched by name. Finding more than the category's own goods is
    // allowed, missing one isn't.
    const found = new Set(await find({ words: category.goodsCategoryName }))
    if (goodsIn(category.goodsCategoryId).some(item => !found.has(item))) lacking.push(category)
  }
  expect(lacking).toEqual([])
})

it.each([
  ['罗丝刀', '螺丝刀'],
  ['十字落丝刀', '十字螺丝刀'],
  ['膨涨螺丝', '膨胀螺丝'],
  ['匠夺 钳子', '匠铎 钳子'],
  ['M4*16 罗栓', 'M4*16 螺栓'],
  ['电砖', '电钻'],
  ['胶代', '胶带'],
])('corrects %s, unless the buyer means it', async (wordsOrigin, words) => {
  // The reply carries both the corrected words and those typed, and the goods are those of the
  // corrected ones.
  const reply = await search({ words: wordsOrigin })
  expect(reply).toMatchObject({
    words,
    wordsOrigin,
    handleWordsPinyinFlag: true,
    handleWordsPinyinResult: true,
  })
  expect(reply.total).toBeGreaterThan(0)
  // With the flag off nothing is replaced, and the words as typed find nothing, which shows that
  // the hits above came from the correction.
  const asTyped = await search({ words: wordsOrigin, handleWordsPinyinFlag: false })
  expect(asTyped).toMatchObject({ total: 0, words: wordsOrigin, handleWordsPinyinResult: false })
})

test('what only a part of a longer word is like is corrected, too', async () => {
  expect(await search({ words: '板手' })).toMatchObject({ words: '扳手', handleWordsPinyinResult: true })
})

it.each(['M6&M7', '99%', '#~8', '冰箱'])('leaves %s alone, and has something that fits', async words => {
  expect(await search({ words })).toMatchObject({ words, total: 0, handleWordsPinyinResult: false })
  // The same text sent as `words2` must bring goods, although as `words` it brings none.
  expect((await find({ words2: words })).length).toBeGreaterThan(0)
})

const [market] = markets
const [street] = market.streets
const inMarket = { from: 'comprehensiveMarketGoods', comprehensiveId: market.id } as const

test('a search keeps to its place, its sellers and its activity', async () => {
  const { data: regions } = await ask(buyer, 'index.getRegionListByBuyerId')
  const region = regions!.at(-1)!
  const [{ shop: firstShop }] = goods
  // Each query stands beside the rule that says which goods belong to it. Street 0 means all
  // streets of the market. In the last case 'null' and '' count as no condition, and a market
  // without its `from` doesn't narrow the search either.
  const cases: [query: Partial<GoodsSearchQuery>, isRight: (item: Goods) => boolean][] = [
    [{ ...inMarket, streetId: 0 }, item => market.streets.some(({ goods: sold }) => sold.includes(item))],
    [{ ...inMarket, streetId: street.id }, item => street.goods.includes(item)],
    [{ regionId: region.id }, ({ shop }) => shop.city === region.regionShortName],
    [{ sellerType: '1' }, ({ shop }) => shop.sellerType === SellerType.local],
    [{ isGoodsFactory: '1' }, ({ shop }) => shop.sellerType === SellerType.factory],
    [{ sellerId: firstShop.id }, ({ shop }) => shop === firstShop],
    [{ mktActivityType: '6' }, isSpecial],
    [{ regionId: 'null', sellerType: 'null' as never, comprehensiveId: market.id, streetId: '' }, () => true],
  ]
  const wrong = []
  for (const [query, isRight] of cases) {
    const found = new Set(await find(query))
    // Compares in both directions: a goods that is missing and one that is found wrongly both
    // count.
    if (goods.some(item => found.has(item) !== isRight(item))) wrong.push(query)
  }
  expect(wrong).toEqual([])
})

test('special offers come first where they are looked for', async () => {
  const from = 'specialPriceGoods'
  const reply = await search({ words: '五金工具', from })
  const isFirst = reply.rows.map(({ goodsId }) => isSpecial(findGoods(goodsId)!))
  expect(reply.hasSpecialPriceGoods).toBe(true)
  // As with the sizes above, the list is unchanged by sorting only if all special offers stand in
  // front.
  expect(isFirst).toEqual(isFirst.toSorted((one, other) => Number(other) - Number(one)))
})

test('what a search can be narrowed down by finds something', async () => {
  const query = { ...all, words: '螺丝' }
  const { data: filters } = await ask(buyer, 'classify.screenList', { body: query })
  const { data: activities } = await ask(buyer, 'index.getSearchActivityType', { body: query })
  // Each rank is tried along with its children, since a buyer can choose either.
  const ranks = filters!.rankList!.flatMap(rank => [rank, ...rank.children!])
  const narrowed: Partial<GoodsSearchQuery>[] = [
    ...filters!.categoryList!.map(entry => ({ filterRank1GoodsCategoryIdList: [entry.goodsCategoryId] })),
    ...filters!.brandList!.map(brand => ({ brandList: [brand] })),
    ...ranks.map(({ goodsCategoryId }) => ({ goodsCategoryId })),
    ...activities!.map(({ dictValue }) => ({ mktActivityType: dictValue })),
  ]
  // Makes sure there is enough to try, and keeps the minimum and maximum below from being taken of
  // an empty list.
  expect(narrowed.length).toBeGreaterThan(20)
  const { total } = await search(query)
  const totals = await Promise.all(
    narrowed.map(async filter => (await search({ ...query, ...filter })).total),
  )
  expect(Math.min(...totals)).toBeGreaterThan(0)
  // A filter may keep all the hits but never add any, so no total exceeds that of the plain
  // search.
  expect(Math.max(...totals)).toBeLessThanOrEqual(total)
})

test('any picture finds something in any market', async () => {
  const inVain = []
  for (const { id: comprehensiveId } of markets) {
    const body = { from: 'comprehensiveMarketGoods', comprehensiveId } as const
    // Only the length of a picture decides where the choice of a category begins, so empty bytes
    // will do. The steps of 7 try 22 lengths, from 1000 to 1147; with 50 categories they would
    // begin at 0, 7, 14 and so on.
    for (let size = 1000; size < 1150; size += 7) {
      const files = [{ field: 'imageFile', name: '', type: '', content: Buffer.alloc(size) }]
      const { data } = await ask(buyer, 'index.imagesearch', { body, files })
      if (!data!.length) inVain.push([comprehensiveId, size])
    }
  }
  expect(inVain).toEqual([])
})

test('shops are found by what they sell and by their names', async () => {
  const shopsFor = async (words: string) =>
    (await ask(buyer, 'classify.shopForCategoryPage', { body: { ...all, words } })).rows
  expect((await shopsFor('挂锁')).length).toBeGreaterThan(3)
  const [first] = await shopsFor('永昌工具行')
  expect(first.sellerNo).toBe('永昌工具行')
  // A shop found by its name has to bring goods along as well, although the words name none.
  expect(first.goodsList!.length).toBeGreaterThan(0)
})

test('shops that are found by their names keep to the conditions, too', async () => {
  const { data: regions } = await ask(buyer, 'index.getRegionListByBuyerId')
  const region = regions!.find(({ regionShortName }) => regionShortName === '义乌')!
  const shopsFor = async (query: Partial<GoodsSearchQuery>) => {
    const body = { ...all, words: '工具', ...query }
    const { rows } = await ask(buyer, 'classify.shopForCategoryPage', { body })
    return rows.map(({ sellerId }) => findShop(sellerId)!)
  }
  const inRegion = await shopsFor({ regionId: region.id })
  // Exactly one shop may be left, with the word in its name and in the right city.
  expect(inRegion.map(({ name, city }) => [name.includes('工具'), city])).toEqual([[true, '义乌']])
  const factories = await shopsFor({ isGoodsFactory: '1' })
  // Only the first must bear the word in its name; the others may be there for their goods, but
  // all must be of seller type 2.
  expect(factories[0].name).toContain('工具')
  expect(factories.filter(({ sellerType }) => sellerType !== 2)).toEqual([])
})

test('what is proposed finds something', async () => {
  const { data: suggestions } = await ask(buyer, 'index.associationWords', { query: { searchWord: '螺' } })
  const { data: info } = await ask(buyer, 'index.searcher', { query: { ascription: 'index' } })
  const { data: local } = await ask(buyer, 'index.searcher', { query: { ascription: 'local' } })
  expect(suggestions![0]).toMatch(/^螺/)
  const inVain = []
  for (const words of [...suggestions!, ...info!.recommends!, info!.tip!, local!.tip!]) {
    const { total, handleWordsPinyinResult } = await search({ words })
    // A proposal that finds goods only after being corrected counts as a failure, too.
    if (!total || handleWordsPinyinResult) inVain.push(words)
  }
  expect(inVain).toEqual([])
})
