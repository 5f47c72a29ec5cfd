/*
 * Turns a cart into the record of the purchase list. The lines are first grouped into rows, each
 * row becomes a goods, and each line in it becomes one of its SKUs. Stock, prices and offers are
 * looked up anew on each call, while the count comes from the line. The list for after-sales cases
 * is made from the finished record and only changes names and prices, so a change to the ordinary
 * list reaches it too. Each line must name an SKU that `findItem` knows, or the whole record
 * fails.
 */
import { isSet } from '../../src/api/codes'
import { GoodsStatus } from '../../src/api/records/goods'
import { PriceFlag } from '../../src/api/records/goodsDetail'
import type { CartGoods, CartRecommendation, CartShop, CartSku } from '../../src/api/records/purchaseList'
import type { Buyer } from '../buyer'
import { sameFromOthers, type Goods } from '../seed/catalogue'
import { giftsOn } from '../seed/gifts'
import { isSpecial } from '../seed/promotions'
import { couponTags } from '../trade/coupons'
import { memberPrice, offerFor } from '../trade/offers'
import type { Cart, Line } from '../trade/purchaseList'
import { findItem, type Shelf } from '../trade/shelves'
import { frameOf } from './goodsCard'

/** How many packs the list of quantities offers at most. */
const mostPacks = 200

/** A cart as the purchase list shows it, with the present stock and prices. */
export const cartShop = (buyer: Buyer, cart: Cart): CartShop => ({
  id: cart.id,
  sellerId: cart.shop.id,
  sellerName: cart.shop.name,
  sellerType: cart.shop.sellerType,
  isFamilyNo: cart.bond ? 1 : 0,
  familyNoName: cart.bond?.member.profile.storeName ?? '',
  shoppingCartGoodsList: rowsOf(buyer, cart).map(row => cartGoods(buyer, cart, row)),
  reslutPageNum: 0,
})

/** The same for the list of an after-sales case, which has other names for prices and frames and no member price. */
export function caseCartShop(buyer: Buyer, cart: Cart): CartShop {
  const record = cartShop(buyer, cart)
  // Both new prices are read from the old SKU before they replace anything: what is to be paid
  // moves to `salePrice`, and `shopPrice` becomes the price to compare it with. With a price of 8,
  // a usual price of 10 and no member price, the result is `salePrice` 8 and `shopPrice` 10; with
  // a member price of 9, `shopPrice` is 9.
  const shoppingCartGoodsList = record.shoppingCartGoodsList.map(({ goodsSkuList, ...goods }) => ({
    ...goods,
    mktAtmosphereGoodsDTO: goods.atmosphereInfo,
    goodsSkuList: goodsSkuList.map(sku => ({
      ...sku,
      salePrice: sku.shopPrice,
      shopPrice: sku.vipPrice ?? sku.usualShopPrice,
    })),
  }))
  return { ...record, shoppingCartGoodsList }
}

/**
 * The lines of a row share their goods and their `isMiniAdd`, and there is at least one of them.
 */
interface Row {
  shelf: Shelf
  lines: Line[]
}

/** The lines by goods. Those of transfer orders have rows of their own. */
function rowsOf(buyer: Buyer, { lines }: Cart): Row[] {
  // A map keeps the order in which its keys were added, so rows stand in the order of their first
  // lines.
  const rows = new Map<string, Row>()
  for (const line of lines) {
    const { shelf } = findItem(buyer.world, line.goodsSkuId)!
    // Goods 12 with the flags 0 and 1 gives the keys "12 0" and "12 1", hence two rows.
    const key = `${shelf.goods.goodsId} ${line.isMiniAdd}`
    // A new row is empty only until the next statement, which is why `cartGoods` may read its
    // first line unchecked.
    const row = rows.get(key) ?? { shelf, lines: [] }
    row.lines.push(line)
    rows.set(key, row)
  }
  return [...rows.values()]
}

