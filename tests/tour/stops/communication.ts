/*
 * Walks through the chat and what belongs to it: forwarding, searching and sending orders. Most
 * stops spread `talk` and then add to it or replace its query, so `showing` has to differ for
 * their tests to have names of their own. The seller comes from the seeds, and a missing shop 3001
 * fails as soon as the module loads.
 */
import { findShop, shopImage } from '../../../sandbox/seed/shops'
import { BuyerOrderStatus } from '../../../src/api/records/order'
import { SellerType } from '../../../src/api/records/seller'
import type { Screen } from '../screen'
import type { Stop } from '../stops'

/** A seller whom the buyer has written to, and ordered from. */
const shop = findShop(3001)!

const seller = { sellerId: shop.id, sellerNo: shop.name, avatarUrl: shopImage(shop) }

/**
 * Returns a `show` for the given words. Filling the field isn't enough, the button beside it
 * starts the search.
 */
const searchFor = (words: string) => async (page: Screen) => {
  await page.locator('[type=search]').fill(words)
  await page.locator('.search-field > button').tap()
}

const forwarded = {
  contentData: { recordId: 1, recordType: 0, recordContent: '有没有16的？顾客在店里等', ts: '' },
  buyerInfo: seller,
} as const

/** The chat that holds messages of every kind. */
const talk = { path: '/pages/module/communication/chat-window', query: seller } as const

export const stops: Stop[] = [
  talk,
  { ...talk, showing: 'a short talk', query: { ...seller, sellerId: 3901, sellerNo: '城西老王五金' } },
  {
    ...talk,
    showing: 'what can be done with a message',
    // Holds a message down: a pointerdown is sent and no pointerup follows, so the press lasts
    // until the menu with 复制 is there.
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
      // Takes the last bubble, whatever its text, and holds it down in the same way.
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
    // The negative offset suits a list whose scrolling starts from its end, as in a reversed
    // column. The browser stops at the farthest point, so -1,000,000 reaches the start of a chat
    // of any usual length.
    show: page => page.locator('.scroller[role=log]').evaluate(list => list.scrollTo(0, -1e6)),
  },
  {
    ...talk,
    showing: 'an order to send',
    // Replaces the query of `talk`, so the name and the picture of the seller aren't handed over
    // here. The order's id is known only once the sandbox runs, hence a function.
    query: async sandbox => {
      const { orderId } = await sandbox.findOrder({
        mobile: '13800000001',
        status: BuyerOrderStatus.completed,
        sellerType: SellerType.factory,
      })
      return { orderId, sellerId: 3001 }
    },
  },
  { path: '/pages/module/communication/retransmission', query: forwarded },
  {
    path: '/pages/module/communication/retransmission',
    query: forwarded,
    showing: 'whom the message goes to',
    show: page => page.getByText('老陈杂品').tap(),
  },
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
]
