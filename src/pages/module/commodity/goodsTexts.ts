/*
 * Turns a goods record into what the page, a chat or a shared card shows of it: stock and
 * reduction texts, marks before the name, parameters and cards. The functions only compute from
 * what they are given; they neither ask the server nor change the record. Codes may arrive as
 * numbers or texts, so they are compared through the helpers is, has and isSet.
 */
import { has, is, isSet } from '@/api/codes'
import { Activity, FullReduction } from '@/api/records/goods'
import { PriceFlag, type GoodsDetail, type GoodsSku } from '@/api/records/goodsDetail'
import { SellerType } from '@/api/records/seller'
import type { Mark } from '@/components/goods/marks'
import { picturesOf } from '@/components/goods/media'
import { resized } from '@/components/goods/picture'
import type { MiniProgramShareCard } from '@/util/share'

/** An offer for new customers runs, and the buyer is one. */
export const isForNewCustomer = ({ activtiyType }: Pick<GoodsDetail, 'activtiyType'>) =>
  has(activtiyType, Activity.newCustomer)

/** Whether it is there. */
export function stockText(skus: Pick<GoodsSku, 'stock'>[]): string {
  // Stocks of 0 and 5 leave one of two, which is partly out of stock. An empty list counts as out
  // of stock altogether.
  const there = skus.filter(({ stock }) => stock > 0)
  if (!there.length) return '暂时缺货'
  return there.length < skus.length ? '部分规格缺货' : '有货'
}

/** What stands in front of the name. */
export function titleMarks(goods: GoodsDetail, { goodsSkuFlash }: GoodsSku): Mark[] {
  // A goods for new customers is marked as such only while its price is an offer, be it a flash
  // sale or a special one.
  const isOffered = is(goodsSkuFlash?.priceFlag, PriceFlag.flashSale) || goods.isSpecialOffer
  // The order here is the order on the page. A condition may be any value and counts when truthy,
  // so the region's name serves as both condition and text, and a goods without one gets no mark.
  const marks: [applies: unknown, mark: Mark][] = [
    [is(goods.sellerType, SellerType.local), { kind: 'local', text: '本地仓' }],
    [goods.isSpecialOffer, { kind: 'special', text: '特价' }],
    [isSet(goods.isNewCustGoods) && isOffered, { kind: 'newCustomer', text: '新客专享' }],
    [isForNewCustomer(goods), { kind: 'activeNewCustomer', text: '新客专享' }],
    [goods.saleRegionName, { kind: 'region', text: goods.saleRegionName }],
  ]
  return marks.filter(([applies]) => applies).map(([, mark]) => mark)
}

const reductionScopes = {
  [FullReduction.none]: '',
  [FullReduction.shop]: '店铺',
  [FullReduction.goods]: '商品',
}

/** "店铺满100减10、满200减30活动", or nothing. */
export function reductionText({ fullReduceFlag, amountList }: GoodsDetail): string {
  // Object keys are texts, so 2 and "2" find the same scope. A missing flag falls back to none,
  // and an unknown one finds nothing; both end in an empty text.
  const scope = reductionScopes[fullReduceFlag ?? FullReduction.none]
  if (!scope) return ''
  // Without tiers only the scope and the last word remain, such as "店铺活动".
  const tiers = (amountList ?? []).map(tier => `满${tier.fullAmount}减${tier.subtractAmount}`)
  return `${scope}${tiers.join('、')}活动`
}

/**
 * Within this module the name hides TypeScript's built-in Parameters type.
 */
type Parameters = Pick<GoodsDetail, 'brand' | 'origin' | 'material' | 'customParameterList'>

/**
 * The three fixed rows are there even when the goods leaves them empty, and the seller's own rows
 * follow in their given order.
 */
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

/**
 * The path is one of the mini program's, not of this app's own pages.
 */
export const shareCardOf = ({ goodsId, goodsMainImages }: GoodsDetail): MiniProgramShareCard => ({
  title: '好物分享',
  imageUrl: resized(picturesOf(goodsMainImages)[0], 'w143_h143_2'),
  path: `/subpackages/commodity/pages/goods-detail?id=${goodsId}&back=true`,
})
