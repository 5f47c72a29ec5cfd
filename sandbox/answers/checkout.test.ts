/*
 * Takes orders through the sandbox from purchase list to placed order: someLines picks items,
 * confirm opens a confirmation, filledIn adds amounts and choices, and submit places the order.
 * The tests compare stock, listed lines, coupon uses and Kelbo before and after, for orders that
 * succeed, end unpaid or are refused. The helpers read one shared buyer, which is replaced along
 * with its world before each test. Baselines have to be read before submit, which changes that
 * world.
 */
import { beforeEach, expect, test } from 'vitest'
import type { ConfirmItem, ConfirmOrderData } from '../../src/api/records/confirmation'
import type { Buyer } from '../buyer'
import { hour, moveTime } from '../clock'
import { giftStock } from '../trade/shopOffers'
import { dailySpecials, promotionPrice } from '../seed/promotions'
import { casesOf } from '../trade/cases'
import { balanceOf } from '../trade/kelbo'
import { ordersOf } from '../trade/orderBook'
import { findLine } from '../trade/purchaseList'
import { findItem } from '../trade/shelves'
import { heldCoupons } from '../trade/coupons'
import { ask, buyerOf, newWorld } from '../testing'

let buyer: Buyer
// The void keeps the hook from returning the buyer, since vitest treats a function returned here
// as a cleanup.
beforeEach(() => void (buyer = buyerOf(newWorld())))

/** The first lines of the purchase list that can be ordered, as the app sends them. */
async function someLines(count = 6, ofFamily = 0): Promise<ConfirmItem[]> {
  const { data } = await ask(buyer, 'shopcart.shoppingcartAllList')
  // A line of 5 units with 4 in stock drops out, as do deleted SKUs and goods whose goodsStatus is
  // not 4. The negative slice takes lines from the end, and a count above what is left, such as
  // 100, returns them all.
  return data
    .filter(({ isFamilyNo }) => Number(isFamilyNo) === ofFamily)
    .flatMap(({ id, sellerId, sellerName, sellerType, shoppingCartGoodsList }) =>
      shoppingCartGoodsList
        .filter(({ goodsStatus }) => goodsStatus === 4)
        .flatMap(({ goodsSkuList }) => goodsSkuList)
        .filter(({ stock, goodsCount, ifDel }) => !ifDel && stock >= goodsCount)
        .map(({ goodsId, goodsSkuId, goodsCount, isMiniAdd }) => ({
          shoppingCartId: id,
          sellerId,
          sellerName,
          sellerType,
          goodsId,
          goodsSkuId,
          goodsCount,
          isMiniAdd,
        })),
    )
    .slice(-count)
}

/** What the page makes of a confirmation: the first choices, then those of the buyer. */
const filledIn = (data: ConfirmOrderData, choices: Partial<ConfirmOrderData> = {}): ConfirmOrderData => ({
  ...data,
  orderAmount: data.initOrderAmount,
  deductionAmount: data.initDeductionAmount,
  expressFee: data.orderDetailList.reduce((sum, { expressFee = 0 }) => sum + expressFee, 0),
  orderDetailList: data.orderDetailList.map(group => ({
    ...group,
    selectedCouponId: group.initSelectedCouponId,
  })),
  couponList: [],
  deductionNum: 0,
  ...choices,
})

const confirm = async (items: ConfirmItem[]) => (await ask(buyer, 'shopcart.confirm', { body: items })).data
const submit = (body: ConfirmOrderData) => ask(buyer, 'shopcart.shoppingcart', { body })
/**
 * Keeps the order of the items, so that a result can be paired with them by index.
 */
const stockOf = (items: ConfirmItem[]) =>
  items.map(({ goodsSkuId }) => findItem(buyer.world, goodsSkuId)!.sku.stock)
const listed = async () => (await ask(buyer, 'order.goodsSkuCount')).data.count

