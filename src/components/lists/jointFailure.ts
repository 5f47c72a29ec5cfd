import { computed, inject, onBeforeUnmount, provide, shallowReactive, type InjectionKey } from 'vue'

/** What tells that a part of a page has failed. */
interface Teller {
  hasFailed: () => boolean
  /** There is place for a picture. */
  hasRoom: () => boolean
}

interface Page {
  partCount: number
  tellers: Set<Teller>
}
const pageKey: InjectionKey<Page> = Symbol('parts that fail together')

/** On a page of so many parts, all of them in sight, one tells it when all have failed. Trying again asks for all. */
export const joinFailures = (partCount: number) =>
  provide(pageKey, { partCount, tellers: shallowReactive(new Set<Teller>()) })

/** Which part of the page tells it for all that have failed, if that is so: "this" one or "another". */
export function useJointFailure(teller: Teller) {
  const page = inject(pageKey, undefined)
  page?.tellers.add(teller)
  onBeforeUnmount(() => page?.tellers.delete(teller))

  return computed(() => {
    if (!page || !teller.hasFailed()) return
    const failed = [...page.tellers].filter(({ hasFailed }) => hasFailed())
    if (failed.length < page.partCount) return
    return (failed.find(({ hasRoom }) => hasRoom()) ?? failed.at(-1)) === teller ? 'this' : 'another'
  })
}
