import { get, post, type Reply } from './entry'
import type { AdvertisementSlot } from './records/advert'
import type {
  BrandGroup,
  CategoryFilterOptions,
  CategoryGoodsRow,
  CategoryShopRow,
  GoodsCategoryItem,
} from './records/category'

export const classify = {
  /** Category tree of the categories tab. */
  list: get<Reply<GoodsCategoryItem[]>>('/goods/v1/buyer/goods_category/list'),
  /** Categories of local sellers. */
  sellerList: get<Reply<GoodsCategoryItem>>('/goods/v1/buyer/goods_category/list/local/seller'),
  /** Goods of a third-level category for the category list. */
  forCategoryPage: post<Reply<CategoryGoodsRow[]>>('/goods/v1/buyer/goods/search/byRank3/forCategoryPage'),
  /** Shops of a third-level category. */
  shopForCategoryPage: post<Reply<CategoryShopRow[]>>(
    '/goods/v1/buyer/goods/sellerStore/search/byRank3/forCategoryPage',
  ),
  /** Filter categories of a category or search result. */
  screenList: post<Reply<CategoryFilterOptions>>('/goods/v1/buyer/goods_category/list/search/result'),
  /** Advert slot of the categories tab (same endpoint as index.getAdvertisements). */
  advertisements: get<Reply<AdvertisementSlot[] | null>>('/market/v1/buyer/advertisements'),
  /** Brands of a category. */
  brandcategory: get<Reply<BrandGroup[]>>('/goods/v1/buyer/goods_category/brands2'),
  /** Categories of a shop's goods (rank list). */
  shopBrandcategory: post('/goods/v1/buyer/goods/forStore/all_goods/rankList'),
}
