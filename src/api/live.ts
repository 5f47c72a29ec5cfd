import { get, post, put, type Id, type ListReply, type NoFields, type PageQuery, type Reply } from './entry'
import type { LiveActivityType, LiveInProgress } from './records/live'
import type {
  ClientRaffle,
  ClientRafflePrize,
  PrizeDrawResult,
  WinningParticipant,
} from './records/promotion'

export const live = {
  /** Live show record with its play address; {0} = activity id. */
  getLivePullUrl: get('/market/v1/buyer/liveActivity/{0}'),
  /** Live shows list (lobby block). */
  liveActivityList: get('/market/v1/buyer/liveActivity/list'),
  /** Goods of a live show, paged by query values; {0} = activity id. */
  getLiveGoods: get('/market/v1/buyer/live/getLiveGoods/{0}'),
  /** Seller of a live show; {0} = activity id. */
  getLiveSeller: get('/market/v1/buyer/live/getLiveSeller/{0}'),
  /** Goods being explained in a live show; {0} = activity id. */
  explanationGood: get('/market/v1/buyer/live/getLiveActivityTopGoods/{0}'),
  /** Token of the live interaction messaging service. */
  getMessageToken: get('/market/v1/buyer/live/getMessageToken'),
  /** Send a comment in a live show. */
  sendLiveMessage: post('/market/v1/buyer/live/sendLiveMessage'),
  /** Send a batch of likes. */
  sendLiveLike: post('/market/v1/buyer/live/sendLiveLike'),
  /** Watch report of a live show. */
  saveReportData: post('/market/v1/buyer/liveActivity/saveReportData'),
  /** Status of a live show before entering; {0} = activity id. */
  beforeLiveStatus: get('/market/v1/buyer/liveActivity/status/{0}'),
  /** Check whether a live coupon may be claimed; {0} = coupon id. */
  couponpreVerify: get('/market/v1/buyer/liveActivity/coupon/preVerify/{0}'),
  /** Claim a live coupon; {0} = coupon id. */
  coupon: put('/market/v1/buyer/liveActivity/coupon/{0}'),
  /** Check whether live Kelbo may be claimed; {0} = benefit id. */
  kelbopreVerify: get('/market/v1/buyer/liveActivity/kelbo/preVerify/{0}'),
  /** Claim live Kelbo; {0} = benefit id. */
  kelbo: put('/market/v1/buyer/liveActivity/kelbo/{0}'),
  /** Goods of an ended live show; {0} = activity id. */
  getEndGoodsList: get('/market/v1/buyer/liveActivity/end/goodsList/{0}'),
  /** Live price of a goods item; {0} = goods id, {1} = activity id. */
  getNewPrice: get('/market/v1/buyer/liveActivity/newPrice/{0}/{1}'),
  /** Stock of the explained goods; {0} = activity id. */
  getLiveActivityTopGoodsStock: get('/market/v1/buyer/live/getLiveActivityTopGoodsStock/{0}'),
  /** Leave a live show. */
  liveActivityLeave: post('/market/v1/buyer/liveActivity/leave'),
  /** Whether a live show is on (home head). */
  haveLive: get<Reply<boolean>>('/market/v1/buyer/liveActivity/haveLive'),
  /** Live show now in progress (home page float window). */
  inProgress: get<LiveInProgress, { activityType: LiveActivityType }>(
    '/market/v1/buyer/liveActivity/in_progress',
  ),
  /** Check whether a live raffle may be joined; {0} = raffle id. */
  rafflepreVerify: get('/market/v1/buyer/liveActivity/raffle/preVerify/{0}'),
  /** Join a live raffle; {0} = raffle id. */
  raffle: put('/market/v1/buyer/liveActivity/raffle/{0}'),
}

/** These lists come in the `data` of their reply. */
type ListInData<Row> = Reply<Pick<ListReply<Row>, 'rows' | 'size' | 'lastPage'>>

export const raffle = {
  /** Open raffles of the service centre. */
  getClientRaffleUnClosedList: post<ListInData<ClientRaffle>, NoFields, PageQuery>(
    '/dataanalysis/v1/buyer/mktClientRaffleParticipant/getClientRaffleUnClosedList',
  ),
  /** Draw in a service-centre raffle. */
  prizeDraw: post<Reply<PrizeDrawResult | null>, { clientRaffleId: Id }>(
    '/market/v1/buyer/mktClientRaffleParticipant/prizeDraw',
  ),
  /** Raffles that began in a month ("2026-05") and have closed. */
  getClientRaffleClosedList: post<ListInData<ClientRaffle>, { raffleBeginDateMonth: string }, PageQuery>(
    '/dataanalysis/v1/buyer/mktClientRaffleParticipant/getClientRaffleClosedList',
  ),
  /** Prize pool of a raffle. */
  getClientRafflePrizeList: post<ListInData<ClientRafflePrize>, { raffleId: Id }, PageQuery>(
    '/dataanalysis/v1/buyer/mktClientRaffleParticipant/getClientRafflePrizeList',
  ),
  /** Detail of a raffle. */
  getClientRaffleDetail: post<Reply<ClientRaffle | null>, { id: Id }>(
    '/dataanalysis/v1/buyer/mktClientRaffleParticipant/getClientRaffleDetail',
  ),
  /** Winners of a raffle. */
  getWinningParticipantList: post<ListInData<WinningParticipant>, { clientRaffleId: Id }, PageQuery>(
    '/dataanalysis/v1/buyer/mktClientRaffleParticipant/getWinningParticipantList',
  ),
}
