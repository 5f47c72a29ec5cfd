/*
 * Shapes orders for the order list, from the big order down through its shop orders to their
 * lines. orderRecord wraps the shop orders that a search found, yet orderCounts counts all listed
 * orders of the big order, so it can exceed the number of parts shown. orderLine serves the order
 * detail as well: it starts from the goods and SKU, then sets count, price and flags from the
 * order line, so those override what goodsLine gives. Amounts become yuan only here.
 */
import { Activity } from '../../src/api/records/goods'
import { PriceFlag } from '../../src/api/records/goodsDetail'
import {
  BuyerOrderStatus,
  type OrderGoodsInfo,
  type OrderInvented,
  type ShopOrder as ShopOrderRecord,
} from '../../src/api/records/order'
import type { Buyer } from '../buyer'
import { writtenTime } from '../clock'
import { hasCases } from '../trade/cases'
import { toYuan } from '../trade/cents'
import type { OrderLine, ShopOrder } from '../trade/order'
import { isListed } from '../trade/orderBook'
import type { FoundOrder } from '../trade/orderSearch'
import { goodsLine } from './goodsLine'

/**
 * A price flag that an order line can carry needs an entry here, because orderLine looks it up
 * without a fallback and would otherwise put undefined into activityType. A line without a flag
 * gets an empty list.
 */
const activities: Partial<Record<PriceFlag, Activity>> = {
  [PriceFlag.flashSale]: Activity.flashSale,
  [PriceFlag.live]: Activity.live,
  [PriceFlag.special]: Activity.special,
  [PriceFlag.newCustomer]: Activity.newCustomer,
}

/** A line of an order, as the goods was when it was ordered. */
export const orderLine = ({
  goods,
  sku,
  count,
  price,
  paid,
  gift,
  priceFlag,
}: OrderLine): OrderGoodsInfo => ({
  ...goodsLine(goods, sku),
  goodsCount: count,
  isGift: gift ? 1 : 0,
  activityType: priceFlag ? [activities[priceFlag]!] : [],
  isNewCustGoods: priceFlag === PriceFlag.newCustomer ? 1 : 0,
  shopPrice: toYuan(price),
  sellerRealAmount: toYuan(paid),
  sellerType: goods.shop.sellerType,
})

/** One shop's order in the order list. */
const shopOrderRecord = (order: ShopOrder): ShopOrderRecord => ({
  orderId: order.id,
  orderNo: order.no,
  sellerId: order.shop.id,
  sellerName: order.shop.name,
  sellerType: order.shop.sellerType,
  orderType: order.type,
  buyerOrderStatus: order.status,
  createDate: writtenTime(order.times.created),
  goodsCount: order.lines.length,
  buyerOrderAmount: toYuan(order.sums.goods),
  realAmount: toYuan(order.sums.payable),
  isApplyRefundButton: order.status === BuyerOrderStatus.shipped,
  isApplyAftersalesOrder: hasCases(order) ? 1 : 0,
  serviceProviderMobile: order.big.centre.mobile,
  orderGoodsInfoDtoList: order.lines.map(orderLine),
})

/** A big order in the order list, with those of its parts that the list asks for. */
export const orderRecord = (buyer: Buyer, { big, bond, orders }: FoundOrder): OrderInvented => ({
  orderInventedNo: big.no,
  orderCounts: big.orders.filter(order => isListed(buyer, order)).length,
  buyerFamilyFlag: bond !== undefined,
  buyerFamilySort: bond?.sort,
  createDate: writtenTime(big.created),
  inventedShopListDtos: orders.map(shopOrderRecord),
})
