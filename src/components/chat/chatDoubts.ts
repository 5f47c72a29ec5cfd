import { effectScope, reactive, watch } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import type { Doubts } from '@/util/onlyOnce'

const writtenDown = buyerStorage<Doubts>('chatDoubts', { untilLogOut: true })
let doubts: Doubts | undefined

function remember(): Doubts {
  const known = reactive(writtenDown.get() ?? {})
  effectScope(true).run(() => watch(known, writtenDown.set))
  return known
}

/**
 * The messages of all chats that may have arrived without the buyer's knowing. They are written down, as their texts
 * are, which stand in the field again after the phone has ended the app.
 */
export const chatDoubts = (): Doubts => (doubts ??= remember())
