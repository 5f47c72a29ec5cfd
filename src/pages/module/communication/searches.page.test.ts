/*
 * Walks through the search pages around a chat: finding a seller, finding a message, and finding
 * an order or a case to send. Each test types words, taps what was found and checks what the next
 * page was opened with or what the back end was sent. The last one goes through two pages, as the
 * words chosen on the search page have to reach the page below it.
 */
import { expect, test, vi } from 'vitest'
import { pushPage } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { currentPath, openedWith, openPage, see, tap, type } from '@/testing'

const searches = '/pages/module/communication/search'
const seller = { sellerId: 3001, sellerNo: '兴旺五金机电批发部', avatarUrl: '' }

async function search(field: string, words: string) {
  await type(field, words)
  await tap('搜索')
}

test('a seller is found by name or number, and the words are offered again', async () => {
  await openPage(`${searches}/client-search`)
  await search('搜索联系人/电话', '13900003002')
  await see('老陈杂品')
  await search('搜索联系人/电话', '没有这家')
  await see('搜索联系人为空')
  // Emptying the field brings back the words searched before, so the number can be tapped instead
  // of typed.
  await tap('清空')
  await tap('13900003002')
  await tap('老陈杂品')
  expect(await openedWith('/pages/module/communication/chat-window')).toMatchObject({ sellerId: '3002' })
})

test('a message is found, and the chat opens at it', async () => {
  await openPage({ path: `${searches}/chat-search`, query: seller })
  await search('搜索聊天记录', '已经配好了')
  await tap('老板，这单已经配好了，明天一早发车。')
  expect(await openedWith('/pages/module/communication/chat-window')).toMatchObject({
    sellerId: '3001',
    sellerNo: seller.sellerNo,
    historyRecordId: expect.stringMatching(/^\d+$/),
    historyContent: { recordContent: '老板，这单已经配好了，明天一早发车。' },
  })
})

test.each([
  ['send-order', 'orderNo', { recordType: '5' }],
  ['send-after-order', 'orderAftersalesNo', { recordType: '6' }],
] as const)('%s sends what was found, and goes back', async (page, name, sent) => {
  const sandbox = await openPage('/pages/module/communication/chat-list')
  await pushPage({ path: `/pages/module/communication/${page}`, query: { data: seller } })
  // Reads the number behind its label on each card, whether the label has 编 or 单 before 号 or
  // neither.
  const numbers = () =>
    [...document.querySelectorAll('.order')].map(card => /单[编单]?号：(\w+)/.exec(card.textContent!)![1])
  await vi.waitFor(() => expect(numbers().length).toBeGreaterThan(1))
  // Takes the second number, so that the search has to change the list and can't pass by leaving
  // its first card in place.
  const number = numbers()[1]

  // Also words that were chosen on a page of their own.
  await pushPage(`${searches}/goods-search`)
  await search('搜索产品货号、名称', number)
  await expect.poll(currentPath).toBe(`/pages/module/communication/${page}`)
  await vi.waitFor(() => expect(numbers()).toEqual([number]))
  await tap('发送')
  const dialog = (await see('发送给：')).closest('.send-dialog')!
  // Until it has gone, nothing else can be chosen.
  await sandbox.fail({ key: 'csSeller.getChatSend', how: 'slow', ms: 500, times: 1 })
  dialog.querySelector<HTMLElement>('.van-button--primary')!.click()
  await expect.poll(() => dialog.querySelector('.van-button--loading')).not.toBeNull()
  // Neither the cancel button nor the back key may close the dialog during the half second that
  // the message takes.
  await tap('取消')
  await pressBackKey()
  await see('发送给：')
  await expect.poll(currentPath).toBe('/pages/module/communication/chat-list')
  const [{ body }] = await sandbox.calls({ key: 'csSeller.getChatSend' })
  expect(body).toMatchObject({ ...sent, sellerId: 3001, recordContent: number })
  // The number must also stand in the card under the field of its kind, orderNo or
  // orderAftersalesNo.
  expect(JSON.stringify(body)).toContain(`"${name}":"${number}"`)
})
