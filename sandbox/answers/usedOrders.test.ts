/*
 * Follows second-hand orders through their life from both sides: placing, paying, shipping,
 * receipt, closing and deletion, and what each does to the stock. Most tests take goods with a
 * known stock from goodsOf, build a valid form with formFor, place the order and pay through
 * openCashier. Seller and buyer are two users who both trade, and the stranger has no part in the
 * orders. Time passes only where a test calls moveTime.
 */
import { beforeEach, expect, test } from 'vitest'
import type { SecondhandOrderForm, SecondhandPayRequest } from '../../src/api/records/secondhandOrder'
import type { Buyer } from '../buyer'
import { day, hour, minute, moveTime } from '../clock'
import { isOnSale, type Listing } from '../secondhand/listing'
import { findListing, allListings } from '../secondhand/listings'
import { ask, buyerOf, newWorld } from '../testing'
import { settlePayment } from '../trade/payments'
import { otherMovements } from '../trade/presents'
import type { World } from '../world'

let world: World
let [seller, buyer, stranger]: Buyer[] = []
beforeEach(() => {
  // The world has to exist before its users are looked up. The statement after it opens with a
  // semicolon, because its leading bracket would otherwise be read as an index into the result of
  // newWorld().
  world = newWorld()
  ;[seller, buyer, stranger] = ['1', '2', '5'].map(end => buyerOf(world, `1380000000${end}`))
})

const page = { pageNum: '1', pageSize: '10' }
const all = { goodsTitle: '', orderStatus: '', orderId: '' } as const

/**
 * These are the objects the world itself works with. goodsOf sets the stock directly on them, and
 * tests read goods.stock later to see what an order has done.
 */
const listingsOf = ({ id }: Buyer) => allListings(world).filter(({ sellerId }) => sellerId === id)

/** Something of the seller's that nobody has ordered yet. */
const goodsOf = (owner: Buyer, stock = 3): Listing =>
  Object.assign(
    listingsOf(owner).find(one => isOnSale(one) && !one.unpaid)!,
    { stock },
  )

/**
 * Fills in the form from what the confirmation page is told, so it is accepted as it stands and a
 * test can spoil a single field. Freight is added once per order, not per piece: two pieces at 20
 * with a freight of 5 make 45. A freight of null counts as 0.
 */
async function formFor({ goodsId }: Listing, goodsCount = 1): Promise<SecondhandOrderForm> {
  const { data: goods } = await ask(buyer, 'usedConfirm.getCreateOrderGetGoodsInfoDetail', {
    path: [String(goodsId)],
  })
  const { data: address } = await ask(buyer, 'usedConfirm.getReceiveAddressInfo')
  return {
    goodsId,
    goodsPrice: goods.salePrice,
    goodsCount,
    freightPaymentPrice: goods.freightPaymentPrice ?? 0,
    orderRealAmount: Number(goods.salePrice) * goodsCount + Number(goods.freightPaymentPrice),
    receivingAddressId: address!.id,
    noteMessage: '',
    orderSource: 0,
  }
}

/**
 * The order id is turned into text here because it goes into paths later. The default for by is
 * read at each call, so it is the buyer of the current test.
 */
const place = async (body: SecondhandOrderForm, by = buyer) =>
  String((await ask(by, 'usedConfirm.createOrder', { body })).data.orderId)
const orderOf = async (id: string) => (await ask(buyer, 'bought.getSecOrderDetailInfo', { path: [id] })).data
const stateOf = async (id: string) => (await orderOf(id)).orderStatus

/** Takes an order to the cashier, and gives the function that pays there. */
async function openCashier(orderId: string) {
  const { data } = await ask(buyer, 'usedConfirm.secBuyerWechatPay', { body: { orderId } })
  const { packageValue }: SecondhandPayRequest = data.payRequestMap
  // The amount and the serial number of the payment are read from packageValue, which is written
  // like a query string. pay runs only when called, so a test can change or close the order
  // between opening the cashier and paying.
  const terms = new URLSearchParams(packageValue)
  return { amount: terms.get('payAmount'), pay: () => settlePayment(world, terms.get('paySerialNum')!, true) }
}

