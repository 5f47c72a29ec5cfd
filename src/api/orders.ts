import { get, post, put, type ApiResponse, type ListReply, type PageQuery, type Reply } from './entry'
import type {
  ConfirmCheck,
  ConfirmGoodsListQuery,
  ConfirmItem,
  ConfirmListLine,
  ConfirmOrderData,
  CreatedOrder,
  FreightQuery,
  KelboAfterCoupon,
  KelboDeduction,
  LocalCouponAmounts,
  LocalCouponLine,
} from './records/confirmation'
import type { StockOutInfo } from './records/goodsDetail'
import type { CartAddLine, CartDeletion, CartEdit, CartReselection, CartShop } from './records/purchaseList'

export const shopcart = {
  /** Add one specification to the purchase list. */
  addShopCart: post<ApiResponse, CartAddLine>('/order/v1/buyer/shoppingcart/add'),
  /** Purchase list by shop, goods and SKU (the list page). Its pages count from 0. */
  shoppingcartList: get<ListReply<CartShop>, PageQuery & { words: string }>(
    '/order/v1/buyer/shoppingcart/list2',
  ),
  /** The whole purchase list (all lines, for selection and totals). */
  shoppingcartAllList: get<Reply<CartShop[]>>('/order/v1/buyer/shoppingcart/list'),
  /** Confirm-page data for purchase-list lines. */
  confirm: post<Reply<ConfirmOrderData>, ConfirmItem[]>('/order/v1/buyer/order/confirm'),
  /** Confirm-page data for buy-now items. */
  buynow: post<Reply<ConfirmOrderData>, ConfirmItem[]>('/order/v1/buyer/order/create/buynow'),
  /** Create the orders of the confirm page (submit). */
  shoppingcart: post<Reply<CreatedOrder>, ConfirmOrderData>('/order/v1/buyer/order/create/shoppingcart'),
  /** Goods of a confirm record; {0} = its id. */
  goodsList: get('/order/v1/buyer/order/confirm/goods/list/{0}'),
  /** Remove purchase-list lines. */
  buyerShoppingcart: put<ApiResponse, CartDeletion>('/order/v1/buyer/shoppingcart'),
  /** Change a purchase-list line (quantity, SKU). */
  shoppingcartEdit: post<ApiResponse, CartEdit>('/order/v1/buyer/shoppingcart/edit'),
  /** Put other specifications in the place of a purchase-list line. */
  remarkShoppingCart: post<ApiResponse, CartReselection>(
    '/order/v1/buyer/shoppingcart/shoppingCart/remarkShoppingCart',
  ),
  /** Check the purchase-list lines of the confirm page for goods no longer on offer (then carries the confirm data itself). */
  checkConfirm: post<Reply<ConfirmCheck>, ConfirmItem[]>('/order/v1/buyer/order/checkConfirm'),
  /** Report goods that are out of stock (stock-out request). */
  replenishment: post<ApiResponse, { messageStockOutInfosList: StockOutInfo[]; isGift: 0 | 1 }>(
    '/goods/v1/buyer/goods/message/saveStockOutOfGood',
  ),
}

