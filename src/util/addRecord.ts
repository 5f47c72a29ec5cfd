import { inTime } from './inTime'
import { onlyOnce, type Doubts } from './onlyOnce'

/** A record that is added: an address, a listing, an order. */
interface NewRecord<Content, Answer, Added, Before> {
  add: (content: Content) => Promise<Answer>
  /** What `find` has to know of those that were there before. */
  before?: () => Promise<Before>
  /** The record as it was sent: plain data. */
  find: (sent: Content, before?: Before) => Promise<Added | undefined>
  /** What becomes of one that has been found. Unless it `isCurrent`, the user has corrected it since. */
  take: (added: Added, content: Content, isCurrent: boolean) => Answer | Promise<Answer>
  /** Differently named ones are doubted apart. */
  nameOf?: (content: Content) => string
}

interface Mark<Content, Added, Before> {
  sent: Content
  before?: Before
  added?: Added
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/**
 * Makes the function that adds it `onlyOnce`, also for somebody who corrects what he has filled in after an answer got
 * lost: then it looks for what was sent before, and changes that.
 */
export function addRecord<Content, Answer, Added, Before = undefined>(
  { add, before, find, take, nameOf }: NewRecord<Content, Answer, Added, Before>,
  doubts: Doubts,
) {
  return onlyOnce<Content, Answer, Mark<Content, Added, Before>>(
    {
      send: add,
      mark: async sent => ({ sent, before: await inTime(before?.()) }),
      async find(content, mark) {
        // The answer to a change may have got lost, too: nobody knows any more how it stands there.
        if (mark.added) return take(mark.added, content, false)
        mark.added = await find(mark.sent, mark.before)
        if (mark.added) return take(mark.added, content, isSame(content, mark.sent))
        // The next one to be looked for is what is sent now.
        mark.sent = content
      },
      nameOf,
    },
    doubts,
  )
}
