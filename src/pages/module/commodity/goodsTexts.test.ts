/*
 * Checks the texts, marks and cards that are derived from a goods record, and the slides made of
 * its media. Most cases are tables of input and expected output. The records are partial ones cast
 * to the full type, so a case holds only the fields that matter to it.
 */
import { expect, it, test } from 'vitest'
import type { GoodsDetail, GoodsMedia, GoodsSku, PriceFlag } from '@/api/records/goodsDetail'
import { slidesOf } from '@/components/goods/media'
import { chatCard, reductionText, stockText, titleMarks } from './goodsTexts'

const goodsWith = (fields: Partial<GoodsDetail>) => fields as GoodsDetail
/**
 * Without a priceFlag there is no goodsSkuFlash at all, as for a specification outside any flash
 * sale.
 */
const skuWith = (priceFlag?: PriceFlag) => ({ goodsSkuFlash: priceFlag && { priceFlag } }) as GoodsSku

const video: GoodsMedia = { type: 'video', imageUrl: 'video' }
const pictures: GoodsMedia[] = [
  { type: 'image', imageUrl: 'one' },
  { type: 'image', imageUrl: 'two' },
]

test('a video comes first, behind the first picture', () => {
  const shown = [{ picture: 'one' }, { picture: 'two' }]
  expect(slidesOf(pictures)).toEqual(shown)
  // Three media make two slides, because the video takes the first picture as its cover instead of
  // getting a slide of its own.
  expect(slidesOf([video, ...pictures])).toEqual([{ picture: 'one', video: 'video' }, ...shown])
})

test('a chat shows the first picture and the lowest regular price', () => {
  const goodsSkuList = [12, 9.5, 10].map(shopPrice => ({ shopPrice }) as GoodsSku)
  const card = chatCard(goodsWith({ goodsMainImages: [video, ...pictures], goodsSkuList }))
  expect(card).toMatchObject({ imageUrl: 'one', shopPrice: 9.5 })
  // The lowest price, 9.5, stands in the middle of the list, and finding it must not reorder the
  // goods' own specifications.
  expect(goodsSkuList[0].shopPrice).toBe(12)
})

it.each([
  [[3, 5], '有货'],
  [[0, 5], '部分规格缺货'],
  [[0, 0], '暂时缺货'],
])('tells of stocks of %j: %s', (stocks, text) => {
  expect(stockText(stocks.map(stock => ({ stock })))).toBe(text)
})

const amountList = [
  { fullAmount: 100, subtractAmount: 10 },
  { fullAmount: 200, subtractAmount: 30 },
]

// The flag may come as a number or as a text, and null means no reduction even though there are
// tiers.
it.each<[GoodsDetail['fullReduceFlag'], string]>([
  [1, '店铺满100减10、满200减30活动'],
  ['2', '商品满100减10、满200减30活动'],
  [null, ''],
])('tells a full reduction of kind %j: %s', (fullReduceFlag, text) => {
  expect(reductionText(goodsWith({ fullReduceFlag, amountList }))).toBe(text)
})

// isNewCustGoods alone gives no mark: it takes a price of kind 1 or a special offer as well. The
// activity 7 is found in the text "27" as well as in a list of texts or numbers.
it.each<[Partial<GoodsDetail>, PriceFlag | undefined, string[]]>([
  [{ sellerType: '1', saleRegionName: '浙江' }, undefined, ['local', 'region']],
  [{ isNewCustGoods: 1 }, undefined, []],
  [{ isNewCustGoods: 1 }, 1, ['newCustomer']],
  [{ isNewCustGoods: '1', isSpecialOffer: true }, 3, ['special', 'newCustomer']],
  [{ activtiyType: '27' }, undefined, ['activeNewCustomer']],
  [{ activtiyType: ['2', '7'] }, undefined, ['activeNewCustomer']],
  [{ activtiyType: [7] }, undefined, ['activeNewCustomer']],
])('marks %j at a price of kind %j as %j', (goods, priceFlag, kinds) => {
  expect(titleMarks(goodsWith(goods), skuWith(priceFlag)).map(({ kind }) => kind)).toEqual(kinds)
})
