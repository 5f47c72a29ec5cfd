import { expect, test } from 'vitest'
import { dismissDialog, feedback, showModal } from './feedback'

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
