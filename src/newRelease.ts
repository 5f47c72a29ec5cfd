import { fetchDialogs, hideToast, isNavigating, restartApp, showModal } from './shell'

/** The file that the app starts with. Its name changes with that of any other. */
const startFile = (page: Document) => page.querySelector('script[type="module"]')?.getAttribute('src')

const isReplaced = async () => {
  const page = await fetch('/', { cache: 'no-store' })
  const name = page.ok && startFile(new DOMParser().parseFromString(await page.text(), 'text/html'))
  // A gateway's own page names none.
  return Boolean(name) && name !== startFile(document)
}

let isAsking = false
let hasAsked = false

/**
 * Some code can't be fetched: after a release it may be gone from the server, and only a new start brings what has taken
 * its place. Whoever has said no is asked again only when he wants to open a page, not each time that something is tried
 * anew.
 */
export async function offerNewRelease() {
  if (isAsking || (hasAsked && !isNavigating())) return
  isAsking = true
  try {
    if (!(await isReplaced())) return
    hasAsked = true
    // It says that the network is to blame.
    hideToast()
    const content = '应用已更新，重新打开后才能继续使用全部功能'
    const isWanted = await fetchDialogs().then(
      () => showModal({ content, cancelText: '稍后', confirmText: '重新打开' }),
      // The code of the app's own question has gone, too.
      () => confirm(content),
    )
    if (isWanted) restartApp()
  } finally {
    isAsking = false
  }
}
