import { isLost } from '@/norvane-df/request'
import { takeBackLoss, unreachable } from '@/norvane-df/request/failures'
import { showToast } from '@/shell'

/** Something that must not happen twice: an order, an offer, a message. */
interface Step<Wish, Made, Mark> {
  send: (wish: Wish) => Promise<Made>
  /**
   * How things stand before the first try, and what `find` has to know of the wish if it may change: plain data. The step
   * waits for it, so what it can do without comes `inTime`.
   */
  mark?: (wish: Wish) => Mark | Promise<Mark>
  /** What it has made since. */
  find: (wish: Wish, mark: Mark) => Promise<Made | undefined>
  /** Differently named wishes are doubted apart. */
  nameOf?: (wish: Wish) => string
}

interface Doubt {
  /** How things stood before. */
  mark: unknown
  /** When it was last tried. */
  since: number
  /** Nothing has come back of that yet. */
  isOpen?: boolean
}

/** What may be done without the user's knowing, each by its name: plain data, which `keptDoubts` writes down. */
export type Doubts = Record<string, Doubt>

/** Whether the back end may still be at work on it. By then every call is given up. */
export const isUnderWay = ({ isOpen, since }: Doubt) => Boolean(isOpen) && Date.now() - since < 30_000

/** The tries of this app, each by its doubt. */
const tries = new WeakMap<Doubt, Promise<unknown>>()

/** What is still finding out how things stand before a first try, by the name of the doubt that there will be. */
const beginnings = new WeakMap<Doubts, Map<string, Promise<unknown>>>()

function beginningsOf(doubts: Doubts) {
  const known = beginnings.get(doubts) ?? new Map<string, Promise<unknown>>()
  beginnings.set(doubts, known)
  return known
}

/**
 * Makes the function that takes such a step, and gives what it has made:
 *
 *     const add = onlyOnce({
 *       send: async (text: string) => (await $http('notes.add', { text })).data,
 *       mark: newestNote,
 *       find: async (text, newest) => (await notesSince(newest)).find(note => note.text === text),
 *     })
 *
 * When an answer gets lost, the step may have been taken. So `find` looks, at once and before the next try; if it can't,
 * nothing is sent. Nor is it while the one before is under way: whoever wishes the same meanwhile waits for that. A
 * refusal or a success ends the doubt: who wants the same once more gets it. What is given as `doubts` knows them as long
 * as it lives; whoever takes one out ends it.
 */
export function onlyOnce<Wish = void, Made = unknown, Mark = undefined>(
  { send, mark, find, nameOf = () => '' }: Step<Wish, Made, Mark>,
  doubts: Doubts = {},
) {
  const begun = beginningsOf(doubts)

  return function once(wish: Wish): Promise<Made> {
    const name = nameOf(wish)
    const other = begun.get(name)
    const again = () => once(wish)
    if (other) return other.then(again, again)

    let doubt: Doubt | undefined = doubts[name]
    const earlier = doubt && tries.get(doubt)
    const look = async () => doubt && find(wish, doubt.mark as Mark)
    const end = () => void (doubts[name] === doubt && delete doubts[name])

    /** The phone may end the app before anything comes back. */
    function note(before: unknown) {
      doubts[name] = { mark: before, since: Date.now(), isOpen: true }
      // As what watches over them gives it, so that whatever `find` notes in its mark is written down, too.
      doubt = doubts[name]
      tries.set(doubt, step)
    }

    async function begin(): Promise<undefined> {
      try {
        note(await mark?.(wish))
      } finally {
        begun.delete(name)
      }
    }

    /** Gives what an earlier try has made. Without that, everything is ready for the next one. */
    async function goOn() {
      await earlier?.catch(() => {})
      const made = await look()
      if (made !== undefined) return made
      if (isUnderWay(doubt!)) {
        showToast('刚才的提交可能还在处理，请稍后再试', { stays: true })
        throw unreachable
      }
      note(doubt!.mark)
    }

    async function take(ready: Promise<Made | undefined>): Promise<Made> {
      let made = await ready
      if (made === undefined) {
        try {
          made = await send(wish)
        } catch (failure) {
          if (!isLost(failure)) end()
          else made = await look().catch(() => undefined)
          if (made === undefined) throw failure
          takeBackLoss()
        } finally {
          doubt!.isOpen = false
        }
      }
      end()
      return made
    }

    const first = doubt ? undefined : begin()
    if (first) begun.set(name, first)
    const step = take(first ?? goOn())
    if (doubt) tries.set(doubt, step)
    return step
  }
}
