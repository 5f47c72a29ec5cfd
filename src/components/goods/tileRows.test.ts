import { expect, test } from 'vitest'
import type { GoodsCardItem } from '@/api/records/goods'
import { tileOf, tileRows, type TileRowName } from './tileRows'

const pictures = { image: '/i', goodsImageUrl: '/g', mainUrl: '/m' }

test.each<[TileRowName, GoodsCardItem, GoodsCardItem]>([
  [
    'hot',
    { ...pictures, shopPrice: 0, price: 8 },
    { imageUrl: '/i?x-oss-process=style/w66_h66_2', price: 8 },
  ],
  ['hot', { minSkuSalePrice: 8 }, { imageUrl: undefined, price: undefined }],
  ['shop', { minSkuSalePrice4Seller: '7.5' }, { price: '7.5' }],
  ['shopCollection', { ...pictures, minSkuSalePrice: 6, goodsPrice: 5 }, { imageUrl: '/g', price: 6 }],
  ['shopCollection', { goodsName: '锤子' }, { title: undefined }],
  ['recommended', { goodsName: '锤子', title: '' }, { title: '锤子' }],
  [
    'kelbo',
    { ...pictures, shopPrice: 9 },
    { imageUrl: '/i?x-oss-process=style/w91_h94_2', price: undefined },
  ],
  ['newShop', { isSpecialOffer: true }, { isSpecialOffer: true }],
  [
    'activity',
    { isSpecialOffer: true, atmosphereFlag: 1 },
    { isSpecialOffer: undefined, atmosphereFlag: undefined },
  ],
])('a tile in the row "%s" shows %o as %o', (name, goods, shown) => {
  const tile = tileOf(goods, tileRows[name])
  const fields = Object.keys(shown) as (keyof GoodsCardItem)[]
  expect(Object.fromEntries(fields.map(field => [field, tile[field]]))).toEqual(shown)
})
