/*
 * Runs the confirmation's rules on small made-up orders: totals and freight, shop coupons, Kelbo
 * limits, what travels back, and where a placed order leads. The builders below return partial
 * records cast to the full types, so a test states just the values it depends on. Codes and counts
 * appear both as numbers and as texts, since the functions have to take either. Most tests compare
 * a returned value, but the freight test reads a change that was made in place to a shop its order
 * holds.
 */
import { expect, test } from 'vitest'
import type { CodeOf } from '@/api/codes'
import type {
  ConfirmGoodsLine,
  ConfirmOrderData,
  ConfirmShopGroup,
  CreatedOrder,
} from '@/api/records/confirmation'
import type { CouponDto } from '@/api/records/coupon'
import type { OrderGoodsInfo, OrderInvented, ShopOrder } from '@/api/records/order'
import type { SellerType } from '@/api/records/seller'
import { findPlaced, purchaseIn } from '@/util/placedOrder'
import { openedOrder, orderFreight, totalAmount } from './amounts'
import { kelboAfter, kelboProblem, kelboText, linesWithCoupons, shopAfterCoupon } from './coupons'
import { freightQuery, spreadFreight } from './freight'
import {
  afterFound,
  afterOrder,
  differingTerms,
  namedGoods,
  namesOf,
  placedOrder,
  termsOf,
} from './submission'

/**
 * Three units of 0.1 each make a line weigh 0.3, which the expected freight weights build on. It
 * has no sending method or fee unless a test gives them.
 */
const line = (goodsSkuId: number, more: Partial<ConfirmGoodsLine> = {}) =>
  ({ goodsSkuId, goodsCount: 3, weight: 0.1, isGift: '0', isMiniAdd: '0', ...more }) as ConfirmGoodsLine
/**
 * Seller type 2 is handled as a factory, so the freight of such a shop is added up from its
 * express lines instead of being read from the shop.
 */
const group = (sellerId: number, more: Partial<ConfirmShopGroup> = {}) =>
  ({
    sellerId,
    sellerType: 2,
    goodsInfoDTOList: [line(1)],
    couponList: [],
    couponCannotUseList: [],
    initShopAmount: 10,
    ...more,
  }) as unknown as ConfirmShopGroup
/**
 * There is an initial amount but no orderAmount. A test of the total has to pass one, or let
 * openedOrder derive it.
 */
const order = (more: Partial<ConfirmOrderData> = {}) =>
  ({
    initOrderAmount: 100,
    initDeductionAmount: 0,
    couponList: [],
    orderDetailList: [],
    messageStockOutInfosList: [],
    ...more,
  }) as unknown as ConfirmOrderData
/**
 * The record id is 7 unless given, and that is the id expected where a shop gets this coupon.
 */
const coupon = (faceValue: number, couponRecordId = 7) =>
  ({ faceValue, couponRecordId, goodsRange: 2 }) as CouponDto

test.each([
  ['is the amount, from which reductions and shop coupons are gone', {}, undefined, '100.00'],
  ['loses Kelbo and the coupon of the market', { deductionAmount: 0.1 }, 0.2, '99.70'],
  ['never takes anything off the freight', { orderDetailList: [group(1, { expressFee: 8 })] }, 120, '8.00'],
  ['rounds an exact half up', { orderAmount: 1.005 }, undefined, '1.01'],
  ['is empty without an amount', { orderAmount: 0, orderDetailList: [group(1, { expressFee: 8 })] }, 5, ''],
])('the total %s', (_, change, faceValue, text) => {
  expect(totalAmount(order({ orderAmount: 100, ...change }), faceValue ? coupon(faceValue) : undefined)).toBe(
    text,
  )
})

