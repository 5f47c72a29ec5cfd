import { reactive, ref, watch } from 'vue'
import type { Id } from '@/api'
import { $http } from '@/norvane-df/request'
import { useList } from '@/norvane-df/useList'
import { useLoad } from '@/norvane-df/useLoad'
import { useCountDown } from '@/util/useCountDown'
import { untilNextSale } from './flashSales'

const minute = 60_000

/** The flash sales, and the goods of the one that the buyer looks at. `toStart` brings him back to the first of them. */
export function useFlashSales(toStart: () => void) {
  const classes = useLoad(async () => (await $http('index.goodFlashClassify')).data ?? [])
  const sales = useLoad(async () => {
    const { data, showHotFlag } = await $http('index.goodsFlashTimeList')
    return { slots: data ?? [], hasHotSale: Boolean(showHotFlag) }
  })

  /** Without a `flashTimeId` it is the hot sale. */
  const chosen = reactive({ flashTimeId: '' as Id, rank1Id: '' as Id, rank2Id: '' as Id, searchCode: '' })
  const goods = useList(
    (page, { flashTimeId, ...query }) =>
      $http('index.startGoodsFlashList', {
        ...query,
        ...(flashTimeId ? { flashTimeId } : { ifHot: 1 }),
        ...page,
      }),
    { pageSize: 10, key: 'goodsId', endsBy: 'pages', query: () => ({ ...chosen }) },
  )
  const tabs = useLoad(
    async (flashTimeId: Id | null) =>
      (await $http('index.rank1List', { flashTimeId, ifHot: flashTimeId ? null : '1' })).data ?? [],
  )

  /** What stands in the search field. It counts from the buyer's next choice on. */
  const words = ref('')

  function choose(change: Partial<typeof chosen> = {}) {
    show({ searchCode: words.value.trim(), ...change })
    words.value = chosen.searchCode
  }

  function show(change: Partial<typeof chosen>) {
    Object.assign(chosen, change)
    if ('flashTimeId' in change) void tabs.load(change.flashTimeId || null)
    toStart()
    void goods.reload()
  }

  const { start: renewAfter } = useCountDown({
    interval: minute,
    onEnd() {
      // In case that this fails.
      renewAfter(minute)
      void classes.reload()
      void sales.reload()
    },
  })

  watch(
    () => sales.content,
    (now, before) => {
      const [first] = now!.slots
      renewAfter(untilNextSale(now!.slots))
      const isSame = first?.id === before?.slots[0]?.id && first?.ifStart === before?.slots[0]?.ifStart
      if (!before || !isSame) show({ flashTimeId: first?.id ?? '' })
    },
  )
  watch(
    () => tabs.content,
    known => {
      if (known && chosen.rank1Id && !known.some(({ id }) => id === chosen.rank1Id)) show({ rank1Id: '' })
    },
  )

  return { classes, sales, words, chosen, goods, tabs, choose }
}
