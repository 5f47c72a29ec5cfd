import type { Arriving } from '@/api'
import type { CartShop } from '@/api/records/purchaseList'
import { $http } from '@/norvane-df/request'
import { withNumbers } from './withNumbers'

/** What of one shop stands on the purchase list, with lists also where there are none, and numbers to count with. */
export const openedCart = (shop: Arriving<CartShop>): CartShop => ({
  ...shop,
  shoppingCartGoodsList: (shop.shoppingCartGoodsList ?? []).map(goods => ({
    ...goods,
    goodsSkuList: (goods.goodsSkuList ?? []).map(sku =>
      withNumbers(sku, 'stock', 'goodsCount', 'startWholesale', 'canBuyFlashGoodsNum', 'limitedNum'),
    ),
  })),
})

/** How the buyer hears of a call: that it is under way, and why it was refused. */
export type Telling = [wait?: string, refusal?: boolean | 'never']

/** The whole purchase list. */
export async function loadCarts(...telling: Telling): Promise<CartShop[]> {
  const { data } = await $http('shopcart.shoppingcartAllList', {}, {}, [], ...telling)
  return (data ?? []).map(openedCart)
}

/**
 * What some words find on it, page after page. The back end says which one to ask for next, but not every one which is
 * the last: that comes once more.
 */
export async function findCarts(words: string, ...telling: Telling): Promise<CartShop[]> {
  const shops: CartShop[] = []
  for (let pageNum = 0; ;) {
    const query = { pageNum, pageSize: 10, words }
    const { rows, lastPage } = await $http('shopcart.shoppingcartList', query, {}, [], ...telling)
    const known = new Set(shops.map(({ id }) => id))
    const others = rows.filter(({ id }) => !known.has(id))
    shops.push(...others.map(openedCart))
    if (lastPage || !others.length) return shops
    pageNum = rows[0].reslutPageNum ?? pageNum + 1
  }
}
