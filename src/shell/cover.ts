import { addBackKeyHandler, onNavigated } from './pages'

/** Closes what covers the pages with the back key, and with any navigation. Gives the way to stop listening. */
export function closeOnLeave(close: () => void) {
  const offs = [addBackKeyHandler(() => close()), onNavigated(() => close())]
  return () => offs.forEach(off => off())
}
