import { reactive } from 'vue'
import type { CouponDto } from '@/api/records/coupon'
import { $http } from '@/norvane-df/request'

type Id = CouponDto['id']

/** Claims coupons, several at a time, but each once however often it is tapped. `after` renews what is shown. */
export function useClaims(after: () => Promise<void>) {
  const underWay = reactive(new Set<Id>())

  async function claim(coupon: CouponDto) {
    const { id } = coupon
    if (underWay.has(id)) return
    underWay.add(id)
    try {
      await $http('index.getCoupon', {}, {}, [id])
      // Whatever becomes of the renewal.
      Object.assign(coupon, { getFlag: 1, ifGet: 1 })
      await after()
    } finally {
      underWay.delete(id)
    }
  }

  return { claim, isBusy: ({ id }: CouponDto) => underWay.has(id) }
}
