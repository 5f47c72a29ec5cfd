/**
 * Makes the function that asks for something which changes, and gives the answer only to whoever has asked last: an
 * earlier one may come later, and would bring back what has passed. `forget` lets none of them count any more.
 */
export function onlyLatest<Values extends unknown[], Answer>(call: (...values: Values) => Promise<Answer>) {
  let latest = 0

  async function ask(...values: Values): Promise<Answer | undefined> {
    const mine = ++latest
    try {
      const answer = await call(...values)
      return mine === latest ? answer : undefined
    } catch (failure) {
      if (mine === latest) throw failure
    }
  }

  return Object.assign(ask, { forget: () => void latest++ })
}
