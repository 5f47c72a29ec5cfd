/*
 * Builds purchase list records from the inside out: specifications go into goods, and goods into a
 * shop. Codes and names are derived from the ids, so a test can tell its records apart by number
 * alone. The overrides are spread last and win over every default, including the derived fields.
 * The lists passed in are used as they are, so shops built from the same array share its goods.
 */
import type { CartGoods, CartShop, CartSku } from '@/api/records/purchaseList'

/** Records for tests. Only what a test tells of them differs from a line that can be ordered. */
export const sku = (goodsSkuId: number, more: Partial<CartSku> = {}): CartSku => ({
  goodsSkuId,
  goodsSkuCode: `${goodsSkuId}`,
  goodsId: 0,
  shoppingCartId: 0,
  shoppingCartDetailId: goodsSkuId,
  skuName: `规格${goodsSkuId}`,
  stock: 100,
  goodsCount: 10,
  startWholesale: 10,
  startWholesaleIfChange: false,
  ifDel: false,
  ifHasStock: true,
  ifFlash: 0,
  priceFlag: 0,
  canBuyFlashGoodsNum: 0,
  shopPrice: 1,
  usualShopPrice: 1,
  returnKelboRatio: 0.1,
  isMiniAdd: '0',
  buyCountArray: [],
  orderGoodsMiniList: [],
  ...more,
})

export const goods = (
  goodsId: number,
  goodsSkuList: CartSku[],
  more: Partial<CartGoods> = {},
): CartGoods => ({
  id: goodsId,
  goodsId,
  shoppingCartId: 0,
  goodsTitle: `商品${goodsId}`,
  goodsSpuCode: `${goodsId}`,
  imageUrl: '',
  goodsStatus: 4,
  ifHasStock: true,
  isMiniAdd: '0',
  isSpecialOffer: false,
  isGiftGoods: false,
  couponTags: [],
  rank3Id: 0,
  atmosphereFlag: false,
  atmosphereInfo: null,
  goodsSkuList,
  ...more,
})

/**
 * The seller id is the shop's id plus 1000, so shop 1 belongs to seller 1001 and a mix-up of the
 * two ids shows in a test.
 */
export const shop = (
  id: number,
  shoppingCartGoodsList: CartGoods[],
  more: Partial<CartShop> = {},
): CartShop => ({
  id,
  sellerId: id + 1000,
  sellerName: `店铺${id}`,
  sellerType: 0,
  isFamilyNo: 0,
  familyNoName: '',
  shoppingCartGoodsList,
  reslutPageNum: 0,
  ...more,
})
