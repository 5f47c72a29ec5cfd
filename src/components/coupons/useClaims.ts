import { reactive } from 'vue'
import type { CouponDto } from '@/api/records/coupon'
import { $http, isLost } from '@/norvane-df/request'

type Id = CouponDto['id']

/**
 * Claims coupons, several at a time, but each once however often it is tapped. `renew` brings what is shown up to date,
 * and `tell` says that the buyer has got one.
 */
export function useClaims(renew: () => Promise<unknown>, tell = () => {}) {
  const underWay = reactive(new Set<Id>())
  /** Those that the buyer may have got although the answer was lost. A second claim would only be refused. */
  const unsure = new Set<Id>()

  async function claim(coupon: CouponDto) {
    const { id } = coupon
    if (underWay.has(id)) return
    underWay.add(id)
    try {
      await $http('index.getCoupon', {}, {}, [id]).catch(async failure => {
        if (isLost(failure)) unsure.add(id)
        if (unsure.has(id)) await renew()
        throw failure
      })
      // Whatever becomes of the renewal.
      Object.assign(coupon, { getFlag: 1, ifGet: 1 })
      tell()
      await renew()
    } finally {
      underWay.delete(id)
    }
  }

  return { claim, isBusy: ({ id }: CouponDto) => underWay.has(id) }
}
