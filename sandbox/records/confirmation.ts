/*
 * Turns a quote into the record of the confirmation page, with one group for each shop. The quote
 * has already settled amounts, coupons and gifts; here they are only renamed, changed to yuan and
 * laid out. A group's goods come from `confirmLines`, and `withDelivery` then adds the way of
 * sending and the freight to some of them. That second step relies on the order in which the first
 * one lists goods and gifts.
 */
import type { AddressRecord } from '../../src/api/records/address'
import type {
  ConfirmGoodsLine,
  ConfirmOrderData,
  ConfirmShopGroup,
  UndeliveredLine,
} from '../../src/api/records/confirmation'
import { SendGoodsWay } from '../../src/api/records/order'
import { SellerType } from '../../src/api/records/seller'
import type { Buyer } from '../buyer'
import { toYuan } from '../trade/cents'
import { heldRecord } from '../trade/coupons'
import type { Quote, QuotedShop } from '../trade/quote'
import { isInStock } from '../trade/shopOffers'
import { goodsLine } from './goodsLine'

/** An order as the confirmation page gets it: nothing but the shops' own coupons is chosen yet. */
export function confirmationRecord(
  buyer: Buyer,
  confirmNo: string,
  offer: Quote,
  address?: AddressRecord,
): ConfirmOrderData {
  // Shops and their sums are paired by position, so both lists of the quote must have the same
  // order and length. Without an address there is nothing to spread, and the address fields are
  // left out altogether. `deductionNum` is the most that may be used, while the deduction itself
  // starts at 0.
  return {
    confirmNo,
    ...addressFields(address),
    initOrderAmount: toYuan(offer.sums.amount),
    initDeductionAmount: 0,
    deductionNum: offer.mostKelbo,
    canDeduction: offer.takesKelbo ? 1 : 0,
    ...couponLists(buyer, offer),
    messageStockOutInfosList: missingGifts(buyer, offer),
    orderDetailList: offer.shops.map((shop, index) => shopGroup(buyer, shop, offer.sums.shops[index])),
  }
}

/**
 * Asks for the coupons alone, so it serves both the whole quote and a single shop, whose coupons
 * `shopGroup` wraps for it.
 */
export const couponLists = (buyer: Buyer, { coupons }: Pick<Quote, 'coupons'>) => ({
  couponList: coupons.usable.map(held => heldRecord(buyer, held)),
  couponCannotUseList: coupons.unusable.map(held => heldRecord(buyer, held)),
})

/**
 * Names the first SKU and a count of 1, just as `confirmLines` does for gifts; the two must change
 * together. Nothing is merged, so a gift that two shops add is named twice if it is out of stock.
 */
export const missingGifts = ({ world }: Buyer, { shops }: Quote) =>
  shops
    .flatMap(({ gifts }) => gifts)
    .filter(gift => !isInStock(world, gift))
    .map(({ present: { goodsId, spuCode, skus, shop } }) => ({
      goodsId,
      goodsSkuId: skus[0].goodsSkuId,
      spuCode,
      skuCode: skus[0].skuCode,
      goodsCount: 1,
      sellerId: shop.id,
    }))

const addressFields = (address?: AddressRecord) =>
  address && {
    addressId: address.id,
    storeProvinceId: address.addressProvinceId,
    storeProvinceName: address.addressProvinceName,
    storeCityId: address.addressCityId,
    storeCityName: address.addressCityName,
    storeCountyId: address.addressCountyId,
    storeCountyName: address.addressCountyName,
    storeStreetId: address.addressStreetId,
    storeStreetName: address.addressStreetName,
    storeAddress: address.address,
    receiveName: address.receiveName,
    receiveMobile: address.receiveMobile,
  }

/**
 * Needs at least one line, since the cart's id is read from the first.
 */
function shopGroup(buyer: Buyer, quoted: QuotedShop, sums: Quote['sums']['shops'][number]): ConfirmShopGroup {
  const { shop, lines, coupons, reduction } = quoted
  // Undefined when no coupon of the shop is chosen; the id and the type are then empty text and
  // the amount is 0.
  const { chosen } = coupons
  // The coupon flag is also 1 when the shop has only unusable coupons, so that the page can still
  // list them. Without a reduction its list stays undefined, not empty.
  return {
    sellerId: shop.id,
    sellerName: shop.name,
    sellerType: shop.sellerType,
    shoppingCartId: lines[0].shoppingCartId,
    goodsInfoDTOList: withDelivery(quoted, sums.freight),
    canFullDecrementList: reduction && [
      { fullAmount: reduction.fullAmount, reduceAmount: reduction.subtractAmount },
    ],
    isCanLocalCoupon: coupons.usable.length || coupons.unusable.length ? 1 : 0,
    ...couponLists(buyer, { coupons }),
    initSelectedCouponId: chosen?.recordId ?? '',
    initLocalCouponAmount: chosen?.coupon.faceValue ?? 0,
    initSelectedCouponType: chosen ? 2 : '',
    initShopAmount: toYuan(sums.subtotal),
    expressFee: toYuan(sums.freight),
  }
}

/** The goods of a shop, then its gifts. */
export const confirmLines = ({ shop, lines, gifts }: QuotedShop): UndeliveredLine[] => [
  ...lines.map(({ item, price, count, isMiniAdd }): UndeliveredLine => ({
    ...goodsLine(item.shelf.goods, item.sku),
    weight: item.sku.weight,
    shopPrice: toYuan(price),
    goodsCount: count,
    isGift: '0',
    isMiniAdd,
    sendMethodList:
      shop.sellerType === SellerType.factory ? [SendGoodsWay.express, SendGoodsWay.logistics] : [],
  })),
  ...gifts.map(({ present }): UndeliveredLine => ({
    ...goodsLine(present, present.skus[0]),
    weight: 0,
    shopPrice: 0,
    goodsCount: 1,
    isGift: '1',
    isMiniAdd: '0',
    sendMethodList: [],
  })),
]

/** Factories send all by express at first. Each line has its share of the freight. */
function withDelivery(quoted: QuotedShop, freight: number): ConfirmGoodsLine[] {
  // The number of leading lines that get a share of the freight. Gifts follow the goods, so their
  // positions start at this number and they are passed over. For other sellers it is 0, which no
  // position is below, so the division by it is never reached.
  const express = quoted.shop.sellerType === SellerType.factory ? quoted.lines.length : 0
  // A freight of 12 yuan for 3 goods and 1 gift puts 4 on each of the first three lines and leaves
  // the fourth as it was. Shares are not rounded: 10 yuan over 3 lines gives 3.33 and further
  // digits to each.
  return confirmLines(quoted).map((line, index) =>
    index < express ? { ...line, selectSendMethod: 2, expressFee: toYuan(freight) / express } : line,
  )
}
