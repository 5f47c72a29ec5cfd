import { computed, onScopeDispose, ref } from 'vue'
import { onShow, usePage } from '@/shell'
import { timeParts } from './timeParts'

interface Options {
  /** Milliseconds between two readings: 1000 for seconds, 100 for tenths. */
  interval?: number
  onEnd?: () => void
}

/**
 * Counts down to a moment. Every reading is taken from the clock, so that a phone that slept, or a browser that
 * slowed its timers down, shows the right time again at once. It rests while its page is out of sight, and ends with
 * its component.
 */
export function useCountDown({ interval = 1000, onEnd }: Options = {}) {
  const page = usePage()
  const left = ref(0)
  let end = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function read() {
    clearTimeout(timer)
    // The phone's clock may have been put back.
    if (left.value) end = Math.min(end, Date.now() + left.value)
    const exact = end - Date.now()
    left.value = Math.max(0, Math.ceil(exact / interval) * interval)
    if (!left.value) onEnd?.()
    else if (page.shown) timer = setTimeout(() => page.shown && read(), exact - left.value + interval)
  }

  function stop() {
    clearTimeout(timer)
    left.value = 0
  }

  /** Starts anew with this many milliseconds. A time that is already over just reads 0. */
  function start(milliseconds: number) {
    stop()
    if (!(milliseconds > 0)) return
    // It may have come as a text.
    end = Date.now() + Number(milliseconds)
    read()
  }

  onShow(() => left.value && read())
  onScopeDispose(stop)
  return { left, time: computed(() => timeParts(left.value)), start, stop }
}
