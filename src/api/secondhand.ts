import {
  del,
  get,
  post,
  type ApiResponse,
  type Id,
  type ListReply,
  type PageQuery,
  type Reply,
} from './entry'
import type { SecondhandAddress, SecondhandAddressForm } from './records/address'
import type { BuyerProfile } from './records/account'
import type { Agreement } from './records/agreement'
import type { ApplymentForm, BankBranch, ReadPicture, SecondhandApplyment } from './records/applyment'
import type { Price } from './records/goods'
import type {
  EditedListing,
  ListingCounts,
  ListingFilter,
  SecondhandCategoryOption,
  SecondhandCategoryPath,
  SecondhandGoodsForm,
  SecondhandReleaseGoods,
} from './records/listing'
import type { PayRemainingInfo } from './records/payment'
import type { Region } from './records/region'
import type { FavouriteFilter, SecondhandGoodsItem, SecondhandUserRow } from './records/secondhand'
import type {
  SecondhandCategoryFilter,
  SecondhandCategoryNode,
  SecondhandFeedItem,
  SecondhandSearchFacets,
  SecondhandSearchQuery,
  SecondhandShopCounts,
  SecondhandShopInfo,
  SecondhandShopQuery,
  SecondhandSortFilter,
} from './records/secondhandMarket'
import type {
  EarnedOrder,
  SecondhandLogistics,
  SecondhandOrder,
  SecondhandOrderFilter,
  SecondhandOrderForm,
  SecondhandPayRequest,
  SecondhandPurchase,
} from './records/secondhandOrder'

export const release = {
  /** Second-hand categories by level (category picker). */
  secondhandGoodsCategory: get<
    ListReply<SecondhandCategoryOption>,
    PageQuery & { grade: number; categoryId: Id }
  >('/secondhand/v1/goods/secondhandGoodsCategory/list/byGrade'),
  /** Save a listing as a draft. */
  createGraft: post<ApiResponse, SecondhandGoodsForm>(
    '/secondhand/v1/goods/secondhandGoodsInfo/createGraftEditGoodsInfo',
  ),
  /** Publish a listing. */
  createRelease: post<ApiResponse, SecondhandGoodsForm>(
    '/secondhand/v1/goods/secondhandGoodsInfo/createReleaseEditGoodsInfo',
  ),
  /** Categories the seller used before. */
  listHistoryGoodsCategory: get<Reply<SecondhandCategoryPath[] | null>>(
    '/secondhand/v1/goods/secondhandGoodsCategory/listHistoryGoodsCategory',
  ),
  /** Search second-hand categories by word. */
  goodsCategorySearch: get<Reply<SecondhandCategoryPath[] | null>, { categoryName: string }>(
    '/secondhand/v1/goods/secondhandGoodsCategory/goodsCategorySearch',
  ),
}

export const releaseList = {
  /** Counts of the seller's listings by state, or of those with words. */
  getGoodsInfoCounts: post<Reply<ListingCounts>, Pick<ListingFilter, 'goodsTitle'>>(
    '/secondhand/v1/goods/secondhandGoodsInfoView/getGoodsInfoCounts',
  ),
  /** The seller's listings by state or search word. */
  getSecGoodsInfoList: post<ListReply<SecondhandReleaseGoods>, ListingFilter, PageQuery>(
    '/secondhand/v1/goods/secondhandGoodsInfoView/getSecGoodsInfoList',
  ),
  /** Take a listing off sale; {0} = goods id. */
  goodsOffShelf: post('/secondhand/v1/goods/secondhandGoodsInfo/goodsOffShelf/{0}'),
  /** Put a listing on sale again; {0} = goods id. */
  goodsOnShelf: post('/secondhand/v1/goods/secondhandGoodsInfo/goodsOnShelf/{0}'),
  /** Delete a listing; {0} = goods id. */
  delGoods: post('/secondhand/v1/goods/secondhandGoodsInfo/delGoods/{0}'),
  /** Change the price of a listing. */
  changeGoodsAmount: post<ApiResponse, { goodsId: Id; salePrice: number }>(
    '/secondhand/v1/goods/secondhandGoodsInfo/changeGoodsAmount',
  ),
  /** Listing record for editing; {0} = goods id. */
  getViewEditGoodsInfoDetail: get<Reply<EditedListing>>(
    '/secondhand/v1/goods/secondhandGoodsInfoView/getViewEditGoodsInfoDetail/{0}',
  ),
}

