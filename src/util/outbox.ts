/** Sends the buyer's changes in their order, one after the other: the last one is to count. */
export function newOutbox() {
  let last: Promise<unknown> = Promise.resolve()
  let sent = 0
  let failed = 0

  function send<Answer>(call: () => Promise<Answer>): Promise<Answer> {
    sent += 1
    const answer = last.then(call)
    last = answer.catch(() => void (failed += 1))
    return answer
  }

  /** Waits until nothing is on its way. Tells whether everything has arrived that was. */
  async function empty(): Promise<boolean> {
    const before = failed
    for (let waitedFor; waitedFor !== last;) await (waitedFor = last)
    return failed === before
  }

  /** Asks for what the changes have made: an answer from before the latest one counts for nothing. */
  async function ask<Answer>(call: () => Promise<Answer>): Promise<Answer> {
    await empty()
    const before = sent
    const answer = await call()
    return sent === before ? answer : ask(call)
  }

  return { send, empty, ask }
}

export type Outbox = ReturnType<typeof newOutbox>
