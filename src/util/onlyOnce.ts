import { isLost } from '@/norvane-df/request'
import { takeBackLoss, unreachable } from '@/norvane-df/request/failures'
import { showToast } from '@/shell'

/** Something that must not happen twice: an order, an offer, a message. */
interface Step<Wish, Made, Mark> {
  /** It may note in the mark what `find` is to look for. */
  send: (wish: Wish, mark: Mark) => Promise<Made>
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
  /** By then the back end has done with it. */
  until?: number
}

/** What may be done without the user's knowing, each by its name: plain data, which `keptDoubts` writes down. */
export type Doubts = Record<string, Doubt>

/** By then every call is given up. */
const longest = 30_000
/** What a back end may need for it once its connection has broken. */
const patience = 5000

/** How long the back end may still be at work on it. More than the longest says that the phone's clock has been put right. */
function timeLeft({ until = 0 }: Doubt) {
  const left = until - Date.now()
  return left > longest ? 0 : left
}
export const isUnderWay = (doubt: Doubt) => timeLeft(doubt) > 0

/** A try of this app. */
interface Try {
  /** What it may leave behind, once that is known. */
  doubt?: Doubt
  ended?: Promise<unknown>
}

/** The latest of those that are under way or wait for another, by the names of their doubts. */
const tries = new WeakMap<Doubts, Map<string, Try>>()

function triesOf(doubts: Doubts) {
  const known = tries.get(doubts) ?? new Map<string, Try>()
  tries.set(doubts, known)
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
  const latest = triesOf(doubts)

  async function take(wish: Wish, name: string, mine: Try): Promise<Made> {
    mine.doubt = doubts[name]
    const look = (doubt: Doubt) => find(wish, doubt.mark as Mark)
    let made = mine.doubt && (await look(mine.doubt))
    while (made === undefined && mine.doubt && isUnderWay(mine.doubt)) {
      if (timeLeft(mine.doubt) > patience) {
        showToast('刚才的提交可能还在处理，请稍后再试', { stays: true })
        throw unreachable
      }
      await new Promise(resolve => setTimeout(resolve, 1000))
      made = await look(mine.doubt)
    }
    if (made === undefined) {
      const before = mine.doubt ? mine.doubt.mark : await mark?.(wish)
      // The phone may end the app before anything comes back.
      doubts[name] = { mark: before, since: Date.now(), until: Date.now() + longest }
      // As what watches over them gives it, so that whatever is noted in its mark is written down, too.
      const doubt = (mine.doubt = doubts[name])
      try {
        made = await send(wish, doubt.mark as Mark)
        doubt.until = 0
      } catch (failure) {
        const isOver = !isLost(failure)
        doubt.until = isOver ? 0 : Date.now() + patience
        if (isOver) end(name, mine)
        else made = await look(doubt).catch(() => undefined)
        if (made === undefined) throw failure
        takeBackLoss()
      }
    }
    end(name, mine)
    return made
  }

  const end = (name: string, { doubt }: Try) => void (doubts[name] === doubt && delete doubts[name])

  async function inTurn(wish: Wish, name: string, mine: Try, other?: Try): Promise<Made> {
    try {
      if (other) await other.ended?.catch(() => {})
      // What that has made, or nobody knows of, is found by how things stood before it.
      if (other?.doubt) doubts[name] ??= other.doubt
      return await take(wish, name, mine)
    } finally {
      if (latest.get(name) === mine) latest.delete(name)
    }
  }

  return function once(wish: Wish): Promise<Made> {
    const name = nameOf(wish)
    const other = latest.get(name)
    const mine: Try = {}
    latest.set(name, mine)
    // Who has taken out the doubt has done with that step.
    const isPast = other?.doubt && doubts[name] !== other.doubt
    const step = inTurn(wish, name, mine, isPast ? undefined : other)
    mine.ended = step
    return step
  }
}
