import type { ConfirmOrderData, ConfirmShopGroup } from '@/api/records/confirmation'
import { $http } from '@/norvane-df/request'
import { freightQuery, spreadFreight } from './freight'

/** Asks what the shops' parts of an order cost to send. A shop keeps its old freight until the newest answer is there. */
export function useFreight(order: ConfirmOrderData) {
  /** The newest question about each shop, until it is answered. */
  const open = new Map<ConfirmShopGroup, Promise<void>>()

  function ask(group: ConfirmShopGroup) {
    const question: Promise<void> = $http('order.computeTemplateAmount', freightQuery(order, group)).then(
      ({ data }) => {
        if (open.get(group) !== question) return
        spreadFreight(group, data)
        open.delete(group)
      },
    )
    open.set(group, question)
    // The buyer has been told of a failure. Whoever waits for the answer asks again.
    question.catch(() => {})
    return question
  }

  /** Waits for all answers. What has failed is asked once more. */
  async function settled() {
    for (const [group] of open) {
      const question = open.get(group)
      await question?.catch(() => (open.get(group) === question ? ask(group) : undefined))
    }
    if (open.size) await settled()
  }

  return { ask, askAll: () => order.orderDetailList.forEach(ask), settled }
}
