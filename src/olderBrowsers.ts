/*
 * Newer methods of JavaScript's own objects that the app and its libraries call, for phones whose browser lacks them.
 * `lib` in tsconfig.json names the same ones, so that the compiler refuses what is newer still.
 */

type Test = (item: unknown, index: number, list: unknown[]) => boolean

function at<Item>(this: ArrayLike<Item>, index: number) {
  return this[index < 0 ? this.length + index : index]
}

export const listMethods = {
  at,
  findLastIndex(this: unknown[], test: Test) {
    let index = this.length - 1
    while (index >= 0 && !test(this[index], index, this)) index--
    return index
  },
  findLast(this: unknown[], test: Test) {
    return this[this.findLastIndex(test)]
  },
  toReversed(this: unknown[]) {
    return [...this].reverse()
  },
  toSorted(this: unknown[], compare?: (one: unknown, other: unknown) => number) {
    return [...this].sort(compare)
  },
  toSpliced(this: unknown[], ...change: [start: number, count: number, ...items: unknown[]]) {
    const copy = [...this]
    copy.splice(...change)
    return copy
  },
  with(this: unknown[], index: number, item: unknown) {
    const copy = [...this]
    copy[index < 0 ? this.length + index : index] = item
    return copy
  },
}

function fillIn(owner: object, methods: Record<string, unknown>) {
  for (const [name, value] of Object.entries(methods))
    if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true })
}

fillIn(Array.prototype, listMethods)
fillIn(String.prototype, { at })
fillIn(Object.getPrototypeOf(Uint8Array.prototype), { at })
fillIn(Object, {
  hasOwn: (owner: object, name: PropertyKey) => Object.prototype.hasOwnProperty.call(owner, name),
})
