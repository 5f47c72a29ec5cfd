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

  /** Marks a part that the page is scrolled to at this moment. */
  function lead(index: number) {
    marked.value = index
    land(firstMove)
  }

  function scrollTo(index: number, part: Element) {
    lead(index)
    part.scrollIntoView({ behavior: 'smooth', block: 'start' })
  }

  return { marked, follow, lead, scrollTo }
}

/** The last of some parts that begins above a line, when their tops are known. */
export function lastAbove(tops: number[], line: number) {
  const count = tops.filter(top => top < line).length
  return count ? count - 1 : undefined
}
