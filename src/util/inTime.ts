/**
 * The answer to something that only helps. Without one, or when it takes longer than anybody should wait for it, things go
 * on without.
 */
export const inTime = <Answer>(answer: Answer | Promise<Answer>, milliseconds = 1000) =>
  Promise.race([answer, new Promise<undefined>(resolve => setTimeout(resolve, milliseconds))]).catch(
    () => undefined,
  )

/**
 * Asks for something while the user is still filling in what it is needed for, so that he needn't wait for it. Gives the
 * function that has the answer. If it has failed, that asks again, and only then the user hears of a failure.
 */
export function askedAhead<Answer>(ask: (tells?: 'never') => Promise<Answer>) {
  let answer = ask('never')
  answer.catch(() => {})
  return () => (answer = answer.catch(() => ask()))
}
