import { $http } from '@/norvane-df/request'
import { hideLoading, showLoading } from '@/shell'
import type { Line, ShownSku } from './entries'
import type { Outbox } from '@/util/outbox'

/** So many milliseconds a quantity may take to be saved before the buyer is told to wait. */
const patience = 500

interface Screen {
  /** The line as it stands now, if it is still there. */
  find: (key: string) => Line | undefined
  change: (line: Line, change: Partial<ShownSku>) => void
}

/** Shows a quantity at once and saves it behind. One that can't be saved gives way to the last one that was. */
export function useCounts(outbox: Outbox, { find, change }: Screen) {
  async function save(key: string) {
    const line = find(key)
    // Quick taps end in one quantity.
    if (line?.sku.savedCount === undefined) return
    const { shop, goods, sku } = line
    const { goodsSkuId, goodsCount, savedCount, isMiniAdd } = sku
    const sign = setTimeout(() => showLoading('加载中', { mask: false }), patience)
    try {
      await $http('shopcart.shoppingcartEdit', {
        shoppingCartId: shop.id,
        goodsId: goods.goodsId,
        goodsSkuId,
        goodsCount,
        isMiniAdd,
      })
      const now = find(key)
      const isSaved = now?.sku.goodsCount === goodsCount
      if (now) change(now, { savedCount: isSaved ? undefined : goodsCount, startWholesaleIfChange: false })
    } catch (error) {
      const now = find(key)
      if (now?.sku.goodsCount === goodsCount) change(now, { goodsCount: savedCount, savedCount: undefined })
      throw error
    } finally {
      clearTimeout(sign)
      hideLoading()
    }
  }

  return ({ key }: Line, goodsCount: number) => {
    const line = find(key)
    if (!line) return
    change(line, { goodsCount, savedCount: line.sku.savedCount ?? line.sku.goodsCount })
    return outbox.send(() => save(key))
  }
}
