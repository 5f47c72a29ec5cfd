import { ref } from 'vue'

/** Milliseconds without a scroll event after which a scroll has ended, and those that its first event may take. */
const quiet = 150
const firstMove = 500

/**
 * Marks the part of a list that has been scrolled to, as `find` tells. A part that was tapped stays marked until its
 * scroll has ended, whatever passes by meanwhile.
 */
export function useScrollMark(find: () => number | undefined) {
  const marked = ref(0)
  let landing: ReturnType<typeof setTimeout> | undefined

  function land(within: number) {
    clearTimeout(landing)
    landing = setTimeout(() => (landing = undefined), within)
  }

  /** Belongs to every scroll event. */
  function follow() {
    if (landing) land(quiet)
    else marked.value = find() ?? marked.value
  }

  function scrollTo(index: number, part: Element) {
    marked.value = index
    land(firstMove)
    part.scrollIntoView({ behavior: 'smooth', block: 'start' })
  }

  return { marked, follow, scrollTo }
}
