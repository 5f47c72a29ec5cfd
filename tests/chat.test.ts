/*
 * Tries the chat window in a real browser, where scrolling, the keyboard and a reload have their
 * true effects. Each test opens the same long chat through one helper, then polls positions and
 * texts until they are as expected. The list counts its scroll position from the newest end: 0 is
 * the newest message, and older ones lie at negative values.
 */
import { expect, test } from 'vitest'
import { findChat } from '../sandbox/chats/chats'
import { buyerOf, newWorld } from '../sandbox/testing'
import { buildRoute } from '../src/shell/route'
import { current, openApp, tab } from './app'

/** The chat of 1,000 messages. */
const chat = { sellerId: 3000, sellerNo: '五金Quellan总仓', avatarUrl: '' }

/**
 * Waits for the home page first, then changes only the hash, so that the running app opens the
 * chat without a reload. Values in the query win over the chat's own.
 */
async function openChat(query: object = {}) {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  await tab(page, '首页').waitFor()
  const address = buildRoute('/pages/module/communication/chat-window', { ...chat, ...query })
  await page.evaluate(hash => (location.hash = hash), address)
  const list = current(page).getByLabel('聊天记录')
  const lines = list.locator('li')
  await lines.last().waitFor()
  return { page, sandbox, list, lines }
}

test('what the buyer reads stays where it is while pages and messages arrive', async () => {
  const { page, sandbox, list, lines } = await openChat()
  await expect.poll(() => lines.count()).toBe(30)
  // A handle stays with this very line; the locator would move on to an older one once more are
  // loaded.
  const first = await lines.first().elementHandle()
  const top = async () => (await first!.boundingBox())!.y
  expect(await list.evaluate(({ scrollTop }) => scrollTop)).toBe(0)

  // Far beyond the oldest line, so the browser stops at that end, where 20 more lines are to come:
  // 30 become 50.
  await list.evaluate(area => area.scrollTo(0, -1e6))
  const before = await top()
  /** The browser scrolls by whole pixels, and heights are parts of them. */
  const moved = async () => Math.abs((await top()) - before)
  await expect.poll(() => lines.count()).toBe(50)
  expect(await moved()).toBeLessThanOrEqual(1)

  const message = { sellerId: chat.sellerId, recordContent: '新货到了' }
  // Pushes again at each try until the notice shows, since a message sent once could come before
  // the page listens. Several may therefore arrive.
  await expect
    .poll(async () => {
      await sandbox.push({ mobile: '13800000001', channel: 'buyer_seller_chat/toBuyer', message })
      return page.getByText('新消息').isVisible()
    })
    .toBe(true)
  expect(await moved()).toBeLessThanOrEqual(1)
  await page.getByText('新消息').tap()
  await expect.poll(() => lines.last().innerText()).toContain('新货到了')
  await expect.poll(() => list.evaluate(({ scrollTop }) => scrollTop)).toBe(0)
})

test('an answer that is longer than the list is read from its beginning', async () => {
  const { page, sandbox, list, lines } = await openChat()
  const text = '有货的，老板。'.repeat(100)
  const message = { sellerId: chat.sellerId, recordContent: text }
  await expect.poll(() => lines.count()).toBe(30)
  await expect
    .poll(async () => {
      await sandbox.push({ mobile: '13800000001', channel: 'buyer_seller_chat/toBuyer', message })
      return page.getByText(text).count()
    })
    .toBeGreaterThan(0)
  // Compares the upper edges: with the lower ones aligned, the beginning of so long a text would
  // be out of sight.
  const distance = async () => (await lines.last().boundingBox())!.y - (await list.boundingBox())!.y
  await expect.poll(async () => Math.abs(await distance())).toBeLessThan(2)
})

test('a message has left the field when the phone has ended the app before its answer', async () => {
  const { page, lines } = await openChat()
  const field = current(page).getByLabel('消息')
  let hasArrived = false
  // The server gets the message, but the page never gets the answer, as the route is neither
  // fulfilled nor continued.
  await page.route('**/buyerAndSellerChat/send', async route => {
    await route.fetch()
    hasArrived = true
  })
  await field.fill('要十六盒')
  await current(page).getByText('发送', { exact: true }).tap()
  await expect.poll(() => hasArrived).toBe(true)
  expect(await field.inputValue()).toBe('要十六盒')
  await page.reload()
  await expect.poll(() => lines.allInnerTexts()).toContainEqual(expect.stringContaining('要十六盒'))
  await expect.poll(() => field.inputValue()).toBe('')
})

test('a word that is still being chosen on the keyboard goes with the message', async () => {
  const { page, lines } = await openChat()
  const field = current(page).getByLabel('消息')
  await field.tap()
  await page.keyboard.insertText('16毫米的')
  const keyboard = await page.context().newCDPSession(page)
  // A composition is text that the keyboard hasn't committed yet, here with the cursor after its 3
  // characters.
  await keyboard.send('Input.imeSetComposition', { text: '有没有', selectionStart: 3, selectionEnd: 3 })
  await current(page).getByText('发送', { exact: true }).tap()
  await expect.poll(() => lines.allInnerTexts()).toContainEqual(expect.stringContaining('16毫米的有没有'))
  await expect.poll(() => field.inputValue()).toBe('')
})

test('a found message stands at the upper edge, and stays in sight while newer ones come', async () => {
  // The record is taken from a world built here, so its id fits only if the sandbox builds the
  // same one.
  const historyContent = findChat(buyerOf(newWorld()), chat.sellerId)!.records[800]
  const { recordId: historyRecordId } = historyContent
  const { list, lines } = await openChat({ historyRecordId, historyContent })
  const top = async () => (await list.boundingBox())!.y
  await expect.poll(() => lines.count()).toBe(31)
  const distance = async () => Math.abs((await lines.first().boundingBox())!.y - (await top()))
  await expect.poll(distance).toBeLessThan(10)

  const last = await lines.last().elementHandle()
  await list.evaluate(area => area.scrollTo(0, 0))
  // Reaching the newest end of what is loaded brings 30 lines more: 31 become 61.
  await expect.poll(() => lines.count()).toBe(61)
  const { y, height } = (await last!.boundingBox())!
  // The lower edge counts: a line at 80 that is 50 high still shows below a top of 100.
  expect(y + height).toBeGreaterThan(await top())
  expect(await list.evaluate(area => area.scrollTop)).toBeLessThan(-500)
})
