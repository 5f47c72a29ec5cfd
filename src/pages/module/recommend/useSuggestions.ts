import { ref, type Ref } from 'vue'
import { $http } from '@/norvane-df/request'
import { useLater } from '@/shell'

/** What somebody may be typing. It is asked for when he pauses, and only the latest text counts. */
export function useSuggestions(words: Ref<string>) {
  const suggestions = ref<string[]>([])
  const later = useLater()
  let latest = 0

  function dismiss() {
    latest += 1
    suggestions.value = []
  }

  function suggest() {
    if (!words.value) return dismiss()
    const mine = ++latest
    later(300, async () => {
      if (mine !== latest) return
      const { data } = await $http('index.associationWords', { searchWord: words.value })
      if (mine === latest) suggestions.value = data ?? []
    })
  }

  return { suggestions, suggest, dismiss }
}
