import { is, isSet } from '@/api/codes'
import { CouponType, GoodsRange, type CouponDto } from '@/api/records/coupon'

/** All that a coupon card says. */
export interface CouponTexts {
  badge?: string
  title: string
  period: string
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

const asGiven = (time: string) => time
/** "2024-03-01 00:00:00" as "2024.03.01" */
const dotted = (time: string) => time.split(' ')[0].replaceAll('-', '.')

const period = (
  { validityPeriodBegin: begin, validityPeriodEnd: end }: CouponDto,
  joint: string,
  written = asGiven,
) => (begin && end ? written(begin) + joint + written(end) : '')

const requirement = (before: string, { couponRequirement }: CouponDto) =>
  Number(couponRequirement) ? `${before}${couponRequirement}可用` : ''

const ruleLine = ({ activityRule }: CouponDto) => `使用规则：${activityRule}`
const numberLine = ({ couponNo }: CouponDto) => `券编号：${couponNo}`
const shopLines = ({ couponType, sellerCouponDescription: shop = '' }: CouponDto) =>
  is(couponType, CouponType.shop) ? [`店铺：${shop}`] : []

const claim = { text: '立即领取' }
const claimed = { text: '已领取', done: true }

/** In a window that offers coupons, with a button of its own. */
const offered = (coupon: CouponDto): CouponTexts => ({
  title: coupon.activityRule,
  period: period(coupon, '-', dotted),
  sign: '¥',
  requirement: requirement('满 ¥ ', coupon),
})

/** Among the buyer's own. */
const held = (coupon: CouponDto): CouponTexts => ({
  badge: coupon.couponTag,
  title: coupon.activityRule,
  period: period(coupon, ' - '),
  sign: '￥',
  requirement: requirement('满', coupon),
  more: '详情信息',
  details: [ruleLine(coupon), ...shopLines(coupon), numberLine(coupon)],
})

const gone = (text: string) => ({ action: { text, done: true, idle: true }, faded: true })

/** What a coupon card says in each place of the app. */
export const couponForms = {
  offered,
  /** In a live show. */
  live: coupon => ({ ...offered(coupon), sign: '￥' }),

  unused: coupon => ({ ...held(coupon), action: { text: '立即使用' } }),
  used: coupon => ({ ...held(coupon), ...gone('已使用') }),
  expired: coupon => ({ ...held(coupon), ...gone('已过期') }),

  /** For a goods. */
  goods: coupon => ({
    ...held(coupon),
    title: coupon.couponName,
    period: period(coupon, '-'),
    details: [ruleLine(coupon), numberLine(coupon)],
    action: { 0: claim, 1: { ...claimed, idle: true } }[coupon.getFlag],
    faded: !is(coupon.getFlag, 0),
  }),

  /** In the coupon centre. Whether a claimed coupon can be claimed again is for the back end to say. */
  centre: coupon => ({
    ...held(coupon),
    period: coupon.validityPeriodBegin && `${coupon.validityPeriodBegin}-${coupon.validityPeriodEnd ?? ''}`,
    details: [
      ruleLine(coupon),
      ...(coupon.sellerCouponDescription ? shopLines(coupon) : []),
      numberLine(coupon),
    ],
    action: isSet(coupon.getFlag) ? claimed : claim,
  }),

  /** For an order. */
  checkout: coupon => ({
    ...held(coupon),
    sign: '¥',
    requirement: requirement('满 ¥ ', coupon),
    more: '详细信息',
    details: [ruleLine(coupon), numberLine(coupon)],
  }),

  newBuyer: coupon => ({
    ...offered(coupon),
    badge: coupon.couponTag,
    title: '新用户注册后领取的优惠券，可在新人专区内使用',
    more: '详细信息',
    details: [
      `${is(coupon.goodsRange, GoodsRange.all) ? '全场通用' : '限品类'}：${coupon.couponTag}，可直接在支付时使用 `,
      numberLine(coupon),
    ],
    action: isSet(coupon.ifGet) ? claimed : claim,
  }),
} satisfies Record<string, (coupon: CouponDto) => CouponTexts>

export type CouponForm = keyof typeof couponForms
