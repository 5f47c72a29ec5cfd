/*
 * Lists the visits to the second-hand market. A stop is a path with, where needed, a query, a
 * change to the sandbox in `prepare`, and a `show` that taps its way to the state named in
 * `showing`. Queries for goods come from the seeded examples, while those for orders are functions
 * that look the order up in the running sandbox. The tours visit stops concurrently, on whichever
 * phone is free, so a stop can't build on what another has done.
 */
import type { RunningSandbox } from '../../../sandbox'
import { usedExamples } from '../../../sandbox/secondhand/examples'
import { seededAddresses } from '../../../sandbox/seed/addresses'
import type { SecondhandOrderStatus } from '../../../src/api/records/secondhand'
import type { Screen } from '../screen'
import type { Stop } from '../stops'

/**
 * Goes two steps on in the application, to the account. Both taps look for the same words, so the
 * wait between them matters: without it the second tap could hit the button of the step that is
 * just being left. The stops that use it open the page with `update: 1`; without that, the first
 * tap only shows what is missing.
 */
const showAccount = async (page: Screen) => {
  await page.getByText('下一步').tap()
  await page.getByText('线上认证2').waitFor()
  await page.getByText('下一步').tap()
}

/** The newest order of the second-hand market in a state. */
const usedOrderIn =
  (side: 'bought' | 'sold', status: SecondhandOrderStatus) => async (sandbox: RunningSandbox) => {
    // The search runs when the stop is visited, not when the list is built: `usedOrderIn('sold',
    // 'wait_delivery')` only gives back a function that waits for a sandbox.
    const { id } = await sandbox.findUsedOrder({ mobile: '13800000001', side, status })
    return { id }
  }

/**
 * Gives the id as `orderId` and adds the number of the order, where `usedOrderIn` gives a bare
 * `id`. Both payment stops use it.
 */
const unpaidUsedOrder = async (sandbox: RunningSandbox) => {
  // Without `as const` the side and the status would widen to plain strings.
  const wanted = { mobile: '13800000001', side: 'bought', status: 'wait_pay' } as const
  const { id: orderId, orderNo } = await sandbox.findUsedOrder(wanted)
  return { orderId, orderNo }
}

/**
 * The tour also visits stops without `showing` while no call succeeds. Giving a stop a `showing`
 * takes it out of that second round.
 */
export const stops: Stop[] = [
  { path: '/pages/module/usedGoodsDetail/index', query: { goodsId: usedExamples.withVideo.goodsId } },
  {
    path: '/pages/module/usedGoodsDetail/index',
    showing: 'the end of the page',
    query: { goodsId: usedExamples.ofOther.goodsId },
    // The function is run inside the page, in WebKit from its source text, so it can use its
    // argument and the page's globals but nothing from this module.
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
    // Nothing has been filled in here, so the tap brings up the complaints instead of the next
    // step.
    show: page => page.getByText('下一步').tap(),
  },
  {
    path: '/pages/module/usedAuth/apply',
    showing: 'the identity card of the last application',
    query: { update: 1 },
    // The same tap as in the stop before, but `update: 1` brings the last application along, so it
    // gets to the next step.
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
      // These words are at first the text of an element, which `getByText` finds. The field filled
      // afterwards carries them as its placeholder, an attribute that `getByText` doesn't look at.
      await page.getByText('请输入关键字').tap()
      await page.locator('[placeholder="请输入关键字"]').fill('农村/永康')
      await page.getByLabel('搜索').tap()
    },
  },
  {
    path: '/pages/module/usedAuth/apply',
    showing: 'the disclaimer',
    query: { update: 1 },
    // Repeats the search of the branches from the start, because each stop opens its page by
    // itself.
    async show(page) {
      await showAccount(page)
      await page.getByText('请输入关键字').tap()
      await page.locator('[placeholder="请输入关键字"]').fill('农村/永康')
      await page.getByLabel('搜索').tap()
      // Several branches can match, and Playwright refuses to tap when more than one element is
      // found.
      await page.getByText('农村商业银行').first().tap()
      await page.getByText('提交').tap()
      // Ends as soon as the disclaimer is there and leaves it unanswered, so that it is what the
      // picture shows.
      await page.getByText('查阅并同意').waitFor()
    },
  },
  ...(['AUDITING', 'REJECTED', 'TO_BE_SIGNED', 'SIGNING'] as const).map((state): Stop => ({
    path: '/pages/module/usedAuth/result',
    showing: state,
    // Sets the state of the application in the sandbox, with the same reason for all four states.
    // A phone whose stop has a `prepare` is closed afterwards and not used again, so the change
    // reaches no other stop.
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
    // With `exact`, longer texts that merely contain the word don't count; `last` then takes the
    // final match in document order.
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
    // Finds the price by the amount an untouched form shows, so it has to be tapped before any
    // price is entered.
    show: page => page.getByText('¥ 0.00').tap(),
  },
  {
    path: '/pages/module/usedReleaseGoods/publish',
    showing: 'the freight',
    turns: true,
    async show(page) {
      // The text tapped first contains 运费 too. The next tap therefore asks for an exact match, or
      // it would find this line as well.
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
      // Counts from today's year, so the stop doesn't age: a run in 2030 taps 2029年.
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
    // Each order in the list can have this button, so one of them has to be picked.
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
      // Opens the form; the way of sending is chosen in it only afterwards.
      await page.getByText('我已发货').tap()
      await page.getByText('物流', { exact: true }).tap()
    },
  },
  {
    path: '/pages/module/usedMine/fans',
    showing: 'what else can be done',
    // Labels match by a part of them, so the name in front of these words doesn't matter.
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
    // Looks only inside the bar, so the same word elsewhere on the page can't be hit.
    show: page => page.locator('.sort-bar').getByText('区域').tap(),
  },
  {
    path: '/pages/module/usedHome/index',
    showing: 'the categories',
    async show(page) {
      await page.getByText('分类', { exact: true }).tap()
      // Waits for the first button among the categories, or the checks could look at sections that
      // are still empty.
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
]
