const outsideSchemes = ['https:', 'http:', 'tel:', 'itms-services:', 'itms-apps:']

/** Opens an address outside the app. Throws when it can't be opened. */
export function openAddress(address: string) {
  if (!outsideSchemes.includes(new URL(address, location.href).protocol)) {
    throw new Error(`"${address}" may not be opened.`)
  }
  const opened = window.open(address)
  if (!opened) throw new Error(`"${address}" could not be opened.`)
  opened.opener = null
}

/** A note in the system's notification area that follows a piece of work; without leave to notify, nothing shows. */
export function progressNotification(title: string, text: string) {
  const show = (body: string) => {
    if (globalThis.Notification?.permission !== 'granted') return
    try {
      new Notification(title, { body, tag: title, silent: true })
    } catch {
      // Browsers of phones notify only through a service worker.
    }
  }
  show(text)
  return { setProgress: (percent: number) => show(`${percent}%`), complete: show }
}
