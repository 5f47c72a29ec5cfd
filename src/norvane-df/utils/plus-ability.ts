import { cacheSize, clearCache as clearShellCache, showToast } from '@/shell'

const units = ['KB', 'MB', 'GB']

/** "1.50MB". A size stays in the smaller unit until the larger one is full. */
export function sizeText(bytes: number): string {
  if (bytes < 1024) return `${Math.trunc(bytes)}B`
  const step = Math.min(units.length, Math.floor(Math.log2(bytes) / 10))
  return (bytes / 1024 ** step).toFixed(2) + units[step - 1]
}

/** The size of the app's cache as a text. */
export const formatSize = async () => sizeText(await cacheSize())

export async function clearCache() {
  await clearShellCache()
  showToast('缓存清理完成', { duration: 2000 })
}
