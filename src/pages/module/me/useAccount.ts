import { watch } from 'vue'
import { CouponUseStatus } from '@/api/records/coupon'
import { $http } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { useLoad } from '@/norvane-df/useLoad'
import { onPullDownRefresh, onShow } from '@/shell'

/** What the back end tells of the buyer, each time the page shows. None waits for another one, nor fails with it. */
export function useAccount() {
  const user = useUserStore()
  const orders = useLoad(async () => (await $http('bill.getOrderStatusNum')).data ?? undefined)
  const coupons = useLoad(async () => {
    const query = { pageNum: 1, pageSize: 1000 }
    return (await $http('bill.getBuyerCouponRecord', { couponUseStatus: CouponUseStatus.unused }, query))
      .total
  })

  // Whoever isn't approved has neither.
  const profile = useLoad(async () => (user.authFlag ? $http('bill.getInfo') : undefined))
  const kelbo = useLoad(async () => (user.authFlag ? (await $http('bill.getBuyerKelbo')).data : undefined))

  const loadAll = () => [orders, coupons, profile, kelbo].forEach(part => void part.reload())
  onShow(loadAll)
  onPullDownRefresh(loadAll)
  watch(
    () => user.authFlag,
    () => [profile, kelbo].forEach(part => void part.reload()),
  )

  return { orders, coupons, profile, kelbo }
}
