import { reactive, ref } from 'vue'
import type { OrderListQuery } from '@/api/records/order'
import { filterForms } from '@/components/browse/filters'
import { $http } from '@/norvane-df/request'
import { useList } from '@/norvane-df/useList'
import { onEvent, onPullDownRefresh } from '@/shell'
import { allTicked, noMarks } from './orderMarks'

/** Only what is filled in narrows the list down. */
const filled = (query: OrderListQuery): OrderListQuery =>
  Object.fromEntries(Object.entries(query).filter(([, value]) => value))

/** The buyer's orders of one state, with what is searched for and what is ticked. Events keep them up to date. */
export function useOrderList(firstStatus: string) {
  const status = ref(firstStatus)
  const words = ref('')
  const filter = ref({ ...filterForms.orders.empty })
  const marks = reactive(noMarks())

  const orders = useList((page, query) => $http('order.getBuyerOrderInventedList', query, page), {
    pageSize: 10,
    key: 'orderInventedNo',
    query: () => filled({ buyerOrderStatus: status.value, queryKeyWords: words.value, ...filter.value }),
  })

  const clearMarks = () => Object.assign(marks, noMarks())
  onPullDownRefresh(clearMarks)

  function start() {
    clearMarks()
    return orders.reload()
  }

  /** Asks for one big order anew. It goes when nothing of it belongs to the list any more. */
  async function renew(orderInventedNo: string) {
    const { query } = orders
    const body = { ...query, orderInventedNo }
    const { data } = await $http('order.getBuyerOrderInventedListByNo', body, {}, [], '', false)
    // The user may have gone on to another state or search.
    if (query !== orders.query) return
    if (data) return orders.replace(data)
    const place = orders.rows.length - 1
    await orders.remove(orderInventedNo)
    // What fills the gap comes folded.
    for (const row of orders.rows.slice(place)) marks.folded.add(row.orderInventedNo)
  }

  const renewQuietly = (orderInventedNo: string) =>
    renew(orderInventedNo).catch(failure => console.warn('An order was not brought up to date:', failure))

  onEvent('initOrderData', start)
  onEvent('updateOrderListItemByInventedNo', renewQuietly)
  onEvent('updateOrderListItemByOrderNo', no => {
    const whole = orders.rows.find(({ inventedShopListDtos: parts }) =>
      parts.some(part => part.orderNo === no),
    )
    if (whole) void renewQuietly(whole.orderInventedNo)
  })

  /** Lists all orders of the search at once, and ticks them. */
  async function tickAll(
    call: 'order.selectAllWaitPayOrderInvented' | 'order.selectAllWaitReceiveOrderInvented',
  ) {
    const { data } = await $http(call, orders.query ?? {}, {}, [], '请求中...')
    orders.setAll(data)
    Object.assign(marks, allTicked(data, status.value))
  }

  return { status, words, filter, marks, orders, start, clearMarks, tickAll }
}
