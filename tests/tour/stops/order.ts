/*
 * Takes orders from confirmation through payment and delivery to after-sales. Most queries are
 * functions, as ids of orders and cases are known only to the running sandbox; `openStop` calls
 * them after `prepare` and before it opens the page. `orderIn` and `caseIn` build such functions
 * for a state, and the other helpers reshape what these find into the values that a page takes.
 * All of them ask for the same buyer, by mobile.
 */
import type { RunningSandbox } from '../../../sandbox'
import { findGoods } from '../../../sandbox/seed/catalogue'
import { examples } from '../../../sandbox/seed/examples'
import { seededLists } from '../../../sandbox/seed/purchaseLists'
import { AftersalesStage, AftersalesType } from '../../../src/api/records/aftersales'
import { BuyerOrderStatus } from '../../../src/api/records/order'
import { SellerType } from '../../../src/api/records/seller'
import type { Stop } from '../stops'

/**
 * Takes the first order that is still to be paid. With none left, the destructuring throws and the
 * stop fails before its page opens.
 */
const unpaidOrder = async (sandbox: RunningSandbox) => {
  const [{ orderNo, orderId }] = await sandbox.ordersToPay({ mobile: '13800000001' })
  return { orderNo, orderId }
}

/**
 * Hands over the numbers of all unpaid orders at once. With none, the list is empty and nothing
 * throws, unlike in `unpaidOrder`.
 */
const unpaidOrders = async (sandbox: RunningSandbox) => {
  const orders = await sandbox.ordersToPay({ mobile: '13800000001' })
  return { orderNumList: orders.map(({ shopOrderNo }) => shopOrderNo) }
}

/** The newest order in a state. */
const orderIn =
  (status: BuyerOrderStatus, sellerType = SellerType.factory) =>
  (sandbox: RunningSandbox) =>
    sandbox.findOrder({ mobile: '13800000001', status, sellerType })

/**
 * Finds a factory's order first, then passes on its `wholeId` under the name `orderId`, so the
 * page gets the whole and not the part.
 */
const bigOrderIn = (status: BuyerOrderStatus) => async (sandbox: RunningSandbox) => ({
  orderId: (await orderIn(status)(sandbox)).wholeId,
})

/** The smallest quantities of a factory's goods and of one with gifts. */
const boughtNow = {
  data: [examples.ofFactory, examples.bothKindsOfGift].map(({ goodsId, skus: [sku] }) => ({
    goodsId,
    goodsSkuId: sku.goodsSkuId,
    goodsCount: sku.startWholesale,
  })),
}

/**
 * Renames `orderId` to `id`, as the pages of an order's goods take it.
 */
const goodsOf = (status: BuyerOrderStatus) => async (sandbox: RunningSandbox) => {
  const { orderId, orderNo } = await orderIn(status)(sandbox)
  return { id: orderId, orderNo }
}

/** A line of the purchase list, as the confirmation page names it. */
function listedGoods() {
  // The last two digits of a SKU's id are cut off to get the goods: 1234502 would give 12345. The
  // id of the cart joins 1001 and the shop, so shop 3001 gives 10,010,000 + 3001 = 10,013,001.
  // This stays unambiguous while shops have ids below 10,000.
  const [{ goodsSkuId }] = seededLists[1001]
  const { goodsId, shop } = findGoods(Math.floor(goodsSkuId / 100))!
  return { shoppingCartId: 1001 * 10_000 + shop.id, goodsList: [{ goodsId, goodsSkuId }] }
}

/**
 * The page takes its values wrapped in `options`, not side by side.
 */
const orderedGoods = async (sandbox: RunningSandbox) => {
  const { orderId, goodsId, goodsSkuId } = await orderIn(BuyerOrderStatus.completed)(sandbox)
  return { options: { orderId, goodsId, goodsSkuId } }
}

/** The newest after-sales case of a type in a state. */
const caseIn =
  (type: AftersalesType, state: AftersalesStage, sellerType = SellerType.factory) =>
  (sandbox: RunningSandbox) =>
    sandbox.findCase({ mobile: '13800000001', type, state, sellerType })