/** Sending methods of three lines, as numbers or texts. */
test.each<[string, SellerType, ConfirmGoodsLine['selectSendMethod'][], number, number, number]>([
  ['express for all', 2, [2, 2, '2'], 10, 0.9, 10],
  ['one line by logistics', 2, [2, '1', 2], 10, 0.6, 10],
  ['logistics for all', 2, [1, 1, 1], 0, 0, 0],
  ['a shop that is no factory keeps its fee', 0, [null, 1, 1], 5, 0, 5],
])('freight: %s', (_, sellerType, methods, fee, weight, freight) => {
  // Each line starts with an old fee of 4. With two express lines, a fee of 10 puts 5 on every
  // line, and the two express ones add up to 10. Without an express line the 4 stays, but a
  // factory's freight leaves it out and comes to 0.
  const lines = methods.map((selectSendMethod, index) => line(index, { selectSendMethod, expressFee: 4 }))
  const shop = group(1, { sellerType, goodsInfoDTOList: lines })
  const all = order({ orderDetailList: [shop], storeProvinceId: 1, storeCityId: 2, storeCountyId: 3 })
  // The weight must match exactly, 3 × 0.3 = 0.9, which plain float arithmetic would miss.
  expect(freightQuery(all, shop)).toEqual({ sellerId: 1, weight, provinceId: 1, cityId: 2, countryId: 3 })
  // This changes the shop itself. The order holds the same object, so its freight below already
  // includes the new fee.
  spreadFreight(shop, fee)
  // A fee of 10 over three lines gives thirds that can't be written out exactly, so their sum is
  // compared only closely.
  expect(orderFreight(all)).toBeCloseTo(freight, 8)
})

test('an order opens with the choices of the back end, and travels back whole', () => {
  const shop = group(1, { initSelectedCouponId: 9, initLocalCouponAmount: 5, initSelectedCouponType: 2 })
  shop.goodsInfoDTOList = [line(1, { selectSendMethod: 2, expressFee: 6 })]
  // The deduction given here wins over the 0 in the order's own data.
  const opened = openedOrder(order({ orderDetailList: [shop], couponList: [coupon(3, 1), coupon(5, 2)] }), {
    initDeductionAmount: 4,
  })
  expect(opened).toMatchObject({ sourceType: '', deductionAmount: 4, orderAmount: 100 })
  // Of the two coupons offered, only the chosen one goes back. The shop's freight of 6 comes from
  // its express line, as the shop itself has none.
  expect(placedOrder(opened, 20, coupon(5, 2))).toEqual({
    ...opened,
    couponList: [coupon(5, 2)],
    deductionNum: 20,
    expressFee: 6,
    orderDetailList: [
      {
        ...shop,
        selectedCouponId: 9,
        localCouponAmount: 5,
        selectedCouponType: 2,
        shopAmount: 10,
        expressFee: 6,
      },
    ],
  })
  expect(placedOrder(opened, 0).couponList).toEqual([])
})

test('another shop coupon is asked for with all that is bought, and keeps how it is sent', () => {
  const gift = line(2, { isGift: '1' })
  const sent = line(1, { selectSendMethod: '1', expressFee: 2 })
  const [one, other] = [group(1, { goodsInfoDTOList: [sent, gift] }), group(2, { selectedCouponId: 8 })]
  // The map finds a shop by object identity, so its key must be the very object in the order. The
  // second shop isn't in it and keeps coupon 8. The gift yields no line, which leaves two.
  const lines = linesWithCoupons(order({ orderDetailList: [one, other] }), new Map([[one, coupon(5)]]))
  expect(lines.map(({ sellerId, selectedCouponId }) => [sellerId, selectedCouponId])).toEqual([
    [1, 7],
    [2, 8],
  ])
  const reply = { sellerId: 1, shopAmount: 5, goodsInfoDTOList: [line(1), line(3, { isGift: '1' })] }
  expect(shopAfterCoupon(one, reply).goodsInfoDTOList).toMatchObject([
    { selectSendMethod: '1', expressFee: 2 },
    { goodsSkuId: 3, selectSendMethod: undefined },
  ])
})

// Equal lines are paired by their place: the second in the reply has one like it before it, so it
// gets the second old line's method. Taking the first match would give both '1'.
test('lines of one specification at two prices keep each its own way to be sent', () => {
  const lines = (['1', '2'] as const).map(selectSendMethod => line(1, { selectSendMethod }))
  const reply = { sellerId: 1, shopAmount: 5, goodsInfoDTOList: [line(1), line(1)] }
  const { goodsInfoDTOList } = shopAfterCoupon(group(1, { goodsInfoDTOList: lines }), reply)
  expect(goodsInfoDTOList).toMatchObject(lines)
})

