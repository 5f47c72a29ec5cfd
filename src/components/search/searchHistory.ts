import { ref } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import { onShow } from '@/shell'

const read = (key: string) => buyerStorage<string[]>(key).get() ?? []

export const writeHistory = (key: string, words: string[]) => buyerStorage<string[]>(key).set(words)

/** Notes a search: its words come first from now on. */
export const rememberSearch = (key: string, words: string) =>
  writeHistory(key, [...new Set([words, ...read(key)])])

/** What the buyer has searched for on this phone before, the latest first, as it stands when the page shows. */
export function useSearchHistory(key: string) {
  const words = ref<string[]>([])
  onShow(() => void (words.value = read(key)))

  /** Forgets all but these. */
  function keep(rest: string[]) {
    words.value = rest
    writeHistory(key, rest)
  }

  return { words, keep }
}
