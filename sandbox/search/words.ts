import { articles } from '../seed/articles'
import { brands } from '../seed/brands'
import { allCategories, findCategory, goods, type Goods } from '../seed/catalogue'

/** Writes alike what means the same: "M4×25", "m4x25" and "M4*25"; "5米" and "5m". */
export const plain = (text: string) =>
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
  /** Without its brand: a hammer's name on pliers doesn't make them one. */
  name: string
  categories: string[]
  /** These, and its number and sizes. */
  all: string
}

const entries = new Map(goods.map(item => [item, entryOf(item)]))

function entryOf({ title, brand, spuCode, categoryIds, article }: Goods): Entry {
  const name = plain(title.replace(brand, ''))
  const ofCategories = categoryIds.map(id => plain(findCategory(id)!.goodsCategoryName))
  const sizes = article.sizes.map(size => plain(size.name))
  // The zeros that a goods number begins with may be missing.
  const numbers = [spuCode, String(Number(spuCode))]
  return {
    name,
    categories: ofCategories,
    all: [plain(title), ...numbers, ...sizes, ...ofCategories].join(' '),
  }
}

const isChinese = (signs: string) => /\p{Script=Han}/u.test(signs)

/** Whether a number or the letters of a unit go on from one sign to the next. */
const isOnePiece = (signs: string) => /[\d.]{2}|[a-z]{2}/.test(signs)

/** Whether a word stands in a text. A size does so only as a whole: "5m" is none of "75mm", "M1" none of "M10". */
function contains(text: string, word: string) {
  if (!/\d/.test(word)) return text.includes(word)
  for (let start = text.indexOf(word); start >= 0; start = text.indexOf(word, start + 1)) {
    const end = start + word.length
    if (!isOnePiece(text.slice(start - 1, start + 1)) && !isOnePiece(text.slice(end - 1, end + 1)))
      return true
  }
  return false
}

/** Whether a text holds a word. Chinese is written without gaps, so its parts may stand apart: "不锈钢门锁". */
export function holds(text: string, word: string): boolean {
  if (contains(text, word)) return true
  for (let end = word.length - 2; end >= 2; end--) {
    const isPart = isChinese(word.slice(end - 1, end + 1)) && contains(text, word.slice(0, end))
    if (isPart && holds(text, word.slice(end))) return true
  }
  return false
}

/** The goods that hold all the words. Of other words that would do as well, each has its turn. */
export function findByWords(words: string, among = goods): Goods[] {
  const found = readWords(words).map(wanted => findAll(wanted, among))
  const most = Math.max(...found.map(({ length }) => length))
  return [
    ...new Set(Array.from({ length: most }, (_, place) => found.flatMap(list => list[place] ?? [])).flat()),
  ]
}

/** In any order. First come whole categories of that name, then goods of it. */
function findAll(wanted: string[], among: Goods[]) {
  const rankOf = ({ name, categories: names, all }: Entry) => {
    if (!wanted.every(word => holds(all, word))) return 0
    if (wanted.every(word => names.includes(word))) return 3
    return wanted.every(word => holds(name, word)) ? 2 : 1
  }
  return among
    .map(item => ({ item, rank: rankOf(entries.get(item) ?? entryOf(item)) }))
    .filter(({ rank }) => rank)
    .sort((one, other) => other.rank - one.rank || other.item.sales - one.item.sales)
    .map(({ item }) => item)
}

/** What a goods costs whoever has searched for it: the least of its specifications that have the wanted sizes. */
export function priceFor({ skus, price }: Goods, words?: string | null): number {
  const sizes = plain(words ?? '').match(/[a-z]*\d[a-z\d.*/-]*[寸分号]?/g)
  if (!sizes) return price
  const hits = skus.map(({ skuName }) => sizes.filter(size => contains(plain(skuName), size)).length)
  const most = Math.max(...hits)
  return Math.min(...skus.filter((_, index) => hits[index] === most).map(({ shopPrice }) => shopPrice))
}

/** What the market calls its things, and what else it says of them. */
const kinds = new Set([
  ...allCategories.map(({ goodsCategoryName }) => goodsCategoryName),
  ...articles.map(({ name }) => name),
])
export const terms = [
  ...new Set([...kinds, ...articles.flatMap(({ features }) => features), ...brands.map(({ name }) => name)]),
]

/** Every run of so many signs in a word. */
export const runs = (word: string, length: number) =>
  Array.from({ length: Math.max(0, word.length - length + 1) }, (_, start) =>
    word.slice(start, start + length),
  )

/** What fits words that find nothing: goods with most of their signs in a row first, else the best sellers. */
export function findRelated(words: string, among = goods): Goods[] {
  const parts = readWords(words).flatMap(all => all.flatMap(word => (word.length > 2 ? runs(word, 2) : word)))
  const ranked = among
    .map(item => ({ item, hits: parts.filter(part => entries.get(item)?.all.includes(part)).length }))
    .sort((one, other) => other.hits - one.hits || other.item.sales - one.item.sales)
  const related = ranked.filter(({ hits }) => hits)
  return (related.length ? related : ranked).map(({ item }) => item)
}

/** Terms that the buyer may be typing, kinds of things first. */
export function suggestWords(words: string): string[] {
  const typed = plain(words.trim())
  const placeIn = (term: string) => plain(term).indexOf(typed)
  return terms
    .filter(term => typed && placeIn(term) >= 0)
    .sort(
      (one, other) =>
        Number(kinds.has(other)) - Number(kinds.has(one)) ||
        placeIn(one) - placeIn(other) ||
        one.length - other.length,
    )
    .slice(0, 10)
}
