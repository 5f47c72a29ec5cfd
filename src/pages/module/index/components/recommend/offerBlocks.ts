import type { GoodsCardItem } from '@/api/records/goods'
import type { FlashSaleGoods, OfferGoods } from '@/api/records/offer'
import { resized } from '@/components/goods/picture'
import type { PlainPath } from '@/shell'

interface OfferForm {
  /** Two words, the second in colour, or a drawn title. */
  title: [string, string] | string
  label?: string
  more: string
  /** The campaign's page. */
  page: PlainPath
  /** Side of the pictures in rpx. */
  picture: number
  /** The pictures come as they are, in their full size. */
  fullSize?: boolean
  named?: boolean
  centred?: boolean
  /** The normal prices stand beside the prices as long as there is room for all of them. */
  besideIfShort?: boolean
}

const specials = {
  title: '/static/module/preferential/list-title.png',
  more: '更多特价',
  page: '/pages/module/preferential/index',
  fullSize: true,
} satisfies Partial<OfferForm>

/** What the rows of offers on the home page differ in. */
export const offerBlocks = {
  SeckillOnly: {
    title: ['限时', '秒杀'],
    label: '限时抢',
    more: '更多惊喜',
    page: '/pages/module/recommend/seckill',
    picture: 166,
    named: true,
    besideIfShort: true,
  },
  /** The specials across the whole width. */
  PreferentialOnly: { ...specials, label: '福利薅羊毛', picture: 110, centred: true },
  /** The specials beside the offers for new customers. */
  Preferential: { ...specials, picture: 130 },
  NewUser: {
    title: ['新客', '专享'],
    more: '新用户福利',
    page: '/pages/module/newUserActivity/index',
    picture: 130,
    besideIfShort: true,
  },
} satisfies Record<string, OfferForm>

export type OfferBlockName = keyof typeof offerBlocks

export const offerForm = (name: OfferBlockName): OfferForm => offerBlocks[name]

/** The goods as a tile shows it. */
export const offerTile = (goods: OfferGoods | FlashSaleGoods, form: OfferForm): GoodsCardItem => ({
  ...goods,
  imageUrl: form.fullSize ? goods.goodsImageUrl : resized(goods.goodsImageUrl, 'w97_h91_2'),
  title: form.named && 'goodsName' in goods ? goods.goodsName : undefined,
  price: goods.discountShopPrice,
  originPrice: goods.shopPrice,
})

const widthOf = (price: unknown, digit: number, point: number) =>
  [...String(price ?? '')].reduce((width, sign) => width + (sign === '.' ? point : digit), 0)

/** Whether the two prices of some goods are too long for one line. */
export const breaksPriceLine = (list: Pick<OfferGoods, 'discountShopPrice' | 'shopPrice'>[]) =>
  list.some(
    ({ discountShopPrice, shopPrice }) =>
      widthOf(discountShopPrice, 16, 10) + widthOf(shopPrice, 12, 6) > 100,
  )
