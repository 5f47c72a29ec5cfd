import { addBackKeyHandler, currentPage, onNavigated } from './pages'

/** Closes what covers a page with the back key, and when another page opens. Gives the way to stop listening. */
export function closeOnLeave(close: () => void) {
  const page = currentPage()
  const offs = [
    addBackKeyHandler(() => close()),
    // A page may cover itself as it opens.
    onNavigated(() => currentPage() !== page && close()),
  ]
  return () => offs.forEach(off => off())
}
