import { getCurrentScope, reactive, ref } from 'vue'
import type { Id } from '@/api'
import type { LiveComment } from '@/api/records/live'
import { $http, isHandledFailure, RefusedCall, tellFailure } from '@/norvane-df/request'
import { unreachable } from '@/norvane-df/request/failures'
import { useUserStore } from '@/norvane-df/store'
import { hideToast, showToast } from '@/shell'
import { useFormDraft } from '@/util/formDraft'
import { useBusy } from '@/util/useBusy'

/**
 * The comment that a buyer writes. Once sent it comes back as a message, as everybody else gets it: `arrive` hears of
 * that. So it is known to be there, also when the answer gets lost. `close` puts the field away then.
 */
export function useWriting(activityId: Id, close: () => void) {
  const writing = reactive({ message: '' })
  useFormDraft(writing)
  let sent: LiveComment | undefined
  /** Tells those who listen that it is there. */
  const news = ref('')
  const room = getCurrentScope()!

  function arrive(date: number) {
    if (date !== sent?.date) return
    const { message } = sent
    sent = undefined
    news.value = `已发送：${message}`
    // By now he may be writing something else.
    if (writing.message !== message) return
    writing.message = ''
    hideToast()
    close()
  }

  // The indicator keeps away fingers, but not the key of the keyboard.
  const { run } = useBusy()
  const send = (message: string) =>
    run(async () => {
      news.value = ''
      const comment = { name: useUserStore().buyer.mobile ?? '', message, date: Date.now() }
      const messageData = JSON.stringify((sent = comment))
      try {
        await $http('live.sendLiveMessage', { activityId, messageData }, {}, [], '发送中...', 'never')
        arrive(comment.date)
      } catch (failure) {
        // It has arrived, or the show has ended, and a message would stand over the page that says so.
        if (sent !== comment || !room.active) return
        if (failure === unreachable) showToast('请求失败', { icon: 'error', duration: 3000 })
        else tellFailure(failure)
        throw isHandledFailure(failure) ? failure : new RefusedCall(failure)
      }
    })

  return { writing, news, send, arrive }
}
