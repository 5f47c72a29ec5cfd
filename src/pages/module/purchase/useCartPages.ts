import { computed, markRaw } from 'vue'
import type { PageQuery } from '@/api'
import type { CartShop } from '@/api/records/purchaseList'
import { $http } from '@/norvane-df/request'
import { useList } from '@/norvane-df/useList'
import { hideLoading, onPullDownRefresh, showLoading } from '@/shell'
import { findCarts, loadCarts, openedCart } from '@/util/carts'
import { endDoubts } from '@/util/keptDoubts'
import type { Outbox } from '@/util/outbox'

/**
 * The shops of the purchase list, ten at a time, or all at once when `wantsAll` says so. They are plain records, so that
 * a list of five hundred lines stays quick: a change puts a new record in the place of the old one.
 */
export function useCartPages(outbox: Outbox, wantsAll: () => boolean) {
  /** What to ask for each page with: the back end names the next one. It means pages of the usual size. */
  const cursors = [0]
  const usualSize = 10

  async function page({ pageNum, pageSize }: PageQuery, words: string) {
    const place = pageNum - 1
    const query = { pageNum: cursors[place] ?? place, pageSize, words }
    const { rows, lastPage } = await $http('shopcart.shoppingcartList', query)
    if (pageSize === usualSize) cursors[pageNum] = rows[0]?.reslutPageNum ?? pageNum
    return { rows: rows.map(openedCart), lastPage }
  }

  async function all(words: string, quiet: boolean) {
    const wait = quiet ? '' : '加载中'
    return { rows: await (words ? findCarts(words, wait) : loadCarts(wait)), lastPage: true }
  }

  /** What every reload looks for. After a failed search it isn't yet what the list shows. */
  let wanted = ''
  const list = useList(
    async (next: PageQuery, { words }: { words: string }, quiet) => {
      const load = () => (next.pageNum === 1 && wantsAll() ? all(words, quiet) : page(next, words))
      const { rows, lastPage } = await outbox.ask(load)
      if (!words) endDoubts('listDoubts')
      return { rows: rows.map((shop): CartShop => markRaw(shop)), lastPage }
    },
    { pageSize: usualSize, endsBy: 'lastPage', query: () => ({ words: wanted }), keepsRows: true },
  )
  /** What the list on the screen has been searched for. */
  const words = computed(() => list.query?.words ?? '')

  /** Looks for something on the list, or with an empty text for all of it. Until it is there, all stays as it is. */
  async function search(text: string) {
    showLoading('加载中', { mask: false })
    wanted = text.trim()
    try {
      await list.reload()
    } catch (error) {
      // An end to the search that failed hasn't come yet; other words still wait to be found.
      wanted ||= words.value
      throw error
    } finally {
      hideLoading()
    }
  }

  /** A load of everything ends the search. */
  const endSearch = () => void (wanted = wantsAll() ? '' : wanted)
  onPullDownRefresh(endSearch)

  return {
    list,
    words,
    search,
    reload() {
      endSearch()
      return list.reload()
    },
    /** Brings all that there is of what is looked for. */
    complete: () => (list.state.isPageEnd && wanted === words.value ? undefined : list.reload()),
  }
}
