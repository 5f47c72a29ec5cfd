import type { GoodsDetail, GoodsSku } from '@/api/records/goodsDetail'
import type { Mark } from '@/components/goods/marks'
import { picturesOf } from '@/components/goods/media'
import { resized } from '@/components/goods/picture'
import type { MiniProgramShareCard } from '@/util/share'

/** An offer for new customers runs, and the buyer is one. */
export const isForNewCustomer = ({ activtiyType }: Pick<GoodsDetail, 'activtiyType'>) =>
  Boolean(activtiyType?.includes('7'))

/** Whether it is there. */
export function stockText(skus: Pick<GoodsSku, 'stock'>[]): string {
  const there = skus.filter(({ stock }) => stock > 0)
  if (!there.length) return '暂时缺货'
  return there.length < skus.length ? '部分规格缺货' : '有货'
}

/** What stands in front of the name. */
export function titleMarks(goods: GoodsDetail, { goodsSkuFlash }: GoodsSku): Mark[] {
  const isOffered = Number(goodsSkuFlash?.priceFlag) === 1 || goods.isSpecialOffer
  const marks: [applies: unknown, mark: Mark][] = [
    [Number(goods.sellerType) === 1, { kind: 'local', text: '本地仓' }],
    [goods.isSpecialOffer, { kind: 'special', text: '特价' }],
    [Number(goods.isNewCustGoods) === 1 && isOffered, { kind: 'newCustomer', text: '新客专享' }],
    [isForNewCustomer(goods), { kind: 'activeNewCustomer', text: '新客专享' }],
    [goods.saleRegionName, { kind: 'region', text: goods.saleRegionName }],
  ]
  return marks.filter(([applies]) => applies).map(([, mark]) => mark)
}

/** "店铺满100减10、满200减30活动", or nothing. */
export function reductionText({ fullReduceFlag, amountList }: GoodsDetail): string {
  const scope = { 1: '店铺', 2: '商品' }[Number(fullReduceFlag)]
  if (!scope) return ''
  const tiers = (amountList ?? []).map(tier => `满${tier.fullAmount}减${tier.subtractAmount}`)
  return `${scope}${tiers.join('、')}活动`
}

type Parameters = Pick<GoodsDetail, 'brand' | 'origin' | 'material' | 'customParameterList'>

export const parametersOf = ({ brand, origin, material, customParameterList }: Parameters) => [
  { key: '品牌', value: brand ?? '' },
  { key: '产地', value: origin ?? '' },
  { key: '材质', value: material ?? '' },
  ...(customParameterList ?? []),
]

/** A goods as a chat shows it. Its price is the lowest regular one. */
export const chatCard = ({ goodsId, title, goodsSkuList, goodsMainImages, spuCode }: GoodsDetail) => ({
  goodsId,
  title,
  shopPrice: Math.min(...goodsSkuList.map(({ shopPrice }) => Number(shopPrice))),
  imageUrl: picturesOf(goodsMainImages)[0],
  spuCode,
})

export const shareCardOf = ({ goodsId, goodsMainImages }: GoodsDetail): MiniProgramShareCard => ({
  title: '好物分享',
  imageUrl: resized(picturesOf(goodsMainImages)[0], 'w143_h143_2'),
  path: `/subpackages/commodity/pages/goods-detail?id=${goodsId}&back=true`,
})
