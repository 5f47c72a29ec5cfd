import dayjs from 'dayjs'
import { RaffleType, type ClientRafflePrize, type WinningParticipant } from '../../src/api/records/promotion'
import { day, hour, minute, writtenTime } from '../clock'
import { channelPicture, goodsPicture, headingPicture } from '../pictures'
import { serviceCentres } from './serviceCentres'
import { draw } from './shuffle'

/** Kelbo and coupons arrive at once, things with the next delivery. */
export interface Winnings {
  kelbo?: number
  couponId?: number
}

type RafflePrize = ClientRafflePrize & Winnings

/** What the service centres raffle among the buyers that they serve. */
export interface Raffle {
  id: number
  name: string
  banner: string
  type: RaffleType
  /** Yuan that a buyer has to order for, from the first day on that counts. */
  requirement?: number
  countsFrom: number
  /** It closes then. */
  countsUntil: number
  /** Whom the service centre has put on its list. */
  listed: number[]
  begins: number
  /** HTML. */
  description: string
  prizes: RafflePrize[]
  winners: WinningParticipant[]
  /** The place of the prize that a buyer drew before the sandbox's first day, 0 for none. */
  drawn: Record<number, number>
}

const thing = (prize: string, kind: string, description = '由服务中心随下一次配送送达。') => ({
  prize,
  prizeUrl: goodsPicture(kind, 1),
  description,
})
const kelbo = (num: number) => ({
  prize: `${num}个Kelbo`,
  prizeUrl: channelPicture('coins', 'orange'),
  description: '立即到账，下单时可抵扣。',
  kelbo: num,
})
const coupon = (prize: string, couponId: number) => ({
  prize,
  prizeUrl: channelPicture('ticket', 'blue'),
  description: '立即到账，可在“我的优惠券”中查看。',
  couponId,
})

const drill = thing('充电手电钻', 'drill', '21V锂电，两电一充，由服务中心随下一次配送送达。')
const thermos = thing('不锈钢保温杯', 'thermos')
const gloves = thing('劳保手套10双', 'gloves')
const generator = thing(
  '便携式静音变频汽油发电机3000W（含机油、工具包、防尘罩）',
  'generator',
  '中奖后请到服务中心领取。领取时请带上门店营业执照的照片和本人身份证，机器当场试机，保修一年。',
)
const tenOff = coupon('满200减10优惠券', 7102)

const numbered = (raffleId: number, prizes: Omit<RafflePrize, 'id'>[]): RafflePrize[] =>
  prizes.map((prize, index) => ({ id: raffleId * 100 + index + 1, ...prize }))

const minutesApart = 37

/** The latest first. One of them has no service centre any more. */
const winnersOf = (raffleId: number, count: number, since: number, prizes: RafflePrize[]) =>
  Array.from({ length: count }, (_, index): WinningParticipant => ({
    serviceProviderName: index === 4 ? null : serviceCentres[index % serviceCentres.length].shortName,
    mobile: `13${index % 10}${String(draw(raffleId, index) % 1e8).padStart(8, '0')}`,
    prize: prizes[index % prizes.length].prize,
    drawTime: writtenTime(since - index * minutesApart * minute),
  }))

const rules =
  '<p>每位老板每场活动可以抽奖<b>一次</b>。</p><ol><li>活动期间累计下单达到金额，或者在服务中心的名单上，即可参加。</li><li>Kelbo和优惠券立即到账。</li></ol>'

type Plan = Pick<Raffle, 'id' | 'name'> &
  Partial<Raffle> & {
    tone: 'red' | 'orange' | 'gold' | 'blue' | 'green'
    subtitle: string
    goods: string[]
    /** Milliseconds until buyers can draw. */
    in?: number
    wins: Omit<RafflePrize, 'id'>[]
    winnerCount?: number
  }