// A limit at or below the Kelbo in use replaces them together with their amount, so 30 become 20
// and 3 becomes 2. A higher limit changes nothing, since the buyer agreed to 30.
test.each([
  ['fewer than are in use', 30, 20, { kelbo: 20, deductionAmount: 2 }],
  ['more than are in use', 30, 40, { kelbo: 30, deductionAmount: 3 }],
  ['some where none are in use', 0, 40, { kelbo: 0, deductionAmount: 0 }],
  ['none any more', 30, 0, { kelbo: 0, deductionAmount: 0 }],
])('an order takes %s', (_, kelbo, deductionNum, use) => {
  const most = { deductionNum, deductionAmount: deductionNum / 10 }
  expect(kelboAfter({ kelbo, deductionAmount: kelbo / 10 }, most)).toEqual(use)
})

// The digits are checked before the limit. '1e1' would otherwise count as 10 and pass. The limit
// itself and 0 are both allowed.
test.each([
  ['', '请填写整数！'],
  ['-1', '请填写整数！'],
  ['1.5', '请填写整数！'],
  ['1e1', '请填写整数！'],
  ['41', '该笔订单最大可用Kelbo数量为40'],
  ['40', undefined],
  ['0', undefined],
])('"%s" Kelbo of 40', (typed, problem) => {
  expect(kelboProblem(typed, 40)).toBe(problem)
})

// Kelbo in use are named even where the order refuses them, and an absent permission isn't a
// refusal.
test.each<[number, CodeOf<0 | 1> | undefined, number, string]>([
  [0, 0, 50, '当前订单不支持使用Kelbo'],
  [0, 1, 0, '当前账号无Kelbo'],
  [0, '1', 50, '该笔订单可用Kelbo 50'],
  [0, undefined, 50, '该笔订单可用Kelbo 50'],
  [5, 0, 50, '使用 5 Kelbo'],
])('%i Kelbo in use, allowed: %s, at most %i', (kelbo, canDeduction, deductionNum, text) => {
  expect(kelboText(kelbo, order({ canDeduction, deductionNum }))).toBe(text)
})

test('what was chosen for a shop or a goods is missed only in an order of these', () => {
  const offered = [
    group(1, { selectedCouponId: 9, goodsInfoDTOList: [line(1, { selectSendMethod: 2 })] }),
    group(2, { goodsInfoDTOList: [line(2, { selectSendMethod: 2 })] }),
  ]
  const [factory, other] = offered
  const changed = { ...factory, selectedCouponId: '', goodsInfoDTOList: [line(1, { selectSendMethod: '1' })] }
  const terms = (...orderDetailList: ConfirmShopGroup[]) => termsOf(order({ orderDetailList }))
  // Holds just the two terms of shop 1 that differ: sending '1' against '2', and no coupon against
  // 9.
  const chosen = differingTerms(terms(changed, other), terms(factory, other))
  // An order with shop 1 still has both terms, and the ids are cut from the names. An order of
  // shop 2 alone lacks these keys, so nothing is missed.
  expect(namesOf(differingTerms(chosen, terms(factory)))).toEqual(['配送服务', '优惠券'])
  expect(namesOf(differingTerms(chosen, terms(other)))).toEqual([])
})

const ids = { orderId: 5, orderNo: 'A' }
// Nothing due is decided before the limit for a single payment, so a maxOrderNum of 3 doesn't
// matter there. The text '0' counts as no limit, and an unknown status leads to the orders to be
// paid.
test.each([
  [
    { payStatus: 0, maxOrderNum: 3 },
    { path: '/pages/module/order/pay-result', query: ids },
  ],
  [{ payStatus: 1 }, { path: '/pages/module/order/cashier', query: ids }],
  [{ payStatus: 1, maxOrderNum: 3 }, 'too much'],
  [
    { payStatus: '1', maxOrderNum: '0' },
    { path: '/pages/module/order/cashier', query: ids },
  ],
  [{ payStatus: 7 }, { path: '/pages/module/order/order', query: { index: 1 } }],
])('after an order with %o', (reply, target) => {
  expect(afterOrder({ ...ids, ...reply } as CreatedOrder)).toEqual(target)
})

