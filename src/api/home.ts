import type { Flag } from './codes'
import {
  del,
  get,
  post,
  put,
  type ApiResponse,
  type Id,
  type ListReply,
  type NoFields,
  type PageQuery,
  type Reply,
} from './entry'
import type { AdvertisementSlot, PictureLink, Placement } from './records/advert'
import type {
  ActivityHead,
  ActivityId,
  CollectionCategory,
  CollectionHead,
  CollectionId,
} from './records/campaign'
import type {
  CategoryFilterOptions,
  FeedCategory,
  GoodsCategoryItem,
  LocalStoreItem,
} from './records/category'
import type { CouponCentre, CouponDto, RegisterGiftInfo } from './records/coupon'
import type { FavouriteQuery, FootprintGoodsRow } from './records/favourite'
import type { GoodsCardItem, RecommendQuery } from './records/goods'
import type { GiftQuery, MktGift } from './records/goodsDetail'
import type { DictItem } from './records/dict'
import type { DynamicLink } from './records/link'
import type { MarketRecord } from './records/market'
import type { ActivityReply } from './records/promotion'
import type { ReferralRule } from './records/referral'
import type { FlashSaleGoods, FlashSaleQuery, FlashSaleRow, FlashSaleSlot, OfferGoods } from './records/offer'
import type {
  FoundGoods,
  GoodsSearchQuery,
  HotSearch,
  SalesRegion,
  SearchFeedback,
  SearchFindings,
  SearchPlace,
  SearchQuery,
  SearchRecord,
  SearcherInfo,
  SimilarGoodsQuery,
} from './records/search'
import type { FollowedShop, RecommendedShop, ServiceProviderOption } from './records/seller'
import type {
  ActSellerInfo,
  FirstGoods,
  SellerId,
  ShopCardRecord,
  ShopCategoryNode,
  ShopGoodsQuery,
  ShopReduction,
} from './records/shop'

