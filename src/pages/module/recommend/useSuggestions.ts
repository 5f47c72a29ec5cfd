import { ref, type Ref } from 'vue'
import { $http } from '@/norvane-df/request'
import { useLater } from '@/shell'
import { onlyLatest } from '@/util/onlyLatest'

/** What somebody may be typing. It is asked for when he pauses, and only the latest text counts. */
export function useSuggestions(words: Ref<string>) {
  const suggestions = ref<string[]>([])
  const later = useLater()
  const ask = onlyLatest((searchWord: string) => $http('index.associationWords', { searchWord }))
  let wanted = ''

  function dismiss() {
    wanted = ''
    ask.forget()
    suggestions.value = []
  }

  function suggest() {
    if (!words.value) return dismiss()
    const typed = (wanted = words.value)
    ask.forget()
    later(300, async () => {
      const reply = typed === wanted && (await ask(typed))
      if (reply) suggestions.value = reply.data ?? []
    })
  }

  return { suggestions, suggest, dismiss }
}
