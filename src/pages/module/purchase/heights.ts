import type { CartGoods, CartShop } from '@/api/records/purchaseList'

/** How high things stand on the list, about, in rpx. */
const headHeight = 110
export const lineHeight = 210
export const goodsHeight = ({ goodsSkuList }: CartGoods) => 190 + lineHeight * (goodsSkuList?.length ?? 0)
export const shopHeight = ({ shoppingCartGoodsList }: CartShop) =>
  shoppingCartGoodsList.reduce((height, goods) => height + goodsHeight(goods), headHeight)

/** No phone shows more of the list than this when the page opens. */
const screen = 1200

/** How many goods of each shop are in sight then. */
export function countInSight(shops: CartShop[]): number[] {
  let end = 0
  return shops.map(({ shoppingCartGoodsList }) => {
    end += headHeight
    const tops = shoppingCartGoodsList.map(goods => (end += goodsHeight(goods)) - goodsHeight(goods))
    return tops.filter(top => top < screen).length
  })
}
