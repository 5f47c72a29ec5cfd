/*
 * Looks up an order or an after-sales case of the buyer and answers with its parcels.
 */
import { refuse, type Answers } from '../answer'
import { exchangeParcels, returnedParcels, sentParcels } from '../records/mailing'
import { findCase } from '../trade/cases'
import { findShopOrder } from '../trade/orderBook'

/** How the parcels of orders and of after-sales cases were sent. */
export const answers = {
  'order.getOrderDirectDeliveryLogisticsInfo': ({ buyer, path: [id] }) => ({
    data: sentParcels(findShopOrder(buyer, id)),
  }),
  'order.getOrderDirectDeliveryLogisticsInfoSingle': ({ buyer, path: [id] }) => {
    // A parcel's id is its order's id with one more digit: 457 leads to order 45, among whose
    // parcels 457 is then sought. An order thus has room for ten such ids.
    const parcels = sentParcels(findShopOrder(buyer, Math.floor(Number(id) / 10)))
    return { data: parcels.find(parcel => parcel.id === Number(id)) ?? refuse('包裹不存在') }
  },
  'aftersales.getOrderAftersalesLogisticsInfoByBuyer': ({ buyer, path: [id] }) => ({
    data: returnedParcels(findCase(buyer, id).item),
  }),
  'aftersales.getOrderAftersalesLogisticsInfoBySeller': ({ buyer, path: [id] }) => ({
    data: exchangeParcels(findCase(buyer, id).item),
  }),
} satisfies Answers
