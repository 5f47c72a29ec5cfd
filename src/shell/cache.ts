/** Bytes that the app's cache takes. */
export async function cacheSize(): Promise<number> {
  // Browsers without a storage manager give no estimate, which counts as 0.
  const estimate = await navigator.storage?.estimate()
  return estimate?.usage ?? 0
}

export async function clearCache() {
  // Browsers offer `caches` only in secure contexts.
  if (!globalThis.caches) return
  const names = await caches.keys()
  await Promise.all(names.map(name => caches.delete(name)))
}
