import { get, post, type ApiResponse, type PageQuery, type Reply } from './entry'
import { index } from './home'
import type {
  CategoryGoodsQuery,
  CategoryGoodsRow,
  CategoryShopRow,
  GoodsCategoryItem,
} from './records/category'
import type { SearchQuery } from './records/search'
import type { ShopGoodsQuery, ShopRankCategory } from './records/shop'

export const classify = {
  /** Category tree of the categories tab. */
  list: get<Reply<GoodsCategoryItem[] | null>>('/goods/v1/buyer/goods_category/list'),
  /** Categories of local sellers. */
  sellerList: get<Reply<GoodsCategoryItem | null>>('/goods/v1/buyer/goods_category/list/local/seller'),
  /** Goods of a third-level category for the category list. */
  forCategoryPage: post<Reply<CategoryGoodsRow[] | null>, CategoryGoodsQuery & PageQuery>(
    '/goods/v1/buyer/goods/search/byRank3/forCategoryPage',
  ),
  /** Shops of a third-level category, or of a search. They come in both places. */
  shopForCategoryPage: post<ApiResponse<CategoryShopRow[] | null, CategoryShopRow>, SearchQuery>(
    '/goods/v1/buyer/goods/sellerStore/search/byRank3/forCategoryPage',
  ),
  /** Filter categories of a category or search result. */
  screenList: index.searchResult,
  /** Advert slot of the categories tab. */
  advertisements: index.getAdvertisements,
  /** Brands of a category. */
  brandcategory: get('/goods/v1/buyer/goods_category/brands2'),
  /** The categories to choose among a shop's goods, as far as a search has found any. */
  shopBrandcategory: post<
    Reply<ShopRankCategory[] | null>,
    Pick<ShopGoodsQuery, 'sellerId' | 'words' | 'isSellerClass'>
  >('/goods/v1/buyer/goods/forStore/all_goods/rankList'),
}
