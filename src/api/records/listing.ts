import type { CodeOf } from '../codes'
import type { Id } from '../entry'
import type { UploadedAnnex } from './annex'
import type { Price } from './goods'
import type { SendGoodsWay } from './order'
import type { Fineness, FreightPaymentWay, ListingStatus } from './secondhand'

/** One of the user's own listings, as his lists show it. */
export interface SecondhandReleaseGoods {
  goodsId: Id
  goodsStatus: CodeOf<ListingStatus>
  /** Title and description in one. A draft may lack it, as all that follows. */
  goodsTitle?: string | null
  goodsImageUrl?: string | null
  goodsSpu?: string | null
  salePrice?: Price
  totalBrowse?: number | string | null
  updateGoodTime?: string | null
  /** Why somebody else has taken it off sale. */
  offShelfReason?: string | null
}

/** A picture or the video of a listing, as it is sent. */
export interface SecondhandGoodsMedia {
  /** The id of the uploaded file. */
  annexId: number
  sort: number
  /** The file's `accessUrl`. */
  imageUrl: string
  type: 'image' | 'video'
  url: string
}

/** A listing as its seller fills it in. What isn't filled in is null. */
export interface SecondhandGoodsForm {
  id?: Id | null
  title: string | null
  provinceId: number | null
  provinceName: string | null
  cityId: number | null
  cityName: string | null
  countyId: number | null
  countyName: string | null
  goodsCategoryRank1Id: Id | null
  goodsCategoryRank2Id: Id | null
  goodsCategoryId: Id | null
  /** All three, "1,2,3". */
  goodsCategoryIds: string | null
  finenessId: CodeOf<Fineness> | null
  saleUnit: string | null
  stock: string | number | null
  produceTime: string | null
  produceArea: string | null
  brand: string | null
  quality: string | null
  weight: string | number | null
  salePrice: Price
  oriSalePrice: Price
  sendGoodsWay: CodeOf<SendGoodsWay> | null
  freightPaymentWay: CodeOf<FreightPaymentWay> | null
  freightPaymentPrice: Price
  /** The video first. */
  goodsMainImages: SecondhandGoodsMedia[] | null
  /** The stock with which a listing was loaded. Whoever leaves it alone keeps what has been sold meanwhile sold. */
  loadedStock?: string | number | null
}

/** A listing as it is loaded to be changed. It travels back whole, with the changes. */
export interface EditedListing extends SecondhandGoodsForm {
  goodsStatus: CodeOf<ListingStatus>
  goodsImgList: UploadedAnnex[] | null
  /** The names of its three categories: "五金/手动工具/螺丝刀". */
  goodsCategoryNames: string | null
}

/** A category of one rank. */
export interface SecondhandCategoryOption {
  goodsCategoryId: Id
  goodsCategoryName: string
}

/** A category of the third rank with those that it lies in. */
export interface SecondhandCategoryPath {
  goodsCategoryRank1Id: Id
  goodsCategoryRank1Name: string
  goodsCategoryRank2Id: Id
  goodsCategoryRank2Name: string
  goodsCategoryId: Id
  goodsCategoryRank3Name: string
}

/** Which of the user's own listings are asked for: those in a state, those with words, or one of them. */
export interface ListingFilter {
  goodsTitle?: string | null
  goodsStatus: CodeOf<ListingStatus>
  goodsId?: Id | ''
}

export interface ListingCounts {
  salsingGoodsCounts?: number | string | null
  draftGoodsCounts?: number | string | null
}
