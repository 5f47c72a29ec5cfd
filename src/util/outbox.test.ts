/*
 * Checks that changes go out in order, and that an answer which a later change has overtaken is
 * fetched again. Each call stays open until the test settles it, so the test decides what
 * overlaps.
 */
import { expect, test } from 'vitest'
import { newOutbox } from './outbox'

/** A call that ends when the test says so. */
function call() {
  let end: { resolve: (answer: string) => void; reject: (error: Error) => void }
  let sent = false
  const answer = new Promise<string>((resolve, reject) => (end = { resolve, reject }))
  return {
    send: () => ((sent = true), answer),
    // The timer fires after pending promise callbacks, so a call that the outbox was about to
    // start has started by then.
    isSent: () => new Promise(tell => setTimeout(() => tell(sent))),
    ...end!,
  }
}

test('one change is sent after the other, also when one fails, and whoever waits is told of it', async () => {
  const outbox = newOutbox()
  const [first, second] = [call(), call()]
  const answers = [outbox.send(first.send), outbox.send(second.send)]
  const saved = outbox.empty()
  expect([await first.isSent(), await second.isSent()]).toEqual([true, false])
  first.reject(new Error('refused'))
  await expect(answers[0]).rejects.toThrow('refused')
  expect(await second.isSent()).toBe(true)
  second.resolve('done')
  expect(await answers[1]).toBe('done')
  // `saved` began waiting before the failure was counted; the second wait starts with it counted
  // already.
  expect([await saved, await outbox.empty()]).toEqual([false, true])
})

test('an answer from before a change is asked for again', async () => {
  const outbox = newOutbox()
  const [old, change] = [call(), call()]
  const questions = [old.send, async () => 'new']
  const answer = outbox.ask(() => questions.shift()!())
  await old.isSent()
  // The count of changes rises while `old` is under way, so its answer is dropped.
  void outbox.send(change.send)
  old.resolve('old')
  change.resolve('')
  expect(await answer).toBe('new')
})
