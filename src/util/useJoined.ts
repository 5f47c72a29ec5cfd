import { onScopeDispose } from 'vue'

/**
 * Gives a function that has a step done soon: once for all who ask for it until then, as news often come several at once.
 * It isn't done any more when its component has gone.
 */
export function useJoined(step: () => unknown, milliseconds: number) {
  let waiting: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(waiting))
  return () => {
    waiting ??= setTimeout(() => {
      waiting = undefined
      step()
    }, milliseconds)
  }
}
