import { onScopeDispose } from 'vue'
import type { Id } from '@/api'
import type { LiveDevice, LiveRoomMessage } from '@/api/records/live'
import { $http } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { getToken } from '@/norvane-df/token'
import { InteractionEngine, InteractionEventNames } from '@/norvane-df/utils/im/InteractionEngine'
import { deviceId } from '@/shell'

/** Milliseconds until a show that couldn't be joined is tried again. */
const nextTry = 3000

/** How the live service is to spread what is said in a group. */
const broadCastType = 2

/** The phone, as calls and reports about live shows name it. */
export const liveDevice = (): LiveDevice => ({ deviceId: deviceId(), deviceType: 'web' })

/**
 * Hears the messages of a live show from `join(activityId)` until `leave()`, or until the calling component has gone.
 * `join` settles after its first attempt, and goes on trying in silence when that has failed: a show can be watched
 * without its messages, too. `joined` hears each time that messages can come, at first and after a lost connection: by then
 * the show may have begun or ended. The others are told that `userNick` has come.
 */
export function useLiveMessages(
  hear: (message: LiveRoomMessage) => unknown,
  joined: () => unknown,
  userNick = useUserStore().buyer.name,
) {
  const engine = new InteractionEngine()
  engine.on(InteractionEventNames.Rejoin, joined)
  engine.on(InteractionEventNames.Message, message => hear({ ...message, type: Number(message.type) }))
  /** Number of the latest wish to join or to leave; what is under way for an earlier one ends. */
  let wish = 0
  let groupId = ''
  let timer = 0

  async function join(activityId: Id) {
    const mine = ++wish
    window.clearTimeout(timer)
    try {
      const { data } = await $http(
        'live.getMessageToken',
        { activityId, ...liveDevice() },
        {},
        [],
        '',
        'never',
      )
      if (mine === wish) await engine.auth(data.accessToken)
      if (mine !== wish) return
      groupId = data.liveGroupId
      await engine.joinGroup({
        groupId,
        userNick: userNick ?? '',
        userAvatar: '',
        broadCastType,
        broadCastStatistics: true,
      })
    } catch (error) {
      if (mine !== wish) return
      console.warn('加入消息组失败', error)
      // Whoever has no login any more would be led to the log-in page each time.
      if (getToken()) timer = window.setTimeout(join, nextTry, activityId)
      return
    }
    if (mine === wish) joined()
  }

  function leave() {
    wish += 1
    window.clearTimeout(timer)
    if (groupId)
      engine.leaveGroup({ groupId, broadCastType }).catch(error => console.warn('离开消息组失败', error))
    groupId = ''
    void engine.logout()
  }
  onScopeDispose(leave)

  return { join, leave }
}
