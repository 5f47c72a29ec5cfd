import dayjs, { type Dayjs } from 'dayjs'
import type { MyVipLevel } from '../../src/api/records/member'
import { refuse, type Answers } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { now } from '../clock'
import { channelPicture } from '../pictures'
import { findAnnex } from './uploads'

/** What is going on between a buyer and the market. */
interface Account {
  waitPay: number
  waitSend: number
  /** The codes on the parcels that are on their way. */
  parcels: string[]
  kelbo: { availableNum: number; totalNum: number; usedNum: number; saveMoney: string }
  /** Yuan. */
  bought: number
  unreadMessages: number
}

const fresh: Account = {
  waitPay: 0,
  waitSend: 0,
  parcels: [],
  kelbo: { availableNum: 0, totalNum: 0, usedNum: 0, saveMoney: '0.00' },
  bought: 0,
  unreadMessages: 1,
}

const regular: Account = {
  waitPay: 2,
  waitSend: 1,
  parcels: ['PNO2406180001', 'PNO2406180002', 'JH-ASPN2406190007'],
  kelbo: { availableNum: 1286, totalNum: 4120, usedNum: 2834, saveMoney: '283.40' },
  bought: 18640.5,
  unreadMessages: 3,
}

export const accountOf = buyerState(({ profile }) =>
  structuredClone(profile.authenticationStatus === '3' ? regular : fresh),
)

/** When a buyer last changed the real name. */
const renamings = buyerState((): { last?: Dayjs } => ({}))

const mayRename = (buyer: Buyer) => {
  const { last } = renamings(buyer)
  return !last || last.isBefore(dayjs(now(buyer.world)).subtract(6, 'month'))
}

/** The membership levels, each from the amount that a buyer has bought for. */
const levels = [
  { name: '普通会员', from: 0 },
  { name: '银牌会员', from: 5000 },
  { name: '金牌会员', from: 20000 },
  { name: '钻石会员', from: 80000 },
]

function levelOf(bought: number): MyVipLevel {
  const index = levels.findLastIndex(({ from }) => bought >= from)
  const next = levels[index + 1]
  return {
    curLevelId: index + 1,
    curLevelName: levels[index].name,
    levelIcon: channelPicture('crown', index),
    ...(next && { differAmount: next.from - bought, nextLevelName: next.name }),
  }
}

export const me = {
  'bill.getOrderStatusNum': ({ buyer }) => {
    const { waitPay, waitSend, parcels } = accountOf(buyer)
    return {
      data: { waitPayOrderNum: waitPay, waitSendOrderNum: waitSend, waitSignOrderNum: parcels.length },
    }
  },

  'order.scan': ({ buyer, path: [code] }) => {
    const { parcels } = accountOf(buyer)
    const place = parcels.indexOf(code)
    if (place < 0) refuse('没有查到待签收的包裹')
    parcels.splice(place, 1)
    return {}
  },

  'bill.getBuyerKelbo': ({ buyer }) => ({ data: accountOf(buyer).kelbo }),

  'service.getChatCount': ({ buyer }) => ({ data: accountOf(buyer).unreadMessages }),

  'vip.myLevel': ({ buyer }) => ({ data: levelOf(accountOf(buyer).bought) }),

  'me.updateAvatar': ({ world, buyer, query }) => {
    const annex = findAnnex(world, buyer, Number(query.annexId)) ?? refuse('图片已失效，请重新上传')
    buyer.profile.avatarUrl = buyer.user.avatar = annex.url
    return { imgUrl: annex.url }
  },

  'me.updateNameValid': ({ buyer }) => ({ data: mayRename(buyer) }),

  'me.updateName': ({ buyer, body }) => {
    if (!mayRename(buyer)) refuse('半年内您已经修改过一次不能再次修改')
    buyer.profile.name = body.name?.trim() || refuse('请填写真实姓名')
    renamings(buyer).last = dayjs(now(buyer.world))
    return {}
  },
} satisfies Answers
