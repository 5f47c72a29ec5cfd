import { onScopeDispose } from 'vue'

/**
 * Makes the function that has a step done soon: once for all who ask for it until then, as news often come several at
 * once. `cancel` takes it back.
 */
export function joined(step: () => unknown, milliseconds: number) {
  let waiting: ReturnType<typeof setTimeout> | undefined

  function cancel() {
    clearTimeout(waiting)
    waiting = undefined
  }

  function soon() {
    waiting ??= setTimeout(() => {
      waiting = undefined
      step()
    }, milliseconds)
  }

  return Object.assign(soon, { cancel })
}

/** The same for a component: the step isn't done any more when that has gone. */
export function useJoined(step: () => unknown, milliseconds: number) {
  const soon = joined(step, milliseconds)
  onScopeDispose(soon.cancel)
  return soon
}
