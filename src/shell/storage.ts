/** What the phone refuses to write, as its storage is full, switched off or missing. It lasts until the app ends. */
const unwritten = new Map<string, string | undefined>()

/** Whether it has been written. */
function write(key: string, text?: string): boolean {
  try {
    if (text === undefined) localStorage.removeItem(key)
    else localStorage.setItem(key, text)
    unwritten.delete(key)
    return true
  } catch {
    unwritten.set(key, text)
    return false
  }
}

/** Key-value storage that outlives the process and keeps the structure of values. */
export const storage = {
  get<Value = unknown>(key: string): Value | undefined {
    try {
      const text = unwritten.has(key) ? unwritten.get(key) : localStorage.getItem(key)
      return text ? (JSON.parse(text) as Value) : undefined
    } catch {
      return undefined
    }
  },
  /** Tells whether the value will still be there at the next start. */
  set: (key: string, value: unknown) => write(key, JSON.stringify(value)),
  remove: (key: string) => write(key),
  clear() {
    unwritten.clear()
    localStorage.clear()
  },
  /** Tells when another tab of the browser, with the same app in it, has changed a value. */
  onChangedElsewhere(key: string, hear: () => void) {
    window.addEventListener('storage', event => {
      if (event.key !== key && event.key !== null) return
      unwritten.delete(key)
      hear()
    })
  },
}
