import { is } from '@/api/codes'
import { CouponType, type CouponDto } from '@/api/records/coupon'

/** All that a coupon card says. */
interface CouponTexts {
  badge?: string
  title: string | null
  period: string | null
  sign: '￥' | '¥'
  requirement: string
  /** Names the button that shows the details. */
  more?: string
  details?: string[]
  action?: {
    text: string
    /** It has been done, or can't be done any more. */
    done?: boolean
    /** There is nothing to tap. */
    idle?: boolean
  }
  /** The whole card is grey. */
  faded?: boolean
}

/** What a coupon says in one place of the app. Places that are alike build on the forms here. */
export type CouponForm = (coupon: CouponDto) => CouponTexts

const asGiven = (time: string) => time
/** "2024-03-01 00:00:00" as "2024.03.01" */
const dotted = (time: string) => time.split(' ')[0].replaceAll('-', '.')

export const period = (
  { validityPeriodBegin: begin, validityPeriodEnd: end }: CouponDto,
  joint: string,
  written = asGiven,
) => (begin && end ? written(begin) + joint + written(end) : '')

export const requirement = (before: string, { couponRequirement }: CouponDto) =>
  Number(couponRequirement) ? `${before}${couponRequirement}可用` : ''

export const ruleLine = ({ activityRule }: CouponDto) => `使用规则：${activityRule ?? ''}`
export const numberLine = ({ couponNo }: CouponDto) => `券编号：${couponNo ?? ''}`
export const shopLines = ({ couponType, sellerCouponDescription: shop }: CouponDto) =>
  is(couponType, CouponType.shop) ? [`店铺：${shop ?? ''}`] : []

export const claim = { text: '立即领取' }
export const claimed = { text: '已领取', done: true }

/** In a window that offers coupons, with a button of its own. */
export const offered: CouponForm = coupon => ({
  title: coupon.activityRule,
  period: period(coupon, '-', dotted),
  sign: '¥',
  requirement: requirement('满 ¥ ', coupon),
})

/** Among the buyer's own. */
export const held: CouponForm = coupon => ({
  badge: coupon.couponTag,
  title: coupon.activityRule,
  period: period(coupon, ' - '),
  sign: '￥',
  requirement: requirement('满', coupon),
  more: '详情信息',
  details: [ruleLine(coupon), ...shopLines(coupon), numberLine(coupon)],
})
