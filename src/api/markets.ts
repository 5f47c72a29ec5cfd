import { get, post } from './entry'

export const market = {
  /** Carousel of the market tab. */
  carouselChartShow: get('/market/v1/buyer/collection/carouselChartShow'),
  /** Markets listed in the home feed. */
  upIndexShow: get('/market/v1/buyer/collection/upIndexShow'),
  /** Hot-selling goods of the market tab. */
  getHotSaleGoods: get('/market/v1/buyer/collection/getHotSaleGoods'),
}

export const compositeMarket = {
  /** Goods of a comprehensive market. */
  goodslist: get('/market/v1/buyer/collection/goodslist'),
  /** Categories of a comprehensive market. */
  ranklist: get('/market/v1/buyer/collection/rankList'),
  /** Shops of a comprehensive market. */
  sellerlist: get('/market/v1/buyer/collection/sellerList'),
  /** List of comprehensive markets. */
  getList: get('/market/v1/buyer/collection/list'),
  /** Brands of a comprehensive market. */
  brandList: get('/market/v1/buyer/collection/brandList'),
  /** Title record of a comprehensive market (same endpoint as getList). */
  getTitle: get('/market/v1/buyer/collection/list'),
  /** Brands of a comprehensive market's goods. */
  getBrandList: post('/dataanalysis/v1/manager/comprehensiveGoods/getBrandList'),
  /** All brands of a comprehensive market (brand search). */
  getBrandAllLists: get('/dataanalysis/v1/buyer/ComprehensiveMarket/getBrandLists'),
  /** Streets of a comprehensive market. */
  collectionStreet: get('/market/v1/buyer/collectionStreet/list'),
}

export const collectionStreet = {
  /** Brands of a market street. */
  brandList: get('/market/v1/buyer/collectionStreet/brandList'),
  /** Categories of a market street. */
  rankList: get('/market/v1/buyer/collectionStreet/rankList'),
  /** Goods of a market street. */
  goodsList: get('/market/v1/buyer/collectionStreet/goodsList'),
}
