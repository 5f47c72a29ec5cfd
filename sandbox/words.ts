import { articles } from './seed/articles'
import { brands } from './seed/brands'
import { categories, findCategory, goods, type Goods } from './seed/catalogue'

/** Writes alike what means the same: "M4×25", "m4x25" and "M4*25"; "5米" and "5m". */
const plain = (text: string) =>
  text
    .normalize('NFKC')
    .toLowerCase()
    .replace(/(?<=\d)\s*[x×]\s*(?=\d)/g, '*')
    .replace(/(?<=\d)米/g, 'm')

/** What the buyer has typed, word by word. Between " / " stand other words that would do as well. */
const readWords = (words: string) =>
  words.split(' / ').map(wanted => plain(wanted).split(/\s+/).filter(Boolean))

/** What a goods can be found by. */
interface Entry {
  name: string
  categories: string[]
  /** These, and its number and sizes. */
  all: string
}

const entries = new Map(goods.map(item => [item, entryOf(item)]))

function entryOf({ title, spuCode, categoryIds, article }: Goods): Entry {
  const name = plain(title)
  const ofCategories = categoryIds.map(id => plain(findCategory(id)!.goodsCategoryName))
  const sizes = article.sizes.map(size => plain(size.name))
  return { name, categories: ofCategories, all: [name, spuCode, ...sizes, ...ofCategories].join(' ') }
}

const isChinese = (signs: string) => /\p{Script=Han}/u.test(signs)

/** Whether a text holds a word. Chinese is written without gaps, so its parts may stand apart: "不锈钢门锁". */
function holds(text: string, word: string): boolean {
  if (text.includes(word)) return true
  for (let end = word.length - 2; end >= 2; end--) {
    const isPart = isChinese(word.slice(end - 1, end + 1)) && text.includes(word.slice(0, end))
    if (isPart && holds(text, word.slice(end))) return true
  }
  return false
}

/** The goods that hold all the words, in any order. First come whole categories of that name, then goods of it. */
export function findByWords(words: string, among = goods): Goods[] {
  const wanted = readWords(words)
  const isMet = (test: (word: string) => boolean) => wanted.some(all => all.every(test))
  const rankOf = ({ name, categories: names, all }: Entry) => {
    if (!isMet(word => holds(all, word))) return 0
    if (isMet(word => names.includes(word))) return 3
    return isMet(word => name.includes(word)) ? 2 : 1
  }
  return among
    .map(item => ({ item, rank: rankOf(entries.get(item) ?? entryOf(item)) }))
    .filter(({ rank }) => rank)
    .sort((one, other) => other.rank - one.rank || other.item.sales - one.item.sales)
    .map(({ item }) => item)
}

const allCategories = categories.flatMap(first => [
  first,
  ...first.children.flatMap(second => [second, ...second.children!]),
])

/** What the market calls its things. */
const terms = [
  ...new Set([
    ...allCategories.map(({ goodsCategoryName }) => goodsCategoryName),
    ...articles.flatMap(({ name, features }) => [name, ...features]),
    ...brands.map(({ name }) => name),
  ]),
]

/** Every run of so many signs in a word. */
const runs = (word: string, length: number) =>
  Array.from({ length: Math.max(0, word.length - length + 1) }, (_, start) =>
    word.slice(start, start + length),
  )

/** What correct words are made of: words of two signs, and any three signs in a row. */
const knownRuns = [...shortWords(), ...new Set(terms.flatMap(term => runs(plain(term), 3)))]

/** Two signs are a word when they are a whole term, or end several: "电钻" does, but of "工具箱" no one says "具箱". */
function shortWords() {
  const before = new Map<string, Set<string>>()
  for (const term of terms) {
    const ending = term.slice(-2)
    before.set(ending, (before.get(ending) ?? new Set()).add(term.at(-3) ?? ''))
  }
  return [...before].filter(([, signs]) => signs.has('') || signs.size > 1).map(([word]) => word)
}

/** Whether two runs are the same but for one Chinese sign. */
function isSlip(run: string, other: string) {
  const wrong = [...run].filter((sign, place) => sign !== other[place])
  return run.length === other.length && wrong.length === 1 && isChinese(wrong[0])
}

/** A word that finds nothing, with the one sign replaced by which it finds most. */
function correctWord(word: string): string {
  if (findByWords(word).length) return word
  const typed = plain(word)
  const guesses = [2, 3].flatMap(length =>
    runs(typed, length).flatMap((run, start) =>
      knownRuns
        .filter(known => isSlip(run, known))
        .map(known => typed.slice(0, start) + known + typed.slice(start + length)),
    ),
  )
  const [best] = [...new Set(guesses)]
    .map(guess => ({ guess, hits: findByWords(guess).length }))
    .sort((one, other) => other.hits - one.hits)
  return best?.hits ? best.guess : word
}

/** The words as the buyer must have meant them; as they are when they find something, or nothing either way. */
export function correctWords(words: string): string {
  if (findByWords(words).length) return words
  const better = words.trim().split(/\s+/).map(correctWord).join(' ')
  return findByWords(better).length ? better : words
}

/** What fits words that find nothing: goods with most of their signs in a row first, else the best sellers. */
export function findRelated(words: string, among = goods): Goods[] {
  const parts = readWords(words).flatMap(all => all.flatMap(word => (word.length > 2 ? runs(word, 2) : word)))
  const ranked = among
    .map(item => ({ item, hits: parts.filter(part => entries.get(item)?.all.includes(part)).length }))
    .sort((one, other) => other.hits - one.hits || other.item.sales - one.item.sales)
  const related = ranked.filter(({ hits }) => hits)
  return (related.length ? related : ranked).map(({ item }) => item)
}

/** Terms that the buyer may be typing. */
export function suggestWords(words: string): string[] {
  const typed = plain(words.trim())
  const placeIn = (term: string) => plain(term).indexOf(typed)
  return terms
    .filter(term => typed && placeIn(term) >= 0)
    .sort((one, other) => placeIn(one) - placeIn(other) || one.length - other.length)
    .slice(0, 10)
}
