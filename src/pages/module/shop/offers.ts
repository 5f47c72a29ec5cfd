import { is } from '@/api/codes'
import { FullReduction, type GoodsCardItem } from '@/api/records/goods'
import type { MktGift } from '@/api/records/goodsDetail'
import type { ShopReduction, ShopZoneQuery } from '@/api/records/shop'

/** What a shop adds to orders, or takes off them. */
interface Offers {
  reduction?: Pick<ShopReduction, 'data' | 'fullReduceFlag'>
  gifts?: MktGift[]
}

/** Some goods of a shop for which an offer holds. */
export interface OfferZone {
  title: string
  text?: string
  goods: GoodsCardItem[]
  /** What the page with all of them is opened with. */
  query: Omit<ShopZoneQuery, 'id'>
}

const reduces = ({ reduction }: Offers, scope: FullReduction) => is(reduction?.fullReduceFlag, scope)

/** What holds for all goods of the shop, a line for each offer. */
export function shopWideOffers(offers: Offers): string[] {
  const tiers = (offers.reduction?.data ?? []).map(
    ({ fullAmount, subtractAmount }) => `满${fullAmount}减${subtractAmount}`,
  )
  const gifts = (offers.gifts ?? []).filter(({ giftType }) => giftType === 'shop_single_order')
  return [
    ...(reduces(offers, FullReduction.shop) && tiers.length ? [tiers.join('、')] : []),
    ...gifts.map(({ showName }) => showName),
  ]
}

/** What holds for some goods only. */
export function offerZones(offers: Offers): OfferZone[] {
  const { reduction, gifts = [] } = offers
  const goods = reduction?.data ?? []
  const reduced: OfferZone = {
    title: '满减活动专区',
    goods,
    query: { fullReduceFlag: reduction?.fullReduceFlag ?? undefined, reduceActivityId: goods[0]?.goodsId },
  }
  const given = gifts
    .filter(({ giftType }) => giftType === 'goods_single_order')
    .map(({ id, showName, mktGiftLimitGoodsList }) => ({
      title: '满赠活动专区',
      text: `单笔${showName}`,
      goods: mktGiftLimitGoodsList ?? [],
      query: { giftId: id },
    }))
  return [...(reduces(offers, FullReduction.goods) ? [reduced] : []), ...given]
}
