/*
 * Follows doubts through a logout, which empties the memory, so that they have to come back from
 * the storage.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { events } from '@/shell'
import { openPage } from '@/testing'
import { keptDoubts } from './keptDoubts'

test('doubts outlive the app, and end after an hour for whoever begins anew', async () => {
  await openPage('/norvane-df/pages/404')
  const since = Date.now()
  keptDoubts('notes')['螺丝'] = { mark: { sent: '螺丝' }, since }
  // Fetched anew, so that the change goes through the watched object and is written down at once.
  Object.assign(keptDoubts('notes')['螺丝'].mark as object, { added: 7 })
  // The next app, or the next login, knows only what has been written down.
  events.emit('userLogOut')
  const kept = { 螺丝: { mark: { sent: '螺丝', added: 7 }, since } }
  expect(keptDoubts('notes', { anew: true })).toEqual(kept)

  // That is 100 seconds more than the hour.
  vi.useFakeTimers({ toFake: ['Date'], now: since + 3_700_000 })
  onTestFinished(() => void vi.useRealTimers())
  expect(keptDoubts('notes')).toEqual(kept)
  expect(keptDoubts('notes', { anew: true })).toEqual({})
})
