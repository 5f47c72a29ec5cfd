/*
 * Plays after-sales cases through the answers, from the application to refund, exchange or the
 * platform's decision. Each test gets a buyer in a new world, so cases opened in one don't show in
 * another. The helpers find an order without cases, upload a photo and build an application that
 * should be accepted, which the tests then alter. Steps of the other side happen when moveTime
 * moves the world's clock, or are forced with takeStep.
 */
import { beforeEach, expect, test } from 'vitest'
import type { AftersalesApplyRequest, AftersalesFilter } from '../../src/api/records/aftersales'
import { SellerType } from '../../src/api/records/seller'
import type { Buyer } from '../buyer'
import { day, hour, moveTime } from '../clock'
import { ask, buyerOf, newWorld } from '../testing'
import { takeStep } from '../trade/caseLife'
import { casesOf, hasCases } from '../trade/cases'
import { ordersOf } from '../trade/orderBook'

let buyer: Buyer
// The void keeps the hook from returning the assigned buyer to Vitest.
beforeEach(() => void (buyer = buyerOf(newWorld())))

/**
 * Gives the first fitting order, and so the same one until a case is opened for it. The conditions
 * must hold together, since the default application asks for an exchange.
 */
const finishedOrder = () =>
  ordersOf(buyer)
    .flatMap(({ orders }) => orders)
    .find(
      order =>
        order.status === 25 &&
        order.shop.sellerType === SellerType.factory &&
        order.type === 1 &&
        !hasCases(order),
    )!

async function photo() {
  // The file has to be uploaded by the same buyer, as an application with an unknown photo id is
  // refused.
  const file = { field: 'file', name: 'photo.jpg', type: 'image/jpeg', content: Buffer.from('photo') }
  return (await ask(
    buyer,
    'annexUpload' as never,
    { files: [file], path: ['aftersales_order'] } as never,
  )) as {
    data: { id: number }
  }
}

/** What the app sends for some units of the first goods of an order. */
async function application(change: Partial<AftersalesApplyRequest> = {}): Promise<AftersalesApplyRequest> {
  const { id, no } = finishedOrder()
  // The first claimable line is taken with its whole remaining count and its highest refund, so
  // the amount of the application equals the sum over its goods. A test that overrides one of them
  // has to keep the other in step.
  const [line] = (await ask(buyer, 'order.allowApplyAftersalesGoods', { path: [String(id)] })).data
  const { goodsId, goodsSkuId, afterSalesAbleCount, buyerMaxRefundableAmount, buyerMaxReturnBeanCount } = line
  return {
    orderId: id,
    orderNo: no,
    aftersalesType: '7',
    aftersalesApplyReason: '1',
    applyRemark: '外壳裂了',
    applyAmount: buyerMaxRefundableAmount,
    returnBeanCount: buyerMaxReturnBeanCount,
    aftersalesGoodsList: [
      { goodsId, goodsSkuId, goodsCount: String(afterSalesAbleCount), applyAmount: buyerMaxRefundableAmount },
    ],
    annexIdList: [(await photo()).data.id],
    ...change,
  }
}

test('an exchange goes from the application to the receipt of other goods', async () => {
  const body = await application()
  expect((await ask(buyer, 'order.create', { body })).data.code).toBe('1')
  // The newest case comes first, so this is the one just opened.
  const [item] = casesOf(buyer)
  // Receipt can't be confirmed while the seller has sent nothing; the refusal must leave the case
  // where it was, since the test carries on with it.
  await expect(
    ask(buyer, 'aftersales.buyerAftersaleExchangeSign', { body: { orderAftersalesNo: item.no } }),
  ).rejects.toThrow('售后单状态已变化')

  // Within this hour the seller approves the application, without which the goods couldn't be sent
  // back.
  await moveTime(buyer.world, hour)
  const annexIds = [(await photo()).data.id]
  const parcel = {
    packageSort: 1,
    sendGoodsWay: '2' as const,
    logisticsCompanyNo: 'ZT1',
    logisticsCompany: '中通',
    annexIdForLogisticsList: annexIds,
    annexIdForGoodsList: annexIds,
  }
  const sendBack = (directDeliveryLogistics: (typeof parcel)[]) =>
    ask(buyer, 'aftersales.buyerDeliveryReturnGoods', {
      body: { orderAftersalesId: item.id, directDeliveryLogistics },
    })
  // A parcel without a photo of the goods is refused before the case moves on, so the complete
  // parcel can still be sent with the next call.
  await expect(sendBack([{ ...parcel, annexIdForGoodsList: [] }])).rejects.toThrow('请上传邮寄宝贝照片')
  await sendBack([parcel])
  // Two days are enough for the seller to send the other goods, which the buyer then signs for.
  await moveTime(buyer.world, 2 * day)
  await ask(buyer, 'aftersales.buyerAftersaleExchangeSign', { body: { orderAftersalesNo: item.no } })
  const path = [String(item.id)]
  expect((await ask(buyer, 'order.aftersalesdetail', { path })).data).toMatchObject({
    buyerAftersalesOrderStatus: '15',
    buyerAftersalesOrderStatusDetail: '15',
  })
  // The record runs from the newest entry to the oldest, so the list reads backwards from FINISH
  // to CREATE.
  expect(
    (await ask(buyer, 'order.getAfterSalesRecord', { path })).data.map(entry => entry.operationAction),
  ).toEqual(['FINISH', 'SELLER_DELIVERY', 'BUYER_DELIVERY', 'SELLER_CHECK_PASS', 'CREATE'])
})

