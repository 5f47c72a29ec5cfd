import type { ConfirmItem, ConfirmQuery } from '@/api/records/confirmation'
import type { CartAddLine } from '@/api/records/purchaseList'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { useExtStore } from '@/norvane-df/store'
import { onShow } from '@/shell'
import { inTime } from './inTime'
import { keptDoubts } from './keptDoubts'
import { countListed, haveCome, someHaveCome, type Listed, type Pieces } from './listed'
import { onlyOnce } from './onlyOnce'
import { getGoodsSkuCount } from './purchaseBadge'

/** Lines as the purchase list takes them. */
export const cartLines = (lines: ConfirmItem[]): CartAddLine[] =>
  lines.map(({ goodsId, goodsSkuId, goodsCount }) => ({ goodsId, goodsSkuId, goodsCount, isMiniAdd: '0' }))

/** The list loads anew when it next shows, and every badge with its length counts up. */
export function renewPurchaseList() {
  useExtStore().STE_REFRESH(true)
  void getGoodsSkuCount()
}

/** Something that brings goods upon the purchase list. */
interface Addition {
  /** Tells it from others. */
  name: string
  lines: Pieces[]
  /** Of a line that is short the back end takes what there is. */
  partly?: boolean
  send: () => Promise<unknown>
}

/** What a buyer has chosen of a goods. */
export const chosen = (lines: ConfirmItem[]): Addition => ({
  name: `goods ${lines[0].goodsId}`,
  lines,
  send: () => $http('bill.shoppingcartbatch', cartLines(lines)),
})

/**
 * Has goods put on the purchase list: once, also when the answer gets lost. `count` tells how many stand there now,
 * `before` how many did before the first try.
 */
export async function addOnce(
  { name, lines, partly, send }: Addition,
  count: () => Promise<Listed>,
  before = count,
) {
  // Whoever looks meanwhile is to see them, also when the answer gets lost.
  useExtStore().STE_REFRESH(true)
  const isThere = partly ? someHaveCome : haveCome
  const add = onlyOnce(
    {
      send: async () => Boolean(await send()),
      mark: () => inTime(before()),
      find: async (_: Addition['name'], then?: Listed) =>
        (then && isThere(lines, then, await count())) || undefined,
      nameOf: String,
    },
    keptDoubts('listDoubts', { anew: true }),
  )
  await add(name)
  renewPurchaseList()
}

/**
 * Gives the same function to a part of a page where that is the usual thing to do. So that nobody has to wait for it, it
 * counts what stands on the list as soon as it shows; with the `title` of its only goods it needn't count all.
 */
export function useAddOnce(title?: () => string | null | undefined) {
  let counted: Promise<Listed | undefined> | undefined
  const count = () => countListed(title?.())
  const countAhead = () => void (counted = countListed(title?.(), '', 'never').catch(() => undefined))
  onShow(countAhead)

  return async (addition: Addition) => {
    await addOnce(addition, count, async () => (await counted) ?? count())
    countAhead()
  }
}

/** Goes on to the confirmation of an order. */
export const confirmOrder = (query: ConfirmQuery) =>
  router.push({ path: '/pages/module/order/confirm', query: { ...query } })
