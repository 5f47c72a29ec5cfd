import type { CodeOf } from '../codes'
import type { Code } from '../entry'
import type { Price } from './goods'
import type { OrderGoodsInfo } from './order'
import type { SellerType } from './seller'

/** "1": refund; "2": return and refund; "3": replenishment; "4": repair; "7": exchange. */
export type AftersalesType = Code

/** "5": under review; "10": being handled; "15": finished; "20": cancelled. */
export type AftersalesStatus = Code

/** What the texts of a case depend on. */
export interface AftersalesKind {
  aftersalesType: AftersalesType
  /** 1: quick refund of an order that hasn't been shipped. */
  aftersalesProcessType: Code
}

/** An after-sales case. */
export interface AftersalesOrder extends AftersalesKind {
  orderAftersalesId: number
  orderAftersalesNo: string
  orderId: number
  orderNo: string
  /** 2: the seller has opened it. */
  aftersalesApplyUserType: Code
  aftersalesApplyReason: string
  /** The buyer's remark; in lists that of the latest operation. */
  applyRemark: string
  applyAmount: string
  returnBeanCount: number
  realRefundAmount: string
  refundType: Code
  buyerAftersalesOrderStatus: AftersalesStatus
  /**
   * "5": to be reviewed; "7": refused; "10": goods to be returned, or being handled; "11": money on its way; "12": goods on their way to the seller;
   * "14": to be received by the seller, or of an exchange by the buyer; "15": finished; "20": cancelled.
   */
  buyerAftersalesOrderStatusDetail: Code
  /** 1: the buyer has asked the platform to intervene. */
  platformIntervention: Code
  /** Milliseconds until the return counts as received. */
  overTime: number
  cancelReason: string
  sellerId: number
  sellerName: string
  sellerType: CodeOf<SellerType>
  /** "1": the case has a record of its operations. */
  newModelSeller: Code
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
  aftersalesOrderGoodsInfoDtoList: AftersalesGoodsLine[]
  /** The pictures of the same lines. */
  orderListGoodsInfoDtoList: Pick<OrderGoodsInfo, 'imageUrl' | 'atmosphereFlag' | 'mktAtmosphereGoodsDTO'>[]
}

export interface AftersalesGoodsLine extends OrderGoodsInfo {
  sellerRealAmount: number
  /** The price in the list of the case's goods. */
  salePrice: number
}

/** A line of an order that a case may be opened for. */
export interface AftersalesApplyGoods {
  goodsId: number
  goodsSkuId: number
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
  orderId: number | string
  orderNo: string
  aftersalesType: AftersalesType
  aftersalesApplyReason: string
  applyRemark: string
  applyAmount: Price
  returnBeanCount: number
  aftersalesGoodsList: {
    goodsId: number
    goodsSkuId: number
    goodsCount: number | string
    applyAmount: Price
  }[]
  annexIdList: number[]
}

/** What happened to a case. The latest entry comes first. */
export interface AftersalesRecordEntry {
  operationAction: string
  operationDetail: string
  createDate: string
  avatar: string
  aftersalesApplyReason: string
  applyRemark: string | null
  cancelReason: string | null
  sellerId: number
}

export interface AftersalesFilter {
  createTimeStart?: string
  createTimeEnd?: string
  aftersalesType?: AftersalesType
  goodsTitle?: string
  goodsSpuCode?: string
  orderNo?: string
  orderAftersalesNo?: string
  serviceProviderName?: string
}

/** Names a case in full. */
export interface AftersalesKey {
  orderId: number
  orderNo: string
  orderAftersalesId: number
  orderAftersalesNo: string
}

/** The parcels in which a buyer returns goods. */
export interface ReturnShipment {
  orderAftersalesId: number
  directDeliveryLogistics: ReturnParcel[]
}

export interface ReturnParcel {
  packageSort: number
  sendGoodsWay: Code
  logisticsCompanyNo: string
  logisticsCompany: string
  /** Photos of the waybill, and of the goods. */
  annexIdForLogisticsList: number[]
  annexIdForGoodsList: number[]
}