test('with an order move stock, purchase list, coupon and Kelbo, and come back when it ends', async () => {
  const items = [...(await someLines()), ...(await someLines(1, 1))]
  const [stock, lines, kelbo] = [stockOf(items), await listed(), balanceOf(buyer).availableNum]
  const data = await confirm(items)
  const [coupon] = data.couponList
  // The two Kelbo fields have to agree: 30 Kelbo stand for 3 yuan, the same 3 that the expected
  // sum below subtracts.
  const choices = { couponList: [coupon], deductionNum: 30, deductionAmount: 3 }
  const first = await submit(filledIn(data, choices))
  expect(first.data.payStatus).toBe(1)

  // The newest purchase comes first in the order book.
  const [big] = ordersOf(buyer)
  expect(big.no).toBe(first.data.orderNo)
  const due = big.orders.reduce((sum, { sums }) => sum + sums.payable, 0)
  const { expressFee = 0 } = filledIn(data)
  // Payable sums are in cents, the confirmation is in yuan. An initial 200 with a coupon of 10, 3
  // for Kelbo and a freight of 8 would make due 19500, and both sides 195. Freight is added
  // because initOrderAmount leaves it out.
  expect(due / 100).toBeCloseTo(data.initOrderAmount - Number(coupon.faceValue) - 3 + expressFee, 5)
  // Coupon and Kelbo are spread over the lines without losing a cent, so the lines add up to what
  // is due less the freight, which belongs to no line.
  const paid = big.orders.flatMap(order => order.lines).reduce((sum, line) => sum + line.paid, 0)
  expect(paid).toBe(due - Math.round(expressFee * 100))

  // The units leave the stock when the order is placed, before any payment.
  expect(stockOf(items)).toEqual(stock.map((units, index) => units - items[index].goodsCount))
  expect(await listed()).toBe(lines - items.length)
  expect(balanceOf(buyer).availableNum).toBe(kelbo - 30)
  // The coupon counts one use for each order that the purchase was split into, so two orders give
  // 2.
  expect(heldCoupons(buyer).find(({ recordId }) => recordId === coupon.couponRecordId)!.uses).toBe(
    big.orders.length,
  )

  // Nothing has been paid, so thirteen hours later the orders have ended with status 20. They are
  // still the objects of the order book and show this without being read again.
  await moveTime(buyer.world, 13 * hour)
  expect(big.orders.map(({ status }) => status)).toEqual(big.orders.map(() => 20))
  expect(stockOf(items)).toEqual(stock)
  expect(items.every(item => findLine(buyer, { ...item, shoppingCartId: item.shoppingCartId! }))).toBe(true)
  expect(heldCoupons(buyer).find(({ recordId }) => recordId === coupon.couponRecordId)!.uses).toBe(0)
})

// A row holds a title, a change and a part of the refusal's text. The change either returns
// choices that override the filled-in confirmation, or alters the world and returns nothing.
test.each<
  [string, (data: ConfirmOrderData, items: ConfirmItem[]) => Partial<ConfirmOrderData> | void, string]
>([
  ['a cent too little', ({ initOrderAmount }) => ({ orderAmount: initOrderAmount - 0.01 }), '金额已变化'],
  ['a freight of its own', () => ({ expressFee: 0.01 }), '金额已变化'],
  ['more Kelbo than it may use', ({ deductionNum }) => ({ deductionNum: deductionNum + 1 }), 'Kelbo数量'],
  [
    'a coupon that the buyer lacks',
    ({ couponList: [coupon] }) => ({ couponList: [{ ...coupon, couponRecordId: 1 }] }),
    '优惠券不可用',
  ],
  ["somebody else's address", () => ({ addressId: 2003 }), '请选择收货地址'],
  ['an unknown number', () => ({ confirmNo: 'QR1' }), '订单已失效'],
  [
    'what is sold out meanwhile',
    (_, [{ goodsSkuId }]) => void (findItem(buyer.world, goodsSkuId)!.sku.stock = 0),
    '库存不足',
  ],
  [
    'gifts that are gone',
    () => {
      for (const gift of giftStock(buyer.world).keys()) giftStock(buyer.world).set(gift, 0)
    },
    '赠品库存不足',
  ],
])('an order with %s is refused, and nothing moves', async (_, change, refusal) => {
  const items = await someLines(100)
  const data = await confirm(items)
  const before = [await listed(), ordersOf(buyer).length]
  const choices = change(data, items) ?? {}
  // Read after the change, since the sold-out row itself sets a stock to 0. An earlier reading
  // would differ although the refusal moved nothing.
  const stock = stockOf(items)
  await expect(submit(filledIn(data, choices))).rejects.toThrow(refusal)
  expect([await listed(), ordersOf(buyer).length]).toEqual(before)
  expect(stockOf(items)).toEqual(stock)
})

