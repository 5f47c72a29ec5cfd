import type { OrderDetail, OrderDetailShop } from '@/api/records/order'
import type { Fact } from '@/components/order/facts'
import type { marksOf } from './lineMarks'
import { orderControls, wholeControls, type DetailControls } from './orderControls'
import { amountFacts, numberFacts, timeFacts, wholeAmountFacts, wholeTimeFacts } from './orderFacts'

/** In what the pages of a shop's order and of a big order differ. */
export interface DetailScreen {
  controls: DetailControls
  /** The state that stands beside a shop's name. */
  statusOf: (order: OrderDetail, shop: OrderDetailShop) => OrderDetail['buyerOrderStatus']
  /** What stands before the name of a goods. */
  marks: keyof typeof marksOf
  /** What is told below a shop's goods, after their delivery. */
  shopFacts: (order: OrderDetail, shop: OrderDetailShop) => Fact[]
  facts: (order: OrderDetail) => Fact[]
  amounts: (order: OrderDetail) => Fact[]
}

export const orderScreen: DetailScreen = {
  controls: orderControls,
  statusOf: order => order.buyerOrderStatus,
  marks: 'purchase',
  shopFacts: numberFacts,
  facts: timeFacts,
  amounts: amountFacts,
}

export const wholeScreen: DetailScreen = {
  controls: wholeControls,
  statusOf: (_, shop) => shop.buyerOrderStatus,
  marks: 'gift',
  shopFacts: () => [],
  facts: wholeTimeFacts,
  amounts: wholeAmountFacts,
}
