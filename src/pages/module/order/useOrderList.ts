import { computed, markRaw, reactive, ref } from 'vue'
import type { Arriving, PageQuery } from '@/api'
import { is } from '@/api/codes'
import { BuyerOrderStatus, type OrderInvented, type OrderListQuery } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { useList } from '@/norvane-df/useList'
import { onEvent, onPullDownRefresh } from '@/shell'
import { endDoubts } from '@/util/keptDoubts'
import { filledOrder } from '@/util/filledOrders'
import { orderFilter } from './orderFilter'
import { allTicked, isAllTicked, noMarks, tickedOrders } from './orderMarks'
import type { ListedStatus } from './orderStates'
import { useRenewals } from './useRenewals'

/** Only what is filled in narrows the list down. */
const filled = (query: OrderListQuery): OrderListQuery =>
  Object.fromEntries(Object.entries(query).filter(([, value]) => value))

/**
 * Orders are replaced as a whole, never changed. Without a watch on each of their fields a list of some hundred answers
 * a tap at once.
 */
const unwatched = (order: Arriving<OrderInvented>): OrderInvented => markRaw(filledOrder(order))

/** A new order would stand at the top of these. */
const showsNewest = ({ pageNum }: PageQuery, { buyerOrderStatus: status, ...search }: OrderListQuery) =>
  pageNum === 1 && !Object.keys(search).length && (!status || is(status, BuyerOrderStatus.unpaid))

async function loadPage(page: PageQuery, query: OrderListQuery, quiet: boolean) {
  const tells = quiet ? 'never' : undefined
  const reply = await $http('order.getBuyerOrderInventedList', query, page, [], '', tells)
  if (showsNewest(page, query)) endDoubts('orderDoubts')
  return { ...reply, rows: reply.rows.map(unwatched) }
}

/** The calls that give all orders of a state at once. */
const wholeLists = {
  [BuyerOrderStatus.unpaid]: 'order.selectAllWaitPayOrderInvented',
  [BuyerOrderStatus.shipped]: 'order.selectAllWaitReceiveOrderInvented',
} as const

export type OrderList = ReturnType<typeof useOrderList>

/** The buyer's orders of one state, with what is searched for and what is ticked. Events keep them up to date. */
export function useOrderList(firstStatus: ListedStatus) {
  const status = ref(firstStatus)
  const words = ref('')
  const filter = ref({ ...orderFilter.empty })
  const marks = reactive(noMarks())

  /** How often it has been heard that an order has changed. */
  let changes = 0
  /** An answer that is on its way when one changes may be older than that. */
  async function newest<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
    const before = changes
    const answer = await ask()
    return changes === before ? answer : newest(ask)
  }

  const load = (...search: Parameters<typeof loadPage>) => newest(() => loadPage(...search))
  const orders = useList(load, {
    pageSize: 10,
    key: 'orderInventedNo',
    query: () =>
      filled({
        buyerOrderStatus: status.value,
        queryKeyWords: words.value,
        ...(filter.value as OrderListQuery),
      }),
  })

  const askFor = (orderInventedNo: string) =>
    newest(async () => {
      const body = { ...orders.query, orderInventedNo }
      const { data } = await $http('order.getBuyerOrderInventedListByNo', body, {}, [], '', 'never')
      return data && unwatched(data)
    })
  // What fills a gap comes folded.
  const { renewals, renew, tryAgain } = useRenewals(orders, askFor, no => marks.folded.add(no))

  /** Nobody is to pay or receive what he has just cancelled or received. */
  const upToDate = computed(() => orders.rows.filter(row => !renewals.has(row.orderInventedNo)))
  const ticked = computed(() => tickedOrders(marks, upToDate.value))
  const isAll = computed(() => isAllTicked(marks, upToDate.value, status.value))
  const clearMarks = () => Object.assign(marks, noMarks())
  onPullDownRefresh(clearMarks)

  function start() {
    clearMarks()
    return orders.reload()
  }

  function showStatus(chosen: ListedStatus) {
    status.value = chosen
    return start()
  }

  /** Ticks all orders of the search, which are listed at once; or takes all ticks away. */
  async function tickAll() {
    if (isAll.value) return clearMarks()
    const call = wholeLists[status.value as `${keyof typeof wholeLists}`]
    const { query } = orders
    const { data } = await $http(call, query ?? {}, {}, [], '请求中...')
    // The user may have gone on to another state or search.
    if (query !== orders.query) return
    orders.setAll((data ?? []).map(unwatched))
    Object.assign(marks, allTicked(orders.rows, status.value))
  }

  /** Starts again after a step that the ticked orders have taken. */
  async function startAfterStep() {
    const changed = orders.rows.filter(whole => tickedOrders(marks, [whole]).length)
    await start().catch(() => {})
    if (orders.outdated) tryAgain(changed.map(({ orderInventedNo }) => orderInventedNo))
  }

  function noteChange(orderInventedNo: string) {
    changes++
    return renew(orderInventedNo)
  }

  onEvent('initOrderData', start)
  onEvent('updateOrderListItemByInventedNo', noteChange)
  onEvent('updateOrderListItemByOrderNo', no => {
    const whole = orders.rows.find(({ inventedShopListDtos }) =>
      inventedShopListDtos.some(({ orderNo }) => orderNo === no),
    )
    if (whole) void noteChange(whole.orderInventedNo)
  })

  return reactive({
    status,
    words,
    filter,
    marks,
    orders,
    renewals,
    ticked,
    isAll,
    start,
    startAfterStep,
    showStatus,
    tickAll,
  })
}
