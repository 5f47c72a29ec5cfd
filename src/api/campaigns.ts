import { get, post, type ListReply, type PageQuery, type Reply } from './entry'
import type { PickedGoods, PickedGoodsQuery, PickedPlace } from './records/campaign'
import type { FeedCategory, GoodsCategoryItem, RankedCategory, SearchShopRow } from './records/category'
import type { GoodsCardItem } from './records/goods'
import type { NewCustomerGoods, SpecialOfferSet, SpecialsGoods, SpecialsQuery } from './records/offer'

/** Goods of a category of the second rank, or all. */
type RankQuery = PageQuery & { rank2Id: string | number }

export const newGoods = {
  /** New-arrival goods by condition. */
  getListByCondition: get<ListReply<GoodsCardItem>, Partial<RankQuery>>(
    '/goods/v1/buyer/newGoods/getListByCondition',
  ),
  /** Categories of new-arrival goods. */
  getNewGoodsRankList: get<Reply<RankedCategory[]>>('/goods/v1/buyer/newGoods/getNewGoodsRankList'),
}

export const depreciate = {
  /** Price-drop goods by condition. */
  getListByCondition: get<ListReply<GoodsCardItem>, Partial<RankQuery>>(
    '/goods/v1/buyer/lowerGoods/getListByCondition',
  ),
  /** Categories of price-drop goods. */
  getLowerGoodsRankList: get<Reply<RankedCategory[]>>('/goods/v1/buyer/lowerGoods/getLowerGoodsRankList'),
}

export const bargain = {
  /** Special selection of the daily specials page. */
  specialSelection: get<Reply<SpecialsGoods[] | null>>('/market/v1/buyer/bargain/special_selection'),
  /** Sets of the daily specials page. */
  sets: get<Reply<SpecialOfferSet[] | null>>('/market/v1/buyer/bargain/sets'),
  /** First-level categories of the daily specials; {0} = the discount setting id, 0 for all. */
  rank1List: get<Reply<FeedCategory[] | null>>('/market/v1/buyer/bargain/{0}/rank1List'),
  /** Goods of the daily specials. */
  list: get<ListReply<SpecialsGoods>, SpecialsQuery>('/market/v1/buyer/bargain/list'),
}

export const findGoods = {
  /** Categories of the find-goods page. */
  getGoodGoodsRankList: get<Reply<RankedCategory[] | null>>('/market/v1/buyer/find/getGoodGoodsRankList', {
    auth: false,
  }),
  /** Goods of the find-goods page. */
  listObjects: get<ListReply<PickedGoods>, PickedGoodsQuery & PageQuery>('/goods/v1/buyer/find/listObjects'),
  /** Brands of the find-goods page. */
  getBrandList: post<Reply<string[] | null>, PickedPlace>('/dataanalysis/v1/buyer/mktGoodGoods/getBrandList'),
}

export const newUserActivity = {
  /** Goods of the new-customer activity page. */
  newCustomerList: get<ListReply<NewCustomerGoods>, PageQuery & { rank1Id: string | number }>(
    '/market/v1/buyer/new_customer/list',
  ),
  /** First-level categories of the new-customer activity page. */
  rank1List: get<Reply<FeedCategory[] | null>>('/market/v1/buyer/new_customer/rank1List'),
}

export const factoryDelivery = {
  /** Goods shipped by factories, of a category that a path of ids leads to: "10100,10101". */
  getFactoryShipmentGoodsList: get<ListReply<GoodsCardItem>, PageQuery & { goodsCategoryIdList: string }>(
    '/goods/v1/buyer/goods/factory/getFactoryShipmentGoodsList',
  ),
  /** Factory shops. */
  getFactoryShipmentStoreList: get<ListReply<SearchShopRow>, PageQuery>(
    '/goods/v1/buyer/goods/factory/getFactoryShipmentStoreList',
  ),
  /** Categories of factory-shipped goods, two ranks of them. */
  getFactoryShipmentGoodsListCategory: get<Reply<GoodsCategoryItem[]>>(
    '/goods/v1/buyer/goods/factory/getFactoryShipmentGoodsListCategory',
  ),
}
