import type { ConfirmItem, ConfirmQuery } from '@/api/records/confirmation'
import type { CartAddLine } from '@/api/records/purchaseList'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { useExtStore } from '@/norvane-df/store'
import { onShow, showToast } from '@/shell'
import { addRecord, nameByGoods } from './addRecord'
import { askedAhead } from './inTime'
import { keptDoubts } from './keptDoubts'
import { countListed, haveCome, someHaveCome, type Listed, type Pieces } from './listed'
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
  /** Tells it from others, also when the quantities change. */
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
 * `before` how many did before the first try. If there are others by then than the buyer wishes now, or nobody can tell
 * whether they are new, the list opens for him to see. The answer tells whether all is as he wishes.
 */
export async function addOnce(
  { name, lines, partly, send }: Addition,
  count: (tells?: 'never') => Promise<Listed>,
  before = () => count('never'),
) {
  // Whoever looks meanwhile is to see them, also when the answer gets lost.
  useExtStore().STE_REFRESH(true)
  const isThere = partly ? someHaveCome : haveCome
  const doubts = keptDoubts('listDoubts', { anew: true })
  const add = addRecord(
    {
      async add() {
        await send()
        return ''
      },
      before,
      find: async (sent: Pieces[], then?: Listed) =>
        isThere(sent, then ?? {}, await count()) ? { isNew: then !== undefined } : undefined,
      take({ isNew }, _, isCurrent) {
        if (!isNew) return '可能已加入进货单，请核对'
        return isCurrent ? '' : '先前选的已加入进货单，这次的没有加入，请核对'
      },
      nameOf: sent => nameByGoods(doubts, name, sent),
      goesOn: true,
    },
    doubts,
  )
  const doubtful = await add(lines.map(({ goodsSkuId, goodsCount }) => ({ goodsSkuId, goodsCount })))
  renewPurchaseList()
  if (!doubtful) return true
  await router.push('/pages/module/purchase/purchase_empty')
  showToast(doubtful, { stays: true })
  return false
}

/**
 * Gives the same function to a part of a page where that is the usual thing to do. So that nobody has to wait for it, it
 * counts what stands on the list as soon as it shows; with the `title` of its only goods it needn't count all.
 */
export function useAddOnce(title?: () => string | null | undefined) {
  const count = (tells?: 'never') => countListed(title?.(), '', tells)
  let before: () => Promise<Listed> = count
  /** Their number is no longer known: the back end rounds up what comes upon the list. */
  let added: string[] = []
  function countAhead() {
    before = askedAhead(count)
    added = []
  }
  onShow(countAhead)

  return (addition: Addition) => {
    const ids = addition.lines.map(({ goodsSkuId }) => String(goodsSkuId))
    if (ids.some(id => added.includes(id))) countAhead()
    added.push(...ids)
    return addOnce(addition, count, before)
  }
}

/** Goes on to the confirmation of an order. */
export const confirmOrder = (query: ConfirmQuery) =>
  router.push({ path: '/pages/module/order/confirm', query: { ...query } })
