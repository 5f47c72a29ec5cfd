import { effectScope, reactive, watch } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import { events } from '@/shell'
import { isUnderWay, type Doubts } from './onlyOnce'

const known = new Map<string, Doubts>()
// Whoever logs in next has doubts of his own.
events.on('userLogOut', () => known.clear())

function remember(key: string): Doubts {
  const storage = buyerStorage<Doubts>(key, { untilLogOut: true })
  const doubts = reactive(storage.get() ?? {})
  // At once, as the phone may end the app while an answer is on its way.
  effectScope(true).run(() => watch(doubts, storage.set, { flush: 'sync' }))
  known.set(key, doubts)
  return doubts
}

const hour = 3_600_000

/**
 * The doubts about one kind of step. They outlive the page, an ended login and an ended app. With `anew`, those of more
 * than an hour ago end: whoever begins anew by then wants the same once more.
 */
export function keptDoubts(key: string, { anew = false } = {}): Doubts {
  const doubts = known.get(key) ?? remember(key)
  for (const [name, { since }] of Object.entries(doubts))
    if (anew && Date.now() - since > hour) delete doubts[name]
  return doubts
}

/** The buyer has seen what has been done. What is still under way may come after that. */
export function endDoubts(key: string) {
  const doubts = keptDoubts(key)
  for (const [name, doubt] of Object.entries(doubts)) if (!isUnderWay(doubt)) delete doubts[name]
}