// The changes are laid over an application that would pass, so the message belongs to the change.
// The last row also sets the amount to 0, which fits an empty list of goods; otherwise the amount
// might be what is refused.
test.each<[Partial<AftersalesApplyRequest>, string]>([
  [{ aftersalesType: '4' }, '该订单不支持此售后类型'],
  [{ annexIdList: [1] }, '照片已失效，请重新上传'],
  [{ applyAmount: 0.01 }, '申请金额与商品不符'],
  [{ returnBeanCount: 1_000_000 }, '退回Kelbo超过可退数量'],
  [{ aftersalesGoodsList: [], applyAmount: 0 }, '请选择售后商品'],
])('an application with %o is refused: %s', async (change, msg) => {
  const before = casesOf(buyer).length
  // The refusal arrives as data with code 0 and not as a thrown error, which is why toEqual is
  // used here and not rejects.
  expect((await ask(buyer, 'order.create', { body: await application(change) })).data).toEqual({
    code: '0',
    msg,
  })
  expect(casesOf(buyer)).toHaveLength(before)
})

// The numbers are places in the list of claimable goods, in the order in which the application
// names them.
test.each([
  ['the dearer line', [0]],
  ['the cheaper one', [1]],
  ['both, the cheaper one first', [1, 0]],
])('of a specification that was bought at two prices, %s can be complained of', async (_, places) => {
  const order = finishedOrder()
  const [line] = order.lines
  // Both lines have the same goods and specification, and the first cost twice as much. Their ids
  // can't tell them apart, so the claimed amount has to.
  order.lines = [{ ...line, paid: line.paid * 2 }, line]
  const { data } = await ask(buyer, 'order.allowApplyAftersalesGoods', { path: [String(order.id)] })
  const aftersalesGoodsList = places.map(place => {
    const { goodsId, goodsSkuId, goodsCount, buyerMaxRefundableAmount: applyAmount } = data[place]
    return { goodsId, goodsSkuId, goodsCount, applyAmount }
  })
  const applyAmount = aftersalesGoodsList.reduce((sum, goods) => sum + goods.applyAmount, 0)
  const body = await application({ aftersalesGoodsList, applyAmount, returnBeanCount: 0 })
  expect((await ask(buyer, 'order.create', { body })).data).toMatchObject({ code: '1' })
  // Claims keep a reference to the order's own line, so indexOf finds it by identity. For [1, 0]
  // the cheaper line must come first; handing out lines simply in their own order would give [0,
  // 1].
  expect(casesOf(buyer)[0].lines.map(claim => order.lines.indexOf(claim.line))).toEqual(places)
})

test('a complaint about a big order reaches each of its shops, or none', async () => {
  // A big order holds several orders, one for each shop. All of them must be finished and without
  // cases, or the complaint as a whole couldn't succeed.
  const big = ordersOf(buyer).find(
    ({ orders }) =>
      orders.length > 1 && orders.every(order => order.status === 25 && order.type === 1 && !hasCases(order)),
  )!
  const { data: goods } = await ask(buyer, 'order.allowApplyAftersalesGoods', { path: [String(big.id)] })
  // Takes the first line of each shop's order, so that the complaint touches every shop.
  const claimed = big.orders.map(({ lines: [{ sku }] }) =>
    goods.find(item => item.goodsSkuId === sku.goodsSkuId)!,
  )
  // One unit for 1 is claimed from each shop, so the total equals the number of claims: 2 for two
  // shops.
  const change = {
    orderId: big.id,
    aftersalesType: '1' as const,
    returnBeanCount: 0,
    applyAmount: claimed.length,
    aftersalesGoodsList: claimed.map(({ goodsId, goodsSkuId }) => ({
      goodsId,
      goodsSkuId,
      goodsCount: 1,
      applyAmount: 1,
    })),
  }
  const before = casesOf(buyer).length
  // The copy must be deep, because the count is changed inside a nested object and the untouched
  // change is sent afterwards.
  const tooMany = structuredClone(change)
  // Only the last claim is impossible. The claims before it are in order, so a case left behind by
  // them would show up in the count below.
  tooMany.aftersalesGoodsList.at(-1)!.goodsCount = 1_000_000
  expect((await ask(buyer, 'order.create', { body: await application(tooMany) })).data.code).toBe('0')
  expect(casesOf(buyer)).toHaveLength(before)
  expect((await ask(buyer, 'order.create', { body: await application(change) })).data.code).toBe('1')
  expect(casesOf(buyer)).toHaveLength(before + big.orders.length)
})

