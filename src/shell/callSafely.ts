/** Calls a listener so that its failure reaches the app's error handler, and not the others who listen. */
export function callSafely<Values extends unknown[]>(
  listener: (...values: Values) => unknown,
  ...values: Values
) {
  try {
    listener(...values)
  } catch (error) {
    setTimeout(() => {
      throw error
    })
  }
}
