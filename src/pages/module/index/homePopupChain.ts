import type { PictureLink } from '@/api/records/advert'
import type { RegisterGiftInfo } from '@/api/records/coupon'
import type { ActivityProcess } from '@/api/records/promotion'

/** What the pop-ups of the home page could show. */
export interface PopupContents extends Partial<RegisterGiftInfo> {
  /** The advert: a picture, and where it leads. */
  dataSource?: PictureLink
  /** The activity that the market names where it has no advert, with how far the buyer has come. */
  activityProcess?: ActivityProcess
}

export type PopupId = 'kelbo' | 'redpacket' | 'coupon' | 'activity' | 'activityProgress'

interface Popup {
  id: PopupId
  /** Opens only while the store's `showModel` holds. Gifts are offered until they are claimed. */
  optional?: boolean
  /** The coupons that it offers. */
  list?: 'mktCouponDtoList' | 'canGetCouponDtoList'
  /** Nothing follows on it. */
  last?: boolean
  hasContent: (contents: PopupContents) => boolean
}

/** The pop-ups in the order in which they open, one at a time. */
export const homePopupChain: Popup[] = [
  { id: 'kelbo', hasContent: ({ kelboNum = 0 }) => kelboNum > 0 },
  {
    id: 'redpacket',
    list: 'mktCouponDtoList',
    hasContent: ({ mktCouponDtoList }) => Boolean(mktCouponDtoList?.length),
  },
  {
    id: 'coupon',
    optional: true,
    list: 'canGetCouponDtoList',
    hasContent: ({ canGetCouponDtoList }) => Boolean(canGetCouponDtoList?.length),
  },
  { id: 'activity', optional: true, last: true, hasContent: ({ dataSource }) => Boolean(dataSource?.image) },
  {
    id: 'activityProgress',
    optional: true,
    last: true,
    hasContent: ({ activityProcess }) => Boolean(activityProcess),
  },
]

/** The pop-up that opens first, or in place of another one that closes. */
export function nextPopup(contents: PopupContents, showModel: boolean, former?: PopupId) {
  const place = homePopupChain.findIndex(({ id }) => id === former)
  if (homePopupChain[place]?.last) return
  const later = homePopupChain.slice(place + 1)
  // Coupons that the back end has left out make way for an advert, an empty list of them doesn't.
  const isLeftOut = ({ list }: Popup) => !list || !contents[list]
  const canAdvertise = !former || later.every(isLeftOut)
  return later.find(
    ({ optional, last, hasContent }) =>
      (showModel || !optional) && (canAdvertise || !last) && hasContent(contents),
  )?.id
}
