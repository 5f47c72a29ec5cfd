import { computed, inject, onScopeDispose, provide, shallowReactive, type InjectionKey } from 'vue'

type IsDrawn = () => boolean

const key: InjectionKey<Set<IsDrawn>> = Symbol('drawing')

/** What draws the rows of a list bit by bit says whether all of them are there. */
export function tellDrawn(isDrawn: IsDrawn) {
  const parts = inject(key, undefined)
  parts?.add(isDrawn)
  onScopeDispose(() => parts?.delete(isDrawn))
}

/** Whether all that the calling list has is drawn. Before, its end isn't where it seems to be. */
export function useDrawn() {
  const parts = shallowReactive(new Set<IsDrawn>())
  provide(key, parts)
  return computed(() => [...parts].every(isDrawn => isDrawn()))
}