export const index = {
  /** Daily-specials block of the home feed. */
  homepageBargain: get<Reply<OfferGoods[] | null>>('/market/v1/buyer/bargain/homepage'),
  /** New-customer goods block of the home feed. */
  newCustomerGoodsList: get<Reply<OfferGoods[] | null>>('/market/v1/buyer/new_customer/homepage'),
  /** Channel tabs of the home head. */
  getNavigation: get<Reply<DynamicLink[] | null>>('/market/v1/buyer/cfg/navigation'),
  /** Icon grid and tile adverts of a configured page. */
  getVajrasAndPorcelains: get('/market/v1/buyer/cfg/pages/content'),
  /** The adverts of a placement, such as "index_banner", "index_popup" and "mkt_popup". */
  getAdvertisements: get<Reply<AdvertisementSlot[] | null>, Placement>('/market/v1/buyer/advertisements'),
  /** Purchase-progress activities now running. */
  getActivityProcess: get<ApiResponse & ActivityReply>(
    '/dataanalysis/v1/buyer/scheduler/activity/inProgress',
  ),
  /** Recommended goods feed by position (home, channel, pay result, sign-in, Kelbo goods). */
  getGoods: get<ListReply<GoodsCardItem>, RecommendQuery>('/market/v1/buyer/cfg/recommend/goods'),
  /** Recommended shops block. */
  getShops: get<ListReply<RecommendedShop>, { index: number; size: number; goods: 'yes' | 'no' }>(
    '/market/v1/buyer/cfg/recommend/shops/v2',
  ),
  /** Coupons of the new-buyer programme. */
  getNewBuyerCoupon: get<Reply<CouponDto[] | null>>('/market/v1/buyer/coupon/getNewBuyerCoupon'),
  /** Goods usable with a new-buyer coupon. */
  getNewBuyerCouponGoods: post<ListReply<GoodsCardItem>, Pick<CouponDto, 'id' | 'goodsRange'>, PageQuery>(
    '/market/v1/buyer/coupon/getNewBuyerCouponGoods',
  ),
  /** Head list of the followed-shops feed. */
  getHeadList: get<Reply<FollowedShop[] | null>>('/account/v1/buyer/collection/headList'),
  /** Followed shop at the head of the feed. */
  getHeadShop: get('/account/v1/buyer/collection/headShop'),
  /** Coupon centre list. */
  couponCenter: get<ApiResponse & CouponCentre>('/market/v1/buyer/couponRecord/center'),
  /** Claim a coupon; {0} = coupon id. */
  getCoupon: put('/market/v1/buyer/coupon/getCoupon/{0}'),
  /** Flash-sale head of the home feed. */
  getHead: get<Reply<FlashSaleGoods[] | null>, { rankId: string; rankType: string }>(
    '/market/v1/buyer/goodFlash/head',
  ),
  /** Hot goods of a home category list. */
  getHotGoods: get<Reply<FeedCategory[] | null>>('/market/v1/buyer/cfg/recommend/index/hot-goods'),
  /** Local-goods categories of the home page. */
  getLocalCategory: get<Reply<FeedCategory[] | null>>('/market/v1/buyer/cfg/recommend/index/local-goods'),
  /** Add a goods item to the favourites. */
  favorite: post<ApiResponse, { goodsId: string | number }>('/goods/v1/buyer/favorite'),
  /** Remove a goods item from the favourites; {0} = goods id. */
  cancelFavorite: del('/goods/v1/buyer/favorite/{0}/cancel'),
  /** Local sellers' goods by sales. */
  localSeller: get<Reply<GoodsCardItem[] | null>, { limit: number }>(
    '/goods/v1/buyer/goods/list/sales/local/seller',
  ),
  /** Goods of a category by sales. */
  goodsCategoryId: get<Reply<GoodsCardItem[] | null>, { limit: number; goodsCategoryId?: string | number }>(
    '/goods/v1/buyer/goods/list/sales/ByGoodsCategoryId',
  ),
  /** Favourite goods by condition (followed feed). */
  getListByCondition: get<ListReply<FootprintGoodsRow>, FavouriteQuery>(
    '/goods/v1/buyer/favorite/getListByCondition',
  ),
  /** Categories of the flash sale. */
  goodFlashClassify: get<Reply<FeedCategory[] | null>>('/market/v1/buyer/goodFlash/goodFlashClassify'),
  /** Time slots of the flash sale, and whether there is a hot sale beside them. */
  goodsFlashTimeList: get<Reply<FlashSaleSlot[] | null> & { showHotFlag?: boolean | number }>(
    '/market/v1/buyer/goodFlash/goodsFlashTimeList',
  ),
  /** Goods of the running flash-sale slot. */
  startGoodsFlashList: get<ListReply<FlashSaleRow>, FlashSaleQuery>(
    '/market/v1/buyer/goodFlash/startGoodsFlashList',
  ),
  /** Shop record of a seller; {0} = seller id. */
  getActSellerInfo: get<Reply<ActSellerInfo>>('/account/v1/buyer/actSellerInfo/getActSellerInfo/{0}'),
  /** A shop's new goods. */
  getNewGoodsList: get<Reply<GoodsCardItem[]>, FirstGoods>('/goods/v1/buyer/goods/forStore/new_goods/list'),
  /** What a shop's orders are reduced by, or the goods that count for it. */
  getActivityList: get<ShopReduction, FirstGoods>('/goods/v1/buyer/goods/forStore/full_reduce/list'),
  /** Gift offers of a seller or goods item. */
  getCurrentMktGift: post<Reply<MktGift[]>, GiftQuery>('/market/v1/buyer/gift/getCurrentMktGift'),
  /** A shop's best-selling goods. */
  getSalesGoodsList: get<Reply<GoodsCardItem[]>, FirstGoods>(
    '/goods/v1/buyer/goods/forStore/sales_goods/list',
  ),
  /** All goods of a shop, filtered. */
  getAllGoods: post<ListReply<GoodsCardItem>, ShopGoodsQuery, PageQuery>(
    '/goods/v1/buyer/goods/forStore/all_goods/list',
  ),
  /** Goods categories of a shop. */
  getForStore: get('/goods/v1/buyer/goods_category/list/seller'),
  /** Categories of a shop's classification page; {0} = the shop's seller id. */
  getClassify: get<ListReply<ShopCategoryNode>>('/goods/v1/buyer/category/list/{0}'),
  /** Kelbo count for recommending. */
  getRecommendNum: get('/market/v1/manager/kelbo/getRecommendNum'),
  /** What a search result or a category can be narrowed down by. */
  searchResult: post<Reply<CategoryFilterOptions | null>, SearchQuery>(
    '/goods/v1/buyer/goods_category/list/search/result',
  ),
  /** Third-level categories under a second-level one. */
  getListRank3: get<Reply<GoodsCategoryItem[] | null>, { rank2Id: string | number }>(
    '/goods/v1/buyer/goods_category/listRank3/byRank2',
  ),
  /** Goods search (text, category, image or same-goods search, shop goods). */
  getGoodsByRank2: post<ListReply<FoundGoods> & SearchFindings, GoodsSearchQuery>(
    '/goods/v1/buyer/goods/search',
  ),
  /** Shop search. */
  getStoreByRank2: post('/goods/v1/buyer/goods/sellerStore/search'),
  /** The buyer's search history words. */
  searchHistory: get('/goods/v1/buyer/goods/buyerSearchWords/list'),
  /** Regions of the buyer (search scope). */
  getRegionListByBuyerId: get<Reply<SalesRegion[] | null>>('/account/v1/buyer/buyer/getRegionListByBuyerId'),
  /** Search suggestions for typed text. */
  associationWords: get<Reply<string[] | null>, { searchWord: string }>(
    '/goods/v1/buyer/goods/association/words',
  ),
  /** Record an action on a goods item reached from a search (goods id, search words, entry type, position). */
  searchRecordAdd: post<ApiResponse, SearchRecord>('/goods/v1/buyer/searchRecord/add'),
  /** Categories of the Kelbo goods page. */
  getBeanClassifies: get<Reply<FeedCategory[] | null>>('/market/v1/buyer/cfg/recommend/bean/classifies'),
  /** The buyer's invitation code (share page). */
  getInvitationCode: get<Reply<string>>('/account/v1/buyer/buyer/getInvitationCode'),
  /** Whether the buyer follows a shop: 1 if so. */
  ifCollectShop: get<Reply<Flag>, SellerId>('/account/v1/buyer/collection/ifCollectShop'),
  /** Follow a shop. */
  addSellerCollection: post<ApiResponse, SellerId>('/account/v1/buyer/collection/addSellerCollection'),
  /** Stop following a shop; {0} = seller id. */
  removeCollection: del('/account/v1/buyer/collection/{0}'),
  /** Kelbo reward waiting for a newly registered buyer. */
  getBuyerKelboByRegister: get<Reply<RegisterGiftInfo>>('/market/v1/buyer/kelbo/getBuyerKelboByRegister'),
  /** Claim the registration Kelbo reward. */
  getKelboByRegister: post<ApiResponse, { kelboSource: 1; kelboNum: number }>(
    '/market/v1/buyer/kelboDetail/getKelboByRegister',
  ),
  /** Claim all coupons of the new-user red packet. */
  getAllNewUserCoupon: get<ApiResponse>('/market/v1/buyer/couponRecord/getAllNewUserCoupon'),
  /** Claim offered coupons (coupon pop-up), by their ids. */
  getAllSendCoupon: post<ApiResponse, CouponDto['id'][]>('/market/v1/buyer/couponRecord/sendCoupon/get'),
  /** Whether followed shops run activities (home head mark). */
  ifSellerCollectionActivity: get<Reply<boolean>>('/account/v1/buyer/collection/ifSellerCollectionActivity'),
  /** Search-box configuration (hint words). */
  searcher: get<Reply<SearcherInfo | null>, Placement>('/market/v1/buyer/cfg/searcher'),
  /** Image search. */
  imagesearch: post<Reply<FoundGoods[] | null>, SearchPlace>('/goods/v1/buyer/goods/imagesearch'),
  /** Hot search words. */
  getlHotSearchList: get<ListReply<HotSearch>, PageQuery>('/market/v1/buyer/activity/getlHotSearchList'),
  /** Goods of a goods collection page. */
  listGoodsByCollectionId: get<ListReply<GoodsCardItem>, CollectionId & PageQuery & { goodsCategoryId: Id }>(
    '/goods/v1/buyer/goods_collection/listGoodsByCollectionId',
  ),
  /** Shops of a shop collection page. */
  listSellerByCollectionId: get<ListReply<ShopCardRecord>, CollectionId & PageQuery>(
    '/market/v1/buyer/seller_collection/listSellerByCollectionId',
  ),
  /** Head record of a goods collection page. */
  goods_collection_detail: get<Reply<CollectionHead | null>, CollectionId>(
    '/market/v1/buyer/goods_collection/detail',
  ),
  /** Head record of a shop collection page. */
  seller_collection_detail: get<Reply<CollectionHead | null>, CollectionId>(
    '/market/v1/buyer/seller_collection/detail',
  ),
  /** Goods or shops of a system activity page. */
  listObjects: get<ListReply<GoodsCardItem | ShopCardRecord>, ActivityId & PageQuery & { categoryId: Id }>(
    '/market/v1/buyer/activity/listObjects',
  ),
  /** Service centres the buyer may choose. */
  getServiceProviderList: get<Reply<ServiceProviderOption[] | null>>(
    '/account/v1/buyer/buyer/getServiceProviderList',
  ),
  /** Change the buyer's service centre. */
  updateBuyerForServiceProvider: post<ApiResponse, NoFields, { serviceProviderId: Id }>(
    '/account/v1/buyer/buyer/updateBuyerForServiceProvider',
  ),
  /** Scope of a system activity: "goods", or else shops. */
  activityApplyRange: get<Reply<{ type: string } | null>, ActivityId>(
    '/market/v1/buyer/activity/activityApplyRange',
  ),
  /** Kelbo rule for recommending new buyers. */
  getRecommendRule: get<Reply<ReferralRule>>('/market/v1/buyer/kelbo/recommendRule'),
  /** First-level categories of the flash sale. */
  rank1List: post<Reply<FeedCategory[] | null>, { flashTimeId: Id | null; ifHot: '1' | null }>(
    '/market/v1/buyer/goodFlash/rank1List',
  ),
  /** Second-level category ids of a goods collection. */
  queryActiveRank2Id: get<Reply<{ details: CollectionCategory[] | null } | null>, CollectionId>(
    '/market/v1/buyer/goods_collection/listObjectIdByCollectionIdShowAllRanK2Id',
  ),
  /** Banner image of a system activity opened from a banner. */
  bannerImg: get<ListReply<ActivityHead>, ActivityId & { sourceType?: string }>(
    '/market/v1/buyer/activity/getBannerImageByactivityId',
  ),
  /** Banner image of a system activity opened from the icon grid; its address is the message. */
  kingKongDistrictBannerImg: get<ApiResponse, { objectId?: Id }>(
    '/market/v1/buyer/activity/vajra/getBannerImageByactivityId',
  ),
  /** Banner image and name of a system activity opened from a hot search word. */
  hotSearchImg: get<ListReply<ActivityHead>, ActivityId & { sourceType: string }>(
    '/market/v1/buyer/activity/hotSerarch/getBannerImageAndActivityNameByactivityId',
  ),
  /** Classes of a system activity. */
  oneClass: get<ListReply<{ rankId: Id; rankName: string }>, ActivityId>(
    '/market/v1/buyer/activity/getAllActivityClass',
  ),
  /** Local sellers' shops. */
  localSellerStore: get<ListReply<LocalStoreItem>>(
    '/goods/v1/buyer/goods/sellerStore/search/localSellerStore',
  ),
  /** Send search feedback. */
  addSearchwordsFeedback: post<ApiResponse, SearchFeedback>('/goods/v1/buyer/search/addSearchwordsFeedback'),
  /** Activity types found in a search (filter chips). */
  getSearchActivityType: post<Reply<DictItem[] | null>, GoodsSearchQuery>(
    '/goods/v1/buyer/goods/search/activityType',
  ),
  /** Markets listed on the market tab. */
  marketIndexShow: get<ListReply<MarketRecord>>('/market/v1/buyer/collection/indexShow'),
  /** Goods of the same third-level category (search results). */
  searchSameCategory3List: post<ListReply<FoundGoods>, SimilarGoodsQuery>(
    '/goods/v1/buyer/goods/searchSameCategory3List',
  ),
}

export const page_cfg = {
  /** Icon grid of the home page. */
  vajra: get<Reply<PictureLink[][] | null>, Placement>('/market/v1/buyer/cfg/pages/vajra'),
  /** Tile adverts of the home page. */
  porcelain: get<Reply<PictureLink[]>>('/market/v1/buyer/cfg/index/porcelain'),
  /** Advert slot of the home carousel. */
  ads: index.getAdvertisements,
  /** Recommended shops page. */
  shops: get<
    ListReply<ShopCardRecord>,
    { index: number; size: number; goods: 'yes' | 'no'; rankId: number | string }
  >('/market/v1/buyer/cfg/recommend/shops'),
  /** Hint of the recommended shops block. */
  shops_tips: get('/market/v1/buyer/cfg/recommend/shop/tips'),
  /** First-level categories of the recommended shops page. */
  shopRank1List: get<Reply<{ rankId: number; rankName: string }[]>>(
    '/market/v1/buyer/cfg/recommend/shop/rankList',
  ),
}
