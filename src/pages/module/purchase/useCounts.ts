import { $http } from '@/norvane-df/request'
import { hideLoading, showLoading } from '@/shell'
import { isLine, type Entry, type Line, type ShownSku } from './entries'
import type { Outbox } from './outbox'

/** So many milliseconds a quantity may take to be saved before the buyer is told to wait. */
const patience = 500

interface Lines {
  find: (key: string) => Entry | undefined
  /** Puts a changed line on the screen. */
  show: (line: Line, change: Partial<ShownSku>) => void
}

/** Shows a quantity at once and saves it behind. One that can't be saved gives way to the last one that was. */
export function useCounts(outbox: Outbox, { find, show }: Lines) {
  const lineOf = (key: string) => [find(key)].find((entry): entry is Line => !!entry && isLine(entry))

  async function save(key: string) {
    const line = lineOf(key)
    const { goodsCount, savedCount } = line?.sku ?? {}
    // Quick taps end in one quantity.
    if (!line || goodsCount === undefined || goodsCount === savedCount) return
    const { shop, goods, sku } = line
    const sign = setTimeout(() => showLoading('加载中', { mask: false }), patience)
    try {
      await $http('shopcart.shoppingcartEdit', {
        shoppingCartId: shop.id,
        goodsId: goods.goodsId,
        goodsSkuId: sku.goodsSkuId,
        goodsCount,
        isMiniAdd: sku.isMiniAdd,
      })
      const now = lineOf(key)
      if (now) show(now, { savedCount: goodsCount, startWholesaleIfChange: false })
    } catch (error) {
      const now = lineOf(key)
      if (now?.sku.goodsCount === goodsCount) show(now, { goodsCount: savedCount })
      throw error
    } finally {
      clearTimeout(sign)
      hideLoading()
    }
  }

  return (line: Line, goodsCount: number) => {
    const { savedCount = line.sku.goodsCount } = line.sku
    show(line, { goodsCount, savedCount })
    return outbox.send(() => save(line.key))
  }
}
