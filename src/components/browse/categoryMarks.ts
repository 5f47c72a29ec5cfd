/** A category with those of the next rank. */
export interface RankEntry<Entry> {
  goodsCategoryId: string | number
  goodsCategoryName: string
  children?: Entry[]
}

/** What is marked in the two columns of the category picker. */
export interface Marks {
  /** The place of the entry on the left. */
  current: number
  /** The id of the one on the right, if any. */
  currentRank?: string | number
}

/** Another entry on the left counts by itself, until one of its own is chosen on the right. */
export const clickLeftMenu = (marks: Marks, index: number): Marks =>
  index === marks.current ? marks : { current: index }

/** The marked category, the one on the right before the one on the left. There is none in an empty list. */
export function selectedData<Entry extends RankEntry<Entry>>(
  rankList: Entry[],
  { current, currentRank }: Marks,
): Entry | undefined {
  const entry: Entry | undefined = rankList[current]
  return entry?.children?.find(({ goodsCategoryId }) => goodsCategoryId === currentRank) ?? entry
}
