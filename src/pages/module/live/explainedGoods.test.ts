/*
 * Checks that withStock replaces the known stocks and leaves the others.
 */
import { expect, test } from 'vitest'
import type { LiveRoomGoods } from '@/api/records/live'
import { withStock } from './explainedGoods'

test('a goods takes over the stocks that are known', () => {
  const goods = { goodsSkuList: [1, 2, 3].map(skuId => ({ skuId, activityStock: 10 })) } as LiveRoomGoods
  // '3' has to match the number 3, and its stock of 0 must not fall back to 10.
  const fresh = [
    { skuId: '3', activityStock: 0 },
    { skuId: 1, activityStock: 4 },
  ]
  expect(withStock(goods, fresh).goodsSkuList.map(({ activityStock }) => activityStock)).toEqual([4, 10, 0])
  expect(withStock(goods)).toEqual(goods)
})
