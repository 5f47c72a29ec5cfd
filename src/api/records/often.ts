import type { CodeOf } from '../codes'
import type { Id } from '../entry'
import type { AtmosphereInfo, GoodsStatus, Price } from './goods'
import type { SellerType } from './seller'

/** The frame of a goods in these lists. */
interface Framed {
  atmosphereFlag: boolean
  mktSetMarketFiledReturnDTO: { atmosphereInfo: AtmosphereInfo | null } | null
}

/** A specification that a buyer orders again and again. */
export interface OrderOftenGoods extends Framed {
  goodsId: Id
  goodsSkuId: Id
  goodsImg: string
  goodsTitle: string
  goodsSpuCode: string
  /** The former price, where there is a lower one. */
  goodsPrice: Price
  goodsCutPrice?: Price
  /** Without one it can't be had any more. */
  goodsStatus: CodeOf<GoodsStatus> | null
  orderCounts: number
  isSpecialOffer: boolean
  sellerType: CodeOf<SellerType>
  /** Another goods of the same model. */
  recOrderOftenGoods?: Framed &
    Pick<OrderOftenGoods, 'goodsId' | 'goodsImg' | 'goodsTitle' | 'goodsSpuCode' | 'goodsPrice'>
}

/** A shop that a buyer orders from again and again. */
export interface OrderOftenShop {
  sellerId: Id
  sellerName: string
  sellerType: CodeOf<SellerType>
  mainBusiness: string
  orderCounts: number
  goodsList?:
    (Framed & Pick<OrderOftenGoods, 'goodsImg' | 'goodsTitle' | 'goodsPrice' | 'isSpecialOffer'>)[] | null
}

export interface OftenQuery {
  /** A first-rank category; an empty text for all. */
  goodsCategoryOneId: number | string
}
