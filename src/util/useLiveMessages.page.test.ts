/*
 * Runs `useLiveMessages` against a sandbox that plays the live service: tests send messages, drop
 * connections and make calls fail, then poll for what was heard, as it arrives some time later.
 * The first two tests use the composable alone in a sample page; the last opens real pages and
 * looks at what they tell the engine.
 */
import '@/norvane-df/utils/im/testWorker'
import { expect, onTestFinished, test, vi } from 'vitest'
import { h } from 'vue'
import { LiveRoomMessageType as Type, type LiveRoomMessage } from '@/api/records/live'
import { InteractionEngine } from '@/norvane-df/utils/im/InteractionEngine'
import { openPage, openSample } from '@/testing'
import { useLiveMessages } from './useLiveMessages'

async function watch(activityId: number) {
  const heard: LiveRoomMessage[] = []
  const joined = vi.fn<() => void>()
  let messages!: ReturnType<typeof useLiveMessages>
  // The composable is called in a setup, so that its `leave` has a scope to hang on.
  const sandbox = await openSample(() => {
    messages = useLiveMessages(message => heard.push(message), joined)
    return () => [h('p')]
  })
  await messages.join(activityId)
  const types = () => heard.map(({ type }) => type)
  return { sandbox, heard, types, joined, messages }
}

test('a show is heard until it is left, also after a lost connection', async () => {
  const { sandbox, heard, types, joined, messages } = await watch(901)
  await expect.poll(types).toContain(Type.sys_user_join)
  expect(joined).toHaveBeenCalledOnce()
  await sandbox.tellShow({ activityId: 902, message: { type: Type.coupon } })
  await sandbox.tellShow({ activityId: 901, message: { type: Type.kelbo, data: { id: 1 } } })
  await expect.poll(types).toContain(Type.kelbo)
  expect(types()).not.toContain(Type.coupon)

  await sandbox.dropConnections()
  // The second call comes from the engine's rejoin event, not from another `join`.
  await expect.poll(() => joined.mock.calls.length).toBe(2)
  await sandbox.moveShow({ activityId: 901, move: 'end' })
  await expect.poll(types).toContain(Type.live_finished)

  messages.leave()
  // Emptied in place, since `heard` is the array that the listener goes on filling.
  heard.length = 0
  await sandbox.tellShow({ activityId: 901, message: { type: Type.kelbo } })
  await messages.join(902)
  await sandbox.moveShow({ activityId: 902, move: 'start' })
  await expect.poll(types).toContain(Type.live_start)
  // By now a later message, from show 902, has arrived, so the one sent to 901 after leaving has
  // had its time to come.
  expect(types()).not.toContain(Type.kelbo)
})

test('a show that could not be joined is tried again, without a word', async () => {
  const { sandbox, joined, messages } = await watch(901)
  messages.leave()
  joined.mockClear()
  await sandbox.fail({ key: 'live.getMessageToken', how: 'no answer', times: 1 })
  await messages.join(901)
  // `join` has settled although its attempt failed: it leaves a timer behind and doesn't reject.
  expect(joined).not.toHaveBeenCalled()
  expect(document.querySelector('.notice')).toBe(null)
  await expect.poll(() => joined.mock.calls.length).toBe(1)
  // One listener, so the failed attempt and its repetition haven't joined twice.
  await expect.poll(() => sandbox.listeners({ activityId: 901 })).toBe(1)
})

test.each([
  ['mobile number in the room', '/pages/module/live/live', 901, '13800000001'],
  ['name where he waits for it', '/pages/module/live/forecast', 902, '王建国'],
] as const)("a live service is told the buyer's %s", async (_, path, activityId, userNick) => {
  // The spy only records; the real `joinGroup` still runs.
  const join = vi.spyOn(InteractionEngine.prototype, 'joinGroup')
  onTestFinished(() => join.mockRestore())
  await openPage({ path, query: { activityId } } as never)
  const group = { groupId: `${activityId}`, broadCastType: 2 }
  const viewer = { ...group, userNick, userAvatar: '', broadCastStatistics: true }
  await expect.poll(() => join.mock.calls).toEqual([[viewer]])
})
