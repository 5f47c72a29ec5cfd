import { nextTick, reactive } from 'vue'
import { isSameId, isSet } from '@/api/codes'
import type { CouponDto } from '@/api/records/coupon'
import { $http } from '@/norvane-df/request'
import { onlyOnce } from '@/util/onlyOnce'

interface Claims {
  /** All that are shown. */
  coupons: () => CouponDto[]
  /** Brings them up to date. */
  renew: () => Promise<unknown>
  /** Says that the buyer has got one. */
  tell?: () => void
}

/** Claims coupons, several at a time, but each once however often it is tapped. */
export function useClaims({ coupons, renew, tell }: Claims) {
  const underWay = reactive(new Set<CouponDto['id']>())

  const claimOnce = onlyOnce({
    async send({ id }: CouponDto) {
      await $http('index.getCoupon', {}, {}, [id])
      return true
    },
    async find({ id }) {
      await renew()
      // The new ones may come as values of a component.
      await nextTick()
      const known = coupons().find(coupon => isSameId(coupon.id, id))
      return isSet(known?.getFlag) || isSet(known?.ifGet) || undefined
    },
    nameOf: ({ id }) => String(id),
  })

  async function claim(coupon: CouponDto) {
    const { id } = coupon
    if (underWay.has(id)) return
    underWay.add(id)
    try {
      await claimOnce(coupon)
      // Whatever becomes of the renewal.
      Object.assign(coupon, { getFlag: 1, ifGet: 1 })
      tell?.()
      await renew()
    } finally {
      underWay.delete(id)
    }
  }

  return { claim, isBusy: ({ id }: CouponDto) => underWay.has(id) }
}
