import type { Goods } from '../seed/catalogue'
import { findByWords, plain, runs, terms } from './words'

/** The two signs that a term begins or ends with. */
const edges = new Set(terms.map(plain).flatMap(term => [term.slice(0, 2), term.slice(-2)]))

/** What correct words are made of. */
const knownRuns = new Set([...edges, ...terms.flatMap(term => runs(plain(term), 3))])

const shortWords = findShortWords()

/** Two signs are a word when they are a whole term, or end several: "电钻" does, but of "工具箱" no one says "具箱". */
function findShortWords() {
  const before = new Map<string, Set<string>>()
  for (const term of terms) {
    const ending = term.slice(-2)
    before.set(ending, (before.get(ending) ?? new Set()).add(term.at(-3) ?? ''))
  }
  return new Set(
    [...before.keys()].filter(ending => before.get(ending)!.has('') || before.get(ending)!.size > 1),
  )
}

/** Where each sign stands in a dictionary, which goes by the sound. */
const places = new Map(
  Array.from({ length: 0x9fff - 0x4e00 }, (_, index) => String.fromCharCode(0x4e00 + index))
    .sort(new Intl.Collator('zh-u-co-pinyin').compare)
    .map((sign, place) => [sign, place]),
)

/** How easily one sign is typed for another. 2: they sound the same; 1: nearly so; 0: they don't. */
function likeness(one: string, other: string) {
  const distance = Math.abs((places.get(one) ?? NaN) - (places.get(other) ?? NaN))
  return distance < 60 ? 2 : distance < 450 ? 1 : 0
}

/** How likely one run has been typed for another. They have to be the same but for one Chinese sign. */
function slip(run: string, meant: string) {
  const wrong = [...run].flatMap((sign, place) => (sign === meant[place] ? [] : place))
  if (run.length !== meant.length || wrong.length !== 1) return 0
  const like = likeness(run[wrong[0]], meant[wrong[0]])
  return like === 2 || meant.length > 2 || shortWords.has(meant) ? like : 0
}

/** Two signs may also stand in a longer word by accident: who types "板手" wants a "扳手", no "平板手推车". */
const isMeant = (word: string, found: Goods[]) =>
  word.length !== 2 ||
  edges.has(word) ||
  found.some(({ title }) =>
    title.split(' ').some(part => plain(part).startsWith(word) || plain(part).endsWith(word)),
  )

/** A word that finds nothing, with one sign replaced by what it is easily taken for, and of these by which it finds most. */
function correctWord(word: string): string {
  const typed = plain(word)
  const found = findByWords(word)
  if (found.length && isMeant(typed, found)) return word
  const guesses = [2, 3].flatMap(length =>
    runs(typed, length).flatMap((run, start) =>
      [...knownRuns].flatMap(known => {
        const like = slip(run, known)
        return like ? { like, guess: typed.slice(0, start) + known + typed.slice(start + length) } : []
      }),
    ),
  )
  const [best] = guesses
    .map(({ like, guess }) => ({ guess, like, hits: findByWords(guess).length }))
    .filter(({ like, hits }) => hits > found.length && (like === 2 || !found.length))
    .sort((one, other) => other.like - one.like || other.hits - one.hits)
  return best?.guess ?? word
}

/** The words as the buyer must have meant them; as they are when they find something, or nothing either way. */
export function correctWords(words: string): string {
  const typed = words.trim().split(/\s+/)
  const meant = typed.map(correctWord)
  const isBetter = meant.some((word, place) => word !== typed[place]) && findByWords(meant.join(' ')).length
  return isBetter ? meant.join(' ') : words
}
