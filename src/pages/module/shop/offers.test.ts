/*
 * Checks how a shop's offers are divided into lines for the whole shop and zones for some goods.
 * Both tests share the same gifts, whose `giftType` decides the side.
 */
import { expect, test } from 'vitest'
import type { MktGift } from '@/api/records/goodsDetail'
import { offerZones, shopWideOffers } from './offers'

const tiers = [
  { fullAmount: 100, subtractAmount: '8.5' },
  { fullAmount: 300, subtractAmount: 30 },
]
const gift = (id: number, giftType: string) => ({ id, giftType, showName: `满${id}元送手套` }) as MktGift
const gifts = [gift(1, 'goods_single_order'), gift(2, 'shop_single_order'), gift(3, 'goods_single_order')]

// The flag counts as text or number: '1' with tiers gives a line, 1 without tiers gives none.
test.each<[string, Parameters<typeof shopWideOffers>[0], string[]]>([
  ['nothing', {}, []],
  ['tiers', { reduction: { data: tiers, fullReduceFlag: '1' } }, ['满100减8.5、满300减30']],
  ['no tiers yet', { reduction: { data: [], fullReduceFlag: 1 } }, []],
  ['goods', { reduction: { data: [{ goodsId: 7 }], fullReduceFlag: 2 } }, []],
  ['gifts', { gifts, reduction: { data: [], fullReduceFlag: null } }, ['满2元送手套']],
])('what holds for a whole shop with %s', (_, offers, lines) => {
  expect(shopWideOffers(offers)).toEqual(lines)
})

test('each offer for some goods has a zone of its own, with the way to all of them', () => {
  const reduction = { data: [{ goodsId: 7 }, { goodsId: 8 }], fullReduceFlag: 2 }
  // The reduction comes first, without a text, and is named by its first goods, 7. Gift 2 holds
  // for the whole shop and is left out.
  expect(offerZones({ reduction, gifts }).map(({ text, query }) => [text, query])).toEqual([
    [undefined, { fullReduceFlag: 2, reduceActivityId: 7 }],
    ['单笔满1元送手套', { giftId: 1 }],
    ['单笔满3元送手套', { giftId: 3 }],
  ])
  expect(offerZones({ reduction: { data: tiers, fullReduceFlag: 1 } })).toEqual([])
})
