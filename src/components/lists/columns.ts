/** Deals a list out to columns in turn, so that reading the columns row by row keeps its order. */
export const dealOut = <Row>(list: Row[], count: number, end = list.length): Row[][] =>
  // Of a list that is watched, `filter` is quick. `slice` would go through the watch with every row.
  Array.from({ length: count }, (_, column) =>
    list.filter((_row, index) => index < end && index % count === column),
  )

/**
 * Cuts a list into parts of `size`, the first of which may be smaller. Parts that haven't changed are those of before,
 * the same objects.
 */
export const cutUp = <Row>(list: Row[], size: number, first = size, before: Row[][] = []): Row[][] =>
  Array.from({ length: list.length && Math.ceil((list.length + size - first) / size) }, (_, index) => {
    const end = first + index * size
    const part = list.slice(Math.max(0, end - size), end)
    const old = before[index]
    return old?.length === part.length && part.every((row, place) => row === old[place]) ? old : part
  })
