import type { CodeOf, Flag } from '../codes'
import type { Id } from '../entry'
import type { AtmosphereInfo, GoodsStatus } from './goods'
import type { PriceFlag } from './goodsDetail'
import type { SellerType } from './seller'

/** "1": taken over from a transfer order; "0": put there by the buyer. */
export type MiniAdd = '0' | '1'

/** What of one shop stands on the purchase list: the buyer's own, or a family account's. */
export interface CartShop {
  /** The cart's id. Its goods and lines call it `shoppingCartId`. */
  id: Id
  sellerId: Id
  sellerName: string
  sellerType: CodeOf<SellerType>
  /** Of a family account. */
  isFamilyNo: Flag
  familyNoName: string
  shoppingCartGoodsList: CartGoods[]
  /** The page to ask for next. Only the first row of a page is read. */
  reslutPageNum: number
}

export interface CartGoods {
  id: Id
  goodsId: Id
  shoppingCartId: Id
  goodsTitle: string
  goodsSpuCode: string
  imageUrl: string
  goodsStatus: CodeOf<GoodsStatus>
  ifHasStock: boolean
  /** The list of an after-sales case knows none. */
  isMiniAdd?: MiniAdd
  isSpecialOffer: boolean
  isGiftGoods: boolean
  couponTags?: string[] | null
  /** The third-rank category. */
  rank3Id: Id
  atmosphereFlag: boolean
  atmosphereInfo: AtmosphereInfo | null
  /** The frame's name in the list of an after-sales case. */
  mktAtmosphereGoodsDTO?: AtmosphereInfo | null
  /** Another shop's goods of the kind, while this one can't be bought. */
  shoppingCartRecSpuCodeDto?: CartRecommendation
  goodsSkuList: CartSku[]
}

export interface CartRecommendation {
  goodsId: Id
  imageUrl: string
  title: string
  spuCode: string
  shopPrice: number
  atmosphereFlag: boolean
  atmosphereInfo: AtmosphereInfo | null
}

/** One specification, with the quantity that the buyer means to order. */
export interface CartSku {
  goodsSkuId: Id
  goodsSkuCode: string
  goodsId: Id
  shoppingCartId: Id
  shoppingCartDetailId: Id
  skuName: string
  stock: number
  goodsCount: number
  startWholesale: number
  /** The seller has changed the minimum since the quantity was chosen. */
  startWholesaleIfChange: boolean
  /** The seller has removed the specification. */
  ifDel: boolean
  ifHasStock: boolean
  /** An activity price applies. */
  ifFlash: Flag
  priceFlag: CodeOf<PriceFlag>
  /** Units that the buyer still gets at the activity price. */
  canBuyFlashGoodsNum: number
  limitedNum?: number
  /** The activity price while there is one. */
  shopPrice: number
  /** The regular price while there is an activity price. */
  usualShopPrice: number
  /** In the list of an after-sales case this is the activity price, and `shopPrice` the regular one. */
  salePrice?: number
  vipPrice?: number | null
  /** Kelbo for each yuan. */
  returnKelboRatio: number
  isMiniAdd?: MiniAdd
  /** The quantities to choose from. */
  buyCountArray?: number[] | null
  orderGoodsMiniList?: { goodsCount: number }[] | null
  orderGoodsMiniCounts?: number
}

/** What is put on the purchase list. */
export interface CartAddLine {
  goodsId: Id
  goodsSkuId: Id
  goodsCount: number
  isMiniAdd: MiniAdd
}

/** Sets the quantity of a line. */
export interface CartEdit extends Omit<CartAddLine, 'isMiniAdd'> {
  shoppingCartId: Id
  isMiniAdd?: MiniAdd
}

/** Names a line. */
export interface CartLineKey {
  shoppingCartId: Id
  goodsSkuId: Id
  isMiniAdd?: MiniAdd
}

export interface CartDeletion {
  /** Whole carts. The list of a case names its seller by the bare id. */
  sellerDeleteIdList?: ({ sellerId: Id; shoppingCartId: Id } | Id)[]
  /** All lines of a goods, whose id stands in `goodsSkuId`. */
  goodsDeleteList?: CartLineKey[]
  skuDeleteList?: CartLineKey[]
}

/** Puts other specifications in the place of a line. */
export interface CartReselection {
  delGoodsSkuId: Id
  shoppingCartDetailId: Id
  addGoodsList: CartAddLine[]
}
