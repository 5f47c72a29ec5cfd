import {
  del,
  get,
  post,
  type ApiResponse,
  type Arriving,
  type Id,
  type ListReply,
  type NoFields,
  type PageQuery,
  type Reply,
} from './entry'
import { login } from './framework'
import { index } from './home'
import { shopcart } from './purchase'
import type { AddressForm, AddressRecord } from './records/address'
import type { HelpArticle, HelpType } from './records/article'
import type { CouponDto, CouponQuery } from './records/coupon'
import type { FootprintGoodsRow } from './records/favourite'
import type { GoodsCardItem } from './records/goods'
import type { GoodsDetail, GoodsStockAndPrice } from './records/goodsDetail'
import type { CartAddLine } from './records/purchaseList'
import type {
  KelboBalance,
  KelboLedgerEntry,
  KelboMonth,
  KelboSource,
  MyVipLevel,
  OrderStatusNum,
  ReferralRecord,
  SignIn,
} from './records/member'
import type { MessageCounts, MessageKind, MessageRecord } from './records/message'
import type { ActivityProcess, ActivityReply, ActivityRule } from './records/promotion'
import type { VipLevel } from './records/vip'

export const bill = {
  /** Order counts by status (me page). */
  getOrderStatusNum: get<Reply<OrderStatusNum | null>>('/order/v1/buyer/order/getOrderStatusNum'),
  /** Kelbo records of a month. */
  getKelboMonthDetail: post<Reply<KelboMonth | null>, { changeMonth: string }, PageQuery>(
    '/market/v1/buyer/kelboDetail/getKelboMonthDetail',
  ),
  /** Kelbo rules page. */
  getBuyerKelboRule: get<Reply<{ kelboRule: string } | null>>('/market/v1/buyer/kelbo/getBuyerKelboRule'),
  /** Add several goods lines to the purchase list at once. */
  shoppingcartbatch: post<ApiResponse, CartAddLine[]>('/order/v1/buyer/shoppingcart/add/batch'),
  /** Add frequently bought goods to the purchase list. */
  shoppingcartOften: post<ApiResponse, CartAddLine>(
    '/order/v1/buyer/shoppingcart/orderGoods/addShoppingCart',
  ),
  /** The buyer's Kelbo balance (KelboBalance). */
  getBuyerKelbo: get<Reply<KelboBalance>>('/market/v1/buyer/kelbo/getBuyerKelbo'),
  /** Kelbo records of the last 30 days. */
  getKelboDetailRecentDay: get<ListReply<KelboLedgerEntry>, PageQuery & { days: number }>(
    '/market/v1/buyer/kelboDetail/getKelboDetailRecentDay/30',
  ),
  /** Browsing records. */
  browseList: get<ListReply<FootprintGoodsRow>, PageQuery>('/goods/v1/buyer/browse/list'),
  /** Delete chosen browsing records. */
  deleteByIds: post<ApiResponse, { ids: Id[] }>('/goods/v1/buyer/browse/deleteByIds'),
  /** Clear all browsing records. */
  clear: del('/goods/v1/buyer/browse/clear'),
  /** The buyer's coupons by state. */
  getBuyerCouponRecord: post<ListReply<CouponDto>, CouponQuery, PageQuery>(
    '/market/v1/buyer/couponRecord/getBuyerCouponRecord',
  ),
  /** Coupon counts by state. */
  getBuyerCouponCount: get<ApiResponse & { all: number; platform: number; local: number }>(
    '/market/v1/buyer/couponRecord/count',
  ),
  /** Help-centre types. */
  getHelpTypes: get<ListReply<HelpType>, PageQuery>('/community/v1/buyer/helpCenter/getHelpTypes'),
  /** Help articles of a type; {0} = type id. */
  getHelps: get<ListReply<HelpArticle>, PageQuery>('/community/v1/buyer/helpCenter/getHelps/{0}'),
  /** The text of a help article, which stands in `msg`; {0} = article id. */
  getHelpContent: get('/community/v1/buyer/helpCenter/getHelpContent/{0}'),
  /** Friends the buyer recommended. */
  getRecommendFriendList: get<ListReply<ReferralRecord>, PageQuery & { kelboSource: KelboSource }>(
    '/account/v1/buyer/systemUser/getRecommendFriendList',
  ),
  /** Send a consulting message to the platform. */
  putGuestbook: post<ApiResponse, { content: string; imageIds: Id[] }>(
    '/message/v1/buyer/feedback/putGuestbook',
  ),
  /** The buyer's delivery addresses. */
  address: get<ListReply<AddressRecord>, PageQuery>('/account/v1/buyer/address/list'),
  /** Add a delivery address. */
  insertAddress: post<ApiResponse, AddressForm>('/account/v1/buyer/address/insertAddress'),
  /** One delivery address; {0} = address id. */
  addressId: get<Reply<AddressRecord>>('/account/v1/buyer/address/{0}'),
  /** Change the registered address. */
  registerAddress: post<ApiResponse, AddressForm>('/account/v1/buyer/address/modify/registerAddress'),
  /** Change a delivery address. */
  updateAddress: post<ApiResponse, AddressForm>('/account/v1/buyer/address/updateAddress'),
  /** A goods by its id, or by its number while the id is an empty text. */
  detail: get<Reply<Arriving<GoodsDetail>>, { goodsId: string | number; spuCode?: string }>(
    '/goods/v1/buyer/goods/goods/detail',
  ),
  /** Whether coupons can be claimed on a goods item; {0} = goods id. */
  goodsDetailCoupon: get<ApiResponse & { show: boolean }>('/market/v1/buyer/coupon/receive/button/{0}'),
  /** Coupons usable on a goods item; {0} = goods id. */
  couponList: get<ListReply<CouponDto>, PageQuery>('/market/v1/buyer/coupon/list/{0}'),
  /** Recommended goods. */
  goods: index.getGoods,
  /** The login profile. */
  getInfo: login.getInfo,
  /** Message counts. */
  getMessageNums: get('/message/v1/common/message/getMessageNums'),
  /** Add goods lines to the purchase list (CartAddLine). */
  shoppingcartAdd: shopcart.addShopCart,
  /** Record a goods view in the browsing records. */
  browseAdd: post<ApiResponse, { goodsId?: Id }>('/goods/v1/buyer/browse'),
  /** Service tags of the buyer. */
  getAllServiceTags: get('/account/v1/buyer/buyer/getAllServiceTags'),
  /** Purchase-progress activities now running. */
  getActivityProcess: index.getActivityProcess,
  /** Rule of a purchase-progress activity; {0} = activity id. */
  getActivityRule: get<Reply<ActivityRule>>('/dataanalysis/v1/buyer/scheduler/activity/rule/{0}'),
  /** The purchase-progress activities of a month, such as "2024-3". */
  getLastMouth: get<Reply<ActivityProcess[] | null>, { dateStr: string }>(
    '/dataanalysis/v1/buyer/scheduler/lastMouth',
  ),
  /** A shop's best-selling goods (query values sellerId and num). */
  collection: get<Reply<GoodsCardItem[]>, { sellerId: string | number; num: string }>(
    '/market/v1/buyer/collection/',
  ),
  /** Stock and price of a goods item's SKUs. */
  getSkuStockAndPrice: get<Reply<Arriving<GoodsStockAndPrice>>, { goodsId: string | number }>(
    '/goods/v1/buyer/goods/getSkuStockAndPrice',
  ),
}

