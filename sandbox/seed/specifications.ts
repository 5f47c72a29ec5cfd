import { SkuType } from '../../src/api/records/goodsDetail'
import { SellerType } from '../../src/api/records/seller'
import { goodsPicture } from '../pictures'
import type { Article } from './articles'
import type { Shop } from './shops'
import { draw } from './shuffle'

/** A specification of a goods, which is what buyers order. */
export interface Sku {
  goodsSkuId: number
  skuName: string
  skuCode: string
  saleUnit: string
  /** Its own picture, if it has one. */
  imageUrl: string | null
  skuType: SkuType
  /** Before anybody has ordered. */
  stock: number
  /** The smallest quantity and the step of quantities. */
  startWholesale: number
  /** Yuan per unit. */
  shopPrice: number
  /** What members pay while no other offer runs. */
  vipPrice: number | null
  /** Of one unit, in kilograms. */
  weight: number
  /** The points that buyers get for each yuan. */
  kelboRatio: number
}

const unitsOfBatch = 10
const sizesInBatches = 3
const firstBatch = 90

/** The specifications of an article that a shop offers. Factories sell some in whole batches, a few in no other way. */
export function specificationsOf(
  article: Article,
  shop: Shop,
  goodsId: number,
  spuCode: string,
  priceLevel: number,
): Sku[] {
  const { sizes, startWholesale, saleUnit, picture } = article
  const isSoldOut = draw(goodsId, 20) % 40 === 0
  const hasPictures = draw(goodsId, 21) % 3 === 0
  const hasMemberPrice = draw(goodsId, 22) % 6 === 0
  const loose = sizes.map(({ name: skuName, price }, index): Sku => {
    const shopPrice = priceAt(price, priceLevel)
    const packs = isSoldOut || draw(goodsId, index) % 12 === 0 ? 0 : 20 + (draw(goodsId, index + 10) % 400)
    return {
      goodsSkuId: goodsId * 100 + index,
      skuName,
      skuCode: `${spuCode}-${index + 1}`,
      saleUnit,
      imageUrl: hasPictures ? goodsPicture(picture, index) : null,
      skuType: SkuType.loose,
      stock: startWholesale * packs,
      startWholesale,
      shopPrice,
      vipPrice: hasMemberPrice ? priceAt(shopPrice, 0.95) : null,
      weight: Math.max(0.05, Math.round(price * 2.5) / 100),
      kelboRatio: goodsId % 7 ? 0.1 : 0.29,
    }
  })
  if (shop.sellerType !== SellerType.factory || goodsId % 3) return loose
  const batches = loose.slice(0, sizesInBatches).map((sku, index): Sku => ({
    ...sku,
    goodsSkuId: goodsId * 100 + firstBatch + index,
    skuName: `${sku.skuName} 整批`,
    skuCode: `${sku.skuCode}-Z`,
    skuType: SkuType.wholeBatches,
    startWholesale: sku.startWholesale * unitsOfBatch,
    shopPrice: priceAt(sku.shopPrice, 0.9),
    vipPrice: null,
  }))
  return goodsId % 4 ? [...loose, ...batches] : batches
}

/** A specification that some goods had once. Buyers may still have it on their lists. */
export const formerSpecification = (goodsId: number, [first]: Sku[]): Sku | undefined =>
  draw(goodsId, 23) % 10
    ? undefined
    : {
        ...first,
        goodsSkuId: goodsId * 100 + 99,
        skuName: `${first.skuName} 旧款`,
        skuCode: `${first.skuCode}-J`,
      }

/** The dearer the goods, the rounder the price. */
export function priceAt(price: number, level: number) {
  const perYuan = price < 5 ? 100 : price < 50 ? 10 : 1
  return Math.round(price * level * perYuan) / perYuan
}