const bought = (goodsSkuCode: string, goodsCount: unknown, isGift = 0) =>
  ({ goodsSpuCode: '7', goodsSkuCode, goodsCount, isGift }) as OrderGoodsInfo
const part = (buyerOrderStatus: number, ...orderGoodsInfoDtoList: OrderGoodsInfo[]) =>
  ({ orderNo: `${buyerOrderStatus}`, buyerOrderStatus, orderGoodsInfoDtoList }) as ShopOrder
const listed = (...inventedShopListDtos: ShopOrder[]) =>
  ({ orderInventedNo: 'new', inventedShopListDtos }) as OrderInvented

// Wanted are 30 of a and 2 of b. Units of one specification are summed as numbers, '10' and '20'
// to 30, whatever the order of the lines, and presents are left out.
test.each<[string, OrderInvented, boolean]>([
  ['of several shops', listed(part(5, bought('a', 30)), part(5, bought('b', 2))), true],
  [
    'at two prices, with a present',
    listed(part(5, bought('b', '2'), bought('a', '10'), bought('c', 1, 1), bought('a', '20'))),
    true,
  ],
  ['of more', listed(part(5, bought('a', 31), bought('b', 2))), false],
  ['of something else, too', listed(part(5, bought('a', 30), bought('b', 2), bought('c', 1))), false],
  ['that has ended', listed(part(20, bought('a', 30), bought('b', 2))), false],
  [
    'of a family account',
    { ...listed(part(5, bought('a', 30), bought('b', 2))), buyerFamilyFlag: true },
    false,
  ],
  [
    'that was there before',
    { ...listed(part(5, bought('a', 30), bought('b', 2))), orderInventedNo: 'old' },
    false,
  ],
])('an order %s is taken for the one that got no answer: %#', (_, order, isFound) => {
  const purchase = purchaseIn([bought('a', 30), bought('b', 2)])
  expect(findPlaced([order], ['old'], purchase)).toBe(isFound ? order : undefined)
})

// The paid order stands first and has the same goods, yet it is passed over.
test('where nobody knows what there was before, only an unpaid order counts as the new one', () => {
  const line = bought('a', 1)
  const [paid, unpaid] = [listed(part(10, line)), listed(part(5, line))]
  expect(findPlaced([paid, unpaid], undefined, purchaseIn([line]))).toBe(unpaid)
})

const toPay = { path: '/pages/module/order/order', query: { index: 1 } }
// One unpaid part is enough for an order to be payable, though another has ended. A paid order
// gets its notice even if it is new. A corrected one opens at its first part, hence the orderId.
test.each([
  ['can be paid', listed(part(20), part(5)), true, true, { page: toPay }],
  [
    'is paid',
    listed(part(10), part(15)),
    true,
    true,
    {
      page: '/pages/module/order/order',
      notice: '相同的商品已下单并支付，如需再买请重新下单',
      isUnsure: true,
    },
  ],
  [
    'may be older',
    listed(part(5)),
    false,
    true,
    { page: toPay, notice: '已有相同商品的待付款订单，请核对', isUnsure: true },
  ],
  [
    'was corrected since',
    listed({ ...part(5), orderId: 7 }),
    true,
    false,
    {
      page: { path: '/pages/module/order/orderDetails', query: { orderId: 7, buyerOrderStatus: 5 } },
      notice: '订单已提交，请核对后支付',
    },
  ],
])('an order that got no answer and %s leads to where that is seen', (_, found, isNew, isCurrent, placed) => {
  expect(afterFound(found, isNew, isCurrent)).toEqual(placed)
})

// Only the first run of digits counts, cut to six: '012345678' gives '012345' and so 12345, and
// the 3 pieces in the second message are ignored.
test.each([
  ['012345678商品库存不足', 12345],
  ['商品203311库存不足3件', 203311],
  ['库存不足', undefined],
])('"%s" names a goods', (message, spuCode) => {
  expect(namedGoods(message)).toBe(spuCode)
})
