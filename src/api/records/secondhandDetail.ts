import type { CodeOf, Flag } from '../codes'
import type { Id } from '../entry'
import type { Price } from './goods'
import type { SendGoodsWay } from './order'
import type { Fineness, FreightPaymentWay, GoodsTempStatus, GoodsTempSubStatus } from './secondhand'
import type { SecondhandSellerInfo } from './secondhandMarket'

/** A picture of a used goods, or its video. */
export interface UsedMedia {
  /** A MIME type, such as "video/mp4". */
  annexType: string
  /** For previews, stills and what is shared. */
  url: string
  /** What is shown or played. */
  accessUrl: string
}

/** One of the seller's other goods. */
export interface SellersGoods {
  goodsId: Id
  goodsImageUrl?: string | null
  salePrice?: Price
  /** It has been sold. */
  saleGoods?: Flag
}

/** What a seller may say of a goods beside its text. */
export interface UsedGoodsFacts {
  brand?: string | null
  finenessId?: CodeOf<Fineness> | null
  produceArea?: string | null
  /** How long it keeps. */
  quality?: string | null
  produceTime?: string | null
  weight?: string | number | null
  /** How long ago it was made. */
  producedTime?: string | null
  stock?: string | number | null
  saleUnit?: string | null
}

/** A used goods as its own page shows it. */
export interface SecondhandGoodsDetail {
  goodsId: Id
  sellerId: Id
  goodsTempStatus: CodeOf<GoodsTempStatus>
  goodsTempSubStatus?: CodeOf<GoodsTempSubStatus> | null
  /** Title and description in one. */
  goodsTitle?: string
  goodsImageUrl?: string | null
  goodsImageList?: UsedMedia[] | null
  salePrice?: Price
  /** Counts where there is no `salePrice`. */
  goodsPrice?: Price
  oriSalePrice?: Price
  freightPaymentWay?: CodeOf<FreightPaymentWay> | null
  sendGoodsWay?: CodeOf<SendGoodsWay> | null
  freightPaymentPrice?: Price
  goodsSpu?: string | null
  totalBrowse?: number | string | null
  finenessId?: CodeOf<Fineness> | null
  goodsInfoDetailSellerInfoDto?: {
    salesCounts?: number | string | null
    goodsCounts?: number | string | null
    shopGoodsDetailList?: SellersGoods[] | null
    sellerInfoDto?: SecondhandSellerInfo | null
  } | null
  goodsInfoIntroduceDetailDto?: UsedGoodsFacts | null
}
