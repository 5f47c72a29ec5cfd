import { is } from '@/api/codes'
import { GoodsStatus } from '@/api/records/goods'
import type { CartGoods, CartShop, CartSku } from '@/api/records/purchaseList'
import type { CartCheckedKey } from '@/norvane-df/store/storeExt'

/** A line as it stands on the screen. */
export interface ShownSku extends CartSku {
  /** The quantity that the back end knows, while another one is on its way there. */
  savedCount?: number
}

/** What can be ticked: a line with the goods and the shop that it belongs to, or a goods that has none. */
export interface Entry {
  key: CartCheckedKey
  shop: CartShop
  goods: CartGoods
  sku?: ShownSku
}

/** An entry that is a line. */
export type Line = Entry & { sku: ShownSku }

export const isLine = (entry: Entry): entry is Line => entry.sku !== undefined

/** The same specification can stand on the list of a family account, and again as taken over from a transfer order. */
const keyOf = (shop: CartShop, goods: CartGoods, sku?: CartSku): CartCheckedKey =>
  `${shop.id} ${sku ? sku.goodsSkuId : `goods ${goods.goodsId}`} ${(sku ?? goods).isMiniAdd}`

export const entriesOfGoods = (shop: CartShop, goods: CartGoods): Entry[] =>
  goods.goodsSkuList?.length
    ? goods.goodsSkuList.map(sku => ({ key: keyOf(shop, goods, sku), shop, goods, sku }))
    : [{ key: keyOf(shop, goods), shop, goods }]

export const entriesOf = (shops: CartShop[]): Entry[] =>
  shops.flatMap(shop => shop.shoppingCartGoodsList.flatMap(goods => entriesOfGoods(shop, goods)))

export const isOnSale = ({ goodsStatus }: Pick<CartGoods, 'goodsStatus'>) =>
  is(goodsStatus, GoodsStatus.onSale)

/** It is on sale and there is some of it. */
export const isInStock = ({ goods, sku }: Entry) => isOnSale(goods) && sku !== undefined && sku.stock > 0

/** The buyer can tick it as it is. For the others something has to be chosen anew first. */
export const isSelectable = (entry: Entry) =>
  isInStock(entry) &&
  entry.goods.ifHasStock &&
  entry.sku!.ifHasStock &&
  !entry.sku!.ifDel &&
  !entry.sku!.startWholesaleIfChange &&
  entry.sku!.goodsCount > 0

/** The shop with a line changed. Whatever else it holds stays the same object. */
export function withSku({ shop, goods, sku }: Line, change: Partial<ShownSku>): CartShop {
  const changed = {
    ...goods,
    goodsSkuList: goods.goodsSkuList.map(other => (other === sku ? { ...sku, ...change } : other)),
  }
  return {
    ...shop,
    shoppingCartGoodsList: shop.shoppingCartGoodsList.map(other => (other === goods ? changed : other)),
  }
}
