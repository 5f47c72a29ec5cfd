/** Deals a list out to columns in turn, so that reading the columns row by row keeps its order. */
export const dealOut = <Row>(list: Row[], count: number): Row[][] =>
  Array.from({ length: count }, (_, column) => list.filter((_row, index) => index % count === column))
