import type { CodeOf, Flag } from '../codes'
import type { Id } from '../entry'
import type { Activity, AtmosphereInfo } from './goods'
import type { GoodsDetail, GoodsSku } from './goodsDetail'
import type { SellerType } from './seller'

export enum BuyerOrderStatus {
  unpaid = 5,
  /** It waits for its shipment, */
  paid = 10,
  /** and now for its receipt. */
  shipped = 15,
  cancelled = 20,
  completed = 25,
}

/** Any but an ordinary one comes from another order. */
export enum OrderType {
  ordinary = 1,
  replenishment = 2,
  exchange = 3,
  repair = 4,
}

export enum SendGoodsWay {
  /** By a carrier, who is paid on arrival. */
  logistics = 1,
  express = 2,
  serviceCentre = 3,
  pickUp = 4,
}

/** One order of a buyer with its parts by shop, as the order list shows it. */
export interface OrderInvented {
  orderInventedNo: string
  /** Of how many shops. The list may hold fewer of them. */
  orderCounts: number
  /** Placed by a family account. */
  buyerFamilyFlag: boolean
  /** Shown after "亲情号". */
  buyerFamilySort?: number
  createDate: string
  inventedShopListDtos: ShopOrder[]
}

export interface ShopOrder {
  orderId: number
  orderNo: string
  sellerId: number
  sellerName: string
  sellerType: CodeOf<SellerType>
  /** A tag before the seller's name. */
  shortName?: string
  orderType: CodeOf<OrderType>
  buyerOrderStatus: CodeOf<BuyerOrderStatus>
  createDate: string
  /** How many kinds of goods. */
  goodsCount: number
  buyerOrderAmount: number
  /** What is to be paid. */
  realAmount: number
  /** A refund may be applied for while it waits for receipt. */
  isApplyRefundButton: boolean
  /** There is an after-sales case already. */
  isApplyAftersalesOrder: CodeOf<0 | 1>
  serviceProviderMobile: string
  orderGoodsInfoDtoList: OrderGoodsInfo[]
}

/** One line of an order, as the goods was when it was ordered. */
export interface OrderGoodsInfo {
  goodsId: number
  goodsSkuId: number
  goodsCount: number
  imageUrl: string
  atmosphereFlag: boolean
  mktAtmosphereGoodsDTO: AtmosphereInfo | null
  isGift: Flag
  /** The activities that it was bought in. */
  activityType: CodeOf<Activity>[]
  isNewCustGoods: Flag
  goodsTitle: string
  goodsSpuCode: string
  goodsSkuCode: string
  skuName: string
  /** Of one unit. */
  shopPrice: number
  vipPrice?: number
  /** What is paid for the whole line. */
  sellerRealAmount?: number
  sellerType: CodeOf<SellerType>
}

/** All of an order. One that waits for payment holds the parts of all its shops. */
export interface OrderDetail {
  orderId: number
  orderNo: string
  orderInventedNo: string
  buyerOrderStatus: CodeOf<BuyerOrderStatus>
  orderType: CodeOf<OrderType>
  sellerType: CodeOf<SellerType>
  sellerName: string
  createDate: string
  /** Split off another order. */
  isSeparate: Flag
  separateOriginalOrderId?: number
  separateOriginalOrderNo?: string
  /** The order that one of another type comes from. */
  relationOrderId?: number
  relationOrderNo?: string
  realAmount: number
  buyerOrderAmount: number
  couponAmount: number
  fullDecrementAmount: number
  /** The same under the name that the detail of a big order reads. */
  activityDiscountAmount: number
  useBeanAmount: number
  expressFee: number
  goodsCount: number
  /** There is no time left to pay. */
  isOverTime: CodeOf<0 | 1>
  /** Milliseconds that are left to pay. */
  overTime: number
  serviceProviderId: number
  serviceProviderName: string
  serviceProviderMobile: string
  storeStreetName: string
  storeAddress: string
  receiveName: string
  receiveMobile: string
  orderCreatedDate: string
  payType: string
  payDate: string
  sellerOrderDeliverDate: string
  buyerOrderReceivedDate: string
  buyerOrderCancelDate: string
  cancelReason: string
  sellerAftersalesOrderGoodsInfoDtoList: OrderGoodsInfo[]
  afterGoodsCount: number
  afterAmount: number
  serviceProviderOrderSignImgs: { accessUrl: string }[]
  orderLogisticsInfoDto?: OrderLogistics
  orderDetailDtoList: OrderDetailShop[]
}

