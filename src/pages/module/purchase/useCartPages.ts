import { markRaw } from 'vue'
import type { PageQuery } from '@/api'
import type { CartShop } from '@/api/records/purchaseList'
import { $http } from '@/norvane-df/request'
import { useList } from '@/norvane-df/useList'
import type { Outbox } from '@/util/outbox'

interface CartPage {
  rows: CartShop[]
  lastPage?: boolean
}

/**
 * The shops of the purchase list, ten at a time, or all at once when `wantsAll` says so. They are plain records, so that
 * a list of five hundred lines stays quick: a change puts a new record in the place of the old one.
 */
export function useCartPages(
  outbox: Outbox,
  {
    words,
    wantsAll,
    sign,
  }: {
    words: () => string
    wantsAll: () => boolean
    /** What the buyer is told while all shops are on their way. */
    sign: () => string
  },
) {
  /** What to ask for each page with: the back end names the next one. It means pages of the usual size. */
  const cursors = [0]
  const usualSize = 10

  async function page(
    { pageNum, pageSize }: PageQuery,
    query: { words: string },
    wait = '',
  ): Promise<CartPage> {
    const place = pageNum - 1
    const reply = await $http(
      'shopcart.shoppingcartList',
      { pageNum: cursors[place] ?? place, pageSize, ...query },
      {},
      [],
      wait,
    )
    if (pageSize === usualSize) cursors[pageNum] = reply.rows?.[0]?.reslutPageNum ?? pageNum
    return { rows: reply.rows, lastPage: reply.lastPage }
  }

  async function all(first: PageQuery, query: { words: string }): Promise<CartPage> {
    if (!query.words) {
      const { data } = await $http('shopcart.shoppingcartAllList', {}, {}, [], sign())
      return { rows: data ?? [], lastPage: true }
    }
    const rows: CartShop[] = []
    for (let next = first; ; next = { ...next, pageNum: next.pageNum + 1 }) {
      const found = await page(next, query, sign())
      rows.push(...found.rows)
      if (found.lastPage || !found.rows.length) return { rows, lastPage: true }
    }
  }

  return useList(
    async (next: PageQuery, query: { words: string }) => {
      const load = next.pageNum === 1 && wantsAll() ? all : page
      const { rows, lastPage } = await outbox.ask(() => load(next, query))
      return { rows: rows.map(shop => markRaw(shop)), lastPage }
    },
    { pageSize: usualSize, endsBy: 'lastPage', query: () => ({ words: words() }), keepsRows: true },
  )
}