export const bought = {
  /** Bought orders of the buyer, by state or search word. */
  getSecBuyOrderList: post<ListReply<SecondhandOrder>, SecondhandOrderFilter, PageQuery>(
    '/secondhand/v1/buyer/secondhandBuyOrder/getSecBuyOrderList',
  ),
  /** Detail of a bought order; {0} = order id. */
  getSecOrderDetailInfo: get<Reply<SecondhandOrder>>(
    '/secondhand/v1/buyer/secondhandBuyOrder/getSecOrderDetailInfo/{0}',
  ),
  /** Logistics of a bought order; {0} = order id. */
  getOrderLogisticsInfo: get<Reply<SecondhandLogistics>>(
    '/secondhand/v1/buyer/secondhandBuyOrder/getOrderLogisticsInfo/{0}',
  ),
  /** Close (cancel) a bought order; {0} = order id. */
  closeOrder: post('/secondhand/v1/buyer/secondhandBuyOrder/closeOrder/{0}'),
  /** Confirm receipt of a bought order; {0} = order id. */
  signOrder: post('/secondhand/v1/buyer/secondhandBuyOrder/signOrder/{0}'),
  /** Delete a bought order; {0} = order id. */
  delOrder: post('/secondhand/v1/buyer/secondhandBuyOrder/delOrder/{0}'),
}

export const usedAddress = {
  /** The market's receiving (and return) addresses of the user. */
  receiveAddressList: get<ListReply<SecondhandAddress>, PageQuery>(
    '/secondhand/v1/buyer/secondhandOrder/receiveAddressList',
  ),
  /** Return addresses of the user. */
  returnAddressList: get('/secondhand/v1/buyer/secondhandOrder/returnAddressList'),
  /** One address; {0} = address id. */
  getAddressInfo: get<Reply<SecondhandAddress>>('/secondhand/v1/buyer/secondhandOrder/getAddressInfo/{0}'),
  /** Add an address. */
  insertAddressInfo: post<ApiResponse, SecondhandAddressForm>(
    '/secondhand/v1/buyer/secondhandOrder/insertAddressInfo',
  ),
  /** Change an address, or only whether it is the default one. */
  updateAddressInfo: post<
    ApiResponse,
    SecondhandAddressForm | Pick<SecondhandAddressForm, 'id' | 'defaultFlag'>
  >('/secondhand/v1/buyer/secondhandOrder/updateAddressInfo'),
  /** Make an address the default one. */
  updateAddressDefaultInfo: post('/secondhand/v1/buyer/secondhandOrder/updateAddressDefaultInfo'),
  /** Delete an address; {0} = address id. */
  secondhandOrder: del('/secondhand/v1/buyer/secondhandOrder/{0}'),
  /** The default return address. */
  getReturnAddressInfo: get('/secondhand/v1/buyer/secondhandOrder/getReturnAddressInfo'),
}

export const usedConfirm = {
  /** Goods record for the confirm page; {0} = goods id. */
  getCreateOrderGetGoodsInfoDetail: get<Reply<SecondhandPurchase>>(
    '/secondhand/v1/buyer/secondhandOrder/getCreateOrderGetGoodsInfoDetail/{0}',
  ),
  /** Create a second-hand order. */
  createOrder: post<Reply<{ orderId: Id; orderNo: string }>, SecondhandOrderForm>(
    '/secondhand/v1/buyer/secondhandOrder/createOrder',
  ),
  /** Default receiving address for the confirm page, if there is one. */
  getReceiveAddressInfo: get<Reply<SecondhandAddress | null>>(
    '/secondhand/v1/buyer/secondhandOrder/getReceiveAddressInfo',
  ),
  /** Start the WeChat payment of a second-hand order. */
  secBuyerWechatPay: post<Reply<{ payRequestMap: SecondhandPayRequest }>, { orderId: Id }>(
    '/secondhand/v1/secBuyer/payment/wechatPay',
  ),
  /** Remaining payment time of a second-hand order; {0} = order id. */
  getPayRemainingInfo: get<Reply<PayRemainingInfo>>(
    '/secondhand/v1/secBuyer/payment/getPayRemainingInfo/{0}',
  ),
}

export const usedHome = {
  /** Recommended second-hand goods feed. */
  goodsListMain: post<ListReply<SecondhandFeedItem>, SecondhandCategoryFilter, PageQuery>(
    '/secondhand/v1/secondhand/goods/list/main',
  ),
  /** First-level categories of the market tab. */
  categoryMainRank1: get<Reply<{ id: Id; name: string; icon: string }[] | null>>(
    '/secondhand/v1/secondhand/goods_category/main/rank1/list',
  ),
  /** Category tree of the market. */
  categoryMainTree: get<Reply<SecondhandCategoryNode[] | null>, { cityId?: Id | null }>(
    '/secondhand/v1/secondhand/goods_category/main/tree',
  ),
  /** City-wide goods feed. */
  cityWide: post<ListReply<SecondhandFeedItem>, SecondhandSortFilter, PageQuery>(
    '/secondhand/v1/secondhand/goods/list/cityWide',
  ),
}

