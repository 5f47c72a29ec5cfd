/*
 * Checks how the query of the results page becomes a search: by words, by category or among the
 * goods of one seller.
 */
import { expect, test, vi } from 'vitest'
import { searchFor } from './searchFor'

vi.stubGlobal('localStorage', { getItem: () => '330700' })

const category = { goodsCategoryId: '10101', rank2Id: '10100', rank1Id: '10000', name: '螺丝刀' }

test.each([
  ['words', { words: '锤子', sellerId: '' }, { words: '锤子' }, '锤子', ''],
  [
    'a category',
    category,
    { words: '', goodsCategoryId: '10101', goodsCategoryRank2Id: '10100' },
    '螺丝刀',
    '',
  ],
  [
    'the goods of a seller',
    { words: '灯', sellerId: '7' },
    { appointSellerIdList: ['7'], words: '灯', cityId: null },
    '灯',
    '7',
  ],
  ['no seller', { words: '灯', sellerId: 'x' }, { appointSellerIdList: [] }, '灯', ''],
])('a search for %s', (_, query, wanted, tab, sellerId) => {
  // The case's own fields are spread last, so the null of a seller's search replaces the stored
  // city.
  expect(searchFor(query)).toMatchObject({ tab, sellerId, wanted: { cityId: 330700, ...wanted } })
})