function cartGoods(buyer: Buyer, cart: Cart, { shelf, lines }: Row): CartGoods {
  const { goods, status } = shelf
  // Looks at all SKUs of the goods, not just those in the cart. A row can thus have stock while
  // the SKU in it has none, and then no other goods is recommended.
  const ifHasStock = shelf.skus.some(({ stock }) => stock > 0)
  const isOnSale = status === 'on sale'
  // The row borrows its id from its first line. The flag can come from there as well, since the
  // grouping made it equal in all of them.
  return {
    id: lines[0].id,
    goodsId: goods.goodsId,
    shoppingCartId: cart.id,
    goodsTitle: goods.title,
    goodsSpuCode: goods.spuCode,
    imageUrl: goods.images[0],
    goodsStatus: isOnSale ? GoodsStatus.onSale : GoodsStatus.soldOut,
    ifHasStock,
    isMiniAdd: lines[0].isMiniAdd,
    isSpecialOffer: isSpecial(goods),
    isGiftGoods: giftsOn(goods).length > 0,
    couponTags: couponTags(goods),
    rank3Id: goods.categoryIds[2],
    ...frameOf(goods),
    shoppingCartRecSpuCodeDto: isOnSale && ifHasStock ? undefined : recommendation(goods),
    goodsSkuList: lines.map(line => cartSku(buyer, cart, line)),
  }
}

function recommendation(goods: Goods): CartRecommendation | undefined {
  // Without a match the result is undefined, and the row then carries no recommendation. The price
  // is the one in the catalogue, not one worked out for the buyer.
  const other = sameFromOthers(goods)
  return (
    other && {
      goodsId: other.goodsId,
      imageUrl: other.images[0],
      title: other.title,
      spuCode: other.spuCode,
      shopPrice: other.price,
      ...frameOf(other),
    }
  )
}

function cartSku(buyer: Buyer, cart: Cart, line: Line): CartSku {
  const item = findItem(buyer.world, line.goodsSkuId)!
  const { sku, shelf } = item
  // Undefined both without an offer and with an offer that has no flash part. All flash fields
  // then fall back, and `shopPrice` is the usual price.
  const flash = offerFor(buyer, item)?.flash
  const transferred = isSet(line.isMiniAdd) ? [{ goodsCount: line.count }] : []
  // Only whole packs count. A stock of 95 in packs of 10 gives 9 packs and the choices 10 to 90; a
  // stock of 5000 in packs of 1 stops at 200. With less than one pack in stock the list of choices
  // is empty.
  const packs = Math.min(mostPacks, Math.floor(sku.stock / sku.startWholesale))
  // A removed SKU or one without stock keeps its entry and is only flagged.
  // `startWholesaleIfChange` compares the pack size kept in the line with the present one.
  return {
    goodsSkuId: sku.goodsSkuId,
    goodsSkuCode: sku.skuCode,
    goodsId: shelf.goods.goodsId,
    shoppingCartId: cart.id,
    shoppingCartDetailId: line.id,
    skuName: sku.skuName,
    stock: sku.stock,
    goodsCount: line.count,
    startWholesale: sku.startWholesale,
    startWholesaleIfChange: line.startWholesale !== sku.startWholesale,
    ifDel: sku.isRemoved,
    ifHasStock: sku.stock > 0,
    ifFlash: flash ? 1 : 0,
    priceFlag: flash?.priceFlag ?? PriceFlag.none,
    canBuyFlashGoodsNum: flash?.canBuyFlashGoodsNum ?? 0,
    limitedNum: flash?.limitedNum,
    shopPrice: flash?.discountShopPrice ?? sku.shopPrice,
    usualShopPrice: sku.shopPrice,
    vipPrice: memberPrice(buyer, item),
    returnKelboRatio: sku.kelboRatio,
    isMiniAdd: line.isMiniAdd,
    buyCountArray: Array.from({ length: packs }, (_, index) => (index + 1) * sku.startWholesale),
    orderGoodsMiniList: transferred,
    orderGoodsMiniCounts: transferred[0]?.goodsCount,
  }
}