test('both sellers have bought and sold more than ten things in every state', async () => {
  for (const owner of [seller, buyer])
    for (const key of ['bought.getSecBuyOrderList', 'getSecSalesOrderList'] as const)
      for (const orderStatus of ['wait_pay', 'wait_delivery', 'wait_sign', 'finished', 'canceled'] as const) {
        const { total, rows } = await ask(owner, key, { body: { ...all, orderStatus }, query: page })
        // total counts all matching orders, while rows hold no more than the ten of a page.
        expect(total).toBeGreaterThan(10)
        expect(rows.every(row => row.orderStatus === orderStatus && row.sellerName && row.buyerName)).toBe(
          true,
        )
      }
})

test('a used goods goes from its seller to its buyer', async () => {
  const goods = goodsOf(seller)
  const id = await place(await formFor(goods, 2))
  // Two of the three pieces are taken as soon as the order is placed, before anything is paid.
  expect(findListing(world, goods.goodsId)!.stock).toBe(1)

  // This cashier is opened at the old amount. After the seller has changed the price, paying there
  // must fail, or the buyer would settle a sum that no longer holds.
  const early = await openCashier(id)
  const change = (orderRealAmount: string) =>
    ask(seller, 'changeOrderAmount', { body: { orderId: id, orderRealAmount } })
  await expect(change('0')).rejects.toThrow('价格不正确')
  await change('12.5')
  expect(early.pay()).toBe('failed')
  // Two cashiers are open for one order, and only the first payment may count. The array below is
  // evaluated from left to right, so first pays before second, and the state is read after both.
  const [first, second] = [await openCashier(id), await openCashier(id)]
  expect(first.amount).toBe('12.50')
  const movements = otherMovements(buyer).length
  expect([first.pay(), second.pay(), await stateOf(id)]).toEqual(['success', 'failed', 'wait_delivery'])
  // Neither the successful nor the failed payment adds to the buyer's otherMovements.
  expect(otherMovements(buyer)).toHaveLength(movements)
  await expect(openCashier(id)).rejects.toThrow('订单已支付')
  await expect(change('13')).rejects.toThrow('不能改价')

  const parcel = {
    logisticsCompanyNo: 'SF1',
    logisticsCompany: '顺丰',
    logisticsImgId: '',
    logisticsGoodsImgIds: [],
  }
  const ship = (way: object) =>
    ask(seller, 'deliveryOrder', { body: { orderId: id, ...parcel, ...way } as never })
  // Way 1 requires a phone number and way 2 does not. The refused attempt leaves the order unsent,
  // so the next one can go through.
  await expect(ship({ sendGoodsWay: 1 })).rejects.toThrow('请输入联系电话')
  await ship({ sendGoodsWay: 2 })
  const { data } = await ask(buyer, 'bought.getOrderLogisticsInfo', { path: [id] })
  expect(data).toMatchObject({ sendGoodsWay: 2, logisticsCompanyNo: 'SF1' })
  await expect(ask(buyer, 'bought.delOrder', { path: [id] })).rejects.toThrow('不能删除')

  const income = async () => (await ask(seller, 'mineCounts.getFinAccount')).data!.totalIncome
  // The seller has earlier earnings, so only the difference is checked. It is a subtraction of
  // decimals, hence toBeCloseTo.
  const before = Number(await income())
  await ask(buyer, 'bought.signOrder', { path: [id] })
  expect(Number(await income()) - before).toBeCloseTo(12.5)
  await ask(buyer, 'bought.delOrder', { path: [id] })
  await expect(stateOf(id)).rejects.toThrow('订单不存在')
  // Deleting removes the order from the buyer's side only. The seller still finds it as finished.
  expect((await ask(seller, 'getOrderDetail', { path: [id] })).data.orderStatus).toBe('finished')
})

