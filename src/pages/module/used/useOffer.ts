import { onScopeDispose, ref, toValue, type MaybeRefOrGetter } from 'vue'
import { notePlace, showActionSheet } from '@/shell'

/**
 * Gives the function that has the user choose from some controls of a record in a sheet, and does what he has chosen.
 * Whoever thinks better of it when he is asked chooses again, unless the record has changed meanwhile. The sheet closes
 * with its page, as that does when the login ends.
 */
export function useOffer<Action extends string>(
  /** Those that the record has now. */
  controls: MaybeRefOrGetter<{ action: Action }[]>,
  act: (action: Action) => unknown,
) {
  const isGone = ref(false)
  onScopeDispose(() => (isGone.value = true))

  return async function offer(offered: { action: Action; text: string }[]): Promise<void> {
    const isHere = notePlace()
    const texts = offered.map(({ text }) => text)
    const chosen = offered[await showActionSheet(texts, { until: () => isGone.value })]
    if (!chosen || (await act(chosen.action)) !== false || isGone.value || !isHere()) return
    if (toValue(controls).some(({ action }) => action === chosen.action)) await offer(offered)
  }
}
