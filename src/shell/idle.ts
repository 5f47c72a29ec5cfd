import { onBeforeUnmount, onMounted, ref } from 'vue'

/** Runs a step between two frames, however busy the phone is after 200 ms at most. */
export const whenIdle = (step: () => void): number =>
  // Not every phone's browser can tell when it is idle.
  'requestIdleCallback' in window
    ? requestIdleCallback(step, { timeout: 200 })
    : (window as Window).requestAnimationFrame(step)

export const cancelIdle = (id: number) =>
  'cancelIdleCallback' in window ? cancelIdleCallback(id) : (window as Window).cancelAnimationFrame(id)

/** Turns true once what the component has drawn can be seen: what lies further down may follow then. */
export function useIdle() {
  const idle = ref(false)
  let waiting = 0
  onMounted(() => (waiting = whenIdle(() => (idle.value = true))))
  onBeforeUnmount(() => cancelIdle(waiting))
  return idle
}
