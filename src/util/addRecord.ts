import type { Id } from '@/api'
import { hideLoading, showLoading, showToast } from '@/shell'
import { inTime } from './inTime'
import { onlyOnce, type Doubts } from './onlyOnce'

/** A form that is open again, with what was filled in when the phone ended the app. */
export interface ResumedForm<Content> {
  /** What would be sent of it now, in the way in which that was sent. */
  content: (sent: Content) => Content
  /** Takes out all that is filled in. */
  clear: () => void
}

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
  /**
   * The form goes on with what was filled in before its page closed, so doubts from then are about the same record. A
   * `ResumedForm` begins anew instead, once what it holds turns out to have arrived.
   */
  goesOn?: boolean | ResumedForm<Content>
}

interface Mark<Content, Added, Before> {
  sent: Content
  before?: Before
  added?: Added
  /** Its form has been left: what is filled in since is another record, unless it is the same. */
  isLeft?: boolean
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
  /** Nobody is to fill in his next record over one that is saved, as it would be taken for a correction. */
  async function resume({ content, clear }: ResumedForm<Content>, name: string) {
    const mark = doubts[name].mark as Mark<Content, Added, Before>
    const isSent = isSame(content(mark.sent), mark.sent)
    if (mark.isLeft && !isSent) return
    // As long as nobody knows, what is filled in may be the next one. Rather two than none.
    mark.isLeft = isSent
    if (before && mark.before === undefined) return
    showLoading('加载中')
    try {
      if (!(await find(mark.sent, mark.before))) mark.isLeft = false
      else if (isSent) {
        delete doubts[name]
        clear()
        showToast('上次填写的内容已保存', { stays: true })
      } else showToast('上次提交的内容已保存，之后修改的还没有提交', { stays: true })
    } finally {
      hideLoading()
    }
  }

  for (const [name, { mark }] of Object.entries(doubts))
    if (!goesOn) (mark as Mark<Content, Added, Before>).isLeft = true
    else if (goesOn !== true) resume(goesOn, name).catch(() => {})

  return onlyOnce<Content, Answer, Mark<Content, Added, Before>>(
    {
      send(content, mark) {
        // What is looked for next is what is sent now.
        Object.assign(mark, { sent: content, isLeft: false })
        return add(content)
      },
      mark: async sent => ({ sent, before: await inTime(before?.()) }),
      async find(content, mark) {
        const isSent = isSame(content, mark.sent)
        // The answer to a change may have got lost, too: nobody knows any more how it stands there.
        const isCurrent = isSent && !mark.added
        const added =
          isSent || !mark.isLeft ? (mark.added ?? (await find(mark.sent, mark.before))) : undefined
        if (added === undefined) return
        Object.assign(mark, { sent: content, added, isLeft: false })
        return take(added, content, isCurrent)
      },
      nameOf,
    },
    doubts,
  )
}