function planned(time: number, plan: Plan): Raffle {
  const { id, name, tone, subtitle, goods, in: wait = -3 * day, wins, winnerCount = 0, ...more } = plan
  const prizes = numbered(id, wins)
  const begins = more.begins ?? time + wait
  return {
    id,
    name,
    banner: headingPicture({ title: name, subtitle, tone, width: 702, height: 220, goods }),
    type: more.requirement ? RaffleType.byAmount : RaffleType.byList,
    countsFrom: begins - 30 * day,
    countsUntil: begins + 7 * day,
    listed: [1001, 1002, 1004, 1005],
    begins,
    description: rules,
    prizes,
    winners: winnersOf(id, winnerCount, Math.min(time, begins + 5 * day), prizes),
    drawn: {},
    ...more,
  }
}

const open: Plan[] = [
  {
    id: 701,
    name: '进货满额抽奖',
    subtitle: '下单满100元 人人有机会',
    tone: 'red',
    goods: ['drill', 'thermos'],
    requirement: 100,
    wins: [drill, kelbo(200), tenOff, gloves],
    winnerCount: 60,
  },
  {
    id: 702,
    name: '老客户专场',
    subtitle: '服务中心邀请您',
    tone: 'orange',
    goods: ['thermos'],
    in: minute,
    wins: [thermos, kelbo(50), tenOff],
  },
  {
    id: 703,
    name: '年度大单抽奖',
    subtitle: '下单满50万元 抽发电机',
    tone: 'gold',
    goods: ['generator'],
    requirement: 500_000,
    wins: [generator, drill, kelbo(1000)],
    winnerCount: 3,
  },
  {
    id: 704,
    name: '小奖天天抽',
    subtitle: '两份好礼 二选一',
    tone: 'green',
    goods: ['gloves'],
    wins: [gloves, kelbo(20)],
    winnerCount: 8,
  },
  {
    id: 705,
    name: '新店开业抽奖',
    subtitle: '仅限名单内的新店参加',
    tone: 'blue',
    goods: ['toolbox'],
    listed: [],
    wins: [drill, thermos, gloves],
    winnerCount: 5,
  },
  {
    id: 706,
    name: '周末工具大抽奖',
    subtitle: '六份好礼 后天开抽',
    tone: 'red',
    goods: ['wrench', 'grinder'],
    requirement: 100,
    in: day + hour + minute,
    wins: [drill, thermos, gloves, tenOff, kelbo(100), generator],
  },
  {
    id: 707,
    name: '冲刺抽奖',
    subtitle: '下单满20万元 两份大奖',
    tone: 'orange',
    goods: ['generator'],
    requirement: 200_000,
    wins: [generator, drill],
  },
]

const closedKinds: Omit<Plan, 'id' | 'name'>[] = [
  {
    subtitle: '下单满100元 人人有机会',
    tone: 'red',
    goods: ['drill'],
    requirement: 100,
    wins: [drill, kelbo(200), tenOff],
    drawn: { 1001: 1 },
  },
  {
    subtitle: '服务中心邀请您',
    tone: 'orange',
    goods: ['thermos'],
    wins: [thermos, gloves],
    drawn: { 1001: 0 },
  },
  {
    subtitle: '下单满50万元',
    tone: 'gold',
    goods: ['generator'],
    requirement: 500_000,
    wins: [generator, drill, kelbo(1000)],
  },
  { subtitle: '仅限新店参加', tone: 'blue', goods: ['toolbox'], listed: [], wins: [drill, thermos, gloves] },
  { subtitle: '没来得及抽', tone: 'green', goods: ['gloves'], wins: [kelbo(20)], description: '' },
]

const closedNames = ['开门红抽奖', '老客户答谢', '大单抽奖', '新店开业抽奖', '小奖天天抽']

/** Some in this month, and one in each of those before it. */
const closed = (time: number): Plan[] =>
  [0, 0, 0, 0, 0, 1, 2, 3].map((monthsAgo, index) => ({
    ...closedKinds[index % closedKinds.length],
    id: 720 + index,
    name: closedNames[index % closedNames.length],
    ...closedIn(dayjs(time).startOf('month').subtract(monthsAgo, 'month').valueOf(), time),
    winnerCount: 30 - index,
  }))

const closedIn = (begins: number, time: number) => ({ begins, countsUntil: Math.min(begins + 7 * day, time) })

export const seededRaffles = (time: number) => [...open, ...closed(time)].map(plan => planned(time, plan))
