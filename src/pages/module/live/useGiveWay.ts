import { currentPage, onShow, replacePage, usePage, type Target } from '@/shell'

/**
 * Gives a function that has another page take the place of the calling one. A covered page waits until the user comes
 * back to it; a closed one does nothing.
 */
export function useGiveWay() {
  const page = usePage()
  let next: Target | undefined

  async function go() {
    if (next && currentPage() === page) await replacePage(next)
  }
  onShow(go)

  return (target: Target) => {
    next = target
    return go()
  }
}
