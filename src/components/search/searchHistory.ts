import { ref } from 'vue'
import { onShow, storage } from '@/shell'

const read = (key: string) => storage.get<string[]>(key) ?? []

/** Notes a search: its words come first from now on. */
export const rememberSearch = (key: string, words: string) =>
  storage.set(key, [...new Set([words, ...read(key)])])

/** What was searched for on this phone before, the latest first, as it stands when the page shows. */
export function useSearchHistory(key: string) {
  const words = ref<string[]>([])
  onShow(() => void (words.value = read(key)))

  /** Forgets all but these. */
  function keep(rest: string[]) {
    words.value = rest
    storage.set(key, rest)
  }

  return { words, keep }
}
