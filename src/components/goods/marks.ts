import type { GoodsCardItem } from '@/api/records/goods'
import type { SpecialsGoods } from '@/api/records/offer'

export type MarkKind =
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
  const has = (code: string) => goods.mktActivity?.includes(code)
  return marks(
    [(local || goods.localSeller || Number(goods.sellerType) === 1) && '本地仓', 'local'],
    [goods.isGoodGoods && '严选', 'curated'],
    [has('1') && '秒杀', 'flash'],
    [(has('6') || goods.isSpecialOffer) && '特价', 'special'],
    [(has('4') || has('5')) && '直播', 'live'],
    [has('1') && Number(goods.isNewCustGoods) === 1 && '新客专享', 'newCustomer'],
    [has('7') && '新客专享', 'activeNewCustomer'],
    [goods.saleRegionName, 'region'],
  )
}

/** What stands in front of the name in the list of a promotion. */
export const listedMarks = ({ sellerType, newCustomerFlag }: SpecialsGoods, isSpecial: boolean) =>
  marks(
    [Number(sellerType) === 1 && '本地仓', 'local'],
    [isSpecial && '特价', 'special'],
    [newCustomerFlag === 1 && '新客专享', 'newCustomer'],
  )

/** What the buyer gains with a purchase. Of activities and of coupons the first `most` are told. */
export function offerMarks(goods: GoodsCardItem, most = 1): Mark[] {
  const has = (code: string) => goods.mktActivity?.includes(code)
  const reduction = Number(goods.fullReduceFlag)
  const first = (texts: string[] | null | undefined, kind: MarkKind) =>
    (texts ?? []).slice(0, most).map((text): [MarkText, MarkKind] => [text, kind])
  return marks(
    [has('3') && '购返Kelbo', 'kelbo'],
    ...(has('2') ? first(goods.activityTag, 'activity') : []),
    ...first(goods.couponTag, 'coupon'),
    [goods.isGiftGoods && '满赠', 'gift'],
    [reduction && (reduction === 1 ? '店铺满减' : '商品满减'), 'fullReduction'],
  )
}

/** The same by a sign each, where there is no room for words. */
export const offerSigns = ({ mktActivity, couponTag, fullReduceFlag }: GoodsCardItem): Mark[] =>
  marks(
    [(mktActivity?.includes('2') || mktActivity?.includes('3')) && '豆', 'kelbo'],
    [couponTag?.[0] && '券', 'coupon'],
    [Number(fullReduceFlag) && '满减', 'fullReduction'],
  )

export const isFromFactory = (goods: GoodsCardItem) =>
  Boolean(goods.isFactoryGoods) || Number(goods.sellerType) === 2
