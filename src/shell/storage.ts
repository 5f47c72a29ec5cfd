/** What the phone refuses to write, as its storage is full, switched off or missing. It lasts until the app ends. */
const unwritten = new Map<string, string | undefined>()

/** What can be had again, by its keys. */
const spare = new Set<string>()

function put(key: string, text: string) {
  try {
    localStorage.setItem(key, text)
  } catch (full) {
    if (spare.has(key)) throw full
    spare.forEach(other => localStorage.removeItem(other))
    localStorage.setItem(key, text)
  }
}

/** Whether it has been written. */
function write(key: string, text?: string): boolean {
  try {
    if (text === undefined) localStorage.removeItem(key)
    else put(key, text)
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
  /** Keeps a value until the app ends. */
  hold: (key: string, value: unknown) => void unwritten.set(key, JSON.stringify(value)),
  /** The value of this key can be had again: it goes where the phone is full and something else has to be written. */
  spare: (key: string) => void spare.add(key),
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