export const stops: Stop[] = [
  { path: '/pages/module/order/confirm', query: boughtNow },
  {
    path: '/pages/module/order/confirm',
    showing: 'ways to send',
    query: boughtNow,
    show: page => page.getByText('配送服务').first().tap(),
  },
  {
    path: '/pages/module/order/confirm',
    showing: 'coupons',
    query: boughtNow,
    // Both the exact text and `last` are needed to single out one of several matches.
    show: page => page.getByText('优惠券', { exact: true }).last().tap(),
  },
  {
    path: '/pages/module/order/confirm',
    showing: 'the number of Kelbo',
    query: boughtNow,
    show: page => page.getByText('Kelbo', { exact: true }).tap(),
  },
  { path: '/pages/module/order/cashier', query: unpaidOrder },
  {
    path: '/pages/module/order/cashier',
    showing: 'a payment under way',
    query: unpaidOrder,
    // Chooses the way to pay, confirms, and stops when 立即支付 is there. It isn't tapped, so the
    // payment stays under way.
    show: async page => {
      await page.getByText('微信支付').tap()
      await page.getByText('确认支付').tap()
      await page.getByText('立即支付').waitFor()
    },
  },
  { path: '/pages/module/order/biiOrderDetails', query: bigOrderIn(BuyerOrderStatus.unpaid) },
  {
    path: '/pages/module/order/biiOrderDetails',
    showing: 'a cancelled order',
    query: bigOrderIn(BuyerOrderStatus.cancelled),
    // Nothing is tapped; the wait makes sure that the cancelled order has been drawn.
    show: page => page.getByText('再次购买').waitFor(),
  },
  { path: '/pages/module/order/orderDetails', query: orderIn(BuyerOrderStatus.unpaid) },
  {
    path: '/pages/module/order/orderDetails',
    showing: 'how parcels were sent',
    query: orderIn(BuyerOrderStatus.shipped),
    show: page => page.getByText('查看物流').tap(),
  },
  {
    path: '/pages/module/order/orderDetails',
    showing: 'a refund',
    query: orderIn(BuyerOrderStatus.paid),
    // Asks for a paid order, where `orderDetails` above opens an unpaid and a shipped one.
    show: page => page.getByText('申请退款').tap(),
  },
  {
    path: '/pages/module/order/orderDetails',
    showing: 'whom to call',
    query: orderIn(BuyerOrderStatus.completed, SellerType.local),
    // Passes `SellerType.local`, as `orderIn` would otherwise look for a factory's order.
    show: page => page.getByText('申请售后').last().tap(),
  },
  { path: '/pages/module/order/goods', query: goodsOf(BuyerOrderStatus.completed) },
  { path: '/pages/module/order/goods-unpay', query: listedGoods() },
  { path: '/pages/module/order/goodsSnapshoot', query: goodsOf(BuyerOrderStatus.completed) },
  { path: '/pages/module/order/transaction', query: orderedGoods },
  { path: '/pages/module/order/mergeCashier', query: unpaidOrders },
  {
    path: '/pages/module/order/order',
    showing: 'what several orders come to',
    query: { index: 1 },
    // An order is ticked before 合并付款 is tapped. The stop ends at 继续付款 without tapping it, so no
    // payment is begun.
    async show(page) {
      await page.getByRole('checkbox').first().tap()
      await page.getByText('合并付款').tap()
      await page.getByText('继续付款').waitFor()
    },
  },
  { path: '/pages/module/order/postSales/apply', query: orderIn(BuyerOrderStatus.completed) },
  {
    path: '/pages/module/order/postSales/apply',
    showing: 'the goods to choose from',
    query: orderIn(BuyerOrderStatus.completed),
    // Opens the choice of goods first, since 全选 belongs to it.
    async show(page) {
      await page.getByText('请选择售后商品').tap()
      await page.getByText('全选').tap()
    },
  },
  {
    path: '/pages/module/order/postSales/details',
    query: caseIn(AftersalesType.exchange, AftersalesStage.toBeReceived),
  },
  {
    path: '/pages/module/order/postSales/details',
    showing: 'how goods are sent back',
    query: caseIn(AftersalesType.exchange, AftersalesStage.beingHandled),
    // Needs a case in the state `beingHandled`; the exchange above, still `toBeReceived`, is
    // opened without this step.
    show: page => page.getByText('去返货').tap(),
  },
  {
    path: '/pages/module/order/postSales/details',
    showing: 'an appeal to the platform',
    query: caseIn(AftersalesType.return, AftersalesStage.refused),
    show: page => page.getByText('平台介入').tap(),
  },
  {
    path: '/pages/module/order/postSales/aftersale-record',
    // `caseIn` returns a function, hence the second call with the sandbox. The process type comes
    // after the spread, so 0 wins over a value of that name in the case.
    query: async sandbox => ({
      ...(await caseIn(AftersalesType.exchange, AftersalesStage.finished)(sandbox)),
      aftersalesProcessType: 0,
    }),
  },
  {
    path: '/pages/module/order/postSales/goods-aftersale',
    query: caseIn(AftersalesType.exchange, AftersalesStage.finished),
  },
  { path: '/pages/module/order/pay-result', query: unpaidOrder },
]
