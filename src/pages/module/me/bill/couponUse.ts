import dayjs from 'dayjs'
import { CouponCreator, CouponUseStatus, type CouponDto } from '@/api/records/coupon'
import { held, type CouponForm } from '@/components/coupons/couponForms'

/** By who gives them out. */
export const couponIssuers = [
  { id: null, name: '全部', count: 'all' },
  { id: CouponCreator.platform, name: '总仓券', count: 'platform' },
  { id: CouponCreator.local, name: '本地仓券', count: 'local' },
] as const

const gone =
  (text: string): CouponForm =>
  coupon => ({ ...held(coupon), action: { text, done: true, idle: true }, faded: true })

export const couponStates: { id: CouponUseStatus; name: string; form: CouponForm }[] = [
  {
    id: CouponUseStatus.unused,
    name: '未使用',
    form: coupon => ({ ...held(coupon), action: { text: '立即使用' } }),
  },
  { id: CouponUseStatus.used, name: '已使用', form: gone('已使用') },
  { id: CouponUseStatus.expired, name: '已过期', form: gone('已过期') },
]

export type CouponIssuer = (typeof couponIssuers)[number]['id']

/** Tells when a coupon can be used, as long as that is still to come. A start that can't be read has been. */
export function waitNotice(
  { validityPeriodBegin: begin, validityPeriodEnd: end }: CouponDto,
  time = Date.now(),
) {
  if (begin && dayjs(time).isBefore(begin))
    return `请在${begin.slice(0, 10)} ~ ${end?.slice(0, 10) ?? ''}使用`
}