export const usedSearch = {
  /** Second-hand goods search with filters. */
  search: post<ListReply<SecondhandFeedItem>, SecondhandSearchQuery, PageQuery>(
    '/secondhand/v1/secondhand/goods/list/search',
  ),
  /** What the hits of a search can be narrowed down by. */
  searchOthers: post<ApiResponse & SecondhandSearchFacets, SecondhandSearchQuery>(
    '/secondhand/v1/secondhand/goods/list/search/others',
  ),
}

export const usedAuth = {
  /** Provinces for the payment-account application. */
  getProvinceList: get<Reply<Region[]>>('/secondhand/v1/secSeller/wechatApplyment/area/getProvinceList'),
  /** Cities of a province; {0} = province id. */
  getAreaCityList: get<Reply<Region[]>>('/secondhand/v1/secSeller/wechatApplyment/area/getAreaCityList/{0}'),
  /** Districts of a city; {0} = city id. */
  getAreaCountyList: get<Reply<Region[]>>(
    '/secondhand/v1/secSeller/wechatApplyment/area/getAreaCountyList/{0}',
  ),
  /** Banks. */
  getBankList: get<Reply<{ bankName: string }[] | null>>(
    '/secondhand/v1/secSeller/wechatApplyment/getBankList',
  ),
  /** Branches of all banks. Several words with "/" between them are looked for in their order. */
  getBranchList: get<ListReply<BankBranch>, PageQuery & { keyword: string }>(
    '/secondhand/v1/secSeller/wechatApplyment/getBranchList',
  ),
  /** Submit the payment-account application. */
  wechatApplyment: post<ApiResponse, ApplymentForm>('/secondhand/v1/secSeller/wechatApplyment/apply'),
  /** The last application. */
  getLastApplyInfo: get<Reply<SecondhandApplyment | null>>(
    '/secondhand/v1/secSeller/wechatApplyment/getLastApplyInfo',
  ),
  /** Read the text of an identity card or business licence picture. */
  characterRecognition: post<Reply<ReadPicture>, { fileType: 'license' | 'idCard'; fileUrl: string }>(
    '/community/v1/annex/characterRecognition',
  ),
  /** Buyer record; {0} = buyer id. */
  getBuyerInfo: get<Reply<Pick<BuyerProfile, 'id' | 'secWechatApplyStatus'>>>('/account/v1/buyer/buyer/{0}'),
  /** Disclaimer of the second-hand market. */
  getDisclaimer: get<Reply<Agreement>>('/community/v1/agreement/second/disclaimer'),
}

export const usedShopHome = {
  /** Seller home page record; {0} = seller id. */
  getViewShopGoodsInfo: get<Reply<SecondhandShopInfo>>(
    '/secondhand/v1/goods/secondhandGoodsInfoView/getViewShopGoodsInfo/{0}',
  ),
  /** Counts of a seller's goods by state; {0} = seller id. */
  getShopGoodsInfoCounts: get<Reply<SecondhandShopCounts>>(
    '/secondhand/v1/goods/secondhandGoodsInfoView/getShopGoodsInfoCounts/{0}',
  ),
  /** A seller's goods. */
  getShopGoodsInfoList: post<ListReply<SecondhandFeedItem>, SecondhandShopQuery, PageQuery>(
    '/secondhand/v1/goods/secondhandGoodsInfoView/getShopGoodsInfoList',
  ),
}

