import type { CodeOf } from './codes'
import { type ApiResponse, get, type Id, type ListReply, type PageQuery, post, type Reply } from './entry'
import { index } from './home'
import type { AttestationStatus } from './records/account'
import type { Agreement } from './records/agreement'
import type { BusinessTip } from './records/article'
import type { AttestationForm, AttestationInfo } from './records/attestation'
import type { BuyerArchiveInfo, FamilyBinding, FamilyBindRecord } from './records/family'
import type { FavouriteCategoryBucket, FavouriteDateBucket, FollowedShopRow } from './records/favourite'
import type { LotteryBoard, LotteryRecord, LotteryWinner } from './records/promotion'
import type { LoginRecord, LoginSearch, NewPassword } from './records/security'

export const attestation = {
  /** Submit the buyer attestation; the reply is the buyer's new status. */
  authenticationByActBuyer: post<Reply<CodeOf<AttestationStatus>>, AttestationForm>(
    '/account/v1/buyer/buyer/authenticationByActBuyer',
  ),
  /** The buyer's attestation record and status (authenticationStatus). */
  actBuyerByAuthenticationInfo: get<Reply<AttestationInfo | null>>(
    '/account/v1/buyer/buyer/actBuyerByAuthenticationInfo',
  ),
}

export const system = {
  /** Send feedback. */
  putFeedback: post<ApiResponse, { content: string }>('/message/v1/common/feedback/putFeedback'),
  /** User agreement text. */
  getUserAgreement: get<Reply<Agreement>>('/community/v1/agreement/getAgreement', { auth: false }),
  /** Privacy agreement text. */
  getPrivacyAgreement: get<Reply<Agreement>>('/community/v1/agreement/getPrivacyAgreement', { auth: false }),
  /** Login records of the current user, paged and filtered by status and time (security page). */
  currentUser: get<ListReply<LoginRecord>, PageQuery & LoginSearch>('/account/logininfor/currentUser/list'),
  /** Change the password. */
  updatePwd: post<ApiResponse, NewPassword>('/account/v1/common/systemUser/updatePwd'),
  /** Winners of the Kelbo grid lottery. */
  getWinRaffleRecord: get<Reply<LotteryWinner[] | null>>('/market/v1/buyer/raffle/getWinRaffleRecord'),
  /** Draw in the Kelbo grid lottery. The reply tells the place of the prize, counted from 1. */
  lottery: post<Reply<{ raffleLocation: number | string }>>('/market/v1/buyer/raffle/lottery'),
  /** Business tips list. */
  getBSs: get<ListReply<BusinessTip>, PageQuery>('/market/v1/sense/getBSs'),
  /** One business tip; {0} = tip id. */
  getBSsId: get<Reply<BusinessTip>>('/market/v1/sense/getBS/{0}'),
  /** Lottery list. */
  getRaffleList: get('/market/v1/buyer/raffle/getRaffleList'),
  /** Prizes of the Kelbo grid lottery. */
  raffleList: get<Reply<LotteryBoard | null>>('/market/v1/buyer/raffle/raffleList'),
  /** The buyer's lottery records. */
  getRaffleRecord: get<ListReply<LotteryRecord>, PageQuery>('/market/v1/buyer/raffle/getRaffleRecord'),
  /** Submit the buyer attestation. */
  authenticationByActBuyer: attestation.authenticationByActBuyer,
  /** Favourite goods by condition. */
  getListByCondition: index.getListByCondition,
  /** Delete chosen favourite goods. */
  deleteByIds: post<ApiResponse, { ids: Id[] }>('/goods/v1/buyer/favorite/deleteByIds'),
  /** Followed shops, all. */
  mySellerCollectionAll: get<ListReply<FollowedShopRow>, PageQuery>(
    '/account/v1/buyer/collection/mySellerCollectionAll',
  ),
  /** Followed shops with new goods. */
  mySellerCollectionNew: get<ListReply<FollowedShopRow>, PageQuery>(
    '/account/v1/buyer/collection/mySellerCollectionNew',
  ),
  /** Followed shops with activities. */
  mySellerCollectionActivity: get<ListReply<FollowedShopRow>, PageQuery>(
    '/account/v1/buyer/collection/mySellerCollectionActivity',
  ),
  /** Favourite-goods counts by date. */
  getNumByDate: get<Reply<FavouriteDateBucket[] | null>>('/goods/v1/buyer/favorite/getNumByDate'),
  /** Favourite-goods counts by type. */
  getTypeNum: get<Reply<FavouriteCategoryBucket[] | null>>('/goods/v1/buyer/favorite/getTypeNum'),
  /** Recommended goods. */
  recommendgoods: index.getGoods,
  /** Add a goods item to the favourites. */
  favorite: index.favorite,
  /** Remove a goods item from the favourites; {0} = goods id. */
  cancel: index.cancelFavorite,
}

export const logout = {
  /** Cancel the buyer's account. */
  accountCancellation: post<ApiResponse, { smsCode: string }>('/account/v1/buyer/buyer/accountCancellation'),
}

export const familyAccount = {
  /** Family accounts bound to the buyer. */
  getBuyerFamilyBindList: get<ListReply<FamilyBindRecord>, PageQuery>(
    '/account/v1/buyer/actBuyerFamily/getBuyerFamilyBindList',
  ),
  /** Archive record of a family account; {0} = its id. */
  getBuyerArchiveInfo: get<Reply<BuyerArchiveInfo | null>>(
    '/account/v1/buyer/actBuyerFamily/getBuyerArchiveInfo/{0}',
  ),
  /** Bind a family account. */
  bindFamilyBuyerAccount: post<ApiResponse, FamilyBinding>(
    '/account/v1/buyer/actBuyerFamily/bindFamilyBuyerAccount',
  ),
  /** Unbind a family account. */
  unBindFamilyBuyerAccount: post<ApiResponse, FamilyBinding>(
    '/account/v1/buyer/actBuyerFamily/unBindFamilyBuyerAccount',
  ),
}
