import { computed, markRaw, reactive, ref } from 'vue'
import type { Arriving, PageQuery } from '@/api'
import { is } from '@/api/codes'
import { BuyerOrderStatus, type OrderInvented, type OrderListQuery } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { useList } from '@/norvane-df/useList'
import { onEvent, onPullDownRefresh, onRetry, onShow, useLater } from '@/shell'
import { endDoubts } from '@/util/keptDoubts'
import { filledOrder } from '@/util/filledOrders'
import { orderFilter } from './orderFilter'
import { allTicked, isAllTicked, noMarks, tickedOrders } from './orderMarks'
import type { ListedStatus } from './orderStates'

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

/** An order has changed, and how it stands since isn't known yet. */
export type Renewal = 'loading' | 'failed'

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

  /** Those that are not up to date, by their numbers. They are asked for until they come. */
  const renewals = reactive(new Map<string, Renewal>())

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

  const later = useLater()
  let failures = 0
  /** Those that fail together are asked for together. */
  function renewLater() {
    const failure = ++failures
    later(3000, () => failure === failures && renewFailed())
  }

  function renewFailed() {
    const failed = [...renewals].filter(([, renewal]) => renewal === 'failed').map(([no]) => no)
    if (failed.length && orders.outdated) return renewAll(failed)
    failed.forEach(no => void renew(no))
  }
  onShow(renewFailed)
  onRetry(renewFailed)

  /** The list tells how all of them stand. */
  async function renewAll(changed: string[]) {
    changed.forEach(no => renewals.set(no, 'loading'))
    await orders.renew({ quiet: true }).catch(() => {})
    if (!orders.outdated) return renewals.clear()
    changed.forEach(no => renewals.set(no, 'failed'))
    renewLater()
  }

  /** Starts again after a step that the ticked orders have taken. */
  async function startAfterStep() {
    const changed = orders.rows.filter(whole => tickedOrders(marks, [whole]).length)
    await start().catch(() => {})
    if (!orders.outdated) return
    changed.forEach(({ orderInventedNo }) => renewals.set(orderInventedNo, 'failed'))
    renewLater()
  }

  function noteChange(orderInventedNo: string) {
    changes++
    return renew(orderInventedNo)
  }

  /** Asks for one big order anew. It goes when nothing of it belongs to the list any more. */
  async function renew(orderInventedNo: string) {
    let isAsking = true
    const tellWait = () => void (isAsking && renewals.set(orderInventedNo, 'loading'))
    // Most answers are there before anybody looks.
    if (renewals.has(orderInventedNo)) tellWait()
    else later(1000, tellWait)
    const { query } = orders
    const body = { ...query, orderInventedNo }
    const ask = () => $http('order.getBuyerOrderInventedListByNo', body, {}, [], '', 'never')
    const reply = await newest(ask).catch(failure =>
      console.warn('An order was not brought up to date:', failure),
    )
    isAsking = false
    if (!reply) {
      renewals.set(orderInventedNo, 'failed')
      return renewLater()
    }
    renewals.delete(orderInventedNo)
    // The user may have gone on to another state or search.
    if (query !== orders.query) return
    if (reply.data) return orders.replace(unwatched(reply.data))
    const others = orders.rows.filter(row => row.orderInventedNo !== orderInventedNo).length
    if (others === orders.rows.length) return
    await orders.remove(orderInventedNo)
    // What fills the gap comes folded.
    for (const row of orders.rows.slice(others)) marks.folded.add(row.orderInventedNo)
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
