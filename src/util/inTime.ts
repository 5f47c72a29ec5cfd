/**
 * The answer to something that only helps. Without one, or when it takes longer than anybody should wait for it, things go
 * on without.
 */
export const inTime = <Answer>(answer: Answer | Promise<Answer>, milliseconds = 2000) =>
  Promise.race([answer, new Promise<undefined>(resolve => setTimeout(resolve, milliseconds))]).catch(
    () => undefined,
  )
