import type { CodeOf } from './codes'
import {
  get,
  post,
  put,
  type ApiResponse,
  type Arriving,
  type Id,
  type ListReply,
  type PageQuery,
  type Reply,
} from './entry'
import type {
  AftersalesApplyGoods,
  AftersalesApplyRequest,
  AftersalesFilter,
  AftersalesGoodsLine,
  AftersalesKey,
  AftersalesOrder,
  AftersalesRecordEntry,
  AftersalesStatus,
  ReturnShipment,
} from './records/aftersales'
import type {
  ConfirmGoodsListQuery,
  ConfirmListLine,
  FreightQuery,
  KelboAfterCoupon,
  KelboDeduction,
  LocalCouponAmounts,
  LocalCouponLine,
} from './records/confirmation'
import type { OftenQuery, OrderOftenGoods, OrderOftenShop } from './records/often'
import type {
  MergedKelboAfterCoupon,
  MergedPayment,
  MergePaymentsPreferentialInfo,
  PayStatus,
} from './records/payment'
import type {
  DirectDeliveryLogisticsInfo,
  OrderDetail,
  OrderGoodsInfo,
  OrderGoodsSnapshot,
  OrderInvented,
  OrderKey,
  OrderListQuery,
  OrderedGoods,
  QuickRefund,
  ShopOrder,
} from './records/order'
import type { RecommendedSpu } from './records/goods'
import type { CartShop } from './records/purchaseList'

