import { ref, type ShallowRef } from 'vue'
import { onPageScroll } from '@/shell'

/** Whether what stands first below the page's bar has moved behind it, so that the bar can show it in its own place. */
export function useScrolledPast(part: Readonly<ShallowRef<HTMLElement | null>>) {
  const isPast = ref(false)
  onPageScroll(top => void (isPast.value = top >= part.value!.offsetHeight))
  return isPast
}
