import type { CodeOf } from '../codes'
import type { Id } from '../entry'
import type { Price } from './goods'
import type { SendGoodsWay } from './order'
import type { SecondhandGoodsItem, SecondhandOrderStatus } from './secondhand'

/** A used goods that one user of the market buys of another. Rows and pages of both sides have it. */
export interface SecondhandOrder {
  id: Id
  orderNo: string
  orderStatus: SecondhandOrderStatus
  /** What that means, in words. */
  orderStatusDescribution?: string | null
  /** The milliseconds that are left to pay, unless a text says how it stands. */
  overTime?: number | string | null
  overTimeStr?: string | null

  /** The goods as they were ordered. */
  goodsId: Id
  goodsTitle?: string
  goodsSpu?: string | null
  goodsImageUrl?: string | null
  goodsPrice?: Price
  goodsCount?: number | string | null
  /** The goods as they stand now. */
  orderGoodsInfoDto?: SecondhandGoodsItem | null

  /** Of all pieces. */
  orderAmount?: Price
  freightPaymentPrice?: Price
  /** What the buyer pays: both together, or what the seller has asked instead. */
  orderRealAmount?: Price

  sellerName?: string | null
  sellerAvatarUrl?: string | null
  sellerMobile?: string | number | null
  buyerName?: string | null
  buyerAvatarUrl?: string | null
  buyerMobile?: string | number | null

  receiveName?: string
  receiveMobile?: string
  buyerAddressProvinceName?: string | null
  buyerAddressCityName?: string | null
  buyerAddressCountyName?: string | null
  buyerAddressStreetName?: string | null
  buyerAddress?: string | null

  createDate?: string | null
  payDate?: string | null
  orderDeliverDate?: string | null
  orderReceivedDate?: string | null
  orderCancelDate?: string | null
}

/** A finished sale, as the list of what a seller has earned shows it. */
export interface EarnedOrder {
  orderId: Id
  goodsImageUrl?: string | null
  goodsTitle?: string | null
  payAmount?: Price
  finishTime?: string | null
  /** "2026-12" */
  finishTimeStrMonth: string
  /** What all sales of that month have earned. */
  payAmountSumMonth?: Price
}

/** Which orders are asked for: those with a title and in a state, or one of them. */
export interface SecondhandOrderFilter {
  goodsTitle: string
  orderStatus: SecondhandOrderStatus | ''
  orderId: Id
}

/** How the seller has sent an order. */
export interface SecondhandLogistics {
  sendGoodsWay: CodeOf<SendGoodsWay>
  logisticsCompanyNo?: string | null
  logisticsCompany?: string | null
  /** Only carriers have one. */
  logisticsCompanyMobile?: string | null
  /** The photo of the waybill, and those of the goods. */
  logisticsImgUrl?: string | null
  logisticsGoodsImgUrls?: string[] | null
}

/** What the seller tells of it. */
export interface SecondhandShipment extends Pick<
  SecondhandLogistics,
  'sendGoodsWay' | 'logisticsCompanyNo' | 'logisticsCompany'
> {
  orderId: Id
  logisticsCompanyMobile?: string
  /** The ids of the uploaded photos. */
  logisticsImgId: number | ''
  logisticsGoodsImgIds: number[]
}

/** A used goods as it is about to be bought. */
export interface SecondhandPurchase {
  goodsId: Id
  goodsImageUrl?: string | null
  goodsTitle?: string | null
  goodsSpu?: string | null
  stock: number | string
  saleUnit?: string | null
  salePrice: Price
  freightPaymentPrice?: Price
}

/** What places an order. */
export interface SecondhandOrderForm {
  goodsId: Id
  goodsPrice: Price
  goodsCount: number
  freightPaymentPrice: Price
  orderRealAmount: number
  receivingAddressId: Id
  noteMessage: string
  orderSource: 0
}

/** The terms of a payment, as the phone's own payment service takes them. */
export interface SecondhandPayRequest {
  appid: string
  noncestr: string
  packageValue: string
  partnerid: string
  prepayid: string
  timestamp: string
  sign: string
}