export interface OrderDetailShop {
  orderId: number
  orderNo: string
  buyerOrderStatus: CodeOf<BuyerOrderStatus>
  sellerId: number
  sellerName: string
  sellerType: CodeOf<SellerType>
  sendGoodsWay?: CodeOf<SendGoodsWay>
  expressFee: number
  noteMessage: string
  sellerCouponAmount: number
  buyerOrderAmount: number
  goodsInfoDTOList: OrderGoodsInfo[]
}

/** Where the goods of an order are. The latest entries come first. */
export interface OrderLogistics {
  orderLogisticsDtoList: OrderTrackEntry[]
  orderPackageLogisticsDtoInfoList: OrderPackage[]
}

export interface OrderTrackEntry {
  orderStatus: string
  orderTitle: string
  orderDate: string
}

export interface OrderPackage {
  orderPackageNo: string
  orderPackageName: string
  orderDirectDeliveryLogisticsId?: number
  packageList: { orderPackageStatus: string; orderPackageTitle: string; orderPackageDate: string }[]
}

/** How one parcel was sent. */
export interface DirectDeliveryLogisticsInfo {
  id: Id
  sendGoodsWay: CodeOf<SendGoodsWay>
  logisticsCompanyNo: string
  logisticsCompany: string
  logisticsCompanyMobile: string
  /** Photos of the waybill, and of the goods. */
  cmnAnnexLogisticsUrlList: string[]
  cmnAnnexLogisticsGoodsUrlList: string[]
  aliDeliveryDto?: { list: { status: string; time: string }[] }
}

/** Since when orders have been placed. */
export enum OrderDateType {
  threeDays = 3,
  week = 4,
  thirtyDays = 5,
  threeMonths = 6,
  halfYear = 7,
  year = 8,
}

/** What the order list is narrowed down by. Empty fields aren't sent. */
export interface OrderListQuery {
  queryKeyWords?: string
  buyerOrderStatus?: CodeOf<BuyerOrderStatus> | ''
  goodsTitle?: string
  goodsSpuCode?: string
  orderNo?: string
  orderInventedNo?: string
  createTimeStart?: string
  createTimeEnd?: string
  orderDateType?: CodeOf<OrderDateType> | ''
}

/** Names a shop's order. */
export interface OrderKey {
  orderId: number | string
  orderNo: string
}

/** A refund of goods that haven't been shipped, or haven't arrived. */
export interface QuickRefund extends OrderKey {
  aftersalesApplyReason: string
  applyRemark: string
  aftersalesProcessType?: 1
}

/** A goods with the ordered specification, as both were when they were ordered. */
export interface OrderGoodsSnapshot extends Pick<
  GoodsDetail,
  | 'title'
  | 'goodsMainImages'
  | 'brand'
  | 'origin'
  | 'material'
  | 'customParameterList'
  | 'warrantySevenDayFlag'
  | 'warranty'
  | 'sellerId'
  | 'description'
  | 'goodsDetailImages'
> {
  atmosphereFlag: boolean
  mktAtmosphereGoodsDTO: AtmosphereInfo | null
  goodsSku: GoodsSku & { packageCount?: number; packageUnit?: string }
  aftersale: string
  /** The shop's name as it is shown. */
  sellerNo: string
  mainBusiness: string
  serviceTagList: { serviceTagName: string }[]
}

/** What the page of an order is opened with. The state is what the page before has seen. */
export interface OrderQuery {
  orderId: Id
  buyerOrderStatus?: CodeOf<BuyerOrderStatus>
  buyerFamilyFlag?: boolean
  asksForRefund?: boolean
}

/** One order, or several that were paid together. */
export type PaidOrders = { orderNo: string; orderId?: Id } | { orderNumList: string[] }

/** A specification in an order. */
export interface OrderedGoods {
  orderId: Id
  goodsId: number
  goodsSkuId: number
}
