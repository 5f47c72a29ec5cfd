import type { Id } from '@/api'
import { inTime } from './inTime'
import { onlyOnce, type Doubts } from './onlyOnce'

/** What is added by a form: an address, a listing, an order. */
interface NewRecord<Content, Answer, Added, Before> {
  add: (content: Content) => Promise<Answer>
  /** What `find` has to know of those that were there before. It is best `askedAhead`, so that nobody waits for it. */
  before?: () => Promise<Before>
  /**
   * The record as it was sent: plain data. Without `before` nobody knows whether one like it is new; that it is there
   * must not be taken for a no.
   */
  find: (sent: Content, before?: Before) => Promise<Added | undefined>
  /** What becomes of one that has been found. Unless it `isCurrent`, the user has corrected it since. */
  take: (added: Added, content: Content, isCurrent: boolean) => Answer | Promise<Answer>
  /** Differently named ones are doubted apart. */
  nameOf?: (content: Content) => string
  /** The form goes on with what was filled in before its page closed, so doubts from then are about the same record. */
  goesOn?: boolean
}

interface Mark<Content, Added, Before> {
  sent: Content
  before?: Before
  added?: Added
}

/**
 * Names a record by the goods that it is about, for its `nameOf`. It is the one of a doubt that shares some of them, as the
 * user has corrected it; otherwise it's another.
 */
export function nameByGoods(doubts: Doubts, whole: string, lines: { goodsSkuId: Id }[]): string {
  const ids = lines.map(({ goodsSkuId }) => String(goodsSkuId))
  const isIt = (name: string) => {
    const [start, goods = ''] = name.split(': ')
    return start === whole && goods.split(',').some(id => ids.includes(id))
  }
  return Object.keys(doubts).find(isIt) ?? `${whole}: ${ids}`
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/**
 * Makes the function that adds it `onlyOnce`, also for somebody who corrects what he has filled in after an answer got
 * lost: then it looks for what was sent before, and changes that. Whoever has begun anew wants another record, unless it
 * is the same.
 */
export function addRecord<Content, Answer, Added, Before = undefined>(
  { add, before, find, take, nameOf, goesOn = false }: NewRecord<Content, Answer, Added, Before>,
  doubts: Doubts,
) {
  let isOwn = goesOn
  return onlyOnce<Content, Answer, Mark<Content, Added, Before>>(
    {
      send(content) {
        isOwn = true
        return add(content)
      },
      mark: async sent => ({ sent, before: await inTime(before?.()) }),
      async find(content, mark) {
        const isSent = isSame(content, mark.sent)
        // The answer to a change may have got lost, too: nobody knows any more how it stands there.
        const isCurrent = isSent && !mark.added
        const added = isSent || isOwn ? (mark.added ?? (await find(mark.sent, mark.before))) : undefined
        // What is looked for next is what is sent now.
        Object.assign(mark, { sent: content, added })
        if (added) return take(added, content, isCurrent)
      },
      nameOf,
    },
    doubts,
  )
}
