/** A number that looks random, but is the same at every start. */
export function draw(id: number, salt = 0) {
  let hash = Math.imul(id ^ Math.imul(salt + 1, 0x9e3779b1), 0x85ebca6b)
  hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35)
  return (hash ^ (hash >>> 16)) >>> 0
}

/** The items in an order that looks random, another one for each salt. */
export const shuffled = <Item>(items: readonly Item[], idOf: (item: Item) => number, salt: number) =>
  items
    .map(item => ({ item, place: draw(idOf(item), salt) }))
    .sort((one, other) => one.place - other.place)
    .map(({ item }) => item)

/** A few different items, other ones for each salt. Quicker than shuffling all. */
export const someOf = <Item>(items: readonly Item[], count: number, salt: number) => [
  ...new Set(Array.from({ length: count }, (_, index) => items[draw(salt, index + 100) % items.length])),
]