export const order = {
  /** Order list: big orders with their shop orders, by status. */
  getBuyerOrderInventedList: post('/order/v1/buyer/order/getBuyerOrderInventedList'),
  /** One big order of the order list by its number (refresh of one item). */
  getBuyerOrderInventedListByNo: post('/order/v1/buyer/order/getBuyerOrderInventedListByNo'),
  /** All orders waiting for payment (merged payment). */
  selectAllWaitPayOrderInvented: post('/order/v1/buyer/order/selectAllWaitPayOrderInvented'),
  /** All orders waiting for receipt (batch receipt). */
  selectAllWaitReceiveOrderInvented: post('/order/v1/buyer/order/selectAllWaitReceiveOrderInvented'),
  /** Orders by status; {0} = status. */
  orderList: get('/order/v1/buyer/order/list/{0}'),
  /** Goods snapshot of an order line. */
  orderSnapshotdetail: get('/goods/v1/buyer/goods/orderSnapshot/detail'),
  /** Order list with filters in the body. */
  orderlistPost: post('/order/v1/buyer/order/list'),
  /** Detail of a shop order; {0} = order id. */
  orderDetail: get('/order/v1/buyer/order/detail/{0}'),
  /** Detail of an order waiting for payment; {0} = order id. */
  waitPayOrderDetail: get('/order/v1/buyer/order/waitPayOrderDetail/{0}'),
  /** Detail of a big order; {0} = big-order id. */
  orderInvented: get('/order/v1/buyer/order/detail/orderInvented/{0}'),
  /** Cancel a shop order. */
  cancelOrder: post('/order/v1/buyer/order/cancel'),
  /** Cancel a big order. */
  cancelOrderInvented: post('/order/v1/buyer/order/cancel/orderInvented'),
  /** Confirm receipt of an order; {0} = order id. */
  receive: get('/order/v1/buyer/order/confirm/receive/{0}'),
  /** Apply for a refund of an order. */
  refund: post('/order/v1/buyer/order/refund'),
  /** Goods lines of an order; {0} = order id. */
  detailed: get('/order/v1/buyer/order/goods/list/{0}'),
  /** Goods lines of an unpaid order (goods-unpay page). */
  confirmList: post<Reply<ConfirmListLine[]>, ConfirmGoodsListQuery>(
    '/order/v1/buyer/order/shoppingcart/goods/list',
  ),
  /** Remind the seller to deliver (order goods page). */
  remindDelivery: get('/message/v1/common/message/remindDelivery'),
  /** Create an after-sales case. */
  create: post('/order/v1/buyer/aftersales/create'),
  /** After-sales case list. */
  aftersales: post('/order/v1/buyer/aftersales/list'),
  /** Goods of an after-sales case; {0} = case id. */
  aftersalesgoods: get('/order/v1/buyer/aftersales/goods/list/{0}'),
  /** Detail of an after-sales case; {0} = case id. */
  aftersalesdetail: get('/order/v1/buyer/aftersales/detail/{0}'),
  /** Withdraw an after-sales case. */
  aftersalescancel: post('/order/v1/buyer/aftersales/cancel'),
  /** Confirm an after-sales replenishment. */
  replenishmentconfirm: post('/order/v1/buyer/aftersales/replenishment/confirm'),
  /** Confirm an after-sales repair. */
  repairconfirm: post('/order/v1/buyer/aftersales/repair/confirm'),
  /** Kelbo earned by one order (pay result). */
  queryOrderBean: get('/market/v1/buyer/kelboDetail/getOrderGetKelboNum'),
  /** Kelbo earned by several orders (merged pay result). */
  queryOrderListBean: post('/market/v1/buyer/kelboDetail/ordersGetKelboNum'),
  /** Remind the seller to ship an order. */
  orderremind: post('/order/v1/buyer/order/remind'),
  /** Goods of an order that allow an after-sales application; {0} = order id. */
  allowApplyAftersalesGoods: get('/order/v1/buyer/order/apply/aftersales/goods/{0}'),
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
  afterReplenishment: get('/order/v1/buyer/aftersales/goods/afterReplenishment/list'),
  /** Kelbo deduction after a coupon change on the confirm page. */
  getDeductionAmountByChangeCoupon: post<Reply<KelboDeduction>, KelboAfterCoupon>(
    '/market/v1/buyer/kelbo/getDeductionAmountByChangeCoupon',
  ),
  /** Order amounts after a local coupon change. */
  getAmountByLocalCouponChange: post<Reply<LocalCouponAmounts>, LocalCouponLine[]>(
    '/order/v1/buyer/order/getAmountByLocalCouponChange',
  ),
  /** Frequently bought goods. */
  orderGoodsList: post('/dataanalysis/v1/buyer/order/often/orderGoodsList'),
  /** Frequently bought goods whose price dropped. */
  cutPriceOrderGoodsList: post('/dataanalysis/v1/buyer/order/often/cutPriceOrderGoodsList'),
  /** Shops of frequently bought goods. */
  orderShopList: post('/dataanalysis/v1/buyer/order/often/orderShopList'),
  /** Categories of frequently bought goods. */
  orderGoodsCategoryList: get('/dataanalysis/v1/buyer/order/often/orderGoodsCategoryList'),
  /** Minimum payable amount check. */
  checkFirstPlaceOrderAmount: get('/order/v1/buyer/order/checkPayAmountMin'),
  /** Confirm receipt of several orders. */
  confirmReceiveBatch: post('/order/v1/buyer/order/confirm/receive/batch'),
  /** Service centre of an order for after-sales; {0} = order id. */
  getActServiceProviderInfo: get('/order/v1/buyer/aftersales/getActServiceProviderInfo/{0}'),
  /** Whether a local order may be refunded; {0} = order id. */
  refundApplyCheckForLocal: get('/order/v1/buyer/order/refundApplyCheckForLocal/{0}'),
  /** Add an order's goods to the purchase list; {0} = order id. */
  addShoppingGoodsByOrder: post('/order/v1/buyer/order/addShoppingGoodsByOrder/{0}'),
  /** All shop orders waiting for payment. */
  selectAllWaitPayOrder: post('/order/v1/buyer/order/selectAllWaitPayOrder'),
  /** Discounts of a merged payment. */
  getOrderMergePaymentsPreferentialInfo: post('/order/v1/buyer/order/getOrderMergePaymentsPreferentialInfo'),
  /** Pay several orders together (merged cashier). */
  mergePaymentsPay: post('/order/v1/buyer/order/mergePaymentsPay'),
  /** Kelbo deduction of a merged payment after a coupon change. */
  deductionAmountByChangeCoupon: post('/market/v1/buyer/kelbo/mergePay/deductionAmountByChangeCoupon'),
  /** A similar goods item to recommend for an order's goods item (order detail). */
  getRecSpuInfo: get('/goods/v1/buyer/goods/getRecSpuInfo'),
  /** Delete an order from the list; {0} = order id. */
  removeByOrderId: put('/order/v1/buyer/order/removeByOrderId/{0}'),
  /** Record timeline of an after-sales case; {0} = case id. */
  getAfterSalesRecord: get('/order/v1/buyer/aftersales/getOrderAftersalesRecordList/{0}'),
  /** Ask the platform to intervene in an after-sales case. */
  addPlatformIntervention: post('/order/v1/buyer/order/addPlatformIntervention'),
  /** Logistics of a directly delivered order, one parcel; {0} = order id. */
  getOrderDirectDeliveryLogisticsInfoSingle: get(
    '/order/v1/buyer/order/getOrderDirectDeliveryLogisticsInfoSingle/{0}',
  ),
  /** Logistics of a directly delivered order; {0} = order id. */
  getOrderDirectDeliveryLogisticsInfo: get('/order/v1/buyer/order/getOrderDirectDeliveryLogisticsInfo/{0}'),
  /** Freight by the sellers' freight templates (confirm page). */
  computeTemplateAmount: post<Reply<number>, FreightQuery>(
    '/account/v1/sellermanager/actTemplateFreight/computeTemplateAmount',
  ),
}

