import { computed, markRaw, reactive, ref, watch } from 'vue'
import type { Id } from '@/api'
import type { CartShop } from '@/api/records/purchaseList'
import type { Replaced } from '@/components/df-goods/sheetKinds'
import { $http } from '@/norvane-df/request'
import { useExtStore } from '@/norvane-df/store'
import { showToast } from '@/shell'
import { newOutbox } from '@/util/outbox'
import { getGoodsSkuCount } from '@/util/purchaseBadge'
import { orRenew } from '@/util/useActions'
import { isGone, without, type Deletion } from './deletion'
import { entriesOf, isLine, withSku, type Line } from './entries'
import { tickedLines } from './totals'
import { useCartPages } from './useCartPages'
import { useCounts } from './useCounts'
import { useTicks } from './useTicks'

/** The purchase list with what the buyer does to it. While `awaitsGoods`, a reload brings the whole list. */
export function usePurchaseList(awaitsGoods: () => boolean) {
  const ext = useExtStore()
  const outbox = newOutbox()
  const pages = useCartPages(outbox, () => ext.goodsTotal || awaitsGoods())
  const { list } = pages
  const entries = computed(() => entriesOf(list.rows))
  const ticks = useTicks(() => ({ entries: entries.value, isWhole: list.state.isPageEnd }))
  watch(
    () => list.reply,
    reply => {
      if (!reply) return
      ticks.receive(reply.rows, list.state.pageParams.pageNum === 1)
    },
    { flush: 'sync' },
  )

  /** Shows how things stand after a change that has failed: it may have been made, and only the answer got lost. */
  const catchUp = () => list.renew({ quiet: true })
  /** Not by the list's own `replace`, which lasts longer than a reload: one from here waits for what is being saved. */
  function replace(shop: CartShop) {
    const place = list.rows.findIndex(({ id }) => id === shop.id)
    if (place >= 0) list.rows[place] = markRaw(shop)
  }

  function search(text: string) {
    ticks.endAll()
    ext.STE_GOODSTOTAL(false)
    return orRenew(pages.search(text), ticks.renew)
  }

  async function remove(deletion: Deletion) {
    await orRenew(
      outbox.send(() => $http('shopcart.buyerShoppingcart', deletion)),
      async () => {
        void getGoodsSkuCount()
        await catchUp()
        return isGone(list.rows, deletion)
      },
    )
    showToast('操作成功', { icon: 'success', duration: 2000 })
    void getGoodsSkuCount()
    ticks.endAll()

    const left = without(list.rows, deletion)
    left.filter(shop => !list.rows.includes(shop)).forEach(replace)
    const ids = new Set(left.map(({ id }) => id))
    const gone = list.rows.map(({ id }) => id).filter(id => !ids.has(id))
    const filledUp = gone.length ? list.remove(...gone) : undefined
    ticks.renew()
    await (left.length ? filledUp : list.reload())
  }

  const changeCount = useCounts(outbox, {
    find: key => entries.value.filter(isLine).find(line => line.key === key),
    change(line, change) {
      replace(withSku(line, change))
      // It may be one now that can be ticked.
      ticks.renew()
    },
  })

  /** What the sheet is open for in which other specifications are chosen; without a `goodsId` it is closed. */
  const reselection = ref<{ goodsId?: Id; sellerId?: Id; replaces?: Replaced }>({})

  function reselect({ shop, sku }: Line) {
    const { goodsId, goodsSkuId: delGoodsSkuId, shoppingCartDetailId } = sku
    reselection.value = {
      goodsId,
      sellerId: shop.sellerId,
      replaces: { delGoodsSkuId, shoppingCartDetailId },
    }
  }

  return reactive({
    ...pages,
    ...ticks,
    lines: computed(() => tickedLines(entries.value, ticks.ticked.value)),
    tapAll: () => ticks.tapAll(pages.complete),
    search,
    remove,
    changeCount: (line: Line, count: number) => orRenew(Promise.resolve(changeCount(line, count)), catchUp),
    reselection,
    reselect,
    /** Waits until all changes are saved. Tells whether they are. */
    saved: outbox.empty,
  })
}

export type PurchaseList = ReturnType<typeof usePurchaseList>
