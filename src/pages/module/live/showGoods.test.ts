/*
 * Checks the two conversions of a show's goods: `renewed` lays news of stock and prices over it,
 * and `asPicked` reshapes it for the sheet of quantities, whose own texts and prices are then read
 * from the result.
 */
import { expect, test } from 'vitest'
import type { LiveRoomGoods } from '@/api/records/live'
import { limitText, sheetKinds } from '@/components/df-goods/sheetKinds'
import { asPicked, renewed } from './showGoods'

const goods = {
  id: '7',
  liveShopPrice: 9,
  goodsSkuList: [1, 2, 3].map(skuId => ({ skuId, activityStock: 10, liveShopPrice: 9 })),
} as LiveRoomGoods

test('a goods takes over what is known of its specifications', () => {
  // The news comes in another order and with one id as text, so it must be matched by id.
  // Specification 2 isn't mentioned and keeps its 10, and the 0 must not be taken for a missing
  // stock.
  const stocks = renewed(goods, [
    { skuId: '3', activityStock: 0 },
    { skuId: 1, activityStock: 4 },
  ])
  expect(stocks.goodsSkuList!.map(({ activityStock }) => activityStock)).toEqual([4, 10, 0])
  expect(stocks.liveShopPrice).toBe(9)

  const prices = renewed(stocks, [{ skuId: 2, liveShopPrice: '8.50' }])
  // The first news has a price this time, so it also becomes the price of the goods.
  expect(prices.liveShopPrice).toBe('8.50')
  expect(prices.goodsSkuList!.map(({ liveShopPrice }) => liveShopPrice)).toEqual([9, '8.50', 9])
  expect(prices.goodsSkuList![2].activityStock).toBe(0)

  expect(renewed(goods)).toEqual(goods)
  expect(renewed(goods, [])).toEqual(goods)
})

test('specifications whose ids no number holds stay apart', () => {
  // As numbers both ids would round to the same value, so they have to stay text.
  const skus = ['1934567890123456781', '1934567890123456782'].map(skuId => ({ skuId }))
  const { goodsSkuList } = asPicked({ ...goods, goodsSkuList: skus } as never)
  expect(goodsSkuList.map(({ goodsSkuId }) => goodsSkuId)).toEqual(skus.map(({ skuId }) => skuId))
})

// Each row is laid over the same specification. Without a limit, or with 0, there is no text and
// the pack stays 10; the last row replaces it with 5, given as text.
test.each([
  [{}, '', 10],
  [{ limitNum: 0 }, '', 10],
  [{ limitNum: 20, startWholesale: '5', activityStock: '30' }, '直播价限购数量：20(超出限购可原价购买）', 5],
])('a specification with %o is sold as the show says', (fields, limit, pack) => {
  const sku = { skuId: '3', activityStock: 30, startWholesale: 10, liveShopPrice: '8.5', shopPrice: 10 }
  const { goodsId, goodsSkuList } = asPicked({ ...goods, goodsSkuList: [{ ...sku, ...fields }] } as never)
  const [picked] = goodsSkuList
  expect([goodsId, picked.goodsSkuId, picked.startWholesale]).toEqual([7, 3, pack])
  expect(limitText(sheetKinds.live, picked)).toBe(limit)
  expect(sheetKinds.live.price(picked)).toEqual({ price: 8.5 })
  expect(sheetKinds.live.most(picked)).toBe(30)
})
