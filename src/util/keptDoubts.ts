import { effectScope, reactive, watch } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import type { Doubts } from './onlyOnce'

/**
 * Gives doubts for what no form's draft keeps. They outlive the page, and are written down for when the phone ends the
 * app.
 */
export function keptDoubts(key: string): () => Doubts {
  const writtenDown = buyerStorage<Doubts>(key, { untilLogOut: true })
  let doubts: Doubts | undefined

  function remember(): Doubts {
    const known = reactive(writtenDown.get() ?? {})
    effectScope(true).run(() => watch(known, writtenDown.set))
    return known
  }
  // Whose they are is known only once somebody asks.
  return () => (doubts ??= remember())
}
