import type { OrderGoodsSnapshot } from '@/api/records/order'

/** What the sheet of parameters tells of an ordered goods. */
export const snapshotParameters = (goods: OrderGoodsSnapshot) => [
  { key: '包装规格', value: `${goods.goodsSku?.packageCount ?? ''}/${goods.goodsSku?.packageUnit ?? ''}` },
  { key: '品牌', value: goods.brand ?? '' },
  { key: '产地', value: goods.origin ?? '' },
  { key: '材质', value: goods.material ?? '' },
  { key: '售后质保', value: goods.aftersale ?? '' },
  ...(goods.customParameterList ?? []),
]
