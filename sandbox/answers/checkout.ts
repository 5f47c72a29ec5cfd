/*
 * Answers the calls of the checkout: it prices items into a confirmation, turns a confirmation
 * into orders, and recalculates coupons, Kelbo and freight while the buyer decides. Items go
 * through wantedOf and quote, and the resulting offer is made into records for the app. Placing an
 * order needs a confirmation that was opened before. Sums are reckoned in cents and leave in yuan.
 */
import { isSet } from '../../src/api/codes'
import type { ConfirmItem, ConfirmOrderData } from '../../src/api/records/confirmation'
import { PayStatus } from '../../src/api/records/payment'
import { SellerType } from '../../src/api/records/seller'
import { addressesOf } from '../account/addresses'
import { refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { confirmationRecord, confirmLines, couponLists, missingGifts } from '../records/confirmation'
import { kelboToCents } from '../seed/kelboRules'
import { findShop } from '../seed/shops'
import { toCents, toYuan } from '../trade/cents'
import { openConfirmation, placeOrder, wantedOf } from '../trade/checkout'
import { exceedLimit } from '../trade/dues'
import { freightOf } from '../trade/freight'
import { mostKelboFor } from '../trade/kelbo'
import { amountOf } from '../trade/payments'
import { findLine } from '../trade/purchaseList'
import { quote } from '../trade/quote'
import { findItem, isGone } from '../trade/shelves'

/**
 * Gives undefined for a buyer without addresses; the callers then quote with province 0.
 */
const defaultAddress = (buyer: Buyer) => {
  const addresses = addressesOf(buyer)
  return addresses.find(({ defaultFlag }) => isSet(defaultFlag)) ?? addresses[0]
}

function confirm(buyer: Buyer, items: ConfirmItem[]): ConfirmOrderData {
  if (!items?.length) refuse('请选择商品')
  const address = defaultAddress(buyer)
  // Quoted before openConfirmation is called, so a quote that throws leaves no open confirmation
  // behind.
  const offer = quote(buyer, wantedOf(items), { provinceId: address?.addressProvinceId ?? 0 })
  return confirmationRecord(buyer, openConfirmation(buyer, items), offer, address)
}

export const answers = {
  'shopcart.checkConfirm': ({ world, buyer, body }) => {
    // True as soon as one item is unknown or gone, whatever the others are. Only then is a
    // confirmation opened and sent along.
    const isAllOfferGoods = body.some(({ goodsSkuId }) => {
      const item = findItem(world, goodsSkuId)
      return !item || isGone(item)
    })
    const buyerShoppingCartOrderDto = isAllOfferGoods ? confirm(buyer, body) : null
    return { data: { isAllOfferGoods, buyerShoppingCartOrderDto, initDeductionAmount: 0 } }
  },

  'shopcart.confirm': ({ buyer, body }) => {
    // An item without a list id passes. One with an id has to match a line that is still there,
    // which fails once another phone has ordered it.
    const isListed = ({ shoppingCartId, ...item }: ConfirmItem) =>
      !shoppingCartId || findLine(buyer, { ...item, shoppingCartId })
    if (!body.every(isListed)) refuse('进货单商品已变化，请刷新后重试')
    return { data: confirm(buyer, body) }
  },
  'shopcart.buynow': ({ buyer, body }) => ({ data: confirm(buyer, body) }),

  'shopcart.shoppingcart': ({ world, buyer, body }) => {
    const big = placeOrder(buyer, body)
    const [first] = big.orders
    // Taken over all orders of the purchase; a total of 0 is answered as nothingDue.
    const due = amountOf(big.orders)
    return {
      data: {
        orderId: first.id,
        orderNo: big.no,
        payStatus: due ? PayStatus.due : PayStatus.nothingDue,
        maxOrderNum: exceedLimit(world, big.orders) ? big.orders.length : undefined,
      },
    }
  },

  'order.confirmList': ({ buyer, body: { shoppingCartId = 0, goodsList } }) => {
    const skuIds = new Set(goodsList.map(({ goodsSkuId }) => goodsSkuId))
    // Looks each SKU up under both isMiniAdd values, '0' first, so one SKU can give two lines. A
    // line that is not found adds nothing, as flatMap drops the empty array.
    const listed = (['0', '1'] as const).flatMap(isMiniAdd =>
      [...skuIds].flatMap(goodsSkuId => findLine(buyer, { shoppingCartId, goodsSkuId, isMiniAdd }) ?? []),
    )
    // The count is that of the list, not one sent by the app.
    const items = listed.map(line => ({ ...line, goodsCount: line.count }))
    return { data: quote(buyer, wantedOf(items), { provinceId: 0 }).shops.flatMap(confirmLines) }
  },

  'order.getAmountByLocalCouponChange': ({ buyer, body }) => {
    // The last entry wins when a seller occurs twice. Keys are made numbers because a Map tells
    // '3001' and 3001 apart.
    const shopCoupons = new Map(
      body.map(({ sellerId, selectedCouponId }) => [Number(sellerId), selectedCouponId ?? '']),
    )
    const { addressProvinceId: provinceId = 0 } = defaultAddress(buyer) ?? {}
    const offer = quote(buyer, wantedOf(body), { provinceId, shopCoupons })
    // Shops and their sums are paired by index, so the offer has to hold both in the same order.
    return {
      data: {
        deductionNum: offer.mostKelbo,
        deductionAmount: toYuan(kelboToCents(offer.mostKelbo)),
        orderAmount: toYuan(offer.sums.amount),
        messageStockOutInfosList: missingGifts(buyer, offer),
        ...couponLists(buyer, offer),
        orderDetailList: offer.shops.map((shop, index) => ({
          sellerId: shop.shop.id,
          shopAmount: toYuan(offer.sums.shops[index].subtotal),
          goodsInfoDTOList: confirmLines(shop),
        })),
      },
    }
  },

  'order.getDeductionAmount': ({ body }) => ({
    data: { deductionAmount: toYuan(kelboToCents(Number(body.deductionNum))) },
  }),

  'order.getDeductionAmountByChangeCoupon': ({ buyer, body }) => {
    // Cents keep the subtraction exact: 110 and 10 yuan give 11000 - 1000 = 10000.
    const left = toCents(body.buyerOrderAmount) - toCents(body.faceValue)
    // A coupon never makes an order take Kelbo that took none before.
    const canDeduction = body.hasSellerType0Goods && isSet(body.canDeduction) ? 1 : 0
    const deductionNum = canDeduction ? mostKelboFor(buyer, left) : 0
    return { data: { deductionNum, deductionAmount: toYuan(kelboToCents(deductionNum)), canDeduction } }
  },

  'order.computeTemplateAmount': ({ body }) => {
    // An unknown seller is refused, while a known one that is no factory gets a freight of 0
    // whatever the weight.
    const shop = findShop(body.sellerId) ?? refuse('商家不存在')
    return {
      data:
        shop.sellerType === SellerType.factory ? toYuan(freightOf(body.weight, Number(body.provinceId))) : 0,
    }
  },
} satisfies Answers