/**
 * Gives the ids of the cases found. The status is null unless the filter names one, and the large
 * page keeps matches from falling onto a second page.
 */
const find = async (filter: AftersalesFilter) => {
  const body = { buyerAftersalesOrderStatus: null, ...filter }
  const { rows } = await ask(buyer, 'order.aftersales', { body, query: { pageSize: '100' } })
  return rows.map(({ orderAftersalesId }) => orderAftersalesId)
}

test('cases are found by all that the filter offers', async () => {
  const item = casesOf(buyer).find(({ type }) => type === 7)!
  const { goods } = item.lines[0].line
  // Every field fits the same case. The title is given as four characters from its inside, so a
  // match at the start or of the whole title wouldn't do.
  const filter: AftersalesFilter = {
    createTimeStart: '2020-01-01',
    createTimeEnd: '2120-01-01',
    aftersalesType: '7',
    goodsTitle: goods.title.slice(1, 5),
    goodsSpuCode: goods.spuCode,
    orderNo: item.order.no,
    orderAftersalesNo: item.no,
    serviceProviderName: '永康',
  }
  expect(await find(filter)).toEqual([item.id])
  const others: AftersalesFilter = {
    createTimeStart: '2120-01-01',
    createTimeEnd: '2020-01-01',
    aftersalesType: '1',
    goodsTitle: '没有',
    goodsSpuCode: '没有',
    orderNo: '没有',
    orderAftersalesNo: '没有',
    serviceProviderName: '唐山',
  }
  // One field at a time is made wrong while the other seven still fit. A field that the search
  // ignored would let the case through and fail here.
  for (const [field, value] of Object.entries(others))
    expect(await find({ ...filter, [field]: value })).toEqual([])
})

test('an order and its cases stay with the service centre that the buyer had then', async () => {
  const [item] = casesOf(buyer)
  // Collects the centre's name and number from the order's detail, and the number again from the
  // order list, as the two replies are put together separately.
  const told = async () => {
    const { id, no } = item.order
    const { data } = await ask(buyer, 'order.orderDetail', { path: [String(id)] })
    const { rows } = await ask(buyer, 'order.getBuyerOrderInventedList', { body: { orderNo: no } })
    const [{ serviceProviderMobile }] = rows[0].inventedShopListDtos
    return [data.serviceProviderName, data.serviceProviderMobile, serviceProviderMobile]
  }
  // Must be read before the buyer changes centres, as it is what the later replies are compared
  // with.
  const before = [await told(), await find({ serviceProviderName: '永康' })]
  await ask(buyer, 'index.updateBuyerForServiceProvider', { query: { serviceProviderId: '502' } })
  expect([await told(), await find({ serviceProviderName: '永康' })]).toEqual(before)
})

test('a refund is told once it has come back', async () => {
  const item = casesOf(buyer).find(({ type, state }) => type === 1 && state === 10)!
  const detail = async () => (await ask(buyer, 'order.aftersalesdetail', { path: [String(item.id)] })).data
  // In state 10 the refund is agreed but not yet paid back, so the amount is still zero.
  expect(await detail()).toMatchObject({ realRefundAmount: '0.00', platformCheckDate: '' })
  takeStep(item, 'finish')
  const { realRefundAmount, applyAmount } = await detail()
  expect(realRefundAmount).toBe(applyAmount)
})

test('a refused case can be brought before the platform once, by its buyer', async () => {
  // Both are fetched from the same world as the buyer, or they wouldn't share its cases.
  const [member, stranger] = ['13800000004', '13800000002'].map(mobile => buyerOf(buyer.world, mobile))
  const item = casesOf(member).find(({ state }) => state === 7)!
  const body = { orderAfterSalesId: item.id, remark: '' }
  // The two refusals differ: a stranger can't find the case at all, while the buyer can see the
  // member's case but may not act on it.
  await expect(ask(stranger, 'order.addPlatformIntervention', { body })).rejects.toThrow('售后单不存在')
  await expect(ask(buyer, 'order.addPlatformIntervention', { body })).rejects.toThrow('由其本人处理')
  await ask(member, 'order.addPlatformIntervention', { body })
  // The first request has already moved the case on, so a repeat no longer fits its state.
  await expect(ask(member, 'order.addPlatformIntervention', { body })).rejects.toThrow(
    '当前状态不支持平台介入',
  )
  await moveTime(buyer.world, day)
  expect([item.state, item.entries[0].action]).toEqual([10, 'PLATFORM_APPROVED'])
  // takeStep throws at once and returns no promise, hence the function around it. An approved case
  // can't be approved again.
  expect(() => takeStep(item, 'approve')).toThrow('售后单状态已变化')
})
