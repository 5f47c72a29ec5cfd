import type { CodeOf, Flag } from '../codes'
import type { Arriving, Id } from '../entry'
import type { CouponDto, GoodsRange } from './coupon'
import type { AtmosphereInfo } from './goods'
import type { StockOutInfo } from './goodsDetail'
import type { SendGoodsWay } from './order'
import type { PayStatus } from './payment'
import type { MiniAdd } from './purchaseList'
import type { SellerType } from './seller'

/** One line that a buyer wants to order. */
export interface ConfirmItem {
  goodsId: Id
  goodsSkuId: Id
  goodsCount: number
  /** These are known of lines from the purchase list. */
  shoppingCartId?: Id
  sellerId?: Id
  sellerName?: string
  sellerType?: CodeOf<SellerType>
  isMiniAdd?: MiniAdd
}

/** What the confirmation page is opened with. */
export interface ConfirmQuery {
  data: ConfirmItem[]
  /** "afterSalesOrder": from the list of an after-sales case. */
  sourceType?: string
}

/** An order before it is placed. The page edits it, and sends it back whole. */
export interface ConfirmOrderData {
  /** The back end's number for it. */
  confirmNo: string
  addressId?: Id
  storeProvinceId?: Id
  storeProvinceName?: string
  storeCityId?: Id
  storeCityName?: string
  storeCountyId?: Id
  storeCountyName?: string
  storeStreetId?: Id | null
  storeStreetName?: string | null
  storeAddress?: string
  receiveName?: string
  receiveMobile?: string
  /** After full reductions and shop coupons. */
  initOrderAmount: number
  orderAmount?: number
  initDeductionAmount: number
  /** Yuan that Kelbo take off. */
  deductionAmount?: number
  /** The largest number of Kelbo that can be used; in a placed order the number that is. */
  deductionNum: number
  /** Kelbo can be used. */
  canDeduction: CodeOf<0 | 1>
  /** Coupons of the market; in a placed order the one that is used. */
  couponList: CouponDto[]
  couponCannotUseList: CouponDto[]
  /** Gifts that aren't in stock. */
  messageStockOutInfosList: StockOutGift[]
  orderDetailList: ConfirmShopGroup[]
  expressFee?: number
  sourceType?: string
}

type StockOutGift = Omit<StockOutInfo, 'skuId'> & { goodsSkuId: Id }

/** One shop's part of the order. */
export interface ConfirmShopGroup {
  sellerId: Id
  sellerName: string
  sellerType: CodeOf<SellerType>
  shoppingCartId?: Id
  goodsInfoDTOList: ConfirmGoodsLine[]
  /** The full reductions that it reaches. */
  canFullDecrementList?: { fullAmount: number; reduceAmount: number }[] | null
  /** Shop coupons are offered. */
  isCanLocalCoupon: Flag
  couponList: CouponDto[]
  couponCannotUseList: CouponDto[]
  initSelectedCouponId: Id
  initLocalCouponAmount: number
  initSelectedCouponType: CodeOf<GoodsRange> | ''
  initShopAmount: number
  selectedCouponId?: Id
  localCouponAmount?: number
  selectedCouponType?: CodeOf<GoodsRange> | ''
  shopAmount?: number
  expressFee?: number
  noteMessage?: string
}

export interface ConfirmGoodsLine {
  goodsId: Id
  goodsSkuId: Id
  goodsTitle: string
  goodsSpuCode: string
  goodsSkuCode: string
  skuName: string
  imageUrl: string
  shopPrice: number
  goodsCount: number
  isGift: CodeOf<0 | 1>
  isMiniAdd: MiniAdd
  /** Of one unit. */
  weight: number
  /** Without any there is no choice. */
  sendMethodList?: CodeOf<SendGoodsWay>[] | null
  selectSendMethod?: CodeOf<SendGoodsWay> | null
  expressFee?: number
  atmosphereFlag: boolean
  mktAtmosphereGoodsDTO: AtmosphereInfo | null
}

/** Names the goods of one shop in an order that is being confirmed. */
export interface ConfirmGoodsListQuery {
  shoppingCartId?: Id
  goodsList: { goodsId: Id; goodsSkuId: Id }[]
}

export type ConfirmListLine = Pick<
  ConfirmGoodsLine,
  'goodsId' | 'goodsSkuId' | 'imageUrl' | 'goodsTitle' | 'skuName' | 'shopPrice' | 'goodsCount'
>

export interface ConfirmCheck {
  /** Some goods have been taken off sale. */
  isAllOfferGoods: boolean
  buyerShoppingCartOrderDto: Arriving<ConfirmOrderData> | null
  initDeductionAmount: number
}

/** A line with the shop coupon that is chosen for its shop. */
export interface LocalCouponLine extends ConfirmItem {
  selectedCouponId?: Id
}

/** The amounts of an order after another shop coupon has been chosen. */
export interface LocalCouponAmounts extends Pick<
  ConfirmOrderData,
  'deductionNum' | 'messageStockOutInfosList' | 'couponList' | 'couponCannotUseList'
> {
  deductionAmount: number
  orderAmount: number
  orderDetailList: { sellerId: Id; shopAmount: number; goodsInfoDTOList: UndeliveredLine[] }[]
}

/** The delivery stays as the page has it. */
export type UndeliveredLine = Omit<ConfirmGoodsLine, 'selectSendMethod' | 'expressFee'>

/** Asks what Kelbo are worth after another coupon of the market has been chosen. */
export interface KelboAfterCoupon {
  buyerOrderAmount: number
  deductionNum: number
  deductionAmount: number
  canDeduction: CodeOf<0 | 1>
  faceValue: number | string
  /** Some goods aren't from a local warehouse. */
  hasSellerType0Goods: boolean
}

export interface KelboDeduction {
  deductionNum: number
  deductionAmount: number
  canDeduction: CodeOf<0 | 1>
}

export interface FreightQuery {
  sellerId: Id
  weight: number
  provinceId: Id
  cityId: Id
  /** The county. */
  countryId: Id
}

export interface CreatedOrder {
  orderId: Id
  orderNo: string
  payStatus: CodeOf<PayStatus>
  /** It is too much for one payment. */
  maxOrderNum?: number
}
