import { reactive } from 'vue'
import type { OrderInvented } from '@/api/records/order'
import type { List } from '@/norvane-df/useList'
import { onRetry, onShow, useLater } from '@/shell'

/** An order has changed, and how it stands since isn't known yet. */
export type Renewal = 'loading' | 'failed'

/** Brings the orders of a list up to date that have changed. What can't be had is asked for until it comes. */
export function useRenewals(
  orders: List<OrderInvented>,
  /** Gives nothing when nothing of an order belongs to the list any more. */
  askFor: (orderInventedNo: string) => Promise<OrderInvented | null | undefined>,
  /** Hears of each order that takes the place of one that has gone. */
  onNext: (orderInventedNo: string) => unknown,
) {
  /** Those that are not up to date, by their numbers. */
  const renewals = reactive(new Map<string, Renewal>())

  const later = useLater()
  let failures = 0
  /** Those that fail together are asked for together. */
  function tryAgain(failed: string[]) {
    failed.forEach(no => renewals.set(no, 'failed'))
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
    if (orders.outdated) tryAgain(changed)
    else renewals.clear()
  }

  /** Asks for one big order anew. */
  async function renew(orderInventedNo: string) {
    let isAsking = true
    const tellWait = () => void (isAsking && renewals.set(orderInventedNo, 'loading'))
    // Most answers are there before anybody looks.
    if (renewals.has(orderInventedNo)) tellWait()
    else later(1000, tellWait)
    const { query } = orders
    const answer = await askFor(orderInventedNo)
      .then(order => ({ order }))
      .catch(failure => console.warn('An order was not brought up to date:', failure))
    isAsking = false
    if (!answer) return tryAgain([orderInventedNo])
    renewals.delete(orderInventedNo)
    // The user may have gone on to another state or search.
    if (query !== orders.query) return
    if (answer.order) return orders.replace(answer.order)
    const others = orders.rows.filter(row => row.orderInventedNo !== orderInventedNo).length
    if (others === orders.rows.length) return
    await orders.remove(orderInventedNo)
    for (const row of orders.rows.slice(others)) onNext(row.orderInventedNo)
  }

  return { renewals, renew, tryAgain }
}
