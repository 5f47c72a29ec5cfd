import { SellerType } from '../../src/api/records/seller'
import { categories, goods } from './catalogue'
import { largeShops, wholesaler } from './shops'

/** A coupon that the market or a shop gives out. Without goods, category and seller it holds for all. */
export interface Coupon {
  id: number
  tag: string
  /** Yuan that it takes off, and the amount that it can be used from. */
  faceValue: number
  requirement: number
  /** Who sees it: everybody in the coupon centre, or those that the market gives it to. */
  givenTo: 'everybody' | 'newcomers' | 'invited buyers'
  goodsIds?: number[]
  /** Of any rank. */
  categoryId?: number
  sellerId?: number
  /** Days until it can be used, and for how many. */
  beginsAfter?: number
  days: number
}

type Terms = [faceValue: number, requirement: number]

const coupons = (firstId: number, tag: string, terms: Terms[], more: Partial<Coupon> = {}): Coupon[] =>
  terms.map(([faceValue, requirement], index) => ({
    id: firstId + index,
    tag,
    faceValue,
    requirement,
    givenTo: 'everybody',
    days: 30,
    ...more,
  }))

const [tools, ...otherDepartments] = categories
const toolsOfWholesaler = goods.filter(
  ({ shop, categoryIds }) => shop === wholesaler && categoryIds[0] === tools.goodsCategoryId,
)

/** Twelve of them hold for the tools of the main warehouse. */
export const allCoupons: Coupon[] = [
  ...coupons(7101, '全场通用', [
    [5, 100],
    [10, 200],
    [20, 500],
    [50, 1000],
  ]),
  ...coupons(
    7201,
    tools.goodsCategoryName,
    [
      [15, 300],
      [30, 500],
    ],
    { categoryId: tools.goodsCategoryId },
  ),
  ...otherDepartments.flatMap(({ goodsCategoryId: categoryId, goodsCategoryName }, index) =>
    coupons(7203 + index, goodsCategoryName, [[15, 300]], { categoryId }),
  ),
  ...coupons(
    7301,
    '工具特惠',
    [
      [3, 50],
      [8, 120],
    ],
    { goodsIds: toolsOfWholesaler.map(({ goodsId }) => goodsId) },
  ),
  ...coupons(
    7401,
    '总仓专享',
    [
      [5, 150],
      [12, 300],
      [25, 600],
      [60, 1500],
    ],
    { sellerId: wholesaler.id },
  ),
  ...largeShops.flatMap(({ id: sellerId, sellerType }, index) =>
    coupons(7411 + index, sellerType === SellerType.local ? '本地仓券' : '店铺券', [[10, 300]], { sellerId }),
  ),
  ...coupons(7501, '新人专享', [[20, 200]], { givenTo: 'newcomers', categoryId: tools.goodsCategoryId }),
  ...coupons(
    7502,
    '新人专享',
    [
      [50, 600],
      [10, 100],
      [30, 400],
      [80, 1000],
    ],
    { givenTo: 'newcomers' },
  ),
  ...coupons(7601, '全场通用', [[5, 100]], { givenTo: 'invited buyers' }),
  ...coupons(7602, tools.goodsCategoryName, [[15, 300]], {
    givenTo: 'invited buyers',
    categoryId: tools.goodsCategoryId,
  }),
  ...coupons(7701, '明日可用', [[18, 300]], { givenTo: 'invited buyers', beginsAfter: 1 }),
]

/** What a buyer has claimed: which coupons, how many days ago, and how many days ago they were used. */
export const claimedCoupons: Record<number, [id: number, claimed: number, used?: number][]> = {
  1001: [
    [7102, 3],
    [7104, 3],
    [7202, 3],
    [7208, 5],
    [7401, 1],
    [7419, 2],
    [7701, 0],
    ...allCoupons
      .slice(2, 16)
      .map(({ id }, index): [number, number, number] => [id, 60 + 9 * index, 50 + 9 * index]),
    ...allCoupons.slice(4, 30).map(({ id }, index): [number, number] => [id, 35 + 12 * index]),
  ],
  1002: [
    [7101, 4],
    [7103, 4],
  ],
}
