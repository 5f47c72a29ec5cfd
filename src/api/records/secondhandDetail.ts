import type { CodeOf, Flag } from '../codes'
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
  goodsId: number
  goodsImageUrl: string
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
  goodsId: number
  sellerId: number
  goodsTempStatus: CodeOf<GoodsTempStatus>
  goodsTempSubStatus?: CodeOf<GoodsTempSubStatus>
  /** Title and description in one. */
  goodsTitle?: string
  goodsImageUrl?: string
  goodsImageList?: UsedMedia[] | null
  salePrice?: Price
  /** Counts where there is no `salePrice`. */
  goodsPrice?: Price
  oriSalePrice?: Price
  freightPaymentWay?: CodeOf<FreightPaymentWay>
  sendGoodsWay?: CodeOf<SendGoodsWay>
  freightPaymentPrice?: Price
  goodsSpu?: string
  totalBrowse?: number
  finenessId?: CodeOf<Fineness>
  goodsInfoDetailSellerInfoDto?: {
    salesCounts?: number
    goodsCounts?: number
    shopGoodsDetailList?: SellersGoods[]
    sellerInfoDto?: SecondhandSellerInfo
  }
  goodsInfoIntroduceDetailDto?: UsedGoodsFacts | null
}