// Each row changes one field of a valid form, so the refusal can be traced to that field. The
// changes are functions because the table is built before beforeEach has made a world, which the
// row with one's own goods needs.
test.each<[string, (form: SecondhandOrderForm) => object, string]>([
  ['another price', ({ goodsPrice }) => ({ goodsPrice: Number(goodsPrice) - 1 }), '价格已变化'],
  ['another sum', ({ orderRealAmount }) => ({ orderRealAmount: orderRealAmount - 1 }), '价格已变化'],
  ['more than there is', () => ({ goodsCount: 9 }), '库存不足'],
  ['less than nothing', () => ({ goodsCount: -1 }), '数量不正确'],
  ["somebody else's address", () => ({ receivingAddressId: 2501 }), '收货地址不存在'],
  ["one's own goods", () => ({ goodsId: listingsOf(buyer)[0].goodsId }), '不能购买自己'],
])('an order is refused for %s', async (_, change, refusal) => {
  const goods = goodsOf(seller)
  const form = await formFor(goods)
  await expect(place({ ...form, ...change(form) })).rejects.toThrow(refusal)
  // A refused order must not have taken any stock, so all three pieces are still there.
  expect(goods.stock).toBe(3)
})

test('stock comes back from an order that is closed, or not paid in time', async () => {
  const goods = goodsOf(seller, 2)
  const closed = await place(await formFor(goods))
  const cashier = await openCashier(closed)
  expect(goods.stock).toBe(1)
  await ask(seller, 'closeOrder', { path: [closed] })
  // Closing brings the stock from 1 back to 2, and the cashier opened earlier can no longer take
  // money for the order.
  expect([cashier.pay(), goods.stock]).toEqual(['failed', 2])
  await expect(ask(buyer, 'bought.closeOrder', { path: [closed] })).rejects.toThrow('无法关闭')

  const late = await place(await formFor(goods, 2))
  const lateCashier = await openCashier(late)
  expect(goods.stock).toBe(0)
  expect((await orderOf(late)).overTimeStr).toMatch(/^将于\d\d:\d\d自动关闭订单$/)
  // Moves on by eleven hours and then by one more. After twelve hours in all the unpaid order is
  // canceled, its cashier fails and both pieces are back.
  await moveTime(world, day / 2 - hour)
  expect((await orderOf(late)).overTimeStr).toBe('')
  await moveTime(world, hour)
  expect([await stateOf(late), lateCashier.pay()]).toEqual(['canceled', 'failed'])
  expect(goods.stock).toBeGreaterThan(1)
})

test('the last piece is sold once it is paid for, and then still in the list of its seller', async () => {
  const goods = goodsOf(seller, 1)
  const { goodsId } = goods
  const path = [String(goodsId)]
  const seen = async () => (await ask(buyer, 'getGoodsDetail', { path })).data
  // The seller has sold things before, so the sales count is compared with its starting value.
  // Ordering the last piece leaves the count alone and only paying raises it by one.
  const before = Number((await seen()).goodsInfoDetailSellerInfoDto!.salesCounts)
  const id = await place(await formFor(goods))
  expect(await seen()).toMatchObject({
    goodsTempStatus: 2,
    goodsInfoIntroduceDetailDto: { stock: 0 },
    goodsInfoDetailSellerInfoDto: { salesCounts: before },
  })
  expect((await openCashier(id)).pay()).toBe('success')
  const sold = { goodsTempStatus: 3, goodsTempSubStatus: 5 }
  expect(await seen()).toMatchObject({ ...sold, goodsInfoDetailSellerInfoDto: { salesCounts: before + 1 } })

  const own = { body: { goodsStatus: 3, goodsId }, query: page } as const
  expect((await ask(seller, 'releaseList.getSecGoodsInfoList', own)).rows).toMatchObject([{ goodsId }])
  // Goods that are sold out can still be repriced and taken off the shelf by their seller, which
  // moves the sub status from 5 to 4.
  await ask(seller, 'releaseList.changeGoodsAmount', { body: { goodsId, salePrice: 0.5 } })
  await ask(seller, 'releaseList.goodsOffShelf', { path })
  expect(await seen()).toMatchObject({ goodsTempSubStatus: 4 })
})

