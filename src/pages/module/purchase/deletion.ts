import type { Id } from '@/api'
import type { CartDeletion, CartGoods, CartLineKey, CartShop, CartSku } from '@/api/records/purchaseList'
import { entriesOf, entriesOfGoods, type Entry } from './entries'
import type { Keys } from './selection'

/** What is deleted: whole shops, whole goods, single lines. */
export interface Deletion extends Required<CartDeletion> {
  sellerDeleteIdList: { sellerId: Id; shoppingCartId: Id }[]
}

/** The back end takes the id of a goods where that of a specification stands. */
const goodsKey = ({ id }: CartShop, { goodsId, isMiniAdd }: CartGoods): CartLineKey => ({
  shoppingCartId: id,
  goodsSkuId: goodsId,
  isMiniAdd,
})
const skuKey = ({ id }: CartShop, { goodsSkuId, isMiniAdd }: CartSku): CartLineKey => ({
  shoppingCartId: id,
  goodsSkuId,
  isMiniAdd,
})

const nothing: Deletion = { sellerDeleteIdList: [], goodsDeleteList: [], skuDeleteList: [] }

export const ofGoods = (shop: CartShop, goods: CartGoods): Deletion => ({
  ...nothing,
  goodsDeleteList: [goodsKey(shop, goods)],
})

export const ofSku = (shop: CartShop, sku: CartSku): Deletion => ({
  ...nothing,
  skuDeleteList: [skuKey(shop, sku)],
})

export const isEmpty = (deletion: Required<CartDeletion>) =>
  Object.values(deletion).every(list => !list.length)

const isAllTicked = (entries: Entry[], ticked: Keys) =>
  entries.length > 0 && entries.every(({ key }) => ticked.has(key))

/** The goods of a shop that are ticked as a whole, and the ticked lines of all others. */
export function ofTickedGoods(shop: CartShop, ticked: Keys, partial = false): Deletion {
  const deletion: Deletion = { sellerDeleteIdList: [], goodsDeleteList: [], skuDeleteList: [] }
  for (const goods of shop.shoppingCartGoodsList) {
    const entries = entriesOfGoods(shop, goods)
    const gone = entries.filter(({ key }) => ticked.has(key))
    if (gone.length && ((!partial && isAllTicked(entries, ticked)) || !gone[0].sku))
      deletion.goodsDeleteList.push(goodsKey(shop, goods))
    else deletion.skuDeleteList.push(...gone.map(({ sku }) => skuKey(shop, sku!)))
  }
  return deletion
}

/**
 * Deletes what is ticked. A shop or a goods goes as a whole only if all of it is ticked, and not when only a part of it
 * may be on the screen, as under a search.
 */
export function ofTicked(shops: CartShop[], ticked: Keys, partial: boolean): Deletion {
  const deletion: Deletion = { sellerDeleteIdList: [], goodsDeleteList: [], skuDeleteList: [] }
  for (const shop of shops) {
    if (!partial && isAllTicked(entriesOf([shop]), ticked)) {
      deletion.sellerDeleteIdList.push({ sellerId: shop.sellerId, shoppingCartId: shop.id })
      continue
    }
    const { goodsDeleteList, skuDeleteList } = ofTickedGoods(shop, ticked, partial)
    deletion.goodsDeleteList.push(...goodsDeleteList)
    deletion.skuDeleteList.push(...skuDeleteList)
  }
  return deletion
}

const nameOf = ({ shoppingCartId, goodsSkuId, isMiniAdd }: CartLineKey) =>
  `${shoppingCartId} ${goodsSkuId} ${isMiniAdd}`

/** What is left of the shops. One that has lost nothing stays the same object. */
export function without(shops: CartShop[], deletion: Deletion): CartShop[] {
  const goneShops = new Set(deletion.sellerDeleteIdList.map(({ shoppingCartId }) => shoppingCartId))
  const goneGoods = new Set(deletion.goodsDeleteList.map(nameOf))
  const goneSkus = new Set(deletion.skuDeleteList.map(nameOf))

  function leftOf(shop: CartShop, goods: CartGoods): CartGoods[] {
    if (goneGoods.has(nameOf(goodsKey(shop, goods)))) return []
    const goodsSkuList = goods.goodsSkuList?.filter(sku => !goneSkus.has(nameOf(skuKey(shop, sku))))
    if (goodsSkuList?.length === goods.goodsSkuList?.length) return [goods]
    return goodsSkuList.length ? [{ ...goods, goodsSkuList }] : []
  }

  return shops.flatMap(shop => {
    if (goneShops.has(shop.id)) return []
    const all = shop.shoppingCartGoodsList
    const left = all.flatMap(goods => leftOf(shop, goods))
    if (left.length === all.length && left.every((goods, index) => goods === all[index])) return [shop]
    return left.length ? [{ ...shop, shoppingCartGoodsList: left }] : []
  })
}

/** None of what was to be deleted is there. */
export function isGone(shops: CartShop[], deletion: Deletion): boolean {
  const left = without(shops, deletion)
  return left.length === shops.length && left.every((shop, index) => shop === shops[index])
}