export const me = {
  /** Sign-in days to show. */
  getSignDayShow: get('/account/v1/buyer/signIn/getSignDayShow'),
  /** Sign in for today. */
  addBuyerSign: post<Reply<SignIn>>('/account/v1/buyer/signIn/addBuyerSign'),
  /** Number of days signed in in a row. */
  getAccumulateDayNum: get('/account/v1/buyer/signIn/getAccumulateDayNum'),
  /** Kelbo rule of the sign-in page. */
  getKelboRule: get<Reply<{ kelboContent: string }>>('/market/v1/buyer/kelbo/rule'),
  /** The buyer's Kelbo balance. */
  getBuyerKelbo: bill.getBuyerKelbo,
  /** Set the buyer's avatar to an uploaded picture (annex id and address). */
  updateAvatar: get<ApiResponse & { imgUrl: string }, { annexId: Id; url: string }>(
    '/account/v1/buyer/systemUser/updateAvatar',
  ),
  /** The buyer's purchase-progress activities. */
  activity: get<ApiResponse & ActivityReply>('/dataanalysis/v1/buyer/scheduler/activity/mine'),
  /** Whether the buyer may change the real name now. */
  updateNameValid: get<Reply<boolean>>('/account/v1/buyer/buyer/updateName/valid'),
  /** Change the real name. */
  updateName: post<ApiResponse, { name: string }>('/account/v1/buyer/buyer/updateName'),
  /** The code shown on the buyer's QR code page. */
  visitQrcode: get('/account/v1/manager/amount/getVeryfyCode'),
}

export const vip = {
  /** The buyer's member level. */
  myLevel: get<Reply<MyVipLevel | null>>('/account/v1/buyer/buyer/level'),
  /** Benefits of the member levels. */
  interestsList: get<Reply<VipLevel[] | null>>('/market/v1/buyer/interests/list'),
  /** Member level rules. */
  rule: get<Reply<{ ruleContent: string } | null>>('/account/v1/buyer/buyer/rule'),
}

export const message = {
  /** Message counts by list. */
  getListNums: get('/message/v1/common/message/getListNums'),
  /** Message counts of the message centre. */
  getMsgNums: get<Reply<MessageCounts | null>>('/message/v1/buyer/message/getMsgNums'),
  /** Messages of one kind (system, service, consulting). */
  getList: get<ListReply<MessageRecord>, PageQuery & { type: MessageKind }>(
    '/message/v1/common/message/getList',
  ),
  /** One message. */
  getDetail: get<Reply<MessageRecord>, { type: MessageKind; id: string }>(
    '/message/v1/common/message/getDetail',
  ),
  /** Clear the messages of one kind. */
  clearMessage: del<ApiResponse, NoFields, { type: MessageKind }>('/message/v1/common/message/clear'),
}
