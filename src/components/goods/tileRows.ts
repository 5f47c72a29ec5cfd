import type { GoodsCardItem } from '@/api/records/goods'
import { resized } from './picture'

type Field = keyof GoodsCardItem

/** What a row of tiles shows of its goods: of several fields the first that holds a value. */
export interface TileRow {
  pictures: Field[]
  /** The size in which the picture store gives the pictures; without it they come as they are. */
  pictureSize?: string
  titles?: Field[]
  prices: Field[]
  /** Where the goods' id stands. */
  id?: 'id'
  /** Width and height of the pictures in rpx. */
  tile: [width: number, height: number]
  /** Nothing but picture, name and price. */
  bare?: boolean
}

/** Goods as most lists give them. */
export const plainRow: TileRow = {
  pictures: ['imageUrl', 'image'],
  pictureSize: 'w66_h66_2',
  prices: ['shopPrice', 'price'],
  tile: [160, 154],
}

/** Below a shop that a search has found. */
export const foundShopRow: TileRow = {
  pictures: ['imageUrl'],
  pictureSize: 'w88_h88_2',
  prices: ['minSkuSalePrice'],
  tile: [160, 160],
}

/** The buyer's own goods on the home page; a shop's best sellers below a goods detail. */
export const recommendedRow: TileRow = {
  pictures: ['imageUrl', 'goodsImageUrl', 'mainUrl'],
  pictureSize: 'w94_h91_2',
  titles: ['title', 'goodsName'],
  prices: ['shopPrice', 'minSkuSalePrice', 'goodsPrice'],
  tile: [166, 166],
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
