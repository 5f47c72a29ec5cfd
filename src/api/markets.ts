import { get, post, type ListReply, type Reply } from './entry'
import type { GoodsCardItem } from './records/goods'
import type {
  MarketBrandEntry,
  MarketBrandGroup,
  MarketBrands,
  MarketCarouselEntry,
  MarketRankEntry,
  MarketRecord,
  MarketShopCard,
  MarketStreetEntry,
  StreetCategoryEntry,
} from './records/market'

export const market = {
  /** Carousel of the market tab. */
  carouselChartShow: get<Reply<MarketCarouselEntry[]>>('/market/v1/buyer/collection/carouselChartShow'),
  /** Markets listed in the home feed. */
  upIndexShow: get<ListReply<MarketRecord>>('/market/v1/buyer/collection/upIndexShow'),
  /** Hot-selling goods of the market tab. */
  getHotSaleGoods: get<ListReply<GoodsCardItem>>('/market/v1/buyer/collection/getHotSaleGoods'),
}

export const compositeMarket = {
  /** Goods of a comprehensive market. */
  goodslist: get<ListReply<GoodsCardItem>>('/market/v1/buyer/collection/goodslist'),
  /** Categories of a comprehensive market. */
  ranklist: get<ListReply<MarketRankEntry>>('/market/v1/buyer/collection/rankList'),
  /** Shops of a comprehensive market. */
  sellerlist: get<ListReply<MarketShopCard>>('/market/v1/buyer/collection/sellerList'),
  /** List of comprehensive markets. */
  getList: get('/market/v1/buyer/collection/list'),
  /** Brands of a comprehensive market. */
  brandList: get<Reply<MarketBrands>>('/market/v1/buyer/collection/brandList'),
  /** Title record of a comprehensive market (same endpoint as getList). */
  getTitle: get<Reply<{ collectionName: string }>>('/market/v1/buyer/collection/list'),
  /** Brands of a comprehensive market's goods. */
  getBrandList: post<Reply<string[]>>('/dataanalysis/v1/manager/comprehensiveGoods/getBrandList'),
  /** All brands of a comprehensive market (brand search). */
  getBrandAllLists: get<Reply<MarketBrandGroup[]>>(
    '/dataanalysis/v1/buyer/ComprehensiveMarket/getBrandLists',
  ),
  /** Streets of a comprehensive market. */
  collectionStreet: get<Reply<MarketStreetEntry[]>>('/market/v1/buyer/collectionStreet/list'),
}

export const collectionStreet = {
  /** Brands of a market street. */
  brandList: get<ListReply<MarketBrandEntry>>('/market/v1/buyer/collectionStreet/brandList'),
  /** Categories of a market street. */
  rankList: get<ListReply<StreetCategoryEntry>>('/market/v1/buyer/collectionStreet/rankList'),
  /** Goods of a market street. */
  goodsList: get<ListReply<GoodsCardItem>>('/market/v1/buyer/collectionStreet/goodsList'),
}
