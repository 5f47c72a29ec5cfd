import type { Answers } from '../answer'
import { buyerState } from '../buyer'
import { goods } from '../seed/catalogue'
import { shuffled } from '../seed/shuffle'

interface PurchaseLine {
  goodsSkuId: number
  goodsCount: number
}

/** What a buyer means to order. */
export const purchaseList = buyerState(({ id, profile }): PurchaseLine[] => {
  const chosen =
    profile.authenticationStatus === '3' ? shuffled(goods, ({ goodsId }) => goodsId, id).slice(0, 8) : []
  return chosen.map(({ skus: [{ goodsSkuId, startWholesale }] }) => ({
    goodsSkuId,
    goodsCount: startWholesale,
  }))
})

export const purchaseListAnswers = {
  'order.goodsSkuCount': ({ buyer }) => ({ data: { count: purchaseList(buyer).length } }),
} satisfies Answers
