import type { CartGoods, CartShop } from '@/api/records/purchaseList'

/** How high things stand on the list, about, in rpx. */
const shopHead = 110
export const heightOf = ({ goodsSkuList }: CartGoods) => 190 + 210 * (goodsSkuList?.length ?? 0)

/** No phone shows more of the list than this when the page opens. */
const screen = 1200

/** How many goods of each shop are in sight then. */
export function countInSight(shops: CartShop[]): number[] {
  let top = 0
  return shops.map(({ shoppingCartGoodsList }) => {
    top += shopHead
    const tops = shoppingCartGoodsList.map(goods => (top += heightOf(goods)) - heightOf(goods))
    return tops.filter(start => start < screen).length
  })
}
