/** It rewards buyers for what they buy meanwhile. */
export interface PurchaseActivity {
  id: number
  name: string
  /** Days from the sandbox's first one, and how many there are. */
  begins: number
  /**
   * Counted from begins: -12 and 30 days reach to day 18, so that activity is running on the
   * sandbox's first day, while -42 and 30 ended before it.
   */
  days: number
  /**
   * In rising order of amount. The reward is mere text for display.
   */
  tiers: [fullAmount: number, reward: string][]
}

/** The home page presents it. */
export const purchaseProgress: PurchaseActivity = {
  id: 761,
  name: '进货有礼',
  begins: -12,
  days: 30,
  tiers: [
    [1000, '100Kelbo'],
    [3000, '20元优惠券'],
    [8000, '50元优惠券'],
    [15000, '20V充电钻一把'],
  ],
}

/**
 * The runs 753, 751 and 761 share a name and follow one another without a gap: -72 + 30 = -42, and
 * -42 + 30 = -12.
 */
export const purchaseActivities: PurchaseActivity[] = [
  purchaseProgress,
  {
    id: 762,
    name: '五金工具节',
    begins: -1,
    days: 9,
    tiers: [
      [2000, '工具包一个'],
      [5000, '角磨机一台'],
    ],
  },
  {
    id: 763,
    name: '村镇门店季度备货奖励，水暖电工建材全场累计',
    begins: -50,
    days: 90,
    tiers: [
      [10000, '500Kelbo'],
      [20000, '100元优惠券'],
      [30000, '不锈钢货架一组'],
    ],
  },
  {
    id: 764,
    name: '老客户回馈',
    begins: -20,
    days: 25,
    tiers: [
      [5000, '30元优惠券'],
      [20000, '手推车一辆'],
    ],
  },
  { id: 751, name: '进货有礼', begins: -42, days: 30, tiers: [[3000, '20元优惠券']] },
  { id: 752, name: '囤货节', begins: -48, days: 10, tiers: [[2000, '200Kelbo']] },
  { id: 753, name: '进货有礼', begins: -72, days: 30, tiers: [[3000, '20元优惠券']] },
]

/**
 * Tiers add up: 3000 in purchaseProgress earns the reward for 1000 as well.
 */
export const activityRule = `
<p>1、活动期间付款的订单均计入累计进货金额，已取消和已退款的订单不计。</p>
<p>2、累计金额达到某一档即可获得该档奖励，各档奖励<strong>可以同时获得</strong>。</p>
<p>3、Kelbo和优惠券在达标后24小时内到账，实物奖励随您的下一个订单送达。</p>`
