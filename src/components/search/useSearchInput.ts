import { ref } from 'vue'
import { router } from '@/norvane-df/router'
import { events, onBeforeLeave, onEvent, pageStack, usePage, type Target } from '@/shell'
import { rememberSearch } from './searchHistory'

/**
 * The words of a page on which a search begins. Its results open above it. Opened from results, in their place, it
 * gives its own place to the next ones, and whoever goes back finds results again.
 */
export function useSearchInput({
  storageKey,
  results,
  start,
}: {
  /** Where the words are noted. */
  storageKey: string
  results: (words: string) => Target
  /** Where somebody goes back to who has deleted the words. */
  start: Target
}) {
  const page = usePage(
    '/pages/module/recommend/search-input',
    '/pages/module/factoryDelivery/search-input',
    '/pages/module/usedSearch/usedSearchInput',
  )
  const words = ref(page.query.search ?? '')
  const takesPlace = ref(page.query.back === '2')
  onEvent('routerBack', () => void (takesPlace.value = false))
  /** Right above this page somebody has searched for something else. He comes back to those words. */
  onEvent('searchedFor', latest => {
    if (pageStack.at(-2) === page) words.value = latest
  })

  function search(wanted: string) {
    words.value = wanted
    rememberSearch(storageKey, wanted)
    events.emit('searchedFor', wanted)
    return router[takesPlace.value ? 'replace' : 'push'](results(wanted))
  }

  /** Below lies the page on which the first of these searches began. */
  onBeforeLeave(to => {
    if (to !== page.row) return
    return words.value ? { ...results(words.value), NAVTYPE: 'replace' } : { ...start, NAVTYPE: 'replaceAll' }
  })

  return { words, search }
}