export const order = {
  /** Order list: big orders with their shop orders, by status. */
  getBuyerOrderInventedList: post<ListReply<Arriving<OrderInvented>>, OrderListQuery, PageQuery>(
    '/order/v1/buyer/order/getBuyerOrderInventedList',
  ),
  /** One big order of the order list by its number (refresh of one item). */
  getBuyerOrderInventedListByNo: post<Reply<Arriving<OrderInvented> | null>, OrderListQuery>(
    '/order/v1/buyer/order/getBuyerOrderInventedListByNo',
  ),
  /** All orders waiting for payment (merged payment). */
  selectAllWaitPayOrderInvented: post<Reply<Arriving<OrderInvented[]>>, OrderListQuery>(
    '/order/v1/buyer/order/selectAllWaitPayOrderInvented',
  ),
  /** All orders waiting for receipt (batch receipt). */
  selectAllWaitReceiveOrderInvented: post<Reply<Arriving<OrderInvented[]>>, OrderListQuery>(
    '/order/v1/buyer/order/selectAllWaitReceiveOrderInvented',
  ),
  /** Orders by status; {0} = status. */
  orderList: get('/order/v1/buyer/order/list/{0}'),
  /** Goods snapshot of an order line. */
  orderSnapshotdetail: get<Reply<Arriving<OrderGoodsSnapshot> | null>, OrderedGoods>(
    '/goods/v1/buyer/goods/orderSnapshot/detail',
  ),
  /** Order list with filters in the body. */
  orderlistPost: post('/order/v1/buyer/order/list'),
  /** Detail of a shop order; {0} = order id. */
  orderDetail: get<Reply<Arriving<OrderDetail> | null>>('/order/v1/buyer/order/detail/{0}'),
  /** Detail of an order waiting for payment; {0} = order id. */
  waitPayOrderDetail: get<Reply<Arriving<OrderDetail> | null>>(
    '/order/v1/buyer/order/waitPayOrderDetail/{0}',
  ),
  /** Detail of a big order; {0} = big-order id. */
  orderInvented: get<Reply<Arriving<OrderDetail> | null>>('/order/v1/buyer/order/detail/orderInvented/{0}'),
  /** Cancel a shop order. */
  cancelOrder: post<ApiResponse, OrderKey>('/order/v1/buyer/order/cancel'),
  /** Cancel a big order. */
  cancelOrderInvented: post<ApiResponse, { orderInventedNo: string }>(
    '/order/v1/buyer/order/cancel/orderInvented',
  ),
  /** Confirm receipt of an order; {0} = order id. */
  receive: get('/order/v1/buyer/order/confirm/receive/{0}'),
  /** Apply for a refund of an order. */
  refund: post<Reply<{ msg?: string } | null>, QuickRefund>('/order/v1/buyer/order/refund'),
  /** Goods lines of an order; {0} = order id. */
  detailed: get<ListReply<OrderGoodsInfo>>('/order/v1/buyer/order/goods/list/{0}'),
  /** Goods lines of an unpaid order (goods-unpay page). */
  confirmList: post<Reply<ConfirmListLine[] | null>, ConfirmGoodsListQuery>(
    '/order/v1/buyer/order/shoppingcart/goods/list',
  ),
  /** Remind the seller to deliver (order goods page). */
  remindDelivery: get<ApiResponse, { orderId: Id; sellerId?: Id; sellerName?: string }>(
    '/message/v1/common/message/remindDelivery',
  ),
  /** Create an after-sales case. */
  create: post<Reply<{ code: string; msg?: string } | null>, AftersalesApplyRequest>(
    '/order/v1/buyer/aftersales/create',
  ),
  /** After-sales case list. */
  aftersales: post<
    ListReply<AftersalesOrder>,
    AftersalesFilter & { buyerAftersalesOrderStatus: AftersalesStatus | null },
    PageQuery
  >('/order/v1/buyer/aftersales/list'),
  /** Goods of an after-sales case; {0} = case id. */
  aftersalesgoods: get<Reply<AftersalesGoodsLine[] | null>>('/order/v1/buyer/aftersales/goods/list/{0}'),
  /** Detail of an after-sales case; {0} = case id. */
  aftersalesdetail: get<Reply<AftersalesOrder | null>>('/order/v1/buyer/aftersales/detail/{0}'),
  /** Withdraw an after-sales case. */
  aftersalescancel: post<ApiResponse, AftersalesKey>('/order/v1/buyer/aftersales/cancel'),
  /** Confirm an after-sales replenishment. */
  replenishmentconfirm: post('/order/v1/buyer/aftersales/replenishment/confirm'),
  /** Confirm an after-sales repair. */
  repairconfirm: post('/order/v1/buyer/aftersales/repair/confirm'),
  /** Kelbo earned by one order (pay result). */
  queryOrderBean: get<Reply<number>, { orderNo: string; orderId?: Id }>(
    '/market/v1/buyer/kelboDetail/getOrderGetKelboNum',
  ),
  /** Kelbo earned by several orders (merged pay result). */
  queryOrderListBean: post<Reply<number>, string[]>('/market/v1/buyer/kelboDetail/ordersGetKelboNum'),
  /** Remind the seller to ship an order. */
  orderremind: post<ApiResponse, OrderKey>('/order/v1/buyer/order/remind'),
  /** Goods of an order that allow an after-sales application; {0} = order id. */
  allowApplyAftersalesGoods: get<Reply<AftersalesApplyGoods[] | null>>(
    '/order/v1/buyer/order/apply/aftersales/goods/{0}',
  ),
  /** Kelbo deduction for the confirm page. */
  getDeductionAmount: post<
    Reply<Pick<KelboDeduction, 'deductionAmount'>>,
    { buyerOrderAmount: number; deductionNum: number }
  >('/market/v1/buyer/kelbo/getDeductionAmount'),
  /** Put the goods of an order into the purchase list again; {0} = order id. */
  buyAgain: post('/order/v1/buyer/order/buy-again/{0}'),
  /** Resolve a scanned order or code; {0} = the scanned value. */
  scan: get('/order/v1/buyer/order/scan/{0}'),
  /** Number of lines in the purchase list (badges). */
  goodsSkuCount: get<Reply<{ count: number }>>('/order/v1/buyer/shoppingcart/goodsSkuCount'),
  /** Goods of the after-sales replenishment list. */
  afterReplenishment: get<Reply<Partial<CartShop>>, { aftersalesOrderId: number | string }>(
    '/order/v1/buyer/aftersales/goods/afterReplenishment/list',
  ),
  /** Kelbo deduction after a coupon change on the confirm page. */
  getDeductionAmountByChangeCoupon: post<Reply<KelboDeduction>, KelboAfterCoupon>(
    '/market/v1/buyer/kelbo/getDeductionAmountByChangeCoupon',
  ),
  /** Order amounts after a local coupon change. */
  getAmountByLocalCouponChange: post<Reply<Arriving<LocalCouponAmounts>>, LocalCouponLine[]>(
    '/order/v1/buyer/order/getAmountByLocalCouponChange',
  ),
  /** Frequently bought goods. */
  orderGoodsList: post<ListReply<OrderOftenGoods>, OftenQuery, PageQuery>(
    '/dataanalysis/v1/buyer/order/often/orderGoodsList',
  ),
  /** Frequently bought goods whose price dropped. */
  cutPriceOrderGoodsList: post<Reply<OrderOftenGoods[]>, OftenQuery>(
    '/dataanalysis/v1/buyer/order/often/cutPriceOrderGoodsList',
  ),
  /** Shops of frequently bought goods. */
  orderShopList: post<ListReply<OrderOftenShop>, OftenQuery, PageQuery>(
    '/dataanalysis/v1/buyer/order/often/orderShopList',
  ),
  /** Categories of frequently bought goods. */
  orderGoodsCategoryList: get<Reply<{ goodsCategoryOneId: number; goodsCategoryOneName: string }[]>>(
    '/dataanalysis/v1/buyer/order/often/orderGoodsCategoryList',
  ),
  /** Minimum payable amount check. */
  checkFirstPlaceOrderAmount: get<Reply<number>, { orderNoList: string }>(
    '/order/v1/buyer/order/checkPayAmountMin',
  ),
  /** Confirm receipt of several orders. */
  confirmReceiveBatch: post<ApiResponse, Id[]>('/order/v1/buyer/order/confirm/receive/batch'),
  /** Service centre of an order for after-sales; {0} = its id. */
  getActServiceProviderInfo: get('/order/v1/buyer/aftersales/getActServiceProviderInfo/{0}'),
  /** The id of an order's open after-sales case in `msg`, if there is one; {0} = order number. */
  refundApplyCheckForLocal: get('/order/v1/buyer/order/refundApplyCheckForLocal/{0}'),
  /** Add an order's goods to the purchase list; {0} = order id. */
  addShoppingGoodsByOrder: post('/order/v1/buyer/order/addShoppingGoodsByOrder/{0}'),
  /** All shop orders waiting for payment. */
  selectAllWaitPayOrder: post('/order/v1/buyer/order/selectAllWaitPayOrder'),
  /** Discounts of a merged payment. */
  getOrderMergePaymentsPreferentialInfo: post<
    Reply<MergePaymentsPreferentialInfo | null>,
    { paramlist: ShopOrder[] }
  >('/order/v1/buyer/order/getOrderMergePaymentsPreferentialInfo'),
  /** Pay several orders together (merged cashier). */
  mergePaymentsPay: post<Reply<{ payStatus: CodeOf<PayStatus> } | null>, MergedPayment>(
    '/order/v1/buyer/order/mergePaymentsPay',
  ),
  /** Kelbo deduction of a merged payment after a coupon change. */
  deductionAmountByChangeCoupon: post<
    Reply<Pick<KelboDeduction, 'deductionNum' | 'deductionAmount'>>,
    MergedKelboAfterCoupon
  >('/market/v1/buyer/kelbo/mergePay/deductionAmountByChangeCoupon'),
  /** What to order in place of a goods that can't be had any more; nothing for all others. */
  getRecSpuInfo: get<Reply<RecommendedSpu | null>, { goodsId: Id }>('/goods/v1/buyer/goods/getRecSpuInfo'),
  /** Delete an order from the list; {0} = order id. */
  removeByOrderId: put('/order/v1/buyer/order/removeByOrderId/{0}'),
  /** Record timeline of an after-sales case; {0} = case id. */
  getAfterSalesRecord: get<Reply<AftersalesRecordEntry[] | null>>(
    '/order/v1/buyer/aftersales/getOrderAftersalesRecordList/{0}',
  ),
  /** Ask the platform to intervene in an after-sales case. */
  addPlatformIntervention: post<ApiResponse, { orderAfterSalesId: Id; remark: string }>(
    '/order/v1/buyer/order/addPlatformIntervention',
  ),
  /** Logistics of a directly delivered order, one parcel; {0} = delivery id. */
  getOrderDirectDeliveryLogisticsInfoSingle: get<Reply<DirectDeliveryLogisticsInfo | null>>(
    '/order/v1/buyer/order/getOrderDirectDeliveryLogisticsInfoSingle/{0}',
  ),
  /** Logistics of a directly delivered order; {0} = order id. */
  getOrderDirectDeliveryLogisticsInfo: get<Reply<DirectDeliveryLogisticsInfo[] | null>>(
    '/order/v1/buyer/order/getOrderDirectDeliveryLogisticsInfo/{0}',
  ),
  /** Freight by the sellers' freight templates (confirm page). */
  computeTemplateAmount: post<Reply<number>, FreightQuery>(
    '/account/v1/sellermanager/actTemplateFreight/computeTemplateAmount',
  ),
}

export const aftersales = {
  /** Buyer ships goods back for an after-sales case. */
  buyerDeliveryReturnGoods: post<ApiResponse, ReturnShipment>(
    '/order/v1/buyer/aftersales/buyerDeliveryReturnGoods',
  ),
  /** Logistics of the buyer's return shipment; {0} = case id. */
  getOrderAftersalesLogisticsInfoByBuyer: get<Reply<DirectDeliveryLogisticsInfo[] | null>>(
    '/order/v1/buyer/aftersales/getOrderAftersalesLogisticsInfoByBuyer/{0}',
  ),
  /** Logistics of the seller's shipment; {0} = case id. */
  getOrderAftersalesLogisticsInfoBySeller: get<Reply<DirectDeliveryLogisticsInfo[] | null>>(
    '/order/v1/buyer/aftersales/getOrderAftersalesLogisticsInfoBySeller/{0}',
  ),
  /** Buyer signs for exchanged goods. */
  buyerAftersaleExchangeSign: post<ApiResponse, { orderAftersalesNo: string }>(
    '/order/v1/buyer/aftersales/buyerAftersaleExchangeSign',
  ),
}
