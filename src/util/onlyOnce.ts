import { isLost } from '@/norvane-df/request'
import { hideToast } from '@/shell'

/** Something that must not happen twice: an order, an offer, a message. */
interface Step<Wish, Made, Mark> {
  send: (wish: Wish) => Promise<Made>
  /**
   * How things stand before the first try, and what `find` has to know of the wish if it may change: plain data. It must
   * hold up nobody, so what it has to ask for comes `inTime`, or not at all.
   */
  mark?: (wish: Wish) => Mark | Promise<Mark>
  /** What it has made since. */
  find: (wish: Wish, mark: Mark) => Promise<Made | undefined>
  /** Differently named wishes are doubted apart. */
  nameOf?: (wish: Wish) => string
}

/**
 * What may be done without the user's knowing: for each name, how things stood before, and when it was last tried. Plain
 * data, which `keptDoubts` writes down.
 */
export type Doubts = Record<string, { mark: unknown; since: number }>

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
 * nothing is sent. A refusal or a success ends the doubt: who wants the same once more gets it. What is given as `doubts`
 * knows them as long as it lives; whoever takes one out ends it.
 */
export function onlyOnce<Wish = void, Made = unknown, Mark = undefined>(
  { send, mark, find, nameOf = () => '' }: Step<Wish, Made, Mark>,
  doubts: Doubts = {},
) {
  return async (wish: Wish): Promise<Made> => {
    const name = nameOf(wish)
    let doubt: Doubts[string] | undefined = doubts[name]
    const look = async () => doubt && find(wish, doubt.mark as Mark)
    let made = await look()
    if (made === undefined) {
      // The phone may end the app before anything comes back.
      doubts[name] = { mark: doubt ? doubt.mark : await mark?.(wish), since: Date.now() }
      // As what watches over them gives it, so that whatever `find` notes in its mark is written down, too.
      doubt = doubts[name]
      try {
        made = await send(wish)
      } catch (failure) {
        if (!isLost(failure)) delete doubts[name]
        else made = await look().catch(() => undefined)
        if (made === undefined) throw failure
        hideToast()
      }
    }
    delete doubts[name]
    return made
  }
}
