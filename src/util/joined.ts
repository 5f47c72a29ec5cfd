import { getCurrentScope } from 'vue'

/**
 * Makes the function that has a step done soon: once for all who ask for it until then, as news often come several at
 * once. Between two times there is at least the `pause`. `cancel` takes it back.
 */
export function joined(step: () => unknown, milliseconds: number, pause = 0) {
  let waiting: ReturnType<typeof setTimeout> | undefined
  let rested = 0

  function cancel() {
    clearTimeout(waiting)
    waiting = undefined
  }

  function soon() {
    const wait = Math.max(milliseconds, rested - performance.now())
    waiting ??= setTimeout(() => {
      waiting = undefined
      rested = performance.now() + pause
      step()
    }, wait)
  }

  return Object.assign(soon, { cancel })
}

/** The same for a component: once that has gone, the step isn't done any more, even if a late answer asks for it. */
export function useJoined(step: () => unknown, ...times: [milliseconds: number, pause?: number]) {
  const component = getCurrentScope()!
  return joined(() => component.active && step(), ...times)
}
