const numerals = '一二三四五六七'

interface SignInDay {
  /** Later days have no numeral. */
  label: string
  isSigned: boolean
  /** The last day still waits, with the largest reward. */
  isGoal: boolean
}

/** The days of a cycle, the first `signed` of which the buyer has signed in on. */
export const signInDays = (count: number, signed: number): SignInDay[] =>
  Array.from({ length: count }, (_, index) => ({
    label: `第${numerals[index] ?? ''}天`,
    isSigned: index < signed,
    isGoal: index === count - 1 && signed < count,
  }))
