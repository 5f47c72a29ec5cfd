/*
 * Checks which marks a goods item gets and in which order, by joining them into one string. Name
 * marks are compared by kind, since two kinds share the text 新客专享, and offers by their text.
 */
import { expect, test } from 'vitest'
import type { GoodsCardItem } from '@/api/records/goods'
import { nameMarks, offerMarks } from './marks'

// `isNewCustGoods` counts only along with a flash sale, so the last row has no mark. An activity
// '16' must not pass for 1 or 6.
test.each<[GoodsCardItem, string]>([
  [{}, ''],
  [{ mktActivity: '1', isNewCustGoods: 1 }, 'flash newCustomer'],
  [{ mktActivity: '1,7', isNewCustGoods: 1 }, 'flash newCustomer activeNewCustomer'],
  [{ mktActivity: ['4', '5'] }, 'live'],
  [{ mktActivity: [7] }, 'activeNewCustomer'],
  [{ mktActivity: ['16' as never] }, ''],
  [{ mktActivity: '6', isSpecialOffer: true }, 'special'],
  [
    { isSpecialOffer: 1, isGoodGoods: 1, sellerType: '1', saleRegionName: '金华' },
    'local curated special region',
  ],
  [{ mktActivity: null, isNewCustGoods: 1, sellerType: 2 }, ''],
])('%o has the marks "%s" before its name', (goods, kinds) => {
  expect(
    nameMarks(goods)
      .map(mark => mark.kind)
      .join(' '),
  ).toBe(kinds)
})

// By default one activity and one coupon are told. Activity tags need a fitting `mktActivity`,
// without which 第二件半价 is dropped; a `fullReduceFlag` of '0' is no reduction, though the string is
// truthy.
test.each<[GoodsCardItem, string]>([
  [{ couponTag: ['满100减10', '满200减30'] }, '满100减10'],
  [{ activityTag: ['第二件半价'] }, ''],
  [{ mktActivity: '2', activityTag: ['第二件半价', '包邮'] }, '第二件半价'],
  [{ mktActivity: '2', activityTag: [] }, ''],
  [
    { mktActivity: '23', activityTag: ['包邮'], couponTag: ['券'], isGiftGoods: true },
    '购返Kelbo 包邮 券 满赠',
  ],
  [{ fullReduceFlag: '1' }, '店铺满减'],
  [{ fullReduceFlag: 2 }, '商品满减'],
  [{ fullReduceFlag: '0', couponTag: null }, ''],
])('%o offers "%s"', (goods, texts) => {
  expect(
    offerMarks(goods)
      .map(mark => mark.text)
      .join(' '),
  ).toBe(texts)
})

test('rows have room for all activities and coupons', () => {
  const goods = { mktActivity: '2', activityTag: ['满100减5', '满500减30'], couponTag: ['满80减8'] }
  // Activities stay ahead of coupons, and `Infinity` cuts nothing off.
  expect(offerMarks(goods, Infinity).map(({ text }) => text)).toEqual(['满100减5', '满500减30', '满80减8'])
})
