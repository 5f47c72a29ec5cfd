import type { CodeOf, Flag } from '../codes'
import type { Id } from '../entry'
import type { Activity, AtmosphereInfo, FullReduction, GoodsCardItem, GoodsStatus, Price } from './goods'
import type { SellerType } from './seller'

/** A goods with its specifications. */
export interface GoodsDetail {
  goodsId: Id
  /** The goods number. */
  spuCode: string
  sellerId: Id
  title: string
  subTitle: string
  brand: string
  origin: string
  material: string
  customParameterList?: Parameter[] | null
  useScene: string
  /** HTML. */
  description: string
  goodsMainImages: GoodsMedia[]
  goodsDetailImages?: { imageUrl: string }[] | null
  goodsSkuList: GoodsSku[]
  /** 0 or nothing counts as on sale, too. */
  goodsStatus?: CodeOf<GoodsStatus | 0> | null
  /** Among the buyer's favourites. */
  isFavorite: Flag
  sellerType: CodeOf<SellerType>
  isSpecialOffer: boolean
  /** Offered to new customers. */
  isNewCustGoods: Flag
  /** The current activities. */
  activtiyType?: string | CodeOf<Activity>[] | null
  saleRegionName: string
  /** The number of sales, ready to be shown. */
  salesStr: string
  activityTag?: string[] | null
  couponTag?: string[] | null
  fullReduceFlag: CodeOf<FullReduction> | null
  amountList?: ReductionTier[] | null
  /** Each an image address. */
  goodsTagList?: { cssIcon: string }[] | null
  goodsServiceTagList?: ServicePromise[] | null
  /** Can be returned within seven days without a reason. */
  warrantySevenDayFlag: Flag
  warranty: string
  atmosphereFlag: boolean
  atmosphereInfo: AtmosphereInfo | null
}

export interface Parameter {
  key: string
  value: string
}

/** A picture or a video. There is one video at most, and it comes first. */
export interface GoodsMedia {
  type: 'image' | 'video'
  imageUrl: string
}

/** Yuan that an order is reduced by from an amount on. */
export interface ReductionTier {
  fullAmount: Price
  subtractAmount: Price
}

export interface ServicePromise {
  name: string
  description: string
}

export enum SkuType {
  loose = 0,
  wholeBatches = 1,
}

/** A specification: what buyers order. */
export interface GoodsSku {
  goodsSkuId: Id
  skuName: string
  skuCode: string
  saleUnit: string
  stock: number
  /** The smallest quantity and the step of quantities. */
  startWholesale: number
  shopPrice: number
  /** What members pay. */
  vipPrice?: number | null
  imageUrl?: string | null
  skuType: CodeOf<SkuType>
  sort: number
  /** There is an activity price, whatever its kind. */
  goodsSkuFlash?: GoodsSkuFlash | null
}

/** What gives a specification a price of its own. */
export enum PriceFlag {
  none = 0,
  flashSale = 1,
  live = 2,
  special = 3,
  newCustomer = 4,
}

/** The activity price of a specification. */
export interface GoodsSkuFlash {
  priceFlag: CodeOf<PriceFlag>
  discountShopPrice: number
  /** Units that this buyer still gets at the price. Further ones cost `shopPrice`. */
  canBuyFlashGoodsNum: number
  /** Units for each buyer; 0: any number. */
  limitedNum: number
  /** Units that are left for all; 0 isn't shown. */
  flashSaleUsableStock: number
  /** Milliseconds until the price ends; 0: nobody knows. */
  flashEndDateLong?: number
}

/** The specifications with their current stock and prices, and what a sheet needs to show them. */
export type GoodsStockAndPrice = Pick<
  GoodsDetail,
  | 'goodsId'
  | 'spuCode'
  | 'title'
  | 'brand'
  | 'goodsMainImages'
  | 'atmosphereFlag'
  | 'atmosphereInfo'
  | 'goodsSkuList'
>

/** A gift that comes with an order. */
export interface MktGift {
  id: Id
  /** With orders of the shop, or of the appointed goods. */
  giftType: 'shop_single_order' | 'goods_single_order'
  showName: string
  sellerId: Id
  mktGiftLimitGoodsList?: GoodsCardItem[] | null
  mktGiftLimitGoodsIdList?: Id[] | null
}

/** Whose gifts are asked for: a shop's, those on one of its goods, or one gift with its goods. */
export interface GiftQuery {
  sellerId: number | string
  mktGiftLimitGoodsId?: number | string
  selectContentGoodsListDetail?: boolean
  giftId?: number | string
}

/** A line that is out of stock, of which the seller is told. */
export interface StockOutInfo {
  goodsId: Id
  skuId: Id
  spuCode: string
  skuCode: string
  goodsCount: number
  sellerId: Id
}
