/*
 * Turns a selection of goods into an order in two steps. Opening a confirmation stores the buyer
 * and his items under a number; placing the order looks that number up, prices the stored items
 * afresh and compares the result with what the page sent. Goods and counts thus come from the
 * stored selection, and only choices such as coupons, sending and notes from the request. The
 * checks made here come before stock, purchase list, gifts and quotas are touched.
 */
import type { ConfirmItem, ConfirmOrderData } from '../../src/api/records/confirmation'
import { SendGoodsWay } from '../../src/api/records/order'
import { SellerType } from '../../src/api/records/seller'
import { addressesOf } from '../account/addresses'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { worldState } from '../world'
import { fillAgain } from './cases'
import { toCents } from './cents'
import { giftLine, newOrder, type BigOrder, type OrderPart } from './order'
import { ordersOf } from './orderBook'
import { expectPayment, payOrder } from './orderLife'
import { findLine, removeLines } from './purchaseList'
import { countSold } from './quotas'
import { quote, type Choices, type Quote, type QuotedShop, type Wanted } from './quote'
import { takeStock } from './shelves'
import { countGift, isInStock } from './shopOffers'

/** A selection that a buyer is about to order. */
interface Confirmation {
  buyer: Buyer
  items: ConfirmItem[]
}

/**
 * Kept per world. An entry leaves only when its order is placed, so an abandoned selection stays.
 */
const confirmations = worldState('confirmations', () => new Map<string, Confirmation>())

/** Numbers a selection, by which an order says what it is for. */
export function openConfirmation(buyer: Buyer, items: ConfirmItem[]): string {
  const confirmNo = `QR${buyer.world.nextId()}`
  confirmations(buyer.world).set(confirmNo, { buyer, items })
  return confirmNo
}

export const wantedOf = (items: Omit<ConfirmItem, 'goodsId'>[]): Wanted[] =>
  items.map(({ goodsSkuId, goodsCount, isMiniAdd = '0', shoppingCartId }) => ({
    goodsSkuId: Number(goodsSkuId),
    count: checkedCount(Number(goodsCount)),
    isMiniAdd,
    shoppingCartId: Number(shoppingCartId) || undefined,
  }))

/**
 * Zero, negative, fractional and unreadable counts are refused: "2.5" and "" (which becomes 0)
 * both fail.
 */
const checkedCount = (count: number) =>
  Number.isSafeInteger(count) && count > 0 ? count : refuse('购买数量不正确')

/**
 * Shops are keyed by numeric id, and a shop listed twice keeps its last group. Kelbo that are
 * missing or unreadable count as 0.
 */
const choicesOf = (data: ConfirmOrderData, provinceId: number): Choices => ({
  provinceId,
  // Nothing but its place tells a line from another of the same specification.
  sendMethods: new Map(
    data.orderDetailList.map(({ sellerId, goodsInfoDTOList }) => [
      Number(sellerId),
      goodsInfoDTOList.map(({ selectSendMethod }) => selectSendMethod),
    ]),
  ),
  shopCoupons: new Map(
    data.orderDetailList.map(group => [Number(group.sellerId), group.selectedCouponId ?? '']),
  ),
  platformCoupon: data.couponList[0]?.couponRecordId,
  kelbo: Number(data.deductionNum) || 0,
})

/**
 * Makes an order of a confirmation as the buyer left it. Stock, purchase list, coupons, gifts and quotas move with it.
 * Refuses amounts other than the market's own.
 */
export function placeOrder(buyer: Buyer, data: ConfirmOrderData): BigOrder {
  // An unknown number gives undefined, which is no buyer either, so it meets the same refusal as
  // somebody else's confirmation.
  const confirmation = confirmations(buyer.world).get(data.confirmNo)
  if (confirmation?.buyer !== buyer) refuse('订单已失效，请重新提交')

  const { world } = buyer
  const { items } = confirmation
  const address = addressesOf(buyer).find(({ id }) => id === data.addressId) ?? refuse('请选择收货地址')
  // Items without a cart id were not ordered from the purchase list, so nothing is looked up or
  // removed there for them.
  const listed = items.flatMap(({ shoppingCartId, ...item }) =>
    shoppingCartId ? [{ ...item, shoppingCartId }] : [],
  )
  if (!listed.every(item => findLine(buyer, item))) refuse('进货单商品已变化，请返回进货单重新下单')

  const wanted = wantedOf(items)
  const offer = quote(buyer, wanted, choicesOf(data, address.addressProvinceId))
  checkAmounts(offer, data)
  const gifts = offer.shops.flatMap(shop => shop.gifts)
  if (!gifts.every(gift => isInStock(world, gift))) refuse('赠品库存不足')

  takeStock(world, wanted)
  removeLines(buyer, { skuDeleteList: listed })
  for (const { shoppingCartId } of listed) fillAgain(buyer, Number(shoppingCartId))
  for (const gift of gifts) countGift(world, gift, -1)

  const notes = new Map(data.orderDetailList.map(group => [group.sellerId, group.noteMessage]))
  // The parts must keep the order of the shops, since newOrder pairs them with the sums by index.
  const parts = offer.shops.map(shop => orderPart(shop, notes.get(shop.shop.id)))
  const big = newOrder(buyer, parts, { created: now(world), address, ...offer, coupon: offer.coupons.chosen })
  // newOrder puts the market's coupon into each shop's order, so with three shops its uses rise by
  // 3.
  for (const coupon of big.orders.flatMap(({ coupons }) => coupons)) coupon.uses++
  for (const { quota } of big.orders.flatMap(({ lines }) => lines)) if (quota) countSold(buyer, quota)
  // isNewCustomer reads this list, so the quote has to be made before.
  ordersOf(buyer).unshift(big)
  // Sending the same confirmation again is refused from here on.
  confirmations(world).delete(data.confirmNo)
  for (const order of big.orders) {
    // Decided by the total: with 0 and 500 cents due, both orders await payment.
    if (offer.sums.payable) expectPayment(order)
    else payOrder(order, 'kelbo')
  }
  return big
}

/** The page has calculated with what it was told. If the cents differ, something has changed meanwhile. */
function checkAmounts({ sums }: Quote, data: ConfirmOrderData) {
  // Compared in whole cents, so 0.1 + 0.2 yuan matches 30. A missing amount counts as 0.
  const isSame =
    toCents(data.orderAmount) === sums.amount &&
    toCents(data.deductionAmount) === sums.kelbo &&
    toCents(data.expressFee) === sums.freight
  if (!isSame) refuse('订单金额已变化，请返回重新提交')
}

function orderPart({ shop, lines, gifts, coupons }: QuotedShop, note?: string): OrderPart {
  // One express line makes the whole part go by express.
  const sendMethod = lines.some(line => line.sendMethod === SendGoodsWay.express)
    ? SendGoodsWay.express
    : SendGoodsWay.logistics
  return {
    shop,
    note,
    coupon: coupons.chosen,
    sendMethod: shop.sellerType === SellerType.factory ? sendMethod : undefined,
    lines: [
      ...lines.map(({ item, count, price, amount, offer, shoppingCartId }) => ({
        goods: item.shelf.goods,
        sku: { ...item.sku },
        count,
        price,
        amount,
        priceFlag: offer?.priceFlag,
        quota: offer && { name: offer.quota, units: offer.units },
        shoppingCartId,
      })),
      ...gifts.map(giftLine),
    ],
  }
}
