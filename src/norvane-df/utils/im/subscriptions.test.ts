/*
 * Checks which handlers `Subscriptions` calls for a message, and when `remove` reports that a
 * topic has nobody left. No broker takes part: topics and payloads go straight into `dispatch`.
 */
import { expect, test, vi } from 'vitest'
import { Subscriptions } from './subscriptions'

// Topic, filters in the order they were added, and the one reached. Order decides, not precision:
// `chat/#` wins over `chat/7` if it came first. It stands for the prefix `chat/`, which `chat`
// lacks; `+` is compared as a plain character.
test.each([
  ['chat/7', ['chat/7'], 'chat/7'],
  ['chat/7/x', ['chat/7', 'chat/#'], 'chat/#'],
  ['chat/7', ['chat/7', 'chat/#'], 'chat/7'],
  ['chat/7', ['chat/#', 'chat/7'], 'chat/#'],
  ['chat', ['chat/#'], undefined],
  ['chat/7', ['chat/+'], undefined],
  ['chat/7', ['aichat/7', '#'], '#'],
])('a message on %s reaches of %j only %s', (topic, filters, reached) => {
  const subscriptions = new Subscriptions()
  const told: string[] = []
  for (const filter of filters) {
    const handle = { topic: filter, handlerId: subscriptions.nextHandlerId() }
    subscriptions.add(handle, () => told.push(filter))
  }
  subscriptions.dispatch(topic, '{}')
  expect(told).toEqual(reached ? [reached] : [])
})

test('handlers of one topic stand for themselves', () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const subscriptions = new Subscriptions()
  const told: unknown[] = []
  const [failing, first, second] = [
    () => {
      throw new Error('broken page')
    },
    () => told.push('first'),
    (message: unknown) => told.push(message),
  ].map(callback => {
    const handle = { topic: 'chat/7', handlerId: subscriptions.nextHandlerId() }
    subscriptions.add(handle, callback)
    return handle
  })

  // Dropped before any handler runs, so even the failing one isn't called.
  subscriptions.dispatch('chat/7', 'no JSON')
  subscriptions.dispatch('chat/7', '{}')
  expect(told).toEqual(['first', {}])

  expect(subscriptions.remove(first)).toBe(false)
  expect(subscriptions.remove(failing)).toBe(false)
  subscriptions.dispatch('chat/7', '1')
  expect(told).toEqual(['first', {}, 1])

  expect(subscriptions.remove(second)).toBe(true)
  subscriptions.dispatch('chat/7', '2')
  expect(told).toEqual(['first', {}, 1])
})