export const usedMine = {
  /** All second-hand categories. */
  secondhandGoodsCategory: get('/secondhand/v1/goods/secondhandGoodsCategory/listAllGoodsCategory'),
  /** Favourite second-hand goods. */
  getGoodsBuyerFavoriteList: post<ListReply<SecondhandGoodsItem>, FavouriteFilter, PageQuery>(
    '/secondhand/v1/buyer/secondhandGoodsBuyerFavorite/getGoodsBuyerFavoriteList',
  ),
  /** Add a second-hand goods item to the favourites; {0} = goods id. */
  insertGoodsFavoriteBrowse: post(
    '/secondhand/v1/buyer/secondhandGoodsBuyerFavorite/insertGoodsFavoriteBrowse/{0}',
  ),
  /** Remove a favourite; {0} = goods id. */
  cancelBuyerFavorite: post('/secondhand/v1/buyer/secondhandGoodsBuyerFavorite/cancelBuyerFavorite/{0}'),
  /** Remove chosen favourites. */
  cancelBuyerFavoriteBatch: post<ApiResponse, Id[]>(
    '/secondhand/v1/buyer/secondhandGoodsBuyerFavorite/cancelBuyerFavoriteBatch',
  ),
  /** The user's fans. */
  getFansList: post<ListReply<SecondhandUserRow>, { userId?: Id }, PageQuery>(
    '/secondhand/v1/buyer/secondhandFans/getFansList',
  ),
  /** Sellers the user follows. */
  getFollowList: post<ListReply<SecondhandUserRow>, { userId?: Id }, PageQuery>(
    '/secondhand/v1/buyer/secondhandFans/getFollowList',
  ),
  /** Follow a seller; {0} = user id. */
  follow: post('/secondhand/v1/buyer/secondhandFans/follow/{0}'),
  /** Stop following a seller; {0} = user id. */
  cancelFollow: post('/secondhand/v1/buyer/secondhandFans/cancelFollow/{0}'),
  /** Remove a fan; {0} = user id. */
  removeFans: post('/secondhand/v1/buyer/secondhandFans/removeFans/{0}'),
  /** Set the market avatar. */
  updateSecBuyerAvatar: post<ApiResponse, { annexId: number; secAvatarUrl: string }>(
    '/account/v1/buyer/secBuyer/updateSecBuyerAvatar',
  ),
  /** Set the market nickname. */
  updateSecBuyerUserNick: post<ApiResponse, { secUserNick: string }>(
    '/account/v1/buyer/secBuyer/updateSecBuyerUserNick',
  ),
  /** Set the market contact mobile. */
  updateSecBuyerMobile: post<
    ApiResponse,
    { secUserMobile: string; smsVerificationCode: string; codeType: string }
  >('/account/v1/buyer/secBuyer/updateSecBuyerMobile'),
  /** What the user has sold, the latest first, in all or in one month. */
  getEarnedList: post<ListReply<EarnedOrder>, { finishTimeMonth?: string }, PageQuery>(
    '/secondhand/v1/secSeller/payment/getEarnedList',
  ),
  /** Browse history of second-hand goods, by days. */
  getGoodsBuyerBrowseList: get<Reply<Record<string, SecondhandGoodsItem[] | null> | null>>(
    '/secondhand/v1/buyer/secondhandGoodsBuyerBrowse/getGoodsBuyerBrowseList',
  ),
  /** Clear the browse history. */
  clearBuyerBrowseList: post('/secondhand/v1/buyer/secondhandGoodsBuyerBrowse/clearBuyerBrowseList'),
}

export const mineCounts = {
  /** How many goods the user has bought. */
  getBuyOrderCounts: get<Reply<number | string | null>>(
    '/secondhand/v1/buyer/secondhandMainWorkstand/getBuyOrderCounts',
  ),
  /** How many he has sold. */
  getSalesOrderCounts: get<Reply<number | string | null>>(
    '/secondhand/v1/buyer/secondhandMainWorkstand/getSalesOrderCounts',
  ),
  /** Count of favourite goods. */
  getFavoriteGoodsCounts: get<Reply<number | string | null>>(
    '/secondhand/v1/buyer/secondhandMainWorkstand/getFavoriteGoodsCounts',
  ),
  /** Count of browsed goods. */
  getBrowseGoodsCounts: get<Reply<number | string | null>>(
    '/secondhand/v1/buyer/secondhandMainWorkstand/getBrowseGoodsCounts',
  ),
  /** Count of followed sellers. */
  getFollowCounts: get<Reply<number | string | null>>(
    '/secondhand/v1/buyer/secondhandMainWorkstand/getFollowCounts',
  ),
  /** Count of fans. */
  getFansCounts: get<Reply<number | string | null>>(
    '/secondhand/v1/buyer/secondhandMainWorkstand/getFansCounts',
  ),
  /** Count of the user's listings. */
  getReleaseGoodsCounts: get<Reply<number | string | null>>(
    '/secondhand/v1/buyer/secondhandMainWorkstand/getReleaseGoodsCounts',
  ),
  /** The seller's payment account (balance). */
  getFinAccount: get<Reply<{ totalIncome?: Price } | null>>('/secondhand/v1/secSeller/account/getFinAccount'),
}
