/*
 * Checks the message centre together with the lists and the question form that belong to it.
 * Messages are pushed and failures set through the sandbox, while the page is read as the buyer
 * sees it. The last two tests count the calls that send a question, since it must be neither lost
 * nor sent twice unasked.
 */
import { expect, test, vi } from 'vitest'
import { ChatKind } from '@/api/records/chat'
import { pushPage, relaunch, storage } from '@/shell'
import { addPhoto, openedWith, openPage, see, seeNot, tap, type } from '@/testing'
import { openChannel } from '@/testing/channel'

const centre = '/pages/module/me/message'
const rowOf = async (name: string | RegExp) => (await see(name, 'b')).closest('button')!
/**
 * A row without a badge counts as 0 unread.
 */
const unread = async (name: string | RegExp) =>
  Number((await rowOf(name)).querySelector('.van-badge')?.textContent ?? 0)

test('the message centre counts what is unread, and hears of new messages', async () => {
  const sandbox = await openPage(centre)
  await vi.waitFor(async () => expect(await unread('客服0086')).toBe(3))
  const write = (recordType: ChatKind, recordContent: string) =>
    sandbox.push({ mobile: '13800000001', channel: 'chat', message: { recordType, recordContent } })
  // What came without a connection shows with it.
  await write(ChatKind.text, '在吗')
  await openChannel()
  await see('在吗')
  await write(ChatKind.picture, 'photo.jpg')
  await see('[图片]')
  // The 3 from the start and the two messages just written make 5.
  await vi.waitFor(async () => expect(await unread('客服0086')).toBe(5))

  const before = await unread('系统消息')
  expect(before).toBeGreaterThan(0)
  await tap('系统消息')
  const [first] = await vi.waitFor(async () => {
    // Covered pages stay in the document, so only the dots of the page on top are counted.
    const dots = document.querySelectorAll('.page:not(.covered) [aria-label="未读"]')
    expect(dots).toHaveLength(before)
    return dots
  })
  await tap(first.parentElement!.textContent!)
  await see('消息详情')
  await tap('返回')
  // The dot must go once its message has been read, without the list being opened anew.
  await vi.waitFor(() => expect(first.isConnected).toBe(false))
  await tap('清空')
  await see('清空成功')
  await see('暂无消息')
  await tap('返回')
  await vi.waitFor(async () => expect(await unread('系统消息')).toBe(0))
})

test('nothing is said of messages before an answer, and the buyer can ask again', async () => {
  const sandbox = await openPage('/pages/module/me/consulting')
  // Set while another page is open, so that the very first request of the centre fails.
  await sandbox.fail({ key: 'message.getMsgNums', how: 'HTTP 500', times: 1 })
  await pushPage(centre)
  await see('加载失败，点击重试')
  await seeNot('暂无消息')
  await tap('加载失败，点击重试')
  await see('客服0086')
  await seeNot('加载失败，点击重试')
  expect(await unread('系统消息')).toBeGreaterThan(0)
  await tap('客服0086')
  expect(await openedWith('/pages/module/customerService/index')).toEqual({ name: '客服0086' })
})

test('a question that was refused stays as it is, and its answer comes as a message', async () => {
  const sandbox = await openPage(centre)
  await pushPage('/pages/module/me/consulting')
  await addPhoto('添加图片')
  await see('删除图片')
  // A picture alone is enough for the page to ask before it is left.
  await tap('返回')
  await tap('继续填写')
  await type('您的留言不超过500字', '能开发票吗？')
  await sandbox.fail({ key: 'bill.putGuestbook', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('提交')
  await see('系统繁忙')
  await tap('提交')
  await see('留言成功，我们会尽快回复')
  const sent = await sandbox.calls({ key: 'bill.putGuestbook' })
  // The refused attempt counts as well. The second one must still carry the text and the picture,
  // so the refusal cost the buyer neither.
  expect(sent).toHaveLength(2)
  expect(sent[1].body).toMatchObject({ content: '能开发票吗？', imageIds: [expect.any(Number)] })

  // Each call answers one question and returns its text, so this goes on until the one asked here
  // has had its turn.
  while ((await sandbox.answerGuestbook({ mobile: '13800000001', text: '可以' })) !== '能开发票吗？') continue
  await relaunch(`${centre}/consult`)
  await tap('能开发票吗？')
  await see('可以')
})

test('a question that may have arrived before the phone ended the app goes once more only if it is to', async () => {
  const page = '/pages/module/me/consulting'
  const sandbox = await openPage(centre)
  const sent = async () => (await sandbox.calls({ key: 'bill.putGuestbook' })).length
  await pushPage(page)
  await type('您的留言不超过500字', '能开发票吗？')
  // Half a second keeps the call under way while the draft is copied and the app relaunched.
  await sandbox.fail({ key: 'bill.putGuestbook', how: 'slow', ms: 500, times: 1 })
  await tap('提交')
  const draft = storage.get(`feedback-${page}`)
  await relaunch(centre, { force: true })
  await expect.poll(sent).toBe(1)

  // Puts back the draft as it was during the call, as if the app had ended before the answer came.
  storage.set(`feedback-${page}`, draft)
  await pushPage(page)
  await tap('提交')
  await see(/内容可能已经送达/)
  await tap('取消')
  // Cancelling the warning sends nothing; only 再次提交 makes the second call.
  expect(await sent()).toBe(1)
  await tap('提交')
  await tap('再次提交')
  await expect.poll(sent).toBe(2)
})
