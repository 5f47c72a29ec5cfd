import { has, is, isSet } from '@/api/codes'
import { Activity, FullReduction, type GoodsCardItem } from '@/api/records/goods'
import type { SpecialsGoods } from '@/api/records/offer'
import { SellerType } from '@/api/records/seller'

type MarkKind =
  | 'local'
  | 'curated'
  | 'flash'
  | 'special'
  | 'live'
  | 'newCustomer'
  | 'activeNewCustomer'
  | 'region'
  | 'factory'
  | 'bought'
  | 'transferred'
  | 'kelbo'
  | 'activity'
  | 'coupon'
  | 'gift'
  | 'fullReduction'

/** A word that tells something about a goods item, each kind in its own colours. */
export interface Mark {
  kind: MarkKind
  text: string
}

type MarkText = string | 0 | false | null | undefined

const marks = (...all: [text: MarkText, kind: MarkKind][]): Mark[] =>
  all.flatMap(([text, kind]) => (text ? [{ kind, text }] : []))

/** What stands in front of the name. `local` marks every goods as one of the local warehouse. */
export function nameMarks(goods: GoodsCardItem, local = false): Mark[] {
  const takesPart = (activity: Activity) => has(goods.mktActivity, activity)
  return marks(
    [(local || isLocal(goods)) && '本地仓', 'local'],
    [isSet(goods.isGoodGoods) && '严选', 'curated'],
    [takesPart(Activity.flashSale) && '秒杀', 'flash'],
    [(takesPart(Activity.special) || isSet(goods.isSpecialOffer)) && '特价', 'special'],
    [(takesPart(Activity.live) || takesPart(Activity.otherLive)) && '直播', 'live'],
    [takesPart(Activity.flashSale) && isSet(goods.isNewCustGoods) && '新客专享', 'newCustomer'],
    [takesPart(Activity.newCustomer) && '新客专享', 'activeNewCustomer'],
    [goods.saleRegionName, 'region'],
  )
}

/** What stands in front of the name in the list of a promotion. */
export const listedMarks = ({ sellerType, newCustomerFlag }: SpecialsGoods, isSpecial: boolean) =>
  marks(
    [is(sellerType, SellerType.local) && '本地仓', 'local'],
    [isSpecial && '特价', 'special'],
    [isSet(newCustomerFlag) && '新客专享', 'newCustomer'],
  )

/** What the buyer gains with a purchase. Of activities and of coupons the first `most` are told. */
export function offerMarks(goods: GoodsCardItem, most = 1): Mark[] {
  const { mktActivity, fullReduceFlag } = goods
  const first = (texts: string[] | null | undefined, kind: MarkKind) =>
    (texts ?? []).slice(0, most).map((text): [MarkText, MarkKind] => [text, kind])
  return marks(
    [has(mktActivity, Activity.kelbo) && '购返Kelbo', 'kelbo'],
    ...(has(mktActivity, Activity.tagged) ? first(goods.activityTag, 'activity') : []),
    ...first(goods.couponTag, 'coupon'),
    [isSet(goods.isGiftGoods) && '满赠', 'gift'],
    [
      Number(fullReduceFlag) && (is(fullReduceFlag, FullReduction.shop) ? '店铺满减' : '商品满减'),
      'fullReduction',
    ],
  )
}

/** The same by a sign each, where there is no room for words. */
export const offerSigns = ({ mktActivity, couponTag, fullReduceFlag }: GoodsCardItem): Mark[] =>
  marks(
    [(has(mktActivity, Activity.tagged) || has(mktActivity, Activity.kelbo)) && '豆', 'kelbo'],
    [couponTag?.[0] && '券', 'coupon'],
    [Number(fullReduceFlag) && '满减', 'fullReduction'],
  )

const isLocal = ({ localSeller, sellerType }: GoodsCardItem) =>
  isSet(localSeller) || is(sellerType, SellerType.local)

export const isFromFactory = ({ isFactoryGoods, sellerType }: GoodsCardItem) =>
  isSet(isFactoryGoods) || is(sellerType, SellerType.factory)
