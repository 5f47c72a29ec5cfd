/*
 * Runs `tileOf` with several rows over goods that lack some fields, to see which field a tile
 * falls back on and what a bare row leaves out.
 */
import { expect, test } from 'vitest'
import type { GoodsCardItem } from '@/api/records/goods'
import { foundShopRow, plainRow, recommendedRow, tileOf, type TileRow } from './tileRows'

/**
 * There is no `imageUrl`, so a plain row has to go on to `image`.
 */
const pictures = { image: '/i', goodsImageUrl: '/g', mainUrl: '/m' }
const bareRow: TileRow = { ...plainRow, pictureSize: undefined, bare: true }

// A price of 0 counts as missing: `shopPrice` 0 gives way to `price` 8. Fields the row doesn't
// list are never used, however well filled.
test.each<[string, TileRow, GoodsCardItem, GoodsCardItem]>([
  [
    'another picture and another price',
    plainRow,
    { ...pictures, shopPrice: 0, price: 8 },
    { imageUrl: '/i?x-oss-process=style/w66_h66_2', price: 8 },
  ],
  ['neither', plainRow, { minSkuSalePrice: 8 }, { imageUrl: undefined, price: undefined }],
  ['the price of a shop', foundShopRow, { shopPrice: 9, minSkuSalePrice: '7.5' }, { price: '7.5' }],
  ['another name', recommendedRow, { goodsName: '锤子', title: '' }, { title: '锤子' }],
  ['no other name', plainRow, { goodsName: '锤子' }, { title: undefined }],
  ['a picture in its own size', bareRow, pictures, { imageUrl: '/i' }],
  ['a special offer', plainRow, { isSpecialOffer: true }, { isSpecialOffer: true }],
  [
    'nothing special',
    bareRow,
    { isSpecialOffer: true, atmosphereFlag: 1 },
    { isSpecialOffer: undefined, atmosphereFlag: undefined },
  ],
])('a tile shows %s', (_, row, goods, shown) => {
  const tile = tileOf(goods, row)
  const fields = Object.keys(shown) as (keyof GoodsCardItem)[]
  // Only the fields named in `shown` are compared; one that is expected to be undefined fails if
  // the tile still carries it.
  expect(Object.fromEntries(fields.map(field => [field, tile[field]]))).toEqual(shown)
})
