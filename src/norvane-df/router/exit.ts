import { currentPage, quitApp, showToast } from '@/shell'
import { useNorvaneStore } from '../store/norvane'

/**
 * The back key with nothing to go back to: a first press warns, a second one within 3 seconds quits.
 * A page may expose `runtimeQuit`, whose promise rejects when the app is to stay open.
 */
export async function leaveApp() {
  const { runtimeQuit } = (currentPage()?.exposed ?? {}) as { runtimeQuit?: () => Promise<unknown> }
  try {
    await runtimeQuit?.()
  } catch (reason) {
    return console.info(reason)
  }
  const store = useNorvaneStore()
  if (store.tiggerExitInteval() < 3) return quitApp()
  showToast('再按一次退出', { duration: 3000 })
  store.SET_TRIGGER_TIME()
}
