import type { CodeOf, Flag } from '../codes'
import type { Id } from '../entry'
import type { Price } from './goods'
import type { OrderGoodsInfo, SendGoodsWay } from './order'
import type { SellerType } from './seller'

export enum AftersalesType {
  refund = 1,
  /** The goods go back before the money does. */
  return = 2,
  replenishment = 3,
  repair = 4,
  exchange = 7,
}

export enum AftersalesStatus {
  underReview = 5,
  beingHandled = 10,
  finished = 15,
  cancelled = 20,
}

/** The same in more detail. */
export enum AftersalesStage {
  underReview = 5,
  refused = 7,
  /** The buyer has to return goods; of other cases, the seller has to do something. */
  beingHandled = 10,
  moneyOnItsWay = 11,
  /** Goods are on their way to the seller, */
  returned = 12,
  /** and have to be received: by the seller, or in exchange by the buyer. */
  toBeReceived = 14,
  finished = 15,
  cancelled = 20,
}

export enum ApplyUserType {
  buyer = 1,
  seller = 2,
}

/** What the texts of a case depend on. */
export interface AftersalesKind {
  aftersalesType: CodeOf<AftersalesType>
  /** A quick refund of an order that hasn't been shipped. */
  aftersalesProcessType: Flag
}

/** An after-sales case. */
export interface AftersalesOrder extends AftersalesKind {
  orderAftersalesId: Id
  orderAftersalesNo: string
  orderId: Id
  orderNo: string
  /** Who has opened it. */
  aftersalesApplyUserType: CodeOf<ApplyUserType>
  aftersalesApplyReason: string
  /** The buyer's remark; in lists that of the latest operation. */
  applyRemark: string
  applyAmount: string
  returnBeanCount: number
  realRefundAmount: string
  /** A code of the dictionary "refund_type". */
  refundType: string | number
  buyerAftersalesOrderStatus: CodeOf<AftersalesStatus>
  buyerAftersalesOrderStatusDetail: CodeOf<AftersalesStage>
  /** The buyer has asked the platform to intervene. */
  platformIntervention: Flag
  /** Milliseconds until the return counts as received. */
  overTime: number
  cancelReason: string
  sellerId: Id
  sellerName: string
  sellerType: CodeOf<SellerType>
  /** The case has a record of its operations. */
  newModelSeller: Flag
  /** Show where goods are to be returned to. */
  showSellerInfo: boolean
  sellerRealName: string
  sellerMobile: string
  sellerAddress: string
  createDate: string
  /** The time of the refund. */
  platformCheckDate: string
  refundPayMode: string
  buyerReturnDate: string
  sellerDeliverDate: string
  orderCreatedDate: string
  payDate: string
  buyerFamilyFlag: boolean
  buyerFamilySort?: number
  /** The latest operation; in lists only. */
  operationDetail?: string
  goodsCount: number
  aftersalesOrderGoodsInfoDtoList?: AftersalesGoodsLine[] | null
  /** The pictures of the same lines. */
  orderListGoodsInfoDtoList?:
    Pick<OrderGoodsInfo, 'imageUrl' | 'atmosphereFlag' | 'mktAtmosphereGoodsDTO'>[] | null
}

export interface AftersalesGoodsLine extends OrderGoodsInfo {
  sellerRealAmount: number
  /** The price in the list of the case's goods. */
  salePrice: number
}

/** A line of an order that a case may be opened for. */
export interface AftersalesApplyGoods {
  goodsId: Id
  goodsSkuId: Id
  goodsTitle: string
  imageUrl: string
  skuName: string
  goodsSpuCode: string
  goodsSkuCode: string
  saleUnit: string
  /** What was paid for a unit, and for all. */
  buyerRealPrice: number
  buyerRealAmount: number
  goodsCount: number
  /** Units that may still be claimed. */
  afterSalesAbleCount: number
  isAllowApply: boolean
  buyerMaxRefundableAmount: number
  /** Kelbo spent on the line. */
  useBeanCountAverage: number
  buyerMaxReturnBeanCount: number
}

/** Opens a case. */
export interface AftersalesApplyRequest {
  orderId: Id
  orderNo: string
  aftersalesType: CodeOf<AftersalesType>
  aftersalesApplyReason: string
  applyRemark: string
  applyAmount: Price
  returnBeanCount: number
  aftersalesGoodsList: {
    goodsId: Id
    goodsSkuId: Id
    goodsCount: number | string
    applyAmount: Price
  }[]
  annexIdList: number[]
}

/** What happened to a case. The latest entry comes first. */
export interface AftersalesRecordEntry {
  operationAction?: string | null
  operationDetail: string
  createDate: string
  avatar: string
  aftersalesApplyReason: string | null
  applyRemark: string | null
  cancelReason: string | null
  sellerId: Id
}

export interface AftersalesFilter {
  createTimeStart?: string
  createTimeEnd?: string
  aftersalesType?: CodeOf<AftersalesType> | ''
  goodsTitle?: string
  goodsSpuCode?: string
  orderNo?: string
  orderAftersalesNo?: string
  serviceProviderName?: string
}

/** Names a case in full. */
export interface AftersalesKey {
  orderId: Id
  orderNo: string
  orderAftersalesId: Id
  orderAftersalesNo: string
}

/** The parcels in which a buyer returns goods. */
export interface ReturnShipment {
  orderAftersalesId: Id
  directDeliveryLogistics: ReturnParcel[]
}

export interface ReturnParcel {
  packageSort: number
  sendGoodsWay: CodeOf<SendGoodsWay>
  logisticsCompanyNo: string
  logisticsCompany: string
  /** Photos of the waybill, and of the goods. */
  annexIdForLogisticsList: number[]
  annexIdForGoodsList: number[]
}
