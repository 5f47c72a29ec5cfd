import type { CodeOf } from './codes'
import {
  get,
  post,
  put,
  type ApiResponse,
  type Arriving,
  type ListReply,
  type PageQuery,
  type Reply,
} from './entry'
import type { ConfirmCheck, ConfirmItem, ConfirmOrderData, CreatedOrder } from './records/confirmation'
import type { StockOutInfo } from './records/goodsDetail'
import type {
  AlipayPayment,
  MergedPaymentRequest,
  PaymentBizType,
  PaymentRequest,
  PayRemainingInfo,
  WechatPayment,
} from './records/payment'
import type { CartAddLine, CartDeletion, CartEdit, CartReselection, CartShop } from './records/purchaseList'

export const shopcart = {
  /** Add one specification to the purchase list. */
  addShopCart: post<ApiResponse, CartAddLine>('/order/v1/buyer/shoppingcart/add'),
  /** Purchase list by shop, goods and SKU (the list page). Its pages count from 0. */
  shoppingcartList: get<ListReply<Arriving<CartShop>>, PageQuery & { words: string }>(
    '/order/v1/buyer/shoppingcart/list2',
  ),
  /** The whole purchase list (all lines, for selection and totals). */
  shoppingcartAllList: get<Reply<Arriving<CartShop[]>>>('/order/v1/buyer/shoppingcart/list'),
  /** Confirm-page data for purchase-list lines. */
  confirm: post<Reply<Arriving<ConfirmOrderData> | null>, ConfirmItem[]>('/order/v1/buyer/order/confirm'),
  /** Confirm-page data for buy-now items. */
  buynow: post<Reply<Arriving<ConfirmOrderData> | null>, ConfirmItem[]>(
    '/order/v1/buyer/order/create/buynow',
  ),
  /** Create the orders of the confirm page (submit). */
  shoppingcart: post<Reply<CreatedOrder | null>, ConfirmOrderData>(
    '/order/v1/buyer/order/create/shoppingcart',
  ),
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
  checkConfirm: post<Reply<ConfirmCheck | null>, ConfirmItem[]>('/order/v1/buyer/order/checkConfirm'),
  /** Report goods that are out of stock (stock-out request). */
  replenishment: post<ApiResponse, { messageStockOutInfosList: StockOutInfo[]; isGift: 0 | 1 }>(
    '/goods/v1/buyer/goods/message/saveStockOutOfGood',
  ),
}

export const payment = {
  /** Start a WeChat mini-program payment of one order. */
  createWxOrder: post<Reply<WechatPayment>, PaymentRequest>('/finance/v1/payment/ums/saveWechatInfo'),
  /** Start a WeChat mini-program payment of several orders. */
  createWxOrderMerge: post<Reply<WechatPayment>, MergedPaymentRequest>(
    '/finance/v1/payment/ums/saveWechatInfoOrderList',
  ),
  /** Start an Alipay mini-program payment of one order. */
  alipay: post<Reply<AlipayPayment>, PaymentRequest>('/finance/v1/payment/ums/alipay'),
  /** Start an Alipay mini-program payment of several orders. */
  alipayMerge: post<Reply<AlipayPayment>, MergedPaymentRequest>('/finance/v1/payment/ums/alipayOrderList'),
  /** Remaining payment time of an order; {0} = order number. */
  timer: get<Reply<PayRemainingInfo>>('/finance/v1/buyer/payment/getPayRemainingInfo/{0}'),
  /** Remaining payment time of several orders. */
  timerMerge: post<Reply<PayRemainingInfo>, { orderNumList: string[] }>(
    '/finance/v1/buyer/payment/getPayRemainingInfoOrderList',
  ),
  /** The outcome of a payment; "success" when it is paid. */
  query: post<Reply<{ payStatus: string }>, { paySerialNum: string; type: CodeOf<PaymentBizType> }>(
    '/finance/v1/payment/ums/getInfo',
  ),
}

export const beans = {
  /** How many Kelbo a yuan buys. */
  rate: get<Reply<number>>('/market/v1/buyer/kelbo/getDeductionRule'),
}
