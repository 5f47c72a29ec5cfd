/*
 * Opens a buyer's list of chats against a sandbox back end and checks that the badges of the rows,
 * the badges on the tabs and the stored list agree. The tests act on a row by swipe, key or tap,
 * or let a seller write through the sandbox, and then poll, because the counts follow with a
 * delay. A row is looked up by its shop's name each time, and the tab badges are state that the
 * whole app shares.
 */
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { useUserStore } from '@/norvane-df/store'
import { relaunch, storage } from '@/shell'
import { tabBadges } from '@/shell/tabBar'
import { currentPath, openedWith, openPage, see, tap } from '@/testing'
import { openChannel } from '@/testing/channel'
import { readConversation } from '@/util/conversations'

const list = '/pages/module/communication/chat-list'
const key = 'chatSellerMessageList'
const channel = 'buyer_seller_chat/toBuyer'
const [tools, wholesaler, groceries, closed] = [
  '兴旺五金机电批发部',
  '五金Quellan总仓',
  '老陈杂品',
  '城西老王五金',
]

const rowOf = async (name: string) => (await see(name, 'b')).closest('.swipe-row')!
const unread = async (name: string) => (await rowOf(name)).querySelector('.van-badge')?.textContent ?? ''
const names = () => [...document.querySelectorAll('.conversation b')].map(({ textContent }) => textContent)
/**
 * A tab without a badge reads as '', so both tabs compare as one pair, such as ['1', ''].
 */
const badges = () => [0, 1].map(tab => tabBadges[tab] ?? '')

/** Pushes a row aside and taps on what lies below. */
async function swipe(name: string, action: string) {
  const row = await rowOf(name)
  row.querySelector('.content')!.dispatchEvent(new TouchEvent('touchstart'))
  // Waits for the label before the click, since a button that isn't drawn yet would be null and
  // the click would throw.
  await vi.waitFor(() => expect(row.textContent).toContain(action))
  row.querySelector<HTMLElement>('.van-swipe-cell__right button')!.click()
}

test('a buyer marks as read and unread, and the tab counts along', async () => {
  await openPage(list)
  await see(wholesaler)
  expect(names().slice(0, 2)).toEqual([tools, wholesaler])
  expect(await unread(groceries)).toBe('99+')
  expect(tabBadges[1]).toBe('99+')

  await swipe(groceries, '标记已读')
  await expect.poll(() => unread(groceries)).toBe('')
  // Without the 99+ of this row one unread message is left on the tab. Marking the wholesaler as
  // unread then makes it 2.
  expect(tabBadges[1]).toBe('1')
  await swipe(wholesaler, '标记未读')
  await expect.poll(() => tabBadges[1]).toBe('2')
  expect(await unread(wholesaler)).toBe('1')
})

test('the arrow key pushes a row aside, too', async () => {
  await openPage(list)
  const row = await rowOf(groceries)
  row.querySelector<HTMLElement>('.conversation')!.focus()
  await userEvent.keyboard('{ArrowLeft}')
  await expect.poll(() => row.matches('.open')).toBe(true)
  // Enter goes to whatever holds the focus once the row is open. The label that turns to 标记未读
  // proves that it marked the row as read.
  await userEvent.keyboard('{Enter}')
  await see('标记未读', '.open *')
  expect(await unread(groceries)).toBe('')
  await userEvent.keyboard('{ArrowRight}')
  await expect.poll(() => row.matches('.open')).toBe(false)
  await userEvent.keyboard('{ArrowLeft}')
  await expect.poll(() => row.matches('.open')).toBe(true)
  await userEvent.tab()
  await expect.poll(() => row.matches('.open')).toBe(false)
})

test('what a seller writes counts wherever the buyer is, and no longer after the log-out', async () => {
  const other = { mobile: '13800000004', channel } as const
  const sandbox = await openPage('/pages/module/classify/classify', { as: other.mobile })
  await openChannel()
  // The stored list must be there before the seller writes, so that his message meets a list that
  // has been loaded.
  await vi.waitFor(() => expect(storage.get(key)).toHaveLength(1))
  await sandbox.push({ ...other, message: { recordType: 1, recordContent: 'photo.jpg' } })
  await expect.poll(badges).toEqual(['1', ''])

  await relaunch(list)
  await see('[图片]')
  await expect.poll(badges).toEqual(['1', '1'])
  await swipe(wholesaler, '标记已读')
  await expect.poll(badges).toEqual(['', ''])
  await sandbox.push({ ...other, message: { recordType: 0, recordContent: '字'.repeat(19) } })
  // Of 19 characters the row shows 17 and three dots.
  await see(`${'字'.repeat(17)}...`)
  await expect.poll(badges).toEqual(['', '1'])
  // The first message of a seller who is new brings a row of his.
  await sandbox.push({ ...other, message: { sellerId: 3001, recordType: 0, recordContent: '您好' } })
  await see(tools)

  await useUserStore().FedLogOut()
  expect(badges()).toEqual(['', ''])
  expect(storage.get(key)).toBeUndefined()
  // As an open chat does when it closes.
  await readConversation(3001)
  // The one call comes from the swipe above. Reading a conversation after the log-out must add
  // none.
  expect(await sandbox.calls({ key: 'csSeller.getChatRead' })).toHaveLength(1)
})

test('a tap opens the chat and marks it as read, unless the shop has closed', async () => {
  const sandbox = await openPage(list)
  await tap(closed)
  await see('商家已闭店，请联系平台')
  expect(currentPath()).toBe(list)

  await tap(groceries)
  expect(await openedWith('/pages/module/communication/chat-window')).toMatchObject({
    sellerId: '3002',
    sellerNo: groceries,
  })
  // Exactly one call also proves that the tap on the closed shop marked nothing as read.
  await vi.waitFor(async () => expect(await sandbox.calls({ key: 'csSeller.getChatRead' })).toHaveLength(1))
  await expect.poll(() => tabBadges[0]).toBe('1')
})
