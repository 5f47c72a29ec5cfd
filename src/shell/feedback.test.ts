import { expect, test, vi } from 'vitest'
import { dismissDialog, feedback, showModal, showToast } from './feedback'

test('a question stays until its step has succeeded', async () => {
  let fails = true
  const step = async () => {
    if (fails) throw new Error('no')
  }
  const answer = showModal({ content: '是否确认收货?', step })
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
  dismissDialog()
  void showModal({ content: '还有问题吗?' })
  end()
  await first
  expect(feedback.modal?.content).toBe('还有问题吗?')
  expect(await answer).toBe(true)
})

test('a patient message lets the one before it be read, and gives way to a later one', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  showToast('操作成功!')
  showToast('无法连接到服务器！', { patient: true })
  expect(feedback.notice?.title).toBe('操作成功!')
  vi.advanceTimersByTime(1600)
  expect(feedback.notice?.title).toBe('无法连接到服务器！')

  showToast('操作成功!', { patient: true })
  showToast('请输入验证码')
  vi.advanceTimersByTime(9000)
  expect(feedback.notice).toBeUndefined()
  vi.useRealTimers()
})
