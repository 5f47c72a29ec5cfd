import { computed, markRaw, reactive, ref, watch } from 'vue'
import type { CartShop } from '@/api/records/purchaseList'
import type { Replaced } from '@/components/df-goods/sheetKinds'
import { $http } from '@/norvane-df/request'
import { useExtStore } from '@/norvane-df/store'
import { hideLoading, onPullDownRefresh, showLoading, showToast } from '@/shell'
import { getGoodsSkuCount } from '@/util/purchaseBadge'
import { without, type Deletion } from './deletion'
import { entriesOf, isLine, withSku, type Entry, type Line } from './entries'
import { newOutbox } from '@/util/outbox'
import { orRenew } from '@/util/useActions'
import {
  endOfEditing,
  isChecked,
  selectable,
  stillTicked,
  tap,
  tickedOnArrival,
  type BoxKind,
  type Keys,
} from './selection'
import { tickedLines } from './totals'
import { useCartPages } from './useCartPages'
import { useCounts } from './useCounts'

/**
 * The purchase list with what the buyer does to it. What is ticked lies in the store, where it outlives the page; only
 * what is loaded can be ticked. While `awaitsGoods`, a reload brings the whole list.
 */
export function usePurchaseList(awaitsGoods: () => boolean) {
  const ext = useExtStore()
  const outbox = newOutbox()
  const editing = ref(false)

  const wantsAll = () => ext.goodsTotal || awaitsGoods()
  /** What every reload looks for. After a failed search it isn't yet what the list shows. */
  let wanted = ''
  /** Why a step has failed must stay to be read. */
  let isCatchingUp = false
  const sign = () => (isCatchingUp ? '' : '加载中')
  const list = useCartPages(outbox, { words: () => wanted, wantsAll, sign })
  /** What the list on the screen has been searched for. */
  const words = computed(() => list.query?.words ?? '')
  function reload(text = wanted) {
    wanted = text
    return list.reload()
  }
  /** Shows how things stand after a change that has failed: it may have been made, and only the answer got lost. */
  async function catchUp() {
    isCatchingUp = true
    await list.renew().finally(() => (isCatchingUp = false))
  }
  const entries = computed(() => entriesOf(list.rows))
  const ticked = computed((): Keys => new Set(ext.checkedList))
  const selection = reactive({ ticked, editing })
  /** The buyer has ticked everything, so the pages that come are ticked, too. */
  let everything = false

  function select(keys: Keys) {
    ext.STE_CHECKEDLIST([...stillTicked(entries.value, { ticked: keys, editing: editing.value })])
    ext.STE_GOODSTOTAL(list.state.isPageEnd && isChecked(entries.value, selection))
  }
  const selectAgain = () => select(ticked.value)

  function receive(shops: CartShop[]) {
    const arrived = entriesOf(shops)
    const isFirstPage = list.state.pageParams.pageNum === 1
    const keys =
      everything && !isFirstPage ? selectable(arrived, editing.value) : tickedOnArrival(arrived, selection)
    select(new Set([...(isFirstPage ? [] : ticked.value), ...keys]))
  }
  watch(
    () => list.reply,
    reply => reply && receive(reply.rows),
    { flush: 'sync' },
  )

  function tapBox(kind: BoxKind, tapped: Entry[]) {
    const keys = tap(kind, tapped, entries.value, selection)
    if (keys.size < ticked.value.size) everything = false
    select(keys)
  }

  /** Ticks all that there is, also what isn't loaded yet; or nothing. */
  async function tapAll() {
    everything = !ext.goodsTotal
    if (!everything) return select(new Set())
    try {
      ext.STE_GOODSTOTAL(true)
      if (!list.state.isPageEnd || wanted !== words.value) await reload()
      select(selectable(entries.value, editing.value))
    } catch (error) {
      everything = false
      selectAgain()
      throw error
    }
  }

  /** Looks for something on the list, or with an empty text for all of it. Until it is there, all stays as it is. */
  async function search(text: string) {
    everything = false
    ext.STE_GOODSTOTAL(false)
    showLoading('加载中', { mask: false })
    try {
      await reload(text.trim())
    } catch (error) {
      // An end to the search that failed hasn't come yet; other words still wait to be found.
      wanted ||= words.value
      selectAgain()
      throw error
    } finally {
      hideLoading()
    }
  }

  /** A load of everything ends the search. */
  const wordsToKeep = () => (wantsAll() ? '' : wanted)
  onPullDownRefresh(() => void (wanted = wordsToKeep()))

  const replace = (shop: CartShop) => list.replace(markRaw(shop))

  async function remove(deletion: Deletion) {
    await orRenew(
      outbox.send(() => $http('shopcart.buyerShoppingcart', deletion)),
      catchUp,
    )
    showToast('操作成功', { icon: 'success', duration: 2000 })
    void getGoodsSkuCount()
    everything = false

    const left = without(list.rows, deletion)
    left.filter(shop => !list.rows.includes(shop)).forEach(replace)
    const ids = new Set(left.map(({ id }) => id))
    const gone = list.rows.map(({ id }) => id).filter(id => !ids.has(id))
    const filledUp = gone.length ? list.remove(...gone) : undefined
    selectAgain()
    await (left.length ? filledUp : reload())
  }

  const changeCount = useCounts(outbox, {
    find: key => entries.value.filter(isLine).find(line => line.key === key),
    change(line, change) {
      replace(withSku(line, change))
      // It may be one now that can be ticked.
      selectAgain()
    },
  })

  /** What the sheet is open for in which other specifications are chosen; without a `goodsId` it is closed. */
  const reselection = ref<{ goodsId?: number | string; sellerId?: number; replaces?: Replaced }>({})

  function reselect({ shop, sku }: Line) {
    const { goodsId, goodsSkuId: delGoodsSkuId, shoppingCartDetailId } = sku
    reselection.value = {
      goodsId,
      sellerId: shop.sellerId,
      replaces: { delGoodsSkuId, shoppingCartDetailId },
    }
  }

  /** What was ticked to be ordered when edit mode began. */
  let toBeOrdered: Keys = new Set()

  function toggleEditing() {
    editing.value = !editing.value
    if (editing.value) toBeOrdered = ticked.value
    else select(endOfEditing(entries.value, ticked.value, toBeOrdered))
  }

  return reactive({
    list,
    words,
    ticked,
    editing,
    lines: computed(() => tickedLines(entries.value, ticked.value)),
    tap: tapBox,
    tapAll,
    search,
    reload: () => reload(wordsToKeep()),
    remove,
    changeCount: (line: Line, count: number) => orRenew(Promise.resolve(changeCount(line, count)), catchUp),
    reselection,
    reselect,
    toggleEditing,
    /** Waits until all changes are saved. Tells whether they are. */
    saved: outbox.empty,
  })
}

export type PurchaseList = ReturnType<typeof usePurchaseList>
