import type { RunningSandbox } from '../../sandbox'
import type { CallKey } from '../../sandbox/answer'
import { firstMessages } from '../../sandbox/messages'
import { personPicture } from '../../sandbox/pictures'
import { seededAddresses } from '../../sandbox/seed/addresses'
import { usedExamples } from '../../sandbox/secondhand/examples'
import { businessTips } from '../../sandbox/seed/businessTips'
import { goodsCollections, shopCollections, systemActivities } from '../../sandbox/seed/collections'
import { examples } from '../../sandbox/seed/examples'
import { findGoods } from '../../sandbox/seed/catalogue'
import { helpTypes } from '../../sandbox/seed/help'
import { purchaseProgress } from '../../sandbox/seed/purchaseActivities'
import { seededLists } from '../../sandbox/seed/purchaseLists'
import { findShop, shopImage } from '../../sandbox/seed/shops'
import { exampleShops } from '../../sandbox/seed/shopTrees'
import { buyerOf, newWorld } from '../../sandbox/testing'
import { runningActivities } from '../../sandbox/trade/purchaseActivities'
import { AftersalesStage, AftersalesType } from '../../src/api/records/aftersales'
import { BuyerOrderStatus } from '../../src/api/records/order'
import type { SecondhandOrderStatus } from '../../src/api/records/secondhand'
import { SellerType } from '../../src/api/records/seller'
import { pages } from '../../src/pages'
import { fillTiers } from '../../src/pages/module/me/activeprocess/tierFills'
import type { PagePath, PageValues } from '../../src/shell'
import type { Screen } from './screen'

/** What the tour looks at: a page, or something that opens on it. */
export type Stop = { [Path in PagePath]: StopAt<Path> }[PagePath]

interface StopAt<Path extends PagePath> {
  path: Path
  /** The values that the page is opened with. Some only the sandbox knows. */
  query?: PageValues[Path] | ((sandbox: RunningSandbox) => Promise<PageValues[Path]>)
  /** Something on it turns for ever. */
  turns?: boolean
  /** It has no text, as what it is there for is missing here. */
  empty?: boolean
  /** Names what opens on the page, such as an overlay window or a pop-up. */
  showing?: string
  /** The call that the back end refuses here, by its own rules. */
  refused?: CallKey
  /** Turns the sandbox's switches before the page opens. */
  prepare?: (sandbox: RunningSandbox) => Promise<unknown>
  /** Opens what is to be seen, as a user does. */
  show?: (page: Screen) => Promise<unknown>
}

const showAccount = async (page: Screen) => {
  await page.getByText('下一步').tap()
  await page.getByText('线上认证2').waitFor()
  await page.getByText('下一步').tap()
}

const unpaidOrder = async (sandbox: RunningSandbox) => {
  const [{ orderNo, orderId }] = await sandbox.ordersToPay({ mobile: '13800000001' })
  return { orderNo, orderId }
}

const unpaidOrders = async (sandbox: RunningSandbox) => {
  const orders = await sandbox.ordersToPay({ mobile: '13800000001' })
  return { orderNumList: orders.map(({ shopOrderNo }) => shopOrderNo) }
}

/** The newest order of the second-hand market in a state. */
const usedOrderIn =
  (side: 'bought' | 'sold', status: SecondhandOrderStatus) => async (sandbox: RunningSandbox) => {
    const { id } = await sandbox.findUsedOrder({ mobile: '13800000001', side, status })
    return { id }
  }

const unpaidUsedOrder = async (sandbox: RunningSandbox) => {
  const wanted = { mobile: '13800000001', side: 'bought', status: 'wait_pay' } as const
  const { id: orderId, orderNo } = await sandbox.findUsedOrder(wanted)
  return { orderId, orderNo }
}

/** The newest order in a state. */
const orderIn =
  (status: BuyerOrderStatus, sellerType = SellerType.factory) =>
  (sandbox: RunningSandbox) =>
    sandbox.findOrder({ mobile: '13800000001', status, sellerType })

/** A system activity, as a banner leads to it. */
const activity = (place: number) => {
  const { id, name } = systemActivities[place]
  return { activityId: id, sourceType: 'banner', id, name, itemId: id }
}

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

const goodsOf = (status: BuyerOrderStatus) => async (sandbox: RunningSandbox) => {
  const { orderId, orderNo } = await orderIn(status)(sandbox)
  return { id: orderId, orderNo }
}

