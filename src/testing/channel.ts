import '@/norvane-df/utils/im/testWorker'
import { onTestFinished, vi } from 'vitest'
import { removeToken } from '@/norvane-df/token'
import { messageCore } from '@/norvane-df/utils/im/message.core'
import { MessageEntrance } from '@/pages/df-ext/message.entrance'

/** Opens the message channel of the signed-in buyer: what `sandbox.push` sends reaches the page as it does on a phone. */
export async function openChannel() {
  const subscribe = vi.spyOn(messageCore, 'subscribe')
  onTestFinished(async () => {
    removeToken()
    await MessageEntrance.reload().catch(() => {})
  })
  await MessageEntrance.reload()
  await Promise.all(subscribe.mock.results.map(({ value }) => value))
}