test('each side reaches only its own orders', async () => {
  const id = await place(await formFor(goodsOf(seller)))
  // Covers strangers as well as the two parties using the other side's request. All get the same
  // answer as for an order that does not exist. They are functions, so that each request starts
  // only when its refusal is awaited.
  const reaches = [
    () => ask(stranger, 'bought.getSecOrderDetailInfo', { path: [id] }),
    () => ask(seller, 'bought.closeOrder', { path: [id] }),
    () => ask(buyer, 'closeOrder', { path: [id] }),
    () => ask(buyer, 'changeOrderAmount', { body: { orderId: id, orderRealAmount: '1' } }),
    () => ask(stranger, 'usedConfirm.secBuyerWechatPay', { body: { orderId: id } }),
    () => ask(stranger, 'usedConfirm.getPayRemainingInfo', { path: [id] }),
  ]
  for (const reach of reaches) await expect(reach()).rejects.toThrow('订单不存在')
})

test('a seller outside of the sandbox sends what has been paid for', async () => {
  // Ids above 7000 belong to sellers nobody plays here, so the order has to be sent without a
  // request from the seller. Ten minutes after payment it is on its way.
  const goods = allListings(world).find(one => one.sellerId > 7000 && isOnSale(one))!
  const id = await place(await formFor(goods))
  expect((await openCashier(id)).pay()).toBe('success')
  await moveTime(world, 10 * minute)
  expect(await stateOf(id)).toBe('wait_sign')
})

test('what is ordered while its seller changes a listing is not sold twice, whatever stock he fills in', async () => {
  const goods = goodsOf(seller, 2)
  const path = [String(goods.goodsId)]
  // The form is loaded while the stock is 2. Then one piece is paid for and another ordered but
  // left unpaid, so nothing remains when the form comes back.
  const { data: loaded } = await ask(seller, 'releaseList.getViewEditGoodsInfoDetail', { path })
  expect((await openCashier(await place(await formFor(goods)))).pay()).toBe('success')
  await place(await formFor(goods))
  // The loaded form names its images by id, while the request expects annexId.
  const goodsMainImages = loaded.goodsImgList!.map(({ id }) => ({ annexId: id }))
  const send = (change: object) =>
    ask(seller, 'release.createRelease', { body: { ...loaded, goodsMainImages, ...change } as never })
  // Sends the stock as loaded, which is out of date by now. It must not bring back the two pieces
  // ordered since.
  await send({ title: '换了说明' })
  expect(findListing(world, goods.goodsId)).toMatchObject({ title: '换了说明', stock: 0 })
  // One piece is still held by the unpaid order. Filling in 3 therefore leaves 2 to sell, and the
  // form loaded afterwards shows 3 again. Filling in 0 gives 0 and not a negative stock.
  for (const [filledIn, stock] of [
    ['0', 0],
    ['3', 2],
  ] as const) {
    await send({ stock: filledIn })
    expect(findListing(world, goods.goodsId)).toMatchObject({ stock })
  }
  expect((await ask(seller, 'releaseList.getViewEditGoodsInfoDetail', { path })).data.stock).toBe(3)
})

test('what is given away is paid for at once', async () => {
  // With a price of 0 and no freight the sum is 0, so the order skips wait_pay and no cashier is
  // opened.
  const goods = Object.assign(goodsOf(seller), { salePrice: 0, freightPaymentPrice: null })
  expect(await stateOf(await place(await formFor(goods)))).toBe('wait_delivery')
})
