import { get, post, type ApiResponse, type Id, type ListReply, type PageQuery, type Reply } from './entry'
import type { SecondhandGoodsDetail } from './records/secondhandDetail'
import type {
  SecondhandLogistics,
  SecondhandOrder,
  SecondhandOrderFilter,
  SecondhandShipment,
} from './records/secondhandOrder'

/** The seller side of second-hand orders. These calls have no namespace: their keys are the bare names. */
export const sellerOrders = {
  /** Sold orders of the seller, by state. */
  getSecSalesOrderList: post<ListReply<SecondhandOrder>, SecondhandOrderFilter, PageQuery>(
    '/secondhand/v1/buyer/secondhandSalesOrder/getSecSalesOrderList',
  ),
  /** Change the price of a sold order before payment. */
  changeOrderAmount: post<ApiResponse, { orderId: Id; orderRealAmount: string }>(
    '/secondhand/v1/buyer/secondhandSalesOrder/changeOrderAmount',
  ),
  /** Detail of a sold order; {0} = order id. */
  getOrderDetail: get<Reply<SecondhandOrder>>(
    '/secondhand/v1/buyer/secondhandSalesOrder/getSecOrderDetailInfo/{0}',
  ),
  /** Logistics of a sold order; {0} = order id. */
  getOrderLogisticsInfo: get<Reply<SecondhandLogistics>>(
    '/secondhand/v1/buyer/secondhandSalesOrder/getOrderLogisticsInfo/{0}',
  ),
  /** Close a sold order; {0} = order id. */
  closeOrder: post('/secondhand/v1/buyer/secondhandSalesOrder/closeOrder/{0}'),
  /** Delete a sold order; {0} = order id. */
  delOrder: post('/secondhand/v1/buyer/secondhandSalesOrder/delOrder/{0}'),
  /** Ship a sold order with its logistics record. */
  deliveryOrder: post<ApiResponse, SecondhandShipment>(
    '/secondhand/v1/buyer/secondhandSalesOrder/deliveryOrderUploadLogistics',
  ),
  /** Second-hand goods detail; {0} = goods id. */
  getGoodsDetail: get<Reply<SecondhandGoodsDetail>>(
    '/secondhand/v1/goods/secondhandGoodsInfoView/getViewGoodsInfoDetail/{0}',
  ),
}
