/** Key-value storage that outlives the process and keeps the structure of values. */
export const storage = {
  get<Value = unknown>(key: string): Value | undefined {
    const text = localStorage.getItem(key)
    if (text === null) return undefined
    try {
      return JSON.parse(text) as Value
    } catch {
      return undefined
    }
  },
  set(key: string, value: unknown) {
    if (value === undefined) localStorage.removeItem(key)
    else localStorage.setItem(key, JSON.stringify(value))
  },
  remove(key: string) {
    localStorage.removeItem(key)
  },
  clear() {
    localStorage.clear()
  },
  /** Tells when another tab of the browser, with the same app in it, has changed a value. */
  onChangedElsewhere(key: string, hear: () => void) {
    window.addEventListener('storage', event => {
      if (event.key === key || event.key === null) hear()
    })
  },
}
