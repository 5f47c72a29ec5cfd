import { get, post, type Id, type ListReply, type PageQuery, type Reply } from './entry'
import type { GoodsCardItem } from './records/goods'
import type {
  MarketBrandEntry,
  MarketBrandGroup,
  MarketBrands,
  MarketCarouselEntry,
  MarketGoodsQuery,
  MarketRankEntry,
  MarketRecord,
  MarketShopCard,
  MarketStreetEntry,
  StreetCategoryEntry,
  StreetGoodsQuery,
} from './records/market'

/** `objectId` is the market, or the street. */
interface ById {
  objectId: Id
}

export const market = {
  /** Carousel of the market tab. */
  carouselChartShow: get<Reply<MarketCarouselEntry[] | null>>(
    '/market/v1/buyer/collection/carouselChartShow',
  ),
  /** Markets listed in the home feed. */
  upIndexShow: get<ListReply<MarketRecord>>('/market/v1/buyer/collection/upIndexShow'),
  /** Hot-selling goods of the market tab. */
  getHotSaleGoods: get<ListReply<GoodsCardItem>, PageQuery>('/market/v1/buyer/collection/getHotSaleGoods'),
}

const title = get<Reply<{ collectionName: string } | null>, ById>('/market/v1/buyer/collection/list')

export const compositeMarket = {
  /** Goods of a comprehensive market. */
  goodslist: get<ListReply<GoodsCardItem>, MarketGoodsQuery & PageQuery>(
    '/market/v1/buyer/collection/goodslist',
  ),
  /** Categories of a comprehensive market. */
  ranklist: get<ListReply<MarketRankEntry>, ById>('/market/v1/buyer/collection/rankList'),
  /** Shops of a comprehensive market. */
  sellerlist: get<ListReply<MarketShopCard>, ById>('/market/v1/buyer/collection/sellerList'),
  /** Brands of a comprehensive market. */
  brandList: get<Reply<MarketBrands | null>, ById>('/market/v1/buyer/collection/brandList'),
  /** Title record of a comprehensive market. */
  getTitle: title,
  /** The same under its other key. */
  getList: title,
  /** Brands of a comprehensive market's goods. */
  getBrandList: post<Reply<string[] | null>, ById & { rank1Id: string; rank2Id: string; words: string }>(
    '/dataanalysis/v1/manager/comprehensiveGoods/getBrandList',
  ),
  /** All brands of a comprehensive market (brand search). */
  getBrandAllLists: get<Reply<MarketBrandGroup[] | null>, ById>(
    '/dataanalysis/v1/buyer/ComprehensiveMarket/getBrandLists',
  ),
  /** Streets of a comprehensive market. */
  collectionStreet: get<Reply<MarketStreetEntry[] | null>, ById>('/market/v1/buyer/collectionStreet/list'),
}

export const collectionStreet = {
  /** Brands of a market street. */
  brandList: get<ListReply<MarketBrandEntry>, ById>('/market/v1/buyer/collectionStreet/brandList'),
  /** Categories of a market street. */
  rankList: get<ListReply<StreetCategoryEntry>, ById>('/market/v1/buyer/collectionStreet/rankList'),
  /** Goods of a market street. */
  goodsList: get<ListReply<GoodsCardItem>, StreetGoodsQuery & PageQuery>(
    '/market/v1/buyer/collectionStreet/goodsList',
  ),
}
