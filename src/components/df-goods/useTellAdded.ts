import { showToast } from '@/shell'

/** How many goods have been opened to choose from. */
let openings = 0

/**
 * Gives what tells the buyer that his choice stands on the purchase list. Who is choosing from another goods by then
 * would take it for that one.
 */
export function useTellAdded() {
  const opening = ++openings
  return () => void (opening === openings && showToast('已添加进货单', { duration: 1000 }))
}
