import type { GoodsCardItem } from '@/api/records/goods'
import { resized } from './picture'

type Field = keyof GoodsCardItem

/** What a row of tiles shows of its goods: of several fields the first that holds a value. */
interface TileRow {
  pictures: Field[]
  /** The size in which the picture store gives the pictures; without it they come as they are. */
  pictureSize?: string
  titles?: Field[]
  prices: Field[]
  /** Where the goods' id stands. */
  id?: 'id'
  /** Width and height of the pictures in rpx. */
  tile: [width: number, height: number]
  /** Names take two lines. */
  twoColumns?: boolean
  /** Nothing but picture, name and price. */
  bare?: boolean
}

/** A row is named after the place where it stands. */
export type TileRowName =
  | 'hot'
  | 'shop'
  | 'newShop'
  | 'shopCollection'
  | 'activity'
  | 'marketShop'
  | 'foundShop'
  | 'followedShop'
  | 'recommended'
  | 'kelbo'

export const tileRows: Record<TileRowName, TileRow> = {
  /** Hot goods of a home channel. */
  hot: {
    pictures: ['imageUrl', 'image'],
    pictureSize: 'w66_h66_2',
    prices: ['shopPrice', 'price'],
    tile: [160, 154],
    twoColumns: true,
  },
  /** The rows of the shop page. */
  shop: {
    pictures: ['imageUrl', 'image'],
    pictureSize: 'w66_h66_2',
    prices: ['shopPrice', 'price', 'minSkuSalePrice4Seller'],
    tile: [170, 160],
    twoColumns: true,
  },
  /** Below a shop that is recommended as new. */
  newShop: {
    pictures: ['imageUrl', 'image'],
    pictureSize: 'w66_h66_2',
    prices: ['shopPrice', 'price'],
    tile: [160, 154],
    twoColumns: true,
  },
  /** Below a shop of a shop collection. */
  shopCollection: {
    pictures: ['imageUrl', 'goodsImageUrl', 'mainUrl'],
    prices: ['shopPrice', 'minSkuSalePrice', 'goodsPrice'],
    tile: [160, 160],
    twoColumns: true,
  },
  /** Below a shop of a system activity. */
  activity: {
    pictures: ['imageUrl', 'image'],
    prices: ['shopPrice', 'price'],
    tile: [160, 154],
    bare: true,
  },
  /** Below a shop that a market presents. */
  marketShop: {
    pictures: ['imageUrl', 'image'],
    pictureSize: 'w88_h88_2',
    prices: ['shopPrice', 'price'],
    tile: [152, 152],
    twoColumns: true,
  },
  /** Below a shop that a search has found. */
  foundShop: {
    pictures: ['imageUrl'],
    pictureSize: 'w88_h88_2',
    prices: ['minSkuSalePrice'],
    tile: [160, 160],
  },
  /** Below a shop that the buyer follows. */
  followedShop: {
    pictures: ['goodsImageUrl'],
    pictureSize: 'w88_h88_2',
    titles: ['goodsName'],
    prices: ['goodsPrice'],
    tile: [160, 160],
  },
  /** The buyer's own goods on the home page; a shop's best sellers below a goods detail. */
  recommended: {
    pictures: ['imageUrl', 'goodsImageUrl', 'mainUrl'],
    pictureSize: 'w94_h91_2',
    titles: ['title', 'goodsName'],
    prices: ['shopPrice', 'minSkuSalePrice', 'goodsPrice'],
    tile: [166, 166],
    twoColumns: true,
  },
  /** Goods that are paid with Kelbo. */
  kelbo: {
    pictures: ['image', 'imageUrl', 'goodsImageUrl', 'mainUrl'],
    pictureSize: 'w91_h94_2',
    titles: ['title', 'goodsName'],
    prices: ['price'],
    id: 'id',
    tile: [166, 166],
  },
}

/** The goods with picture, name and price where a tile looks for them. */
export function tileOf(goods: GoodsCardItem, row: TileRow): GoodsCardItem {
  const first = (fields: Field[]) => fields.map(field => goods[field]).find(Boolean) as string | undefined
  const picture = first(row.pictures)
  const shown = {
    imageUrl: row.pictureSize ? resized(picture, row.pictureSize) : picture,
    title: first(row.titles ?? ['title']),
    price: first(row.prices),
    originPrice: goods.oriPrice,
  }
  return row.bare ? shown : { ...goods, ...shown }
}
