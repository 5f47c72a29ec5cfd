import { computed, markRaw, reactive, ref, shallowRef } from 'vue'
import type { CartShop } from '@/api/records/purchaseList'
import { $http } from '@/norvane-df/request'
import { useLoad } from '@/norvane-df/useLoad'
import { onShow, showToast } from '@/shell'
import { agreesToDelete } from '@/util/agreesToDelete'
import { openedCart } from '@/util/carts'
import { getGoodsSkuCount } from '@/util/purchaseBadge'
import { isEmpty } from './deletion'
import { entriesOf, isLine, withSku, type Entry, type Line } from './entries'
import { newOutbox } from '@/util/outbox'
import { orRenew } from '@/util/useActions'
import {
  caseShop,
  deletionOf,
  isDisabled,
  isTicked,
  nothing,
  stillFree,
  tap,
  type TickKind,
} from './replenishment'
import { tickedLines } from './totals'
import { useCounts } from './useCounts'

/** The goods of an after-sales case, to be ordered again. Every show brings the list anew, with nothing ticked. */
export function useReplenishment(aftersalesOrderId: string) {
  const outbox = newOutbox()
  const editing = ref(false)
  const ticks = shallowRef(nothing)

  /** Why a step has failed must stay to be read, and what was ticked for it stays ticked. */
  let isCatchingUp = false
  const load = useLoad(async (): Promise<{ shop?: CartShop }> => {
    const sign = isCatchingUp ? '' : '加载中'
    const ask = () => $http('order.afterReplenishment', { aftersalesOrderId }, {}, [], sign)
    const { data } = await outbox.ask(ask)
    if (sign) ticks.value = nothing
    return data?.shoppingCartGoodsList?.length
      ? { shop: markRaw(caseShop(openedCart(data as CartShop))) }
      : {}
  })
  onShow(load.reload)
  /** Shows how things stand after a change that has failed: it may have been made, and only the answer got lost. */
  function catchUp() {
    isCatchingUp = true
    const answer = load.reload()
    isCatchingUp = false
    return answer
  }

  const shop = computed(() => load.content?.shop)
  const entries = computed(() => (shop.value ? entriesOf([shop.value]) : []))

  const changeCount = useCounts(outbox, {
    find: key => entries.value.filter(isLine).find(line => line.key === key),
    change: (line, change) => void (load.content = { shop: markRaw(withSku(line, change)) }),
  })

  function toggleEditing() {
    editing.value = !editing.value
    if (!editing.value) ticks.value = stillFree(ticks.value, entries.value)
  }

  async function deletes() {
    const deletion = deletionOf(shop.value!, ticks.value)
    if (isEmpty(deletion)) return showToast('请选择操作商品', { icon: 'error', duration: 2000 })
    const { seller, lines } = ticks.value
    if (!(await agreesToDelete(seller ? entries.value.length : lines.size))) return
    await orRenew(
      outbox.send(() => $http('shopcart.buyerShoppingcart', deletion)),
      catchUp,
    )
    showToast('操作成功', { icon: 'success', duration: 2000 })
    void getGoodsSkuCount()
    // What has been deleted isn't to be ordered, whatever becomes of this.
    await load.reload().catch(() => (load.content = undefined))
  }

  return reactive({
    load,
    shop,
    entries,
    editing,
    lines: computed(() => tickedLines(entries.value, ticks.value.lines)),
    isTicked: (kind: TickKind, of: Entry[]) => isTicked(kind, of, ticks.value, editing.value),
    isDisabled: (of: Entry[]) => isDisabled(of, editing.value),
    tap: (kind: TickKind, of: Entry[]) =>
      void (ticks.value = tap(kind, of, entries.value, ticks.value, editing.value)),
    changeCount: (line: Line, count: number) => orRenew(Promise.resolve(changeCount(line, count)), catchUp),
    toggleEditing,
    deletes,
    /** Waits until all quantities are saved. Tells whether they are. */
    saved: outbox.empty,
  })
}

export type Replenishment = ReturnType<typeof useReplenishment>
