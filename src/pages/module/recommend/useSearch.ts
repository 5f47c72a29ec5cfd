import { computed, markRaw, reactive, ref, watch } from 'vue'
import { SearchMode } from '@/api/records/search'
import { $http } from '@/norvane-df/request'
import { useExtStore } from '@/norvane-df/store'
import { useList } from '@/norvane-df/useList'
import { onEvent, onPullDownRefresh, usePage } from '@/shell'
import {
  goodsQuery,
  latestOf,
  relatedQuery,
  searchAnew,
  shopQuery,
  similarQuery,
  startSearch,
  wordsOf,
  type Anchor,
} from './search'

export type Kind = 'whole' | 'shop'

/** Found rows never change: without a watch on each field, a thousand of them are drawn sooner. */
function unwatched<Row extends object, Reply extends { rows: Row[] }>(reply: Reply & { rows: Row[] }) {
  reply.rows.forEach(row => markRaw(row))
  return reply
}

export type SearchPage = ReturnType<typeof useSearch>

/** The searches of a result page. `toStart` brings the list to its first row. */
export function useSearch(toStart: () => void) {
  const { query } = usePage('/pages/module/recommend/search-result')
  const ext = useExtStore()
  const search = reactive(startSearch(query, ext.comprehensive))
  const kind = ref<Kind>('whole')

  /** What is searched for from here on keeps to the market, but no longer to its street. */
  watch(
    () => search.searchMode,
    searchMode =>
      searchMode &&
      ext.STE_COMPREHENSIVE({ searchMode, comprehensiveId: search.comprehensiveId, streetId: '' }),
    { immediate: true, flush: 'sync' },
  )

  const goods = useList(
    async (page, wanted) =>
      unwatched(await $http('index.getGoodsByRank2', { ...wanted, ...latestOf(search), ...page })),
    { key: 'goodsId', endsBy: 'pages', query: () => goodsQuery(search) },
  )
  /** What fits words that find nothing. */
  const related = useList(
    async (page, wanted) => unwatched(await $http('index.getGoodsByRank2', { ...wanted, ...page })),
    { key: 'goodsId', endsBy: 'pages', query: () => relatedQuery(search) },
  )
  const anchor = ref<Anchor>()
  const similar = useList(
    async (page, wanted) => unwatched(await $http('index.searchSameCategory3List', { ...wanted, ...page })),
    { key: 'goodsId', endsBy: 'pages', query: () => similarQuery(search, ext.comprehensive, anchor.value!) },
  )
  const shops = useList((page, wanted) => $http('classify.shopForCategoryPage', { ...wanted, ...page }), {
    key: 'sellerId',
    endsBy: 'pages',
    query: () => shopQuery(search),
  })

  const isEmpty = computed(() => !goods.rows.length && goods.state.isPageEnd)
  /** Outside a market, words that find nothing show what fits them. */
  const found = computed(() => (isEmpty.value && search.searchMode !== SearchMode.inMarket ? related : goods))
  /** What has been searched for in place of what was typed. */
  const correction = ref<{ words?: string; wordsOrigin?: string }>()
  const hasSpecials = ref(false)

  watch(
    () => goods.reply,
    reply => {
      if (!reply) return
      search.goodsSearchwordsStatisticsId =
        reply.goodsSearchwordsStatisticsId ?? search.goodsSearchwordsStatisticsId
      hasSpecials.value ||= Boolean(reply.hasSpecialPriceGoods)
      if (goods.state.pageParams.pageNum > 1) return

      const { words, wordsOrigin, handleWordsPinyinFlag = null, handleWordsPinyinResult } = reply
      search.handleWordsPinyinFlag = handleWordsPinyinFlag
      correction.value = handleWordsPinyinFlag && handleWordsPinyinResult ? { words, wordsOrigin } : undefined
      if (reply.showSameCategory3List) {
        anchor.value = { goodsId: reply.sameCategory3GoodsId!, goodsCategoryRank3Id: reply.sameCategory3Id! }
        void similar.reload()
      }
      if (found.value === related) void related.reload()
    },
  )

  /** Starts again with the first page of goods or shops. With `clear` nothing of the last search stays meanwhile. */
  function start(next = kind.value, options?: { clear: boolean }) {
    kind.value = next
    search.words = wordsOf(search)
    toStart()
    return (next === 'shop' ? shops : goods).reload(options)
  }
  onPullDownRefresh(() => {
    search.words = wordsOf(search)
    // The list in sight holds what fits the words. There may be goods by now, or the buyer wants others.
    if (kind.value === 'whole' && found.value === related) return goods.reload()
  })
  onEvent('_search_callback', ({ words }) => {
    searchAnew(search, words ?? search.tab)
    return start('whole')
  })

  /** Searches for the words as they were typed. */
  function searchAsTyped() {
    search.handleWordsPinyinFlag = false
    return goods.reload({ clear: true })
  }

  void goods.reload()
  // The sellers of a brand count from the second request on.
  if (search.ofBrand) search.sellerType = query.sellerType ?? null

  return reactive({
    search,
    kind,
    goods,
    related,
    similar,
    shops,
    isEmpty,
    found,
    correction,
    hasSpecials,
    start,
    searchAsTyped,
  })
}
