/*
 * Checks how questions, toasts and the loading indicator share the screen. The tests work on the
 * one `feedback` object of the module, so what one leaves open is still there for the next. Where
 * order and duration matter, fake timers move the clock that the notices read.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import {
  dismissDialog,
  feedback,
  hideLoading,
  hideToast,
  keepToast,
  releaseToast,
  showLoading,
  showModal,
  showToast,
  showToastNext,
} from './feedback'

test('a question stays until its step has succeeded', async () => {
  let fails = true
  const step = async () => {
    if (fails) throw new Error('no')
  }
  const answer = showModal({ content: '是否确认收货?', step })
  // The failure reaches whoever pressed the button, while `answer` stays pending for another try.
  await expect(feedback.modal!.answer(true)).rejects.toThrow('no')
  expect(feedback.modal).toBeDefined()
  expect(feedback.notice).toBeUndefined()

  fails = false
  await feedback.modal!.answer(true)
  expect(await answer).toBe(true)
  expect(feedback.modal).toBeUndefined()
})

test('what is asked while a step runs stays in sight, and the step is not forgotten', async () => {
  let end = () => {}
  const answer = showModal({
    content: '是否确认收货?',
    step: () => new Promise<void>(resolve => (end = resolve)),
  })
  const first = feedback.modal!.answer(true)
  // Closing the question while its step runs resolves it with the outcome of the step, not with
  // false at once.
  dismissDialog()
  // The first question must not clear this one when its step ends: it removes only itself.
  void showModal({ content: '还有问题吗?' })
  end()
  await first
  expect(feedback.modal?.content).toBe('还有问题吗?')
  expect(await answer).toBe(true)
})

test('a step that is under way is not taken a second time', async () => {
  let end = () => {}
  const step = vi.fn(() => new Promise<void>(resolve => (end = resolve)))
  const answer = showModal({ content: '确认取消订单吗？', step })
  feedback.modal?.answer(true)
  // The toast takes the place of the loading indicator that kept touches away, so the button can
  // be pressed again while the step runs.
  showToast('无法连接到服务器！')
  feedback.modal?.answer(true)
  end()
  expect(await answer).toBe(true)
  expect(step).toHaveBeenCalledOnce()
})

test('a message leaves the buttons of a question free, whichever comes first', () => {
  showToast('收货地址已恢复默认，请核对', { stays: true })
  // A question that opens moves a toast that already shows; one that comes later finds the
  // question and starts in the upper place.
  void showModal({ content: '是否去查看?' })
  expect(feedback.notice).toMatchObject({ place: 'upper' })
  showToast('系统繁忙')
  expect(feedback.notice).toMatchObject({ place: 'upper' })
  dismissDialog()
  showToast('操作成功')
  expect(feedback.notice).toMatchObject({ place: 'middle' })
})

test('a message that can wait follows what is being read', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  showToast('已添加进货单')
  for (const title of ['无法连接到服务器！', '无法连接到服务器！', '系统异常'])
    showToastNext(title, { mask: true })
  const seen: (typeof feedback.notice)[] = []
  const masks: boolean[] = []
  // Notices are compared as objects, so the same title shown twice in a row at different times
  // would count twice. The two equal messages fall due together and show as one.
  while (feedback.notice) {
    if (feedback.notice !== seen.at(-1)) {
      seen.push(feedback.notice)
      masks.push(feedback.notice.mask)
    }
    vi.advanceTimersByTime(100)
  }
  expect(seen.map(notice => notice?.title)).toEqual(['已添加进货单', '无法连接到服务器！', '系统异常'])
  // One that comes late blocks no touches.
  expect(masks).toEqual([false, false, false])
})

test('what no longer holds is not told once its turn comes, either', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  showToast('收藏成功')
  for (const title of ['无法连接到服务器！', '系统异常']) showToastNext(title)
  // Takes the message out of the queue, and leaves the one on screen, whose title isn't in the
  // list.
  hideToast(['无法连接到服务器！'])
  expect(feedback.notice?.title).toBe('收藏成功')
  const seen = new Set<string>()
  while (feedback.notice) {
    seen.add(feedback.notice.title)
    vi.advanceTimersByTime(100)
  }
  expect([...seen]).toEqual(['收藏成功', '系统异常'])
})

test('why a step has failed stays until the next touch, also behind what is being read', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const shown = () => feedback.notice?.title
  showToast('已添加进货单')
  showToastNext('库存不足')
  // Marks the message told last, though it is still waiting; it takes the mark along when its turn
  // comes.
  keepToast()
  vi.advanceTimersByTime(60_000)
  expect(shown()).toBe('库存不足')

  // Calls of the page that fail by themselves, in the same words or others.
  showToastNext('库存不足')
  showToastNext('系统异常')
  vi.advanceTimersByTime(60_000)
  expect(shown()).toBe('库存不足')
  releaseToast()
  // The reading time ran out long ago, so the touch ends the message at once. The waiting one
  // tries again every 50 ms.
  vi.advanceTimersByTime(300)
  expect(shown()).toBe('系统异常')
  vi.advanceTimersByTime(60_000)
  expect(shown()).toBeUndefined()

  showToastNext('请重试')
  keepToast()
  // The touch comes before the message has had its 1500 ms, so it stays for the rest of them.
  releaseToast()
  expect(shown()).toBe('请重试')
  vi.advanceTimersByTime(60_000)
  expect(shown()).toBeUndefined()
})

test('a message leaves in place what covers the page for a step, and comes right after it', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const shown = () => feedback.notice?.title
  showToast('已添加进货单')
  showToastNext('无法连接到服务器！')
  showLoading('请求中...')
  showToastNext('系统异常')
  vi.advanceTimersByTime(5000)
  expect(shown()).toBe('请求中...')
  hideLoading()
  vi.advanceTimersByTime(50)
  expect(shown()).toBe('无法连接到服务器！')
  // Nine characters take 600 + 9 * 110 = 1590 ms to read, so 2000 ms reach the next message, but
  // not its end.
  vi.advanceTimersByTime(2000)
  expect(shown()).toBe('系统异常')
})