/** A line of the purchase list, as the confirmation page names it. */
function listedGoods() {
  const [{ goodsSkuId }] = seededLists[1001]
  const { goodsId, shop } = findGoods(Math.floor(goodsSkuId / 100))!
  return { shoppingCartId: 1001 * 10_000 + shop.id, goodsList: [{ goodsId, goodsSkuId }] }
}

const orderedGoods = async (sandbox: RunningSandbox) => {
  const { orderId, goodsId, goodsSkuId } = await orderIn(BuyerOrderStatus.completed)(sandbox)
  return { options: { orderId, goodsId, goodsSkuId } }
}

const largeMarket = { activityId: 601 }
const street = { comprehensiveId: 601, streetId: 6011, streetName: '手动工具街' }
const screwdrivers = { item: { goodsCategoryId: 10101 } }

/** The newest after-sales case of a type in a state. */
const caseIn =
  (type: AftersalesType, state: AftersalesStage, sellerType = SellerType.factory) =>
  (sandbox: RunningSandbox) =>
    sandbox.findCase({ mobile: '13800000001', type, state, sellerType })

/** A seller whom the buyer has written to, and ordered from. */
const shop = findShop(3001)!
const seller = { sellerId: shop.id, sellerNo: shop.name, avatarUrl: shopImage(shop) }

/** A show that is about to begin. */
const announced = {
  activityId: 902,
  avatar: personPicture(4),
  activityBeginDate: '2099-01-01 20:00:00',
  countDownSeconds: 0,
  activityDescription: '新款无刷电钻、角磨机第一次开播，前五十单送钻头',
}

async function openLiveGoods(page: Screen) {
  await page.getByText('商品', { exact: true }).tap()
  await page.getByText('立即抢购').first().waitFor()
}

const searchFor = (words: string) => async (page: Screen) => {
  await page.locator('[type=search]').fill(words)
  await page.locator('.search-field > button').tap()
}

const { goodsId, title, price: shopPrice, images, spuCode } = examples.ofFactory
/** A goods as its own page hands it to the customer service. */
const askedAbout = { goodsId, title, shopPrice, imageUrl: images[0], spuCode }

const forwarded = {
  contentData: { recordId: 1, recordType: 0, recordContent: '有没有16的？顾客在店里等', ts: '' },
  buyerInfo: seller,
} as const

/** The chat that holds messages of every kind. */
const talk = { path: '/pages/module/communication/chat-window', query: seller } as const

const home = '/pages/module/index/index'
const close = (page: Screen, window: string) =>
  page.locator(`[aria-label="${window}"] [aria-label="关闭"]`).tap()

async function giveGifts(sandbox: RunningSandbox) {
  await sandbox.homePopups({ gifts: true })
  await sandbox.welcome({ mobile: '13800000001' })
}

