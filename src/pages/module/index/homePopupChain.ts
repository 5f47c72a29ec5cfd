import type { RegisterGiftInfo } from '@/api/records/coupon'

/** What the pop-ups of the home page could show. */
export interface PopupContents extends RegisterGiftInfo {
  /** Picture of the advert. */
  imgUrl?: string
  /** The activity whose progress is to be shown. */
  activityProgressId?: string | number
}

interface Popup {
  id: 'kelbo' | 'redpacket' | 'coupon' | 'activity' | 'activityProgress'
  /** Opens only while the store's `showModel` holds. Gifts are offered until they are claimed. */
  optional?: boolean
  hasContent: (contents: PopupContents) => boolean
}

/** The pop-ups in the order in which they open, one at a time. */
export const homePopupChain: Popup[] = [
  { id: 'kelbo', hasContent: ({ kelboNum }) => kelboNum > 0 },
  { id: 'redpacket', hasContent: ({ mktCouponDtoList }) => Boolean(mktCouponDtoList?.length) },
  {
    id: 'coupon',
    optional: true,
    hasContent: ({ canGetCouponDtoList }) => Boolean(canGetCouponDtoList?.length),
  },
  { id: 'activity', optional: true, hasContent: ({ imgUrl }) => Boolean(imgUrl) },
  {
    id: 'activityProgress',
    optional: true,
    hasContent: ({ activityProgressId }) => Boolean(activityProgressId),
  },
]

export const firstPopup = (contents: PopupContents, showModel: boolean) =>
  homePopupChain.find(({ optional, hasContent }) => (showModel || !optional) && hasContent(contents))?.id
