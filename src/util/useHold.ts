import { onBeforeUnmount } from 'vue'

/**
 * Listeners for something that does its work when it is held: `const holding = useHold(step)`, `v-on="holding"`. Not
 * every phone tells of that by itself. A touch that scrolls holds nothing.
 */
export function useHold(step: () => unknown, milliseconds = 500) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const release = () => clearTimeout(timer)
  onBeforeUnmount(release)

  return {
    pointerdown() {
      release()
      timer = setTimeout(step, milliseconds)
    },
    pointerup: release,
    pointerleave: release,
    pointercancel: release,
    /** The phone's own menu would lie on top. */
    contextmenu: (event: Event) => event.preventDefault(),
  }
}