export const aftersales = {
  /** Buyer ships goods back for an after-sales case. */
  buyerDeliveryReturnGoods: post('/order/v1/buyer/aftersales/buyerDeliveryReturnGoods'),
  /** Logistics of the buyer's return shipment; {0} = case id. */
  getOrderAftersalesLogisticsInfoByBuyer: get(
    '/order/v1/buyer/aftersales/getOrderAftersalesLogisticsInfoByBuyer/{0}',
  ),
  /** Logistics of the seller's shipment; {0} = case id. */
  getOrderAftersalesLogisticsInfoBySeller: get(
    '/order/v1/buyer/aftersales/getOrderAftersalesLogisticsInfoBySeller/{0}',
  ),
  /** Buyer signs for exchanged goods. */
  buyerAftersaleExchangeSign: post('/order/v1/buyer/aftersales/buyerAftersaleExchangeSign'),
}

export const payment = {
  /** Start a WeChat mini-program payment of one order. */
  createWxOrder: post('/finance/v1/payment/ums/saveWechatInfo'),
  /** Start a WeChat mini-program payment of several orders. */
  createWxOrderMerge: post('/finance/v1/payment/ums/saveWechatInfoOrderList'),
  /** Start an Alipay mini-program payment of one order. */
  alipay: post('/finance/v1/payment/ums/alipay'),
  /** Start an Alipay mini-program payment of several orders. */
  alipayMerge: post('/finance/v1/payment/ums/alipayOrderList'),
  /** Remaining payment time of an order; {0} = order number. */
  timer: get('/finance/v1/buyer/payment/getPayRemainingInfo/{0}'),
  /** Remaining payment time of several orders. */
  timerMerge: post('/finance/v1/buyer/payment/getPayRemainingInfoOrderList'),
  /** Payment status of a payment serial number. */
  query: post('/finance/v1/payment/ums/getInfo'),
}

export const beans = {
  /** Kelbo deduction and purchase rule. */
  rate: get('/market/v1/buyer/kelbo/getDeductionRule'),
}
