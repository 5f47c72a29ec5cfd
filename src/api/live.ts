import {
  get,
  post,
  put,
  type ApiResponse,
  type Id,
  type ListReply,
  type PageQuery,
  type Reply,
} from './entry'
import type { GoodsCardItem } from './records/goods'
import type {
  CouponCheck,
  KelboCheck,
  LiveActivityRow,
  LiveActivityType,
  LiveClaim,
  LiveDevice,
  LiveInProgress,
  LiveMessageToken,
  LiveNow,
  LivePriceUpdate,
  LiveRoomGoods,
  LiveRoomInfo,
  LiveRoomSeller,
  LiveSku,
  RaffleCheck,
} from './records/live'

export const live = {
  /** Live show record with its play address; {0} = activity id. */
  getLivePullUrl: get<Reply<LiveRoomInfo | null>>('/market/v1/buyer/liveActivity/{0}'),
  /** Live shows list (lobby block). */
  liveActivityList: get<ListReply<LiveActivityRow>, PageQuery>('/market/v1/buyer/liveActivity/list'),
  /** Goods of a live show, paged by query values; {0} = activity id. */
  getLiveGoods: get<ListReply<LiveRoomGoods>, PageQuery>('/market/v1/buyer/live/getLiveGoods/{0}'),
  /** Seller of a live show; {0} = activity id. */
  getLiveSeller: get<Reply<LiveRoomSeller>>('/market/v1/buyer/live/getLiveSeller/{0}'),
  /** Goods being explained in a live show; {0} = activity id. */
  explanationGood: get<Reply<{ goods: LiveRoomGoods[] } | null>>(
    '/market/v1/buyer/live/getLiveActivityTopGoods/{0}',
  ),
  /** Token of the live interaction messaging service. */
  getMessageToken: get<Reply<LiveMessageToken>, LiveDevice & { activityId: Id }>(
    '/market/v1/buyer/live/getMessageToken',
  ),
  /** Send a comment in a live show: the JSON text of a `LiveComment`. */
  sendLiveMessage: post<ApiResponse, { activityId: Id; messageData: string }>(
    '/market/v1/buyer/live/sendLiveMessage',
  ),
  /** Send a batch of likes. */
  sendLiveLike: post<ApiResponse, LiveDevice & { activityId: Id; likeCount: number }>(
    '/market/v1/buyer/live/sendLiveLike',
  ),
  /** Watch report of a live show. */
  saveReportData: post<ApiResponse, LiveDevice & { id: Id }>('/market/v1/buyer/liveActivity/saveReportData'),
  /** Status of a live show before entering; {0} = activity id. */
  beforeLiveStatus: get<ApiResponse & LiveNow>('/market/v1/buyer/liveActivity/status/{0}'),
  /** Check whether a live coupon may be claimed; {0} = coupon id. */
  couponpreVerify: get<ApiResponse & CouponCheck>('/market/v1/buyer/liveActivity/coupon/preVerify/{0}'),
  /** Claim a live coupon; {0} = coupon id. */
  coupon: put<ApiResponse & LiveClaim>('/market/v1/buyer/liveActivity/coupon/{0}'),
  /** Check whether live Kelbo may be claimed; {0} = benefit id. */
  kelbopreVerify: get<ApiResponse & KelboCheck>('/market/v1/buyer/liveActivity/kelbo/preVerify/{0}'),
  /** Claim live Kelbo; {0} = benefit id. */
  kelbo: put<ApiResponse & LiveClaim>('/market/v1/buyer/liveActivity/kelbo/{0}'),
  /** Goods of an ended live show; {0} = activity id. */
  getEndGoodsList: get<ListReply<GoodsCardItem>, PageQuery>(
    '/market/v1/buyer/liveActivity/end/goodsList/{0}',
  ),
  /** Live price of a goods item; {0} = goods id, {1} = activity id. */
  getNewPrice: get<Reply<LivePriceUpdate['priceList']>>('/market/v1/buyer/liveActivity/newPrice/{0}/{1}'),
  /** Stock of the explained goods; {0} = activity id. */
  getLiveActivityTopGoodsStock: get<
    Reply<{ goods: { goodsSkuList: Pick<LiveSku, 'skuId' | 'activityStock'>[] }[] } | null>
  >('/market/v1/buyer/live/getLiveActivityTopGoodsStock/{0}'),
  /** Leave a live show. */
  liveActivityLeave: post<ApiResponse, { id: Id }>('/market/v1/buyer/liveActivity/leave'),
  /** Whether a live show is on (home head). */
  haveLive: get<Reply<boolean>>('/market/v1/buyer/liveActivity/haveLive'),
  /** Live show now in progress (home page float window). */
  inProgress: get<LiveInProgress, { activityType: LiveActivityType }>(
    '/market/v1/buyer/liveActivity/in_progress',
  ),
  /** Check whether a live raffle may be joined; {0} = raffle id. */
  rafflepreVerify: get<ApiResponse & RaffleCheck>('/market/v1/buyer/liveActivity/raffle/preVerify/{0}'),
  /** Draw in a live raffle; {0} = raffle id. Any data in the answer is a prize. */
  raffle: put<Reply<unknown>>('/market/v1/buyer/liveActivity/raffle/{0}'),
}
