import { ref } from 'vue'
import { useUserStore } from '@/norvane-df/store'
import { onShow, storage } from '@/shell'

/** Beside the words stands whose they are: the next buyer on this phone doesn't see them. */
const ownerKey = (key: string) => `${key}Owner`

function read(key: string) {
  const owner = storage.get<number>(ownerKey(key))
  const isMine = owner === undefined || owner === useUserStore().buyer.id
  return (isMine && storage.get<string[]>(key)) || []
}

export function writeHistory(key: string, words: string[]) {
  storage.set(key, words)
  storage.set(ownerKey(key), useUserStore().buyer.id)
}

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
