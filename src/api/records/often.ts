import type { Code } from '../entry'
import type { AtmosphereInfo, Price } from './goods'

/** The frame of a goods in these lists. */
interface Framed {
  atmosphereFlag: boolean
  mktSetMarketFiledReturnDTO: { atmosphereInfo: AtmosphereInfo | null } | null
}

/** A specification that a buyer orders again and again. */
export interface OrderOftenGoods extends Framed {
  goodsId: number
  goodsSkuId: number
  goodsImg: string
  goodsTitle: string
  goodsSpuCode: string
  /** The former price, where there is a lower one. */
  goodsPrice: Price
  goodsCutPrice?: Price
  /** "4": on sale; "3": sold out. */
  goodsStatus: Code
  orderCounts: number
  isSpecialOffer: boolean
  /** 1: local warehouse; 2: factory. */
  sellerType: Code
  /** Another goods of the same model. */
  recOrderOftenGoods?: Framed &
    Pick<OrderOftenGoods, 'goodsId' | 'goodsImg' | 'goodsTitle' | 'goodsSpuCode' | 'goodsPrice'>
}

/** A shop that a buyer orders from again and again. */
export interface OrderOftenShop {
  sellerId: number
  sellerName: string
  sellerType: Code
  mainBusiness: string
  orderCounts: number
  goodsList: (Framed & Pick<OrderOftenGoods, 'goodsImg' | 'goodsTitle' | 'goodsPrice' | 'isSpecialOffer'>)[]
}

export interface OftenQuery {
  /** A first-rank category; an empty text for all. */
  goodsCategoryOneId: number | string
}
