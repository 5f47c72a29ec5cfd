import type { MktGift } from '@/api/records/goodsDetail'
import type { Target } from '@/shell'

/** What can open over a goods, one at a time. */
export type Panel = { kind: 'coupons' | 'services' | 'parameters' } | { kind: 'gift'; gift: MktGift }

/** Where a gift is explained: in the shop, or among the goods that it comes with. */
export const giftTarget = ({ giftType, sellerId, id }: MktGift): Target =>
  giftType === 'shop_single_order'
    ? { path: '/pages/module/shop/index', query: { id: sellerId } }
    : { path: '/pages/module/shop/activityarea', query: { id: sellerId, giftId: id } }
