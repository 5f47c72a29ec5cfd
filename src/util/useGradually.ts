import { onBeforeUnmount, ref, watch } from 'vue'
import { cancelIdle, whenIdle } from '@/shell'

/**
 * How many things of a long list to draw: a few at once, and the others, as many at a time, while the phone has nothing
 * else to do. It stays quick to the touch that way.
 */
export function useGradually(length: () => number, step: number) {
  const drawn = ref(0)
  let idle = 0
  function drawMore() {
    drawn.value = Math.min(drawn.value + step, length())
    follow()
  }
  function follow() {
    cancelIdle(idle)
    if (drawn.value !== length()) idle = whenIdle(drawMore)
  }
  watch(length, () => (drawn.value ? follow() : drawMore()), { immediate: true })
  onBeforeUnmount(() => cancelIdle(idle))
  return drawn
}
