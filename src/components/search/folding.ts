/** How many words stay in sight, by where their rows begin. Without an answer all do. */
export type Fold = (rowStarts: number[]) => number | undefined

/** The places of the words that a row begins with, which all stand as far left as the first one. */
export const rowStarts = (lefts: number[]) =>
  lefts.flatMap((left, place) => (left === lefts[0] ? [place] : []))

/** The last word of the second row makes room for the button. */
export const toTwoRows: Fold = ([, , third]) => third && third - 1

/** The last word of the third row makes room for the button. */
export const toThreeRows: Fold = ([, , , fourth]) => fourth && fourth - 1

/** Six rows, less two words. */
export const toSixRows: Fold = ([, , , , , , seventh]) => seventh && seventh - 2

/** Three whole rows, with the button below them. */
export const toThreeWholeRows: Fold = rowStarts => rowStarts[3]

export const toSixWholeRows: Fold = rowStarts => rowStarts[6]
