import { get, post, type Reply } from './entry'
import type { SecondhandGoodsDetail } from './records/secondhandDetail'

/** The seller side of second-hand orders. These calls have no namespace: their keys are the bare names. */
export const sellerOrders = {
  /** Sold orders of the seller, by state. */
  getSecSalesOrderList: post('/secondhand/v1/buyer/secondhandSalesOrder/getSecSalesOrderList'),
  /** Change the price of a sold order before payment. */
  changeOrderAmount: post('/secondhand/v1/buyer/secondhandSalesOrder/changeOrderAmount'),
  /** Detail of a sold order; {0} = order id. */
  getOrderDetail: get('/secondhand/v1/buyer/secondhandSalesOrder/getSecOrderDetailInfo/{0}'),
  /** Logistics of a sold order; {0} = order id. */
  getOrderLogisticsInfo: get('/secondhand/v1/buyer/secondhandSalesOrder/getOrderLogisticsInfo/{0}'),
  /** Close a sold order; {0} = order id. */
  closeOrder: post('/secondhand/v1/buyer/secondhandSalesOrder/closeOrder/{0}'),
  /** Delete a sold order; {0} = order id. */
  delOrder: post('/secondhand/v1/buyer/secondhandSalesOrder/delOrder/{0}'),
  /** Ship a sold order with its logistics record. */
  deliveryOrder: post('/secondhand/v1/buyer/secondhandSalesOrder/deliveryOrderUploadLogistics'),
  /** Second-hand goods detail; {0} = goods id. */
  getGoodsDetail: get<Reply<SecondhandGoodsDetail>>(
    '/secondhand/v1/goods/secondhandGoodsInfoView/getViewGoodsInfoDetail/{0}',
  ),
}