/** Pages that need values, and what opens on pages. A page that needs nothing joins the tour by itself. */
const special: Stop[] = [
  { path: '/norvane-df/pages/init', empty: true },
  { path: '/norvane-df/pages/webview', empty: true },
  {
    path: '/pages/example/filter',
    showing: 'the choice of an item',
    show: page => page.getByText('申请原因').last().tap(),
  },
  {
    path: '/pages/example/plus-ability',
    showing: 'the drawer',
    async show(page) {
      await page.locator('.page:not(.covered) main').evaluate(area => {
        const wipe = (name: string, clientX: number) =>
          area.dispatchEvent(
            Object.assign(new Event(name), { touches: [{ clientX }], changedTouches: [{ clientX }] }),
          )
        wipe('touchstart', 10)
        wipe('touchend', 90)
      })
      await page.getByText('保证金管理').waitFor()
    },
  },
  {
    path: '/pages/example/plus-ability',
    showing: 'the test window',
    show: page => page.getByText('打开测试窗').tap(),
  },
  { path: '/pages/example/scan-code', showing: 'the scanner', show: page => page.getByText('scanH5').tap() },
  { path: '/pages/example/sign-demo', query: { src: shopImage(shop) } },
  {
    path: '/pages/example/payment',
    showing: 'the cashier',
    show: page => page.getByText('支付宝支付').tap(),
  },
  {
    path: home,
    showing: 'Kelbo for a new buyer',
    prepare: giveGifts,
    show: page => page.getByText('奖励').waitFor(),
  },
  {
    path: home,
    showing: 'coupons for a new buyer',
    prepare: giveGifts,
    show: page => close(page, '新人大礼'),
  },
  {
    path: home,
    showing: 'offered coupons',
    prepare: giveGifts,
    async show(page) {
      await close(page, '新人大礼')
      await close(page, '新人红包')
    },
  },
  {
    path: home,
    showing: 'an advert',
    prepare: sandbox => sandbox.homePopups({ advert: true }),
    show: page => page.locator('[aria-label="广告"] img').waitFor(),
  },
  {
    path: home,
    showing: 'the purchase progress',
    prepare: sandbox => sandbox.homePopups({ progress: true }),
    show: page => page.locator('[aria-label="活动进度"] .title').waitFor(),
  },
  {
    path: '/pages/module/me/activeprocess/activeprocess',
    showing: 'no activities',
    prepare: sandbox => sandbox.fail({ key: 'bill.getActivityProcess', how: 'nothing found' }),
    show: page => page.getByText('还没有活动哦').waitFor(),
  },
  {
    path: '/pages/module/me/activeprocess/activeProcessdDetail',
    query: { activity: fillTiers(runningActivities(buyerOf(newWorld()))[0]) },
  },
  { path: '/pages/module/me/activeprocess/activityrule', query: { id: purchaseProgress.id } },
  {
    path: '/pages/module/commodity/goods-Specifications',
    query: { id: examples.memberPrice.goodsId },
  },
  { path: '/pages/module/commodity/goods-detail', query: { id: examples.special.goodsId } },
  talk,
  { ...talk, showing: 'a short talk', query: { ...seller, sellerId: 3901, sellerNo: '城西老王五金' } },
  {
    ...talk,
    showing: 'what can be done with a message',
    async show(page) {
      // Any but this finger would be lifted at once.
      await page
        .getByText('这个坏了，有没有一样的？')
        .last()
        .evaluate(text => text.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true })))
      await page.getByText('复制').waitFor()
    },
  },
  {
    ...talk,
    showing: 'an answer',
    async show(page) {
      await page
        .locator('.bubble')
        .last()
        .evaluate(text => text.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true })))
      await page.getByText('回复').tap()
    },
  },
  { ...talk, showing: 'emoji', show: page => page.getByLabel('表情').tap() },
  { ...talk, showing: 'the tools', show: page => page.getByLabel('更多功能').tap() },
  { ...talk, showing: 'the settings', show: page => page.getByLabel('聊天设置').tap() },
  { ...talk, showing: 'a long text', show: page => page.getByLabel('消息').fill('有没有16的？\n'.repeat(6)) },
  {
    ...talk,
    showing: 'the start of the chat',
    show: page => page.locator('.scroller[role=log]').evaluate(list => list.scrollTo(0, -1e6)),
  },
  {
    ...talk,
    showing: 'an order to send',
    query: async sandbox => {
      const { orderId } = await orderIn(BuyerOrderStatus.completed)(sandbox)
      return { orderId, sellerId: 3001 }
    },
  },
  { path: '/pages/module/communication/retransmission', query: forwarded },
  { path: '/pages/module/customerService/index', showing: 'a goods to send', query: askedAbout },
  {
    path: '/pages/module/customerService/index',
    showing: 'how to reach the agent',
    query: { name: '客服0086' },
    show: page => page.getByText('客服电话/微信').tap(),
  },
  {
    path: '/pages/module/deepSeek/index',
    showing: 'goods in an answer',
    show: page => page.getByText('帮我推荐几个热卖的安全帽').tap(),
  },
  {
    path: '/pages/module/communication/retransmission',
    query: forwarded,
    showing: 'whom the message goes to',
    show: page => page.getByText('老陈杂品').tap(),
  },
  {
    path: '/pages/module/commodity/goods-detail',
    showing: 'a deleted goods',
    query: { id: examples.deleted.goodsId },
    refused: 'bill.detail',
  },
  {
    path: '/pages/module/commodity/goods-detail',
    showing: 'a goods off sale',
    query: { id: examples.offSale.goodsId },
  },
  {
    path: '/pages/module/commodity/goods-detail',
    showing: 'coupons',
    query: { id: examples.twelveCoupons.goodsId },
    async show(page) {
      await page.getByText('领券', { exact: true }).tap()
      await page.getByText('立即领取').first().waitFor()
    },
  },
  { path: '/pages/module/activity/collection/goods', query: { activityId: goodsCollections[0].id } },
  { path: '/pages/module/activity/collection/shops', query: { activityId: shopCollections[0].id } },
  { path: '/pages/module/systemactivity/activity', query: activity(0) },
  { path: '/pages/module/systemactivity/activity', showing: 'shops', query: activity(2) },
  { path: '/pages/module/activity/collection/compositeMarket', query: largeMarket },
  {
    path: '/pages/module/activity/collection/compositeMarket',
    showing: 'all streets',
    query: largeMarket,
    async show(page) {
      await page.locator('.page:not(.covered) .scroller').evaluate(area => area.scrollTo(0, 900))
      await page.locator('.sticky-bar').getByLabel('全部类目').tap()
    },
  },
  {
    path: '/pages/module/activity/collection/compositeMarket',
    showing: 'the filter',
    query: largeMarket,
    show: page => page.locator('.sort-bar').getByText('筛选').tap(),
  },
  { path: '/pages/module/activity/collection/brandSearch', query: largeMarket },
  { path: '/pages/module/activity/collection/street/index', query: { ...street, categoryId: 0 } },
  {
    path: '/pages/module/activity/collection/street/index',
    showing: 'a category',
    query: { ...street, categoryId: 10103 },
    show: page => page.locator('.sort-bar').getByText('分类').tap(),
  },
  { path: '/pages/module/classify/classList', query: screwdrivers },
  {
    path: '/pages/module/classify/classList',
    showing: 'the shops',
    query: screwdrivers,
    show: page => page.getByText('店铺', { exact: true }).tap(),
  },
  {
    path: '/pages/module/commodity/collectionGoods',
    query: {
      sellerId: examples.special.shop.id,
      imgUrl: examples.special.images[0],
      name: examples.special.title,
      price: examples.special.price,
      isSpecialOffer: true,
    },
  },
  { path: '/pages/module/shop/index', query: { id: examples.reductionOfGoods.shop.id } },
  {
    path: '/pages/module/shop/index',
    showing: 'the categories',
    query: { id: exampleShops.ofMarket.id },
    show: page => page.locator('.shop-tabs').getByText('分类').tap(),
  },
  {
    path: '/pages/module/shop/activityarea',
    query: { id: exampleShops.ofMarket.id, fullReduceFlag: 2 },
  },
  { path: '/pages/module/auth/mobile-verifycode', query: { phone: '13800000001' } },
  { path: '/pages/module/me/bill/help-list', query: { id: helpTypes[0].id } },
  { path: '/pages/module/me/bill/help-details', query: { id: helpTypes[0].articles[0].id } },
  { path: '/pages/module/system/business-sense-detail', query: { id: businessTips[0].id } },
  {
    path: '/pages/module/communication/search/client-search',
    showing: 'a seller',
    show: searchFor('五金'),
  },
  { path: '/pages/module/communication/search/chat-search', query: seller },
  {
    path: '/pages/module/communication/search/chat-search',
    query: seller,
    showing: 'what was found',
    show: searchFor('老板'),
  },
  { path: '/pages/module/communication/send-order', query: { data: seller } },
  {
    path: '/pages/module/communication/send-order',
    query: { data: seller },
    showing: 'the dates to choose',
    show: page => page.getByLabel('按日期筛选').tap(),
  },
  {
    path: '/pages/module/communication/send-order',
    query: { data: seller },
    showing: 'the question before sending',
    show: page => page.getByText('发送', { exact: true }).first().tap(),
  },
  { path: '/pages/module/communication/send-after-order', query: { data: seller } },
  {
    path: '/pages/module/me/me',
    showing: 'the phone numbers of the customer service',
    show: page => page.getByLabel('联系客服').tap(),
  },
  { path: '/pages/module/me/message/service-detail', query: { id: firstMessages.service } },
  { path: '/pages/module/me/message/system-detail', query: { id: firstMessages.system } },
  { path: '/pages/module/me/message/consult-detail', query: { id: firstMessages.guestbook } },
  {
    path: '/pages/module/me/bill/beans',
    showing: 'the purchase of Kelbo',
    show: page => page.getByText('兑换Kelbo').first().tap(),
  },
  {
    path: '/pages/module/me/sign-in',
    showing: 'the rules',
    // The first look of a day shows its reward.
    prepare: sandbox => sandbox.moveTime({ days: 1 }),
    async show(page) {
      await page.getByText('开心收下').tap()
      await page.getByText('活动规则').tap()
    },
  },
  { path: '/pages/module/familyAccount/detail', query: { id: 1004 } },
  { path: '/pages/module/familyAccount/untie', query: { mobile: '13800000004' } },
  { path: '/pages/module/me/real-name', query: { realName: '王建国', mobile: '13800000001' } },
  {
    path: '/pages/module/me/real-name',
    showing: 'the proof by a code',
    query: { realName: '王建国', mobile: '13800000001' },
    show: page => page.getByRole('button', { name: '修改真实姓名' }).tap(),
  },
  { path: '/pages/module/me/QRCode', query: { name: '王建国', mobile: '13800000001' } },
  { path: '/pages/module/vip/index', query: { id: 3 } },
  { path: '/pages/module/recommend/search-feedback', query: { searchWords: '冲击钻 20V 锂电' } },
  { path: '/pages/module/me/address/edit', query: { type: seededAddresses[1001][1] } },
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
    show: page => page.getByText('申请退款').tap(),
  },
  {
    path: '/pages/module/order/orderDetails',
    showing: 'whom to call',
    query: orderIn(BuyerOrderStatus.completed, SellerType.local),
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
  {
    path: '/pages/module/recommend/seckill',
    showing: 'the categories',
    show: page => page.locator('.search').getByText('分类').tap(),
  },
  {
    path: '/pages/module/recommend/search-input',
    showing: 'what somebody may be typing',
    async show(page) {
      await page.getByLabel('搜索词').fill('螺丝')
      await page.locator('.association-words').waitFor()
    },
  },
  {
    path: '/pages/module/factoryDelivery/index',
    showing: 'a category',
    async show(page) {
      await page.getByText('电动工具', { exact: true }).tap()
      await page.getByText('切割打磨', { exact: true }).tap()
    },
  },
  { path: '/pages/module/recommend/search-result', query: { words: '螺丝' } },
  {
    path: '/pages/module/recommend/search-result',
    showing: 'shops',
    query: { words: '罗丝' },
    async show(page) {
      await page.getByText('店铺', { exact: true }).tap()
      await page.getByText('进店').first().waitFor()
    },
  },
  {
    path: '/pages/module/recommend/search-result',
    showing: 'four columns of a category',
    query: { goodsCategoryId: 10100, name: '手动工具' },
    async show(page) {
      await page.getByLabel('列表，点击切换').tap()
      await page.getByLabel('两列，点击切换').tap()
    },
  },
  {
    path: '/pages/module/recommend/search-result',
    showing: 'no hits, and the regions',
    query: { words: '冰箱' },
    async show(page) {
      await page.getByText('抱歉，没有找到商品').waitFor()
      await page.getByText('综合', { exact: true }).tap()
    },
  },
  {
    path: '/pages/module/purchase/after-purchase',
    query: sandbox =>
      sandbox.findCase({
        mobile: '13800000001',
        type: AftersalesType.replenishment,
        state: AftersalesStage.finished,
      }),
  },
  {
    path: '/pages/module/purchase/goodsLog',
    showing: 'shops',
    show: page => page.getByText('常购店铺').tap(),
  },
  {
    path: '/pages/module/purchase/sameGoods',
    query: {
      rank3Id: examples.offSale.categoryIds[2],
      name: examples.offSale.title,
      imgUrl: examples.offSale.images[0],
      price: examples.offSale.price,
      type: 0,
    },
  },
  { path: '/pages/module/live/live', query: { activityId: 901 } },
  {
    path: '/pages/module/live/live',
    showing: 'what the buyer says',
    query: { activityId: 901 },
    show: page => page.getByText('说点什么...').tap(),
  },
  {
    path: '/pages/module/live/live',
    showing: 'that the anchor is away',
    query: { activityId: 903 },
    show: page => page.getByText('离开', { exact: true }).waitFor(),
  },
  {
    path: '/pages/module/live/live',
    showing: 'the goods',
    query: { activityId: 901 },
    show: openLiveGoods,
  },
  {
    path: '/pages/module/live/live',
    showing: 'quantities',
    query: { activityId: 901 },
    show: async page => {
      await openLiveGoods(page)
      await page.getByText('立即抢购').first().tap()
    },
  },
  ...['领优惠券', '领Kelbo', '抽奖'].map((benefit): Stop => ({
    path: '/pages/module/live/live',
    showing: benefit,
    query: { activityId: 901 },
    show: page => page.locator(`img[alt=${benefit}]`).first().tap(),
  })),
  { path: '/pages/module/raffle/instructions', query: { id: 701 } },
  { path: '/pages/module/raffle/prizePool', query: { id: 703 } },
  { path: '/pages/module/raffle/drawRecord', query: { id: 701 } },
  { path: '/pages/module/raffle/details', query: { id: 720 } },
  {
    path: '/pages/module/raffle/index',
    showing: 'a prize',
    prepare: sandbox => sandbox.nextPrize({ mobile: '13800000001', place: 1 }),
    show: async page => {
      await page.locator('.draw-button').first().tap()
      await page.locator('.draw-button img[alt=已中奖]').waitFor()
    },
  },
  {
    path: '/pages/module/lotteryDraw/lottery-draw',
    showing: 'what the buyer has won',
    show: page => page.getByText('我的记录').tap(),
  },
  {
    path: '/pages/module/lotteryDraw/lottery-draw',
    showing: 'a prize',
    prepare: sandbox => sandbox.nextPrize({ mobile: '13800000001', place: 1 }),
    show: async page => {
      await page.getByText('开始抽奖').tap()
      await page.getByText('再玩一次').waitFor()
    },
  },
  {
    path: '/pages/module/system/myCollection',
    showing: 'goods to delete',
    query: { tableIss: 1 },
    show: page => page.getByText('编辑').tap(),
  },
  {
    path: '/pages/system/security',
    showing: 'the filter',
    show: page => page.getByText('筛选').tap(),
  },
  {
    path: '/pages/system/system',
    showing: 'the news of a new version',
    prepare: sandbox => sandbox.announceUpdate({ version: '1.8.0' }),
    show: page => page.getByText('点击更新').tap(),
  },
  { path: '/pages/module/usedGoodsDetail/index', query: { goodsId: usedExamples.withVideo.goodsId } },
  {
    path: '/pages/module/usedGoodsDetail/index',
    showing: 'the end of the page',
    query: { goodsId: usedExamples.ofOther.goodsId },
    show: page =>
      page
        .getByText('更多')
        .last()
        .evaluate(end => end.scrollIntoView()),
  },
  {
    path: '/pages/module/usedGoodsDetail/index',
    showing: 'a goods that is sold',
    query: { goodsId: usedExamples.sold.goodsId },
  },
  {
    path: '/pages/module/usedGoodsDetail/index',
    showing: 'whom to call',
    query: { goodsId: usedExamples.ofOther.goodsId },
    show: page => page.getByText('联系卖家').tap(),
  },
  {
    path: '/pages/module/usedGoodsDetail/index',
    showing: 'the guide',
    query: { goodsId: usedExamples.ofOther.goodsId },
    show: page => page.getByText('交易指南', { exact: true }).tap(),
  },
  {
    path: '/pages/module/usedGoodsDetail/index',
    showing: 'what its seller can do',
    query: { goodsId: usedExamples.own.goodsId },
    show: page => page.getByText('管理').tap(),
  },
  {
    path: '/pages/module/usedAuth/apply',
    showing: 'what is missing',
    show: page => page.getByText('下一步').tap(),
  },
  {
    path: '/pages/module/usedAuth/apply',
    showing: 'the identity card of the last application',
    query: { update: 1 },
    show: page => page.getByText('下一步').tap(),
  },
  {
    path: '/pages/module/usedAuth/apply',
    showing: 'the account',
    query: { update: 1 },
    show: showAccount,
  },
  {
    path: '/pages/module/usedAuth/apply',
    showing: 'the banks',
    query: { update: 1 },
    async show(page) {
      await showAccount(page)
      await page.getByText('农业银行').tap()
    },
  },
  {
    path: '/pages/module/usedAuth/apply',
    showing: 'the branches',
    query: { update: 1 },
    async show(page) {
      await showAccount(page)
      await page.getByText('请输入关键字').tap()
      await page.locator('[placeholder="请输入关键字"]').fill('农村/永康')
      await page.getByLabel('搜索').tap()
    },
  },
  {
    path: '/pages/module/usedAuth/apply',
    showing: 'the disclaimer',
    query: { update: 1 },
    async show(page) {
      await showAccount(page)
      await page.getByText('请输入关键字').tap()
      await page.locator('[placeholder="请输入关键字"]').fill('农村/永康')
      await page.getByLabel('搜索').tap()
      await page.getByText('农村商业银行').first().tap()
      await page.getByText('提交').tap()
      await page.getByText('查阅并同意').waitFor()
    },
  },
  ...(['AUDITING', 'REJECTED', 'TO_BE_SIGNED', 'SIGNING'] as const).map((state): Stop => ({
    path: '/pages/module/usedAuth/result',
    showing: state,
    prepare: sandbox =>
      sandbox.moveApplication({ mobile: '13800000001', state, reason: '开户名称与经营者证件姓名不一致' }),
  })),
  {
    path: '/pages/module/usedAuth/result',
    showing: 'the code to sign with',
    prepare: sandbox => sandbox.moveApplication({ mobile: '13800000001', state: 'TO_BE_SIGNED' }),
    show: page => page.getByText('去签约').tap(),
  },
  {
    path: '/pages/module/usedReleaseGoods/goodsList',
    showing: 'what is off sale',
    show: page => page.getByText('下架', { exact: true }).last().tap(),
  },
  {
    path: '/pages/module/usedReleaseGoods/goodsList',
    showing: 'a new price',
    turns: true,
    show: page => page.getByText('降价').first().tap(),
  },
  { path: '/pages/module/usedReleaseGoods/search-result', query: { words: '一箱' } },
  {
    path: '/pages/module/usedReleaseGoods/search-result',
    showing: 'no hit',
    query: { words: '没有这个' },
  },
  {
    path: '/pages/module/usedReleaseGoods/publish',
    showing: 'a listing to change',
    query: { editFlag: true, goodsId: usedExamples.own.goodsId },
  },
  {
    path: '/pages/module/usedReleaseGoods/publish',
    showing: 'the categories',
    show: page => page.getByText('请选择', { exact: true }).last().tap(),
  },
  {
    path: '/pages/module/usedReleaseGoods/publish',
    showing: 'the price',
    turns: true,
    show: page => page.getByText('¥ 0.00').tap(),
  },
  {
    path: '/pages/module/usedReleaseGoods/publish',
    showing: 'the freight',
    turns: true,
    async show(page) {
      await page.getByText('邮寄（运费未填）').tap()
      await page.getByText('运费', { exact: true }).tap()
    },
  },
  { path: '/pages/module/usedReleaseGoods/detail', query: { goodsId: usedExamples.own.goodsId } },
  {
    path: '/pages/module/usedProperty/index',
    showing: 'a month without sales',
    async show(page) {
      await page.locator('.month').first().tap()
      await page.getByText(`${new Date().getFullYear() - 1}年`).tap()
      await page.getByText('确定').tap()
    },
  },
  {
    path: '/pages/module/usedSettings/updateMobile',
    showing: 'another number',
    show: page => page.getByText('更改联系电话').tap(),
  },
  { path: '/pages/module/usedSettings/editAddress', query: { id: seededAddresses[1001][0].id + 500 } },
  {
    path: '/pages/module/usedSettings/addressManagement',
    showing: 'what can be done with an address',
    show: page => page.getByText('管理').tap(),
  },
  { path: '/pages/module/usedConfirm/address', empty: true },
  { path: '/pages/module/usedConfirm/confirm', query: { id: usedExamples.several.goodsId } },
  {
    path: '/pages/module/usedConfirm/confirm',
    showing: 'the notice',
    query: { id: usedExamples.last.goodsId },
    show: page => page.getByText('确认购买').tap(),
  },
  { path: '/pages/module/usedPayment/payment', query: unpaidUsedOrder },
  {
    path: '/pages/module/usedPayment/payment',
    showing: 'the cashier',
    query: unpaidUsedOrder,
    show: page => page.getByText('确认支付').tap(),
  },
  {
    path: '/pages/module/usedBought/index',
    showing: 'what else can be done',
    show: page => page.getByText('更多', { exact: true }).first().tap(),
  },
  {
    path: '/pages/module/usedBought/index',
    showing: 'whom to call',
    show: page => page.getByText('联系卖家').first().tap(),
  },
  {
    path: '/pages/module/usedSold/index',
    showing: 'the new price',
    turns: true,
    show: page => page.getByText('改价').first().tap(),
  },
  { path: '/pages/module/usedBought/details', query: usedOrderIn('bought', 'wait_pay') },
  {
    path: '/pages/module/usedBought/details',
    showing: 'how an order was sent',
    query: usedOrderIn('bought', 'finished'),
    show: page => page.getByText('查看', { exact: true }).tap(),
  },
  { path: '/pages/module/usedSold/details', query: usedOrderIn('sold', 'wait_pay') },
  {
    path: '/pages/module/usedSold/details',
    showing: 'the form of a parcel',
    query: usedOrderIn('sold', 'wait_delivery'),
    async show(page) {
      await page.getByText('我已发货').tap()
      await page.getByText('物流', { exact: true }).tap()
    },
  },
  {
    path: '/pages/module/usedMine/fans',
    showing: 'what else can be done',
    show: page => page.getByLabel('的更多操作').first().tap(),
  },
  {
    path: '/pages/module/usedMine/enshrine',
    showing: 'favourites to tick',
    async show(page) {
      await page.getByText('失效宝贝').tap()
      await page.getByText('管理').tap()
    },
  },
  {
    path: '/pages/module/usedMine/failure',
    query: {
      item: {
        goodsId: usedExamples.offShelf.goodsId,
        goodsTitle: usedExamples.offShelf.title,
        goodsImageUrl: usedExamples.offShelf.media[0].accessUrl,
        salePrice: usedExamples.offShelf.salePrice,
        goodsTempStatus: 3,
        goodsTempSubStatus: 4,
      },
    },
  },
  {
    path: '/pages/module/usedHome/index',
    showing: 'the areas',
    show: page => page.locator('.sort-bar').getByText('区域').tap(),
  },
  {
    path: '/pages/module/usedHome/index',
    showing: 'the categories',
    async show(page) {
      await page.getByText('分类', { exact: true }).tap()
      await page.locator('.category-sections').getByRole('button').first().waitFor()
    },
  },
  {
    path: '/pages/module/usedHome/index',
    showing: "the buyer's own tab",
    show: page => page.getByText('我的', { exact: true }).tap(),
  },
  { path: '/pages/module/usedClassify/index', query: { id: 10000, name: '五金工具' } },
  {
    path: '/pages/module/usedClassify/index',
    showing: 'a category of the third rank',
    query: { id: 10000, name: '五金工具' },
    show: page => page.getByText('扳手', { exact: true }).tap(),
  },
  {
    path: '/pages/module/usedSearch/usedSearchRulse',
    showing: 'the brands',
    query: { words: '五金工具' },
    show: page => page.getByText('品牌', { exact: true }).tap(),
  },
  {
    path: '/pages/module/usedSearch/usedSearchRulse',
    showing: 'the categories',
    query: { words: '五金工具' },
    show: page => page.getByText('分类', { exact: true }).tap(),
  },
  {
    path: '/pages/module/usedSearch/usedSearchRulse',
    showing: 'the goods of a seller who has none of those',
    query: { words: '潜水艇', sellerId: 1002 },
  },
  { path: '/pages/module/usedShopHome/homePage', query: { sellerId: 7004 } },
  {
    path: '/pages/module/usedShopHome/homePage',
    showing: "the buyer's own goods",
    query: { sellerId: 1001 },
  },
  { path: home, showing: 'the live shows', show: page => page.getByText('直播').first().tap() },
  { path: '/pages/module/live/forecast', query: announced },
  {
    path: '/pages/module/live/forecast',
    showing: 'the goods',
    query: announced,
    show: page => page.getByText('直播商品预告').tap(),
  },
  { path: '/pages/module/live/end', query: { avatar: personPicture(4) } },
  {
    path: '/pages/module/live/endGoods',
    query: {
      activityId: 906,
      imgUrl: personPicture(9),
      name: '台州玉环沛涟水暖阀门制造有限公司',
      activityDescription: '带您看一只铜球阀怎么做出来，再用出厂价拿货，老师傅现场讲怎么分辨好铜和杂铜',
    },
  },
  { path: '/pages/module/live/liveList', empty: true },
]

const opensByItself = ({ path }: Stop) => !special.some(stop => stop.path === path && !stop.showing)

/** Each with the name that its test has. */
export const stops = [...pages.filter(opensByItself), ...special].map(
  (stop: Stop) => [stop.showing ? `${stop.path} with ${stop.showing}` : stop.path, stop] as const,
)