test('units beyond those of an offer are a line of their own, and are sent as the buyer wants them', async () => {
  // The stock has to cover fifteen wholesale lots, five more than are sold at the offer's price.
  // Type 2 matters because computeTemplateAmount charges freight only for factories.
  const { goodsId, skus } = dailySpecials.find(
    ({ shop, skus: [{ stock, startWholesale }] }) => shop.sellerType === 2 && stock >= 15 * startWholesale,
  )!
  const [{ goodsSkuId, startWholesale, shopPrice }] = skus
  const body = [{ goodsId, goodsSkuId, goodsCount: 15 * startWholesale }]
  const { data } = await ask(buyer, 'shopcart.buynow', { body })
  const [group] = data.orderDetailList
  const [offered, regular] = group.goodsInfoDTOList
  // With a wholesale lot of 2, the 30 units become 20 at the promotion price and 10 at the regular
  // one, in this order.
  expect([offered, regular]).toMatchObject([
    { goodsSkuId, goodsCount: 10 * startWholesale, shopPrice: promotionPrice(shopPrice) },
    { goodsSkuId, goodsCount: 5 * startWholesale, shopPrice },
  ])

  // The regular units go another way, so only the weight of the offered ones counts for the
  // freight below.
  regular.selectSendMethod = '1'
  const freight = { sellerId: group.sellerId, provinceId: data.storeProvinceId!, cityId: 0, countryId: 0 }
  const weight = offered.weight * offered.goodsCount
  // Has to be set before filledIn runs, which sums the fees of the groups. Submit refuses a
  // freight that differs from its own.
  group.expressFee = (await ask(buyer, 'order.computeTemplateAmount', { body: { ...freight, weight } })).data
  await submit(filledIn(data))
  const [{ lines, sums }] = ordersOf(buyer)[0].orders
  expect(sums.goods).toBe(lines.reduce((sum, { price, count }) => sum + price * count, 0))
})

test('what another phone has ordered is not ordered again, and no stranger orders what is mine', async () => {
  const items = await someLines()
  const [one, other] = [await confirm(items), await confirm(items)]
  await submit(filledIn(one))
  await expect(submit(filledIn(one))).rejects.toThrow('订单已失效')
  // This confirmation is still open, but its lines left the list with the first order, hence the
  // other refusal.
  await expect(submit(filledIn(other))).rejects.toThrow('进货单商品已变化')
  // The stranger shares the world, yet a number opened by another buyer is refused just like an
  // unknown one.
  const stranger = buyerOf(buyer.world, '13800000002')
  await expect(ask(stranger, 'shopcart.shoppingcart', { body: filledIn(other) })).rejects.toThrow(
    '订单已失效',
  )
})

test('the list of a case is filled again once it has been ordered', async () => {
  const { id } = casesOf(buyer).find(({ state, lines }) => state === 15 && lines[0].line.sku.stock)!
  const query = { aftersalesOrderId: String(id) }
  const list = async () => (await ask(buyer, 'order.afterReplenishment', { query })).data
  const { id: shoppingCartId, sellerId, sellerName, sellerType, shoppingCartGoodsList = [] } = await list()
  // Goods carry neither the list's id nor its seller, so both are copied onto each item. The id
  // makes shopcart.confirm look the item up in the list.
  const items = shoppingCartGoodsList
    .flatMap(({ goodsSkuList }) => goodsSkuList)
    .map(({ goodsId, goodsSkuId, goodsCount }) => ({ goodsId, goodsSkuId, goodsCount }))
    .map(item => ({ ...item, shoppingCartId, sellerId, sellerName, sellerType }) as ConfirmItem)
  await submit(filledIn(await confirm(items)))
  expect(await list()).toMatchObject({ id: shoppingCartId })
})

// An order of 110 less a coupon of 10 leaves 100 yuan, which may take 200 Kelbo. Either flag
// missing brings that to 0.
test.each<[0 | 1, boolean, number]>([
  [1, true, 200],
  [1, false, 0],
  [0, true, 0],
])(
  'with canDeduction %i and goods of other shops: %s, a coupon leaves %i Kelbo',
  async (canDeduction, hasSellerType0Goods, deductionNum) => {
    const body = {
      buyerOrderAmount: 110,
      faceValue: 10,
      deductionNum: 0,
      deductionAmount: 0,
      canDeduction,
      hasSellerType0Goods,
    }
    const { data } = await ask(buyer, 'order.getDeductionAmountByChangeCoupon', { body })
    expect(data).toMatchObject({ deductionNum, canDeduction: deductionNum ? 1 : 0 })
  },
)
